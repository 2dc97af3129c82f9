namespace Marivos.Tests;

/// <summary>How the screens feel: each comes and goes as it should, and no tap waits for its answer.</summary>
public sealed class AnswerTests
{
    /// <summary>These stay, end the game, or are left by what a page doesn't have.</summary>
    private static readonly Type[] WithoutAWayOut =
    [
        typeof(MainPanel),
        typeof(LoadingPanel),
        typeof(TutorialPanel),
        typeof(RestartPanel),
        typeof(ClearAllDataPanel),
        typeof(NetworkLoadingPanel),
        typeof(GPDownloadPanel),
        typeof(SpecialSceneryPanel),
        typeof(FocusVisitorPanel),
        typeof(ClickedWavePanel),
        typeof(CoinAnimPanel),
        typeof(EmptyPanel),
        typeof(ABTestPanel),
        typeof(ModifierPanel),
        typeof(TestPanel),
    ];

    /// <summary>Their buttons change what a page doesn't show or doesn't have: values of trials, a crew, a transfer, another program.</summary>
    private static readonly string[] WithEffectsElsewhere =
    [
        "BackupUnderWay",
        "DeveloperTools",
        "DownloadFailed",
        "EventFinder",
        "GiftWelcome",
        "NetworkWait",
        "PurchaseBundle",
        "PurchaseLivery",
        "Sample",
        "SettingsChannels",
        "UnplayedFollowing",
        "UnplayedVibration",
    ];

    /// <summary>To close these declines something, or loses what was entered.</summary>
    private static readonly string[] Asking =
    [
        "BackupDelete",
        "BackupDownload",
        "BackupFirstUpload",
        "BackupFolder",
        "BackupOutOfReach",
        "BackupPreviousCopy",
        "BackupServer",
        "BackupServerRefuses",
        "BackupSignIn",
        "BackupSignOut",
        "BackupStepBack",
        "EventDetour",
        "EventGuestByAir",
        "EventLost",
        "EventSightReached",
        "EventTreasure",
        "EventTreasureTold",
        "SettingsQuestions",
        "SettingsRating",
    ];

    public static IEnumerable<TheoryDataRow<string>> Pages =>
        GalleryPages.Wanted().Where(page => !WithEffectsElsewhere.Contains(page.Data));

    [Fact]
    public void Each_screen_of_the_game_has_its_way_out_tested()
    {
        IEnumerable<Type> screens = typeof(MainPanel)
            .Assembly.GetTypes()
            .Where(type => type.IsSubclassOf(typeof(UIPanel)) && !type.IsAbstract);
        Assert.Empty(screens.Except(WithoutAWayOut).Except(Exits.Screens.Select(row => row.Data.Item1)));
    }

    [Theory, MemberData(nameof(Pages))]
    public void Each_button_shows_its_press_and_begins_its_work_in_the_very_next_frame(string page)
    {
        List<string> faults = [];
        // A tap may close the screen or lead away from it: then the page is opened anew for the buttons that are left.
        for (List<string>? left = null; left is not []; )
        {
            using var screen = new WatchedPage(page);
            // The main screen has pages of its own, and needs no trial on those of the ship beneath it.
            if (screen.Panel is null || screen.Panel is MainPanel && !page.StartsWith("Main", StringComparison.Ordinal))
                return;
            screen.Settle();
            left ??= [.. screen.Buttons().Select(KindOf).Distinct()];
            Assert.True(
                left is [] || screen.Buttons().Any(button => left.Contains(KindOf(button))),
                $"Out of reach: {string.Join(' ', left)}"
            );
            while (screen.Buttons().Where(button => left.Contains(KindOf(button))).MinBy(Closes) is { } button)
            {
                left.Remove(KindOf(button));
                faults.AddRange(Tap(screen, button).Select(fault => $"{KindOf(button)} {fault}"));
                screen.ComeBack();
            }
        }
        Assert.True(faults is [], $"{page}: {string.Join("; ", faults)}");
    }

    /// <param name="after">In seconds; a price in diamonds has to be read.</param>
    [Theory]
    [InlineData("Quit", "resumeBtn", 0.5f)]
    [InlineData("SpeedUpAgain", "diamondBuyBtn", 1.5f)]
    [InlineData("PurchasePack", "confirmBtn", 1)]
    [InlineData("WhileAway", "receiveBtn", 0.5f)]
    [InlineData("VoyageBefore", "NoAssuresBtn", 0.5f)]
    [InlineData("VoyageReady", "startSailingBtn", 0.5f)]
    public void Soon_after_a_dialog_has_opened_its_main_button_is_heard(string page, string button, float after)
    {
        using var screen = new WatchedPage(page);
        for (int frame = 0; frame <= after * 60; frame++)
            screen.Step(default);
        Assert.True(screen.IsReady(screen.Buttons().Single(each => each.Name == button)));
    }

    [Theory, MemberData(nameof(Exits.Screens), MemberType = typeof(Exits))]
    public void A_screen_moves_in_and_leaves_in_its_own_way(Type panel, string page, string? wayOut, Exit exit)
    {
        const int Tenth = 6;
        const int Longest = 320;
        using var screen = new WatchedPage(page);
        Assert.IsType(panel, screen.Panel);
        List<List<Drawn>> frames = [];
        WatchWhileShown(default, wayOut == null ? Longest : 3 * Tenth);
        if (wayOut != null)
        {
            screen.Settle();
            Vector2 pixel = screen.PixelOf(screen.Buttons().First(button => button.Name == wayOut))!.Value;
            screen.Step(default);
            HashSet<Drawn> restless = [.. Enumerable.Range(0, Tenth).SelectMany(_ => screen.Step(default))];
            Assert.True(frames.Count(moved => moved.Except(restless).Any()) >= Tenth, "It is simply there");
            screen.Hold(new Input(pixel, true));
            frames.Clear();
            WatchWhileShown(new Input(pixel, false), Longest / 2);
        }
        else
            Assert.All(frames[..Tenth], Assert.NotEmpty);
        Assert.False(screen.Panel.Shown);
        if (exit == Exit.AtOnce)
            Assert.Single(frames);
        else
            Assert.All(frames[^(Tenth + 3)..^3], Assert.NotEmpty); // in the last ones a fade has nothing left to show

        void WatchWhileShown(Input input, int atMost)
        {
            HashSet<Drawn> parts = [.. screen.Panel.All<Drawn>()];
            while (screen.Panel.Shown && frames.Count < atMost)
                frames.Add(screen.Step(input).FindAll(parts.Contains));
        }
    }

    [Theory, MemberData(nameof(Pages))]
    public void A_click_beside_a_window_closes_it_unless_it_asks_something(string page)
    {
        using var screen = new WatchedPage(page);
        screen.Settle();
        if (screen.Panel is null || screen.Beside() is not { } beside || screen.Cross() is not { } cross)
            return;
        screen.Hold(new Input(beside, true));
        screen.Hold(new Input(beside, false));
        screen.Settle();
        Assert.Equal(Asking.Contains(page), cross.Shown);
    }

    private static IEnumerable<string> Tap(WatchedPage screen, Button button)
    {
        Vector2 pixel = screen.PixelOf(button)!.Value;
        // What is grey, chosen or taken already has nothing to do, nor has the album's dimmer while no chest shows its bubble. A bubble
        // that closes takes a frame more.
        bool idle =
            button is Toggle { isOn: true } or CardButton { Chosen: true }
            || button.Parent is GiftBtnItem { GetLogo.Active: true }
            || button.Above<IllustratedProgressBarBtn>() is { Tells: true }
            || button is SlabButton slab && slab.Tone == Theme.Grey
            || screen.Panel is IllustratedPanel album && button == album.maskBtn;
        // What fills the window has no look of its own.
        HashSet<Drawn> own = button.Fills ? [] : [.. ((button as CoverButton)?.Face ?? button).All<Drawn>()];
        screen.Hold(new Input(pixel, false));
        if (!screen.Step(new Input(pixel, true)).Exists(own.Contains) && !button.Fills)
            yield return "does not look pressed";
        screen.Hold(new Input(pixel, true));
        (bool, int) before = screen.Elsewhere;
        int diamonds = screen.Diamonds;
        int price = button.Diamonds;
        if (screen.Step(new Input(pixel, false)).TrueForAll(own.Contains) && screen.Elsewhere == before && !idle)
            yield return "has no effect";
        if (screen.Diamonds < diamonds && price == 0)
            yield return "takes diamonds, and does not say so to the pointer";
    }

    /// <summary>Of the cards of a list one stands for all.</summary>
    private static string KindOf(Button button) => $"{button.Parent!.GetType().Name}/{button.Name}";

    private static bool Closes(Button button) => button.Fills || button.Name.Contains("close", StringComparison.OrdinalIgnoreCase);
}
