/*
 * Turns the theme's colours into Skia's and wraps Skia's drawing in short calls from which skins
 * are layered. A caller makes a paint with Fill, Pen, Down or Glow, may blur or dash it, and hands
 * it to Round, Trace or Stroke, which draws once and disposes it, so a paint can't be used twice.
 * Framed, Hollow, Raised and Rays stack such calls from back to front. Paths work the other way
 * round: the caller owns the path it gets and must dispose it.
 */
using SkiaSharp;

namespace Marivos.Workshop;

/// <summary>A tone in the painter's colours.</summary>
public readonly record struct Shades(SKColor Light, SKColor Body, SKColor Lip, SKColor Contour)
{
    /// <summary>
    /// Lets a Tone be passed wherever Shades are wanted, as in the fields below; each of the four
    /// parts goes through Of.
    /// </summary>
    public static implicit operator Shades(Tone tone) =>
        new(Brush.Of(tone.Light), Brush.Of(tone.Body), Brush.Of(tone.Lip), Brush.Of(tone.Contour));
}

/// <summary>Rectangles, paints and strokes for the bodies of widgets. Light falls from above: tops are lit and lips are dark.</summary>
public static class Brush
{
    public static readonly SKColor White = SKColors.White;
    public static readonly SKColor Night = Of(Theme.Night);
    public static readonly Shades Yellow = Theme.Yellow;
    public static readonly Shades Green = Theme.Green;
    public static readonly Shades Red = Theme.Red;
    public static readonly Shades Cream = Theme.Cream;

    /// <summary>
    /// Alpha runs from 0 to 1 and is cut down to a whole byte, so 0.35 gives 89. Any alpha bits in
    /// rgb are overwritten.
    /// </summary>
    public static SKColor Hex(uint rgb, float alpha = 1) => new SKColor(0xFF000000 | rgb).WithAlpha((byte)(alpha * 255));

    /// <summary>
    /// The bits hold colour already multiplied by its cover, with red lowest and cover on top,
    /// while SKColor wants it unmultiplied. So each part is divided by the cover: 64 under a cover
    /// of 128 gives 64 * 255 / 128 = 127. Max avoids a division by zero for a clear colour, and Min
    /// keeps a part that exceeds its cover within a byte.
    /// </summary>
    public static SKColor Of(Colour colour)
    {
        uint cover = colour.Bits >> 24;
        byte Part(int shift) => (byte)Math.Min(255, (colour.Bits >> shift & 255) * 255 / Math.Max(1, cover));
        return new SKColor(Part(0), Part(8), Part(16), (byte)cover);
    }

    /// <summary>
    /// A negative amount grows the box, which is how contours and outer rings are made.
    /// </summary>
    public static SKRect Inset(SKRect r, float by) => new(r.Left + by, r.Top + by, r.Right - by, r.Bottom - by);

    public static SKRect Disc(float cx, float cy, float radius) => new(cx - radius, cy - radius, cx + radius, cy + radius);

    public static SKPaint Fill(SKColor colour) => new() { Color = colour, IsAntialias = true };

    public static SKPaint Pen(SKColor colour, float width) =>
        new()
        {
            Color = colour,
            IsAntialias = true,
            Style = SKPaintStyle.Stroke,
            StrokeWidth = width,
            StrokeJoin = SKStrokeJoin.Round,
            StrokeCap = SKStrokeCap.Round,
        };

    /// <summary>Colours from the top of a box to its foot.</summary>
    public static SKPaint Down(SKRect r, params SKColor[] colours) =>
        new()
        {
            IsAntialias = true,
            Shader = SKShader.CreateLinearGradient(new(r.Left, r.Top), new(r.Left, r.Bottom), colours, SKShaderTileMode.Clamp),
        };

    /// <summary>Light that fades from a middle.</summary>
    public static SKPaint Glow(float cx, float cy, float radius, params (float At, SKColor Colour)[] steps) =>
        new()
        {
            IsAntialias = true,
            Shader = SKShader.CreateRadialGradient(
                new(cx, cy),
                radius,
                [.. steps.Select(step => step.Colour)],
                [.. steps.Select(step => step.At)],
                SKShaderTileMode.Clamp
            ),
        };

    /// <summary>A closed path through the points.</summary>
    public static SKPath Polygon(params SKPoint[] points)
    {
        using var path = new SKPathBuilder();
        path.AddPoly(points, true);
        return path.Detach();
    }

    /// <summary>A soft-cornered box with a point that sticks out of it, as one outline.</summary>
    public static SKPath Pointed(SKRect r, float radius, params SKPoint[] point)
    {
        using var builder = new SKPathBuilder();
        builder.AddRoundRect(r, radius, radius);
        using SKPath body = builder.Detach();
        using SKPath tail = Polygon(point);
        // The union drops the lines where the point enters the box, so a pen follows only the
        // outer edge. For that, the foot of the point has to lie inside the box.
        return body.Op(tail, SKPathOp.Union);
    }

    extension(SKPaint paint)
    {
        // Changes the given paint and returns the same one, so the call can sit inside the
        // argument of a drawing method that then disposes it.
        public SKPaint Blurred(float sigma)
        {
            paint.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, sigma);
            return paint;
        }

        public SKPaint Dashed(float dash, float gap)
        {
            // The round caps of Pen lengthen every dash by the pen's width: 8 and 6 with a pen of
            // 2.5 look like 10.5 and 3.5.
            paint.PathEffect = SKPathEffect.CreateDash([dash, gap], 0);
            return paint;
        }
    }

    // Each of these puts its paint away.
    extension(SKCanvas canvas)
    {
        // Skia shrinks radii that don't fit, so a radius of half the side or more turns a square
        // into a disc; many callers just pass the width.
        public void Round(SKRect r, float radius, SKPaint paint)
        {
            using (paint)
                canvas.DrawRoundRect(r, radius, radius, paint);
        }

        public void Trace(SKPath path, SKPaint paint)
        {
            using (paint)
                canvas.DrawPath(path, paint);
        }

        public void Stroke(float fromX, float fromY, float toX, float toY, SKPaint paint)
        {
            using (paint)
                canvas.DrawLine(fromX, fromY, toX, toY, paint);
        }

        public void Clip(SKRect r, float radius, Action draw)
        {
            using var edge = new SKRoundRect(r, radius, radius);
            // Restore undoes the clip as well as whatever draw does to the matrix.
            canvas.Save();
            canvas.ClipRoundRect(edge, SKClipOperation.Intersect, true);
            draw();
            canvas.Restore();
        }

        /// <summary>A filled box with a line of another colour around it.</summary>
        public void Framed(SKRect r, float radius, float width, SKColor contour, params SKColor[] colours)
        {
            // The contour is a larger filled box beneath the body, so it lies wholly outside r,
            // and a skin's margin must have room for it.
            canvas.Round(Inset(r, -width), radius + width, Fill(contour));
            canvas.Round(r, radius, colours.Length == 1 ? Fill(colours[0]) : Down(r, colours));
        }

        /// <summary>Shadows fall straight down.</summary>
        public void Shadow(SKRect r, float radius, float drop, float blur, float alpha, uint rgb = 0x0B2A45)
        {
            r.Offset(0, drop);
            canvas.Round(r, radius, Fill(Hex(rgb, alpha)).Blurred(blur));
        }

        /// <summary>The soft dark edge inside the top of a hollow.</summary>
        public void Hollow(SKRect r, float radius, float depth, float alpha, uint rgb = 0x5B2E10) =>
            canvas.Clip(
                r,
                radius,
                () =>
                {
                    // The blurred pen is pushed outwards so that the clip keeps just its inner
                    // side. With a depth of 5 the stroke reaches 4 into the top and 2 into the
                    // sides before blurring, and stays 15 below the foot, which remains light.
                    SKRect edge = Inset(r, -depth * 0.6f);
                    edge.Offset(0, depth * 0.4f);
                    edge.Bottom += depth * 3;
                    canvas.Round(edge, radius, Pen(Hex(rgb, alpha), depth * 2).Blurred(depth * 0.7f));
                }
            );

        /// <summary>The white line along the inside of a lit thing.</summary>
        public void Rim(SKRect r, float radius, byte alpha = 170) =>
            canvas.Round(Inset(r, 2.5f), radius - 2.5f, Pen(White.WithAlpha(alpha), 3));

        /// <summary>An outlined shape that floats over the scene.</summary>
        public void Raised(SKPath path, SKRect bounds, SKColor contour, SKColor top, SKColor low, float drop = 5, float blur = 5)
        {
            canvas.Translate(0, drop);
            canvas.Trace(path, Fill(Hex(0x0B2A45, 0.38f)).Blurred(blur));
            canvas.Translate(0, -drop);
            // The fill that follows covers the inner half of this line, leaving 3.25 outside the
            // path. Parts of the path below bounds, such as a tail, take the low colour, since the
            // gradient is clamped.
            canvas.Trace(path, Pen(contour, 6.5f));
            canvas.Trace(path, Down(bounds, top, low));
        }

        /// <summary>A fan of light about a middle.</summary>
        public void Rays(float cx, float cy, float radius, SKColor colour, int count = 14, float blur = 3)
        {
            using var fan = new SKPathBuilder();
            SKPoint Edge(float part) =>
                new(cx + radius * MathF.Cos(part * MathF.Tau / count), cy + radius * MathF.Sin(part * MathF.Tau / count));
            // Each ray fills 0.54 of its step and leaves the rest open: with 14 rays, about 13.9
            // degrees of light and 11.8 of gap.
            for (int i = 0; i < count; i++)
                fan.AddPoly([new(cx, cy), Edge(i + 0.03f), Edge(i + 0.57f)], true);
            using SKPath rays = fan.Detach();
            SKColor half = colour.WithAlpha((byte)(colour.Alpha * 0.55f));
            SKColor none = colour.WithAlpha(0);
            canvas.Trace(rays, Glow(cx, cy, radius, (0.1f, colour), (0.45f, half), (1, none)).Blurred(blur));
            // A round glow over the middle hides the point where the rays meet.
            canvas.Round(Disc(cx, cy, radius * 0.6f), radius, Glow(cx, cy, radius * 0.6f, (0, colour), (1, none)));
        }
    }
}
