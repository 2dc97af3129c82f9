namespace Marivos.Workshop;

/// <summary>A person modelled in clay, or several who share a role and are told apart by their number.</summary>
public sealed class ClayFigure(MotionNames motions, params Look[] looks) : Figure
{
    /// <summary>Pixels for each body unit: a little finer than the closest view needs, since parts are drawn turned.</summary>
    private const float Aboard = 192;
    private const float OnCanvas = 480;

    private static readonly Material Plain = Material.Clay("#888888");

    private readonly BodyModel _body = new(looks[0]);

    private Look Look => looks[0];

    public override string Name => Look.Name;
    public override Physique Physique => Look.Physique;
    public override MotionNames MotionNames => motions;
    public override bool Shorts => _body.Shorts;
    public override string? Held => Look.Held;
    public override int Variety => looks.Length == 1 ? 1 : looks.Length * Wardrobe.Rounds;

    public override Figure Variant(int number, Attire attire)
    {
        (uint round, uint index) = Math.DivRem((uint)number, (uint)looks.Length);
        Look look = Wardrobe.Dress(looks[index], attire);
        if (attire == Attire.Own && looks.Length > 1)
            look = Wardrobe.Returning(look, round);
        return ReferenceEquals(look, Look) ? this : new ClayFigure(motions, look);
    }

    public override Recipe? Part(BodyPart part, Aspect aspect) =>
        part switch
        {
            BodyPart.Tail when aspect.Back || Look.Hair is not (Hair.Long or Hair.Waves or Hair.Pony) => null,
            BodyPart.Blink or BodyPart.Joy or BodyPart.Talk or BodyPart.Lie or BodyPart.LieHead when aspect.Back => null,
            _ => new PartRecipe(_body, part, aspect, Density(aspect)),
        };

    public override Recipe Prop(string name, Aspect aspect) =>
        name == Puppet.Ripple ? PropRecipe.Ripple(Density(aspect)) : new PropRecipe(name, aspect, Density(aspect));

    public override Recipe Shadow(bool seated) => new ShadowOf(new ClayRecipe(model => StandIn(model, seated), 96));

    private static float Density(Aspect aspect) => aspect.Close ? OnCanvas : Aboard;

    /// <summary>A plain doll of a person's size, so that the shadow comes from the same oven as that of the furniture.</summary>
    private static void StandIn(Model model, bool seated)
    {
        if (!seated)
            foreach (int side in Modelling.Sides)
                model
                    .Rod(side * 0.08f, 0.08f, 0, side * 0.08f, 0.4f, 0, 0.075f, Plain)
                    .Ball(side * 0.08f, 0.05f, 0, 0.1f, 0.06f, 0.1f, Plain);
        model.Can(0, 0.30f, 0, 0.18f, 0.44f, 0.08f, Plain, 0.14f).Ball(0, seated ? 0.95f : 1.02f, 0, 0.25f, 0.27f, 0.25f, Plain);
    }

    private sealed class ShadowOf(Recipe thing) : Recipe
    {
        public override string Fingerprint() => "shadow of " + thing.Fingerprint();

        public override Bitmap Bake() => thing.Bake().Shadow!;
    }
}
