using Raylib_cs;

namespace Marivos.Desktop;

/// <summary>
/// Sends a frame's sprites once, as they are; each run is then one draw call. Three sets of buffers take turns, so that the
/// graphics card is never waited for.
/// </summary>
internal sealed unsafe class SpriteBatch : IDisposable
{
    private const int Most = 16384; // quads that 16-bit indices reach

    private readonly List<(uint Array, uint Buffer, uint Indices)>[] _turns =
    [
        [],
        [],
        [],
    ];
    private int _turn;

    public void Send(ReadOnlySpan<Sprite> sprites)
    {
        _turn = (_turn + 1) % _turns.Length;
        for (int part = 0; part * Most < sprites.Length; part++)
        {
            if (part == _turns[_turn].Count)
                _turns[_turn].Add(MakeBuffer());
            int bytes = Math.Min(Most, sprites.Length - part * Most) * sizeof(Sprite);
            fixed (Sprite* first = &sprites[part * Most])
                Rlgl.UpdateVertexBuffer(_turns[_turn][part].Buffer, first, bytes, 0);
        }
    }

    public void Draw(int start, int count)
    {
        for (int from = start, end = start + count; from < end; from = (from / Most + 1) * Most)
        {
            int part = from / Most;
            int to = Math.Min(end, (part + 1) * Most);
            Rlgl.EnableVertexArray(_turns[_turn][part].Array);
            Rlgl.DrawVertexArrayElements((from - part * Most) * 6, (to - from) * 6, null);
        }
    }

    public void Dispose()
    {
        foreach ((uint array, uint buffer, uint indices) in _turns.SelectMany(turn => turn))
        {
            Rlgl.UnloadVertexArray(array);
            Rlgl.UnloadVertexBuffer(buffer);
            Rlgl.UnloadVertexBuffer(indices);
        }
    }

    private static (uint Array, uint Buffer, uint Indices) MakeBuffer()
    {
        uint array = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(array);
        uint buffer = Rlgl.LoadVertexBuffer(null, Most * sizeof(Sprite), true);
        Attribute(0, 2, Gl.Float, 0);
        Attribute(1, 2, Gl.Float, 8);
        Attribute(2, 4, Gl.UnsignedByte, 16);
        Attribute(3, 4, Gl.UnsignedByte, 20);
        Attribute(4, 2, Gl.Float, 24);
        ReadOnlySpan<ushort> triangles = [0, 1, 3, 0, 3, 2];
        ushort[] order = new ushort[Most * 6];
        for (int i = 0; i < order.Length; i++)
            order[i] = (ushort)(i / 6 * 4 + triangles[i % 6]);
        uint indices;
        fixed (ushort* first = order)
            indices = Rlgl.LoadVertexBufferElement(first, order.Length * sizeof(ushort), false);
        Rlgl.DisableVertexArray();
        return (array, buffer, indices);
    }

    private static void Attribute(uint index, int parts, int type, int offset)
    {
        Rlgl.SetVertexAttribute(index, parts, type, type == Gl.UnsignedByte, sizeof(Corner), offset);
        Rlgl.EnableVertexAttribute(index);
    }
}
