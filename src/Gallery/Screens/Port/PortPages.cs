namespace Marivos.Pages;

/// <summary>The screens of a voyage over the real port, for a player who has come some way.</summary>
public static class PortPages
{
    private static readonly int[] Rooms = [101001, 101002, 101003, 101004, 102001, 102002];

    [Template(Label = Gallery.Label)]
    public static IEnumerable<(string, Func<Catalogue, Node>)> Voyage() =>
        [
            Page(
                "VoyageMap",
                page =>
                {
                    page.Get<PortCollectionManager>().SetPortListStatus();
                    page.Get<PortExecutor>().Show();
                }
            ),
            Page("VoyageList", page => page.Get<PortExecutor>().Show()),
            Page("VoyageTank", page => page.Get<OilTankNotEnoughExecutor>().Show()),
            Page("VoyageBefore", page => page.Get<AssuresUIExecutor>().Show()),
            Page("VoyageRecruits", Recruit),
            Page("VoyageExplain", page => Recruit(page).DesView.Init(null, null, false)),
            Page(
                "VoyageFirstGuest",
                page =>
                {
                    AssuresPanel list = Recruit(page);
                    list.DesView.Init(list.Recruits.First, list.ConfirmBtn, true);
                }
            ),
            Page(
                "VoyageReady",
                page =>
                {
                    page.Get<SolicitingManager>().GetSolicitList();
                    page.Get<AssuresUIExecutor>().Show();
                }
            ),
            Page(
                "VoyageBanner",
                page => page.Animate().Call(() => page.Get<SailingPopUpExecutor>().Show(R.Strings.Main_text_start)).Interval(3).Loop()
            ),
            Page(
                "VoyageArrival",
                page =>
                    page.Animate()
                        .Call(() => page.Get<SailingPopUpExecutor>().Show(R.Strings.Main_text_end, PortType.Barcelona))
                        .Interval(3)
                        .Loop()
            ),
            Page("VoyageMoored", _ => FloorManager.ChangeFloor1(true)),
            Page("VoyageCastOff", CastOff),
            Page("VoyageSettlement", page => Settle(page, known: true)),
            Page("VoyageSettlementFirst", page => Settle(page, known: false)),
            Page(
                "VoyageRoomBill",
                page =>
                    Settle(page, known: true)
                        .With(sheet =>
                        {
                            sheet.Receipt.InitConsumeRecords(
                                new SettleConsumeRecord(
                                    BuildingType.FruitJuiceShop,
                                    "Bname_2",
                                    18_400.ToBigNum(),
                                    SettleConsumeCompare.Decrease,
                                    1200.ToBigNum(),
                                    "",
                                    "46"
                                )
                            );
                            sheet.Receipt.service.Title.Key = R.Strings.Information_des_service;
                            sheet.ShowBillWindows();
                        })
            ),
            Page("VoyageBill", page => Settle(page, known: true).ShowBillWindows()),
        ];

    [Template(Label = Gallery.Label)]
    public static IEnumerable<(string, Func<Catalogue, Node>)> Development() =>
        [
            Page(
                "HarbourList",
                page =>
                {
                    Trade(page, PortType.Miami, 0);
                    Trade(page, PortType.Boston, 4000);
                    page.Get<MainUIExecutor>().ShowAllMainUI(false);
                    page.Get<PortInvestUIExecutor>().Show();
                }
            ),
            Page(
                "HarbourBuilding",
                page =>
                {
                    Trade(page, PortType.Barcelona, 0);
                    Construct(page);
                }
            ),
            Page("HarbourPay", page => Visit(page).ItemClick(ShipAndWharfManager.I.WharfCtrl.BuildTran(3)!, 3)),
            Page("HarbourConstruction", page => Construct(page).ItemClick(page, 4)),
            Page(
                "HarbourRoutes",
                page =>
                {
                    Visit(page);
                    page.Get<PortInvestInfoUIExecutor>().Show(PortType.Barcelona);
                }
            ),
            Page("HarbourNew", page => page.Get<ResearchPortRewardUIExecutor>().Show(page.Get<AssetsManager>().GetMarivosLvInfo(11))),
            ("HarbourSouvenirs", Souvenirs),
        ];

    private static Box Souvenirs(Catalogue from)
    {
        var k = new Kit(from);
        foreach ((int i, string port) in Ports.Styles.Keys.Index())
            k.Icon($"img_port_{port}", 255 + i % 4 * 470, 300 + i / 4 * 480, 450);
        return k.Root;
    }

    private static void CastOff(Node page)
    {
        page.Get<SailingManager>().SetEndPort(PortType.Boston);
        page.Get<MainUIExecutor>().ShowAllMainUI(false);
        MarivosManager.I.PrepareSail();
    }

    private static void Trade(Node page, PortType port, int seconds)
    {
        PortInvertInfo route = page.Get<AssetsManager>().PortInvestComfigs[port].Infos[0];
        page.Get<PortBuildingManager>().StartPortInvestTime(port, route with { CDTime = seconds }, route.Level);
    }

    private static WhartCtrl Visit(Node page)
    {
        var ports = page.Get<PortBuildingManager>();
        page.Get<MarivosSaveModel>().SavePortBuildingData(PortType.Barcelona, 2);
        ports.SaveUnLockPortRawardData(PortType.Barcelona, 2, UnLockPortRawardState.Claimable);
        page.Get<MainUIExecutor>().ShowAllMainUI(false);
        page.Get<PortBuildingExecutor>().Show(PortType.Barcelona);
        MarivosShipCtrl ship = ShipAndWharfManager.I.ShipCtrl;
        ship.wharfCtrl.SetPortPrefab(PortType.Barcelona, true);
        ship.SetPortCamera(PortType.Barcelona);
        return ship.wharfCtrl;
    }

    private static WhartCtrl Construct(Node page)
    {
        page.Get<PortBuildingManager>().StartPortBuildTime(PortType.Barcelona, 3);
        page.Get<MarivosSaveModel>().SavePortBuildingData(PortType.Barcelona, 3);
        return Visit(page);
    }

    private static (string, Func<Catalogue, Node>) Page<T>(string name, Func<Node, T> open) =>
        Page(
            name,
            page =>
            {
                open(page);
            }
        );

    private static (string, Func<Catalogue, Node>) Page(string name, Action<Node> open) =>
        (
            name,
            _ => new Gallery.Stand(page =>
            {
                var save = page.Get<MarivosSaveModel>();
                PropertySaveData purse = save.PropertySaveData;
                save.TutorialData.CloseAll();
                page.Get<PortCollectionManager>().InitPortInfo();
                purse.Lv = 9;
                purse.Coin = 124_000.ToBigNum();
                purse.Diamond = 1280;
                purse.Invest = 75;
                page.Get<PortCollectionManager>().AddPort();
                save.SailingSaveData.isFirstSail = false;
                save.SailingSaveData.StartPort = PortType.Barcelona;
                save.SolicitingSaveData.UnlockRoleTypes.AddRange(page.Get<AssetsManager>().GetRoleTypesInPort(PortType.Barcelona).Skip(1));
                foreach (int room in Rooms.Where(room => save.CurrentBuildingData(room) == null))
                    Furnish(
                        save,
                        new BuildingSaveData(room, page.Get<AssetsManager>().GetBuildingInfo(room)!.BType) { CompleteBuild = true }
                    );
                LivePages.StartScene(LifetimeScope.Running);
                FloorManager.ChangeOutside(true);
                open(page);
            })
        );

    private static void Furnish(MarivosSaveModel save, BuildingSaveData room)
    {
        save.BuildingListSaveData.AddBuilding(room);
        save.SaveBuildingData(room, syncToBuilding: false);
    }

    private static AssuresPanel Recruit(Node page)
    {
        var departure = page.Get<AssuresUIExecutor>();
        departure.Show();
        return ((AssuresPanel)departure.GetPanel()!).With(panel => panel.NoAssuresBtnOnClick());
    }

    private static SettlementPanel Settle(Node page, bool known)
    {
        var save = page.Get<MarivosSaveModel>();
        save.TutorialData.SailSettle = known;
        save.SettleSaveData.PreEarning = 138_700;
        save.SettleSaveData.TotalEarningHistoryList = [79_800, 104_500, 91_200, 138_700];
        SailingSaveData voyage = save.SailingSaveData;
        voyage.ConsumeEarning = 148_000;
        voyage.RentEarning = 38_400;
        voyage.CompleteSailCount = 32;
        page.Get<SettleManager>().AtPortSettle();
        var settlement = page.Get<SettlementUIExecutor>();
        settlement.Show();
        return (SettlementPanel)settlement.GetPanel()!;
    }
}
