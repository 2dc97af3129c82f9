namespace Marivos.Workshop;

/// <summary>A picture modelled in clay, with its shadow if it stands on a floor. It hangs on the model's origin.</summary>
/// <param name="density">Pixels for each unit.</param>
public sealed class ClayRecipe(Action<Model> build, float density = ClayRecipe.Aboard) : Recipe
{
    /// <summary>Sharp in the closest view, and a whole deck still fits the memory.</summary>
    public const float Aboard = 144;

    /// <summary>Counted up whenever the baker or its light change: no model can tell.</summary>
    private const int Oven = 2;

    /// <summary>Degrees about the upright axis.</summary>
    public float Yaw { get; init; }

    public bool Ground { get; init; } = true;

    /// <summary>Along each side of a pixel; an even number.</summary>
    public int Samples { get; init; } = 2;

    public override string Fingerprint() => FormattableString.Invariant($"clay{Oven}-{density}-{Samples}-{Make().Fingerprint()}");

    public override Bitmap Bake() => Baker.Bake(Make(), density, Samples);

    protected override Recipe? Coarser(float seenWith) =>
        seenWith < density
            ? new ClayRecipe(build, seenWith)
            {
                Yaw = Yaw,
                Ground = Ground,
                Samples = Samples,
            }
            : null;

    public Model Make()
    {
        var model = new Model { Ground = Ground };
        using (model.At(0, 0, 0, Yaw))
            build(model);
        return model;
    }
}
