using Raylib_cs;

namespace Marivos.Desktop;

/// <summary>The atlas on the graphics card. It only ever grows.</summary>
internal sealed unsafe class AtlasTexture : IDisposable
{
    /// <summary>With a smaller one not even a single view would fit.</summary>
    public const int LeastSide = 4096;

    private uint _id;
    private int _width;
    private int _height;

    public AtlasTexture()
    {
        if (LongestSide < LeastSide)
            throw new StartupError(
                $"This graphics card is too weak for Marivos: it takes textures of {LongestSide} pixels, and the game needs {LeastSide}."
            );
    }

    public int LongestSide { get; } = Gl.LongestTextureSide;

    public void Bind() => Rlgl.EnableTexture(_id);

    /// <summary>False if the card has no memory for it. The game then makes do with what there is, unless that is next to nothing.</summary>
    public bool Grow(int width, int height)
    {
        if (width <= _width && height <= _height)
            return true;
        width = Math.Max(width, _width);
        height = Math.Max(height, _height);
        if (Make(width, height) is not { } larger)
        {
            if (_width < LeastSide)
                throw new StartupError("This graphics card is too weak for Marivos: it has no memory left for the game's pictures.");
            Log.Warning($"The graphics card has no memory for an atlas of {width} by {height}; some pictures may be coarse");
            return false;
        }
        if (_id != 0)
            MoveTo(larger);
        _id = larger;
        _width = width;
        _height = height;
        return true;
    }

    public void Write(int level, int x, int y, int width, int height, ReadOnlySpan<uint> rgba)
    {
        Bind();
        fixed (uint* pixels = rgba)
            Gl.Write(level, x, y, width, height, pixels);
    }

    public void Dispose() => Rlgl.UnloadTexture(_id);

    private static uint? Make(int width, int height)
    {
        uint id = Rlgl.LoadTexture(null, 1, 1, PixelFormat.UncompressedR8G8B8A8, 1);
        Rlgl.EnableTexture(id);
        // The bias leans to the larger copy, which keeps small things crisp.
        Gl.Sample(Gl.Linear, Gl.BetweenLevels, Atlas.Levels, bias: -0.45f);
        Gl.TakeErrors();
        // Sized only now: a driver that does not yet know of the smaller copies takes the memory twice.
        for (int level = 0; level < Atlas.Levels; level++)
            Gl.Reserve(level, width >> level, height >> level);
        if (!Gl.TakeErrors())
            return id;
        Rlgl.UnloadTexture(id);
        return null;
    }

    /// <summary>From texture to texture: pixels on their way through the process would take as much memory once more.</summary>
    private void MoveTo(uint larger)
    {
        uint buffer = Rlgl.LoadFramebuffer();
        for (int level = 0; level < Atlas.Levels; level++)
        {
            Rlgl.FramebufferAttach(buffer, _id, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, level);
            Rlgl.EnableFramebuffer(buffer);
            Rlgl.EnableTexture(larger);
            Gl.CopyFromFramebuffer(level, _width >> level, _height >> level);
        }
        Rlgl.DisableFramebuffer();
        Rlgl.UnloadFramebuffer(buffer);
        Rlgl.UnloadTexture(_id);
    }
}
