/*
 * Builds three demonstration pages as node trees: a flower of overlapping beads, a sea seen while
 * the camera zooms, and a captioned sheet of image effects. The catalogue passed in supplies the
 * pictures and the sea. The flower is built once and then left alone, while the other two hang
 * their motion on a Clockwork node, which sums the frame times and hands itself and the total to a
 * callback. The callbacks work from that total, so what they set follows from the page's age and
 * not from the frame before.
 */
namespace Marivos.Pages;

public static class DrawingPages
{
    /// <summary>A sunflower of beads a millionth apart in depth, added in no order: each must lie on those further out.</summary>
    [Template(Label = Gallery.Label)]
    public static Node FiveThousand(Catalogue from)
    {
        const int Count = 5000;
        const float GoldenAngle = 2.399963f;
        var recipe = new ClayRecipe(model => model.Ball(0, 0, 0, 0.2f, Material.Glaze("#ffffff"))) { Ground = false };
        Picture bead = from.Pictures.Add("bead", recipe);
        // Beside -81 the beads' millionths need a double: a float of that size moves in steps of
        // about 0.0000076, which would put neighbours at the same depth.
        var flower = new Node { Z = -81 };
        for (int i = 0; i < Count; i++)
        {
            // 2357 shares no factor with 5000, so the remainders reach each number below 5000
            // once, out of order: 0, 2357, 4714, 2071. The largest product is about 11.8 million,
            // well inside an int.
            int turn = i * 2357 % Count;
            (float sin, float cos) = MathF.SinCos(turn * GoldenAngle);
            // The root keeps the beads evenly dense: the first quarter of the turns, up to 1250,
            // fills half the radius.
            float far = MathF.Sqrt((float)turn / Count);
            Vector3 rainbow = new Vector3(0.72f) + 0.28f * Vector3.Cos(new Vector3(0, 2.1f, 4.2f) + new Vector3(far * 9));
            var place = new Vector2(cos * 8.4f, sin * 4.7f) * far;
            flower.Add(
                new Image
                {
                    Picture = bead,
                    Place = place,
                    Z = turn * 1e-6,
                    Tint = Colour.Of(rainbow),
                }
            );
        }
        return flower;
    }

    /// <summary>The ship gets under way and stops again, while the camera goes from its closest view to its widest.</summary>
    [Template(Label = Gallery.Label)]
    public static Node Waves(Catalogue from)
    {
        Sea sea = Elements.OpenSea(from);
        return new Clockwork(
            (page, seconds) =>
            {
                // Runs from 0 at the start to 1 after 10 seconds and back to 0 after 20, slowing
                // down at both ends.
                float swing = 0.5f - 0.5f * MathF.Cos(seconds * MathF.Tau / 20);
                // The factor goes from 0.1 to 2.1, in step with the camera.
                sea.Speed = new Vector2(1, 0.625f) * (0.1f + swing * 2);
                page.Get<Camera>().Size = float.Lerp(3, 18, swing);
            }
        )
        {
            Children = [sea],
        };
    }

    [Template(Label = Gallery.Label)]
    public static Node SpriteEffects(Catalogue from)
    {
        Image Shown(string icon, Action<Image> effect)
        {
            var image = new Image
            {
                Picture = from.Pictures[$"icon/{icon}"],
                KeepsSize = true,
                Width = 240,
                Height = 240,
            };
            // Runs after the defaults are set, so that an effect can replace them, as the tiled
            // one does with the size.
            effect(image);
            return image;
        }

        (string Caption, Image Image)[] all =
        [
            ("plain", Shown("gift", _ => { })),
            ("tint", Shown("gift", image => image.Tint = Colour.Of(0x80FF90).Fade(0.7f))),
            ("grey", Shown("gift", image => image.Grey = 1)),
            ("towards a colour", Shown("gift", image => image.WashFactor = 0.6f)),
            ("shine", Shown("coin", image => image.Shines = true)),
            (
                "tiled",
                Shown(
                    "coin",
                    image =>
                    {
                        image.Tiled = true;
                        image.Width = 720;
                        image.Height = 720;
                        // 720 at a third of the scale takes up the same 240 as the neighbours.
                        image.Scale = 1 / 3f;
                    }
                )
            ),
            ("scrolling", Shown("coin", image => image.ScrollSpeed = new Vector2(0.5f, 0))),
            ("radial", Shown("coin", image => image.FillKind = FillKind.Radial)),
            ("from the left", Shown("coin", image => image.FillKind = FillKind.Horizontal)),
            ("from below", Shown("coin", image => image.FillKind = FillKind.Vertical)),
        ];
        var page = new Box { Fills = true };
        foreach ((int i, (string caption, Image image)) in all.Index())
        {
            // Five to a row, centred: entry 7 falls in column 2 of row 1, at (0, -190).
            image.Place = new Vector2((i % 5 - 2) * 360, 250 - i / 5 * 440);
            page.Add(image);
            page.Add(
                new Label
                {
                    Text = caption,
                    Size = 40,
                    Outline = Colour.Of(0x154F87),
                    Place = image.Place - new Vector2(0, 170),
                }
            );
        }
        page.Add(
            new Clockwork(
                (_, seconds) =>
                {
                    // Takes the last three entries, so the images with a FillKind must stay at the
                    // end of the table. They begin half full, drop to empty after 1.5 seconds and
                    // then fill once in 3.
                    foreach ((string _, Image image) in all.AsSpan(^3))
                        image.Fill = (0.5f + seconds / 3) % 1;
                }
            )
        );
        return page;
    }

    /// <summary>Moves a page by the seconds since it was opened.</summary>
    internal sealed class Clockwork(Action<Node, float> move) : Node, IUpdate
    {
        private float _seconds;

        /// <summary>
        /// The frame time is added before the call, so the first call gets the length of the first
        /// frame and not 0.
        /// </summary>
        public void Update(float deltaTime) => move(this, _seconds += deltaTime);
    }
}
