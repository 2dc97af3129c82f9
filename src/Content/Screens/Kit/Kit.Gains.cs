/*
 * Builds the pieces that show goods, prizes, changed values, balances, time left and the prize
 * wheel. Sizes are worked out from the given rect or width, the parts are drawn into a group, and
 * Become turns that group into the typed control; TimeLeft instead dresses up the Amount it gets
 * from Sum. Balance stands above Counter and Oil: it makes a line and fills it with them, relying
 * on the height they share. PrizeWheel leans on two local functions that read its measures and its
 * disc, so the disc has to be drawn before they run.
 */
using static Marivos.Engine.Theme;

namespace Marivos.Content;

// What is given, won, changed or owned.
public sealed partial class Kit
{
    /// <summary>
    /// Counter and Oil share this height, so that they stand level on one line. The oil's tag
    /// depends on it too: it starts 28 below the middle, which is half of 56 and thus the lower
    /// edge of the glass.
    /// </summary>
    private const float BalanceHeight = 56;

    /// <summary>One thing that a pack or a mission gives: its picture on a pale field, its amount below.</summary>
    public Goods Goods(Rect r, string? icon, string amount, Tone? tone = null, bool off = false)
    {
        // Letters follow the tighter of the two sides, kept within 24 and 44. For 150 by 180 that
        // is 39.6; the field above then has 134.5, and the picture, held by the height, gets
        // 129.1.
        float size = Math.Clamp(MathF.Min(r.Height * 0.22f, r.Width * 0.27f), 24, 44);
        float view = r.Height - size * 1.15f;
        float picture = MathF.Min(r.Width - 14, view * 0.96f);
        // The middle of the field above the amount, moved down by 3. Icon and tick share it, so
        // the tick lands on the picture.
        float y = r.Top + 3 + view / 2;
        (Box group, Plate body, Plate ring) = Body(r, Skins.Goods, default);
        Kit k = In(group);
        return Become(
            group,
            new Goods
            {
                Body = body,
                Ring = ring,
                Icon = k.Show(icon, r.MidX, y, picture),
                Tick = k.Tick(r.MidX, y, picture * 0.8f).Hidden(),
                Amount = k.Write(amount, r.MidX, r.Bottom - size * 0.66f, size, White, Align.Center, maxWidth: r.Width - 10),
                Title = k.Write("", r.MidX, r.Top + 20, Measures.LeastText, White, Align.Center, maxWidth: r.Width - 10),
                Tone = tone ?? Ice,
                Off = off,
            }
        );
    }

    /// <summary>One prize of a feast, large and golden.</summary>
    public Goods Prize(Rect r, string? icon, string name, string amount, Tone tone)
    {
        // Letters and margins scale from a card 264 wide. At 176 the unit is 0.67: the amount
        // shrinks to 34.7, while the name, which would be 22, stops at 24.
        float unit = r.Width / 264;
        float picture = MathF.Min(r.Width * 0.7f, r.Height * 0.54f);
        (Box group, Plate body, Plate ring) = Body(r, Skins.Treasure, tone);
        Kit k = In(group);
        return Become(
            group,
            new Goods
            {
                Body = body,
                Ring = ring,
                Icon = k.Show(icon, r.MidX, r.MidY, picture),
                Tick = k.Tick(r.MidX, r.MidY, picture * 0.7f).Hidden(),
                Title = k.Write(name, r.MidX, r.Top + 38 * unit, MathF.Max(24, 33 * unit), White, Align.Center, maxWidth: r.Width - 24),
                Amount = k.Write(amount, r.MidX, r.Bottom - 42 * unit, 52 * unit, White, Align.Center, maxWidth: r.Width - 26),
                Tone = tone,
            }
        );
    }

    /// <summary>Name, present value, arrow, coming value.</summary>
    public Change Change(Rect row, string? icon, string name, string? now, string next, bool better = true)
    {
        // A row 100 high gives 31 for the name; the present value is then set at 32 and the coming
        // one at 35, so that the new value stands out.
        float size = 22 + row.Height * 0.09f;
        Box group = Group(row);
        In(group).At(Side.All).Row(row);
        Kit left = In(group).At(Side.Left);
        // The values run in from the right end, and the line places them one after another, which
        // is why they are made at 0, 0 below. Picture and name are tied to the left instead.
        Line values = In(group).At(Side.Right).Line(row.Right - 22, row.MidY + 1, 12, from: Side.Right);
        Kit k = In(values);
        return Become(
                group,
                new Change
                {
                    Icon = left.Show(icon, row.Left + row.Height * 0.58f, row.MidY, row.Height * 0.76f),
                    Title = left.Write(name, row.Left + (icon == null ? 24 : row.Height * 1.12f), row.MidY + 1, size, Ink, face: Face.Body),
                    Values = values,
                    Now = k.Write("", 0, 0, size + 1, InkSoft),
                    Arrow = k.Glyph("next", 0, 0, 30, White),
                    Next = k.Write("", 0, 0, size + 4, Good),
                }
            )
            .With(change => change.Show(now, next, better));
    }

    /// <summary>The emblem of a port on an enamel disc. For an unknown port: <see cref="Framed.Unknown"/>, and grey.</summary>
    public Framed Emblem(float cx, float cy, float size, string? icon, Tone tone, bool known = true) =>
        Frame(
                Rect.Disc(cx, cy, size / 2),
                Skins.Emblem,
                known ? tone : Grey,
                k => k.Icon(icon, cx, cy - size * 0.01f, size * 0.66f),
                size / 2
            )
            .With(emblem =>
            {
                // Set for known ports as well, so that Unknown can be switched later without
                // giving the colour again.
                emblem.Icon.UnknownColour = Hex(0x35322F);
                emblem.Unknown = !known;
            });

    /// <summary>A balance on dark glass.</summary>
    public Counter Counter(float x, float cy, float width, string icon, string value, bool plus = true)
    {
        var r = new Rect(x, cy - BalanceHeight / 2, width, BalanceHeight);
        float left = x + 60;
        // The figure gets what the icon on the left and the plus on the right leave. At a width of
        // 228 with a plus it runs from x + 60 to x + 174, so 114 wide; without one only 22 is kept
        // free at the end.
        float right = r.Right - (plus ? 54 : 22);
        Box group = Group(r);
        Kit k = In(group);
        k.At(Side.All).Glass(r);
        return Become(
            group,
            new Counter
            {
                Icon = k.At(Side.Left).Icon(icon, x + 19, cy, 80),
                Label = k.Write(value, (left + right) / 2, cy, 32, White, Align.Center, contour: Night, maxWidth: right - left),
                Plus = k.At(Side.Right).SignButton(r.Right - 25, cy, "plus", Green, 47).Hidden(!plus),
            }
        );
    }

    /// <summary>The oil in the tank.</summary>
    public OilGauge Oil(float x, float cy, float width, bool plus = true)
    {
        Rect r = new(x, cy - BalanceHeight / 2, width, BalanceHeight);
        Rect tab = new(r.MidX - 62, cy + 28, 116, 34);
        Box group = Group(r);
        Kit k = In(group);
        // The clip squares the top of the tag: the plate starts 16 higher, just the radius of its
        // corners, and its height of 50 ends level with the foot of the tab. Only the lower
        // corners stay round.
        Box next = k.Clip(tab);
        Plate body = In(next).Round(tab with { Top = tab.Top - 16, Height = 50 }, 16, Hex(0x0F2F50, 0.82f));
        Label time = In(next).Write("", tab.MidX, tab.Bottom - 17, 23, Lime, Align.Center, contour: Night, maxWidth: 104);
        k.Glass(r);
        // The tag with the time starts inactive and the bar at 0, so a fresh gauge shows neither
        // until they are set.
        return Become(
            group,
            new OilGauge
            {
                Next = Become(
                    next,
                    new Tag
                    {
                        Body = body,
                        Label = time,
                        Clips = true,
                        Active = false,
                    }
                ),
                Bar = k.Bar(Rect.Between(x + 58, cy - 16, r.Right - (plus ? 62 : 20), cy + 16), 0, Green, paper: false),
                Icon = k.Icon("oil", x + 20, cy, 78),
                Plus = k.SignButton(r.Right - 25, cy, "plus", Green, 47).Hidden(!plus),
            }
        );
    }

    /// <summary>
    /// Balances on the top line, ending at <paramref name="right"/>, in the same places on every screen so that goods always
    /// fly to the same spot. Each is named after its icon; "oil" is a gauge, all others are counters.
    /// </summary>
    public Line Balance(float right, bool plus, params string[] icons)
    {
        // Balances are added in the order given. No icons give an empty line, and an icon given
        // twice makes two balances of the same Name.
        Line line = BalanceLine(right);
        foreach (string icon in icons)
        {
            // Without a plus the balance narrows by about the room the button took. For oil this
            // is exact: 369 - 58 - 62 and 327 - 58 - 20 both leave a bar of 249. The room for a
            // coin's figure goes from 114 to 118.
            float width =
                icon switch
                {
                    "oil" => 369,
                    "coin" => 228,
                    "diamond" => 200,
                    _ => 176,
                }
                - (
                    plus ? 0
                    : icon == "oil" ? 42
                    : 28
                );
            (icon == "oil" ? In(line).Oil(0, 0, width, plus) : (Box)In(line).Counter(0, 0, width, icon, "", plus)).Name = icon;
        }
        return line;
    }

    /// <summary>Time left, on dark glass.</summary>
    public Amount TimeLeft(float cx, float cy, string text)
    {
        Amount time = Sum("clock", text, cx, cy, 34, Gold, Night);
        time.Icon.Extent = new Vector2(55);
        time.Padding = new Padding(4, 0, 30, 0);
        // Least and Most agree on a height of 60, so only the width follows the text, from 60 up
        // to 900.
        time.Least = new Vector2(60);
        time.Most = new Vector2(900, 60);
        // At index 0 the glass lies behind icon and words; added at the end it would cover them.
        time.Insert(0, new Plate { Painter = Skins.Glass(0, 0.88f), Fills = true });
        return time;
    }

    public PrizeWheel PrizeWheel(float cx, float cy, float radius, int prizes)
    {
        Tone pale = Cream with { Body = Hex(0xFFEBC4), Contour = Ink };
        Tone[] colours = [Red, pale, Blue, pale, Green, pale, Purple, pale];
        // Slices alternate a colour with pale and repeat after eight. An even number of prizes
        // keeps this up across the join, while nine would put red beside red. Range throws on a
        // negative number.
        Tone[] tones = [.. Enumerable.Range(0, prizes).Select(i => colours[i % colours.Length])];
        float inner = radius * 0.86f;
        Box group = Group(Rect.Disc(cx, cy, radius));
        Kit k = In(group);
        k.Plate(this[group], Skins.BrassDisc);
        // The slices are put into this plate, so turning it carries icons and amounts along, while
        // rim, bulbs, hub and helm stay still. The hub is drawn after it and covers its middle.
        Plate disc = k.Plate(Rect.Disc(cx, cy, inner), Skins.WheelSlices(tones));
        k.Plate(Rect.Disc(cx, cy, radius * 0.17f), Skins.BrassDisc);
        k.Icon("helm", cx, cy, radius * 0.31f);
        return Become(
            group,
            new PrizeWheel
            {
                Disc = disc,
                Prizes = [.. tones.Select(Slice)],
                Bulbs = [.. Enumerable.Range(0, 24).Select(Bulb)],
                Reading = Reading.LeftToRight,
                Pointer = k.Put(
                    new Plate
                    {
                        Painter = Skins.WheelPointer,
                        Tone = Red,
                        Pivot = new(0.5f, 0.8f),
                    },
                    new Rect(cx - 34, cy - radius - 22, 68, 84)
                ),
            }
        );

        (Icon, Label) Slice(Tone tone, int place)
        {
            // Contents are laid out straight above the centre and the box is then turned into
            // place: with 8 prizes, place 2 stands at -90 degrees. The float 360 comes first, so
            // the division keeps its fraction.
            Kit slice = In(In(disc).Group().With(box => box.Rotation = -360f * place / prizes));
            return (
                slice.Icon(null, cx, cy - inner * 0.75f, radius * 0.34f),
                slice.Write(
                    "",
                    cx,
                    cy - inner * 0.485f,
                    radius * 0.14f,
                    White,
                    Align.Center,
                    contour: tone.Contour,
                    maxWidth: radius * 0.29f
                )
            );
        }

        // Bulbs sit 15 degrees apart, and the half step puts the first at 7.5, so that none stands
        // exactly at the top under the pointer. Their circle, at 0.932 of the radius, is about
        // midway between the edge of the disc at 0.86 and the rim.
        Plate Bulb(int place)
        {
            (float sin, float cos) = MathF.SinCos((place + 0.5f) * MathF.Tau / 24);
            Tone tone = place % 2 == 0 ? new Tone(0xFFFFFF, 0xFFFFF0, 0, 0) : new Tone(0xFF8A5A, 0xFF6A4A, 0, 0);
            return k.Plate(Rect.Disc(cx + radius * 0.932f * cos, cy + radius * 0.932f * sin, radius * 0.02f), Skins.Bulb, tone);
        }
    }

    /// <summary>
    /// The body exists before the picture callback runs, so what that draws lies over it. The
    /// callback gets a kit inside the group but uses the same coordinates as r, as Emblem does with
    /// cx and cy.
    /// </summary>
    private Framed Frame(Rect r, Painter painter, Tone tone, Func<Kit, Icon> picture, float radius = 0)
    {
        (Box group, Plate body, Plate ring) = Body(r, painter, tone, false, radius);
        return Become(
            group,
            new Framed
            {
                Body = body,
                Ring = ring,
                Icon = picture(In(group)),
                Tone = tone,
            }
        );
    }
}
