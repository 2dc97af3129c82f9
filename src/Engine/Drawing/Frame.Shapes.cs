namespace Marivos.Engine;

/// <summary>A point of a free shape: where it is seen, where in the picture it lies from (0, 0), lower left, to (1, 1), its tint.</summary>
public readonly record struct ShapePoint(Vector2 Place, Vector2 InPicture, Colour Tint);

// The ways to put something into a frame. Rectangles are given from their lower left corner in the space of something placed.
public sealed partial class Frame
{
    private const int MostTiles = 16384;

    private static readonly Vector2[] RoundTheClock = [new(0, 1), new(1, 1), new(1, -1), new(-1, -1), new(-1, 1), new(0, 1)];
    private static readonly float[] ClockHands = [0, 0.125f, 0.375f, 0.625f, 0.875f, 1];

    /// <summary>Puts a picture at its own size, hanging on the origin of something placed.</summary>
    public void Put(Picture picture, in Matrix3x2 place, Colour tint) => Put(picture, place, Enlargement(place), tint);

    /// <summary>The same for who knows better than the place how large it is mostly seen.</summary>
    internal void Put(Picture picture, in Matrix3x2 place, float enlargement, Colour tint)
    {
        Ask(picture, place, Density * enlargement);
        if (picture.AtHand is { } atHand)
            PutAsItIs(atHand, place, tint);
    }

    /// <summary>Stretches a picture over a rectangle; its edges, if it has any, keep their size.</summary>
    public void Put(Picture picture, in Matrix3x2 place, Vector2 corner, Vector2 size, Colour tint) =>
        Put(picture, place, corner, size, Picture.Finest, tint);

    internal void Put(Picture picture, in Matrix3x2 place, Vector2 corner, Vector2 size, float density, Colour tint)
    {
        Ask(picture, place, density);
        if (picture.Ready)
            Stretch(picture, place, corner, size, tint);
    }

    /// <summary>Puts a share of a stretched picture; the rest is cut off.</summary>
    public void PutPart(Picture picture, in Matrix3x2 place, Vector2 corner, Vector2 size, FillKind kind, float share, Colour tint)
    {
        if (!picture.UseInOnePiece() || !(share > 0))
            return;
        if (kind != FillKind.Radial)
        {
            PutInNine(picture, place, corner, size, size * (kind == FillKind.Horizontal ? new Vector2(share, 1) : new(1, share)), tint);
            return;
        }
        Matrix3x2 fromPicture = Matrix3x2.CreateScale(size) * Matrix3x2.CreateTranslation(corner) * place;
        (float sin, float cos) = MathF.SinCos(share * MathF.Tau);
        Vector2 hand = new Vector2(sin, cos) / MathF.Max(MathF.Abs(sin), MathF.Abs(cos));
        for (int i = 1; i < ClockHands.Length && ClockHands[i - 1] < share; i++)
        {
            ShapePoint end = At(ClockHands[i] <= share ? RoundTheClock[i] : hand);
            Quad(picture, At(default), At(RoundTheClock[i - 1]), end, end);
        }

        ShapePoint At(Vector2 way) => new(Vector2.Transform((way + Vector2.One) / 2, fromPicture), (way + Vector2.One) / 2, tint);
    }

    /// <summary>Repeats a picture over a rectangle, each copy of the size <paramref name="tile"/>, shifted by so many copies.</summary>
    public void Tile(Picture picture, in Matrix3x2 place, Vector2 corner, Vector2 size, Vector2 tile, Vector2 shift, Colour tint)
    {
        Vector2 count = size / tile;
        if (!picture.UseInOnePiece() || !(tile is { X: > 0, Y: > 0 } && (count.X + 1) * (count.Y + 1) < MostTiles))
            return;
        Vector2 pixels = picture.Region.Size;
        Vector2 first = shift - new Vector2(MathF.Ceiling(shift.X), MathF.Ceiling(shift.Y));
        for (int row = 0; first.Y + row < count.Y; row++)
        for (int column = 0; first.X + column < count.X; column++)
        {
            Vector2 at = first + new Vector2(column, row);
            Vector2 from = Vector2.Max(at, default);
            Vector2 to = Vector2.Min(at + Vector2.One, count);
            Vector2 upperLeft = new(from.X - at.X, 1 - (to.Y - at.Y));
            Vector2 lowerRight = new(to.X - at.X, 1 - (from.Y - at.Y));
            Add(picture.Region, place, corner + from * tile, (to - from) * tile, upperLeft * pixels, lowerRight * pixels, tint);
        }
    }

    /// <summary>Puts as much of a picture as is seen through a window with round corners. Both have the same middle.</summary>
    public void PutRounded(Picture picture, Matrix3x2 place, Vector2 middle, Vector2 window, Vector2 size, float radius, Colour tint)
    {
        const int Steps = 7;
        radius = MathF.Min(radius, MathF.Min(window.X, window.Y) / 2);
        ShapePoint hub = At(default, tint);
        (ShapePoint inner, ShapePoint outer) = Rim(4 * Steps - 1);
        for (int i = 0; i < 4 * Steps; i++)
        {
            (ShapePoint nextInner, ShapePoint nextOuter) = Rim(i);
            Quad(picture, hub, inner, nextInner, nextInner);
            Quad(picture, inner, outer, nextOuter, nextInner); // fades out, so that the edge is smooth
            inner = nextInner;
            outer = nextOuter;
        }

        (ShapePoint, ShapePoint) Rim(int step)
        {
            int corner = step / Steps;
            (float sin, float cos) = MathF.SinCos((corner + step % Steps / (Steps - 1f)) * MathF.PI / 2);
            Vector2 centre = (window / 2 - new Vector2(radius)) * new Vector2(corner is 0 or 3 ? 1 : -1, corner < 2 ? 1 : -1);
            Vector2 way = new(cos, sin);
            return (At(centre + way * (radius - 0.6f), tint), At(centre + way * (radius + 0.6f), Colour.Clear));
        }

        ShapePoint At(Vector2 point, Colour colour) =>
            new(Vector2.Transform(middle + point, place), Vector2.Clamp(point / size + Box.Middle, default, Vector2.One), colour);
    }

    public void Rectangle(in Matrix3x2 place, Vector2 corner, Vector2 size, Colour colour) =>
        Add(default, place, corner, size, Atlas.White, Atlas.White, colour);

    /// <summary>The corners in their order round the edge, in the units of the view: on the canvas, pixels.</summary>
    public void Quad(Vector2 a, Vector2 b, Vector2 c, Vector2 d, Colour colour) =>
        Quad(
            null,
            new ShapePoint(a, default, colour),
            new ShapePoint(b, default, colour),
            new ShapePoint(c, default, colour),
            new ShapePoint(d, default, colour)
        );

    public void Triangle(Vector2 a, Vector2 b, Vector2 c, Colour colour) => Quad(a, b, c, c, colour);

    /// <summary>Any piece of a picture, bent to any four corners; without a picture just their colours, blended.</summary>
    public void Quad(Picture? picture, in ShapePoint a, in ShapePoint b, in ShapePoint c, in ShapePoint d)
    {
        if (picture?.UseInOnePiece() == false)
            return;
        Region region = picture?.Region ?? default;
        Vector2 foot = picture == null ? Atlas.White : region.Corner + new Vector2(0, region.Size.Y);
        Vector2 span = new(region.Size.X, -region.Size.Y);
        ref Sprite sprite = ref Next();
        Write(out sprite.TopLeft, a.Place, foot + a.InPicture * span, a.Tint);
        Write(out sprite.TopRight, b.Place, foot + b.InPicture * span, b.Tint);
        Write(out sprite.BottomRight, c.Place, foot + c.InPicture * span, c.Tint);
        Write(out sprite.BottomLeft, d.Place, foot + d.InPicture * span, d.Tint);
    }

    /// <summary>By how much something placed is drawn larger, in the direction in which it is most.</summary>
    internal static float Scaling(in Matrix3x2 place) =>
        MathF.Sqrt(float.MaxNative(place.M11 * place.M11 + place.M12 * place.M12, place.M21 * place.M21 + place.M22 * place.M22));

    /// <summary>Never below 1: what is small for now has mostly just begun to grow.</summary>
    internal static float Enlargement(in Matrix3x2 place) => float.MaxNative(1, Scaling(place));

    /// <summary>Puts what is in the atlas without asking for it.</summary>
    internal void PutAsItIs(Picture picture, in Matrix3x2 place, Colour tint) =>
        Stretch(picture, place, -picture.Pivot * picture.Size, picture.Size, tint);

    /// <summary>What is turned is drawn in pieces only until it has come in one.</summary>
    private static void Ask(Picture picture, in Matrix3x2 place, float density)
    {
        if (place.M12 != 0 || place.M21 != 0)
            picture.UseInOnePiece(density);
        else
            picture.Use(density);
    }

    private void Stretch(Picture picture, in Matrix3x2 place, Vector2 corner, Vector2 size, Colour tint)
    {
        if (picture.Edges != default)
            PutInNine(picture, place, corner, size, size, tint);
        else if (tint != Colour.Clear)
            foreach (ref readonly Piece piece in picture.Pieces.AsSpan())
                PutPiece(piece, place, corner + size * Vector2.UnitY, size with { Y = -size.Y }, tint);
    }

    /// <summary>Each corner is worked out by itself: neighbours must get the very same numbers, or a crack would flicker.</summary>
    private void PutPiece(in Piece piece, in Matrix3x2 place, Vector2 upperLeft, Vector2 toLowerRight, Colour tint)
    {
        Vector2 from = upperLeft + piece.From * toLowerRight;
        Vector2 to = upperLeft + piece.To * toLowerRight;
        Vector2 first = piece.Region.Corner;
        Vector2 last = first + piece.Region.Size;
        ref Sprite sprite = ref Next();
        Write(out sprite.TopLeft, Vector2.Transform(from, place), first, tint);
        Write(out sprite.TopRight, Vector2.Transform(new Vector2(to.X, from.Y), place), new Vector2(last.X, first.Y), tint);
        Write(out sprite.BottomLeft, Vector2.Transform(new Vector2(from.X, to.Y), place), new Vector2(first.X, last.Y), tint);
        Write(out sprite.BottomRight, Vector2.Transform(to, place), last, tint);
    }

    private void PutInNine(Picture picture, in Matrix3x2 place, Vector2 corner, Vector2 size, Vector2 shown, Colour tint)
    {
        Region region = picture.Region;
        Edges edges = picture.Edges;
        float unit = picture.Size.X / region.Size.X;
        float across = MathF.Min(unit, size.X / Math.Max(1, edges.Left + edges.Right));
        float up = MathF.Min(unit, size.Y / Math.Max(1, edges.Top + edges.Bottom));
        ReadOnlySpan<float> xs = [0, edges.Left * across, size.X - edges.Right * across, size.X];
        ReadOnlySpan<float> ys = [0, edges.Bottom * up, size.Y - edges.Top * up, size.Y];
        ReadOnlySpan<float> us = [0, edges.Left, region.Size.X - edges.Right, region.Size.X];
        ReadOnlySpan<float> vs = [region.Size.Y, region.Size.Y - edges.Bottom, edges.Top, 0];
        for (int i = 0; i < 9; i++)
        {
            int column = i % 3;
            int row = i / 3;
            Vector2 from = new(xs[column], ys[row]);
            Vector2 to = new(xs[column + 1], ys[row + 1]);
            Vector2 part = Vector2.Min(to, shown) - from;
            Vector2 kept = part / (to - from);
            if (part.X <= 0 || part.Y <= 0)
                continue;
            var upperLeft = new Vector2(us[column], float.Lerp(vs[row], vs[row + 1], kept.Y));
            var lowerRight = new Vector2(float.Lerp(us[column], us[column + 1], kept.X), vs[row]);
            Add(region, place, corner + from, part, upperLeft, lowerRight, tint);
        }
    }
}
