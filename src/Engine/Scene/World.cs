namespace Marivos.Engine;

/// <summary>
/// The root of everything aboard. Thirty thousand things may be in it: what each covers lies side by side in an array, so
/// that one quick pass finds what the camera sees. Only that is sorted, by depth alone.
/// </summary>
public sealed class World : Node
{
    private readonly DepthSorter _sorter = new();
    private readonly List<Drawn>[] _passes = [.. Enum.GetValues<Pass>().Select(_ => new List<Drawn>())];
    private Drawn?[] _drawn = new Drawn[1024];
    private Area[] _covered = new Area[1024];
    private int[] _seen = new int[1024];
    private DepthSorter.Entry[] _entries = new DepthSorter.Entry[1024];
    private int _count;
    private int _gaps;

    /// <summary>The light that everything but the marks is seen in.</summary>
    public AmbientLight AmbientLight { get; set; } = AmbientLight.Noon;

    /// <summary>By slot; nowhere for what is hidden or gone.</summary>
    internal ReadOnlySpan<Area> Covered => _covered.AsSpan(0, _count);

    /// <summary>Gives the number of things in view.</summary>
    public int Draw(Frame frame, View view)
    {
        int count = Cull(view);
        for (int i = 0; i < count; i++)
            _entries[i] = new DepthSorter.Entry(_drawn[_seen[i]]!.Depth, _seen[i]);
        foreach (DepthSorter.Entry entry in _sorter.Sort(_entries, count))
        {
            Drawn drawn = _drawn[entry.Item]!;
            _passes[(int)(drawn is { Pass: Pass.Floor, OnRaisedFloor: true } ? Pass.Things : drawn.Pass)].Add(drawn);
        }
        frame.AmbientLight = AmbientLight;
        for (Pass pass = Pass.Floor; pass <= Pass.Marks; pass++)
        {
            if (pass == Pass.Shadow)
            {
                DrawShadows(frame, view, raised: false);
                DrawShadows(frame, view, raised: true);
                continue;
            }
            foreach (Drawn drawn in _passes[(int)pass])
            {
                frame.Begin(view, pass, raised: drawn.Pass != pass);
                drawn.Render(frame);
            }
        }
        foreach (List<Drawn> pass in _passes)
            pass.Clear();
        return count;
    }

    /// <summary>The front-most box at a point of the world that wants to be touched. A near miss takes no tap from a marker that is hit.</summary>
    public Box? Hit(Vector2 point)
    {
        Drawn? front = null;
        Drawn? struck = null;
        foreach (Drawn? drawn in _drawn.AsSpan(0, _count))
        {
            if (drawn is not { CatchesTaps: true, Shown: true, Enabled: true } || !drawn.Covers(point))
                continue;
            if (front == null || drawn.WorldZ <= front.WorldZ)
                front = drawn;
            if ((struck == null || drawn.WorldZ <= struck.WorldZ) && !drawn.IsNearlyMissedAt(point))
                struck = drawn;
        }
        return struck is { TapMargin: > 0 } ? struck : front;
    }

    internal void Show(Drawn drawn)
    {
        if (_count == _drawn.Length && _gaps > _count / 4)
            CloseGaps();
        if (_count == _drawn.Length)
        {
            Array.Resize(ref _drawn, _count * 2);
            Array.Resize(ref _covered, _count * 2);
            Array.Resize(ref _seen, _count * 2);
            Array.Resize(ref _entries, _count * 2);
        }
        drawn.Slot = _count;
        _drawn[_count] = drawn;
        _covered[_count++] = Area.Nowhere;
    }

    /// <summary>Leaves a gap: things of equal depth keep the order in which they came, or they would flicker.</summary>
    internal void Hide(Drawn drawn)
    {
        if (drawn.Slot < 0)
            return;
        _drawn[drawn.Slot] = null;
        _covered[drawn.Slot] = Area.Nowhere;
        drawn.Slot = -1;
        _gaps++;
    }

    internal Drawn At(int slot) => _drawn[slot]!;

    internal void SetCovered(Drawn drawn, Area covered) => _covered[drawn.Slot] = covered;

    private void DrawShadows(Frame frame, View view, bool raised)
    {
        frame.Begin(view, Pass.Shadow, raised);
        foreach (Drawn drawn in _passes[(int)Pass.Shadow])
            if (drawn.OnRaisedFloor == raised)
                drawn.Render(frame);
        foreach (Drawn drawn in _passes[(int)Pass.Things])
            if (drawn is { Pass: Pass.Things, Enabled: true } && drawn.OnRaisedFloor == raised)
                drawn.DrawShadow(frame);
    }

    private void CloseGaps()
    {
        int kept = 0;
        for (int i = 0; i < _count; i++)
        {
            if (_drawn[i] is not { } drawn)
                continue;
            _drawn[kept] = drawn;
            _covered[kept] = _covered[i];
            drawn.Slot = kept++;
        }
        Array.Clear(_drawn, kept, _count - kept);
        _count = kept;
        _gaps = 0;
    }

    private int Cull(View view)
    {
        Area inView = view.Area;
        ReadOnlySpan<Area> covered = Covered;
        Span<int> seen = _seen;
        int count = 0;
        for (int i = 0; i < covered.Length; i++)
        {
            // No branch to guess: the number is always written, and kept only if it is in view.
            seen[count] = i;
            count += covered[i].Meets(inView) ? 1 : 0;
        }
        return count;
    }
}
