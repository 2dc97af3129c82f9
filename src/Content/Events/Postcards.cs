namespace Marivos.Content;

/// <summary>The sights as the dialogs and the photograph show them.</summary>
internal static class Postcards
{
    private const float Corner = 22;

    public static Postcard Postcard(this Kit k, Rect r)
    {
        Box group = k.Group(r);
        return k.Become(group, new Postcard { Paint = sight => Paint(k.From, new Rect(0, 0, r.Width, r.Height), sight) });
    }

    /// <summary>Sky and sea, and the room in front of them.</summary>
    public static Kit Seascape(Kit k, Rect r, string backdrop)
    {
        k.Put(new Icon { Shows = backdrop, Flat = true, Corner = Corner }, r);
        return k.In(k.Clip(r.Inset(3)));
    }

    public static void Rim(Kit k, Rect r) => k.Hollow(r, Corner, 6, 0.35f);

    private static Box Paint(Catalogue from, Rect r, SailingEventType sight)
    {
        var card = new Kit(from, r);
        string backdrop = sight switch { SailingEventType.Aurora => "night", SailingEventType.Sunset_Glow => "evening", _ => "day" };
        Kit k = Seascape(card, r, "sight/" + backdrop);
        switch (sight)
        {
            case SailingEventType.Whale:
                Clouds();
                Put("fluke", -0.46f, 0.08f, 0.36f).Bobs(7);
                Put("spout", 0.2f, -0.14f, 0.3f).Breathes(1.16f);
                Put("whale", 0.12f, 0.2f, 0.86f).Bobs(4);
                break;
            case SailingEventType.Dolphin:
                Clouds();
                foreach ((float x, float y, float size) in
                    ((float, float, float)[])[(0.42f, -0.06f, 0.34f), (-0.4f, 0, 0.4f), (0.08f, 0.16f, 0.54f)])
                {
                    Put("splash", x - size * 0.46f, y + size * 0.36f, size * 0.5f).Breathes();
                    Put("dolphin", x, y, size).Bobs(size * 24);
                }
                break;
            case SailingEventType.Statue:
                Clouds();
                Put("giant", 0, 0.05f, 0.86f);
                break;
            case SailingEventType.Rainbow:
                Put("rainbow", 0, -0.1f, 1.24f).Breathes(1.02f);
                Put("cloud", -0.44f, 0.15f, 0.44f).Bobs(5);
                Put("cloud", 0.44f, 0.16f, 0.4f).Bobs(4);
                break;
            case SailingEventType.Hot_Air_Balloon:
                Clouds();
                Put("balloon 3", 0.54f, -0.2f, 0.22f).Bobs(4);
                Put("balloon 2", -0.42f, -0.1f, 0.4f).Bobs(7);
                Put("balloon 1", 0.34f, 0.06f, 0.44f).Bobs(9);
                Put("balloon 0", -0.04f, 0.04f, 0.68f).Bobs(12);
                break;
            case SailingEventType.Sunset_Glow:
                Put("sun", 0, -0.25f, 1);
                Clouds(Colour.Of(0xFFC4B0));
                k.Icon("liner", r.MidX + r.Height * 0.3f, r.Height * 0.66f, r.Height * 0.36f).Bobs(3);
                break;
            case SailingEventType.Aurora:
                for (int i = -16; i <= 16; i++)
                    Put("ray", i * 0.055f, -0.3f + 0.07f * MathF.Sin(i * 0.42f), 0.44f + i % 2 * 0.05f)
                        .Bobs(8 * MathF.Cos(i * 0.5f)).ScaleX = 0.3f;
                k.Icon("liner", r.MidX - r.Height * 0.25f, r.Height * 0.68f, r.Height * 0.36f).Bobs(3);
                break;
        }
        Rim(card, r);
        return card.Root;

        // From the middle of the horizon, in heights of the card.
        Icon Put(string picture, float x, float y, float size) =>
            k.Put(new Icon { Shows = "sight/" + picture }, Rect.Disc(r.MidX + x * r.Height, r.MidY + y * r.Height, size * r.Height / 2));

        void Clouds(Colour? tint = null)
        {
            Put("cloud", -0.48f, -0.3f, 0.3f).Bobs(3).Tint = tint ?? Colour.White;
            Put("cloud", 0.52f, -0.24f, 0.22f).Bobs(2).Tint = tint ?? Colour.White;
        }
    }
}
