/*
 * Brings the running game into a chosen state: the save is prepared, the scene started, rooms
 * built and passengers created. Young and Full serve the two pages here, and WholeLiner does the
 * same for all decks. They share Start, which has to run before anything is built, while Build,
 * Board and FillBerths work on a game that is already going. Much of the state lies in the
 * managers and the save of that game, not in the page.
 */
namespace Marivos.Pages;

/// <summary>The real game on its first deck: as a new player finds it, and with all that can be built and a hundred guests.</summary>
public static class DeckPages
{
    /// <summary>
    /// Must be the id of a known building, since Young does not allow for a missing row.
    /// </summary>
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
        BuildAll(game, level: 20, floors: [1]);
        Board(100);
    }

    /// <summary>Every room of every deck at its best, and a guest for each berth.</summary>
    public static void WholeLiner(LifetimeScope game)
    {
        AssetsManager assets = game.Get<AssetsManager>();
        IReadOnlyList<int> floors = FloorManager.AllFloorIds;
        // At least level 20, or higher if some deck asks for more, so that no deck is held back by
        // the level.
        BuildAll(game, Math.Max(20, assets.GetFloorUnlockings.Values.Max(deck => deck.Level)), floors);
        FillBerths(game, floors);
    }

    public static void FillBerths(LifetimeScope game, IReadOnlyList<int> floors)
    {
        AssetsManager assets = game.Get<AssetsManager>();
        // The lower hold takes no guests. At least one other floor has to be given, or the
        // remainder below divides by zero.
        int[] forGuests = [.. floors.Where(floor => floor != FloorManager.LowerHold)];
        // The capacity is read once, after the rooms are built, and the guests are dealt to the
        // floors in turn: with three floors, berths 6, 5 and 4 go to indexes 0, 2 and 1.
        for (int berth = MarivosManager.I.GetTotalCapacity(); berth > 0; berth--)
            VisitorManager.I.CreateTestVisitor(forGuests[berth % forGuests.Length], game.Get<RandomSource>().Pick(assets.NormalRoleTypes));
    }

    private static void BuildAll(LifetimeScope game, int level, IReadOnlyList<int> floors)
    {
        MarivosSaveModel save = game.Get<MarivosSaveModel>();
        AssetsManager assets = game.Get<AssetsManager>();
        // The areas are entered in the save before Start, so the scene begins with them already
        // recorded.
        foreach (BuildingUnlockingInfo area in assets._BuildingUnlockingInfos.Values.Where(area => floors.Contains(area.Floor)))
            save.SetLockRubbishAreaId(area.ShadowID);
        Start(game, level);
        // Scenery is left out. Each room has to stand before it can be grown and staffed.
        foreach (BuildingConfig row in assets.BuildingInfoDic.Values.Where(row => floors.Contains(row.Floor) && !row.IsScenery))
        {
            Building room = Build(game, row);
            LivePages.Grow(room);
            LivePages.HireAll(room);
        }
    }

    private static void Start(LifetimeScope game, int level)
    {
        // Tutorials and level are settled in the save before the scene starts from it.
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
        // Asking first makes a second call for the same row return the room that stands. The new
        // room is fetched by its id afterwards.
        if (buildings.GetBuilding(row.Id, true) == null)
            buildings.CreateBuilding(BuildingUpgradeEntrance.None, row.BType, row.Id, isDefault: true);
        return buildings.GetBuilding(row.Id, true)!;
    }

    /// <summary>Scatters passengers over the first deck, the last so many of them special guests.</summary>
    public static void Board(int guests, int special = 0)
    {
        // The number of guests includes the special ones: Board(60, 8) makes 52 and 8. If special
        // is the larger number, only special guests come, and all of them.
        VisitorManager people = VisitorManager.I;
        LifetimeScope game = LifetimeScope.Running;
        for (int i = special; i < guests; i++)
            people.CreateTestVisitor(1, game.Get<RandomSource>().Pick(game.Get<AssetsManager>().NormalRoleTypes));
        for (int i = 0; i < special; i++)
            people.CreateWalkVisitor();
    }
}
