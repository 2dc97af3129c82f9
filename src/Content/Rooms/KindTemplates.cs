/*
 * Makes staff for particular kinds of room, puts clerks behind the lobby's counters, and supplies
 * menus and glints. The Employee methods are templates that dress a person class in named parts.
 * WithClerks works on a room that is already laid out and adds a figure at each facility marker
 * and one at the manager's post. Clerk sets its puppet's speed in each update, and Manager wraps a
 * Clerk to show it or hide it.
 */
namespace Marivos.Content;

/// <summary>What only some kinds of room have: their own staff, and what they serve.</summary>
public static class KindTemplates
{
    /// <summary>From a guest before a counter to the clerk behind it.</summary>
    private const float CounterCells = 1.65f;

    private static readonly string[] Clerks = ["Cashier_2", "Salesman_2", "Waiter_2"];

    [Template(Label = AssetsManager.PersonLabel)]
    public static Chef Employee_Chef(Catalogue from) => new() { Parts = PersonTemplates.Parts(from, "Chef_1") };

    [Template(Label = AssetsManager.PersonLabel)]
    public static RestaurantWaiter Employee_Waiter(Catalogue from)
    {
        Image food = new() { Picture = from.Pictures["tray_food"] };
        Image drink = new() { Picture = from.Pictures["tray_drink"] };
        // Starts hidden. The waiter gets the tray and both pictures as fields, to show what is
        // being carried.
        var tray = new Node { Active = false, Children = [food, drink] };
        PersonParts parts = PersonTemplates.Parts(from, "Waiter_1");
        // Hung on the body rather than on the waiter, so the tray goes where the body goes.
        parts.Body.Add(tray);
        return new RestaurantWaiter
        {
            Parts = parts,
            foodFollower = tray,
            foodItem = food,
            drinkItem = drink,
        };
    }

    [Template(Label = AssetsManager.PersonLabel)]
    public static Engineer Employee_Engineer(Catalogue from) => new() { Parts = PersonTemplates.Parts(from, "Engineer_1") };

    [Template(Label = AssetsManager.PersonLabel)]
    public static Singer Employee_Singer(Catalogue from) => new() { Parts = PersonTemplates.Parts(from, "Singer_1") };

    [Template(Label = AssetsManager.PersonLabel)]
    public static Performer Employee_Performer(Catalogue from) => new() { Parts = PersonTemplates.Parts(from, "Performer_1") };

    [Template(Label = AssetsManager.PersonLabel)]
    public static Dealer Employee_Dealer(Catalogue from) => new() { Parts = PersonTemplates.Parts(from, "Dealer_1") };

    /// <summary>Nobody is hired for a desk, but a guest who asks should not talk to an empty counter.</summary>
    public static RoomParts WithClerks(Catalogue from, RoomParts parts)
    {
        RoomPlan plan = parts.Look.Plan;
        // Each facility marker must have a Stand, and its FMark must not be negative, as it picks
        // the clerk.
        foreach (MarkerPlan counter in plan.Markers.Where(marker => marker.Kind == MarkerKind.Facility))
        {
            bool across = (PersonDir)counter.StandFace == PersonDir.LeftUp;
            // The clerk stands further on in the direction across the counter and looks back at
            // the guest. From a stand at (3, 4), a guest facing LeftUp has the clerk at (3, 5.65),
            // any other at (4.65, 4).
            Vector2 cell = counter.Stand!.Value + (across ? Vector2.UnitY : Vector2.UnitX) * CounterCells;
            // The three looks take turns: mark 4 gives entry 1, "Salesman_2".
            var puppet = from.Make<Puppet>(Clerks[counter.FMark % Clerks.Length]);
            puppet.Play("write", across ? Bearing.RightDown : Bearing.LeftDown);
            parts.Container.Add(new Clerk(puppet) { Place = plan.ToUnits(cell), Z = parts.Look.DepthAt(cell) });
        }
        // Throws if the plan has no such marker, so this suits only rooms with a post for the
        // manager.
        Vector2 post = plan.Markers.First(marker => marker.Kind == MarkerKind.LobbyManager).At!.Value;
        var manager = from.Make<Puppet>("Lobby manager");
        manager.Play("write", Bearing.LeftDown);
        parts.Container.Add(new Manager(manager) { Place = plan.ToUnits(post), Z = parts.Look.DepthAt(post) });
        return parts;
    }

    /// <param name="course">"dish", "drink", "mug" or "steak".</param>
    public static Picture[] Menu(Catalogue from, string course) =>
        [.. Enumerable.Range(0, Palette.Bright.Length).Select(kind => from.Pictures[$"{course} {kind}"]!)];

    /// <summary>
    /// The square roots make a star with four thin points. Along an axis it ends at 0.36 squared,
    /// about 0.13, within the 0.15 of the picture; on the diagonal it ends at about 0.03 in x and
    /// y.
    /// </summary>
    [Template("glint")]
    public static Recipe Glint() =>
        new Painting(
            new(-0.15f),
            new(0.15f),
            200,
            (x, y) => Colour.Of(0xFFE680).Fade(Math.Clamp((0.36f - MathF.Sqrt(MathF.Abs(x)) - MathF.Sqrt(MathF.Abs(y))) * 22, 0, 1))
        );

    /// <summary>Glints over the jeweller's showpiece: none on the plain case, most on the finest.</summary>
    public static Plume Glitter(Catalogue from, int order) =>
        new()
        {
            Active = order > 0,
            Puff = from.Pictures["glint"],
            Pass = Pass.Above,
            Way = new(0, 0.12f),
            Stray = 0.2f,
            Seconds = 1.6f,
            Sources = [new(0, 0.62f), new(-0.42f, 0.1f), new(0.42f, 0.62f), new(0.05f, 0.35f)],
            PuffsPerSource = order,
            Sizes = (0.7f, 1.7f),
        };

    /// <summary>At the desk for as long as she is hired.</summary>
    private sealed class Manager : Node, IUpdate
    {
        private readonly Clerk _figure;

        /// <summary>
        /// The figure is a child, so hiding it leaves this node active to go on watching the desk.
        /// It starts hidden and appears with the first update that finds a manager.
        /// </summary>
        public Manager(Puppet puppet) => Add(_figure = new Clerk(puppet) { Active = false });

        /// <summary>
        /// Sought again until found, then kept.
        /// </summary>
        private ServiceCenterBase? Desk => field ??= this.Above<ServiceCenterBase>();

        /// <summary>
        /// Without a desk above, the pattern fails and the figure stays hidden.
        /// </summary>
        public void Update(float deltaTime) => _figure.Active = Desk is { HasManager: true };
    }

    /// <summary>Keeps the pace of life aboard.</summary>
    private sealed class Clerk : Node, IUpdate
    {
        private readonly Puppet _puppet;

        public Clerk(Puppet puppet) => Add(_puppet = puppet);

        private MarivosManager Ship => field ??= Get<MarivosManager>();

        /// <summary>
        /// Asked anew in each update, so a pause stops the writing and a change of game speed shows
        /// at once.
        /// </summary>
        public void Update(float deltaTime) => _puppet.Speed = Ship.PauseMark ? 0 : Ship.GameSpeed;
    }
}
