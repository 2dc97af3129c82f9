using System.Runtime.CompilerServices;

namespace Marivos.Engine;

/// <summary>
/// Paints one tile of the screen after the other while it lies in the processor's cache. Canvas and floors go from front to back, so
/// that nobody reads the pixels of what is hidden. Every thread has a painter of its own.
/// </summary>
internal sealed unsafe class TilePainter(AtlasMemory atlas, Patches patches) : IDisposable
{
    public const int Width = 128;
    public const int Height = 32;

    /// <summary>A coarse picture is read between its pixels, which takes one more on each side.</summary>
    public const int Rim = 1;

    /// <summary>Shadows on the ground are red, those on raised floors green.</summary>
    private const int RaisedShift = 8;

    private static readonly uint[] Shades = [.. Enumerable.Range(0, 256).Select(sum => ShadeOf(sum / 255f))];

    private readonly PixelPlane _canvas = new(Width, Height);
    private readonly PixelPlane _world = new(Width, Height);
    private readonly PixelPlane _shadows = new(
        Width / FrameLook.FinestShadowGrain + 2 * Rim,
        Height / FrameLook.FinestShadowGrain + 2 * Rim
    );
    private readonly PixelPlane _lamps = new(Width / FrameLook.LampGrain + 2 * Rim, Height / FrameLook.LampGrain + 2 * Rim);
    private readonly PixelPlane _row = new(Width, 1);
    private readonly PixelPlane _light = new(Width, 1);

    /// <param name="seen">The numbers of the patches that touch it, in the order of the frame.</param>
    /// <param name="screen">The picture that it is a part of.</param>
    public void Paint(in FrameLook look, Grading grading, ReadOnlySpan<int> seen, int left, int top, uint* screen)
    {
        PixelRect tile = new PixelRect(left, top, left + Width, top + Height).Within(new PixelRect(0, 0, look.Width, look.Height));
        _canvas.MoveTo(left, top);
        _canvas.Fill(Colour.Clear);
        PaintFrontToBack(TakeLast(Pass.Marks, ref seen), _canvas, tile, look);
        PixelRect open = InWholeSteps(_canvas.FindOpen(tile));
        if (!open.IsEmpty)
        {
            _world.MoveTo(left, top);
            PaintWorld(look, grading, seen, open);
            for (int y = open.Top; y < open.Bottom; y++)
                PixelRows.PutUnder(_canvas.At(open.Left, y), _world.At(open.Left, y), open.Width);
        }
        for (int y = top; y < tile.Bottom; y++)
            _canvas.Row(y)[..tile.Width].CopyTo(new Span<uint>(screen + (nint)y * look.Width + left, tile.Width));
    }

    public void Dispose()
    {
        foreach (PixelPlane plane in (PixelPlane[])[_canvas, _world, _shadows, _lamps, _row, _light])
            plane.Dispose();
    }

    /// <summary>However many shadows meet, they make no more than one deep one, and the floor keeps its colour.</summary>
    private static uint ShadeOf(float sum)
    {
        float depth = 0.78f * (1 - MathF.Exp(sum * (-2 * 1.05f / 0.78f)));
        Vector3 light = Vector3.One - depth * (Vector3.One - new Vector3(0x5c, 0x3d, 0x66) / 255);
        return Colour.Of(light).Bits;
    }

    /// <summary>Widened, so that what works on several pixels at a time never reaches into the next row.</summary>
    private PixelRect InWholeSteps(in PixelRect open)
    {
        int left = _canvas.Place.Left;
        int from = (open.Left - left) / PixelRows.AtATime;
        int to = (open.Right - left + PixelRows.AtATime - 1) / PixelRows.AtATime;
        return open with { Left = left + from * PixelRows.AtATime, Right = left + to * PixelRows.AtATime };
    }

    private void PaintWorld(in FrameLook look, Grading grading, ReadOnlySpan<int> seen, in PixelRect open)
    {
        _world.Fill(Colour.Clear);
        PaintFrontToBack(TakeFirst(Pass.Floor, ref seen), _world, open, look);
        _row.Fill(look.Background);
        for (int y = open.Top; y < open.Bottom; y++)
            PixelRows.PutUnder(_world.At(open.Left, y), _row.At(0, 0), open.Width);
        if (!look.HasWorld)
            return;
        PaintShadows(TakeFirst(Pass.Shadow, ref seen), open, look);
        PaintBackToFront(TakeFirst(Pass.Things, ref seen), _world, open, look);
        PaintBackToFront(TakeFirst(Pass.Above, ref seen), _world, open, look);
        PaintBackToFront(TakeFirst(Pass.Glow, ref seen), _world, open, look);
        Light(TakeFirst(Pass.Light, ref seen), open, look, grading);
    }

    private void PaintShadows(ReadOnlySpan<int> shadows, in PixelRect open, in FrameLook look)
    {
        _shadows.MoveTo(_world.Place.Left / look.ShadowGrain - Rim, _world.Place.Top / look.ShadowGrain - Rim);
        _shadows.Fill(Colour.Clear);
        if (shadows.IsEmpty)
            return;
        PaintBackToFront(shadows, _shadows, _shadows.Place, look);
        for (int y = open.Top; y < open.Bottom; y++)
            if (ReadShades(look, open.Left, y, open.Width, raised: false))
                PixelRows.Multiply(_world.At(open.Left, y), _light.At(0, 0), open.Width);
    }

    private void Light(ReadOnlySpan<int> lamps, in PixelRect open, in FrameLook look, Grading grading)
    {
        if (look.HasLamps)
        {
            _lamps.MoveTo(_world.Place.Left / FrameLook.LampGrain - Rim, _world.Place.Top / FrameLook.LampGrain - Rim);
            _lamps.Fill(Colour.Clear);
            PaintBackToFront(lamps, _lamps, _lamps.Place, look);
        }
        for (int y = open.Top; y < open.Bottom; y++)
        {
            if (look.HasLamps && !Enlarge(_lamps, FrameLook.LampGrain, open.Left, y, open.Width))
                _light.Fill(Colour.Clear);
            uint* lit = look.HasLamps ? _light.At(0, 0) : null;
            grading.Grade(_world.At(open.Left, y), lit, open.Left, y, open.Width, look.Ambient);
        }
    }

    private ReadOnlySpan<int> TakeFirst(Pass pass, ref ReadOnlySpan<int> seen)
    {
        int count = 0;
        while (count < seen.Length && patches[seen[count]].Pass == pass)
            count++;
        ReadOnlySpan<int> taken = seen[..count];
        seen = seen[count..];
        return taken;
    }

    private ReadOnlySpan<int> TakeLast(Pass pass, ref ReadOnlySpan<int> seen)
    {
        int first = seen.Length;
        while (first > 0 && patches[seen[first - 1]].Pass == pass)
            first--;
        ReadOnlySpan<int> taken = seen[first..];
        seen = seen[..first];
        return taken;
    }

    private void PaintBackToFront(ReadOnlySpan<int> some, PixelPlane plane, in PixelRect open, in FrameLook look)
    {
        foreach (int number in some)
            Paint(patches[number], plane, open, look, frontToBack: false);
    }

    private void PaintFrontToBack(ReadOnlySpan<int> some, PixelPlane plane, in PixelRect open, in FrameLook look)
    {
        for (int i = some.Length - 1; i >= 0; i--)
            Paint(patches[some[i]], plane, open, look, frontToBack: true);
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private void Paint(in Patch patch, PixelPlane plane, in PixelRect open, in FrameLook look, bool frontToBack)
    {
        uint* row = _row.At(0, 0);
        uint* pixels = atlas.Pixels(patch.Level);
        int stride = atlas.Stride(patch.Level);
        int bottom = Math.Min(patch.Bounds.Bottom, open.Bottom);
        for (int y = Math.Max(patch.Bounds.Top, open.Top); y < bottom; y++)
        {
            (int from, int to) = patch.Row(y);
            from = Math.Max(from, open.Left);
            to = Math.Min(to, open.Right);
            if (frontToBack)
                (from, to) = plane.FindOpen(y, from, to);
            int count = to - from;
            if (count <= 0)
                continue;
            Vector2 texel = patch.Texel + patch.TexelAcross * (from - patch.Bounds.Left) + patch.TexelDown * (y - patch.Bounds.Top);
            PixelRows.Read(row, count, pixels, stride, texel, patch.TexelAcross);
            ApplyInk(patch, row, count, from, y);
            if (patch.Raised && patch.Pass != Pass.Shadow && ReadShades(look, from, y, count, raised: true))
                PixelRows.Multiply(row, _light.At(0, 0), count);
            new Span<uint>(row + count, PixelRows.AtATime - 1).Clear();
            if (frontToBack)
                PixelRows.PutUnder(plane.At(from, y), row, count);
            else
                Put(patch, plane.At(from, y), row, count);
        }
    }

    private void ApplyInk(in Patch patch, uint* row, int count, int x, int y)
    {
        switch (patch.Ink)
        {
            case Ink.Tinted:
                PixelRows.Tint(row, count, patch.Tint);
                break;
            case Ink.Washed:
                PixelRows.Wash(row, count, patch.Tint);
                break;
            case Ink.Blended:
                ref readonly Slope tint = ref patches.Slopes[patch.Slopes];
                PixelRows.Blend(row, count, tint.At(x, y), tint.Across);
                break;
            case Ink.Effects:
                PixelEffects.Apply(row, count, patches.Slopes.Slice(patch.Slopes, 3), x, y);
                break;
        }
    }

    /// <summary>Shadows and lamps are added up at half their strength, so that a byte holds sums up to 2.</summary>
    private static void Put(in Patch patch, uint* below, uint* row, int count)
    {
        switch (patch.Pass)
        {
            case Pass.Shadow:
                PixelRows.KeepHalfTheCover(row, count, patch.Raised ? RaisedShift : 0);
                PixelRows.Add(below, row, count);
                break;
            case Pass.Light:
                PixelRows.Halve(row, count);
                PixelRows.Add(below, row, count);
                break;
            case Pass.Glow:
                PixelRows.Brighten(below, row, count);
                break;
            default:
                PixelRows.PutOver(below, row, count);
                break;
        }
    }

    /// <summary>By how much shadows darken a row of the screen. False if none falls there.</summary>
    private bool ReadShades(in FrameLook look, int left, int y, int count, bool raised)
    {
        if (!Enlarge(_shadows, look.ShadowGrain, left, y, count))
            return false;
        uint* row = _light.At(0, 0);
        int shift = raised ? RaisedShift : 0;
        for (int i = 0; i < count; i++)
            row[i] = Shades[row[i] >> shift & 255];
        return true;
    }

    /// <summary>Reads a row of the screen from a coarser picture of it. False if that is clear there.</summary>
    private bool Enlarge(PixelPlane coarse, int grain, int left, int y, int count)
    {
        PixelRect place = coarse.Place;
        Vector2 first = new Vector2(left + 0.5f, y + 0.5f) / grain - new Vector2(0.5f + place.Left, 0.5f + place.Top);
        int upper = place.Top + (int)first.Y;
        if (!coarse.Row(upper).ContainsAnyExcept(0u) && !coarse.Row(upper + 1).ContainsAnyExcept(0u))
            return false;
        PixelRows.Read(_light.At(0, 0), count, coarse.At(place.Left, place.Top), place.Width, first, new Vector2(1f / grain, 0));
        return true;
    }
}
