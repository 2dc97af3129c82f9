using static Marivos.EmployeeType;

namespace Marivos.Economy;

// In here, so that a room's name means its kind and not its class.
using static Marivos.BuildingType;

/// <summary>A place as it stands: its seats, and the working speed of everybody who is hired there.</summary>
public sealed record Place(BuildingType Kind, int Seats, ILookup<EmployeeType, double> Speeds);

/// <summary>How many guests pay in a second. A quick formula, within 8 % of walking them one by one.</summary>
public sealed class Flow
{
    /// <summary>Seconds from the deck into a place and out again; how sharply a place fills; an attentive player's taps a second.</summary>
    private const double Walk = 5;
    private const double Sharpness = 4;
    private const double PlayerTaps = 0.4;

    /// <summary>Measured, by the number of kinds of place: seconds of strolling between two payments, and the share who find one.</summary>
    private static readonly (double Idle, double Found)[] ByKinds =
    [
        (25.688890755, 0.95),
        (14.580357606, 0.79),
        (10.657946897, 0.79),
        (8.778288801, 0.78),
        (8.040031998, 0.86),
        (8.036773387, 0.95),
        (8.028498039, 0.95),
        (8.028776729, 0.95),
    ];

    /// <param name="Hold">Seconds that a seat is taken, apart from the work of the staff.</param>
    /// <param name="Price">How much dearer than a meal it is, because it takes longer.</param>
    /// <param name="Steps">Who works meanwhile, at which row of AnimationConfig, with how many seconds of walking.</param>
    private sealed record Visit(double Hold, int Pay, double Price, params (EmployeeType Role, int Work, double Walking)[] Steps);

    private readonly Dictionary<int, double> _seconds;
    private readonly Dictionary<BuildingType, Visit> _visits;

    public Flow(Book book)
    {
        Dictionary<int, double> s = _seconds = book.Rows<BehaviorTimeInfo>("AnimationConfig")
            .ToDictionary(row => row.Id, row => row.Value.Average());
        _visits = new()
        {
            [Restaurant] = new(
                3 + s[9001],
                9004,
                1,
                (EmployeeType.Waiter, 9002, 2),
                (EmployeeType.Chef, 9003, 0),
                (EmployeeType.Waiter, 9084, 3)
            ),
            [FruitJuiceShop] = new(
                3 + s[9005],
                9008,
                0.85,
                (EmployeeType.Waiter, 9006, 2),
                (EmployeeType.Chef, 9007, 0),
                (EmployeeType.Waiter, 9085, 3)
            ),
            [PetHouse] = new(
                3 + s[9023],
                9025,
                0.95,
                (EmployeeType.Waiter, 9024, 2),
                (EmployeeType.Chef, 9025, 0),
                (EmployeeType.Waiter, 9086, 3)
            ),
            [WestrnRestaurant] = new(
                3 + s[9078],
                9081,
                1.2,
                (EmployeeType.Waiter, 9079, 2),
                (EmployeeType.Chef, 9080, 0),
                (EmployeeType.Waiter, 9087, 3)
            ),
            [GiftStore] = new(4 + 1.5 * s[9028], 9029, 0.9, (EmployeeType.Salesman, 9027, 1)),
            [ClothingShop] = new(6 + 2 * s[9020] + s[9021], 9022, 1.15, (EmployeeType.Salesman, 9019, 1)),
            [JewelryStore] = new(12 + s[9063], 9064, 1.3, (EmployeeType.Salesman, 9062, 1)),
            [Pub] = new(3 + s[9048], 9050, 1.05, (EmployeeType.Waiter, 9049, 2)),
            [Cinema] = new(24 + s[9009], 9011, 1.7, (EmployeeType.Cleaner, 9010, 0)),
            [OperaHouse] = new(24 + s[9072], 9073, 1.85, (EmployeeType.Cleaner, 9010, 0)),
            [Buffet] = new(8 + 2 * s[9033] + s[9034], 9036, 1.1, (EmployeeType.Cleaner, 9035, 2)),
            [Gym] = new(12 + s[9038] + s[9040], 9043, 1.55, (GymCoach, 9038, -18)),
            [Hydrotherapy] = new(5 + s[9045] + s[9046], 9047, 1.35),
            [YLZX] = new(6 + s[9053], 9055, 1.35, (EmployeeType.Dealer, 9051, 4)),
            [SaunaRoom] = new(8 + s[9075] + s[9076], 9077, 1.6, (EmployeeType.Chiropractor, 9074, 2)),
            [Arena] = new(5 + s[9058] + s[9060], 9061, 1.45),
        };
    }

    public double PriceOf(BuildingType kind) => VisitTo(kind).Price;

    /// <summary>For each of the places, with so many places for guests aboard.</summary>
    public double[] Visits(int capacity, IReadOnlyList<Place> places)
    {
        if (places.Count == 0)
            return [];
        (double idle, double found) = ByKinds[Math.Min(places.Count, ByKinds.Length) - 1];
        var facts = places.Select(Facts).ToArray();
        double low = 0;
        double high = 5;
        for (int round = 0; round < 40; round++)
        {
            double share = (low + high) / 2;
            double busy = facts.Sum(fact => Served(fact.Limit, share) * (fact.Seconds + idle));
            (low, high) = busy > capacity * 0.95 ? (low, share) : (share, high);
        }
        double wanted = facts.Sum(fact => found * Served(fact.Limit, low) * fact.Taps);
        double hands = Math.Min(1, PlayerTaps / wanted);
        return [.. facts.Select(fact => found * Served(fact.Limit, low) * (fact.Taps > 0 ? hands : 1))];
    }

    /// <summary>The smaller of the two, and less where they meet: a place that is nearly full turns guests away.</summary>
    private static double Served(double limit, double share) =>
        share > 1e-9 ? Math.Pow(Math.Pow(limit, -Sharpness) + Math.Pow(share, -Sharpness), -1 / Sharpness) : 0;

    private Visit VisitTo(BuildingType kind) =>
        _visits.GetValueOrDefault(kind) ?? throw new KeyNotFoundException($"Flow doesn't know how long a visit to a {kind} takes");

    /// <summary>Seconds of a whole visit, the most visits a second, and the player's taps for each.</summary>
    private (double Seconds, double Limit, double Taps) Facts(Place place)
    {
        Visit visit = VisitTo(place.Kind);
        double hold = visit.Hold;
        double taps = place.Speeds.Contains(EmployeeType.Cashier) ? 0 : 1;
        Dictionary<EmployeeType, double> inTurn = [];
        foreach ((EmployeeType role, int row, double walking) in visit.Steps)
        {
            int hired = place.Speeds[role].Count();
            double work = _seconds[row] / place.Speeds[role].DefaultIfEmpty(1).Average() + walking;
            bool servesSeveral = role is EmployeeType.Cleaner or GymCoach or EmployeeType.Dealer;
            hold += Math.Max(0, work);
            if (!servesSeveral && (hired > 0 || role == EmployeeType.Chef))
                inTurn[role] = inTurn.GetValueOrDefault(role) + work / Math.Max(1, hired);
            taps +=
                hired > 0 ? 0
                : servesSeveral ? 0.25
                : 1;
        }
        double pay = _seconds[visit.Pay] / place.Speeds[EmployeeType.Cashier].FirstOrDefault(1);
        inTurn[EmployeeType.Cashier] = pay + 1.5;
        return (Walk + hold + pay + 2, Math.Min(place.Seats / hold, 1 / inTurn.Values.Max()), taps);
    }
}
