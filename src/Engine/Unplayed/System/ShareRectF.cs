/*
 * Holds four edge values compared by value; one number given alone fills all four.
 */
namespace Vandrel;

public readonly record struct ShareRectF(float Left, float Right, float Top, float Bottom)
{
    public ShareRectF(float allSize)
        : this(allSize, allSize, allSize, allSize) { }

    public override string ToString() => $"{{Left: {Left}, Right: {Right}, Top: {Top}, Bottom: {Bottom}}}";
}
