namespace Marivos.Pages;

/// <summary>The screens that run the ship, over the real decks of a player who has come some way.</summary>
public static partial class ManagementPages
{
    private const int Restaurant = 102001;
    private const int JuiceBar = 102002;
    private const int Cabin = 101001;

    [Template(Label = Gallery.Label)]
    public static Node BuildingBuild(Catalogue _) => Page(page => page.Get<DiyUIExecutor>().OpenBuild(JuiceBar));

    [Template(Label = Gallery.Label)]
    public static Node BuildingGuided(Catalogue _) =>
        Page(page =>
        {
            page.Get<TutorialPanelExecutor>().Show(TutMode.BuildRestaurant, R.Strings.Guide_text_3);
            page.Get<TutorialPanelExecutor>().Overlay!.dialogueCon.Active = false;
            page.Get<TutorialManager>().SetCurStep(TutMode.BuildRestaurant, 3);
            page.Get<DiyUIExecutor>().OpenBuild(Restaurant);
        });

    [Template(Label = Gallery.Label)]
    public static Node BuildingUpgrade(Catalogue _) => Page(page => Manage(page, Restaurant, 3));

    [Template(Label = Gallery.Label)]
    public static Node BuildingWithoutEngineer(Catalogue _) =>
        Page(page =>
        {
            BuildingManager.I.BuildingUpgrade(Room(JuiceBar, 1));
            Manage(page, Restaurant, 3);
        });

    [Template(Label = Gallery.Label)]
    public static Node BuildingCabin(Catalogue _) => Page(page => Manage(page, Cabin, 2));

    [Template(Label = Gallery.Label)]
    public static Node BuildingTopLevel(Catalogue _) => Page(page => Manage(page, Restaurant, int.MaxValue));

    [Template(Label = Gallery.Label)]
    public static Node BuildingDecorate(Catalogue _) => Page(page => Decorate(page).BackBtnRefreshByMission());

    [Template(Label = Gallery.Label)]
    public static Node BuildingStyles(Catalogue _) =>
        Page(page =>
        {
            DiyUIExecutor screen = Decorate(page);
            page.Animate()
                .Call(
                    2,
                    () =>
                    {
                        BuildingManager.I.GetBuilding(Restaurant)!.All<DIYOptionView>().Find(pin => pin.CustomId != "Floor")?.OnBtnClick();
                        screen.RefreshDIYItem(1, false);
                    }
                );
        });

    private static DiyUIExecutor Decorate(Node page)
    {
        Room(Restaurant, 3);
        var screen = page.Get<DiyUIExecutor>();
        screen.Show();
        screen.Invoke(DiyPanel.EnterDIY, Restaurant);
        return screen;
    }

    /// <summary>No screen of the game opens it, so the page brings its executor along. Its pack is reckoned from the rooms.</summary>
    [Template(Label = Gallery.Label)]
    public static Node SmallShortage(Catalogue _) =>
        Page(page =>
        {
            Room(Restaurant, 3);
            var save = page.Get<MarivosSaveModel>();
            var executor = new NotEnoughCoinUIPanelExecutor();
            executor.SetLifeScope(save.ThisScope);
            executor.Show(NotEnoughType.Coin, save.GetCoin() + 2680);
        });

    private static Building Manage(Node page, int bId, int level)
    {
        Building room = Room(bId, level);
        page.Get<DiyUIExecutor>().OpenUpgrade(bId);
        return room;
    }

    private static Building Site(int bId)
    {
        BuildingManager.I.CreateBuilding(BuildingUpgradeEntrance.None, BuildingManager.I.GetBuildingInfo(bId)!.BType, bId, false);
        return BuildingManager.I.GetBuilding(bId, true)!;
    }

    private static Building Room(int bId, int level)
    {
        Building room = Site(bId);
        BuildingManager.I.CompleteBuild(room);
        room.CheckBuildState();
        LivePages.Grow(room, level);
        return room;
    }

    private static Gallery.Stand Page(Action<Node> show, int level = 8) =>
        new(page =>
        {
            var save = page.Get<MarivosSaveModel>();
            PropertySaveData purse = save.PropertySaveData;
            purse.Lv = level;
            purse.Coin = 124_000.ToBigNum();
            purse.Diamond = 1280;
            purse.EmployeeCertificate = 14;
            purse.Exp = page.Get<AssetsManager>().GetMarivosLvExpDemand(level) * 2 / 3;
            save.TutorialData.CloseAll();
            LivePages.StartScene(LifetimeScope.Running);
            FloorManager.ChangeFloor1(true);
            show(page);
        });
}
