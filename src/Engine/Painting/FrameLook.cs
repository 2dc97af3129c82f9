namespace Marivos.Engine;

/// <summary>What all parts of a frame have in common.</summary>
internal readonly record struct FrameLook(int Width, int Height, Colour Background, Vector3 Ambient)
{
    /// <summary>The screen's pixels along the side of one in which lamps are added up.</summary>
    public const int LampGrain = 4;

    /// <summary>The least that <see cref="ShadowGrain"/> may be.</summary>
    public const int FinestShadowGrain = 2;

    /// <summary>The same for shadows.</summary>
    public required int ShadowGrain { get; init; }

    /// <summary>Otherwise there is only a canvas.</summary>
    public required bool HasWorld { get; init; }
    public required bool HasLamps { get; init; }

    public int GrainOf(Pass pass) =>
        pass switch
        {
            Pass.Shadow => ShadowGrain,
            Pass.Light => LampGrain,
            _ => 1,
        };
}
