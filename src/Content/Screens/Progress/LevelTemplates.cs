/*
 * Builds three full-screen celebrations and the recipes for three ship pictures. The panels share
 * a frame: a Celebrate backdrop that is also a button, a ribbon from Title, a line to continue and
 * sparks, with the prize in between. Parts that move on their own get their own groups, and what
 * is to appear later is made Hidden or comes from a factory. HullPictures stands apart, as it
 * yields names with recipes and no widgets.
 */
using static Marivos.Engine.Theme;

namespace Marivos.Content;

/// <summary>Feasts for a new level, a new feature and a grown ship.</summary>
public static class LevelTemplates
{
    private const string GoOn = "$Upgrade_text_continue";
    private const string New = "$Main_des_unlock";

    [Screen]
    public static LevelUpdatePanel LevelUpdatePanel(Catalogue from)
    {
        var k = new Kit(from);
        Button backdrop = k.Celebrate(430).Named("continueBtn");
        Sparks sparks = k.Sparks(960, 420, 620, 22);
        // With radius 0 these groups are mere points, so scaling them makes the stars and the
        // level grow out of the middle of the screen.
        Box stars = k.Group(Rect.Disc(960, 440, 0));
        Box level = k.Group(Rect.Disc(960, 420, 0));
        k.In(stars).Icon("star", 704, 460, 150, turn: -18).Bobs(14);
        k.In(stars).Icon("star", 1216, 460, 150, turn: 18).Bobs(14);
        // Breathes goes to an inner group, so that its swelling and what the panel does to
        // levelCon don't act on the same box.
        Kit badge = k.In(k.In(level).Group().Breathes(1.04f));
        badge.Icon("star", 960, 402, 430).Shines = true;
        // The place of a single card, 192 wide around 960. The cards below are all made on this
        // spot, so the panel has to choose which to show and spread them along the row.
        var place = new Rect(864, 668, 192, 240);
        Box row = k.Group(place);
        return new LevelUpdatePanel
        {
            Children = [k.Root],
            bgImg = backdrop,
            allConCanvasGroup = k.Root,
            continueText = k.Continue(GoOn, 996),
            titleCanvasGroup = Title(k, 126, "$Upgrade_title_upgrade"),
            Sparks = sparks,
            starCon = stars,
            levelCon = level,
            lvText = badge.Write("", 960, 426, 150, White, Align.Center, contour: Yellow.Contour),
            unlockItemCon = row,
            unlockSignDay = Card("calendar", "$Turntable_des_signin", New, Red),
            unlockTrunTable = Card("wheel", "$Turntable_des_turntable", New, Purple),
            unlockPortDevelopItem = Card("map", "$Main_button_ports", New, Yellow),
            unlockBuildItem = Card("toolbox", "$Upgrade_title_build", New, Green),
            unlockPortItem = Card("anchor", "$Upgrade_title_port", New, Blue),
            unlockCapacityItem = Card("guests", "$Main_des_passenger", "", Purple),
            unlockStaminaItem = Card("oil", "$Shop_des_fuel", "", Yellow),
            unlockCertificateItem = Card("certificate", "$Main_des_certificate", "", Red),
            UnlockInvest = Card("invest", "$Port_button_invest", "", Blue),
        };

        // Anchored to the left side of row, so that a wider row doesn't shift the cards within it.
        // The title may take two lines, for which a height of 56 leaves 28 each.
        Goods Card(string icon, string name, string amount, Tone tone) =>
            k.In(row)
                .At(Side.Left)
                .ShiningPrize(place, icon, name, amount, tone)
                .With(card =>
                {
                    card.Title.MaxLines = 2;
                    card.Title.MaxHeight = 56;
                    card.Title.Leading = 1;
                });
    }

    [Screen]
    public static UnLockNewSystemPanel UnLockNewSystemPanel(Catalogue from)
    {
        var screen = new Kit(from);
        // Becomes allConCanvasGroup with the backdrop, title and sparks in it. The prize hangs in
        // screen instead, so it lies over the feast and can stay when the feast fades.
        Box feast = screen.Group();
        Kit k = screen.In(feast);
        Button backdrop = k.Celebrate(530, confetti: false, light: Hex(0xB69CFF, 0.9f)).Named("continueBtn");
        var r = new Rect(730, 270, 460, 530);
        // A point at 960, 501, which is 34 above the middle of the card and the centre of the
        // logo, so scaling the item goes out from the logo.
        Box item = screen.Group(Rect.Disc(r.MidX, r.MidY - 34, 0));
        Plate card = screen.In(item).Treasure(r, Purple);
        return new UnLockNewSystemPanel
        {
            Children = [screen.Root],
            bgImg = backdrop,
            allConCanvasGroup = feast,
            continueText = k.Continue(GoOn, 920),
            titleCanvasGroup = Title(k, 150, "$Upgrade_title_system"),
            Sparks = k.Sparks(960, 520, 620, 20),
            UnLockSystemItem = item,
            UnLockSystemItemBg = card,
            LogoItem = screen.In(item).Icon(null, r.MidX, r.MidY - 34, 350).Breathes(1.05f),
            NameText = k.In(card)
                .Write("", r.MidX, r.Bottom - 62, 58, White, Align.Center, contour: Purple.Contour, maxWidth: r.Width - 40),
        };
    }

    [Screen]
    public static ShipBodyLevelUpPanel ShipBodyLevelUpPanel(Catalogue from)
    {
        var k = new Kit(from);
        Button backdrop = k.Celebrate(470, confetti: false, light: Hex(0x8FE3FF, 0.5f)).Named("bgBtn");
        Rect window = new(330, 214, 1260, 510);
        Rect bar = new(440, 866, 960, 40);
        // Centred 10 past the right end of the bar, at 1410, so that the disc covers where the bar
        // stops.
        Rect goal = Rect.Disc(bar.Right + 10, bar.MidY, 62);
        Kit view = k.In(k.Treasure(window, Blue).Enters(Entrance.Pop));
        // The clip leaves a rim of 13, so neither the streaks nor the hull can spill over the
        // frame.
        view = view.In(view.Clip(window.Inset(13)));
        // Scatters the streaks without a random source, so the picture is the same each time. The
        // fraction of i × 0.618 gives the x: i = 2 gives 0.236, so 400 + 264 = 664, and i = 3
        // gives 0.854, so 1356. Rows go down by 33 from 258 to 687, inside the clip, and widths
        // repeat as 60, 86, 112.
        for (int i = 0; i < 14; i++)
            view.Round(
                    Rect.Around(window.Left + 70 + i * 0.618f % 1 * 1120, window.Top + 44 + i * 33, 60 + i % 3 * 26, 7),
                    3.5f,
                    White.Fade(0.45f)
                )
                .Bobs(8);
        // Both hulls go in here, so that they rock as one.
        Kit afloat = view.In(view.Group().Bobs(10));
        Box bottom = k.Group().Enters(Entrance.Fade);
        Kit b = k.In(bottom);
        Bar progress = b.Bar(bar, 0, Yellow, paper: false);
        Plate next = b.Block(goal, Blue, 62);
        // Lies on the same disc as next but hangs outside bottom, so it can appear over next and
        // isn't touched by what is done to bottomCanvasGroup.
        Plate reached = k.Block(goal, Yellow, 62).Hidden();
        k.In(reached).Icon("star", goal.MidX, goal.MidY - 2, 90);
        // bodyAfterImg is made after bodyImg and covers it once shown. blueStarObj detaches its
        // star because Glyph hangs it in the root of the new Kit, and the receiver has to put it
        // elsewhere; yellowStarObj makes a bare Icon that has no parent to leave.
        return new ShipBodyLevelUpPanel
        {
            Children = [k.Root],
            bgImg = backdrop,
            allConCanvasGroup = k.Root,
            continueText = k.Continue(GoOn, 1004),
            titleCanvasGroup = Title(k, 120, "$Upgrade_title_upgrade"),
            Confetti = k.In(backdrop).Confetti(),
            bottomCanvasGroup = bottom,
            progressBar = progress,
            bodyImg = Hull(),
            bodyAfterImg = Hull().Hidden(),
            starCon = b.Group(bar),
            blueIcon = next,
            yellowIcon = reached,
            NextHull = k.In(next).Icon(null, goal.MidX, goal.MidY - 2, 100),
            textEffectLight = b.Glow(960, 794, 80, Gold.Glowing).Hidden(),
            lvText = b.Write("", 960, 794, 40, White, Align.Center, contour: Feast, maxWidth: 1200),
            yellowCircle = k.Arc(960, 540, 80, 10, Gold).Hidden(),
            starSk = k.Sparks(960, 540, 170),
            blueStarObj = () => new Kit(from).Glyph("star", 0, 0, 62, Blue.Light, Blue.Contour).With(star => star.Detach()),
            yellowStarObj = () => new Icon { Shows = "star", Extent = new(84) },
        };

        // One frame for both hulls, 26 inside the window, so that one can take the other's place
        // without a jump.
        Icon Hull() => afloat.Put(new Icon(), window.Inset(26));
    }

    /// <summary>The three hulls, from the same models as the liner in port, but seen more from the side.</summary>
    [Template]
    public static IEnumerable<(string, Recipe)> HullPictures()
    {
        // Measured from the deck, because With already lifts the houses by DeckHeight. The café
        // thus ends up at DeckHeight + Storey + Liner.Roof above the base of the hull.
        const float Roof = Liner.Storey + Liner.Roof;
        // Shared by the three recipes, which differ in their houses: a low house with café and
        // wheelhouse, a low house with an upper house, and Crowned.
        var liner = new Liner(Livery.Classic);
        yield return (
            "pic_hull_1",
            With(model => model.With(0, 0, 0, liner.LowHouse).With(0, Roof, 0, liner.RoofCafe).With(0, Roof, 0, liner.Wheelhouse))
        );
        yield return ("pic_hull_2", With(model => model.With(0, 0, 0, liner.LowHouse).With(0, Roof, 0, liner.UpperHouse)));
        yield return ("pic_hull_3", With(liner.Crowned));

        // Adds the hull and the foredeck and sets one angle for the three pictures, so that the
        // ship seems to grow in place.
        Recipe With(Action<Model> houses) =>
            new ClayRecipe(
                model => model.With(0, 0, 0, liner.Hull).With(0, Liner.DeckHeight, 0, liner.Foredeck).With(0, Liner.DeckHeight, 0, houses),
                52
            )
            {
                Yaw = -36,
                Ground = false,
            };
    }

    /// <summary>
    /// Shared by the three panels at a y of 126, 150 or 120, so a change here shows in each of
    /// them.
    /// </summary>
    private static Ribbon Title(Kit k, float y, string text) => k.Ribbon(960, y, text, Red, Measures.FeastTitle, 1400);
}
