/*
 * Finds a way over a WalkGrid by weighing only the cells where a scan stops. Execute takes the
 * lightest waiting cell until that is the end or none waits. Scan runs from it in one direction,
 * Forced and Branches decide whether the run stops, and Reach writes the stop into the grid's
 * notes and the waiting list. Costs, parents and directions live in those notes, so BeginSearch
 * has to come before the first of them is touched.
 */
namespace Marivos.Library;

/// <summary>
/// Jump-point search: runs along straight and diagonal lines and stops only where a wall ends. It appends the corners of the
/// way from the end back to the start, without the start; nothing if there is no way.
/// </summary>
public readonly struct JPSJob(WalkGrid gridMap, GridCell startGrid, GridCell endGrid, List<JobPathGrid> path)
{
    [Flags]
    public enum DirectionType
    {
        None = 0,
        Top = 1,
        Left = 2,
        Bottom = 4,
        Right = 8,
        TopLeft = 16,
        TopRight = 32,
        BottomLeft = 64,
        BottomRight = 128,
        All = 255,
    }

    public enum JumpType
    {
        Line,
        Tilted,
    }

    private const int Straight = 10;
    private const int Diagonal = 14;

    private static readonly (int X, int Y)[] Scans = [(0, 1), (1, 0), (-1, 0), (0, -1), (1, 1), (-1, 1), (1, -1), (-1, -1)];

    private readonly int _end = gridMap.Index(endGrid);

    public void Execute()
    {
        gridMap.BeginSearch();
        int current = gridMap.Index(startGrid);
        if (!gridMap.Open(current))
            return;
        gridMap.NoteOf(current).Directions = (int)DirectionType.All;
        // Index 0 is a rim cell, so it can mean that nothing waits and, as a parent, that there is
        // none. If start and end are the same, the loop is skipped and the trace adds nothing.
        for (; current != 0 && current != _end; current = gridMap.TakeLightest())
        {
            gridMap.NoteOf(current).Closed = true;
            var directions = (DirectionType)gridMap.NoteOf(current).Directions;
            foreach ((int x, int y) in Scans)
                if ((directions & Direction(x, y)) != 0)
                    Scan(current, x, y, x != 0 && y != 0 ? JumpType.Tilted : JumpType.Line);
        }
        if (current == _end)
            gridMap.Trace(current, path);
    }

    private static DirectionType Direction(int x, int y) =>
        (x, y) switch
        {
            (< 0, > 0) => DirectionType.TopLeft,
            (< 0, < 0) => DirectionType.BottomLeft,
            (< 0, 0) => DirectionType.Left,
            (> 0, > 0) => DirectionType.TopRight,
            (> 0, < 0) => DirectionType.BottomRight,
            (> 0, 0) => DirectionType.Right,
            (0, > 0) => DirectionType.Top,
            (0, < 0) => DirectionType.Bottom,
            _ => DirectionType.None,
        };

    private void Scan(int from, int x, int y, JumpType jump)
    {
        int step = y * gridMap.Stride + x;
        // The closed rim ends the run without a test of bounds. Cells already closed end it too,
        // so Reach only gets cells that are new or still waiting.
        for (int cell = from + step, steps = 1; gridMap.Open(cell) && !gridMap.IsClosed(cell); cell += step, steps++)
        {
            DirectionType more =
                cell == _end ? DirectionType.None
                : jump == JumpType.Line ? Forced(cell, x, y)
                : Branches(cell, x, y);
            if (cell != _end && more == DirectionType.None)
                continue;
            Reach(cell, from, steps * (jump == JumpType.Line ? Straight : Diagonal), Direction(x, y) | more);
            return;
        }
    }

    /// <summary>The diagonals that open beside a straight line at this cell.</summary>
    private DirectionType Forced(int cell, int x, int y)
    {
        (int sideX, int sideY) = x == 0 ? (1, 0) : (0, 1);
        int step = y * gridMap.Stride + x;
        int side = sideY * gridMap.Stride + sideX;
        return (gridMap.Opens(cell, step, side) ? Direction(x + sideX, y + sideY) : DirectionType.None)
            | (gridMap.Opens(cell, step, -side) ? Direction(x - sideX, y - sideY) : DirectionType.None);
    }

    /// <summary>A diagonal stops where one of its two straight parts leads somewhere.</summary>
    private DirectionType Branches(int cell, int x, int y)
    {
        DirectionType forced = Forced(cell, 0, y) | Forced(cell, x, 0);
        return forced != DirectionType.None || Leads(cell, y * gridMap.Stride) || Leads(cell, x)
            ? forced | Direction(0, y) | Direction(x, 0)
            : DirectionType.None;
    }

    private bool Leads(int cell, int step)
    {
        int run = gridMap.Run(cell, step);
        (int toEnd, int off) = Math.DivRem(_end - cell, step);
        // A positive run means that a wall ends ahead. Otherwise the end must lie on this line
        // within the free steps: with a step of 12, an end 36 further on gives 3 and nothing over,
        // so a run of -5 reaches it and one of -2 doesn't.
        return run > 0 || off == 0 && toEnd > 0 && toEnd <= -run;
    }

    private void Reach(int cell, int from, int cost, DirectionType directions)
    {
        // Asked before NoteOf, which stamps the cell as known.
        bool known = gridMap.Knows(cell);
        cost += gridMap.NoteOf(from).Cost;
        ref WalkGrid.Note note = ref gridMap.NoteOf(cell);
        if (known && cost >= note.Cost)
            return;
        GridCell here = gridMap.Cell(cell);
        GridCell before = gridMap.Cell(note.Parent);
        // A cheaper way to a waiting cell replaces the old one. The old direction of arrival is
        // set in the note, so the exclusive or takes it out and keeps the others.
        if (known)
            directions |= (DirectionType)note.Directions ^ Direction(here.X - before.X, here.Y - before.Y);
        else
            gridMap.Waiting.Add(cell);
        note.Parent = from;
        note.Cost = cost;
        note.Directions = (int)directions;
        // The estimate counts columns and rows at 10 each: 3 columns and 2 rows add 50, while two
        // diagonals and a straight step cost 38. This pulls the search towards the end.
        note.Weight = cost + (Math.Abs(here.X - endGrid.X) + Math.Abs(here.Y - endGrid.Y)) * Straight;
    }
}
