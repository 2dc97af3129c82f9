namespace Marivos.Library;

public readonly record struct GridCell(int X, int Y);

/// <summary>One cell as the searches see it.</summary>
/// <param name="Position">Where a walker is steered to.</param>
public readonly record struct JobPathGrid(GridCell Pos, bool Walkable, Vector2 Position);

/// <summary>
/// Which cells can be walked on. They lie in one array with a closed rim around them, so that no search has to ask where the
/// grid ends. It also keeps the searches' notes: none of them allocates, and only one may run at a time.
/// </summary>
public sealed class WalkGrid
{
    internal struct Note
    {
        public int Search;
        public int Parent;
        public int Cost;
        public int Weight;
        public int Directions;
        public bool Closed;
    }

    private readonly bool[] _open;
    private readonly Note[] _notes;
    private readonly Matrix3x2 _toPosition;
    private short[]? _runs;
    private int _search;

    /// <param name="toPosition">From columns and rows, counted from the grid's lowest corner, to positions.</param>
    public WalkGrid(int width, int height, Matrix3x2 toPosition)
    {
        Width = width;
        Height = height;
        Stride = width + 2;
        _toPosition = toPosition;
        _open = new bool[Stride * (height + 2)];
        _notes = new Note[Stride * (height + 2)];
        for (int y = 0; y < height; y++)
            _open.AsSpan(Index(new GridCell(0, y)), width).Fill(true);
    }

    public int Width { get; }
    public int Height { get; }

    internal int Stride { get; }
    internal List<int> Waiting { get; } = [];

    public JobPathGrid this[GridCell cell] =>
        new(cell, Holds(cell) && _open[Index(cell)], Vector2.Transform(new Vector2(cell.X + 0.5f, cell.Y + 0.5f), _toPosition));

    public bool Holds(GridCell cell) => (uint)cell.X < Width && (uint)cell.Y < Height;

    public void Block(GridCell cell)
    {
        if (Holds(cell))
        {
            _open[Index(cell)] = false;
            _runs = null;
        }
    }

    /// <summary>Once all is blocked: otherwise the first search does it, in the midst of a frame.</summary>
    public void LookAhead() => _runs ??= Runs();

    internal int Index(GridCell cell) => (cell.Y + 1) * Stride + cell.X + 1;

    internal GridCell Cell(int index) => new(index % Stride - 1, index / Stride - 1);

    internal bool Open(int index) => _open[index];

    internal void BeginSearch()
    {
        _search++;
        Waiting.Clear();
    }

    internal bool Knows(int index) => _notes[index].Search == _search;

    internal bool IsClosed(int index) => Knows(index) && _notes[index].Closed;

    internal ref Note NoteOf(int index)
    {
        if (!Knows(index))
            _notes[index] = new Note { Search = _search };
        return ref _notes[index];
    }

    /// <summary>The first of the lightest waiting cells leaves the list; 0, a cell of the rim, if none waits.</summary>
    internal int TakeLightest()
    {
        if (Waiting.Count == 0)
            return 0;
        int best = 0;
        for (int i = 1; i < Waiting.Count; i++)
            if (_notes[Waiting[i]].Weight < _notes[Waiting[best]].Weight)
                best = i;
        int index = Waiting[best];
        Waiting.RemoveAt(best);
        return index;
    }

    /// <summary>From a cell back towards the start, without the start.</summary>
    internal void Trace(int index, List<JobPathGrid> path)
    {
        for (; _notes[index].Parent != 0; index = _notes[index].Parent)
            path.Add(this[Cell(index)]);
    }

    /// <summary>Going straight on, a wall ends at this side and opens a diagonal that no earlier cell could take.</summary>
    internal bool Opens(int index, int step, int side) => _open[index + step] && !_open[index + side] && _open[index + side + step];

    /// <summary>
    /// Looking straight on from a cell: so many steps to the first cell where a wall ends beside it, or minus the steps that
    /// are free if there is none. Worked out once, since every diagonal step of every search asks it twice.
    /// </summary>
    internal int Run(int index, int step) => (_runs ??= Runs())[index * 4 + Way(step)];

    private static int Way(int step) =>
        step switch
        {
            1 => 0,
            -1 => 1,
            > 0 => 2,
            _ => 3,
        };

    private short[] Runs()
    {
        short[] runs = new short[_open.Length * 4];
        foreach (int step in (ReadOnlySpan<int>)[1, -1, Stride, -Stride])
        {
            int side = Math.Abs(step) == 1 ? Stride : 1;
            for (int n = 0; n < _open.Length; n++)
            {
                int index = step > 0 ? _open.Length - 1 - n : n;
                int next = index + step;
                if (!_open[index] || !_open[next])
                    continue;
                int beyond = runs[next * 4 + Way(step)];
                runs[index * 4 + Way(step)] = (short)(
                    Opens(next, step, side) || Opens(next, step, -side) ? 1
                    : beyond > 0 ? beyond + 1
                    : beyond - 1
                );
            }
        }
        return runs;
    }
}
