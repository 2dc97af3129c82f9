using System.Reflection;
using static Marivos.Workshop.Modelling;

namespace Marivos.Workshop;

/// <summary>One part of one person from one side.</summary>
internal sealed class PartRecipe(BodyModel body, BodyPart part, Aspect aspect, float density) : Recipe
{
    /// <summary>The head is seen flatter and more from the front than the body: the face is what one reads.</summary>
    private const float HeadYaw = 27;
    private const float HeadPitch = 11;

    /// <summary>Stands for the code that models and lights people. The build works it out, since paint can't be compared.</summary>
    public static readonly string Sources = typeof(PartRecipe)
        .Assembly.GetCustomAttributes<AssemblyMetadataAttribute>()
        .Single(note => note.Key == "PeopleSources")
        .Value!;

    private Physique Measures => body.Look.Physique;
    private Viewpoint Eye => aspect.Viewpoint;
    private Viewpoint FaceEye =>
        (aspect.Back ? Viewpoint.Of(HeadYaw + 180, 16) : Viewpoint.Of(HeadYaw, HeadPitch)) with
        {
            Mirrored = aspect.Mirrored,
        };

    /// <summary>Stands in for the head where only its shade on the chest matters.</summary>
    public static Lump Chin(Physique body) => new Lump(default).Egg(body.NeckAt + Xyz(0, 0.165f, 0.01f), Xyz(0.19f, 0.175f, 0.18f)).Seal();

    /// <summary>Only what is seen counts: whoever has the same arm in the same sleeve shares its picture.</summary>
    public override string Fingerprint() => FormattableString.Invariant($"person {density} {Likeness.Of(Shots())} {Sources}");

    public override Bitmap Bake()
    {
        Shot[] shots = Shots();
        Bitmap picture = shots[0].Bake();
        if (shots is [_, var calm])
            picture = PictureEditing.Difference(picture, calm.Bake());
        picture.Density = density;
        return picture;
    }

    protected override Recipe? Coarser(float seenWith) => seenWith < density ? new PartRecipe(body, part, aspect, seenWith) : null;

    /// <summary>All that the baker is to know. Of a second one only the difference is kept.</summary>
    private Shot[] Shots() =>
        part switch
        {
            BodyPart.Torso => [OfBody(Measures.WaistAt, body.Torso(), [Chin(Measures)])],
            BodyPart.Hips => [OfBody(Measures.HipAt, body.Hips(), body.Torso())],
            BodyPart.Lap => [OfBody(Measures.HipAt, body.Lap(aspect.Back), body.Torso())],
            BodyPart.ArmL or BodyPart.ForeL => [Arm(1)],
            BodyPart.ArmR or BodyPart.ForeR => [Arm(-1)],
            BodyPart.ThighL or BodyPart.ShinL => [Leg(1)],
            BodyPart.ThighR or BodyPart.ShinR => [Leg(-1)],
            BodyPart.Lie => [Lying()],
            BodyPart.LieHead => [OfHead(FaceEye.Reclined(34), Head(Expression.Blink).Front)],
            BodyPart.Tail => [OfHead(FaceEye, Head(Expression.Calm).Tail, Head(Expression.Calm).Front)],
            BodyPart.Head => [OfHead(FaceEye, Head(Expression.Calm).Front)],
            BodyPart.Blink => [Face(Expression.Blink), Face(Expression.Calm)],
            BodyPart.Joy => [Face(Expression.Joy), Face(Expression.Calm)],
            _ => [Face(Expression.Talk), Face(Expression.Calm)],
        };

    private Shot OfBody(Vector3 pivot, IEnumerable<Lump> seen, IEnumerable<Form> around, Func<Vector2, float>? mask = null) =>
        new(Eye, density, pivot, seen) { Around = around, Mask = mask };

    private HeadModel Head(Expression expression) => new(body.Look, expression, face: !aspect.Back);

    private Shot OfHead(Viewpoint eye, List<Lump> seen, List<Lump>? around = null, Func<Vector2, float>? mask = null) =>
        new(eye, density * Measures.Skull, HeadModel.Pivot, seen) { Around = around ?? [], Mask = mask };

    /// <summary>Only where eyes, brows and mouth can differ from the calm face.</summary>
    private Shot Face(Expression expression)
    {
        Vector2 least = FaceEye.Flat(Xyz(-0.16f, -0.175f, 0.13f));
        Vector2 most = FaceEye.Flat(Xyz(0.165f, 0.085f, 0.13f));
        return OfHead(FaceEye, Head(expression).Front, mask: at => Vector2.Clamp(at, least, most) == at ? 1 : 0);
    }

    private Shot Lying() =>
        new(
            Viewpoint.Lying with
            {
                Mirrored = aspect.Mirrored,
            },
            density,
            Measures.HipAt,
            [.. body.Torso(), .. body.Hips(), .. body.Arm(1), .. body.Arm(-1), .. body.Leg(1), .. body.Leg(-1)]
        );

    private Shot Arm(int side) =>
        Half(
            part is BodyPart.ArmL or BodyPart.ArmR ? body.UpperArm(side) : body.Arm(side),
            [],
            (Measures.ShoulderAt(side), Measures.ElbowAt(side), Measures.WristAt(side)),
            body.ElbowRadius
        );

    private Shot Leg(int side) =>
        Half(body.Leg(side), body.Hips(), (Measures.ThighAt(side), Measures.KneeAt(side), Measures.AnkleAt(side)), body.KneeRadius);

    /// <summary>
    /// Both halves are cut from the whole limb. The upper one ends round, exactly as wide as the joint, and the lower one fades
    /// in over it, as an arm does over the shoulder: no edge shows however it bends.
    /// </summary>
    private Shot Half(List<Lump> limb, List<Lump> around, (Vector3 Root, Vector3 Joint, Vector3 End) bones, float radius)
    {
        Vector2 root = Eye.Flat(bones.Root);
        Vector2 joint = Eye.Flat(bones.Joint);
        Vector2 along = Vector2.Normalize(Eye.Flat(bones.End) - root);
        if (part is BodyPart.ForeL or BodyPart.ForeR or BodyPart.ShinL or BodyPart.ShinR)
            return OfBody(bones.Joint, limb.Where(lump => !lump.Upper), around, Lower);
        bool arm = part is BodyPart.ArmL or BodyPart.ArmR;
        float thick = Measures.Arm;
        bool showsShoe = !arm && body.Shorts; // so much of the leg comes with its wide hem
        float cap = showsShoe ? Measures.Leg * 1.36f : radius;
        ILookup<bool, Lump> seen = limb.ToLookup(lump => showsShoe || !lump.Lower);
        return OfBody(bones.Root, seen[true], [.. around, .. seen[false]], Upper);

        float Lower(Vector2 at) => Step(-radius * 0.8f, radius * 0.25f, Vector2.Dot(at - joint, along));

        float Upper(Vector2 at) =>
            Vector2.Dot(at - joint, along) > 0 && (at - joint).Length() > cap ? 0
            : arm ? Step(-thick * 0.95f, thick * 0.4f, Vector2.Dot(at - root, along))
            : 1;
    }
}
