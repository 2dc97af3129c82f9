/*
 * Paints a small scene at sea for a SailingEventType, on demand and for a rectangle of any shape.
 * Postcard leaves a control whose Paint function builds the scene; Paint lays the sky and sea,
 * clouds, motif and rim over one another in that order. Wonder, Thanks and Passing choose the
 * motif and place it through a View, which turns places counted from the horizon into places on
 * the card. What is put later covers what was put before, so the calls in a scene run from far to
 * near.
 */
using static Marivos.SailingEventType;

namespace Marivos.Content;

/// <summary>All that is met at sea, as the dialogs, the camera and the album show it. A picture of any shape keeps its motif.</summary>
internal static class Postcards
{
    private const float Corner = 22;

    public static Postcard Postcard(this Kit k, Rect r)
    {
        Box group = k.Group(r);
        // The scene is built when Paint is called with a sight, not here. It gets a rectangle
        // starting at 0, 0, and NorthernLights counts on that.
        return k.Become(group, new Postcard { Paint = sight => Paint(k.From, new Rect(0, 0, r.Width, r.Height), sight) });
    }

    private static Box Paint(Catalogue from, Rect r, SailingEventType sight)
    {
        var card = new Kit(from, r);
        // Names the backdrop, "sight/day" and so on. Tip_3 needs the evening because Thanks gives
        // it a sun.
        string hour = sight switch
        {
            Aurora => "night",
            Sunset_Glow or Tip_3 => "evening",
            _ => "day",
        };
        card.Put(
            new Icon
            {
                Shows = "sight/" + hour,
                Flat = true,
                Corner = Corner,
            },
            r
        );
        var view = new View(card, r);
        // The northern lights take up the night sky, so clouds are left out there. In the evening
        // they are tinted to match the light.
        if (hour != "night")
            view.Clouds(hour == "day" ? Colour.White : Colour.Of(0xFFC4B0));
        // What is neither a sight nor a tip falls through to Passing.
        if (sight.IsSight)
            Wonder(view, sight);
        else if (sight.IsTip)
            Thanks(view, sight);
        else
            Passing(view, sight);
        // The rim comes last, to lie over the motif.
        card.Hollow(r, Corner, 6, 0.35f);
        return card.Root.With(picture => picture.Reading = Reading.LeftToRight);
    }

    private static void Wonder(View view, SailingEventType sight)
    {
        switch (sight)
        {
            case Whale:
                // The fluke and its rings come before the body, which is nearer and larger.
                view.Ripples(-0.39f, 0.22f, 0.26f);
                view.Put("fluke", -0.4f, 0.08f, 0.3f).Bobs(view.Sway);
                view.Ripples(0.08f, 0.3f, 0.86f);
                view.Put("spout", 0.19f, -0.08f, 0.3f).Breathes(1.16f);
                view.Put("whale", 0.11f, 0.22f, 0.76f).Bobs(view.Sway / 2);
                break;
            case Dolphin:
                // X and Y are the place, Z the size. The largest comes last, to lie in front, and
                // also bobs most: 2.4 times Sway at 0.6, against 1.28 at 0.32. The splash sits at
                // the lower left of its dolphin.
                foreach (Vector3 at in (Vector3[])[new(0.36f, -0.07f, 0.32f), new(-0.3f, -0.04f, 0.38f), new(0.1f, 0.1f, 0.6f)])
                {
                    view.Ripples(at.X - at.Z * 0.44f, at.Y + at.Z * 0.5f, at.Z * 0.6f);
                    view.Put("splash", at.X - at.Z * 0.44f, at.Y + at.Z * 0.38f, at.Z * 0.4f).Breathes();
                    view.Put("dolphin", at.X, at.Y, at.Z).Bobs(at.Z * view.Sway * 4);
                }
                break;
            case Statue:
                view.Ripples(0, 0.28f, 0.92f);
                view.Put("giant", 0, 0.03f, 0.86f);
                break;
            case Rainbow:
                view.Put("rainbow", 0, -0.12f, 1.06f).Breathes(1.02f);
                // The clouds come after the rainbow and stand over its feet.
                view.Put("cloud", -0.38f, 0.07f, 0.32f).Bobs(view.Sway);
                view.Put("cloud", 0.38f, 0.08f, 0.3f).Bobs(view.Sway);
                view.Liner(0, 0.2f, 0.4f);
                break;
            case Hot_Air_Balloon:
                view.Liner(-0.3f, 0.3f, 0.3f);
                // Farthest first: size and bobbing grow with nearness. The numbers are places in
                // SightArt.Balloons.
                view.Put("balloon 3", 0.46f, -0.3f, 0.2f).Bobs(view.Sway / 2);
                view.Put("balloon 2", -0.38f, -0.18f, 0.36f).Bobs(view.Sway);
                view.Put("balloon 1", 0.34f, 0.02f, 0.42f).Bobs(view.Sway * 1.5f);
                view.Put("balloon 0", 0, -0.06f, 0.64f).Bobs(view.Sway * 2);
                break;
            case Sunset_Glow:
                view.Sun(-0.08f);
                // Liner returns the ship, so the tint leaves its ripple as it was.
                view.Liner(0.28f, 0.16f, 0.4f).Tint = Colour.Of(0xFFC8B8);
                break;
            case Aurora:
                view.NorthernLights();
                view.Liner(-0.16f, 0.2f, 0.42f).Tint = Colour.Of(0xA8CCE8);
                break;
        }
    }

    /// <summary>A table at the rail, and on it what a guest has left for the crew.</summary>
    private static void Thanks(View view, SailingEventType tip)
    {
        // Goes first so that it stands behind the rail.
        if (tip == Tip_3)
            view.Sun(0.16f);
        view.RailAndTableLeg();
        // Squashed to a little over half its height, and put after the leg so that it covers the
        // leg's upper end.
        view.Put("table", 0, 0.3f, 0.96f).ScaleY = 0.56f;
        if (tip == Tip_1)
            view.Put("icon/coffee", -0.08f, 0.16f, 0.4f);
        // Tip_1 has a cup as well, put before the gift. A value other than Tip_1 and Tip_2 gets
        // the toast.
        Icon gift =
            tip == Tip_1 ? view.Put("icon/praise", 0.2f, -0.18f, 0.42f)
            : tip == Tip_2 ? view.Put("icon/tip", 0, 0.22f, 0.62f)
            : view.Put("icon/toast", -0.04f, 0.06f, 0.64f);
        gift.Breathes(1.04f);
    }

    private static void Passing(View view, SailingEventType prop)
    {
        if (prop.IsAircraft)
        {
            view.Liner(-0.24f, 0.28f, 0.46f);
            // Frame 0 of the helicopter serves alone, so its rotor stands still on a card.
            view.Put(prop == Helicopter ? "helicopter 0" : "balloon 0", 0.14f, -0.12f, prop == Helicopter ? 0.72f : 0.6f)
                .Bobs(view.Sway * 2);
            return;
        }
        view.Liner(0.41f, -0.05f, 0.18f);
        view.Ripples(-0.04f, 0.32f, 0.88f);
        // Whatever is not a crate or a small container is shown as the stacked one.
        string cargo = prop switch
        {
            WoodenBox => "crate",
            SmallContainer => "container",
            _ => "container-2",
        };
        view.Put("icon/" + cargo, -0.04f, 0.13f, 0.68f).Bobs(view.Sway).Rotation = -5;
    }

    /// <summary>
    /// Places are counted from the middle of the horizon, rightwards and down. Nothing is cut off, for a print may lie
    /// askew: a motif stays within 1.12 by 1.
    /// </summary>
    private sealed class View(Kit k, Rect r)
    {
        /// <summary>
        /// The largest unit with which 1.12 by 1 still fits. A card of 522 by 430 gives 430, set by
        /// its height; one of 400 by 430 gives 357, set by its width.
        /// </summary>
        private readonly float _unit = MathF.Min(r.Height, r.Width / 1.12f);

        public float Sway => _unit / 60;

        /// <summary>
        /// The edges in units. Top is -0.5 or less and Side 0.56 or more whatever the shape, since
        /// one direction just fits and the other has room to spare.
        /// </summary>
        private float Top => -r.Height / 2 / _unit;
        private float Side => r.Width / 2 / _unit;

        /// <summary>It throws no shadow, which would fall on the sky.</summary>
        public Icon Put(string picture, float x, float y, float size) =>
            k.Put(new Icon { Shows = picture.Contains('/') ? picture : "sight/" + picture, Floats = true }, At(x, y, size, size));

        public void Clouds(Colour tint)
        {
            // Counted from the edges, so the clouds stay in the corners of a wide card. The left
            // one is 0.3 wide and centred 0.2 from the side, which leaves 0.05 free.
            Put("cloud", 0.2f - Side, Top + 0.16f, 0.3f).Bobs(Sway / 2).Tint = tint;
            Put("cloud", Side - 0.18f, Top + 0.26f, 0.22f).Bobs(Sway / 3).Tint = tint;
        }

        public void Ripples(float x, float y, float size)
        {
            Put("ripple", x, y, size).Breathes(1.06f).Alpha = 0.75f;
            Put("ripple", x, y, size * 1.2f).Breathes(1.06f).Alpha = 0.35f;
        }

        public Icon Liner(float x, float y, float size)
        {
            // The ripple goes under the hull, so it has to be put first.
            Put("ripple", x, y + size * 0.33f, size * 1.15f).Alpha = 0.4f;
            return Put("icon/liner", x, y, size).Bobs(Sway / 3);
        }

        public void Sun(float x)
        {
            // The sun's picture is twice as wide as high: at width 1 it spans -0.5 to 0 and rests
            // on the horizon. The glitter takes over from 0 to 0.5.
            Put("sun", x, -0.25f, 1);
            k.Put(new Icon { Shows = "sight/glitter", Floats = true }, At(x, 0.25f, 0.5f, 0.5f)).Breathes(1.03f);
        }

        public void NorthernLights()
        {
            // Multiples of a fraction, taken modulo 1, scatter the stars without chance, so they
            // are the same on each painting. They stay between 0.04 and 0.46 of the height, above
            // the horizon.
            for (int i = 0; i < 26; i++)
                k.Glow(
                    r.Width * (0.05f + 0.9f * (i * 0.618f % 1)),
                    r.Height * (0.04f + 0.42f * (i * 0.755f % 1)),
                    _unit * (0.008f + i % 3 * 0.003f),
                    Colour.White
                );
            for (float x = 0.04f - Side; x <= Side - 0.04f; x += 0.03f)
            {
                // The hem waves between -0.18 and -0.06. The height is cut to what is left below
                // the top edge, 0.38 for a hem of -0.12 and a Top of -0.5, and the light fades
                // over the last sixth of a unit at each side.
                float hem = -0.12f + 0.06f * MathF.Sin(x * 7.6f);
                float high = MathF.Min(0.5f, hem - Top);
                float light = MathF.Min(1, (Side - MathF.Abs(x)) * 6);
                Put("ray", x, hem + 0.03f - high / 2, high)
                    .Bobs(Sway * MathF.Cos(x * 9))
                    .With(ray =>
                    {
                        // Size was set to high in both directions, so dividing by it gives rays of
                        // equal width whatever their height.
                        ray.ScaleX = 0.125f / high;
                        ray.Alpha = 0.75f * light;
                    });
                // The reflection: the same ray upside down, faint and below the horizon. A higher
                // hem puts it lower.
                Put("ray", x, 0.2f - hem * 0.5f, 0.36f)
                    .With(ray =>
                    {
                        ray.ScaleX = 0.3f;
                        ray.ScaleY = -1;
                        ray.Alpha = 0.16f * light;
                    });
            }
        }

        public void RailAndTableLeg()
        {
            // Six steps make seven posts, from 0.14 inside one edge to 0.14 inside the other. The
            // limit of 0.1 lets the last post survive rounding. Side is at least 0.56, so the step
            // is positive and the loop ends.
            for (float x = 0.14f - Side; x < Side - 0.1f; x += (Side - 0.14f) / 3)
                k.Round(Standing(x, 0.16f, 0.03f), 2, Colour.White, Colour.Of(0xC8D4E0));
            k.Round(At(0, 0.3f, Side * 2 - 0.01f, 0.02f), 2, Colour.White);
            k.Round(At(0, 0.15f, Side * 2 - 0.01f, 0.055f), 2, Colour.Of(0xE0A060), Colour.Of(0xA86430));
            k.Round(Standing(0, 0.34f, 0.12f), 2, Colour.Of(0x6A3C1C), Colour.Of(0xA86430));
        }

        /// <summary>
        /// Stands on the lower edge, which is -Top. With Top at -0.5, a top of 0.34 gives a height
        /// of 0.16 around 0.42.
        /// </summary>
        private Rect Standing(float x, float top, float width) => At(x, (top - Top) / 2, width, -Top - top);

        private Rect At(float x, float y, float width, float height) =>
            Rect.Around(r.MidX + x * _unit, r.MidY + y * _unit, width * _unit, height * _unit);
    }
}
