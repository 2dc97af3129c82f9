/*
 * Checks that people are drawn apart although their logical places may coincide. Put sets visitors
 * on deck 1 by cell coordinates, and Seen reads back, in cells, where the figure is drawn and not
 * where the visitor logically is. Distances are compared with CrowdSpacing.Apart.
 */
namespace Marivos.Tests;

public sealed class ThrongTests : IDisposable
{
    private readonly Aboard _game = new();

    public ThrongTests()
    {
        // The deck's own cast would get in the way of the measured distances, so only the cat's
        // test turns it on again.
        Deck.Look.All<DeckLife>()[0].Active = false;
        // Each step is also drawn, so the figures' places are up to date when the handlers added
        // later by the tests measure them.
        _game.Robot.Stepped += _game.Robot.Draw;
    }

    private MarivosFloor Deck => _game.Ship.MarivosBody.GetFloor(1);

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// In the first case the two meet head-on, walking between 48 and 56. In the second the other
    /// stands at 52, right on the way.
    /// </summary>
    [Theory]
    [InlineData(56, 2.75f, 48, 2.75f), InlineData(52, 2.75f, 52, 2.75f)]
    public void A_walker_steps_round_who_comes_or_stands_in_the_way(float fromX, float fromY, float toX, float toY)
    {
        Visitor walker = Put(48, 2.75f);
        Visitor other = Put(fromX, fromY);
        _game.Robot.Run(0.2f);
        bool there = false;
        walker.Walk(Deck.Plan.ToUnits(new Vector2(56, 2.75f)), () => there = true);
        other.Walk(Deck.Plan.ToUnits(new Vector2(toX, toY)), null);
        float nearest = float.MaxValue;
        _game.Robot.Stepped += () => nearest = MathF.Min(nearest, Vector2.Distance(Seen(walker), Seen(other)));

        _game.Robot.Until(() => there, 4);
        // The lower bound forbids walking through each other, and the upper one shows that they
        // did meet closely.
        Assert.InRange(nearest, CrowdSpacing.Apart * 0.7f, CrowdSpacing.Apart * 1.5f);
        _game.Robot.Run(12);
        // With nobody near any more, the sidestep must have worn off completely.
        Assert.Equal(walker.WorldPlace, walker.PersonSk.WorldPlace);
    }

    [Fact]
    public void Who_share_a_place_by_a_wall_stand_apart_before_it()
    {
        Visitor[] guests = [.. Enumerable.Range(0, 5).Select(_ => Put(54, 3.75f))];
        _game.Robot.Run(3);

        foreach (Visitor guest in guests)
        {
            Assert.All(
                guests.Except([guest]),
                other => Assert.InRange(Vector2.Distance(Seen(guest), Seen(other)), CrowdSpacing.Apart * 0.8f, 3)
            );
            // Pushing apart must not press a figure into the wall, and its depth has to fit the
            // place where it is drawn.
            Assert.True(guest.Ground!.IsFree(guest.PersonSk.WorldPlace));
            Assert.Equal(Deck.DepthAt(guest.PersonSk.WorldPlace), guest.PersonSk.WorldZ, 1e-6);
        }
    }

    [Fact]
    public void A_walker_steps_round_the_sitting_cat()
    {
        DeckLife life = Deck.Look.All<DeckLife>()[0];
        life.Active = true;
        Visitor walker = Put(48, 2.25f);
        _game.Robot.Run(0.2f);
        // The cat is set halfway along the walk from 48 to 52, and the rest of the cast far off at
        // 30, so only the cat can cause the detour.
        foreach (Denizen one in life.Cast)
            one.Place = Deck.Plan.ToUnits(new Vector2(one is ShipsCat ? 50 : 30, 2.25f));
        bool there = false;
        walker.Walk(Deck.Plan.ToUnits(new Vector2(52, 2.25f)), () => there = true);
        float nearest = float.MaxValue;
        _game.Robot.Stepped += () => nearest = MathF.Min(nearest, Vector2.Distance(Seen(walker), new Vector2(50, 2.25f)));

        _game.Robot.Until(() => there, 4);
        Assert.InRange(nearest, CrowdSpacing.Apart * 0.7f, CrowdSpacing.Apart * 1.5f);
    }

    private Vector2 Seen(Visitor guest) => Deck.Plan.ToCell(guest.PersonSk.WorldPlace);

    private Visitor Put(float along, float across)
    {
        Visitor guest = Crowd.Board(1)[0];
        guest.ResetStatus(readyOutShip: false);
        guest.Place = Deck.Plan.ToUnits(new Vector2(along, across));
        guest.Join(1);
        guest.PlayIdleAnimation(PersonDir.RigthDown);
        return guest;
    }
}
