namespace Marivos.Engine;

/// <summary>
/// The root of everything aboard. Thirty thousand things may be in it: what each covers lies side by side in an array, so
/// that one quick pass finds what the camera sees. Only that is sorted, by depth alone.
/// </summary>
public sealed class World : Node
{
    internal readonly record struct Reach(float X, float Y, float Radius)
    {
        public static readonly Reach Nothing = new(0, 0, float.NegativeInfinity);
    }

    private readonly DepthSorter _sorter = new();
    private Drawn[] _drawn = new Drawn[1024];
    private Reach[] _reach = new Reach[1024];
    private int[] _seen = new int[1024];
    private DepthSorter.Entry[] _entries = new DepthSorter.Entry[1024];
    private int _count;

    public int Draw(Frame frame, View view)
    {
        int count = Cull(view);
        for (int i = 0; i < count; i++)
            _entries[i] = new DepthSorter.Entry(_drawn[_seen[i]].Depth, _seen[i]);
        ReadOnlySpan<DepthSorter.Entry> sorted = _sorter.Sort(_entries, count);
        for (Pass pass = Pass.Floor; pass <= Pass.Marks; pass++)
            foreach (DepthSorter.Entry entry in sorted)
                if (_drawn[entry.Item].Pass == pass)
                    _drawn[entry.Item].Draw(frame);
        return count;
    }

    /// <summary>The front-most box at a point of the world that wants to be touched.</summary>
    public Box? Hit(Vector2 point)
    {
        Box? front = null;
        foreach (Drawn drawn in _drawn.AsSpan(0, _count))
            if (drawn is { CatchesTaps: true, Shown: true } && (front == null || drawn.Depth < front.Depth) && drawn.Covers(point))
                front = drawn;
        return front;
    }

    internal void Show(Drawn drawn)
    {
        if (_count == _drawn.Length)
        {
            Array.Resize(ref _drawn, _count * 2);
            Array.Resize(ref _reach, _count * 2);
            Array.Resize(ref _seen, _count * 2);
            Array.Resize(ref _entries, _count * 2);
        }
        drawn.Slot = _count;
        _drawn[_count] = drawn;
        _reach[_count++] = Reach.Nothing;
    }

    internal void Hide(Drawn drawn)
    {
        if (drawn.Slot < 0)
            return;
        Drawn last = _drawn[--_count];
        _drawn[drawn.Slot] = last;
        _reach[drawn.Slot] = _reach[_count];
        last.Slot = drawn.Slot;
        drawn.Slot = -1;
        _drawn[_count] = null!;
    }

    internal void SetReach(Drawn drawn, Reach reach) => _reach[drawn.Slot] = reach;

    private int Cull(View view)
    {
        float halfWidth = view.Width / 2, halfHeight = MathF.Abs(view.Height) / 2;
        float middleX = view.Left + halfWidth, middleY = view.Top - halfHeight;
        ReadOnlySpan<Reach> reach = _reach.AsSpan(0, _count);
        Span<int> seen = _seen;
        int count = 0;
        for (int i = 0; i < reach.Length; i++)
        {
            // No branch to guess: the number is always written, and kept only if it is in view.
            Reach r = reach[i];
            bool near = MathF.Abs(r.X - middleX) < halfWidth + r.Radius & MathF.Abs(r.Y - middleY) < halfHeight + r.Radius;
            seen[count] = i;
            count += near ? 1 : 0;
        }
        return count;
    }
}
