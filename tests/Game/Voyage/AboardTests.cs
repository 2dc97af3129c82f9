/*
 * Runs the game with its scene to check that missions and guests stay in step with the objects
 * that stand in it. Start builds each robot on the same store and clock, so a second robot in one
 * test continues from what the first one saved. The test framework creates the class anew for each
 * test, so nothing passes from one test to another.
 */
namespace Marivos.Tests;

/// <summary>With the scene, where rooms and guests hold their records themselves.</summary>
public sealed class AboardTests
{
    private readonly SimulatedClock _clock = new();
    private readonly Store _store = new();

    [Fact]
    public void The_first_mission_follows_the_real_building_site()
    {
        using HeadlessRobot robot = Start();
        var missions = robot.Get<MissionManager>();
        MissionItemInfo item = missions.GetMissionItems(MissionItemType.Main)[0];
        BuildingManager.I.CreateBuilding(BuildingUpgradeEntrance.Mission, BuildingType.Restaurant, item.MissionConfig.BId, false);
        missions.RefreshAllItems();
        Assert.Equal(MissionItemState.UnderWay, item.ItemState);
        robot.Until(() => item.Building!.Data.CompleteBuild);
        // The mission is expected to complete without another RefreshAllItems, just from the
        // building being done.
        Assert.Equal((MissionItemState.Completed, 1), (item.ItemState, item.CurProgress));
    }

    /// <summary>
    /// The first game only writes two guests without a room and is closed before the second starts.
    /// There guest 7 gets the cabin and guest 8 gets none, so one shows the room and the other the
    /// time. Thirty minutes are 1800 seconds; the rest of the range leaves space for the 3 seconds
    /// run afterwards.
    /// </summary>
    [Fact]
    public void A_guest_aboard_keeps_his_room_and_the_time_that_passed_during_a_sleep()
    {
        using (HeadlessRobot before = Start())
        {
            var stored = before.Get<MarivosSaveModel>();
            stored.SaveVisitorInfo(new VisitorInfo(7, RoleType.Model, BuildingType.None, UICommon.NoBId, "Visitor_400001", true, 9000));
            stored.SaveVisitorInfo(new VisitorInfo(8, RoleType.Model, BuildingType.None, UICommon.NoBId, "Visitor_400001", true, 9000));
            stored.AddNewVisitorId(7);
            stored.AddNewVisitorId(8);
        }
        using HeadlessRobot robot = Start();
        var save = robot.Get<MarivosSaveModel>();
        int cabin = robot.Get<AssetsManager>().BuildingTypeIdsDic[BuildingType.GuestRoomLv1][0];
        robot.Get<SolicitingManager>().SetResidentVisitor(new BuildingSaveData(cabin, BuildingType.GuestRoomLv1), 7);
        _clock.Pass(TimeSpan.FromMinutes(30));
        robot.Run(3);
        foreach (Visitor guest in VisitorManager.I.AllVisitors.Values)
            guest.SaveInfo();
        Assert.Equal(cabin, save.LoadVisitorInfo(7)!.RoomId);
        Assert.InRange(save.LoadVisitorInfo(8)!.Duration, 1800, 1805);
        Assert.True(robot.Get<SailingManager>().HaveOfflineRevenue);
    }

    private HeadlessRobot Start()
    {
        // The guides are closed in the store before the robot is built, and only if no record
        // exists, so a later start keeps what the game saved.
        if (!_store.HasKey("TutorialDataPath"))
        {
            var guides = new TutorialData();
            guides.CloseAll();
            _store["TutorialDataPath"] = JsonUtils.ToJson(guides);
        }
        return new HeadlessRobot(HeadlessRobot.Bare(_store) with { WallClock = _clock }, scene: true);
    }
}
