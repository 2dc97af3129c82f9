namespace Marivos.Library;

/// <summary>
/// Goes from cell to cell, always on from the one nearest to the end. It appends the way from the end back to the start,
/// without the start; or, with findNearest, floods through obstacles and appends the first cell that can be walked on.
/// </summary>
public readonly struct AStarJob(WalkGrid gridMap, GridCell startGrid, GridCell endGrid, List<JobPathGrid> path, bool findNearest = false)
{
    private const int Straight = 10;
    private const int Diagonal = 14;

    public void Execute()
    {
        gridMap.BeginSearch();
        for (int current = gridMap.Index(startGrid); current != 0; current = gridMap.TakeLightest())
        {
            gridMap.NoteOf(current).Closed = true;
            GridCell cell = gridMap.Cell(current);
            if (findNearest && gridMap.Open(current))
                path.Add(gridMap[cell]);
            else if (!findNearest && cell == endGrid)
                gridMap.Trace(current, path);
            else
            {
                Expand(cell);
                continue;
            }
            return;
        }
    }

    private void Expand(GridCell cell)
    {
        int sideways = Straight + Math.Sign(endGrid.X - cell.X);
        int upright = Straight + Math.Sign(endGrid.Y - cell.Y);
        for (int x = -1; x <= 1; x++)
        for (int y = 1; y >= -1; y--)
            if (x != 0 || y != 0)
                Offer(
                    new GridCell(cell.X + x, cell.Y + y),
                    x == 0 ? upright
                        : y == 0 ? sideways
                        : Diagonal,
                    gridMap.Index(cell)
                );
    }

    private void Offer(GridCell cell, int cost, int parent)
    {
        int index = gridMap.Index(cell);
        if (!gridMap.Holds(cell) || gridMap.IsClosed(index) || !findNearest && !gridMap.Open(index))
            return;
        if (!gridMap.Knows(index))
        {
            gridMap.NoteOf(index).Parent = parent;
            gridMap.Waiting.Add(index);
        }
        gridMap.NoteOf(index).Weight = (int)(new Vector2(endGrid.X - cell.X, endGrid.Y - cell.Y).Length() * Straight + cost);
    }
}
