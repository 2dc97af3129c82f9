namespace Marivos.Pages;

/// <summary>Each kind of room on its real deck, with guests who live by the real rules: as it is built, and with all it can have.</summary>
public static class LivePages
{
    private const int LevelOfOpenDecks = 40;
    private const float SecondsBetweenGuests = 0.6f;

    private static readonly string[] Kinds =
    [
        "Restaurant",
        "FruitJuiceShop",
        "PetHouse",
        "WestrnRestaurant",
        "Buffet",
        "Gym",
        "Arena",
        "Hydrotherapy",
        "SaunaRoom",
        "Pub",
        "Cinema",
        "OperaHouse",
        "YLZX",
        "Foredeck",
        "ObservationDeck",
        "Toilet",
        "InformationDesk",
        "ServiceCenter",
        "GuestRoomLv1_Z",
        "GuestRoomLv1_F",
        "GuestRoomLv2_Z",
        "PresidentialSuiteLeft",
        "LH_WaterRoom",
        "LH_PowerRoom",
        "LH_DynamicRoom",
        "GiftStore",
        "ClothingShop",
        "JewelryStore",
    ];

    [Template(Label = Gallery.Label)]
    public static IEnumerable<(string, Func<Catalogue, Node>)> Pages() =>
        from kind in Kinds
        from grown in ShipLooks.Plan.Room(kind).Levels > 1 ? (bool[])[false, true] : [false]
        select ($"Live{kind}{(grown ? "Grown" : "")}", (Func<Catalogue, Node>)(_ => new Gallery.Stand(page => Show(page, kind, grown))));

    /// <summary>Starts the scene with every deck open and cleared, and shows the first room of a template, finished.</summary>
    public static Building Open(LifetimeScope game, string template, bool guided = false) =>
        Open(game, ShipLooks.Plan.Slots.First(slot => slot.Template == template).Id, guided);

    public static Building Open(LifetimeScope game, int slotId, bool guided = false)
    {
        var save = game.Get<MarivosSaveModel>();
        save.TutorialData.CloseAll();
        save.TutorialData.ManualOperation = !guided;
        save.PropertySaveData.Lv = LevelOfOpenDecks;
        BuildingConfig row = game.Get<AssetsManager>().GetBuildingInfo(slotId)!;
        if (!save.IsAreaUnlock(row.ShadowID))
            save.SetLockRubbishAreaId(row.ShadowID);
        StartScene(game);
        game.Get<MainUIExecutor>().Hide();
        FloorManager.ChangeFloor(row.Floor, false);
        BuildingManager.I.CreateBuilding(BuildingUpgradeEntrance.None, row.BType, row.Id, isDefault: true);
        game.Get<DeckJPSUtility>().Bake(row.Floor);
        return BuildingManager.I.GetBuilding(row.Id, true)!;
    }

    /// <summary>Without the day's greeting, which would pause the ship.</summary>
    public static void StartScene(LifetimeScope game)
    {
        game.Get<SceneCreator>().Invoke(SceneCreator.Start);
        game.Get<Stage>().CloseGreetings();
    }

    /// <summary>Puts somebody before the door who wants to come in: one who strolls about, or else a new passenger.</summary>
    public static Visitor Invite(Building room)
    {
        if (VisitorManager.I.AllVisitors.Values.FirstOrDefault(DeckFsmImpl.I.Holds) is not { } stroller)
        {
            RoleType role = room.Get<RandomSource>().Pick(room.AssetsManager.NormalRoleTypes);
            return VisitorManager.I.CreateTestVisitor(room.Data.Type, role, room.bId)!;
        }
        VisitorManager.PutBeforeDoor(stroller, room);
        return stroller;
    }

    public static void HireAll(Building room)
    {
        foreach (int id in room.EmployeeTriggerDic.Keys)
            room.UnlockNewEmployee(PayType.None, id, false);
        room.Get<EmployeeAutomationExecutor>().Hide();
        room.FsmImpl?.ContinueToRun();
    }

    public static void Grow(Building room, int level = int.MaxValue)
    {
        while (room.Data.Level < level && !room.IsMaxLevel())
            room.Upgrade();
    }

    private static void Show(Node page, string template, bool grown)
    {
        Building room = Open(LifetimeScope.Running, template);
        if (grown)
        {
            Grow(room);
            HireAll(room);
            Decorate(room);
        }
        var camera = page.Get<SceneViewCtrl>();
        camera.CancelFocus();
        camera.SetMainCamera(room.WorldPlace + new Vector2(0, 0.4f), Math.Max(SceneViewCtrl.SizeMinDefault, room.BoundsHeight / 2.5f));
        page.Animate()
            .Interval(SecondsBetweenGuests)
            .Call(() =>
            {
                // The rules let only a few on the foredeck at once; here all its places are to be seen in use.
                if (room.FsmImpl!.CanEnter() || room is Foredeck && room.FindIdleFacilitiesCount(FacilityType.ForedeckChair) > 0)
                    Invite(room);
                // A show never begins while somebody waits at a full till.
                if (room is Theatre && room.Data.StoreCoinCount > 0 && !room.FsmImpl.CanAutoPay())
                    room.OnTapCollectCoinView();
            })
            .Loop();

        var k = new Kit(page.Get<Catalogue>());
        (string Caption, Action<Building> Work)[] tools = [("Upgrade", it => it.Upgrade()), ("Decorate", Decorate), ("Hire", HireAll)];
        foreach ((int i, (string caption, Action<Building> work)) in tools.Index())
            k.At(Side.Bottom).Button(new Rect(24 + i * 236, 976, 220, 80), caption, Theme.Green).Named(caption).OnClick(() => work(room));
        page.Get<Stage>().Canvas[EUILayer.bottom].Add(k.Root);
    }

    /// <summary>Everything gets its next look.</summary>
    public static void Decorate(Building room)
    {
        foreach (string id in room.DIYCustomIds)
            if (room.AssetsManager.GetDIYItemInfo(room.Data.Type, room.FindTrigger(id)!.DIYNameKey) is { } looks)
                room.ChangeDIYItem(id, (room.Data.GetCurDIYItemOrderId(id) + 1) % looks.Details.Count, save: true);
    }
}
