namespace Marivos.Workshop;

/// <summary>One look at a few lumps. It is all that the baker is given, so the picture can depend on nothing else.</summary>
/// <param name="density">Pixels for each body unit.</param>
/// <param name="pivot">What the picture hangs on; it falls on the corner of a pixel.</param>
internal sealed class Shot(Viewpoint eye, float density, Vector3 pivot, IEnumerable<Lump> seen)
{
    private readonly Lump[] _seen = [.. seen];
    private readonly Form[] _around = [];

    /// <summary>Not seen, but throwing shade.</summary>
    public IEnumerable<Form> Around
    {
        init => _around = [.. value];
    }

    /// <summary>How much is kept at each place of the view, from 0 to 1.</summary>
    public Func<Vector2, float>? Mask { get; init; }

    public Bitmap Bake() => LumpBaker.Bake(eye, density, pivot, _seen, _around, Mask);
}
