namespace Marivos.Content;

/// <summary>The screens of a voyage over the real port, for a player who has come some way.</summary>
public static class PortPages
{
    private static readonly int[] Rooms = [101001, 101002, 101003, 101004, 102001, 102002];

    [Template(Label = Gallery.Label)]
    public static IEnumerable<(string, Func<Catalogue, Node>)> Voyage() =>
    [
        Page("VoyageMap", page =>
        {
            page.Get<PortCollectionManager>().SetPortListStatus();
            page.Get<PortExecutor>().Show();
        }),
        Page("VoyageList", page => page.Get<PortExecutor>().Show()),
        Page("VoyageTank", page => page.Get<OilTankNotEnoughExecutor>().Show()),
        Page("VoyageBefore", page => page.Get<AssuresUIExecutor>().Show()),
        Page("VoyageRecruits", Recruit),
        Page("VoyageExplain", page => Recruit(page).DesView.Init(null, null, false)),
        Page("VoyageReady", page =>
        {
            page.Get<SolicitingManager>().GetSolicitList();
            page.Get<AssuresUIExecutor>().Show();
        }),
        Page("VoyageBanner", page => page.Animate().Call(() => page.Get<SailingPopUpExecutor>().Show(R.Strings.Main_text_start))
            .Interval(2.4f).Loop()),
        Page("VoyageSettlement", page => Settle(page, known: true)),
        Page("VoyageSettlementFirst", page => Settle(page, known: false)),
        Page("VoyageBill", page => Settle(page, known: true).ShowBillWindows()),
    ];

    private static (string, Func<Catalogue, Node>) Page<T>(string name, Func<Node, T> open) => Page(name, page => { open(page); });

    private static (string, Func<Catalogue, Node>) Page(string name, Action<Node> open) => (name, _ => new Gallery.Stand(page =>
    {
        var save = page.Get<MarivosSaveModel>();
        PropertySaveData purse = save.PropertySaveData;
        save.TutorialData.CloseAll();
        page.Get<PortCollectionManager>().InitPortInfo();
        (purse.Lv, purse.Coin, purse.Diamond, purse.Invest) = (9, 124_000.ToBigNum(), 1280, 75);
        page.Get<PortCollectionManager>().AddPort();
        (save.SailingSaveData.isFirstSail, save.SailingSaveData.StartPort) = (false, PortType.Barcelona);
        save.SolicitingSaveData.UnlockRoleTypes.AddRange(page.Get<AssetsManager>().GetRoleTypesInPort(PortType.Barcelona).Skip(1));
        page.Get<SceneCreator>().Invoke(SceneCreator.Start);
        foreach (int room in Rooms.Where(room => BuildingManager.I.GetBuilding(room, true) == null))
            Furnish(room);
        open(page);
    }));

    private static void Furnish(int room)
    {
        BuildingManager.I.CreateBuilding(BuildingUpgradeEntrance.None, BuildingManager.I.GetBuildingInfo(room)!.BType, room, false);
        BuildingManager.I.GetBuilding(room, true)!.CompleteBuild();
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
        (save.TutorialData.SailSettle, save.SettleSaveData.PreEarning) = (known, 138_700);
        save.SettleSaveData.TotalEarningHistoryList = [79_800, 104_500, 91_200, 138_700];
        SailingSaveData voyage = save.SailingSaveData;
        (voyage.ConsumeEarning, voyage.RentEarning, voyage.CompleteSailCount) = (148_000, 38_400, 32);
        page.Get<SettleManager>().AtPortSettle();
        var settlement = page.Get<SettlementUIExecutor>();
        settlement.Show();
        return (SettlementPanel)settlement.GetPanel()!;
    }
}
