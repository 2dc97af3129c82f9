/*
 * Checks the idlers, figures that fill the decks for show, and the walls that rise around a
 * building site. The idlers need a machine with a screen and a picture cache, which WithWindow
 * supplies; without it none are made. The tests change the number of guests, the level or the
 * visible floor, run the game briefly so that the idlers can react, and then read them from the
 * floor. Others compare planned names with what the game has: motions with the repertoires, and
 * clothes with the known pictures.
 */
namespace Marivos.Tests;

public sealed class IdlerTests
{
    private static Machine WithWindow =>
        HeadlessRobot.Bare() with
        {
            Screen = new NoScreen { AtlasSize = 4096 },
            PictureCache = new Blanks(),
        };

    private static MarivosFloor Deck => MarivosManager.I.MarivosBody.GetFloor(1);
    /// <summary>
    /// Evaluated at each use, so it gives the state of that moment; crew are left out by their
    /// plan.
    /// </summary>
    private static Idler[] Holidaymakers => [.. Deck.All<Idler>().Where(idler => idler.Shown && idler.Plan.Crew == null)];

    [Fact]
    public void More_come_with_the_guests_and_the_level_and_all_rest_while_their_deck_is_hidden()
    {
        using var game = new Aboard(machine: WithWindow);
        // The empty change gives the starting count: with no guests aboard nobody is on holiday.
        Assert.Equal(0, After(() => { }));
        int few = After(() => Crowd.Board(5));
        int more = After(() => Crowd.Board(25));
        int most = After(() => game.Save.PropertySaveData.Lv = 40);
        Assert.True(0 < few && few < more && more < most, $"{few}, {more}, {most}");

        Assert.Equal(0, After(() => FloorManager.ChangeOutside(true)));
        // Goes through the puppets of the crew as well, and asks for Enabled: being out of sight
        // is not enough, they must also stop working.
        Assert.DoesNotContain(Deck.All<Idler>().SelectMany(idler => idler.All<Puppet>()), puppet => puppet.Enabled);

        // The short run between change and count matters, since the idlers react only as the game
        // steps.
        int After(Action change)
        {
            change();
            game.Robot.Run(0.5f);
            return Holidaymakers.Length;
        }
    }

    [Fact]
    public void A_sunbather_leaves_the_chair_that_a_guest_is_sent_to()
    {
        using var game = new Aboard(machine: WithWindow);
        Crowd.Board(30);
        game.Robot.Run(0.5f);
        Foredeck foredeck = Deck.All<Foredeck>()[0];
        Idler sunbather = Holidaymakers.First(idler => idler.Plan.Yields?.StartsWith("Sun") == true);
        // Yields names a trigger of the foredeck; the trigger leads to the facility that a guest
        // would occupy.
        FacilityData chair = foredeck.FindFacilityData(foredeck.FindTrigger(sunbather.Plan.Yields!)!)!;
        Assert.Equal(FacilityStatus.Idle, chair.Status);

        chair.VisitorUse(1);
        game.Robot.Run(0.3f);

        Assert.False(sunbather.Shown);
    }

    [Fact]
    public void All_are_known_as_they_are_dressed_before_anybody_sees_them()
    {
        using var shelf = new CanvasRig();
        Inventory.Take(shelf.Get<Catalogue>());
        // Copied to a set of names before the game starts, so a picture that becomes known only
        // during play cannot make the check pass.
        HashSet<string> known = [.. shelf.Get<Pictures>().Known.Select(picture => $"{picture}")];
        using var game = new Aboard(level: 35, machine: WithWindow);
        foreach (int floor in FloorManager.AllFloorIds)
        {
            FloorManager.ChangeFloor(floor, true);
            game.Robot.Run(0.5f);
            foreach (Puppet idler in MarivosManager.I.MarivosBody.GetFloor(floor).All<Idler>().SelectMany(idler => idler.All<Puppet>()))
                Assert.Contains($"{idler.Figure.Variant(idler.Number, idler.Attire).Name} Torso 0", known);
        }
    }

    [Fact]
    public void Nobody_is_in_a_room_that_is_only_looked_at()
    {
        const int arena = 102018;
        using var game = new Aboard(level: 35, machine: WithWindow);
        Crowd.Board(30);
        game.Robot.Get<DiyUIExecutor>().OpenBuild(arena);
        game.Robot.Run(2);
        Idlers stand = MarivosManager.I.MarivosBody.GetFloor(3).All<Idlers>().Single(idlers => idlers.Above<Building>()?.bId == arena);
        // Without this the next check would pass on an empty cast and prove nothing.
        Assert.NotEmpty(stand.Cast);
        Assert.DoesNotContain(stand.Cast, idler => idler.Shown);
    }

    [Fact]
    public void Without_a_window_they_are_never_made_and_with_one_guests_do_the_same()
    {
        (Vector2[] unseen, int none) = Play(null);
        (Vector2[] seen, int many) = Play(WithWindow);

        Assert.True(none == 0 && many > 0);
        // Places must match exactly, guest by guest, so idlers may not influence the guests' walks
        // in the least.
        Assert.Equal(unseen, seen);

        static (Vector2[], int) Play(Machine? machine)
        {
            using var game = new Aboard(machine: machine);
            Visitor[] guests = Crowd.Board(20);
            game.Robot.Run(20);
            return ([.. guests.Select(guest => guest.WorldPlace)], Deck.All<Idler>().Count);
        }
    }

    [Fact]
    public void Every_haunt_asks_for_movements_that_exist()
    {
        IEnumerable<string> asked = ShipLooks.Plan.Haunts.SelectMany(haunt => haunt.Places).SelectMany(place => place.Does);
        // Except leaves the names that no repertoire has, so a failure lists precisely the
        // misspelt or missing motions.
        Assert.Empty(asked.Except(Repertoires.Motions.Select(motion => motion.Name)));
    }

    [Fact]
    public void The_walls_of_a_site_rise_with_the_work_and_go_when_the_room_stands()
    {
        using var game = new Aboard();
        Building room = game.Begin(Aboard.Restaurant);
        game.Robot.Run(0.3f);
        ConstructionWalls walls = Deck.All<ConstructionWalls>()[0];
        int early = Boards();
        game.Robot.Until(() => room.Data.BuildProgress > 0.7f, 120);
        Assert.True(walls.Shown && Boards() > early);

        game.Robot.Until(() => room.buildingContainer.Shown, 120);
        Assert.False(walls.Shown);

        // Adds up how far each bay has come: bays showing stages 0, 1 and 2 give 3. A picture that
        // is not among the stages counts as -1.
        int Boards() => walls.Bays.Sum(bay => Array.IndexOf(bay.Stages, bay.Look.Picture));
    }
}
