/*
 * Ties each livery to the mood it is shown in, and draws that mood. Of picks one of six fixed
 * seasons, PaintView draws its framed view, and FillAir lets its specks drift over whatever has
 * been drawn before. Callers read Tone and Trim for themselves.
 */
using static Marivos.Engine.Theme;

namespace Marivos.Content;

/// <summary>The mood in which a livery is shown: its colour, its view, what drifts through the air, and two things for the corners.</summary>
internal sealed record Season(string Name, Tone Tone, Strokes View, Air? Air, string[] Trim)
{
    /// <summary>
    /// No air and no trim: FillAir then does nothing, and reading Trim[0] would fail.
    /// </summary>
    private static readonly Season Summer = new("summer", Blue, SeasonViews.Summer, null, []);
    private static readonly Season DryDock = new("dry dock", Steel, SeasonViews.Mist, null, []);
    private static readonly Season Winter = new("winter", Red, SeasonViews.Winter, new Air(White, 46), ["gift", "fir"]);
    private static readonly Season Polar = new(
        "polar",
        new Tone(0x7FB4F0, 0x3C6FD0, 0x294C9E, 0x182E66),
        SeasonViews.Polar,
        new Air(Hex(0xC8FFF0), 18),
        ["ice", "snow"]
    );
    /// <summary>
    /// Fall is negative here, so these specks move the opposite way to winter's snow.
    /// </summary>
    private static readonly Season Haunted = new("haunted", Purple, SeasonViews.Haunted, new Air(Hex(0xFFC04A), -30), ["pumpkin", "bat"]);
    private static readonly Season Pond = new(
        "pond",
        new Tone(0xA6F2DC, 0x35B89A, 0x1E8872, 0x125A50),
        SeasonViews.Pond,
        new Air(Hex(0xFFB8D4), 30),
        ["frog", "lotus"]
    );

    public static Season Of(MarivosSkinType livery) =>
        livery switch
        {
            MarivosSkinType.Xmas => Winter,
            MarivosSkinType.BreakIce => Polar,
            MarivosSkinType.Hallowmas => Haunted,
            MarivosSkinType.Frog => Pond,
            MarivosSkinType.Lock => DryDock,
            _ => Summer,
        };

    /// <summary>Sky, shore and sea in a golden frame.</summary>
    public void PaintView(Kit k, Rect r)
    {
        float corner = Measures.Corner(r.Size);
        k.Treasure(r, Tone);
        // The painting goes over the gilded plate and is clipped to the same corner radius, so it
        // doesn't stick out at the corners. Name is part of the picture's name, so it must differ
        // from season to season.
        k.Paint(r, $"season {Name}", (canvas, view, tone) => canvas.Clip(view, corner, () => View(canvas, view, tone)));
    }

    public void FillAir(Kit k, Rect r, int flakes)
    {
        if (Air is not { } air)
            return;
        Kit sky = k.In(k.Put(new Flurry { Fall = air.Fall }, r.Inset(14)));
        for (int i = 0; i < flakes; i++)
        {
            // Radii run through 3, 4, 5 and 6 in turn, each speck with a glow three times as wide.
            // All are made at the same point, as the Flurry that holds them gives them their
            // places.
            float radius = 3 + i % 4;
            sky.In(sky.Glow(0, 0, radius * 3, air.Colour.Fade(0.6f))).Round(Rect.Disc(0, 0, radius), radius, air.Colour);
        }
    }
}

/// <summary>Specks of light: snow, embers or blossom.</summary>
internal sealed record Air(Colour Colour, float Fall);
