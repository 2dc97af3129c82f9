using System.Diagnostics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Marivos.Desktop;

/// <summary>Has frames painted by the processor, and only copies them into the window.</summary>
internal sealed unsafe class SoftwareRenderer : IRenderer
{
    private const int ReadFramebuffer = 0x8CA8;
    private const int ColourBuffer = 0x4000;
    private const PixelFormat Format = PixelFormat.UncompressedR8G8B8A8;

    private readonly FramePainter _painter = new();
    private (int, int) _size;
    private uint _texture;
    private uint _buffer;

    public int LongestAtlasSide { get; } = Gl.LongestTextureSide;

    public bool CoarseShadows
    {
        get => _painter.CoarseShadows;
        set => _painter.CoarseShadows = value;
    }

    public bool GrowAtlas(int width, int height) => _painter.GrowAtlas(width, height);

    public void Write(int level, int x, int y, int width, int height, ReadOnlySpan<uint> rgba) =>
        _painter.Write(level, x, y, width, height, rgba);

    public void Draw(Frame frame, int width, int height)
    {
        if (_size != (width, height))
            Resize(width, height);
        fixed (uint* pixels = _painter.Paint(frame, width, height))
            Rlgl.UpdateTexture(_texture, 0, 0, width, height, Format, pixels);
        Rlgl.BindFramebuffer(ReadFramebuffer, _buffer);
        Copy(0, height, width, 0, 0, 0, width, height, ColourBuffer); // upside down, as the window counts its rows
        Rlgl.BindFramebuffer(ReadFramebuffer, 0);
    }

    /// <summary>There are no shaders.</summary>
    public void WarmUp() { }

    public TimeSpan TimeCopy(int side)
    {
        var frame = new Frame();
        frame.Begin(new View(0, 0, side, side), Pass.Floor);
        frame.Rectangle(Matrix3x2.Identity, default, new Vector2(side), Colour.White);
        frame.End();
        _painter.Paint(frame, side, side); // the first one also makes room for the pixels
        frame.Background = Colour.White;
        long start = Stopwatch.GetTimestamp();
        _painter.Paint(frame, side, side);
        return Stopwatch.GetElapsedTime(start);
    }

    public void Dispose()
    {
        _painter.Dispose();
        Forget();
    }

    private void Resize(int width, int height)
    {
        Forget();
        _size = (width, height);
        _texture = Rlgl.LoadTexture(null, width, height, Format, 1);
        _buffer = Rlgl.LoadFramebuffer();
        Rlgl.FramebufferAttach(_buffer, _texture, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
    }

    private void Forget()
    {
        if (_buffer == 0)
            return;
        Rlgl.UnloadFramebuffer(_buffer);
        Rlgl.UnloadTexture(_texture);
    }

    /// <summary>The library's own binding leaves out what it takes.</summary>
    [DllImport("raylib", EntryPoint = "rlBlitFramebuffer")]
    private static extern void Copy(int left, int bottom, int right, int top, int toLeft, int toBottom, int toRight, int toTop, int what);
}
