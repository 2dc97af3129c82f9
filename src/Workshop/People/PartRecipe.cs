using System.Reflection;
using static Marivos.Workshop.Modelling;

namespace Marivos.Workshop;

/// <summary>One part of one person from one side.</summary>
internal sealed class PartRecipe(Look whole, BodyPart part, Aspect aspect, float density) : Recipe
{
    /// <summary>The head is seen flatter and more from the front than the body: the face is what one reads.</summary>
    private const float HeadYaw = 27;
    private const float HeadPitch = 11;

    /// <summary>Stands for the code that models and lights people. The build works it out, since paint can't be compared.</summary>
    public static readonly string Sources = typeof(PartRecipe)
        .Assembly.GetCustomAttributes<AssemblyMetadataAttribute>()
        .Single(note => note.Key == "PeopleSources")
        .Value!;

    private Look Look =>
        field ??= part is BodyPart.Head or BodyPart.LieHead or BodyPart.Tail or BodyPart.Blink or BodyPart.Joy or BodyPart.Talk
            ? whole.AboveTheNeck()
            : whole.BelowTheNeck();

    private Physique Measures => Look.Physique;
    private Viewpoint Eye => aspect.Viewpoint;
    private BodyModel Body => field ??= new BodyModel(Look);
    private Viewpoint FaceEye =>
        (aspect.Back ? Viewpoint.Of(HeadYaw + 180, 16) : Viewpoint.Of(HeadYaw, HeadPitch)) with
        {
            Mirrored = aspect.Mirrored,
        };

    /// <summary>Stands in for the head where only its shade on the chest matters.</summary>
    public static Lump Chin(Physique body) => new Lump(default).Egg(body.NeckAt + Xyz(0, 0.165f, 0.01f), Xyz(0.19f, 0.175f, 0.18f)).Seal();

    public override string Fingerprint() =>
        FormattableString.Invariant($"person {part} {aspect.Back} {aspect.Mirrored} {density} {Look.Describe()} {Sources}");

    public override Bitmap Bake() =>
        part switch
        {
            BodyPart.Torso => LumpBaker.Bake(Eye, density, Measures.WaistAt, Body.Torso(), [Chin(Measures)]),
            BodyPart.Hips => LumpBaker.Bake(Eye, density, Measures.HipAt, Body.Hips(), Body.Torso()),
            BodyPart.Lap => LumpBaker.Bake(Eye, density, Measures.HipAt, Body.Lap(aspect.Back), Body.Torso()),
            BodyPart.ArmL or BodyPart.ForeL => Arm(1),
            BodyPart.ArmR or BodyPart.ForeR => Arm(-1),
            BodyPart.ThighL or BodyPart.ShinL => Leg(1),
            BodyPart.ThighR or BodyPart.ShinR => Leg(-1),
            BodyPart.Lie => Lying(),
            BodyPart.LieHead => OfHead(FaceEye.Reclined(34), Head(Expression.Blink).Front),
            BodyPart.Tail => OfHead(FaceEye, Head(Expression.Calm).Tail, Head(Expression.Calm).Front),
            BodyPart.Head => OfHead(FaceEye, Head(Expression.Calm).Front),
            BodyPart.Blink => Patch(Expression.Blink),
            BodyPart.Joy => Patch(Expression.Joy),
            _ => Patch(Expression.Talk),
        };

    protected override Recipe? Coarser(float seenWith) => seenWith < density ? new PartRecipe(whole, part, aspect, seenWith) : null;

    private HeadModel Head(Expression expression) => new(Look, expression, face: !aspect.Back);

    private Bitmap OfHead(Viewpoint eye, List<Lump> seen, List<Lump>? around = null, Func<Vector2, float>? mask = null)
    {
        Bitmap head = LumpBaker.Bake(eye, density * Measures.Skull, HeadModel.Pivot, seen, around, mask);
        head.Density = density;
        return head;
    }

    /// <summary>Only where eyes, brows and mouth differ from the calm face.</summary>
    private Bitmap Patch(Expression expression)
    {
        Vector2 least = FaceEye.Flat(Xyz(-0.16f, -0.175f, 0.13f));
        Vector2 most = FaceEye.Flat(Xyz(0.165f, 0.085f, 0.13f));
        return PictureEditing.Difference(Face(expression), Face(Expression.Calm));

        Bitmap Face(Expression shown) => OfHead(FaceEye, Head(shown).Front, mask: at => Vector2.Clamp(at, least, most) == at ? 1 : 0);
    }

    private Bitmap Lying() =>
        LumpBaker.Bake(
            Viewpoint.Lying with
            {
                Mirrored = aspect.Mirrored,
            },
            density,
            Measures.HipAt,
            [.. Body.Torso(), .. Body.Hips(), .. Body.Arm(1), .. Body.Arm(-1), .. Body.Leg(1), .. Body.Leg(-1)]
        );

    private Bitmap Arm(int side) =>
        Half(Body.Arm(side), null, (Measures.ShoulderAt(side), Measures.ElbowAt(side), Measures.WristAt(side)), Body.ElbowRadius);

    private Bitmap Leg(int side) =>
        Half(Body.Leg(side), Body.Hips(), (Measures.ThighAt(side), Measures.KneeAt(side), Measures.AnkleAt(side)), Body.KneeRadius);

    /// <summary>
    /// Both halves are cut from the whole limb. The upper one ends round, exactly as wide as the joint, and the lower one fades
    /// in over it, as an arm does over the shoulder: no edge shows however it bends.
    /// </summary>
    private Bitmap Half(List<Lump> limb, List<Lump>? around, (Vector3 Root, Vector3 Joint, Vector3 End) bones, float radius)
    {
        Vector2 root = Eye.Flat(bones.Root);
        Vector2 joint = Eye.Flat(bones.Joint);
        Vector2 along = Vector2.Normalize(Eye.Flat(bones.End) - root);
        if (part is BodyPart.ForeL or BodyPart.ForeR or BodyPart.ShinL or BodyPart.ShinR)
            return LumpBaker.Bake(Eye, density, bones.Joint, limb.Where(lump => !lump.Upper), around, Lower);
        bool arm = part is BodyPart.ArmL or BodyPart.ArmR;
        float cap = !arm && Body.Shorts ? Measures.Leg * 1.36f : radius;
        return LumpBaker.Bake(Eye, density, bones.Root, limb, around, Upper);

        float Lower(Vector2 at) => Step(-radius * 0.8f, radius * 0.25f, Vector2.Dot(at - joint, along));

        float Upper(Vector2 at) =>
            Vector2.Dot(at - joint, along) > 0 && (at - joint).Length() > cap ? 0
            : arm ? Step(-Measures.Arm * 0.95f, Measures.Arm * 0.4f, Vector2.Dot(at - root, along))
            : 1;
    }
}
