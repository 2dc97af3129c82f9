/*
 * Opens the game's dialogs, notices and feasts, one to a page. Most pages return a Gallery.Stand
 * whose action fetches an executor from the running game and calls its own Show, after putting
 * into the save or the managers whatever the dialog reads. AtLevel sets the ship's level first,
 * AwayFor the time away, and Again repeats what vanishes by itself. A few pages make the panel
 * straight from the Catalogue instead.
 */
namespace Marivos.Pages;

/// <summary>The common dialogs and the feasts, opened as the game opens them.</summary>
public static class DialogPages
{
    [Template(Label = Gallery.Label)]
    public static Node Reward(Catalogue _) =>
        new Gallery.Stand(page =>
            page.Get<GetRewardUIExecutor>()
                .Show(
                    new GetRewardInfo
                    {
                        RewardInfos =
                        [
                            new(GoodsType.coin, 50000),
                            new(GoodsType.diamond, 120),
                            new(GoodsType.Exp, 30),
                            new(GoodsType.EmployeeCertificate, 4),
                        ],
                    }
                )
        );

    /// <summary>
    /// The same executor as for the large reward; IsEveryday is what asks for the small form.
    /// </summary>
    [Template(Label = Gallery.Label)]
    public static Node RewardTip(Catalogue _) =>
        new Gallery.Stand(page =>
            page.Get<GetRewardUIExecutor>().Show(new GetRewardInfo { IsEveryday = true, RewardInfos = [new(GoodsType.coin, 207)] })
        );

    /// <summary>
    /// Differs from RewardDoubleFree only in the amount, 2400 coins against 24, so the dialog
    /// itself has to tell the two cases apart.
    /// </summary>
    [Template(Label = Gallery.Label)]
    public static Node RewardDouble(Catalogue _) =>
        new Gallery.Stand(page =>
            page.Get<GetRewardUIExecutor>()
                .Show(new GetRewardInfo { Type = GetRewardPanelType.Settlement, RewardInfos = [new(GoodsType.coin, 2400)] })
        );

    /// <summary>The voyage has earned so little that a sponsor pays for it.</summary>
    [Template(Label = Gallery.Label)]
    public static Node RewardDoubleFree(Catalogue _) =>
        new Gallery.Stand(page =>
            page.Get<GetRewardUIExecutor>()
                .Show(new GetRewardInfo { Type = GetRewardPanelType.Settlement, RewardInfos = [new(GoodsType.coin, 24)] })
        );

    [Template(Label = Gallery.Label)]
    public static Node FlyingCoins(Catalogue from)
    {
        var k = new Kit(from);
        MoneyBtn purse = k.Balances(k.Width - Measures.Edge).MoneyBtn();
        k.Root.Add(
            new Gallery.Stand(page =>
            {
                // The purse is set up before the first coins fly, a tenth of a second later.
                purse.Init();
                // One round lasts two seconds: 0.1 before the coins start and 1.9 for them to fly
                // home from the middle of the page.
                page.Animate()
                    .Interval(0.1f)
                    .Call(() => page.Get<CoinAnimUIExecutor>().FlyHome(k.Root.WorldPlace, GoodsType.coin))
                    .Interval(1.9f)
                    .Loop();
            })
        );
        return k.Root;
    }

    [Template(Label = Gallery.Label)]
    public static Node SponsorBreak(Catalogue _) =>
        new Gallery.Stand(page =>
        {
            // The promised reward is named before the break is started, so that the break has it
            // to show.
            page.Get<SponsorBreakExecutor>().Promise("coin", "+38.4K");
            Calvex.Instance.ShowAd(AdType.VIDEO);
        });

    /// <summary>
    /// Again shows the toast at once and then every 5.5 seconds, since it goes away without a tap.
    /// </summary>
    [Template(Label = Gallery.Label)]
    public static Node Toast(Catalogue _) => Again(page => page.Get<ToastUIExecutor>().Say(R.Strings.Main_des_people));

    [Template(Label = Gallery.Label)]
    public static Node Quit(Catalogue _) => new Gallery.Stand(page => page.Get<GameQuitUIExecutor>().Show());

    [Template(Label = Gallery.Label)]
    public static Node Restart(Catalogue _) => new Gallery.Stand(page => page.Get<RestartPanelExecutor>().ShowDeleted());

    [Template(Label = Gallery.Label)]
    public static Node StartAnew(Catalogue _) => new Gallery.Stand(page => page.Get<ClearAllDataExecutor>().Show());

    [Template(Label = Gallery.Label)]
    public static Node SaveWentBack(Catalogue _) =>
        new Gallery.Stand(page => SaveNotice.Tell(page.Get<GameLoop>(), R.Strings.Save_des_earlier));

    /// <summary>
    /// Made straight from its template, so no save has to fail for it to be seen.
    /// </summary>
    [Template(Label = Gallery.Label)]
    public static Node SaveFails(Catalogue from) => from.Make<Box>(SaveWatch.Warning);

    /// <summary>
    /// Nothing waits on this dialog here, so its callback is empty.
    /// </summary>
    [Template(Label = Gallery.Label)]
    public static Node NetworkWait(Catalogue _) => new Gallery.Stand(page => page.Get<NetworkLoadingPanelExecutor>().Show(() => { }));

    /// <summary>All parts of the ship come with the game, so the real dialog would close at once.</summary>
    [Template(Label = Gallery.Label)]
    public static Node DownloadFailed(Catalogue from) =>
        from.Make<GPDownloadPanel>(nameof(GPDownloadPanel)).With(panel => panel.ShowStatus(AssetDownloadStatus.NotStarted, false));

    [Template(Label = Gallery.Label)]
    public static Node ShortOfOil(Catalogue _) => new Gallery.Stand(page => page.Get<AllNotEnoughUIExecutor>().Show(GoodsType.Oil, 37));

    /// <summary>
    /// The level is left as it is in the save, so that the Daily tab is seen on a ship that has not
    /// been raised for it.
    /// </summary>
    [Template(Label = Gallery.Label)]
    public static Node MissionsBeforeDaily(Catalogue _) =>
        new Gallery.Stand(page =>
        {
            // The missions are launched before the panel is shown, in this and the other mission
            // pages, because the panel lists what the manager holds.
            page.Get<MissionManager>().Launch();
            // Show has to come before the tab is chosen, as the next step takes the panel from the
            // executor and would fail if there were none.
            page.Get<MissionUIExecutor>().Show();
            ((MissionPanel)page.Get<MissionUIExecutor>().GetPanel()!).SetPanelInfo(true, MissionItemType.Daily);
        });

    [Template(Label = Gallery.Label)]
    public static Node Curtain(Catalogue _) => Again(page => page.Get<CutSenceExecutor>().Wipe(null));

    /// <summary>
    /// Coins are given as a BigNum, while oil and certificates are passed as plain numbers.
    /// </summary>
    [Template(Label = Gallery.Label)]
    public static Node ShortOfCoins(Catalogue _) =>
        new Gallery.Stand(page => page.Get<AllNotEnoughUIExecutor>().Show(GoodsType.coin, new BigNum(2680)));

    [Template(Label = Gallery.Label)]
    public static Node ShortOfCertificates(Catalogue _) =>
        AtLevel(9, page => page.Get<AllNotEnoughUIExecutor>().Show(GoodsType.EmployeeCertificate, 4));

    [Template(Label = Gallery.Label)]
    public static Node ShortOfDiamonds(Catalogue _) => new Gallery.Stand(page => page.Get<NotEnoughDiamondExecutor>().Show());

    /// <summary>
    /// Two hours and 14 minutes, a common absence.
    /// </summary>
    [Template(Label = Gallery.Label)]
    public static Node WhileAway(Catalogue _) => AwayFor(TimeSpan.FromMinutes(134));

    /// <summary>
    /// 999 hours are 41 days and 15 hours, which tests how the dialog copes with a long span.
    /// </summary>
    [Template(Label = Gallery.Label)]
    public static Node WhileAwayForWeeks(Catalogue _) => AwayFor(TimeSpan.FromHours(999));

    [Template(Label = Gallery.Label)]
    public static Node MissionsAllDone(Catalogue _) =>
        AtLevel(
            50,
            page =>
            {
                // Each mission still open at level 50 is marked complete in the save before the
                // manager is launched, so it starts with none of them left and the Main tab can
                // show its empty state.
                foreach (MissionConfig mission in page.Get<AssetsManager>().GetMissionConfigsWithNotComplete(50))
                    page.Get<MarivosSaveModel>().MissionSaveData.CompleteIds[mission.Id] = 1;
                page.Get<MissionManager>().Launch();
                page.Get<MissionUIExecutor>().Show();
                ((MissionPanel)page.Get<MissionUIExecutor>().GetPanel()!).SetPanelInfo(true, MissionItemType.Main);
            }
        );

    [Template(Label = Gallery.Label)]
    public static Node Missions(Catalogue _) =>
        AtLevel(
            6,
            page =>
            {
                MissionManager missions = page.Get<MissionManager>();
                missions.Launch();
                // The list is asked for again in each round, because completing the first mission
                // changes what comes first. The loop ends after 24 missions, or sooner when the
                // list is empty and the pattern no longer matches.
                for (int done = 0; done < 24 && missions.GetMissionItems(MissionItemType.Main) is [var first, ..]; done++)
                    missions.MissionComplete(first);
                page.Get<MissionUIExecutor>().Show();
            }
        );

    [Template(Label = Gallery.Label)]
    public static Node LevelUp(Catalogue _) => AtLevel(5, page => page.Get<LevelUpdateUIExecutor>().Show());

    /// <summary>
    /// The level info is made by hand with a single unlock set, so the dialog has just the
    /// turntable to announce and no level has to be reached.
    /// </summary>
    [Template(Label = Gallery.Label)]
    public static Node NewFeature(Catalogue _) =>
        new Gallery.Stand(page => page.Get<UnLockNewSystemPanelExecutor>().Show(new MarivosLvInfo { TurntableUnlock = true }));

    /// <summary>
    /// The same call as in NewHull; only the level, 7 here and 10 there, decides what the dialog
    /// shows.
    /// </summary>
    [Template(Label = Gallery.Label)]
    public static Node LinerGrows(Catalogue _) => AtLevel(7, page => page.Get<ShipBodyLevelUpUIExecutor>().Show());

    [Template(Label = Gallery.Label)]
    public static Node NewHull(Catalogue _) => AtLevel(10, page => page.Get<ShipBodyLevelUpUIExecutor>().Show());

    /// <summary>For what passes by itself.</summary>
    private static Gallery.Stand Again(Action<Node> show) => new(page => page.Animate().Call(() => show(page)).Interval(5.5f).Loop());

    /// <summary>
    /// The level is written inside the stand, just before the dialog opens, so that the dialog
    /// reads the new one.
    /// </summary>
    private static Gallery.Stand AtLevel(int level, Action<Node> show) =>
        new(page =>
        {
            page.Get<MarivosSaveModel>().PropertySaveData.Lv = level;
            show(page);
        });

    private static Gallery.Stand AwayFor(TimeSpan away) =>
        new(page =>
        {
            // The span is handed over in seconds: 134 minutes become 8040.
            page.Get<UserManager>().OfflineSeconds = (float)away.TotalSeconds;
            OfflineRevenueInfo first = page.Get<SailingManager>().QueryOfflineRevenue(OfflineRoleType.VisitorName_400046);
            // One guest's entry is filled by hand, with the same coins and two hours however long
            // the absence is, and before Show so that the dialog opens with it.
            first.Coin = 12400;
            first.TimeSpan = TimeSpan.FromHours(2);
            first.ShowRedDot = true;
            page.Get<OfflineRewardUIExecutor>().Show();
        });
}
