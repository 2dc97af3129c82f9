/*
 * Finds values whose rectangles overlap an area or contain a point, through branches that divide a
 * region into quadrants. Insert descends as long as one quadrant holds the whole rectangle and
 * notes the branch in _places, where FindCollisions starts. The searches go from the root into the
 * children whose region qualifies and gather their hits in one list. Branches come from a pool
 * kept per thread, and Clear gives all but the root back.
 */
using System.Diagnostics.CodeAnalysis;
using Zenthal.Pooling;

namespace Marivos.Library;

/// <summary>
/// Values by their rectangles. A branch that has split keeps what it had, and what straddles its middle or lies outside.
/// Answers come in the order of insertion within a branch, a branch before those below it. Lists of results are made or emptied first.
/// </summary>
public sealed class QuadTree<T>
    where T : notnull
{
    private readonly Dictionary<T, (Branch Branch, Quad Quad)> _places = [];
    private readonly Branch _root;
    private readonly int _splitCount;
    private readonly int _depthLimit;

    public QuadTree(int splitCount, int depthLimit, Quad region)
    {
        _splitCount = splitCount;
        _depthLimit = depthLimit;
        _root = CreateBranch(null, region);
    }

    public QuadTree(int splitCount, int depthLimit, float x, float y, float width, float height)
        : this(splitCount, depthLimit, new Quad(x, y, x + width, y + height)) { }

    // One for each thread, so that games side by side need no lock.
    [ThreadStatic]
    private static Pool<Branch>? _spare;

    /// <summary>
    /// Made on first use, because a thread-static field starts as null on each further thread.
    /// ClearPools thus drops only the pool of the calling thread.
    /// </summary>
    private static Pool<Branch> Branches => _spare ??= new Pool<Branch> { MaxSize = int.MaxValue };

    public static void ClearPools() => _spare = null;

    public int CountBranches() => _root.CountBranches();

    public void Insert(T value, float x, float y, float width, float height) => Insert(value, new Quad(x, y, x + width, y + height));

    /// <summary>A value that is there already keeps its first rectangle.</summary>
    public void Insert(T value, Quad quad)
    {
        if (_places.ContainsKey(value))
            return;
        Branch branch = _root;
        while (branch.Split && branch.QuadrantOf(quad) is >= 0 and var quadrant)
            branch = branch.Below[quadrant] ??= CreateBranch(branch, branch.Quadrant(quadrant));
        branch.Leaves.Add(new Leaf(value, quad));
        // With a splitCount of 4 the fourth leaf marks the branch as split and stays; the fifth is
        // the first that may go below. At depthLimit a branch takes any number. The mark lasts
        // until Clear.
        branch.Split |= branch.Leaves.Count >= _splitCount && branch.Depth < _depthLimit;
        _places[value] = (branch, quad);
    }

    public void Clear()
    {
        _root.Clear();
        _places.Clear();
    }

    public bool SearchArea(float x, float y, float width, float height, [NotNull] ref List<T>? values) =>
        SearchArea(new Quad(x, y, x + width, y + height), ref values);

    /// <summary>
    /// The root's own leaves are tested whatever its region, so values outside the region are found
    /// too.
    /// </summary>
    public bool SearchArea(Quad quad, [NotNull] ref List<T>? values) => _root.Search(quad, touching: false, Emptied(ref values));

    public bool SearchPoint(Vector2 pos, [NotNull] ref List<T>? values) => SearchPoint(pos.X, pos.Y, ref values);

    public bool SearchPoint(float x, float y, [NotNull] ref List<T>? values) =>
        _root.Search(new Quad(x, y, x, y), touching: true, Emptied(ref values));

    /// <summary>
    /// Stops at the first hit. For a value type a miss gives its default, such as 0, which cannot
    /// be told from a stored 0.
    /// </summary>
    public T? SearchPoint(Vector2 pos) => _root.First(new Quad(pos.X, pos.Y, pos.X, pos.Y)) is { } leaf ? leaf.Value : default;

    /// <summary>The others that overlap this value's rectangle.</summary>
    public bool FindCollisions(T value, [NotNull] ref List<T>? values)
    {
        Emptied(ref values);
        if (!_places.TryGetValue(value, out (Branch Branch, Quad Quad) place))
            return false;
        // Below the root a value lies wholly in its branch's region, and values in other quadrants
        // lie in theirs. So only this subtree and the own leaves of the branches above can overlap
        // it.
        place.Branch.Search(place.Quad, touching: false, values);
        for (Branch? above = place.Branch.Parent; above != null; above = above.Parent)
            above.SearchOwn(place.Quad, touching: false, values);
        values.Remove(value);
        return values.Count > 0;
    }

    private static List<T> Emptied([NotNull] ref List<T>? values)
    {
        (values ??= []).Clear();
        return values;
    }

    private static Branch CreateBranch(Branch? parent, Quad region)
    {
        // Children, leaves and Split are taken as they come from the pool, so a branch must be
        // cleared before it is put there.
        Branch branch = Branches.Get();
        branch.Parent = parent;
        branch.Depth = parent?.Depth + 1 ?? 0;
        branch.Region = region;
        return branch;
    }

    private readonly record struct Leaf(T Value, Quad Quad);

    private sealed class Branch
    {
        public readonly Branch?[] Below = new Branch?[4];
        public readonly List<Leaf> Leaves = [];
        public Branch? Parent;
        public Quad Region;
        public int Depth;
        public bool Split;

        public int CountBranches() => 1 + Below.Sum(child => child?.CountBranches() ?? 0);

        /// <summary>Anticlockwise from the lower left.</summary>
        public Quad Quadrant(int index)
        {
            // In a region from 0 to 8 both middles are 4, so index 1 is the lower right quadrant,
            // X from 4 to 8 and Y from 0 to 4.
            float x = Region.MinX + (Region.MaxX - Region.MinX) / 2;
            float y = Region.MinY + (Region.MaxY - Region.MinY) / 2;
            Quad side = index is 0 or 3 ? Region with { MaxX = x } : Region with { MinX = x };
            return index < 2 ? side with { MaxY = y } : side with { MinY = y };
        }

        public int QuadrantOf(Quad quad)
        {
            for (int i = 0; i < Below.Length; i++)
                if (Quadrant(i).Contains(quad))
                    return i;
            // Tells Insert to keep the value in this branch. In a region from 0 to 8, a rectangle
            // from 3 to 5 in X fits no quadrant.
            return -1;
        }

        public void SearchOwn(Quad quad, bool touching, List<T> values)
        {
            foreach (Leaf leaf in Leaves)
                if (touching ? leaf.Quad.Contains(quad) : leaf.Quad.Intersects(quad))
                    values.Add(leaf.Value);
        }

        public bool Search(Quad quad, bool touching, List<T> values)
        {
            SearchOwn(quad, touching, values);
            foreach (Branch? child in Below)
                if (child != null && (touching ? child.Region.Contains(quad) : child.Region.Intersects(quad)))
                    child.Search(quad, touching, values);
            // Counts the whole list, with the hits of earlier branches, so the answer holds only
            // if the list was empty at the start. Results of nested calls are ignored for that
            // reason.
            return values.Count > 0;
        }

        public Leaf? First(Quad point)
        {
            foreach (Leaf leaf in Leaves)
                if (leaf.Quad.Contains(point))
                    return leaf;
            foreach (Branch? child in Below)
                if (child != null && child.Region.Contains(point) && child.First(point) is { } leaf)
                    return leaf;
            return null;
        }

        /// <summary>
        /// Children are emptied before they go to the pool, so that no pooled branch keeps values
        /// alive. Region and Depth stay, which leaves the root ready for use.
        /// </summary>
        public void Clear()
        {
            foreach (Branch? child in Below)
                if (child != null)
                {
                    child.Clear();
                    Branches.Put(child);
                }
            Array.Clear(Below);
            Leaves.Clear();
            Parent = null;
            Split = false;
        }
    }
}
