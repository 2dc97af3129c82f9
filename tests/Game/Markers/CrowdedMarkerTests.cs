/*
 * Builds the scenes where markers stand closest together and checks that each one would receive a
 * tap aimed at it. The scenes are the plots and trade buttons of a port, the crew of a room, and
 * the jobs and dishes of a kitchen. Each test lets its scene settle and hands the visible markers
 * to the static AssertHeard, which turns points on a marker into pixels and asks the Pointer what
 * lies there. Nothing is tapped in that check, so it leaves the scene as it was and can be
 * repeated after each change.
 */
namespace Marivos.Tests;

/// <summary>Where several markers crowd, none takes the tap that is meant for another.</summary>
public sealed class CrowdedMarkerTests
{
    /// <summary>
    /// Shares of a marker's width and height. AssertHeard pairs each share with each other one, so
    /// this gives one point, while the three shares below give nine.
    /// </summary>
    private static readonly float[] Middle = [0.5f];

    /// <summary>These are broad and hold a word at their end.</summary>
    private static readonly float[] WholeFace = [0.1f, 0.5f, 0.9f];

    /// <summary>
    /// One game runs through the ports and sites, so what one round starts is still there in the
    /// next. The two sizes are a wide 16:9 screen and a narrower 4:3 one, on which the markers fall
    /// differently.
    /// </summary>
    [Theory]
    [InlineData(1920, 1080)]
    [InlineData(1024, 768)]
    public void In_every_port(int width, int height)
    {
        var screen = new NoScreen { Width = width, Height = height };
        using var game = new Aboard(30, HeadlessRobot.Bare() with { Screen = screen });
        MarivosShipCtrl ship = ShipAndWharfManager.I.ShipCtrl;
        var works = game.Robot.Get<PortBuildingManager>();
        FloorManager.ChangeOutside(true);
        game.Robot.Get<MainUIExecutor>().ShowAllMainUI(false);
        foreach (PortType port in PortPanel.portTypes)
        foreach (int site in (int[])[2, 3, 4, 5])
        {
            // Odd sites show a trade under way and even ones show none: the trade begun at site 3
            // is taken in at site 4, before the markers are looked at.
            bool trades = site % 2 == 1;
            PortInvertInfo route = game.Robot.Get<AssetsManager>().PortInvestComfigs[port].Infos[0];
            works.StartPortBuildTime(port, site);
            if (trades)
                works.StartPortInvestTime(port, route with { CDTime = 0 }, route.Level);
            else
                works.ReceivePortInvest(port);
            game.Robot.Get<PortBuildingExecutor>().Show(port);
            ship.wharfCtrl.SetPortPrefab(port, true);
            ship.SetPortCamera(port);
            game.Robot.Run(1.2f);
            // The plot being built shows its timer in place of its button. At site 3 that leaves
            // plots 2, 4 and 5, then the timer and the trade button, five markers in all.
            IEnumerable<string> plots = from level in (int[])[2, 3, 4, 5] where level != site select $"portBuildBtn{level}";
            string[] markers = [.. plots, "buildTimeBtn", trades ? "InvestConBtn" : "InvestBtn"];
            AssertHeard(game.Robot, markers.Select(name => game.Robot.Find(name)!), WholeFace, $"{port}, site {site}");
        }
    }

    [Fact]
    public void Over_every_crew()
    {
        using Aboard game = Managing.Rich(60);
        foreach (BuildingConfig row in game.Robot.Get<AssetsManager>().BuildingInfoDic.Values)
        {
            Building room = game.Build(row.Id, level: 9);
            // Rooms without crew, or without anything to unlock, have no markers here and would
            // fail the check for an empty list.
            if (room.EmployeeConfig == null || room.GetEmployUnlockTriggerDic().Count == 0)
                continue;
            room.BuildingEmployeeSaveData!.unLockReward = UnLockAutomatedReward.Received; // or its feast would cover the last one
            game.Screen.OpenUpgrade(row.Id);
            game.Robot.Run(1.2f);
            AssertHeard("nobody hired");
            // The crew is hired one by one because each hire changes which markers are shown, and
            // each of these states has to pass, the one after the last hire included.
            foreach (EmployeeInfo post in room.EmployeeConfig.Employees)
            {
                room.UnlockNewEmployee(PayType.None, post.EId, false);
                game.Robot.Run(0.1f);
                AssertHeard($"{post.EId} hired");
            }
            // The screen must be gone before the next room opens its own, as the same game serves
            // every room.
            game.Screen.Hide(destroy: true, hard: true);
            game.Robot.Run(0.5f);

            // This local function hides the static one of the same name, which is why the call
            // inside names the class. The query runs afresh at each call and so sees the markers
            // shown at that moment.
            void AssertHeard(string when) =>
                CrowdedMarkerTests.AssertHeard(
                    game.Robot,
                    room.All<EmployeeView>().Where(view => view.Shown).Select(view => view.btn),
                    Middle,
                    $"{row.BType}, {when}"
                );
        }
    }

    /// <summary>Seen from afar, when the markers are largest beside the room.</summary>
    [Theory]
    [InlineData(Aboard.Restaurant)]
    [InlineData(Aboard.JuiceBar)]
    [InlineData(102010)]
    [InlineData(102015)]
    public void Over_every_kitchen(int bId)
    {
        using Aboard game = Managing.Rich(60);
        var room = (Restaurant)game.Build(bId, level: 9);
        // One chair serves as the guest's place for every dish, so that all food points can be
        // filled at once.
        BITrigger chair = room.FindTriggers(FacilityType.DiningChair)[0];
        var guest = new FacilityInfo(chair.FacilityType, chair.CustomId);
        room.AddCookView(new TaskInfo(""));
        foreach (BITrigger place in room.FindTriggers(FacilityType.FoodPoint))
            room.DisplayFood(new TaskInfo("") { Target = place, RelateInfo = guest }, showManualView: true);
        FloorManager.ChangeFloor(room.Config.Floor, true);
        var view = game.Robot.Get<SceneViewCtrl>();
        // The focus is dropped first, so that the camera can be set by hand to its largest size.
        view.CancelFocus();
        view.SetMainCamera(room.WorldPlace, view.GetCurSizeMax);
        game.Robot.Run(3.5f);
        AssertHeard(game.Robot, room.All<ManualOperationView>().Select(job => job.manualBtn), Middle, $"{room.Data.Type}");
    }

    /// <summary>
    /// An empty list fails at once, as the loops below would otherwise pass without checking
    /// anything.
    /// </summary>
    private static void AssertHeard(Robot robot, IEnumerable<Box> markers, float[] shares, string where)
    {
        Assert.NotEmpty(markers);
        foreach (Box marker in markers)
        foreach (float across in shares)
        foreach (float up in shares)
        {
            // The offset is measured from the pivot. With a pivot of 0.5, a share of 0.5 gives no
            // offset and 0.9 gives 0.4 of the extent.
            Vector2 pixel = robot.PixelOf(marker, marker.Extent * (new Vector2(across, up) - marker.Pivot));
            Box? hit = robot.Get<Pointer>().Hit(pixel);
            Assert.True(hit == marker, $"{where}: {hit?.Name} takes the tap on {marker.Name}");
        }
    }
}
