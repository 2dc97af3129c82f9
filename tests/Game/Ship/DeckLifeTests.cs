/*
 * Plays the game without a window and checks the cast that animates deck 1. Each test makes an
 * Aboard, lets its Robot advance time, and reads the outcome through Life, which goes to the
 * running ship. The tests cover what the first view frames, where the cast stands at each step of
 * a run, and whether guests end up the same with the cast switched on or off.
 */
namespace Marivos.Tests;

public sealed class DeckLifeTests
{
    /// <summary>
    /// Looked up anew at each use, so it follows the ship of the current game; an Aboard must exist
    /// before it is read.
    /// </summary>
    private static DeckLife Life => MarivosManager.I.MarivosBody.GetFloor(1).Look.All<DeckLife>()[0];

    [Theory]
    [InlineData(1920), InlineData(1440)]
    public void The_first_view_frames_the_open_rooms_and_the_crew_at_work(int width)
    {
        using var game = new Aboard(machine: HeadlessRobot.Bare() with { Screen = new NoScreen(width) });
        game.Build(Aboard.Restaurant);
        game.Robot.Run(0.1f);

        Assert.All(
            game.Buildings.GetAllBuildings().Where(room => room.Config.Floor == 1 && room.Data.Type != BuildingType.Foredeck),
            room => Assert.True(InView(room), room.Name)
        );
        Assert.InRange(Life.Cast.Count(one => one.Shown && InView(one)), 7, 12);

        // The height limit is fixed while the width varies: a node at x = 1500 is in view at width
        // 1920 but not at 1440.
        bool InView(Node node) => game.Robot.PixelOf(node) is { X: > 0, Y: > 0 and < 1080 } pixel && pixel.X < width;
    }

    [Fact]
    public void They_keep_off_the_furniture_and_make_room_as_guests_come()
    {
        using var game = new Aboard();
        PathFinder deck = game.Robot.Get<DeckJPSUtility>().SelectJPSRoot(1)!;
        HashSet<string> done = [];
        Denizen[] afoot = [.. Life.Cast.Where(one => one is not Gull)];
        List<Puppet> hands = Life.All<Puppet>();
        game.Robot.Stepped += () =>
        {
            // A diagonal step may graze the corner of a blocked cell.
            Assert.All(
                afoot,
                one =>
                    Assert.True(
                        !one.Active
                            || deck.IsFree(one.Place)
                            || deck.IsFree(one.Place + new Vector2(0.03f, 0))
                            || deck.IsFree(one.Place - new Vector2(0.03f, 0))
                            || deck.IsFree(one.Place + new Vector2(0, 0.03f))
                            || deck.IsFree(one.Place - new Vector2(0, 0.03f))
                    )
            );
            // Gathered at each step, because a motion may begin and end within the run and a look
            // at the end would miss it.
            done.UnionWith(hands.Select(hand => hand.Playing));
        };
        game.Robot.Run(40);
        Assert.Superset(new HashSet<string> { "front_scrub", "front_paint", "front_carry" }, done);
        Assert.Equal(12, Life.Cast.Count(one => one.Active));

        Crowd.Board(48);
        // Waits for exactly 6 active, down from the 12 above.
        game.Robot.Until(() => Life.Cast.Count(one => one.Active) == 6, 90);
    }

    [Fact]
    public void Neither_they_nor_the_side_steps_change_what_guests_do()
    {
        // Compares each guest's place and state in boarding order and without tolerance, so the
        // smallest influence on a guest shows.
        Assert.Equal(Play(watched: false), Play(watched: true));

        static (Vector2, string?)[] Play(bool watched)
        {
            using var game = new Aboard();
            game.Build(Aboard.Restaurant);
            Life.Enabled = watched;
            Visitor[] guests = Crowd.Board(20);
            if (watched)
                game.Robot.Stepped += game.Robot.Draw;
            game.Robot.Run(20);
            return [.. guests.Select(guest => (guest.WorldPlace, guest.Fsm?.CurStateName))];
        }
    }
}
