using System.Runtime.CompilerServices;

namespace Marivos.Engine;

/// <summary>Finds out which pixels the sprites of a frame cover, and which part of the atlas each of these shows.</summary>
internal sealed class Patches
{
    /// <summary>Corners lie on such parts of a pixel, as on a graphics card, so that the edges of neighbours meet.</summary>
    private const float Grid = 256;

    /// <summary>Of a triangle, in pixels. In a thinner one a step to the next pixel would lead out of the picture.</summary>
    private const float Thinnest = 1f / 32;

    /// <summary>Leans to the larger copy, which keeps small things crisp.</summary>
    private const float LevelBias = -0.45f;

    private Patch[] _patches = new Patch[8192];
    private Slope[] _slopes = new Slope[4096];
    private int _slopeCount;

    /// <summary>The corners of a triangle, or three of a rectangle, in the pixels that are painted into.</summary>
    private readonly record struct Corners(Vector2 A, Vector2 B, Vector2 C)
    {
        public Vector2 Least => Vector2.Min(Vector2.Min(A, B), C);
        public Vector2 Most => Vector2.Max(Vector2.Max(A, B), C);
    }

    public int Count { get; private set; }

    public ref readonly Patch this[int number] => ref _patches[number];

    public ReadOnlySpan<Slope> Slopes => _slopes.AsSpan(0, _slopeCount);

    /// <summary>Red, green, blue and cover, each up to 255.</summary>
    public static Vector4 Parts(uint colour) => new(colour & 255, colour >> 8 & 255, colour >> 16 & 255, colour >> 24);

    public void Clear()
    {
        Count = 0;
        _slopeCount = 0;
    }

    /// <param name="scale">From the run's view to the pixels that are painted into.</param>
    /// <param name="window">Outside of it nothing is painted.</param>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Add(in Sprite sprite, in Frame.Run run, Vector2 scale, in PixelRect window)
    {
        var origin = new Vector2(run.View.Left, run.View.Top);
        Vector2 topLeft = Place(sprite.TopLeft, origin, scale);
        Vector2 topRight = Place(sprite.TopRight, origin, scale);
        Vector2 bottomLeft = Place(sprite.BottomLeft, origin, scale);
        Vector2 bottomRight = Place(sprite.BottomRight, origin, scale);
        Vector2 least = Vector2.Min(Vector2.Min(topLeft, topRight), Vector2.Min(bottomLeft, bottomRight));
        Vector2 most = Vector2.Max(Vector2.Max(topLeft, topRight), Vector2.Max(bottomLeft, bottomRight));
        if (!window.Touches(least, most))
            return;
        Ink ink = InkOf(sprite, run.HasEffects);
        var patch = new Patch
        {
            Pass = run.Pass,
            Raised = run.Raised,
            Ink = ink,
            Tint = ink == Ink.Washed ? WashOf(sprite.TopLeft) : sprite.Tint,
        };
        var upper = new Corners(topLeft, topRight, bottomRight);
        bool isUpright =
            topLeft.X == bottomLeft.X && topRight.X == bottomRight.X && topLeft.Y == topRight.Y && bottomLeft.Y == bottomRight.Y;
        if (isUpright && ink < Ink.Blended && ShowsUpright(sprite))
        {
            Add(patch, upper, sprite.TopLeft, sprite.TopRight, sprite.BottomRight, window);
            return;
        }
        var lower = new Corners(topLeft, bottomRight, bottomLeft);
        if (SetSides(ref patch, upper))
            Add(patch, upper, sprite.TopLeft, sprite.TopRight, sprite.BottomRight, window);
        if (SetSides(ref patch, lower))
            Add(patch, lower, sprite.TopLeft, sprite.BottomRight, sprite.BottomLeft, window);
    }

    private static Vector2 Place(in Corner corner, Vector2 origin, Vector2 scale)
    {
        Vector2 exact = (corner.Place - origin) * scale * Grid;
        return new Vector2(MathF.Round(exact.X), MathF.Round(exact.Y)) / Grid;
    }

    private static bool ShowsUpright(in Sprite sprite) =>
        sprite.TopLeft.Texel.X == sprite.BottomLeft.Texel.X
        && sprite.TopRight.Texel.X == sprite.BottomRight.Texel.X
        && sprite.TopLeft.Texel.Y == sprite.TopRight.Texel.Y
        && sprite.BottomLeft.Texel.Y == sprite.BottomRight.Texel.Y;

    private static Ink InkOf(in Sprite sprite, bool mayHaveEffects)
    {
        if (mayHaveEffects && (HasEffects(sprite.TopLeft) || HasEffects(sprite.BottomRight) || Shines(sprite)))
            return IsWashed(sprite) ? Ink.Washed : Ink.Effects;
        Colour tint = sprite.Tint;
        if (tint != sprite.TopRight.Tint || tint != sprite.BottomLeft.Tint || tint != sprite.BottomRight.Tint)
            return Ink.Blended;
        return tint == Colour.White ? Ink.AsItIs : Ink.Tinted;
    }

    private static bool HasEffects(in Corner corner) => corner.Wash >> 24 != 0 || corner.Grey > 0;

    /// <summary>Nothing is left of its own colours, as in a shadow under a rug.</summary>
    private static bool IsWashed(in Sprite sprite) =>
        sprite.TopLeft.Wash >> 24 == byte.MaxValue
        && sprite.TopLeft.Wash == sprite.BottomRight.Wash
        && sprite.TopLeft.Tint == sprite.BottomRight.Tint
        && !Shines(sprite);

    private static Colour WashOf(in Corner corner) => new Colour(corner.Wash).Fade((corner.Tint.Bits >> 24) / 255f);

    /// <summary>The band of light lies over some of it.</summary>
    private static bool Shines(in Sprite sprite)
    {
        var bands = new Vector4(sprite.TopLeft.Band, sprite.TopRight.Band, sprite.BottomLeft.Band, sprite.BottomRight.Band);
        return !Vector4.GreaterThanOrEqualAll(bands, Vector4.One) && !Vector4.LessThanOrEqualAll(bands, -Vector4.One);
    }

    /// <summary>False if it is too thin to be seen.</summary>
    private static bool SetSides(ref Patch patch, in Corners corners)
    {
        (Vector2 top, Vector2 middle, Vector2 bottom) = corners;
        if (middle.Y < top.Y)
            (top, middle) = (middle, top);
        if (bottom.Y < middle.Y)
            (middle, bottom) = (bottom, middle);
        if (middle.Y < top.Y)
            (top, middle) = (middle, top);
        float turn = (middle.X - top.X) * (bottom.Y - top.Y) - (bottom.X - top.X) * (middle.Y - top.Y);
        patch.Long = Side.Between(top, bottom);
        patch.Upper = Side.Between(top, middle);
        patch.Lower = Side.Between(middle, bottom);
        patch.Shape = turn > 0 ? TriangleShape.LongSideAtLeft : TriangleShape.LongSideAtRight;
        float longest = MathF.Max(
            Vector2.Distance(top, bottom),
            MathF.Max(Vector2.Distance(top, middle), Vector2.Distance(middle, bottom))
        );
        return MathF.Abs(turn) > longest * Thinnest;
    }

    /// <summary>Those whose middle lies within the corners.</summary>
    private static PixelRect PixelsOf(in Corners corners)
    {
        Vector2 least = Vector2.Clamp(corners.Least, new Vector2(short.MinValue), new Vector2(short.MaxValue)) - new Vector2(0.5f);
        Vector2 most = Vector2.Clamp(corners.Most, new Vector2(short.MinValue), new Vector2(short.MaxValue)) - new Vector2(0.5f);
        return new PixelRect(
            (int)MathF.Ceiling(least.X),
            (int)MathF.Ceiling(least.Y),
            (int)MathF.Ceiling(most.X),
            (int)MathF.Ceiling(most.Y)
        );
    }

    // From the patch itself, not from the corner of the window: over such a way a steep slope loses its last digits.
    private static void SetTexels(ref Patch patch, in Corners corners, Vector2 atA, Vector2 atB, Vector2 atC)
    {
        var first = new Vector2(patch.Bounds.Left, patch.Bounds.Top);
        (Vector2 a, Vector2 b, Vector2 c) = corners;
        Slope texels = Slope.Through(a - first, b - first, c - first, atA.AsVector4(), atB.AsVector4(), atC.AsVector4());
        float most = MathF.Max(texels.Across.LengthSquared(), texels.Down.LengthSquared());
        float level = MathF.Ceiling(MathF.Log2(most) / 2 + LevelBias - 0.5f);
        patch.Level = (int)Math.Clamp(level, 0, Atlas.Levels - 1);
        float size = 1f / (1 << patch.Level);
        patch.Texel = texels.At(0, 0).AsVector2() * size - new Vector2(0.5f);
        patch.TexelAcross = texels.Across.AsVector2() * size;
        patch.TexelDown = texels.Down.AsVector2() * size;
    }

    private void Add(Patch patch, in Corners corners, in Corner a, in Corner b, in Corner c, in PixelRect window)
    {
        patch.Bounds = PixelsOf(corners).Within(window);
        if (patch.Bounds.IsEmpty)
            return;
        patch.Slopes = _slopeCount;
        if (patch.Ink >= Ink.Blended)
            AddSlope(corners, Parts(a.Tint.Bits), Parts(b.Tint.Bits), Parts(c.Tint.Bits));
        if (patch.Ink == Ink.Effects)
        {
            AddSlope(corners, Parts(a.Wash), Parts(b.Wash), Parts(c.Wash));
            AddSlope(corners, new Vector4(a.Grey, a.Band, 0, 0), new Vector4(b.Grey, b.Band, 0, 0), new Vector4(c.Grey, c.Band, 0, 0));
        }
        SetTexels(ref patch, corners, a.Texel, b.Texel, c.Texel);
        if (Count == _patches.Length)
            Array.Resize(ref _patches, Count * 2);
        _patches[Count++] = patch;
    }

    private void AddSlope(in Corners corners, Vector4 atA, Vector4 atB, Vector4 atC)
    {
        if (_slopeCount == _slopes.Length)
            Array.Resize(ref _slopes, _slopeCount * 2);
        _slopes[_slopeCount++] = Slope.Through(corners.A, corners.B, corners.C, atA, atB, atC);
    }
}
