/*
 * Paints a face for each feeling inside a speech bubble, working out the colour of one point at a
 * time from its distance to simple shapes. Of turns canvas positions into face units and passes
 * them to Paint, which settles whether the point lies in the bubble, then asks Features for a
 * detail and falls back to paper or Skin. Dot, Stroke and Bow are the yes-or-no shape tests behind
 * Features. No state is kept between points.
 */
namespace Marivos.Workshop;

public enum Feeling
{
    Angry,
    Carefree,
    Awkward,
    Happy,
    Puzzled,
    Weary,
}

/// <summary>A round face in a speech bubble. It hangs on the bubble's tip; the face has a radius of 1 before it is scaled.</summary>
public static class Emoticon
{
    private const float Radius = 0.17f;
    private const float Rim = 1.2f;
    private const float Tip = 1.75f;

    private static readonly Vector3 Ink = Rgb(0x4A2410);
    private static readonly Vector3 Paper = Rgb(0xFFFDF6);
    private static readonly Vector3 Water = Rgb(0x4FB8F5);
    private static readonly Vector3 Blush = Rgb(0xFF7860);
    private static readonly Vector3 Shades = Rgb(0x232840);
    private static readonly Vector3 Sigh = Rgb(0xD8ECFA);

    /// <summary>
    /// Subtracting Tip puts the centre of the face at (0, 0) and the bubble's tip at (0, -1.75),
    /// which is the canvas origin. The window reaches 3.15 units up, enough for 1.75 + 1.2 and the
    /// 0.08 outline.
    /// </summary>
    public static Painting Of(Feeling feeling) =>
        new(
            new Vector2(-1.4f, -0.2f) * Radius,
            new Vector2(1.4f, 3.15f) * Radius,
            320,
            (x, y) => Paint(feeling, new Vector2(x, y) / Radius - new Vector2(0, Tip))
        );

    private static Colour Paint(Feeling feeling, Vector2 at)
    {
        // A wedge that opens upwards from the tip. The factor 0.85 is about 1 / sqrt(1 + 0.62²)
        // and turns the sideways gap into a distance square to the slanted edge; the at.Y term
        // ends the wedge at the centre of the face.
        float tail = MathF.Max((MathF.Abs(at.X) - (at.Y + Tip) * 0.62f) * 0.85f, at.Y);
        float edge = MathF.Min(at.Length() - Rim, tail);
        if (edge > 0)
            return Colour.Of(Ink, edge < 0.08f ? 0.75f : 0);
        return Colour.Of(Features(feeling, at) ?? (at.Length() > 1 ? Paper : Skin(feeling, at)), 1);
    }

    private static Vector3 Skin(Feeling feeling, Vector2 at)
    {
        (int lit, int shaded) = feeling == Feeling.Angry ? (0xFF9A58, 0xE03A28) : (0xFFE766, 0xF59E1B);
        float away = Vector2.Distance(at, new Vector2(-0.3f, 0.45f)) / 1.5f;
        float cheek = feeling is Feeling.Happy or Feeling.Awkward ? 1 - Vector2.Distance(Folded(at), new Vector2(0.66f, -0.12f)) / 0.3f : 0;
        // The far side of the face is about 1.54 from the bright spot, so the square can pass 1,
        // and Lerp would overshoot without the cap.
        return Vector3.Lerp(Vector3.Lerp(Rgb(lit), Rgb(shaded), MathF.Min(away * away, 1)), Blush, Math.Clamp(cheek, 0, 0.7f));
    }

    private static Vector3? Features(Feeling feeling, Vector2 at)
    {
        Vector2 half = Folded(at);
        // The first arm that matches wins, so what lies on top comes first: the glint before the
        // dark lens, and the awkward teeth of radius 0.11 before the ink of 0.18, which then shows
        // as a rim of 0.07.
        return feeling switch
        {
            Feeling.Angry when Stroke(half, 0.14f, 0.24f, 0.62f, 0.48f) || Dot(half, 0.36f, 0.08f, 0.14f) => Ink,
            Feeling.Angry when Bow(at, -0.34f, -1.1f, 0.36f) => Ink,
            Feeling.Carefree when Stroke(half - new Vector2(0, 0.2f), 0.3f, 0, 0.42f, 0.1f, 0.045f) => Paper,
            Feeling.Carefree when at.Y < 0.42f && Dot(half, 0.42f, 0.25f, 0.34f) => Shades,
            Feeling.Carefree when Stroke(half, 0, 0.36f, 0.9f, 0.4f, 0.06f) => Shades,
            Feeling.Carefree when Bow(at - new Vector2(0.06f, 0), -0.56f, 1.2f, 0.38f) => Ink,
            Feeling.Awkward when Dot(at, 0.8f, 0.55f, 0.22f) || at.Y > 0.55f && MathF.Abs(at.X - 0.8f) < (1.05f - at.Y) * 0.44f => Water,
            Feeling.Awkward when Stroke(at, -0.32f, -0.42f, 0.32f, -0.42f, 0.11f) => Paper,
            Feeling.Awkward when Stroke(at, -0.32f, -0.42f, 0.32f, -0.42f, 0.18f) || Dot(half, 0.34f, 0.2f, 0.13f) => Ink,
            Feeling.Happy when at.Y < -0.1f && Dot(at, 0, -0.15f, 0.56f) => Dot(at, 0, -0.72f, 0.32f) ? Blush
            : at.Y > -0.24f ? Paper
            : Ink,
            Feeling.Happy when Bow(half - new Vector2(0.38f, 0), 0.38f, -4, 0.2f) => Ink,
            Feeling.Puzzled when Dot(at, 0, 0.3f, 0.42f) && !Dot(at, 0, 0.3f, 0.2f) && (at.X > 0 || at.Y > 0.3f) => Ink,
            Feeling.Puzzled when Stroke(at, 0, -0.01f, 0, -0.22f, 0.11f) || Dot(at, 0, -0.58f, 0.14f) => Ink,
            Feeling.Weary when Dot(at, 0.55f, -0.62f, 0.2f) || Dot(at, 0.8f, -0.56f, 0.22f) || Dot(at, 0.72f, -0.8f, 0.18f) => Sigh,
            Feeling.Weary when Bow(half - new Vector2(0.38f, 0), 0.06f, 3, 0.2f) || Dot(at, 0.04f, -0.46f, 0.15f) => Ink,
            Feeling.Weary when Stroke(half, 0.22f, 0.56f, 0.58f, 0.42f, 0.05f) => Ink,
            _ => null,
        };
    }

    private static Vector2 Folded(Vector2 at) => at with { X = MathF.Abs(at.X) };

    private static bool Dot(Vector2 at, float x, float y, float radius) => Vector2.Distance(at, new Vector2(x, y)) < radius;

    private static bool Stroke(Vector2 at, float x1, float y1, float x2, float y2, float radius = 0.085f)
    {
        Vector2 from = new(x1, y1);
        Vector2 way = new Vector2(x2, y2) - from;
        // The two ends must differ: equal ones give 0 / 0, and a NaN distance is never below the
        // radius, so nothing would be drawn.
        return Vector2.Distance(at, from + way * Math.Clamp(Vector2.Dot(at - from, way) / way.LengthSquared(), 0, 1)) < radius;
    }

    /// <summary>A smile, or with a negative bend a frown.</summary>
    private static bool Bow(Vector2 at, float y, float bend, float reach)
    {
        float x = Math.Clamp(at.X, -reach, reach);
        // The angry mouth runs from -0.34 in the middle to -0.34 - 1.1 * 0.36² = -0.48 at its
        // ends.
        return Dot(at, x, y + bend * x * x, 0.09f);
    }

    private static Vector3 Rgb(int hex) => new Vector3(hex >> 16, hex >> 8 & 255, hex & 255) / 255;
}
