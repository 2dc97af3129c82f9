namespace Marivos.Engine;

/// <summary>Four colours make a solid thing: lit top, body, the lip below it, and the contour.</summary>
public readonly record struct Tone(Colour Light, Colour Body, Colour Lip, Colour Contour)
{
    public Tone(int light, int body, int lip, int contour)
        : this(Colour.Of(light), Colour.Of(body), Colour.Of(lip), Colour.Of(contour)) { }

    public override string ToString() => $"{Light.Bits:x}.{Body.Bits:x}.{Lip.Bits:x}.{Contour.Bits:x}";
}

/// <summary>Every colour that has a meaning. Painters, templates and screens share them, so they lie below all three.</summary>
public static class Theme
{
    // On paper
    public static readonly Colour White = Colour.White;
    public static readonly Colour Ink = Hex(0x5B3A29);
    public static readonly Colour InkSoft = Hex(0x8A6548);
    public static readonly Colour Paper = Hex(0xFFF8E9);
    public static readonly Colour PaperLow = Hex(0xFFEBCB);
    public static readonly Colour Good = Hex(0x2F8A1D);
    public static readonly Colour Bad = Hex(0xDB4437);
    public static readonly Colour Link = Hex(0x1273B4);

    // Over the scene
    public static readonly Colour Night = Hex(0x0B2540);
    public static readonly Colour Gold = Hex(0xFFE25A);
    public static readonly Colour Lime = Hex(0xD4F97C);
    public static readonly Colour Pale = Hex(0xD4EEFF);
    public static readonly Colour Poor = Hex(0xFFD2C8);

    // What a dialog, and what a feast, lays over the scene
    public static readonly Colour Dusk = Hex(0x0A2138);
    public static readonly Colour Feast = Hex(0x2A1648);

    // Buttons: the one main action, buy and collect, a sponsor break, other ways, close and delete, step back, not now
    public static readonly Tone Yellow = new(0xFFE873, 0xFFBC2B, 0xDE7F12, 0x96500E);
    public static readonly Tone Green = new(0xB4F060, 0x56C436, 0x35912A, 0x1F6420);
    public static readonly Tone Purple = new(0xDDB4FF, 0xA768EE, 0x7742BF, 0x4D2A85);
    public static readonly Tone Blue = new(0x8FE3FF, 0x38ABEE, 0x2179C2, 0x154F87);
    public static readonly Tone Red = new(0xFF9D85, 0xF2564A, 0xBE3136, 0x84202B);
    public static readonly Tone Cream = new(0xFFFFFF, 0xFFF1D6, 0xE6C08C, 0xB98A56);
    public static readonly Tone Grey = new(0xECEBE8, 0xC9C6C1, 0x9F9B97, 0x77736F);

    // Fields and cards
    public static readonly Tone Sky = new(0xCDF1FF, 0x8FD6F5, 0x5FB4DC, 0x2C6E9C);
    public static readonly Tone Ice = new(0xE4F7FF, 0xB5E4FA, 0x8CC4E2, 0x2C6E9C);
    public static readonly Tone Sand = new(0xFFEFB0, 0xFFC94A, 0xE0A23C, 0x96500E);
    public static readonly Tone Faded = new(0xF2EADC, 0xE2D6C2, 0xC4B59C, 0x77736F);
    public static readonly Tone Steel = new(0xDCE8F4, 0xB4C8DE, 0x8299B4, 0x5A708A);

    private static readonly Tone[] Ranks = [new(0xF2F9FF, 0xC4DAEC, 0x93AFC8, 0x5F7D98), Green, Blue, Purple, Yellow];

    public static Colour Hex(int rgb, float alpha = 1) => Colour.Of(rgb).Fade(alpha);

    /// <summary>The frame of whatever has stars tells how rare it is.</summary>
    public static Tone Rarity(int stars) => Ranks[Math.Clamp(stars, 0, Ranks.Length - 1)];
}

/// <summary>Every measure that widgets share, in units of the canvas.</summary>
public static class Measures
{
    public const float Width = 1920;
    public const float Height = 1080;

    /// <summary>From the window's edge to whatever stands at it.</summary>
    public const float Edge = 28;

    /// <summary>The middle line of all that stands at the top: balances, titles, the close button.</summary>
    public const float TopLine = 62;

    /// <summary>A close, back or settings button.</summary>
    public const float RoundButton = 70;

    /// <summary>Balances end here when a button stands at their right.</summary>
    public const float BalancesEdge = 128;

    /// <summary>Heights of ribbons: over dialogs, over feasts.</summary>
    public const float Title = 84;
    public const float FeastTitle = 108;

    public const float Dot = 34;
    public const float PanelCorner = 42;
    public const float LeastText = 22;

    /// <summary>Cards, fields and pictures: large things have rounder corners.</summary>
    public static float Corner(Vector2 size) => MathF.Min(Short(size) / 2, MathF.Min(42, 15 + Short(size) * 0.06f));

    /// <summary>Solid things that can be pressed.</summary>
    public static float ButtonCorner(Vector2 size) => Math.Clamp(Short(size) * 0.3f + 2, 14, 46);

    /// <summary>The lip under a button's face: how far it can be pressed.</summary>
    public static float Lip(float height) => Math.Clamp(height * 0.05f + 2.6f, 5, 11);

    /// <summary>The letters on a button.</summary>
    public static float Caption(float height) => height * 0.36f + 6;

    private static float Short(Vector2 size) => MathF.Min(size.X, size.Y);
}
