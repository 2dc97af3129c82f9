namespace Marivos.Pages;

/// <summary>The log, the wheel and the album of somebody who has played for some days.</summary>
public static class AlbumPages
{
    [Template(Label = Gallery.Label)]
    public static Node CaptainsLog(Catalogue _) =>
        new Gallery.Stand(page =>
        {
            SignDaySaveData log = page.Get<MarivosSaveModel>().SignDaySaveData;
            log.SignDayIndex = 2;
            log.LastSignTime = TimeSystem.GetLoacalTime().Date.AddDays(-1);
            page.Get<SignDayPanelExecutor>().Show();
        });

    [Template(Label = Gallery.Label)]
    public static Node LuckyWheel(Catalogue _) => Wheel(0);

    [Template(Label = Gallery.Label)]
    public static Node LuckyWheelAgain(Catalogue _) => Wheel(1);

    [Template(Label = Gallery.Label)]
    public static Node LuckyWheelResting(Catalogue _) => Wheel(2);

    [Template(Label = Gallery.Label)]
    public static Node AlbumGuests(Catalogue _) =>
        Album(page => page.Get<Stage>().Canvas.All<IllustratedProgressBarBtn>()[2].SetBubbleTipActive(true));

    [Template(Label = Gallery.Label)]
    public static Node AlbumSights(Catalogue _) =>
        Album(page =>
            ((IllustratedPanel)page.Get<IllustratedPanelUIExecutor>().GetPanel()!).tabs[IllustratedType.SpecialEvent].isOn = true
        );

    [Template(Label = Gallery.Label)]
    public static Node AlbumEntry(Catalogue _) => Album(page => page.Get<Stage>().Canvas.All<IllustratedItem>()[0].ThisOnClick());

    [Template(Label = Gallery.Label)]
    public static Node AlbumPhotograph(Catalogue _) =>
        Album(page =>
            page.Get<IllustratedDetailsPanelUIExecutor>()
                .Show(page.Get<EventCollectionManager>().EventCollectDetailList[1], IllustratedType.SpecialEvent)
        );

    /// <summary>The ports have a page too, though no tab leads to it.</summary>
    [Template(Label = Gallery.Label)]
    public static Node AlbumPorts(Catalogue from) =>
        Album(page =>
        {
            page.Get<PortCollectionManager>().InitPortInfo();
            page.Get<PortCollectionManager>().TestAddPort();
            Box area = ((IllustratedPanel)page.Get<IllustratedPanelUIExecutor>().GetPanel()!).pageArea;
            area.Children[0].Active = false;
            IllustratedShowPageItem ports = AlbumTemplates.Page(from);
            area.Add(ports);
            ports.Init(IllustratedType.Port);
        });

    [Template(Label = Gallery.Label)]
    public static Node AlbumStranger(Catalogue _) => Album(page => page.Get<Stage>().Canvas.All<IllustratedItem>()[12].ThisOnClick());

    private static Gallery.Stand Wheel(int turns) =>
        new(page =>
        {
            MarivosSaveModel save = page.Get<MarivosSaveModel>();
            save.PropertySaveData.Lv = 9;
            save.RewardWheelSaveData.TurnTimes = turns;
            if (turns > 1)
                page.Get<RewardWheelManager>().StartAdCD();
            page.Get<RewardWheelPanelUIExecutor>().Show();
        });

    private static Gallery.Stand Album(Action<Node> then) =>
        new(page =>
        {
            MarivosSaveModel save = page.Get<MarivosSaveModel>();
            save.SolicitingSaveData.UnlockRoleTypes =
            [
                .. page.Get<AssetsManager>().GetRoleCollectionList().Where((_, place) => place % 6 == 2),
            ];
            foreach (EventCollectionConfig sight in page.Get<AssetsManager>()._eventCollectionConfigDic.Values.Take(7))
                save.VisitorEventSaveData.SailingEventDic[sight.EventType] = true;
            page.Get<RoleCollectionManager>().TestAddRole();
            page.Get<CollectIllustratedManager>().SetIsPickUpedTrueById(1, IllustratedType.Person, null);
            page.Get<IllustratedPanelUIExecutor>().Show();
            then(page);
        });
}
