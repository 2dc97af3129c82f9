namespace Marivos.Tests;

/// <summary>How the screens feel: each comes and goes as it should, and no tap waits for its answer.</summary>
public sealed class AnswerTests
{
    public enum Exit
    {
        AtOnce,
        Moving,
        ByItself,
    }

    /// <summary>The page of each screen, the button that ends it, and how it goes.</summary>
    public static TheoryData<string, string?, Exit> Screens =>
        new()
        {
            { "Reward", "bgBtn", Exit.Moving },
            { "RewardTip", "bgBtn", Exit.Moving },
            { "RewardDouble", "GetRewardBtn", Exit.Moving },
            { "SponsorBreak", null, Exit.ByItself },
            { "Toast", null, Exit.ByItself },
            { "Curtain", null, Exit.ByItself },
            { "Quit", "resumeBtn", Exit.AtOnce },
            { "ShortOfCoins", "closeBtn", Exit.AtOnce },
            { "ShortOfDiamonds", "closeBtn", Exit.AtOnce },
            { "SpeedUpAgain", "closeBtn", Exit.AtOnce },
            { "PurchasePack", "laterBtn", Exit.AtOnce },
            { "ShopPacks", "closeBtn", Exit.Moving },
            { "PassCard", "closeBtn", Exit.AtOnce },
            { "PassCardPurchase", "closeBtn", Exit.AtOnce },
            { "LiveryWardrobe", "closeBtn", Exit.AtOnce },
            { "LiveryShopWinter", "closeBtn", Exit.Moving },
            { "LiveryShopAurora", "closeBtn", Exit.Moving },
            { "LiveryShopHaunted", "closeBtn", Exit.Moving },
            { "LiveryShopPond", "closeBtn", Exit.Moving },
            { "LiveryBundle", "closeBtn", Exit.AtOnce },
            { "GiftLimitedTime", "closeBtn", Exit.AtOnce },
            { "GiftDaily", "closeBtn", Exit.AtOnce },
            { "GiftEndless", "closeBtn", Exit.AtOnce },
            { "GiftWelcomeBefore", "closeBtn", Exit.AtOnce },
            { "GiftChest", "closeBtn", Exit.AtOnce },
            { "GiftPiggyBank", "closeBtn", Exit.AtOnce },
            { "GiftNoBreaks", "closeBtn", Exit.AtOnce },
            { "WhileAway", "closeBtn", Exit.AtOnce },
            { "Missions", "closeBtn", Exit.AtOnce },
            { "LevelUp", "continueBtn", Exit.Moving },
            { "NewFeature", "continueBtn", Exit.Moving },
            { "LinerGrows", "bgBtn", Exit.Moving },
            { "Settings", "closeBtn", Exit.AtOnce },
            { "SettingsFeedback", "closeBtn", Exit.AtOnce },
            { "SettingsRating", "closeBtn", Exit.AtOnce },
            { "SettingsQuestions", "closeBtn", Exit.AtOnce },
            { "SettingsAboutMe", "closeBtn", Exit.AtOnce },
            { "SettingsDiamondsBack", "confirmBtn", Exit.AtOnce },
            { "UnplayedBuyOil", "closeBtn", Exit.AtOnce },
            { "UnplayedRescue", "homeBtn", Exit.AtOnce },
            { "UnplayedCommunity", "closeBtn", Exit.AtOnce },
            { "BuildingBuild", "buildingBtn", Exit.Moving },
            { "BuildingUpgrade", "backBtn", Exit.AtOnce },
            { "BuildingSpeedUp", "closeBtn", Exit.AtOnce },
            { "BuildingEngineerOffer", "closeBtn", Exit.AtOnce },
            { "BuildingNoWater", "closeBtn", Exit.AtOnce },
            { "BuildingRepair", "getBtn", Exit.AtOnce },
            { "BuildingTakings", "okBtnA", Exit.AtOnce },
            { "FloorLocked", "closeBtn", Exit.AtOnce },
            { "FloorDetail", "closeBtn", Exit.AtOnce },
            { "FloorOpened", "continueBtn", Exit.Moving },
            { "StaffInfo", "closeBtn", Exit.Moving },
            { "StaffAutomation", "closeBtn", Exit.AtOnce },
            { "NewPassengers", "continueBtn", Exit.Moving },
            { "ResidentChoose", "closeBtn", Exit.Moving },
            { "ResidentList", "closeBtn", Exit.AtOnce },
            { "LobbyManagerHire", "closeBtn", Exit.AtOnce },
            { "LobbyManagerUpgrade", "closeBtn", Exit.AtOnce },
            { "VoyageMap", "closeBtn", Exit.Moving },
            { "VoyageTank", "closeBtn", Exit.AtOnce },
            { "VoyageBefore", "closeBtn", Exit.Moving },
            { "VoyageReady", "startSailingBtn", Exit.Moving },
            { "VoyageBanner", null, Exit.ByItself },
            { "VoyageSettlement", "confirmBtn", Exit.Moving },
        };

    /// <summary>Those, the screens that have no way out, and other states with other buttons.</summary>
    public static TheoryData<string> Pages =>
        [
            .. Screens.Where(row => row.Data.Item2 != null).Select(row => row.Data.Item1),
            "MainInPort",
            "MainAtSea",
            "ShopDiamonds",
            "SpeedUpFirst",
            "GuideSpeech",
            "Restart",
            "StartAnew",
            "BackupSignIn",
            "BackupFolder",
            "BackupAccount",
            "BackupDownload",
            "BackupDelete",
            "ShortOfCertificates",
            "BuildingDecorate",
            "BuildingStyles",
            "StaffAutomationDone",
            "LobbyManagerTrial",
            "VoyageList",
            "VoyageRecruits",
            "VoyageExplain",
            "VoyageSettlementFirst",
            "VoyageBill",
            "AlbumGuests",
            "AlbumSights",
            "HarbourList",
            "HarbourBuilding",
            "HarbourRoutes",
        ];

    [Theory, MemberData(nameof(Pages))]
    public void Each_button_shows_its_press_and_begins_its_work_in_the_very_next_frame(string page)
    {
        List<string> faults = [];
        // A tap may close the screen or lead away from it: then the page is opened anew for the buttons that are left.
        for (List<string>? left = null; left is not []; )
        {
            using var screen = new WatchedPage(page);
            screen.Settle();
            left ??= [.. screen.Buttons().Select(KindOf).Distinct()];
            Assert.Contains(screen.Buttons(), button => left.Contains(KindOf(button)));
            while (screen.Buttons().Where(button => left.Contains(KindOf(button))).MinBy(Closes) is { } button)
            {
                left.Remove(KindOf(button));
                faults.AddRange(Tap(screen, button).Select(fault => $"{KindOf(button)} {fault}"));
                screen.ComeBack();
            }
        }
        Assert.True(faults is [], $"{page}: {string.Join("; ", faults)}");
    }

    [Theory]
    [InlineData("Quit", "resumeBtn")]
    [InlineData("SpeedUpAgain", "diamondBuyBtn")]
    [InlineData("PurchasePack", "confirmBtn")]
    [InlineData("WhileAway", "receiveBtn")]
    [InlineData("VoyageBefore", "NoAssuresBtn")]
    [InlineData("VoyageReady", "startSailingBtn")]
    public void Half_a_second_after_a_dialog_has_opened_its_main_button_is_heard(string page, string button)
    {
        using var screen = new WatchedPage(page);
        for (int frame = 0; frame < 30; frame++)
            screen.Step(default);
        Assert.True(screen.IsReady(screen.Buttons().Single(each => each.Name == button)));
    }

    [Theory, MemberData(nameof(Screens))]
    public void A_screen_moves_in_and_leaves_in_its_own_way(string page, string? wayOut, Exit exit)
    {
        const int Tenth = 6;
        const int Longest = 320;
        using var screen = new WatchedPage(page);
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

    private static IEnumerable<string> Tap(WatchedPage screen, Button button)
    {
        Vector2 pixel = screen.PixelOf(button)!.Value;
        // What is grey or chosen already has nothing to do, nor has the album's dimmer while no chest shows its bubble.
        bool idle =
            button is Toggle { isOn: true }
            || button is SlabButton slab && slab.Tone == Theme.Grey
            || screen.Panel is IllustratedPanel album && button == album.maskBtn;
        // What fills the window has no look of its own.
        HashSet<Drawn> own = button.Fills ? [] : [.. ((button as CoverButton)?.Face ?? button).All<Drawn>()];
        screen.Hold(new Input(pixel, false));
        if (!screen.Step(new Input(pixel, true)).Exists(own.Contains) && !button.Fills)
            yield return "does not look pressed";
        screen.Hold(new Input(pixel, true));
        (bool, int) before = screen.Elsewhere;
        if (screen.Step(new Input(pixel, false)).TrueForAll(own.Contains) && screen.Elsewhere == before && !idle)
            yield return "has no effect";
    }

    /// <summary>Of the cards of a list one stands for all.</summary>
    private static string KindOf(Button button) => $"{button.Parent!.GetType().Name}/{button.Name}";

    private static bool Closes(Button button) => button.Fills || button.Name.Contains("close", StringComparison.OrdinalIgnoreCase);
}
