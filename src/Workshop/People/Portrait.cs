using static Marivos.Workshop.Modelling;

namespace Marivos.Workshop;

public enum Framing
{
    Head,
    Bust,
    Whole,
}

/// <summary>A person for the screens, from the same model as aboard: as large as fits a square, standing on its lower edge.</summary>
/// <param name="size">The side of the square in pixels, each a unit of the canvas.</param>
public sealed class Portrait(Look look, Framing framing, int size = 256) : Recipe
{
    private const int Margin = 3;

    private static readonly Viewpoint Eye = Viewpoint.Of(20, 7);

    public Expression Expression { get; init; }

    /// <summary>Only the dark outline of somebody whom the player has not met.</summary>
    public bool Unknown { get; init; }

    public override string Fingerprint() => $"portrait {framing} {size} {Expression} {Unknown} {look.Describe()} {PartRecipe.Sources}";

    public override Bitmap Bake()
    {
        const float Sketch = 70;
        Bitmap sketch = Bake(Sketch);
        Bitmap person = Bake(Sketch * (size - 2 * Margin) / (Math.Max(sketch.Width, sketch.Height) - 2));
        var square = new Bitmap(size, size);
        float top = framing == Framing.Head ? (size - person.Height) / 2 : size - person.Height;
        PictureEditing.Lay(person, square, new Vector2((size - person.Width) / 2, top) + person.Origin - square.Origin);
        if (Unknown)
            for (int i = 0; i < size * size; i++)
                PictureEditing.Write(square, i, new Vector4(0.20f, 0.26f, 0.39f, 1) * PictureEditing.Read(square, i).W);
        return square;
    }

    /// <summary>Without a frame: trimmed, hanging on the neck, with so many pixels for each body unit.</summary>
    public Bitmap Bake(float density)
    {
        Physique measures = look.Physique;
        var head = new HeadModel(look, Expression, face: true);
        var sheet = new Bitmap((int)(density * 1.3f), (int)(density * 1.6f));
        Vector2 nape = Eye.Flat(HeadModel.Pivot);
        Vector2 neck = Eye.Flat(measures.NeckAt);
        if (head.Tail.Count > 0)
            PictureEditing.Lay(LumpBaker.Bake(Eye, density * measures.Skull, HeadModel.Pivot, head.Tail, head.Front, OfHead), sheet);
        if (framing != Framing.Head)
            PictureEditing.Lay(
                LumpBaker.Bake(Eye, density, measures.NeckAt, Body(), [PartRecipe.Chin(measures)], at => Kept(at - neck)),
                sheet
            );
        PictureEditing.Lay(LumpBaker.Bake(Eye, density * measures.Skull, HeadModel.Pivot, head.Front, null, OfHead), sheet);
        if (framing == Framing.Whole && look.Held != null)
        {
            Vector2 palm = (Eye.Flat(Palm) - neck) * new Vector2(density, -density);
            PictureEditing.Lay(LumpBaker.Bake(Eye, density, default, PropModels.Make(look.Held)!), sheet, palm);
        }
        return PictureEditing.Trimmed(sheet);

        float OfHead(Vector2 at) => Kept((at - nape) * measures.Skull);

        // A bust is rounded off below the chest, and long hair ends there too.
        float Kept(Vector2 fromNeck) =>
            framing == Framing.Whole ? 1 : Math.Clamp((fromNeck.Y + 0.19f - 0.9f * fromNeck.X * fromNeck.X) * density + 0.5f, 0, 1);
    }

    private Vector3 Palm => look.Physique.ShoulderAt(1) + Xyz(0.115f, -0.085f, 0.12f);

    private List<Lump> Body()
    {
        var body = new BodyModel(look);
        if (framing == Framing.Bust)
            return [.. body.Torso(), .. body.Arm(1), .. body.Arm(-1)];
        Vector3 left = look.Physique.ShoulderAt(1);
        Vector3 right = look.Physique.ShoulderAt(-1);
        List<Lump> waving = body.Arm(-1, right + Xyz(-0.095f, -0.030f, 0.03f), right + Xyz(-0.165f, 0.040f, 0.07f));
        List<Lump> other = look.Held == null ? body.Arm(1) : body.Arm(1, left + Xyz(0.05f, -0.095f, 0.02f), Palm - Xyz(0.015f, 0, 0.03f));
        return [.. body.Torso(), .. body.Hips(), .. body.Leg(1), .. body.Leg(-1), .. waving, .. other];
    }
}
