using Raylib_cs;

namespace Marivos.Desktop;

/// <summary>The window.</summary>
public sealed unsafe class DesktopScreen : IScreen, IDisposable
{
    private readonly SpriteBatch _batch;
    private int _pages;

    public DesktopScreen(string title, int width, int height)
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Error);
        Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.AlwaysRunWindow | ConfigFlags.VSyncHint);
        Raylib.InitWindow(width, height, title);
        Raylib.SetExitKey(KeyboardKey.Null);   // otherwise Escape ends the game
        _batch = new SpriteBatch();
    }

    public int Width => Raylib.GetRenderWidth();
    public int Height => Raylib.GetRenderHeight();

    /// <summary>The next frame goes to this file too.</summary>
    public string? SaveAs { get; set; }

    public int AddPage(int width, int height) =>
        _pages < SpriteBatch.Pages ? _pages++ : throw new InvalidOperationException("The atlas is full");

    public void WritePage(int page, int x, int y, int width, int height, ReadOnlySpan<byte> rgba) =>
        _batch.Write(page, x, y, width, height, rgba);

    public void Show(Frame frame)
    {
        _batch.Send(frame.Sprites);
        uint back = frame.Background.Bits;
        Raylib.BeginDrawing();
        Raylib.ClearBackground(new Color((byte)back, (byte)(back >> 8), (byte)(back >> 16), (byte)255));
        foreach (Frame.Run run in frame.Runs)
            _batch.Draw(run);
        if (SaveAs != null)
            Save(SaveAs);
        Raylib.EndDrawing();
    }

    // Before the frame is handed over: afterwards what the back buffer holds is undefined.
    private void Save(string path)
    {
        Rlgl.DrawRenderBatchActive();
        var image = new Raylib_cs.Image
        {
            Data = Rlgl.ReadScreenPixels(Width, Height), Width = Width, Height = Height,
            Mipmaps = 1, Format = PixelFormat.UncompressedR8G8B8A8,
        };
        Raylib.ExportImage(image, path);
        Raylib.UnloadImage(image);
        SaveAs = null;
    }

    public void Dispose()
    {
        _batch.Dispose();
        Raylib.CloseWindow();
    }
}
