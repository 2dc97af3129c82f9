namespace Marivos.Workshop;

/// <summary>The game's own: a white liner with two red funnels on a rounded tile of sea and sky.</summary>
public static class GameIcon
{
    /// <param name="size">So many pixels along each side.</param>
    public static Bitmap Paint(int size) => new Painting(-Vector2.One, Vector2.One, size / 2f, ColourAt).Bake();

    private static Colour ColourAt(float x, float y)
    {
        if (Vector2.Max(new Vector2(MathF.Abs(x), MathF.Abs(y)) - new Vector2(0.6f), default).Length() > 0.38f)
            return Colour.Clear;
        float wave = -0.48f + 0.05f * MathF.Sin(x * 9);
        float raked = x + y * 0.2f;
        float funnel = MathF.Abs(MathF.Abs(raked) - 0.19f);
        float porthole = new Vector2((x + 2) % 0.2f - 0.1f, y - 0.03f).Length();
        return Colour.Of(
            y switch
            {
                _ when y < wave => y > wave - 0.07f ? 0xF4FFFB : 0x1297BE,
                < -0.1f when x > -0.76f - y * 0.25f && x < 0.92f + y * 0.6f => y > -0.17f ? 0xFFFFFF : 0x1E3A73,
                >= -0.1f and < 0.15f when raked is > -0.62f and < 0.62f => porthole < 0.045f ? 0x1E3A73 : 0xFFFFFF,
                >= 0.15f and < 0.3f when raked is > -0.46f and < 0.46f => 0xFFF3DC,
                >= 0.3f and < 0.68f when funnel < 0.12f => y > 0.58f ? 0x1E3A73 : 0xE8474C,
                _ => 0x8FDDF2,
            }
        );
    }
}
