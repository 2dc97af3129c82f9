namespace Marivos.Tests;

public sealed class SearchTests
{
    /// <summary>
    /// Against a plain search through every cell, on grids with random furniture. The jumps are guided by a guess that is too
    /// high for diagonals, so their way may be longer than the best by what that guess is off: 20 for 14.
    /// </summary>
    [Fact]
    public void A_way_is_found_wherever_there_is_one_and_is_free_and_short()
    {
        var luck = new Random(1);
        int walked = 0;
        int shortest = 0;
        for (int round = 0; round < 1500; round++)
        {
            var grid = new WalkGrid(luck.Next(2, 30), luck.Next(2, 20), Matrix3x2.Identity);
            GridCell Any() => new(luck.Next(grid.Width), luck.Next(grid.Height));
            for (int things = luck.Next(grid.Width * grid.Height / 8); things > 0; things--)
            {
                GridCell corner = Any();
                int wide = luck.Next(1, 4);
                int deep = luck.Next(1, 4);
                for (int i = 0; i < wide * deep; i++)
                    grid.Block(new GridCell(corner.X + i % wide, corner.Y + i / wide));
            }
            GridCell start = Any();
            GridCell end = Any();
            if (start == end || !grid[start].Walkable)
                continue;
            List<JobPathGrid> jumps = [];
            List<JobPathGrid> cells = [];
            new JPSJob(grid, start, end, jumps).Execute();
            new AStarJob(grid, start, end, cells).Execute();
            Assert.Equal(Least(grid, start, end, corners: true) != null, cells is [var last, ..] && last.Pos == end);
            Assert.True(cells is not [] || jumps is []);
            Walk(grid, start, cells);
            if (Least(grid, start, end, corners: false) is not int best)
                continue;
            Assert.Equal(end, jumps.FirstOrDefault().Pos);
            Assert.InRange(Walk(grid, start, jumps), 10, best * 20 / 14);
            walked = walked + Walk(grid, start, jumps);
            shortest = shortest + best;
        }
        Assert.InRange(walked, 0, shortest * 1.02);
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
        int cost = 0;
        foreach (GridCell next in backwards.Select(cell => cell.Pos).Reverse())
            while (at != next)
            {
                cost += next.X != at.X && next.Y != at.Y ? 14 : 10;
                at = new GridCell(at.X + Math.Sign(next.X - at.X), at.Y + Math.Sign(next.Y - at.Y));
                Assert.True(grid[at].Walkable);
            }
        return cost;
    }

    /// <param name="corners">Whether a diagonal step may pass between two blocked cells.</param>
    private static int? Least(WalkGrid grid, GridCell start, GridCell end, bool corners)
    {
        HashSet<GridCell> seen = [];
        for (var waiting = new PriorityQueue<GridCell, int>([(start, 0)]); waiting.TryDequeue(out GridCell at, out int cost); )
        {
            if (at == end)
                return cost;
            if (!seen.Add(at))
                continue;
            for (int x = at.X - 1; x <= at.X + 1; x++)
            for (int y = at.Y - 1; y <= at.Y + 1; y++)
                if (Free(x, y) && (corners || Free(x, at.Y) || Free(at.X, y)))
                    waiting.Enqueue(new GridCell(x, y), cost + (x != at.X && y != at.Y ? 14 : 10));
        }
        return null;

        bool Free(int x, int y) => grid[new GridCell(x, y)].Walkable;
    }
}
