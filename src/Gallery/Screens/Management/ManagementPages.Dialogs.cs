namespace Marivos.Pages;

public static partial class ManagementPages
{
    private const int Waiter = 300002;

    private static readonly RoleType[] Guests =
    [
        .. ((int[])[400001, 400003, 400008, 400012, 400017, 400021, 400030]).Select(id => (RoleType)id),
    ];

    [Template(Label = Gallery.Label)]
    public static Node StaffInfo(Catalogue _) =>
        Page(page =>
        {
            Hire(Manage(page, Restaurant, 3), Waiter, 4);
            page.Get<DiyUIExecutor>().UpgradeEmployee(Waiter);
        });

    [Template(Label = Gallery.Label)]
    public static Node StaffTooDear(Catalogue _) =>
        Page(page =>
        {
            Manage(page, Restaurant, 3);
            page.Get<DiyUIExecutor>().UnlockEmployee(Waiter);
            page.Get<AllNotEnoughUIExecutor>().Show(GoodsType.coin, new BigNum(380));
        });

    [Template(Label = Gallery.Label)]
    public static Node StaffAutomation(Catalogue _) =>
        Page(page =>
        {
            Building room = Manage(page, Restaurant, 3);
            Hire(room, Waiter, 4);
            Hire(room, room.EmployeeConfig!.Employees[0].EId, 10);
            page.Get<EmployeeAutomationExecutor>().Show(room, false);
        });

    [Template(Label = Gallery.Label)]
    public static Node StaffAutomationDone(Catalogue _) =>
        Page(page =>
        {
            Building room = Manage(page, JuiceBar, 2);
            foreach (EmployeeInfo post in room.EmployeeConfig!.Employees)
                Hire(room, post.EId, 1);
        });

    [Template(Label = Gallery.Label)]
    public static Node BuildingSpeedUp(Catalogue _) =>
        Page(page =>
        {
            Building room = Room(Restaurant, 2);
            BuildingManager.I.BuildingUpgrade(room);
            page.Get<BuildSpeedUpUIExecutor>().Show(room);
        });

    [Template(Label = Gallery.Label)]
    public static Node BuildingEngineerOffer(Catalogue _) =>
        Page(page =>
        {
            BuildingManager.I.BuildingUpgrade(Room(Restaurant, 2));
            page.Get<BuyEngineerUIExecutor>().Show(false);
        });

    [Template(Label = Gallery.Label)]
    public static Node BuildingNoWater(Catalogue _) => Page(page => page.Get<NoneWaterAndElectricityExecutor>().Show(NoneWEType.Water));

    [Template(Label = Gallery.Label)]
    public static Node BuildingRepair(Catalogue _) => Page(page => page.Get<MaintainSmokePanelExecutor>().Show());

    [Template(Label = Gallery.Label)]
    public static Node BuildingTakings(Catalogue _) => Page(page => page.Get<CollectBuildingCoinUIExecutor>().Show());

    [Template(Label = Gallery.Label)]
    public static Node FloorLocked(Catalogue _) => Page(page => page.Get<FloorUnlockHintUIExecutor>().Show(3));

    [Template(Label = Gallery.Label)]
    public static Node FloorDetail(Catalogue _) =>
        Page(page =>
        {
            var hint = page.Get<FloorUnlockHintUIExecutor>();
            hint.Show(3);
            page.Get<FloorBuildDetailsUIExecutor>().Show(((FloorUnlockHintPanel)hint.GetPanel()!).Items[1]);
        });

    [Template(Label = Gallery.Label)]
    public static Node FloorOpened(Catalogue _) => Page(page => page.Get<FloorUnlockNewUIExecutor>().Show(3));

    [Template(Label = Gallery.Label)]
    public static Node NewPassengers(Catalogue _) => Page(page => page.Get<NewRolePanelExecutor>().Show([Guests[^3..]]));

    [Template(Label = Gallery.Label)]
    public static Node ResidentChoose(Catalogue _) =>
        Page(page =>
        {
            page.Get<ResidentUIExecutor>().Show(Settle(page).Data);
            page.Animate().Call(1, () => page.Get<ResidentUIExecutor>().GetPanel()!.All<ResidentItem>().ElementAt(1).OnTap());
        });

    [Template(Label = Gallery.Label)]
    public static Node ResidentVacant(Catalogue _) => Page(page => page.Get<ResidentUIExecutor>().Show(Room(Cabin, 1).Data));

    [Template(Label = Gallery.Label)]
    public static Node ResidentList(Catalogue _) =>
        Page(page =>
        {
            Settle(page);
            page.Get<ResidentListUIExecutor>().Show();
        });

    [Template(Label = Gallery.Label)]
    public static Node LobbyManagerHire(Catalogue _) => Page(page => Lobby<BuyLobbyMgrUIExecutor>(page, LobbyMgrState.None));

    [Template(Label = Gallery.Label)]
    public static Node LobbyManagerUpgrade(Catalogue _) => Page(page => Lobby<LobbyMgrUpgradeUIExecutor>(page, LobbyMgrState.Owned));

    [Template(Label = Gallery.Label)]
    public static Node LobbyManagerTrial(Catalogue _) => Page(page => Lobby<LobbyMgrUpgradeUIExecutor>(page, LobbyMgrState.AD));

    private static void Hire(Building room, int eId, int level)
    {
        if (!room.BuildingEmployeeSaveData!.IsUnlock(eId))
            room.UnlockNewEmployee(PayType.None, eId, false);
        for (int step = 1; step < level; step++)
            room.EmployeeUpgrade(PayType.None, eId);
    }

    /// <summary>Five cabins, three of them with a resident. The answer is the first.</summary>
    private static Building Settle(Node page)
    {
        Building[] cabins =
        [
            .. page.Get<AssetsManager>()
                .BuildingInfoDic.Values.Where(room => room is { BType: BuildingType.GuestRoomLv1, Floor: 1 })
                .Take(5)
                .Select(room => Room(room.Id, 2)),
        ];
        foreach ((Building cabin, Visitor guest) in cabins[..3].Zip(VisitorManager.I.BookSpecialVisitors(Guests)))
            page.Get<SolicitingManager>().SetResidentVisitor(cabin.Data, guest.Info.Id);
        return cabins[0];
    }

    private static void Lobby<T>(Node page, LobbyMgrState state)
        where T : UIExecutor
    {
        LobbyMgrSaveData data = page.Get<LobbyManager>().GetLobbyMgrSaveData(1);
        data.State = state;
        data.UseFree = true;
        data.Timer = 412;
        int desk = page.Get<AssetsManager>().BuildingInfoDic.Values.First(room => room is { Tag: BuildingTag.ServiceCounter, Floor: 1 }).Id;
        page.Get<T>().Show(Room(desk, 1), data);
    }
}
