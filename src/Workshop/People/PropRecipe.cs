using static Marivos.Workshop.Modelling;

namespace Marivos.Workshop;

/// <summary>A thing in somebody's hand, from one side.</summary>
/// <param name="density">Pixels for each body unit.</param>
public sealed class PropRecipe(string name, Aspect aspect, float density) : Recipe
{
    public override string Fingerprint() =>
        FormattableString.Invariant($"prop {name} {aspect.Back} {aspect.Mirrored} {density} {PartRecipe.Sources}");

    /// <summary>Small things are shown larger than life, or nobody could tell a glass from a fork in the first view.</summary>
    public override Bitmap Bake()
    {
        List<Lump> lumps = PropModels.Make(name) ?? throw new KeyNotFoundException($"There is no prop \"{name}\"");
        float larger = name is "glass" or "fork" or "card" or "book" or "camera" or "phone" or "icecream" or "pen" or "plate" ? 1.3f : 1;
        Viewpoint eye = Viewpoint.Of(Viewpoint.Yaw + (aspect.Back ? 180 : 0), Viewpoint.Pitch + 6) with { Mirrored = aspect.Mirrored };
        Bitmap prop = LumpBaker.Bake(eye, density * larger, Vector3.Zero, lumps);
        prop.Density = density;
        return prop;
    }

    /// <summary>Rings of foam around a swimmer, and water before the waist, where the body ends.</summary>
    internal static Recipe Ripple(float density) =>
        new Painting(
            new Vector2(-0.26f, -0.175f),
            new Vector2(0.26f, 0.15f),
            density,
            (x, y) =>
            {
                var at = new Vector2(x / 0.26f, -(y + 0.0125f) / 0.1625f);
                float radius = at.Length();
                float angle = MathF.Atan2(at.Y, at.X);
                float front = Step(-0.25f, 0.05f, at.Y);
                float inner = Step(0.10f, 0.02f, MathF.Abs(radius - 0.62f - 0.03f * MathF.Sin(angle * 5)));
                float outer = Step(0.06f, 0.01f, MathF.Abs(radius - 0.90f - 0.02f * MathF.Sin(angle * 7)));
                float foam = (inner * 0.85f + outer * 0.35f) * (0.35f + 0.65f * front);
                float water = Step(0.66f, 0.56f, radius) * front * 0.88f;
                return new Colour(Colour.White.Fade(foam).Bits + Colour.Of(0x61CCE6).Fade(water * (1 - foam)).Bits);
            }
        );
}
