using Raylib_cs;
using SkiaSharp;

namespace Marivos.Desktop;

/// <summary>The window.</summary>
public sealed unsafe class DesktopScreen : IScreen, IDisposable
{
    private const int LeastWidth = 640;
    private const int LeastHeight = 360;
    private const int FramesWhileMinimised = 10;

    private readonly string? _placeFile;
    private readonly WindowState _state;
    private WindowPlace _place;
    private bool _closed;

    /// <summary>A window of exactly this size.</summary>
    /// <param name="hasCard">Whether it is drawn as with a graphics card; as the machine has it unless told.</param>
    public DesktopScreen(string title, int width, int height, bool? hasCard = null)
        : this(title, (width, height), null, hasCard) { }

    /// <summary>A window where it was the last time, as this file remembers it. Without one it opens as for a new player.</summary>
    public DesktopScreen(string title, string? placeFile)
        : this(title, null, placeFile, null) { }

    private DesktopScreen(string title, (int Width, int Height)? size, string? placeFile, bool? hasCard)
    {
        // Small until it has its place: some desktops maximise a new window that nearly fills the screen, and it stays so.
        WindowOpening.Open(title, size?.Width ?? LeastWidth, size?.Height ?? LeastHeight);
        Raylib.SetExitKey(KeyboardKey.Null); // otherwise Escape ends the game
        WindowIcon.Set();
        _state = new WindowState(title);
        _placeFile = placeFile;
        if (size == null)
        {
            Raylib.SetWindowMinSize(LeastWidth, LeastHeight);
            _place = WindowPlace.Read(placeFile) ?? WindowPlace.First();
            _place.Apply();
            if (_place.FullScreen)
                _state.BeginFullScreen();
            if (OperatingSystem.IsLinux())
                _place.AwaitSize();
        }
        HasCard = hasCard ?? !Gl.InSoftware;
        Renderer = HasCard ? new Renderer() : new SoftwareRenderer();
        Gl.LeaveShaders();
    }

    public int Width => Math.Max(1, Raylib.GetRenderWidth());
    public int Height => Math.Max(1, Raylib.GetRenderHeight());

    public int AtlasSize => Renderer.LongestAtlasSide;

    public bool HasCard { get; }

    public bool IsMinimised => _state.IsMinimised;

    /// <summary>The next frame goes to this file too.</summary>
    public string? SaveAs { get; set; }

    internal IRenderer Renderer { get; }

    public bool GrowAtlas(int width, int height) => Renderer.GrowAtlas(width, height);

    public void Write(int level, int x, int y, int width, int height, ReadOnlySpan<uint> rgba) =>
        Renderer.Write(level, x, y, width, height, rgba);

    public void Show(Frame frame)
    {
        Raylib.BeginDrawing();
        if (IsMinimised && SaveAs == null)
            Thread.Sleep(1000 / FramesWhileMinimised);
        else
            Render(frame);
        if (SaveAs != null)
            Save(SaveAs);
        Raylib.EndDrawing();
        if (_placeFile != null && !IsMinimised)
            _place = _place.Now(_state.IsFullScreen);
    }

    /// <summary>Draws a frame without handing it over.</summary>
    public void Render(Frame frame) => Renderer.Draw(frame, Width, Height);

    public void ToggleFullScreen() => _state.ToggleFullScreen();

    public void Dispose()
    {
        // The game disposes of its services too, and the library crashes when it is closed twice.
        if (_closed)
            return;
        _closed = true;
        if (_placeFile != null)
            _place.Write(_placeFile);
        Renderer.Dispose();
        Raylib.CloseWindow();
    }

    // Before the frame is handed over: afterwards what the back buffer holds is undefined.
    private void Save(string path)
    {
        SaveAs = null;
        bool jpeg = Path.GetExtension(path).ToLowerInvariant() is ".jpg" or ".jpeg";
        byte* pixels = Rlgl.ReadScreenPixels(Width, Height);
        using var frame = new SKPixmap(new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Opaque), (nint)pixels);
        using SKData? encoded = frame.Encode(jpeg ? SKEncodedImageFormat.Jpeg : SKEncodedImageFormat.Png, 88);
        Raylib.MemFree(pixels);
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
            File.WriteAllBytes(path, (encoded ?? throw new IOException("the window has no size")).AsSpan());
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The picture can't be saved as {path}: {fault.Message}");
        }
    }
}
