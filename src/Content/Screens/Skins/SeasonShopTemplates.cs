/*
 * Builds the four seasonal offers, which share one sheet. Each public method makes its own kit,
 * dims the screen and then calls Sheet with its livery, so the sheet lies above the dimmer. Sheet
 * asks Season for the colours, view, air and trim, and returns a SeasonSheet, which the panel
 * takes as its TweenTarget. Row makes the plates that list what the livery brings.
 */
using static Marivos.Engine.Theme;

namespace Marivos.Content;

/// <summary>One layout in four moods: the liner fills the view, and what it brings stands at the right.</summary>
public static class SeasonShopTemplates
{
    private const float RowWidth = 460;

    private static readonly Rect View = Rect.Around(Measures.Width / 2, Measures.Height / 2, 1500, 900);

    [Template]
    public static ChristmasShopPanel ChristmasShopPanel(Catalogue from)
    {
        var k = new Kit(from);
        return new ChristmasShopPanel
        {
            Children = [k.Root],
            bgImg = k.Dim(),
            TweenTarget = Sheet(k, MarivosSkinType.Xmas),
        };
    }

    [Template]
    public static FrogShopPanel FrogShopPanel(Catalogue from)
    {
        var k = new Kit(from);
        return new FrogShopPanel
        {
            Children = [k.Root],
            bgImg = k.Dim(),
            TweenTarget = Sheet(k, MarivosSkinType.Frog),
        };
    }

    [Template]
    public static HallowmasShopPanel HallowmasShopPanel(Catalogue from)
    {
        var k = new Kit(from);
        return new HallowmasShopPanel
        {
            Children = [k.Root],
            bgImg = k.Dim(),
            TweenTarget = Sheet(k, MarivosSkinType.Hallowmas),
        };
    }

    [Template]
    public static SkinShopPanel SkinShopPanel(Catalogue from)
    {
        var k = new Kit(from);
        Button dimmer = k.Dim();
        // Kept in a variable because the seal below is put inside the sheet and so belongs to it.
        SeasonSheet sheet = Sheet(k, MarivosSkinType.BreakIce);
        return new SkinShopPanel
        {
            Children = [k.Root],
            bgImg = dimmer,
            TweenTarget = sheet,
            img_christmas_countdown_big = k.In(sheet).Seal(View.Right - 150, View.Top + 250, 86, "", Red, "$Hull_des_consume"),
        };
    }

    /// <summary>
    /// Needs a season with two trims, since it reads Trim[0] and Trim[1]; summer and dry dock have
    /// none and would fail here. The order of drawing is the depth: view, ship, drifting air, then
    /// the trim in front.
    /// </summary>
    private static SeasonSheet Sheet(Kit screen, MarivosSkinType livery)
    {
        var season = Season.Of(livery);
        Box group = screen.Group(View);
        Kit k = screen.In(group);
        season.PaintView(k, View);
        Icon ship = WardrobeTemplates.Afloat(k, View.Left + 500, View.MidY + 110, 910);
        season.FillAir(k, View, 56);
        k.Icon(season.Trim[0], View.Left + 60, View.Bottom - 70, 220, turn: -10).Bobs();
        k.Icon(season.Trim[1], View.Left + 232, View.Bottom - 40, 150, turn: 10).Bobs();
        var pay = new Rect(View.Right - RowWidth - 50, View.Bottom - 184, RowWidth, 132);
        // The line is anchored at its lower end, 40 above the button, so more rows push upwards
        // and never onto the button.
        Kit rows = k.In(k.Line(pay.MidX, pay.Top - 40, 18, down: true, from: Side.Bottom));
        Box guest = Row(rows, "$Hull_des_guest").Hidden();
        // Has no note, so its figure is written at 72, near the middle of the 140, while rows with
        // a note at 38 have theirs at 92.
        Box oil = Row(rows, null);
        Box diamonds = Row(rows, "$Hull_des_ontop");
        k.In(oil).Icon("oil", 76, 70, 104);
        return screen.Become(
            group,
            new SeasonSheet
            {
                shipImg = ship,
                staminaDeratePerText = k.In(oil).Write("", 148, 72, 50, Good, maxWidth: RowWidth - 170),
                diamondTran = k.In(diamonds).Icon("diamond", 76, 70, 104),
                diamondText = k.In(diamonds).Write("", 148, 92, 54, Good),
                GuestRow = guest,
                HeadImg = k.In(guest).Portrait(Rect.Disc(76, 70, 54), null, season.Tone, round: true),
                RoleNameText = k.In(guest).Write("", 148, 92, 44, Ink, maxWidth: RowWidth - 170).Named("companion"),
                payBtn = k.Offer(pay).With(button => button.Glints = true),
                Title = k.Ribbon(View.MidX, View.Top + 10, "", season.Tone, Measures.FeastTitle),
                closeBtn = k.Close(View.Right - 18, View.Top + 18),
            }
        );
    }

    private static Plate Row(Kit rows, string? note)
    {
        Plate row = rows.Row(new Rect(0, 0, RowWidth, 140));
        if (note != null)
            rows.In(row).Write(note, 148, 38, 29, InkSoft, face: Face.Body, maxWidth: RowWidth - 170);
        return row;
    }
}
