using static Marivos.Engine.Theme;

namespace Marivos.Content;

// Light, dark and paper in the air.
public sealed partial class Kit
{
    /// <summary>Darkens the scene behind a dialog and catches every tap; a screen that closes by it listens to it.</summary>
    public Dimmer Dim(float alpha = 0.66f, Colour? tint = null)
    {
        Dimmer dimmer = Fill(new Dimmer { Name = "maskBtn", Alpha = alpha });
        In(dimmer).Fill(new Plate { Painter = Skins.Solid, Tint = tint ?? Dusk });
        return dimmer;
    }

    /// <summary>The scene keeps its colours in the middle; a sea-blue fade at the edges carries white letters.</summary>
    public Box Shore()
    {
        Box shore = Group();
        Fade(Side.Top | Side.Wide, new Rect(0, 0, Width, 250), Skins.FadeDown, 0.44f);
        Fade(Side.Bottom | Side.Wide, new Rect(0, Height - 270, Width, 270), Skins.FadeDown, 0.4f).ScaleY = -1;
        Fade(Side.Left | Side.High, new Rect(0, 0, 300, Height), Skins.FadeRight, 0.22f);
        Fade(Side.Right | Side.High, new Rect(Width - 260, 0, 260, Height), Skins.FadeRight, 0.26f).ScaleX = -1;
        return shore;

        Plate Fade(Side side, Rect r, Painter painter, float alpha) => In(shore).At(side).Light(r, painter, Hex(0x0A2C4A, alpha));
    }

    /// <summary>Darkens all but a soft pool of light. It can be moved and sized; taps go through.</summary>
    public Box Pool(float alpha, float cx, float cy, float radius) => Hole(alpha, Rect.Disc(cx, cy, radius), 0.55f);

    /// <summary>Darkens all but a round hole in golden rings. It can be moved and scaled; taps go through.</summary>
    public Box Spotlight(float alpha, float cx, float cy, float radius)
    {
        Box hole = Hole(alpha, Rect.Disc(cx, cy, radius), 0.98f);
        (float, float, float)[] rings = [(2, 6, 1), (16, 10, 0.35f), (60, 14, 0.3f), (110, 14, 0.14f)];
        foreach ((float grow, float width, float light) in rings)
            In(hole).Arc(cx, cy, radius + grow, width, Gold.Fade(light));
        return hole;
    }

    public Plate Glow(float cx, float cy, float radius, Colour color) => Light(Rect.Disc(cx, cy, radius), Skins.Glow, color);

    /// <summary>Slowly turning light behind a prize.</summary>
    public Plate Rays(float cx, float cy, float radius, Colour color, int count = 14) =>
        Light(Rect.Disc(cx, cy, radius), Skins.Rays(count), color.Glowing).Turns();

    /// <summary>Coloured light behind a thing that stands on a panel's paper; it stays inside the panel.</summary>
    public Plate Halo(Rect panel, float cx, float cy, float radius, Colour color) =>
        In(Clip(panel.Inset(17))).Light(Rect.Disc(cx, cy, radius), Skins.Rays(16), color).Turns();

    /// <summary>The backdrop of everything that is celebrated. All of it is one button.</summary>
    public Button Celebrate(float cy, bool confetti = true, Colour? light = null)
    {
        Button backdrop = Dim(1, Feast.Fade(0.78f));
        In(backdrop).Rays(Width / 2, cy, 900, light ?? Hex(0xFFB84A, 0.66f), 18);
        if (confetti)
            In(backdrop).Confetti();
        return backdrop;
    }

    public Confetti Confetti()
    {
        Colour[] colours = [Red.Body, Yellow.Light, Green.Body, Blue.Light, Purple.Light, Hex(0xFF9FC4), Yellow.Body];
        Confetti confetti = Fill(new Confetti());
        Kit k = In(confetti);
        for (int i = 0; i < 110; i++)
            k.Round(
                i % 3 == 0 ? Rect.Disc(0, -40, 6) : Rect.Around(0, -40, 20, 8 + i % 2 * 4),
                i % 3 == 0 ? 6 : 3,
                colours[i % colours.Length]
            );
        return confetti;
    }

    private Plate Light(Rect r, Painter painter, Colour colour) => Put(new Plate { Painter = painter, Tint = colour }, r);

    private Box Hole(float alpha, Rect r, float clear)
    {
        const float Far = 8000;
        Colour dark = Dusk.Fade(alpha);
        Plate hole = Light(r, Skins.Hole(clear), dark);
        Kit k = In(hole);
        k.At(Side.Top).Light(Rect.Between(r.MidX - Far, r.Top - Far, r.MidX + Far, r.Top), Skins.Solid, dark);
        k.At(Side.Bottom).Light(Rect.Between(r.MidX - Far, r.Bottom, r.MidX + Far, r.Bottom + Far), Skins.Solid, dark);
        k.At(Side.Left | Side.High).Light(r with { Left = r.Left - Far, Width = Far }, Skins.Solid, dark);
        k.At(Side.Right | Side.High).Light(r with { Left = r.Right, Width = Far }, Skins.Solid, dark);
        return hole;
    }
}
