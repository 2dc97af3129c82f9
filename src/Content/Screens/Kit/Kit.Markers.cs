using static Marivos.Engine.Theme;

namespace Marivos.Content;

// What stands over rooms and people. A marker hangs on its tip, which points at the place that is meant.
public sealed partial class Kit
{
    /// <summary>A round marker with one picture, sign or portrait.</summary>
    public Marker Marker(float x, float tip, string? icon, Tone? tone = null, float size = 80)
    {
        float cy = tip - size * 0.78f;
        Rect disc = Rect.Disc(x, cy, size / 2);
        Box group = Put(new Box { Pivot = new(0.5f, 0) }, disc with { Height = size * 1.28f });
        Kit k = In(group);
        Framed body = k.Frame(
            disc,
            Skins.Marker,
            tone ?? Cream,
            inner => icon is ['@', ..] ? inner.Head(icon[1..], disc.Inset(7), corner: size) : inner.Show(icon, x, cy, size * 0.74f),
            size / 2
        );
        Arc done = k.Arc(x, cy, size / 2 - 3, 10, Green.Body, 0).Hidden();
        In(done).Arc(x, cy, size / 2 - 3, 10, Hex(0xD9B588)).SetAsFirstSibling();
        return Become(
            group,
            new Marker
            {
                Body = body,
                Done = done,
                Stars = k.Rank(x, tip - 34, 0, 26),
                Dot = k.Dot(x + size * 0.41f, tip - size * 1.22f, null),
            }
        );
    }

    /// <summary>A picture or a portrait, and beside it a sum; with a bar the sum stands over it.</summary>
    public WideMarker WideMarker(
        float x,
        float tip,
        float width,
        float height,
        Tone tone,
        string icon,
        string text,
        string? goods = null,
        Tone? bar = null
    )
    {
        var r = new Rect(x - width / 2, tip - 24 - height, width, height);
        float cx = r.Left + height / 2 + 2;
        float left = r.Left + height;
        float right = r.Right - 18;
        float middle = (left + right) / 2;
        float y = bar == null ? r.MidY : r.Top + height * 0.33f;
        Box group = Put(new Box { Pivot = new(0.5f, 0) }, r with { Height = height + 24 });
        Kit k = In(group);
        return Become(
            group,
            new WideMarker
            {
                Body = k.Plate(r, Skins.WideMarker),
                Icon =
                    icon[0] == '@'
                        ? k.Portrait(Rect.Disc(cx, r.MidY, height * 0.38f), icon[1..], Blue, round: true).Icon
                        : k.Show(icon, cx, r.MidY, height * 0.8f),
                Amount = k.Sum(goods, text, middle, y, bar == null ? 33 : 28, maxWidth: right - left + 10),
                Stars = k.Rank(middle, y, 0, 30),
                Bar = k.Bar(new Rect(left + 2, r.Top + height * 0.57f, right - left - 2, 21), 0, bar ?? Green).Hidden(bar == null),
                Badge = k.Badge(r.Right + 10, r.Top, "", Red, 24, Align.Right).Hidden(),
                Tone = tone,
            }
        );
    }

    /// <summary>A free plot whose level is reached; its dot says that the coins suffice.</summary>
    public Marker BuildMarker(float x, float tip) => Marker(x, tip, "sign/build", Yellow, 92);

    /// <summary>Work that waits for the player because nobody is hired for it.</summary>
    public Marker JobMarker(float x, float tip, string? icon) => Marker(x, tip, icon, size: 88);

    /// <summary>Who lives in a cabin, or nobody yet.</summary>
    public Marker ResidentMarker(float x, float tip, string? who, int stars = 0) =>
        who == null
            ? Marker(x, tip, "sign/invite", Blue, 88)
            : Marker(x, tip, "@" + who, Rarity(stars), 92).With(marker => marker.Stars.Lit = stars);

    /// <summary>A plot that opens with a later ship level, which has its star here as beside the player's face.</summary>
    public WideMarker LockedMarker(float x, float tip, string level) => WideMarker(x, tip, 164, 66, Grey, "lock", level, "star");

    /// <summary>Building or upgrading: who is at work, the bar and the time left.</summary>
    public WideMarker WorkMarker(float x, float tip, string who, string time) =>
        WideMarker(x, tip, 272, 92, Cream, "@" + who, time, bar: Yellow);

    /// <summary>What the cashier has kept; yellow with a badge when the till is full.</summary>
    public WideMarker TillMarker(float x, float tip, string sum, bool counts = false) =>
        WideMarker(x, tip, 196, 78, Cream, "coin", sum, bar: counts ? Green : null);

    /// <summary>A guest at the till with the sum to pay.</summary>
    public WideMarker PayMarker(float x, float tip, string sum) => WideMarker(x, tip, 156, 64, Green, "coin", sum);

    /// <summary>The rent of a cabin: it grows, then it can be collected. The guest's stars stand above the bar and above the sum.</summary>
    public WideMarker RentMarker(float x, float tip, string who, string? sum)
    {
        if (sum == null)
            return WideMarker(x, tip, 236, 92, Cream, "@" + who, "", bar: Green);
        WideMarker ripe = WideMarker(x, tip, 236, 92, Green, "@" + who, sum, "coin");
        ripe.Stars.Y += 23;
        ripe.Amount.Y -= 13;
        return ripe;
    }

    /// <summary>Something is ready; it pops up for a moment.</summary>
    public Ribbon ReadyMarker(float x, float y, string text)
    {
        Ribbon ribbon = Ribbon(x, y, text, Red, 70);
        In(ribbon).Rays(x, y, 150, Gold.Fade(0.9f)).With(rays => rays.IgnoresLayout = true).SetAsFirstSibling();
        return ribbon;
    }

    /// <summary>Income that rises from a till.</summary>
    public Amount Income(float x, float y, string sum) => Sum("coin", sum, x, y, 34, Gold, Yellow.Contour);
}
