using System.Runtime.InteropServices;
using Raylib_cs;

namespace Marivos.Desktop;

/// <summary>
/// The atlas on the graphics card. It begins as its first corner and grows to its whole size once, when something is written
/// beyond: a software driver takes most of a second to clear that much memory.
/// </summary>
internal sealed unsafe class AtlasTexture : IDisposable
{
    /// <summary>340 MB with its smaller copies.</summary>
    public const int Size = 8192;

    private (int Width, int Height) _size;
    private uint _id;

    public AtlasTexture() => Make(Atlas.FirstCorner(Size));

    public void Bind() => Rlgl.EnableTexture(_id);

    public void Write(int level, int x, int y, int width, int height, ReadOnlySpan<uint> rgba)
    {
        if (x + width > _size.Width >> level || y + height > _size.Height >> level)
            Grow();
        Bind();
        fixed (uint* pixels = rgba)
            Gl.Write(level, x, y, width, height, pixels);
    }

    public void Dispose() => Rlgl.UnloadTexture(_id);

    private void Make((int Width, int Height) size)
    {
        _size = size;
        _id = Rlgl.LoadTexture(null, 1, 1, PixelFormat.UncompressedR8G8B8A8, 1);
        Bind();
        // The bias leans to the larger copy, which keeps small things crisp.
        Gl.Sample(Gl.Linear, Gl.InSoftware ? Gl.NearestLevel : Gl.BetweenLevels, Atlas.Levels, bias: -0.45f);
        // Sized only now: a driver that does not yet know of the smaller copies takes the memory twice.
        for (int level = 0; level < Atlas.Levels; level++)
            Gl.Reserve(level, size.Width >> level, size.Height >> level);
    }

    private void Grow()
    {
        uint corner = _id;
        (int width, int height) = _size;
        Make((Size, Size));
        void* pixels = NativeMemory.Alloc((nuint)(width * height), sizeof(uint));
        for (int level = 0; level < Atlas.Levels; level++)
        {
            Rlgl.EnableTexture(corner);
            Gl.Read(level, pixels);
            Bind();
            Gl.Write(level, 0, 0, width >> level, height >> level, pixels);
        }
        NativeMemory.Free(pixels);
        Rlgl.UnloadTexture(corner);
    }
}
