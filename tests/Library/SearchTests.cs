namespace Marivos.Tests;

public sealed class SearchTests
{
    /// <summary>Against a plain flood that takes no diagonals, on grids with random furniture.</summary>
    [Fact]
    public void A_way_is_found_wherever_there_is_one_and_is_free_and_short()
    {
        var luck = new Random(1);
        for (int round = 0; round < 1500; round++)
        {
            var grid = new WalkGrid(luck.Next(2, 30), luck.Next(2, 20), Matrix3x2.Identity);
            GridCell Any() => new(luck.Next(grid.Width), luck.Next(grid.Height));
            for (int things = luck.Next(grid.Width * grid.Height / 8); things > 0; things--)
            {
                (GridCell corner, int wide, int deep) = (Any(), luck.Next(1, 4), luck.Next(1, 4));
                for (int i = 0; i < wide * deep; i++)
                    grid.Block(new GridCell(corner.X + i % wide, corner.Y + i / wide));
            }
            (GridCell start, GridCell end) = (Any(), Any());
            if (start == end || !grid[start].Walkable || !Flood(grid, start).TryGetValue(end, out int steps))
                continue;
            List<JobPathGrid> jumps = [], cells = [];
            new JPSJob(grid, start, end, jumps).Execute();
            new AStarJob(grid, start, end, cells).Execute();
            Assert.Equal((end, end), (jumps.FirstOrDefault().Pos, cells.FirstOrDefault().Pos));
            Assert.InRange(Walk(grid, start, jumps), 1, steps * 1.5);
            Assert.Equal(cells.Count, Walk(grid, start, cells));
        }
    }

    [Theory]
    [InlineData("...", 1, 1)]
    [InlineData(".##", 1, 0)]
    [InlineData("###.", 0, 3)]
    [InlineData("###", 1, null)]
    public void The_nearest_free_cell_is_found_through_obstacles(string row, int from, int? nearest)
    {
        var grid = new WalkGrid(row.Length, 1, Matrix3x2.Identity);
        foreach (int x in Enumerable.Range(0, row.Length).Where(x => row[x] == '#'))
            grid.Block(new GridCell(x, 0));
        List<JobPathGrid> found = [];
        new AStarJob(grid, new GridCell(from, 0), new GridCell(from, 0), found, findNearest: true).Execute();
        Assert.Equal(nearest, found.Select(cell => (int?)cell.Pos.X).SingleOrDefault());
    }

    private static int Walk(WalkGrid grid, GridCell at, List<JobPathGrid> backwards)
    {
        int steps = 0;
        foreach (GridCell next in backwards.Select(cell => cell.Pos).Reverse())
            for (; at != next; steps++)
            {
                at = new GridCell(at.X + Math.Sign(next.X - at.X), at.Y + Math.Sign(next.Y - at.Y));
                Assert.True(grid[at].Walkable);
            }
        return steps;
    }

    private static Dictionary<GridCell, int> Flood(WalkGrid grid, GridCell start)
    {
        Dictionary<GridCell, int> steps = new() { [start] = 0 };
        for (var waiting = new Queue<GridCell>([start]); waiting.TryDequeue(out GridCell at);)
            foreach (GridCell next in (GridCell[])[new(at.X + 1, at.Y), new(at.X - 1, at.Y), new(at.X, at.Y + 1), new(at.X, at.Y - 1)])
                if (grid[next].Walkable && steps.TryAdd(next, steps[at] + 1))
                    waiting.Enqueue(next);
        return steps;
    }
}
