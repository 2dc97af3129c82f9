/*
 * Shows the running game at levels 2 and 20 from the deck, the restaurant, the quay and the sea,
 * and prepares ships for other pages. Arrange only writes the save and has to come before
 * StartScene; Furnish builds rooms in the started scene. Show then boards guests at once, or, at
 * the quay, leaves them to Embark after a delay.
 */
namespace Marivos.Pages;

/// <summary>
/// The running game of a young and of a grown ship, from the four places that show it best. They need half a minute to fill
/// with life; the README's pictures are among them.
/// </summary>
public static class ShipViews
{
    private const int Restaurant = 102001;
    private const int LevelsForALook = 9;

    private const float SecondsUntilBoarding = 28;

    private enum Place
    {
        Deck,
        Restaurant,
        Quay,
        Sea,
    }

    [Template(Label = Gallery.Label)]
    public static IEnumerable<(string, Func<Catalogue, Node>)> Pages() =>
        from place in Enum.GetValues<Place>()
        from level in (int[])[2, 20]
        select ($"View{place}{level}", (Func<Catalogue, Node>)(_ => new Gallery.Stand(page => Show(page, place, level))));

    private static void Show(Node page, Place place, int level)
    {
        Arrange(page.Get<MarivosSaveModel>(), page.Get<AssetsManager>(), level, atSea: place != Place.Quay);
        LivePages.StartScene(LifetimeScope.Running);
        Furnish(page.Get<AssetsManager>(), level, floor: 1);
        // At the quay nobody is put aboard here and floor and camera stay as the scene set them,
        // since the boarding itself is the picture.
        if (place == Place.Quay)
        {
            page.Animate().Interval(SecondsUntilBoarding).Then(() => Embark(page));
            return;
        }
        int places = MarivosManager.I.GetTotalCapacity();
        DeckPages.Board(places, special: places / 4);
        FloorManager.ChangeFloor(place == Place.Sea ? FloorManager.Outside : 1, true);
        if (place == Place.Restaurant)
            page.Get<SceneViewCtrl>().Focus(BuildingManager.I.GetBuilding(Restaurant)!.WorldPlace, SceneViewCtrl.SizeMinDefault);
    }

    public static void Arrange(MarivosSaveModel save, AssetsManager tables, int level, bool atSea)
    {
        PropertySaveData purse = save.PropertySaveData;
        purse.Lv = level;
        purse.Diamond = 24 * level;
        purse.Exp = tables.GetMarivosLvExpDemand(level) * 2 / 3;
        purse.Coin = (tables.GetMarivosLvGradeReward(level) * 3).ToBigNum();
        save.TutorialData.CloseAll();
        SailingSaveData voyage = save.SailingSaveData;
        voyage.isFirstSail = false;
        voyage.EndPort = PortType.Boston;
        // Without atSea these three values stay as the save has them.
        if (atSea)
        {
            voyage.IsAtWharf = false;
            voyage.DuaTime = 480;
            voyage.SailingTotalTimer = 140;
        }
        foreach (BuildingUnlockingInfo area in tables._BuildingUnlockingInfos.Values.Where(area => area.Level <= level))
            save.SetLockRubbishAreaId(area.ShadowID);
        // A building level for every four ship levels, from 2 on: level 20 saves 2, 3, 4 and 5,
        // and a ship below level 8 saves none.
        for (int built = 2; built <= level / 4; built++)
            save.SavePortBuildingData(PortType.Miami, built);
    }

    /// <summary>
    /// All that a deck offers by then, a level higher for every four of the ship's, and the older rooms decorated.
    /// </summary>
    public static void Furnish(AssetsManager tables, int level, int floor)
    {
        foreach (BuildingConfig row in tables.BuildingInfoDic.Values.Where(row => row.Floor == floor && !row.IsScenery))
        {
            // Levels since the room could first be built; below zero it is not yet on offer. At
            // ship level 20 a room from level 2 has 18, so it grows to 1 + 21 / 4 = 6 and is
            // decorated 18 / 9 = 2 times. The + 3 rounds up, so one level later already gives
            // level 2.
            int since = level - tables.GetBuildingLvLimitConfig(row.Id);
            if (since < 0)
                continue;
            Building room = DeckPages.Build(LifetimeScope.Running, row);
            LivePages.Grow(room, 1 + (since + 3) / 4);
            LivePages.HireAll(room);
            for (int look = 0; look < since / LevelsForALook; look++)
                LivePages.Decorate(room);
        }
        // Baked once the last room stands, so that the floor is taken with all of them.
        LifetimeScope.Running.Get<DeckJPSUtility>().Bake(floor);
    }

    private static void Embark(Node page)
    {
        // Passengers for the full capacity, with ids from 1, are listed before PrepareSail is
        // called, and the sail button is refreshed after both.
        List<VisitorInfo> waiting = page.Get<MarivosSaveModel>().SolicitingSaveData.ConfirmInfos;
        for (int id = 1; id <= MarivosManager.I.GetTotalCapacity(); id++)
            waiting.Add(VisitorManager.I.RandomCommonVisitor(id, page.Get<AssetsManager>().NormalRoleTypes));
        ShipAndWharfManager.I.PrepareSail();
        page.Get<MainUIExecutor>().RefreshSailBtn();
    }
}
