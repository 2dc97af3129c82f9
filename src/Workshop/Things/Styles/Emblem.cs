namespace Marivos.Workshop;

/// <summary>
/// A small sign of a few flat shapes within a circle of radius 1, later ones over earlier ones. The same emblem is modelled on a
/// counter, bent in neon and woven into a carpet.
/// </summary>
public sealed class Emblem(params Emblem.Patch[] patches)
{
    public abstract record Patch(Material Material)
    {
        internal abstract bool Covers(Vector2 at);

        internal abstract void Build(Model model, float z, Material material);
    }

    public sealed record Oval(Vector2 Middle, Vector2 Radii, Material Material) : Patch(Material)
    {
        internal override bool Covers(Vector2 at) => ((at - Middle) / Radii).LengthSquared() < 1;

        internal override void Build(Model model, float z, Material material) =>
            model.Ball(Middle.X, Middle.Y, z, Radii.X, Radii.Y, MathF.Min(0.16f, MathF.Min(Radii.X, Radii.Y) * 1.5f), material);
    }

    public sealed record Stroke(Vector2 From, Vector2 To, float Radius, Material Material) : Patch(Material)
    {
        internal override bool Covers(Vector2 at) =>
            Vector2.Distance(at, Vector2.Lerp(From, To, Math.Clamp(Vector2.Dot(at - From, To - From) / (To - From).LengthSquared(), 0, 1)))
            < Radius;

        internal override void Build(Model model, float z, Material material)
        {
            // Thick strokes sink in, or they would hide what is laid over them.
            float sunk = z + MathF.Min(0.04f, 0.16f - Radius);
            model.Rod(new Vector3(From, sunk), new Vector3(To, sunk), Radius, Radius, material);
        }
    }

    public sealed record Cutout(float[] Outline, Material Material) : Patch(Material)
    {
        internal override bool Covers(Vector2 at)
        {
            bool inside = false;
            for (int i = 0, last = Outline.Length - 2; i < Outline.Length; last = i, i += 2)
            {
                Vector2 from = new(Outline[i], Outline[i + 1]);
                Vector2 to = new(Outline[last], Outline[last + 1]);
                inside ^= from.Y > at.Y != to.Y > at.Y && at.X < from.X + (to.X - from.X) * (at.Y - from.Y) / (to.Y - from.Y);
            }
            return inside;
        }

        internal override void Build(Model model, float z, Material material) => model.Plate(0, 0, z, 0.26f, 0.05f, material, Outline);
    }

    /// <summary>In linear light; none beside it.</summary>
    public Vector3? ColourAt(Vector2 at)
    {
        for (int i = patches.Length - 1; i >= 0 && at.LengthSquared() < 2; i--)
            if (patches[i].Covers(at))
                return patches[i].Material.Colour;
        return null;
    }

    /// <summary>Upright and looking along +z, around a place.</summary>
    /// <param name="material">Casts all of it in one material.</param>
    public void Build(Model model, Vector3 middle, float radius, Material? material = null, float glow = 0)
    {
        using Model.Scope placed = model.At(middle.X, middle.Y, middle.Z, size: radius);
        float z = 0;
        for (int i = 0; i < patches.Length; i++)
        {
            if (i > 0 && patches[i].Material != patches[i - 1].Material)
                z += 0.07f;
            patches[i].Build(model, z, material ?? patches[i].Material with { Glow = glow });
        }
    }
}
