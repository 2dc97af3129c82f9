namespace Marivos.Soak;

/// <summary>Makes the ship grow, one change at a time and whoever is inside. Nothing is paid for.</summary>
public sealed class Shipwright(Game game, RandomSource random)
{
    /// <summary>Everything is on offer from this level of the ship.</summary>
    private const int LastLevel = 35;

    public const string GuidesKey = "TutorialDataPath";

    private MarivosSaveModel Save => game.Get<MarivosSaveModel>();
    private AssetsManager Assets => game.Get<AssetsManager>();
    private static BuildingManager Buildings => BuildingManager.I;
    private static MarivosBodyCtrl Body => MarivosManager.I.MarivosBody;

    private IEnumerable<BuildingConfig> Slots =>
        ShipLooks.Plan.Slots.Select(slot => Assets.GetBuildingInfo(slot.Id)).OfType<BuildingConfig>().Where(row => !row.IsScenery);

    /// <summary>The rooms that have not reached their last level.</summary>
    public IEnumerable<int> Unfinished => Slots.Select(row => row.Id).Where(id => Buildings.GetBuilding(id)?.IsMaxLevel() != true);

    /// <param name="grown">How much of its final size the ship should have by now, from 0 to 1.</param>
    public void Work(double grown)
    {
        if (Save.GetLv() < Math.Min(1, 2 * grown) * LastLevel)
            RaiseShip(Save.GetLv() + 1);
        foreach (LockAreaView area in Body.FloorDic.Values.SelectMany(deck => deck.LockAreaViews.Values).Where(IsDue).ToArray())
            area.OnClearBtnClick();
        foreach (Building room in Buildings.GetAllBuildings(true).Where(room => room.Data.BuildingState != BuildingState.None))
            if (room.Data.IsBuilding)
                room.CompleteBuild();
            else
                room.CompleteUpgrade();
        foreach (BuildingConfig slot in Slots.Where(IsOpen).Take(2))
            Buildings.CreateBuilding(BuildingUpgradeEntrance.Build, slot.BType, slot.Id, isDefault: false);

        List<Building> rooms = Buildings.GetAllBuildings().FindAll(room => !room.Config.IsScenery);
        random.Shuffle(rooms);
        foreach (Building room in rooms.Where(room => !room.IsMaxLevel() && IsRipe(room)).Take(grown < 1 ? 3 : rooms.Count))
            Buildings.BuildingUpgrade(room);
        Decorate(rooms[0]);
        Staff(rooms[^1]);
        if (rooms.Find(room => room is GuestRoom && !room.SolicitingManager.IsRoomHadSetResidentVisitor(room.bId).Has) is { } cabin)
            Let(cabin);

        bool IsRipe(Building room) => grown >= 1 || room.Data.Level < grown * room.Config.LvInfos.Count && room.FsmImpl?.GuestCount != 0;
    }

    /// <summary>For a game that is yet to begin.</summary>
    public static void SkipGuides(Store store)
    {
        var guides = new TutorialData();
        guides.CloseAll();
        store[GuidesKey] = JsonUtils.ToJson(guides);
    }

    public void RaiseShip(int level)
    {
        while (Save.GetLv() < level)
        {
            Save.PropertySaveData.Lv++;
            Save.SaveProperty();
            Save.CallOnLevelUp();
            Assets.AddBuildingPrefabByLevel();
        }
    }

    private bool IsDue(LockAreaView area) => !area.Destroyed && !Save.IsAreaUnlock(area.areaId) && Save.GetLv() >= LevelOf(area.areaId);

    private int LevelOf(int areaId) => Assets._BuildingUnlockingInfos[areaId].Level;

    private bool IsOpen(BuildingConfig slot) =>
        Buildings.GetBuilding(slot.Id, true) == null
        && Body.FloorDic.TryGetValue(slot.Floor, out MarivosFloor? deck)
        && deck.LockAreaViews.GetValueOrDefault(slot.ShadowID) is not { Destroyed: false };

    private void Decorate(Building room)
    {
        foreach (string id in room.DIYCustomIds)
            if (Assets.GetDIYItemInfo(room.Data.Type, id) is { } looks)
                room.ChangeDIYItem(id, random.Pick(looks.Details).Order, save: true);
    }

    /// <summary>Hires or trains one, so that every mix of staff and hand work comes about.</summary>
    private void Staff(Building room)
    {
        if (room.EmployeeTriggerDic.Count == 0)
            return;
        int id = random.Pick([.. room.EmployeeTriggerDic.Keys]);
        if (room.UnlockEmployeeDic.ContainsKey(id))
            room.EmployeeUpgrade(PayType.None, id);
        else
            room.UnlockNewEmployee(PayType.None, id, isDefault: false);
        room.FsmImpl?.ContinueToRun();
    }

    /// <summary>Only residents ever enter a cabin. Where nobody aboard is grand enough for it, somebody is sent for.</summary>
    private void Let(Building cabin)
    {
        int stars = SolicitingManager.QueryRoomLowestVisitorLevel(cabin.Data.Type);
        if (VisitorManager.I.AllVisitors.Values.FirstOrDefault(one => !one.Info.IsResident && Suits(one.Info.RoleType)) is { } guest)
            cabin.SolicitingManager.SetResidentVisitor(cabin.Data, guest.Info.Id);
        else if (!cabin.SailingManager.IsAtPort())
            VisitorManager.I.ReplenishSpecialVisitor([random.Pick([.. Assets.SpecialRoleTypes.Where(Suits)])], playFocus: false);

        bool Suits(RoleType role) => Assets.SpecialRoleTypes.Contains(role) && Assets.GetRoleLevel(role) >= stars;
    }
}
