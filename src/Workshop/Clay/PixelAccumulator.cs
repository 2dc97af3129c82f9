namespace Marivos.Workshop;

/// <summary>Gathers colour and cover, multiplied through, before they are rounded to bytes.</summary>
internal sealed class PixelAccumulator(int left, int top, int right, int bottom)
{
    private const int PixelsForAThread = 150_000;

    private readonly Vector4[] _pixels = new Vector4[(right - left) * (bottom - top)];

    /// <summary>Its edges in pixels from the model's origin; down is more.</summary>
    public int Left => left;
    public int Top => top;
    public int Right => right;
    public int Bottom => bottom;

    /// <summary>A large picture is shared out row by row: alone, a hull would keep the player waiting for half a minute.</summary>
    /// <param name="newWorker">Makes what one thread calls with the upper left corner of each of its tiles.</param>
    public PixelAccumulator TileByTile(Func<Action<PixelAccumulator, int, int>> newWorker)
    {
        int taken = top - Baker.Tile;
        int threads = Math.Clamp(_pixels.Length / PixelsForAThread, 1, Environment.ProcessorCount);
        Task[] helpers = [.. Enumerable.Range(1, threads - 1).Select(_ => Help())];
        Work();
        Task.WaitAll(helpers);
        BackgroundWork.StopIfCalledOff();
        return this;

        // On a thread of its own, which is as polite as this one.
        Task Help() => Task.Factory.StartNew(Work, default, TaskCreationOptions.LongRunning, TaskScheduler.Default);

        void Work()
        {
            Action<PixelAccumulator, int, int> expose = newWorker();
            for (int y = NextRow(); y < bottom && !BackgroundWork.IsCalledOff; y = NextRow())
            for (int x = left; x < right && !BackgroundWork.IsCalledOff; x += Baker.Tile)
                expose(this, x, y);
        }

        int NextRow() => Interlocked.Add(ref taken, Baker.Tile);
    }

    public void Add(int x, int y, Vector4 colour)
    {
        if (x < right && y < bottom)
            _pixels[(y - top) * (right - left) + x - left] += colour;
    }

    /// <summary>The part that is covered, with a clear pixel all round.</summary>
    public Bitmap Develop(float density)
    {
        int width = right - left;
        int firstX = width;
        int lastX = -1;
        int firstY = bottom - top;
        int lastY = -1;
        for (int i = 0; i < _pixels.Length; i++)
        {
            if (_pixels[i].W < 0.5f / 255)
                continue;
            (int y, int x) = Math.DivRem(i, width);
            firstX = Math.Min(firstX, x);
            lastX = Math.Max(lastX, x);
            firstY = Math.Min(firstY, y);
            lastY = y;
        }
        if (lastX < 0)
            return new Bitmap(1, 1) { Density = density };
        var bitmap = new Bitmap(lastX - firstX + 3, lastY - firstY + 3)
        {
            Origin = new Vector2(1 - left - firstX, 1 - top - firstY),
            Density = density,
        };
        for (int y = firstY; y <= lastY; y++)
        for (int x = firstX; x <= lastX; x++)
        {
            Vector4 colour = Vector4.Clamp(_pixels[y * width + x], Vector4.Zero, Vector4.One) * 255 + new Vector4(0.5f);
            int at = ((y - firstY + 1) * bitmap.Width + x - firstX + 1) * 4;
            for (int part = 0; part < 4; part++)
                bitmap.Pixels[at + part] = (byte)colour[part];
        }
        return bitmap;
    }
}
