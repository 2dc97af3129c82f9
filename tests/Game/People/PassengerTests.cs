/*
 * Follows passengers over longer stretches: strolling, being placed on decks, surviving a restart,
 * boarding, changing decks and being recycled. Most tests open a ship through Crowd.Ship, which
 * shows floor 1, and let the robot run between checks. Canteen serves where a visit to a room is
 * needed. Visitors live in VisitorManager.I, and those pushed back to it may be handed out again,
 * so nothing of their former visit may cling to them.
 */
namespace Marivos.Tests;

public class PassengerTests
{
    [Fact]
    public void Everybody_keeps_strolling_and_nobody_stops_in_another()
    {
        using var robot = Crowd.Ship();
        Visitor[] guests = Crowd.Board(12);
        // A cabin that isn't built can't take its guest.
        guests[0].Info.RoomType = BuildingType.GuestRoomLv1;
        guests[0].Info.RoomId = 101001;
        var stood = new int[guests.Length];
        for (int second = 0; second < 240; second++)
        {
            Vector2[] before = [.. guests.Select(guest => guest.WorldPlace)];
            robot.Run(1);
            // A guest without a task is fine only while a building directs him.
            Assert.All(guests, guest => Assert.True(guest.HasTask || guest.FsmImpl is BuildingFsmImpl));
            // Counts, inside the check itself, how many seconds in a row each guest has stood
            // still on deck. Moving or being in a room sets the count back to 0, and the sixteenth
            // second fails.
            foreach ((int i, Visitor guest) in guests.Index())
                Assert.InRange(stood[i] = guest.WorldPlace == before[i] && guest.FsmImpl is DeckFsmImpl ? stood[i] + 1 : 0, 0, 15);
            Visitor[] standing = [.. guests.Where((_, i) => stood[i] > 0)];
            // Only those standing are compared, so people may pass through the same spot while
            // walking.
            Assert.DoesNotContain(standing, one => standing.Any(other => other != one && Vector2.Distance(one.Place, other.Place) < 0.15f));
        }
    }

    [Fact]
    public void Nobody_is_put_down_in_a_bench_or_beyond_the_rail()
    {
        using var game = new Aboard(level: 18);
        Visitor guest = Crowd.Board(1)[0];
        for (int i = 0; i < 600; i++)
        {
            // Goes round decks 1, 2 and 3, giving 200 random placings on each.
            int floor = 1 + i % 3;
            DeckFsmImpl.I.RandomVisitorInFloor(guest, floor, false);
            Assert.True(game.Robot.Get<DeckJPSUtility>().SelectJPSRoot(floor)!.IsFree(guest.Place), $"{guest.Place} on deck {floor}");
            // Guest and rooms are reset after each placing, so that places taken in one round
            // don't limit the next.
            guest.ResetStatus(readyOutShip: false);
            game.Buildings.GetAllBuildings().ForEach(room => room.ResetStatus());
        }
    }

    [Fact]
    public void The_same_people_are_aboard_after_a_restart_save_those_whose_record_is_lost()
    {
        var store = new Store();
        (int, RoleType, int, int)[] before;
        using (var robot = Crowd.Ship(store))
        {
            Visitor[] guests = [.. Crowd.Board(3), .. Crowd.Board(1, RoleType.Painter)];
            robot.Run(5);
            Assert.Equal([0, 0, 0, 4], guests.Select(guest => guest.Info.Duration));
            // The id stays in the list while its record goes, so the restart meets an id with
            // nothing behind it and must leave that guest out.
            robot.Get<MarivosSaveModel>().RemoveVisitorInfo(guests[1].Info.Id, removeId: false);
            before = [.. guests.Except([guests[1]]).Select(Who)];
        }
        using var again = new HeadlessRobot(store, scene: true);
        // Compares in order, so the others must come back in the same sequence with the same id,
        // role, look and duration.
        Assert.Equal(before, VisitorManager.I.AllVisitors.Values.Select(Who));
        Assert.All(VisitorManager.I.AllVisitors.Values, guest => Assert.True(guest.HasTask));

        static (int, RoleType, int, int) Who(Visitor guest) =>
            (guest.Info.Id, guest.Info.RoleType, guest.PersonSk.Number, guest.Info.Duration);
    }

    [Fact]
    public void Twenty_recruits_wait_on_the_wharf_and_the_rest_are_aboard()
    {
        using var robot = Crowd.Ship();
        StrollPoint[] points = [new() { X = 1 }, new() { X = 2 }, new() { X = 3 }];
        var wharf = new Node { Children = points };
        robot.Get<Stage>().World.Add(wharf);
        VisitorInfo[] recruits =
        [
            .. Enumerable.Range(0, 23).Select(i => VisitorManager.I.RandomCommonVisitor(0, [RoleType.Normal1 + i % 3])),
        ];

        VisitorManager.I.SolicitCreateVisitorsAtSharf(recruits, wharf, points);

        // The three points are used in turn: recruits 0, 1 and 2 stand at X 1, 2 and 3, and
        // recruit 3 at 1 again.
        Assert.Equal(Enumerable.Range(0, 20).Select(i => i % 3 + 1f), VisitorManager.I.AtPortVisitorsList.Select(guest => guest.X));
        Assert.Equal([1, 1, 1], VisitorManager.I.NewVisitorsList.Skip(20).Select(guest => guest.Data.Floor));
        // Except also drops duplicates, so 23 left over means that all ids differ and none is 0.
        Assert.Equal(23, recruits.Select(info => info.Id).Except([0]).Count());
    }

    [Fact]
    public void From_another_deck_one_takes_the_stairs_and_is_seen_only_on_the_shown_one()
    {
        using var robot = Crowd.Ship();
        // Gives the guest somewhere to go on floor 1, so that being put on floor 2 sends him to
        // the stairs at once.
        Canteen canteen = Canteen.Open(robot);
        robot.Get<MarivosSaveModel>().PropertySaveData.Lv = 50;
        MarivosManager.I.MarivosBody.UnlockNewFloor(2);
        Visitor guest = VisitorManager.I.ReplenishNormalVisitor();
        DeckFsmImpl.I.RandomVisitorInFloor(guest, 2, false);
        Assert.True(guest.Is(VisitorFSMState.ConvertFloor));
        // Floor 1 is the one on view, so on floor 2 he stays hidden.
        Assert.False(guest.content.Shown);

        robot.Until(() => guest.Data.Floor == 1);
        Assert.True(guest.content.Shown);
        Assert.InRange(Vector2.Distance(guest.WorldPlace, FloorManager.GetConvertPoint(1).WorldPlace), 0, 0.2f);
        robot.Until(() => guest.Parent == canteen);
    }

    [Fact]
    public void Who_leaves_in_the_middle_of_a_visit_leaves_nothing_behind_for_the_next()
    {
        using var robot = Crowd.Ship();
        Canteen canteen = Canteen.Open(robot);
        Visitor guest = Crowd.Board(1, RoleType.Painter)[0];
        robot.Until(() => guest.PersonSk.Playing.EndsWith("sit"));
        Assert.Equal(Attire.Evening, guest.PersonSk.Attire);

        // The second push must have no effect. If it pooled the guest twice, he would turn up
        // twice among the next forty and Single would fail.
        VisitorManager.I.Push(guest);
        VisitorManager.I.Push(guest);
        Assert.False(canteen.Director.Holds(guest));
        Assert.Empty(VisitorManager.I.AllVisitors);

        Visitor[] next = [.. Enumerable.Range(0, 40).Select(_ => VisitorManager.I.CreateTempVisitor(RoleType.Normal2))];
        Assert.Single(next, guest);
        Vector2 place = guest.Place;
        // A walk, delay or change of clothes left over from the broken-off visit would show during
        // this run.
        robot.Run(20);
        Assert.Equal((place, "front_idle", Attire.Own), (guest.Place, guest.PersonSk.Playing, guest.PersonSk.Attire));
        Assert.False(guest.blueCircle.Active || guest.yellowCircle.Active);
    }
}
