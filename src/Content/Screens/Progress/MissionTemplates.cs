/*
 * Builds the mission screen: a sideways scrolling list, two tabs, balances, the cards shown for
 * empty lists and the finale. MissionPanel draws the fixed parts through one Kit and hands them to
 * the panel by name. Mission cards are not drawn here at once: the panel gets a function that runs
 * Card, which makes a new card with a Kit of its own and fills its reward line through Pay. Finale
 * and Nothing return groups that start hidden, so nothing of them is seen until the panel shows
 * it.
 */
using static Marivos.Engine.Theme;

namespace Marivos.Content;

/// <summary>What there is to do, and what it pays.</summary>
public static class MissionTemplates
{
    [Screen]
    public static MissionPanel MissionPanel(Catalogue from)
    {
        var k = new Kit(from);
        var tabs = new ToggleGroup();
        Button mask = k.Dim();
        // Scrolls sideways because of down: false. The panel below casts the list's content to
        // Line, so a list laid out in another way would fail at that cast.
        ScrollRectPro list = k.At(Side.Wide).Scroll(new Rect(0, 154, 1920, 800), 36, down: false, new Padding(30));
        k.ScrollMark(new Rect(760, 980, 400, 14), list);
        Box finale = Finale(k);
        Kit left = k.At(Side.TopLeft);
        Kit right = k.At(Side.TopRight);
        left.Group(new Rect(30, 24, 678, 92)).CatchesTaps = true; // who misses a tab by a hair does not want to leave

        // A reward is still in the air when the list comes back, so its counters stand just where the main screen has them.
        Line purse = k.BalanceLine(k.Width - Measures.BalancesEdge - Kit.RoomForPlus);
        // The line begins RoomForPlus further from the edge, and the balances stand the same
        // amount further apart, so each has space for its plus button. Change both together.
        purse.Spacing += Kit.RoomForPlus;
        Card allDone = Nothing(k, out _, "trophy", "$Task_des_completed", "$Task_text_nothing", foot: 120);
        // Measured from the finished card, so the card must be built first. With foot 120 it spans
        // 220 to 840, which puts this button from 700 to 796 and centres it at 960, as the card
        // is.
        var more = new Rect(780, k[allDone].Bottom - 140, 360, 96);
        return new MissionPanel
        {
            Children = [k.Root],
            maskBtn = mask,
            scrollView = list,
            _horizontalLayout = (Line)list.content,
            missionItem = () => Card(from),
            mainMissionBtn = left.SideTab(new Rect(30, 24, 330, 92), "$Task_button_principalline", "compass", tabs, true)
                .Named("mainMissionBtn"),
            dailyMissionBtn = left.SideTab(new Rect(378, 24, 330, 92), "$Task_button_daily", "calendar", tabs).Named("dailyMissionBtn"),
            closeBtn = right.Close(k.Width - 63, Measures.TopLine),
            pauseView = k.At(Side.Top).GamePauseView(1000, Measures.TopLine),
            diamondBtn = k.In(purse).DiamondBtn(),
            moneyBtn = k.In(purse).MoneyBtn(),
            Task_des_refresh = k.Write("$Task_des_refresh", 960, 1032, 28, Pale, Align.Center, contour: Night, maxWidth: 1200),
            mainNoMissionItem = allDone,
            Finale = finale,
            moreGameBtn = k.In(allDone).Button(more, "$Setting_button_game", Yellow).Named("moreGameBtn"),
            dailyNoMissionItem = Nothing(k, out _, "parasol", "$Task_des_completed2", "$Task_des_refresh"),
            DailyComesLater = Nothing(k, out Label opening, "calendar", "", "$Task_des_refresh"),
            DailyOpening = opening,
        };
    }

    /// <summary>
    /// Each call gives a separate card, measured from its own corner at 0, 0 and not from the
    /// screen. Texts, picture and bar start empty and are reached later through the properties set
    /// here, while Extent tells the list how much room one card takes.
    /// </summary>
    private static MissionItem Card(Catalogue from)
    {
        Rect r = new(0, 0, 464, 740);
        Rect head = new(18, 18, 428, 212);
        Rect foot = new(50, 590, 364, 110);
        var k = new Kit(from, r);
        Card body = k.Card(r);
        Plate stage = k.Stage(head, Blue);
        // All four reward cells go into this one line. At 102 wide they take 408 of the card's
        // 464, so a fifth would not fit.
        Kit pays = k.In(k.Line(r.MidX, 481, 8));
        return new MissionItem
        {
            Extent = r.Size,
            Children = [k.Root],
            CatchesTaps = true,
            TapMargin = 48, // who hits the gap between two cards does not want to leave
            Body = body,
            ItemBgImage = stage,
            missionIcon = k.In(stage).Show(null, head.MidX, head.MidY + 8, 180),
            tagBg = k.Badge(head.Left + 10, head.Top + 4, "", Blue, 27, Align.Left, 300),
            timeBg = k.Badge(head.Right - 10, head.Bottom - 8, "", Purple, 27, Align.Right),
            titleText = k.Paragraph("", Rect.Around(r.MidX, 292, 412, 96), 31, Ink),
            missionSlider = k.Bar(new Rect(26, 346, 412, 40), 0, Green),
            countDownIcon = k.Icon("clock", 42, 365, 56),
            rewardItems = [.. Enumerable.Range(0, 4).Select(_ => Pay(pays))],
            ItemBtn = k.Button(foot, "$Task_button_go", Green, "gift").Named("ItemBtn"),
            tips = k.Dot(foot.Right - 8, foot.Top + 6),
        };
    }

    private static MissionRewardItem Pay(Kit k)
    {
        var r = new Rect(0, 0, 102, 130);
        Box group = k.Group(r);
        return k.Become(group, new MissionRewardItem { View = k.In(group).Goods(r, null, "") });
    }

    /// <summary>The end of the ship's story: the grown liner in the sun, and thanks.</summary>
    private static Box Finale(Kit screen)
    {
        var r = new Rect(380, 200, 1160, 790);
        // The picture runs from 298 to 784 inside a dialog that ends at 990. The thanks below it
        // start 36 under the picture and stop 44 above the dialog's edge, so a taller picture
        // shortens the text.
        var view = new Rect(r.Left + 44, r.Top + 98, r.Width - 88, 486);
        Box group = screen.Group().Hidden().Enters(Entrance.Fade);
        Kit feast = screen.In(group);
        feast.Rays(r.MidX, r.MidY, 1000, Hex(0xFFB84A, 0.55f), 18);
        feast.Confetti();
        Kit k = feast.In(feast.Dialog(r, "$Task_title_finale", Red, close: false));
        Season.Of(MarivosSkinType.Original).PaintView(k, view);
        // What is drawn through sea is cut at the picture's edge, so rays, ship and captain cannot
        // spill over the dialog. The trophy goes through k instead: half its size is 95 but it
        // stands only 84 from the right edge, and the clip would shave it.
        Kit sea = k.In(k.Clip(view.Inset(4)));
        sea.Rays(view.MidX, view.MidY, 560, Hex(0xFFF3C0, 0.4f));
        WardrobeTemplates.Afloat(sea, view.MidX + 40, view.MidY - 6, 720).Shows = "skin_default_preview";
        sea.Figure("Captain", view, 300, view.Left + 112);
        k.Icon("trophy", view.Right - 84, view.Bottom - 62, 190, turn: 8).Bobs();
        k.Paragraph("$Task_des_finale", Rect.Between(view.Left + 40, view.Bottom + 36, view.Right - 40, r.Bottom - 44), 38, Ink);
        return group;
    }

    /// <summary>
    /// The foot is free room under the text for a button. Half of it is added above and half below,
    /// so the card stays centred at 530: 280 to 780 without a foot, 220 to 840 with 120. The
    /// heading is handed out for callers that pass an empty title and fill it later.
    /// </summary>
    private static Card Nothing(Kit k, out Label heading, string icon, string title, string text, float foot = 0)
    {
        var r = new Rect(560, 280 - foot / 2, 800, 500 + foot);
        Card card = k.Card(r).Hidden().Enters(Entrance.Pop);
        k = k.In(card);
        k.Icon(icon, r.MidX, r.Top + 170, 240).Bobs();
        heading = k.Write(title, r.MidX, r.Top + 338, 48, Ink, Align.Center, maxWidth: r.Width - 80);
        k.Paragraph(text, Rect.Around(r.MidX, r.Top + 420, r.Width - 160, 90), 30, InkSoft);
        return card;
    }
}
