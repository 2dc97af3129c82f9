using static Marivos.Economy.Schedule;

namespace Marivos.Economy;

/// <summary>What follows from the schedule: earnings, prices and times. Seats, staff and their skills are read from the tables.</summary>
public sealed class Curves
{
    private const int FirstCertifiedRank = 5;

    private readonly Flow _flow;
    private readonly Dictionary<int, int> _offered;
    private readonly Dictionary<int, EmployeeInfo[]> _crews;
    private readonly Dictionary<int, EmployeeUpgradeConfig> _staff;
    private readonly double[] _income;

    public Curves(Book book)
    {
        _flow = new Flow(book);
        Buildings = book.Buildings;
        _staff = book.Staff.ToDictionary(row => row.EId);
        _offered = book.Rows<BuildingOrderConfig>("BuildingOrderConfig").ToDictionary(row => row.Id, row => row.LevelLimit);
        // One of each role first, then the seconds and thirds.
        _crews = book.Crews.ToDictionary(
            row => row.BId,
            row =>
                row.Employees.OrderBy(one => row.Employees.Any(other => other.EType == one.EType && other.EId < one.EId))
                    .ThenBy(one => Array.IndexOf(Hiring, one.EType))
                    .ThenBy(one => one.EId)
                    .ToArray()
        );
        int guests = book.Settings.ForedeckCapacity;
        double[] raw = [.. book.Levels.Select(level => Math.Log(OnSchedule(level.Level, guests += level.PeopleUnlock)))];
        // Without the small jumps of single purchases.
        _income =
        [
            .. raw.Select((_, i) => (At: i, Reach: Math.Min(2, Math.Min(i, Top - 1 - i))))
                .Select(around => Math.Exp(raw[(around.At - around.Reach)..(around.At + around.Reach + 1)].Average())),
        ];
    }

    public BuildingConfig[] Buildings { get; }

    /// <summary>A price as one would write it on a sign: two or three figures, then noughts.</summary>
    public static int Nice(double price)
    {
        double value = Math.Round(price);
        if (value < 100)
            return (int)Math.Max(1, value);
        double step = Math.Pow(10, $"{value:0}".Length - 2);
        step /= value / step < 30 ? 2 : 1;
        return (int)(Math.Round(value / step) * step);
    }

    public static int Effect(BuildingConfigLevel level, EffectType type) =>
        level.EffectType == type ? level.EffectValue
        : level.EffectType2 == type ? level.EffectValue2
        : 0;

    public static double? Skill(EmployeeUpgradeInfo rank, EmployeeSkill skill) =>
        rank.Skill.Where(one => one.Type == skill).Select(one => (double?)(decimal)one.Value).FirstOrDefault();

    /// <summary>Coins a minute at sea for a liner on schedule.</summary>
    public double Plan(int shipLevel) => _income[shipLevel - 1];

    /// <summary>Coins that guests bring in a minute of play. All prices and rewards count in it.</summary>
    public double Income(int shipLevel) => Plan(shipLevel) * Earned[shipLevel];

    public int[] DueOf(BuildingConfig building) =>
        Due.GetValueOrDefault(building.Id)
        ??
        [
            .. (CabinSteps.GetValueOrDefault(building.BType) ?? new int[building.LvInfos.Count]).Select(later =>
                Math.Min(Top - 1, _offered[building.Id] + later)
            ),
        ];

    /// <summary>In the order in which they are worth hiring.</summary>
    public EmployeeInfo[] Crew(BuildingConfig building) => _crews.GetValueOrDefault(building.Id) ?? [];

    /// <summary>The ship level at which somebody reaches a rank; 1 is being hired.</summary>
    public double StaffDue(BuildingConfig building, int position, int rank)
    {
        // In the first restaurant the waiter comes before the cook, and the second waiter late.
        double first = building.Id == Schedule.Restaurant ? new[] { 2, 1, 2, 8 }[position] : DueOf(building)[0] + position * 0.7;
        return first + (Math.Min(Top - 1, 33 + 0.45 * first + position) - first) * Math.Pow((rank - 1) / 9.0, 1.2);
    }

    public int Earning(BuildingConfig building, int level) => Nice(Payment(DueOf(building)[level - 1]) * _flow.PriceOf(building.BType));

    /// <summary>Coins that somebody adds to each payment: from 4 to 14 % of one.</summary>
    public int Bonus(BuildingConfig building, int position, int rank) =>
        Math.Max(2, Nice(Payment(StaffDue(building, position, rank)) * _flow.PriceOf(building.BType) * (0.04 + 0.1 * (rank - 1) / 9)));

    public int Price(BuildingConfig building, int level)
    {
        int when = DueOf(building)[level - 1];
        double newPlace = level == 1 && building.Tag == BuildingTag.ConsumptionPlace ? 1.3 : 1;
        double eased = Easing.GetValueOrDefault((building.Id, level), 1);
        return Nice(Minutes[when] * (Shares(building).Price * newPlace * eased) * Income(when));
    }

    public int Duration(BuildingConfig building, int level)
    {
        double seconds = Seconds[DueOf(building)[level - 1]] * Shares(building).Time;
        int unit = new[] { 3600, 600, 60, 10, 5 }.FirstOrDefault(unit => seconds >= unit * 4, 1);
        return Math.Max(3, (int)Math.Round(seconds / unit) * unit);
    }

    public int StaffPrice(BuildingConfig building, int position, int rank)
    {
        int when = (int)StaffDue(building, position, rank);
        return Nice(StaffMinutes[when] * Income(when));
    }

    public int Certificates(BuildingConfig building, int rank) =>
        (int)Math.Round(Schedule.Certificates[rank - FirstCertifiedRank] * Schooling[DueOf(building)[0]]);

    private static double Payment(double shipLevel) => FirstPayment * Math.Pow(Growth, shipLevel - 1);

    private double OnSchedule(int shipLevel, int guests)
    {
        List<Place> places = [];
        List<double> payments = [];
        foreach (BuildingConfig building in Buildings)
        {
            int level = DueOf(building).Count(due => due <= shipLevel);
            int seats = level == 0 ? 0 : Effect(building.LvInfos[level - 1], EffectType.Capacity);
            guests += building.Tag == BuildingTag.GuestRoom ? seats : 0;
            if (level == 0 || building.Tag != BuildingTag.ConsumptionPlace)
                continue;
            var hired = Crew(building)
                .SelectMany(
                    (one, position) =>
                        _staff[one.EId]
                            .Upgrades.Where(rank => StaffDue(building, position, rank.Lv) <= shipLevel)
                            .TakeLast(1)
                            .Select(rank => (Role: one.EType, Position: position, Rank: rank))
                )
                .ToList();
            places.Add(
                new Place(building.BType, seats, hired.ToLookup(one => one.Role, one => Skill(one.Rank, EmployeeSkill.WorkingSpeed) ?? 1))
            );
            payments.Add(
                Earning(building, level)
                    + hired
                        .Where(one => Skill(one.Rank, EmployeeSkill.BuildingRevenue) != null)
                        .Sum(one => Bonus(building, one.Position, one.Rank.Lv))
            );
        }
        return 60 * _flow.Visits(guests, places).Zip(payments, (visits, payment) => visits * payment).Sum() * Favour[shipLevel];
    }
}
