namespace Marivos.Pages;

/// <summary>The real main screen of a player who has come some way.</summary>
public static class MainPages
{
    [Template(Label = Gallery.Label)]
    public static Node MainInPort(Catalogue from) => Page(from, _ => { }, screen => screen.SailingBtnHandTip(true, immediately: true));

    [Template(Label = Gallery.Label)]
    public static Node MainAtSea(Catalogue from) =>
        Page(
            from,
            save =>
            {
                SailingSaveData voyage = save.SailingSaveData;
                voyage.IsAtWharf = false;
                voyage.DuaTime = 1980;
                voyage.SailingTotalTimer = 1230;
                save.SpeedUpSaveData.Timer = MarivosManager.I.GlobalSettings.SpeedUpDua * 0.66f;
            },
            screen =>
            {
                var panel = (MainPanel)screen.GetPanel()!;
                panel.missionBtn.ShowComplete();
                ShippingTimeView bubble = panel.shippingTimeView;
                bubble.Refresh();
                bubble.Show(true);
            }
        );

    /// <summary>Every entry at once, with the gift bar spread out.</summary>
    [Template(Label = Gallery.Label)]
    public static Node MainWithEverything(Catalogue from) => Page(from, _ => { }, screen => ShowEverything((MainPanel)screen.GetPanel()!));

    [Template(Label = Gallery.Label)]
    public static Node DeveloperTools(Catalogue from) => from.Make<ModifierPanel>(nameof(ModifierPanel));

    [Template(Label = Gallery.Label)]
    public static Node MissionStrip(Catalogue from)
    {
        var strip = from.Make<MissionProgress>(nameof(MissionProgress));
        strip.Init();
        strip.Add(new Gallery.Stand(page => page.Animate().Call(() => strip.ShowComplete(strip.ShowNextMission)).Interval(5).Loop()));
        return strip;
    }

    private static void ShowEverything(MainPanel screen)
    {
        GiftManager gifts = GiftManager.I;
        screen.Get<MarivosSaveModel>().SailingSaveData.CompleteSailCount = 9;
        gifts.InitDailyGift();
        gifts.InitEndlessGift();
        gifts.SaveStartSavingGiftData();
        gifts.giftSaveData.SavingGiftDiamond = 460;
        PassCardManager.I.ShowEntrance();
        screen.RefreshGiftButtons();
        screen.GiftCon.AnimaBtnClick();
        foreach (
            Button entry in (Button[])
                [screen.settingBtn, screen.skinBtn, screen.skinMergeBtn, screen.socialMediaBtn, screen.residentReplaceBtn]
        )
            entry.Active = true;
    }

    private static Gallery.Stand Page(Catalogue from, Action<MarivosSaveModel> arrange, Action<MainUIExecutor> then) =>
        new(page =>
        {
            var save = page.Get<MarivosSaveModel>();
            PropertySaveData purse = save.PropertySaveData;
            purse.Lv = 14;
            purse.Coin = 12_400_000.ToBigNum();
            purse.Diamond = 1280;
            purse.Oil = 86;
            purse.MaxOil = 120;
            purse.Exp = page.Get<AssetsManager>().GetMarivosLvExpDemand(purse.Lv) * 2 / 3;
            save.TutorialData.CloseAll();
            save.SailingSaveData.isFirstSail = false;
            save.SailingSaveData.EndPort = PortType.HongKong;
            arrange(save);
            page.Get<StaminaManager>().Start();
            page.Get<MissionManager>().Launch();
            var screen = page.Get<MainUIExecutor>();
            screen.Show();
            page.Get<Stage>().CloseGreetings();
            ((MainPanel)screen.GetPanel()!).fuelOilBtn.UpdateRecoverTimeText("04:12"); // the oil's clock runs only with a scene
            then(screen);
        })
        {
            Children = [Elements.OpenSea(from)],
        };
}
