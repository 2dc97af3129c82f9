/*
 * Builds three pages that put the layout code under strain: a dialog whose size keeps changing, a
 * list of a thousand rows, and one dialog shown in both reading directions. Kit does the drawing;
 * In gives a kit for the inside of a part, so the code steps inwards by taking a new kit from the
 * old one. Positions are mostly worked out from the edges of one Rect, in which y grows downwards.
 * The first page keeps hold of its dialog, grid and line of cards, because its animation changes
 * them together.
 */
using static Marivos.Engine.Theme;

namespace Marivos.Pages;

public static class LayoutPages
{
    /// <summary>A dialog that breathes, with a grid that reflows in a scrolling window and a row that slides together.</summary>
    [Template(Label = Gallery.Label)]
    public static Box NestedLayout(Catalogue from)
    {
        var k = new Kit(from);
        var r = new Rect(360, 120, 1200, 860);
        Dialog dialog = k.Dialog(r, "Nested layout", Blue);
        Kit d = k.In(dialog);
        // Leaves 36 at the sides, 90 above for the title and 250 below for the cards: from (396,
        // 210) to (1524, 730).
        Plate shelf = d.At(Side.All).Shelf(Rect.Between(r.Left + 36, r.Top + 90, r.Right - 36, r.Bottom - 250));
        // The cell size has to agree with the 124 by 140 of the goods added below.
        var grid = new Grid
        {
            CellSize = new(124, 140),
            Spacing = new(16),
            Padding = new Padding(20),
            Fits = Fit.Height,
        };
        ScrollRect scroll = d.In(shelf).At(Side.All).Scroll(k[shelf], grid);
        string[] icons = ["coin", "diamond", "oil", "certificate", "invest", "gift", "key"];
        for (int i = 0; i < 30; i++)
            k.In(scroll).Goods(new Rect(0, 0, 124, 140), icons[i % icons.Length], $"+{i + 1}");
        Line cards = d.At(Side.Bottom).Line(r.MidX, r.Bottom - 135, 20);
        for (int i = 0; i < 4; i++)
        {
            // Falling orders, 0 to -3, rank the earlier card higher; this shows once the negative
            // spacing makes the cards overlap.
            Card card = k.In(cards).Card(new Rect(0, 0, 170, 170), Rarity(i + 1)).With(it => it.SortingOrder = -i);
            // 85 is the middle of the card's 170, so the icon and the rank are stacked about its
            // centre.
            Kit column = k.In(k.In(card).Line(85, 85, 6, down: true));
            column.Icon(icons[i], 0, 0, 90);
            column.Rank(0, 0, i + 1, 36);
        }
        k.Root.Add(
            new Gallery.Stand(stand =>
                stand
                    .Animate()
                    .Append(
                        3,
                        share =>
                        {
                            // The dialog shrinks from 1200 by 860 to 800 by 700.
                            dialog.Extent = Vector2.Lerp(r.Size, new Vector2(800, 700), share);
                            // Read after the dialog has its new extent, so that the grid is not
                            // handed a width taken before this step. The grid needs it to work out
                            // its columns anew.
                            grid.Width = scroll.Width;
                            // At -90 a card of 170 begins 80 after the one before it.
                            cards.Spacing = float.Lerp(20, -90, share);
                        },
                        Ease.InOutSine
                    )
                    .Loop(Looping.BackAndForth)
            )
        );
        return k.Root;
    }

    /// <summary>
    /// A thousand numbered guests from twelve names. Row makes the blank rows, and the render
    /// callback fills a row in for the index it is given.
    /// </summary>
    [Template(Label = Gallery.Label)]
    public static Box ThousandRows(Catalogue from)
    {
        var k = new Kit(from);
        var r = new Rect(460, 110, 1000, 900);
        k = k.In(k.Dialog(r, "1,000 rows", Blue));
        Plate shelf = k.Shelf(Rect.Between(r.Left + 36, r.Top + 90, r.Right - 60, r.Bottom - 36));
        ScrollView list = k.In(shelf).List(k[shelf], 850, 96, 14, Row).Named("list");
        k.ScrollMark(Rect.Between(r.Right - 44, r.Top + 100, r.Right - 30, r.Bottom - 46), list);
        string[] guests = [.. Cast.Names.Take(12)];
        // Sets the portrait, tone and title, which are what differs between rows, since Row leaves
        // them without a guest. Index 12 starts the names again and gives "13." with the first
        // name and Rarity(2).
        list.onItemRender = (index, item) =>
        {
            var row = (GuestRow)item;
            string who = guests[index % guests.Length];
            row.Portrait.Shows = "@" + who;
            row.Portrait.Tone = Rarity(index % 5);
            row.Title.Text = $"{index + 1}. {who}";
        };
        // Set after the callback, so that the rows asked for by this count can be filled.
        list.numItems = 1000;
        return k.Root;

        static GuestRow Row(Kit k)
        {
            // Places in here count from the row's own corner, within the 850 by 96 given to List.
            // The title may reach 632, which leaves 28 before the button at 660.
            k.Row(k.Screen);
            k.Button(new Rect(660, 12, 176, 72), "Invite", Green);
            return new GuestRow
            {
                Portrait = k.Portrait(new Rect(14, 10, 76, 76), null, Blue),
                Title = k.Write("", 112, 48, 32, Ink, maxWidth: 520),
                Children = [k.Root],
            };
        }
    }

    /// <summary>One template, as it is and turned over.</summary>
    [Template(Label = Gallery.Label)]
    public static Box RightToLeft(Catalogue from)
    {
        var k = new Kit(from);
        Upgrade(
            k,
            new Rect(90, 200, 820, 700),
            "Buffet",
            "Walking speed",
            "Upgrade",
            "Raise the buffet to level 15 before the next voyage."
        );
        // The languages are set on the labels of the finished dialog, then the reading direction
        // on the dialog itself. Upgrade knows of neither, so both dialogs come from the same code.
        Upgrade(k, new Rect(1010, 200, 820, 700), "البوفيه", "سرعة المشي", "ترقية", "ارفع مستوى البوفيه إلى 15 قبل الرحلة القادمة")
            .With(dialog => dialog.All<Label>().ForEach(label => label.Language = SystemLanguageExtend.Arabic))
            .Reading = Reading.RightToLeft;
        return k.Root;
    }

    /// <summary>
    /// Places the parts from the edges of r, as for reading from left to right, so that two calls
    /// differ in their place and words only. The dialog is returned for the caller to turn over.
    /// </summary>
    private static Dialog Upgrade(Kit k, Rect r, string title, string speed, string upgrade, string sentence)
    {
        Dialog dialog = k.Dialog(r, title, Blue);
        k = k.In(dialog);
        k.Portrait(new Rect(r.Left + 50, r.Top + 100, 160, 160), "Cook", Green);
        k.Paragraph(sentence, r.Left + 240, r.Top + 130, 520, 30, Ink);
        k.Stars(r.Left + 340, r.Top + 232, 2, 5, 38);
        // 0.73 is 11/15 rounded, so the bar agrees with its text.
        k.Bar(new Rect(r.Left + 50, r.Top + 300, 720, 40), 0.73f, Green, "11/15");
        k.Change(new Rect(r.Left + 50, r.Top + 380, 720, 84), "shoe", speed, "120%", "140%");
        k.Back(r.Left + 104, r.Bottom - 110);
        k.Toggle(r.Left + 260, r.Bottom - 110, true);
        k.Price(new Rect(r.Right - 370, r.Bottom - 170, 320, 120), upgrade, "coin", "24.6K", Yellow);
        return dialog;
    }

    /// <summary>
    /// Keeps the two parts that change with the index within reach, so the render callback need not
    /// search the row for them.
    /// </summary>
    private sealed class GuestRow : Box
    {
        public required Framed Portrait { get; init; }
        public required Label Title { get; init; }
    }
}
