/*
 * Checks the ship as a whole: pausing and speed, the camera and the change of floors, levels and
 * cleared areas, capacity, walking, and drawing depth. Most tests start an Aboard, act through the
 * managers as the game would, let the Robot advance time, and read positions or flags. Floors,
 * rooms and walkers are tied together by the floor number, which serves as key for the deck, its
 * path finder and its service desk. AtTheStairs prepares the walker for the tests on walking.
 */
namespace Marivos.Tests;

public sealed class ShipTests
{
    private sealed class Listener : IListenFloorChange
    {
        public List<int> Heard { get; } = [];

        public void FloorChange(int cur) => Heard.Add(cur);
    }

    /// <summary>
    /// The first to pause owns the pause; later calls to Pause neither take it over nor are
    /// counted, so in "+A +B -A" A alone ends it. A forced pause does take it over: after "+A !B"
    /// only B can resume. A forced resume ends it for anybody, after which B can own a new one.
    /// </summary>
    [Theory]
    [InlineData("+A +B -B", true)]
    [InlineData("+A +B -A", false)]
    [InlineData("+A +A -A", false)]
    [InlineData("+A !B -A", true)]
    [InlineData("+A !B -B", false)]
    [InlineData("+A ? +B -B", false)]
    public void Only_the_owner_ends_a_pause_unless_it_is_forced(string calls, bool paused)
    {
        using var robot = new HeadlessRobot();
        MarivosManager ship = MarivosManager.I;
        var mover = new Node();
        robot.Get<Stage>().World.Add(mover);
        bool moved = false;
        // Shows whether time really stands still: the callback comes after an interval of 1, which
        // the run of 0.2 reaches only at tenfold speed (0.2 x 10 = 2) and unpaused.
        mover.Animate(MarivosManager.ANIMKEY).Interval(1).Call(() => moved = true);
        // The first character chooses the call and the rest is the key; "?" stands without a key,
        // and ForceResume takes none.
        foreach (string call in calls.Split(' '))
            (
                (Action<string>)(
                    call[0] switch
                    {
                        '+' => ship.Pause,
                        '-' => ship.Resume,
                        '!' => ship.ForcePause,
                        _ => _ => ship.ForceResume(),
                    }
                )
            )(call[1..]);
        ship.HandleSpeedUp(10);
        robot.Run(0.2f);
        Assert.Equal((paused, !paused), (ship.PauseMark, moved));
    }

    [Fact]
    public void The_camera_returns_to_where_a_deck_was_left_for_the_outside()
    {
        using var game = new Aboard();
        var listener = new Listener();
        // Registered before the request for deck 1, which is already the current one. That request
        // must not be heard, so the list at the end holds only -10 for the outside and 1 for the
        // return.
        FloorManager.ListenFloorChange(listener);
        FloorManager.ChangeFloor1(filterSame: true);
        game.Robot.Get<SceneViewCtrl>().SetMainCamera(new Vector2(3, 4), 5);
        FloorManager.ChangeOutside(true);
        Assert.False(game.Ship.MarivosBody.GetFloor(1).Look.Shown);
        game.Robot.Get<SceneViewCtrl>().SetMainCamera(new Vector2(-9, 0), 5);
        FloorManager.ChangeFloor1(true);
        // The place comes back as it was left on the deck, not as it was moved outside. The size
        // does not: 5 was set, but 9 is found.
        Assert.Equal((new Vector2(3, 4), 9f), (game.Robot.Get<Camera>().Place, game.Robot.Get<Camera>().Size));
        Assert.Equal([-10, 1], listener.Heard);
    }

    [Fact]
    public void A_ship_dragged_out_of_view_comes_back_with_the_next_stop_of_the_lift()
    {
        using var game = new Aboard();
        var inCorner = new Vector2(-34, 29);
        var overDeck = new Vector2(3, 4);
        game.Robot.Get<SceneViewCtrl>().SetMainCamera(overDeck, 9);
        FloorManager.ChangeFloor1(filterSame: true);
        // As long as the deck is in view, asking for the same floor leaves the camera where it is.
        Assert.Equal(overDeck, game.Robot.Get<Camera>().Place);

        // Two ways to come back: straight to the floor one is already on, and by way of the
        // outside. Both must fetch the camera, though filterSame is set.
        foreach (Action stop in (Action[])[() => { }, () => FloorManager.ChangeOutside(true)])
        {
            game.Robot.Get<SceneViewCtrl>().SetMainCamera(inCorner, 9);
            Assert.False(game.Ship.MarivosBody.GetFloor(1).IsInView);
            stop();
            FloorManager.ChangeFloor1(filterSame: true);
            Assert.True(game.Ship.MarivosBody.GetFloor(1).IsInView);
        }
    }

    /// <summary>
    /// The drags start at (600, 300), so the four ends pull towards the four corners, 500 across
    /// and 200 up or down.
    /// </summary>
    [Theory]
    [InlineData(1100, 500), InlineData(100, 100), InlineData(100, 500), InlineData(1100, 100)]
    public void No_drag_loses_the_ship(float toX, float toY)
    {
        using var game = new Aboard();
        game.Robot.Run(1);
        for (int drag = 0; drag < 12; drag++)
            game.Robot.Drag(new Vector2(600, 300), new Vector2(toX, toY), 0.2f);
        // Runs on after the last drag, so that what the camera still does by itself is part of the
        // result.
        game.Robot.Run(3);
        MarivosFloor deck = game.Ship.MarivosBody.GetFloor(1);
        Vector2 middle = game.Robot.Get<Camera>().Place;
        // A distance near 0 means that the middle of the view lies on the deck or within 0.1 of
        // its edge.
        Assert.InRange(Vector2.Distance(deck.Nearest(middle), middle), 0, 0.1f);
    }

    [Fact]
    public void A_new_level_brings_its_deck_with_the_rooms_that_belong_to_it()
    {
        using var game = new Aboard();
        Assert.Equal([1], game.Ship.MarivosBody.FloorDic.Keys);
        // Takes the level from the unlocking table, so the test holds when the table changes;
        // floor 3 must still be missing at that level.
        game.Save.PropertySaveData.Lv = game.Ship.AssetsManager.GetFloorUnlockings[2].Level;
        game.Save.CallOnLevelUp();
        Assert.Equal((true, false), (game.Ship.MarivosBody.FloorDic.ContainsKey(2), game.Ship.MarivosBody.FloorDic.ContainsKey(3)));
        Building desk = game.Buildings.AllServiceCenterDic[2];
        // The desk exists as soon as its deck does but stays hidden until that floor is chosen;
        // then the desk of floor 1 hides in its turn.
        Assert.False(desk.buildingContainer.Shown);
        FloorManager.ChangeFloor2(true);
        Assert.Equal((true, false), (desk.buildingContainer.Shown, game.Buildings.AllServiceCenterDic[1].buildingContainer.Shown));
        Assert.NotNull(game.Robot.Get<DeckJPSUtility>().SelectJPSRoot(2));
    }

    [Fact]
    public void A_cleared_area_opens_its_floor_and_its_stroll_points()
    {
        using var game = new Aboard();
        MarivosFloor deck = game.Ship.MarivosBody.GetFloor(1);
        DeckJPSUtility walking = game.Robot.Get<DeckJPSUtility>();
        int area = deck.Plan.LockAreas[0].ShadowID;
        StrollPoint inside = deck.strollPointsCon[area].First();
        (bool, bool) Open() => (walking.SelectJPSRoot(1)!.CellAt(inside.Place)!.Value.Walkable, deck.StrollPoints.Contains(inside));
        // Open reads two separate things, the walkable cell under the point and the deck's list of
        // points, and each must change.
        Assert.Equal((false, false), Open());
        // Three places learn of the clearing: the save, the path finder and the deck. The second
        // makes the cell walkable, and the third concerns the stroll points.
        game.Save.SetLockRubbishAreaId(area);
        walking.RemoveLockArea(game.Ship.AssetsManager._BuildingUnlockingInfos[area]);
        deck.OnAreaUnlock(area);
        Assert.Equal((true, true), Open());
    }

    [Fact]
    public void Staying_guests_take_places_but_never_more_than_there_are()
    {
        using var game = new Aboard(level: 5);
        int places = game.Ship.GetTotalCapacity();
        // The local variable and the dictionary hold the same list, so the AddRange below also
        // changes the save.
        List<int> staying = game.Save.SolicitingSaveData.StayVisitorDic[UICommon.NoBId] = [1];
        Assert.Equal(places - 1, game.Ship.GetSolicitingRoomInfos(true).Count);
        // Adds the ids 2 to places + 1, which with guest 1 makes one more than there are places.
        // The result must then be empty, while the total capacity stays the same.
        staying.AddRange(Enumerable.Range(2, places));
        Assert.Empty(game.Ship.GetSolicitingRoomInfos(true));
        Assert.Equal(places, game.Ship.GetTotalCapacity());
    }

    [Fact]
    public void A_walk_rests_in_a_pause_and_hurries_with_the_game()
    {
        using var game = new Aboard();
        (Node walker, DeckJPSUtility walking, Vector2 target) = AtTheStairs(game);
        List<string> arrivals = [];
        walking.Walk(walker, 1, target, 2, null, () => arrivals.Add("replaced"));
        // A second walk for the same walker replaces the first, whose callback must then never
        // come.
        walking.Walk(walker, 1, target, 2, null, () => arrivals.Add("arrived"));
        Vector2 start = walker.Place;
        game.Ship.Pause("test");
        game.Robot.Run(1);
        Assert.Equal(start, walker.Place);
        game.Ship.Resume("test");
        // At normal speed the way might take longer than the limit of 1 below.
        game.Ship.HandleSpeedUp(30);
        // The pattern asks for exactly one arrival, whichever it is; the next line checks which.
        game.Robot.Until(() => arrivals is [_], atMost: 1);
        Assert.Equal(["arrived"], arrivals);
        Assert.InRange(Vector2.Distance(walker.Place, target), 0, 0.3f);
    }

    [Theory]
    [InlineData(1, false)]
    [InlineData(77, false)]
    [InlineData(1, true)]
    public void A_walk_that_cannot_begin_is_an_error_but_ends_in_the_next_update(int pathId, bool givenUp)
    {
        using var game = new Aboard();
        (Node walker, DeckJPSUtility walking, Vector2 near) = AtTheStairs(game);
        int arrivals = 0;
        // A walk that can begin goes first. Its 100 would show in the sum if the failing walk let
        // the callback of the replaced one through.
        walking.Walk(walker, 1, near, 2, null, () => arrivals += 100);
        var overboard = new Vector2(300, 0);
        if (pathId != 1)
            walking.Leave(walker, 1);
        walking.Walk(walker, pathId, overboard, 2, null, () => arrivals++);
        // The callback must not run inside Walk itself, so that a caller can finish its own work
        // first.
        Assert.Equal(0, arrivals);
        // Leaving before the next update cancels the callback, though the walker is still found at
        // the target and the error is still logged.
        if (givenUp)
            walking.Leave(walker, pathId);
        game.Ship.Resume("");
        game.Robot.Run(0.2f);
        Assert.Equal((givenUp ? 0 : 1, overboard), (arrivals, walker.Place));
        Assert.Single(game.Robot.Get<Log>().TakeErrors());
    }

    [Fact]
    public void On_a_porch_one_is_as_deep_as_on_the_deck_and_before_the_room()
    {
        using var game = new Aboard();
        Building room = game.Build(Aboard.Restaurant);
        MarivosFloor deck = room.Above<MarivosFloor>()!;
        Vector2 door = room.StandALocPos(room.GetEntranceTrigger());
        // The door is given relative to the room, so the room's place is added for the deck's
        // measure and the room's Z for its own; both must agree to nine decimals.
        Assert.Equal(deck.DepthAt(room.Place + door), room.Z + room.DepthAt(door), 9);
        // A smaller Z is nearer to the viewer, so someone at the door must be below each piece of
        // the room.
        Assert.All(room.Look.Pieces, piece => Assert.True(room.WorldZ + room.DepthAt(door) < piece.WorldZ));
    }

    /// <summary>
    /// Puts a walker on the deck's ConvertPoint and joins it to the paths of floor 1, as Walk on
    /// that floor expects. The target is the first stroll point.
    /// </summary>
    private static (Node, DeckJPSUtility, Vector2 Target) AtTheStairs(Aboard game)
    {
        MarivosFloor deck = game.Ship.MarivosBody.GetFloor(1);
        DeckJPSUtility walking = game.Robot.Get<DeckJPSUtility>();
        var walker = new Node { Place = deck.ConvertPoint.Place };
        walking.Join(walker, 1);
        return (walker, walking, deck.StrollPoints[0].Place);
    }
}
