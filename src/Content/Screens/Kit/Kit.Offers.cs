using static Marivos.Engine.Theme;

namespace Marivos.Content;

// What all offers have in common.
public sealed partial class Kit
{
    /// <summary>Its panel tells it what to show: a price, "Free", a sponsor break, locked or taken.</summary>
    public OfferButton Offer(Rect r)
    {
        (Box group, Slab body, Rect face) = Solid(r);
        Amount words = In(group).Caption(body, "diamond", "", face.MidX, face.MidY, Measures.Caption(r.Height), face.Width - 24);
        return Become(
            group,
            new OfferButton
            {
                Name = "payBtn",
                Body = body,
                Caption = words,
                Tone = Blue,
            }
        );
    }

    /// <summary>Room for so many goods of this width, as high as the place.</summary>
    public GoodsRow GoodsRow(Rect r, float slotWidth, int slots, Side from = Side.Middle, Tone? tone = null)
    {
        Box group = Group(r);
        Rect slot = r with { Width = slotWidth };
        var row = new GoodsRow
        {
            Slots = [.. Enumerable.Range(0, slots).Select(_ => In(group).Goods(slot, null, "", tone))],
            Spacing = 14,
            Fits = Fit.None,
            Alignment = Point(from),
        };
        return Become(group, row);
    }

    /// <summary>The price that the goods would have in the shop, struck through on a pale pill.</summary>
    public Amount OldPrice(float cx, float cy)
    {
        Amount price = Sum("diamond", "", cx, cy, 32, InkSoft);
        price.Padding = new Padding(18, 4);
        price.Insert(0, new Plate { Painter = Skins.Pill, Fills = true });
        _places[price.Label] = Rect.Disc(cx, cy, 0);
        In(price.Label).At(Side.Wide).Round(Rect.Around(cx, cy, 16, 4.5f), 2, Bad).Rotation = 8;
        return price;
    }
}
