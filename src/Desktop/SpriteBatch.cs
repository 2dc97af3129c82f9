using System.Runtime.InteropServices;
using System.Text;
using Raylib_cs;

namespace Marivos.Desktop;

/// <summary>
/// Turns a frame's sprites into quads and sends them once; each run is then one draw call. All pages lie side by side in one
/// texture. Three sets of buffers take turns, so that the graphics card is never waited for.
/// </summary>
public sealed unsafe class SpriteBatch : IDisposable
{
    public const int PageSize = 2048, Across = 4, Pages = Across * Across;

    private const int Most = 16384;   // quads that 16-bit indices reach
    private const int Float = 0x1406, UnsignedShort = 0x1403, UnsignedByte = 0x1401, Filters = 0x2800, Smooth = 0x2601;

    [StructLayout(LayoutKind.Sequential)]
    private struct Corner
    {
        public float X, Y;
        public ushort U, V;
        public Colour Tint;
    }

    private static readonly ushort[] Indices =
        [.. Enumerable.Range(0, Most).SelectMany(i => new[] { 0, 1, 2, 2, 1, 3 }, (i, corner) => (ushort)(i * 4 + corner))];

    private readonly uint _shader, _atlas;
    private readonly int _view;
    private readonly List<(uint Array, uint Buffer, uint Indices)>[] _turns = [[], [], []];
    private Corner[] _corners = [];
    private int _turn;

    public SpriteBatch()
    {
        fixed (byte* v = Text(SpriteShader.Vertex), f = Text(SpriteShader.Fragment), view = Text("view"))
        {
            _shader = Rlgl.LoadShaderCode((sbyte*)v, (sbyte*)f);
            _view = Rlgl.GetLocationUniform(_shader, (sbyte*)view);
        }
        _atlas = Rlgl.LoadTexture(null, PageSize * Across, PageSize * Across, PixelFormat.UncompressedR8G8B8A8, 1);
        Rlgl.TextureParameters(_atlas, Filters, Smooth);
        Rlgl.TextureParameters(_atlas, Filters + 1, Smooth);
    }

    public void Write(int page, int x, int y, int width, int height, ReadOnlySpan<byte> rgba)
    {
        (int left, int top) = (page % Across * PageSize + x, page / Across * PageSize + y);
        fixed (byte* pixels = rgba)
            Rlgl.UpdateTexture(_atlas, left, top, width, height, PixelFormat.UncompressedR8G8B8A8, pixels);
    }

    public void Send(ReadOnlySpan<Sprite> sprites)
    {
        if (_corners.Length < sprites.Length * 4)
            _corners = new Corner[sprites.Length * 8];
        for (int i = 0; i < sprites.Length; i++)
        {
            ref readonly Sprite s = ref sprites[i];
            int left = s.Page % Across * PageSize, top = s.Page / Across * PageSize;
            ushort u0 = (ushort)(s.U0 + left), u1 = (ushort)(s.U1 + left), v0 = (ushort)(s.V0 + top), v1 = (ushort)(s.V1 + top);
            float rightX = s.X + s.AcrossX, rightY = s.Y + s.AcrossY;
            Span<Corner> c = _corners.AsSpan(i * 4, 4);
            c[0] = new Corner { X = s.X, Y = s.Y, U = u0, V = v0, Tint = s.Tint };
            c[1] = new Corner { X = rightX, Y = rightY, U = u1, V = v0, Tint = s.Tint };
            c[2] = new Corner { X = s.X + s.DownX, Y = s.Y + s.DownY, U = u0, V = v1, Tint = s.Tint };
            c[3] = new Corner { X = rightX + s.DownX, Y = rightY + s.DownY, U = u1, V = v1, Tint = s.Tint };
        }
        _turn = (_turn + 1) % _turns.Length;
        for (int part = 0; part * Most < sprites.Length; part++)
        {
            if (part == _turns[_turn].Count)
                _turns[_turn].Add(MakeBuffer());
            int bytes = Math.Min(Most, sprites.Length - part * Most) * 4 * sizeof(Corner);
            fixed (Corner* corners = &_corners[part * Most * 4])
                Rlgl.UpdateVertexBuffer(_turns[_turn][part].Buffer, corners, bytes, 0);
        }
    }

    public void Draw(Frame.Run run)
    {
        Rlgl.DrawRenderBatchActive();    // what the library itself has still to draw lies below
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        Rlgl.DisableBackfaceCulling();   // a mirrored sprite shows its back
        Rlgl.EnableShader(_shader);
        (float left, float top, float width, float height) = run.View;
        float* scale = stackalloc float[4] { 2 / width, -2 / height, -1 - 2 * left / width, 1 + 2 * top / height };
        Rlgl.SetUniform(_view, scale, (int)ShaderUniformDataType.Vec4, 1);
        Rlgl.EnableTexture(_atlas);
        for (int from = run.Start, end = run.Start + run.Count; from < end; from = (from / Most + 1) * Most)
        {
            int part = from / Most, to = Math.Min(end, (part + 1) * Most);
            Rlgl.EnableVertexArray(_turns[_turn][part].Array);
            Rlgl.DrawVertexArrayElements((from - part * Most) * 6, (to - from) * 6, null);
        }
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
        Rlgl.SetBlendMode(BlendMode.Alpha);
    }

    private static (uint Array, uint Buffer, uint Indices) MakeBuffer()
    {
        uint array = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(array);
        uint buffer = Rlgl.LoadVertexBuffer(null, Most * 4 * sizeof(Corner), true);
        Attribute(0, 2, Float, false, 0);
        Attribute(1, 2, UnsignedShort, false, 8);
        Attribute(2, 4, UnsignedByte, true, 12);
        uint indices;
        fixed (ushort* p = Indices)
            indices = Rlgl.LoadVertexBufferElement(p, Indices.Length * 2, false);
        Rlgl.DisableVertexArray();
        return (array, buffer, indices);
    }

    private static void Attribute(uint index, int parts, int type, bool normalised, int offset)
    {
        Rlgl.SetVertexAttribute(index, parts, type, normalised, sizeof(Corner), offset);
        Rlgl.EnableVertexAttribute(index);
    }

    private static byte[] Text(string text) => Encoding.ASCII.GetBytes(text + "\0");

    public void Dispose()
    {
        foreach ((uint array, uint buffer, uint indices) in _turns.SelectMany(turn => turn))
        {
            Rlgl.UnloadVertexArray(array);
            Rlgl.UnloadVertexBuffer(buffer);
            Rlgl.UnloadVertexBuffer(indices);
        }
        Rlgl.UnloadTexture(_atlas);
        Rlgl.UnloadShaderProgram(_shader);
    }
}
