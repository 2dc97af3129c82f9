namespace Vandrel;

public readonly record struct ShareRectI(int Left, int Right, int Top, int Bottom)
{
    public ShareRectI(int allSize)
        : this(allSize, allSize, allSize, allSize) { }

    public override string ToString() => $"{{Left: {Left}, Right: {Right}, Top: {Top}, Bottom: {Bottom}}}";
}
