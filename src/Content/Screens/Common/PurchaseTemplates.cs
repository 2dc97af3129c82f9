/*
 * Lays out the dialog that asks for confirmation before diamonds are spent. Each rectangle is
 * measured from the dialog or from one placed before it, so moving the dialog or the picture card
 * carries the rest along. The template draws the frame, the promise and the shop-window parts
 * once; title, price, goods and terms start empty for the panel to fill.
 */
using static Marivos.Engine.Theme;

namespace Marivos.Content;

/// <summary>The question before the store takes any diamonds.</summary>
public static class PurchaseTemplates
{
    /// <summary>
    /// The number of goods lines made in advance. A purchase with fewer goods leaves some of them
    /// unused.
    /// </summary>
    private const int MostGoods = 3;

    [Screen]
    public static PurchaseConfirmPanel PurchaseConfirmPanel(Catalogue from)
    {
        var screen = new Kit(from);
        Button mask = screen.Dim(0.62f);
        var r = new Rect(460, 176, 1000, 738);
        Dialog dialog = screen.Dialog(r, "", Blue, titleWidth: 660);
        Kit k = screen.In(dialog);
        var card = new Rect(r.Left + 70, r.Top + 100, 290, 310);
        // Sets the right column, 860 to 1396, which goods and terms take over. The price and the
        // word for a free purchase are written on the same spot, so one has to be hidden while the
        // other shows.
        Rect price = Rect.Between(card.Right + 40, card.Top, r.Right - 64, card.Top + 116);
        Rect goods = price with { Top = price.Bottom + 16, Height = 76 };
        Rect terms = Rect.Between(price.Left, goods.Bottom + 8, price.Right, card.Bottom + 8);
        var promise = new Rect(r.Left + 64, r.Top + 442, r.Width - 128, 96);
        var later = new Rect(promise.Left, r.Bottom - 166, 340, 116);
        k.Row(price);
        k.GoodRow(promise);
        k.Glyph("shield", promise.Left + 62, promise.MidY, 68, Green.Lip);
        k.Paragraph("$Purchase_des_nomoney", Rect.Between(promise.Left + 116, promise.Top, promise.Right - 24, promise.Bottom), 30, Ink);
        // The sums are added at 0, 0 because this line sets them side by side around the middle of
        // goods.
        Kit line = k.In(k.Line(goods.MidX, goods.MidY, 22));
        return new PurchaseConfirmPanel
        {
            Children = [screen.Root],
            bgImg = mask,
            TweenTarget = dialog,
            titleText = dialog.Title.Label,
            picture = k.Prize(card, null, "", "", Blue),
            priceText = k.Sum("diamond", "", price.MidX, price.MidY - 2, 60),
            freeText = k.Write("$Accelerate_button_free", price.MidX, price.MidY - 2, 58, Good, Align.Center, maxWidth: price.Width - 40),
            goodsLines = [.. Enumerable.Range(0, MostGoods).Select(_ => line.Sum("coin", "", 0, 0, 38, maxWidth: 190))],
            termsText = k.Paragraph("", terms, 31, InkSoft),
            WaysBack = [dialog.Close.Named("closeBtn"), k.Button(later, "$Main_button_Nofuel_refuse2", Cream).Named("laterBtn")],
            confirmBtn = k.Button(
                    Rect.Between(later.Right + 36, later.Top, promise.Right, later.Bottom),
                    "$Advertisement_button_Get",
                    Yellow
                )
                .Named("confirmBtn")
                .With(it => it.Glints = true),
        };
    }
}
