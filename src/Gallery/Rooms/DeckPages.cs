namespace Marivos.Pages;

/// <summary>The real game on its first deck: as a new player finds it, and with all that can be built and a hundred guests.</summary>
public static class DeckPages
{
    private const int Restaurant = 102001;

    [Template(Label = Gallery.Label)]
    public static Node LiveYoungShip(Catalogue _) => new Gallery.Stand(_ => Young(LifetimeScope.Running));

    [Template(Label = Gallery.Label)]
    public static Node LiveFullShip(Catalogue _) => new Gallery.Stand(_ => Full(LifetimeScope.Running));

    public static void Young(LifetimeScope game)
    {
        Start(game, level: 2);
        Build(game, game.Get<AssetsManager>().GetBuildingInfo(Restaurant)!);
        Board(9);
    }

    public static void Full(LifetimeScope game)
    {
        MarivosSaveModel save = game.Get<MarivosSaveModel>();
        AssetsManager assets = game.Get<AssetsManager>();
        foreach (BuildingUnlockingInfo area in assets._BuildingUnlockingInfos.Values.Where(area => area.Floor == 1))
            save.SetLockRubbishAreaId(area.ShadowID);
        Start(game, level: 20);
        foreach (BuildingConfig row in assets.BuildingInfoDic.Values.Where(row => row.Floor == 1 && row.BType.IsOffered()))
        {
            Building room = Build(game, row);
            LivePages.Grow(room);
            LivePages.HireAll(room);
        }
        Board(100);
    }

    private static void Start(LifetimeScope game, int level)
    {
        var save = game.Get<MarivosSaveModel>();
        save.TutorialData.CloseAll();
        save.PropertySaveData.Lv = level;
        LivePages.StartScene(game);
        FloorManager.ChangeFloor1(true);
    }

    /// <summary>The finished room, built for nothing unless it stands already.</summary>
    public static Building Build(LifetimeScope game, BuildingConfig row)
    {
        var buildings = game.Get<BuildingManager>();
        if (buildings.GetBuilding(row.Id, true) == null)
            buildings.CreateBuilding(BuildingUpgradeEntrance.None, row.BType, row.Id, isDefault: true);
        return buildings.GetBuilding(row.Id, true)!;
    }

    /// <summary>Scatters passengers over the first deck, the last so many of them special guests.</summary>
    public static void Board(int guests, int special = 0)
    {
        VisitorManager people = VisitorManager.I;
        LifetimeScope game = LifetimeScope.Running;
        for (int i = special; i < guests; i++)
            people.CreateTestVisitor(1, game.Get<Chance>().Pick(game.Get<AssetsManager>().NormalRoleTypes));
        for (int i = 0; i < special; i++)
            people.CreateWalkVisitor();
    }
}
