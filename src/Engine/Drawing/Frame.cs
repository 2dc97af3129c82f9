using System.Runtime.InteropServices;

namespace Marivos.Engine;

/// <summary>One picture on the screen: a corner, two edge vectors, a part of an atlas page and a tint.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct Sprite
{
    public float X, Y;              // where the picture's top left corner is
    public float AcrossX, AcrossY;  // from there to the top right corner
    public float DownX, DownY;      // and to the bottom left one
    public ushort U0, V0, U1, V1;
    public Colour Tint;
    public byte Page;
}

/// <summary>Which part of the world a run of sprites shows. Height is negative: upwards is more.</summary>
public readonly record struct View(float Left, float Top, float Width, float Height);

/// <summary>All that is drawn, the last in front. Filled anew each frame and never shrunk, so nothing is allocated.</summary>
public sealed class Frame
{
    public readonly record struct Run(int Start, int Count, View View);

    private readonly List<Run> _runs = [];
    private Sprite[] _sprites = new Sprite[8192];
    private int _count, _runStart;
    private View _view;

    public Colour Background { get; set; } = Colour.Of(0x2C9EC4);
    public ReadOnlySpan<Sprite> Sprites => _sprites.AsSpan(0, _count);
    public ReadOnlySpan<Run> Runs => CollectionsMarshal.AsSpan(_runs);

    public void Clear()
    {
        _count = _runStart = 0;
        _runs.Clear();
    }

    public void Begin(View view)
    {
        End();
        _view = view;
    }

    public void End()
    {
        if (_count > _runStart)
            _runs.Add(new Run(_runStart, _count - _runStart, _view));
        _runStart = _count;
    }

    /// <summary>Puts a picture at its own size, hanging on the origin of something placed.</summary>
    public void Put(Picture picture, in Matrix3x2 place, Colour tint) =>
        Put(picture, place, -picture.Pivot * picture.Size, picture.Size, tint);

    /// <summary>Puts a picture over a rectangle, given from its lower left corner in the space of something placed.</summary>
    public void Put(Picture picture, in Matrix3x2 place, Vector2 corner, Vector2 size, Colour tint)
    {
        if (!picture.Ready)
        {
            picture.Owner.Want(picture);
            return;
        }
        (Region region, Edges edges) = (picture.Region, picture.Edges);
        if (edges == default)
        {
            Add(region, place, corner, size, 0, 0, region.Width, region.Height, tint);
            return;
        }
        float unit = picture.Size.X / region.Width;
        float across = MathF.Min(unit, size.X / (edges.Left + edges.Right)), up = MathF.Min(unit, size.Y / (edges.Top + edges.Bottom));
        ReadOnlySpan<float> xs = [0, edges.Left * across, size.X - edges.Right * across, size.X];
        ReadOnlySpan<float> ys = [0, edges.Bottom * up, size.Y - edges.Top * up, size.Y];
        ReadOnlySpan<int> us = [0, edges.Left, region.Width - edges.Right, region.Width];
        ReadOnlySpan<int> vs = [region.Height, region.Height - edges.Bottom, edges.Top, 0];
        for (int i = 0; i < 9; i++)
        {
            (int column, int row) = (i % 3, i / 3);
            Vector2 part = new(xs[column + 1] - xs[column], ys[row + 1] - ys[row]);
            Vector2 from = corner + new Vector2(xs[column], ys[row]);
            if (part.X > 0 && part.Y > 0)
                Add(region, place, from, part, us[column], vs[row + 1], us[column + 1], vs[row], tint);
        }
    }

    private void Add(Region region, in Matrix3x2 place, Vector2 corner, Vector2 size, int u0, int v0, int u1, int v1, Colour tint)
    {
        if (_count == _sprites.Length)
            Array.Resize(ref _sprites, _count * 2);
        Vector2 top = Vector2.Transform(corner with { Y = corner.Y + size.Y }, place);
        _sprites[_count++] = new Sprite
        {
            X = top.X, Y = top.Y,
            AcrossX = place.M11 * size.X, AcrossY = place.M12 * size.X, DownX = -place.M21 * size.Y, DownY = -place.M22 * size.Y,
            U0 = (ushort)(region.U + u0), V0 = (ushort)(region.V + v0), U1 = (ushort)(region.U + u1), V1 = (ushort)(region.V + v1),
            Tint = tint, Page = region.Page,
        };
    }
}
