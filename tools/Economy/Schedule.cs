namespace Marivos.Economy;

// In here, so that a room's name means its kind and not its class.
using static Marivos.BuildingType;

/// <summary>
/// The numbers to turn. The ship level is the clock: each step is due at one, a payment grows with each, and a price is so
/// many minutes of the income that a liner on schedule has by then.
/// </summary>
public static class Schedule
{
    public const int Top = 50;
    public const int Restaurant = 102001;
    public const int JuiceBar = 102002;
    public const int GiftShop = 102011;
    public const int WaterRoom = 102012;
    public const int PowerRoom = 102013;
    public const int EngineRoom = 101030;

    /// <summary>Coins for the first meal, and what a payment grows by with each ship level.</summary>
    public const double FirstPayment = 80;
    public const double Growth = 1.118;

    /// <summary>Ship levels by which a player may buy ahead before water or power run short.</summary>
    public const int Ahead = 2;

    /// <summary>Minutes of income that a step costs, by the ship level at which it is due.</summary>
    public static readonly Ramp Minutes = new(
        (1, 0.8),
        (2, 1),
        (3, 1.4),
        (4, 1.8),
        (5, 2.6),
        (8, 5.2),
        (12, 11),
        (18, 30),
        (26, 62),
        (36, 175),
        (44, 215),
        (50, 150)
    );

    public static readonly Ramp Seconds = new(
        (1, 5),
        (2, 15),
        (3, 25),
        (4, 40),
        (5, 80),
        (6, 150),
        (7, 220),
        (8, 300),
        (10, 500),
        (13, 900),
        (16, 1800),
        (20, 3600),
        (25, 8000),
        (32, 16000),
        (40, 28800),
        (50, 43200)
    );

    public static readonly Ramp StaffMinutes = new((1, 0.45), (4, 1), (10, 2.5), (20, 6), (35, 12), (50, 16));

    /// <summary>Certificates for the ranks from 5 to 10, and how much dearer they are where a place opens late.</summary>
    public static readonly int[] Certificates = [10, 16, 24, 36, 55, 85];
    public static readonly Ramp Schooling = new((6, 1), (33, 1.8));

    /// <summary>What guests pay on average, since those with stars pay more.</summary>
    public static readonly Ramp Favour = new((1, 1), (5, 1.08), (20, 1.25), (50, 1.45));

    /// <summary>
    /// What a minute of play brings, beside a minute at sea of a liner on schedule: rooms stand a level behind, and screens hold the ship.
    /// </summary>
    public static readonly Ramp Earned = new((5, 1), (12, 0.55));

    /// <summary>The share of the income on which time away is based. It falls: there are ever more guests and longer voyages.</summary>
    public static readonly Ramp Away = new((1, 0.8), (5, 0.6), (8, 0.33), (16, 0.095), (25, 0.044), (35, 0.022), (50, 0.02));

    /// <summary>
    /// The share of its missions' experience that a level asks for. It rises, since a late level takes days and each day's
    /// missions bring some more: the top would come weeks before the last room.
    /// </summary>
    public static readonly Ramp Demand = new((24, 0.94), (38, 1.01));

    /// <summary>Evens out the minutes between early levels: a factor on the experience that they ask for.</summary>
    public static readonly Dictionary<int, double> Evening = new() { [5] = 0.88, [7] = 1.15 };

    /// <summary>
    /// The share of its price that a step really costs. From the restaurant's second level one looks straight at the third, long
    /// before it is due, and must not find it out of reach.
    /// </summary>
    public static readonly Dictionary<(int Building, int Level), double> Easing = new()
    {
        [(Restaurant, 3)] = 0.5,
        [(Restaurant, 4)] = 0.65,
    };

    /// <summary>The ship levels at which the levels of a building are due. Those that nobody builds come with their deck.</summary>
    public static readonly Dictionary<int, int[]> Due = new()
    {
        [Restaurant] = [1, 2, 6, 14, 26, 39],
        [JuiceBar] = [2, 3, 7, 16, 28, 40],
        [GiftShop] = [4, 5, 11, 19, 30, 41],
        [102004] = [6, 9, 13, 21, 31, 42],
        [102009] = [8, 10, 15, 23, 33, 43],
        [102003] = [9, 11, 17, 24, 34, 44],
        [102008] = [10, 13, 18, 25, 35, 44],
        [102010] = [11, 14, 20, 27, 36, 45],
        [102007] = [12, 15, 21, 28, 37, 45],
        [102005] = [14, 17, 22, 29, 38, 46],
        [102014] = [17, 19, 25, 31, 38, 46],
        [102015] = [18, 21, 27, 32, 39, 47],
        [102016] = [20, 23, 29, 34, 40, 47],
        [103001] = [24, 26, 31, 36, 42, 48],
        [102017] = [28, 30, 33, 38, 43, 48],
        [102018] = [33, 35, 37, 41, 45, 49],
        [WaterRoom] = [1, 6, 9, 12, 16, 20, 26, 33, 40, 46],
        [PowerRoom] = [1, 6, 9, 13, 17, 22, 28, 35, 41, 47],
        [EngineRoom] = [1, 5, 7, 10, 14, 19, 24, 30, 37, 44],
        [104001] = [1, 7, 16],
        [104002] = [8, 13, 23],
        [104003] = [18, 24, 34],
        [104006] = [19, 26, 36],
    };

    /// <summary>A cabin is due when BuildingOrderConfig offers it, and its levels so much later.</summary>
    public static readonly Dictionary<BuildingType, int[]> CabinSteps = new()
    {
        [GuestRoomLv1] = [0, 4, 12, 28],
        [GuestRoomLv2] = [0, 5, 13, 24],
        [PresidentialSuite] = [0, 5, 10, 16],
    };

    /// <summary>The ship levels at which the four buildings of a port are due.</summary>
    public static readonly Dictionary<PortType, int[]> PortDue = new()
    {
        [PortType.Miami] = [4, 8, 13, 19],
        [PortType.Boston] = [5, 9, 14, 20],
        [PortType.Barcelona] = [6, 11, 17, 23],
        [PortType.Amsterdam] = [9, 14, 20, 27],
        [PortType.Venice] = [13, 18, 25, 32],
        [PortType.Egypt] = [18, 24, 30, 37],
        [PortType.HongKong] = [24, 30, 36, 42],
        [PortType.Melbourne] = [32, 37, 42, 47],
    };

    /// <summary>The order in which the staff of a place is worth hiring.</summary>
    public static readonly EmployeeType[] Hiring =
    [
        EmployeeType.Chef,
        EmployeeType.Waiter,
        EmployeeType.Cashier,
        EmployeeType.Salesman,
        EmployeeType.Cleaner,
        EmployeeType.GymCoach,
        EmployeeType.Dealer,
        EmployeeType.Chiropractor,
        EmployeeType.Singer,
        EmployeeType.Performer,
        EmployeeType.Engineer,
    ];

    /// <summary>Posts that come with a later level of their room: each chiropractor with his bed.</summary>
    public static readonly Dictionary<int, int> LatePosts = new() { [300036] = 3, [300037] = 5 };

    public static bool IsSupply(BuildingConfig building) => building.Id is WaterRoom or PowerRoom or EngineRoom;

    /// <summary>The shares of <see cref="Minutes"/> and <see cref="Seconds"/> that a kind of building takes.</summary>
    public static (double Price, double Time) Shares(BuildingConfig building) =>
        building.Tag switch
        {
            BuildingTag.ConsumptionPlace => (1, 1),
            BuildingTag.GuestRoom => (0.55, 0.7),
            _ => IsSupply(building) ? (0.6, 0.8) : (0.4, 0.5),
        };
}

/// <summary>Straight lines between points, level before the first and after the last.</summary>
public sealed class Ramp(params (double At, double Value)[] points)
{
    public double Highest => points.Max(point => point.Value);

    public double this[double at]
    {
        get
        {
            int next = Array.FindIndex(points, point => at <= point.At);
            if (next <= 0)
                return points[next == 0 ? 0 : ^1].Value;
            (double x0, double y0) = points[next - 1];
            (double x1, double y1) = points[next];
            return y0 + (y1 - y0) * (at - x0) / (x1 - x0);
        }
    }
}
