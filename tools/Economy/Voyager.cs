/*
 * Simulates a player's progress day by day and records it, so that the economy tables can be
 * judged by their outcome. The constructor reads the tables and sets the starting purse; Play then
 * runs the guided opening and the sessions, with an absence before each later one. Within a
 * session, short steps of time alternate with collecting coins and deciding what to do next. These
 * steps share the clock, the purse and the levels of buildings and staff. Play begins with the
 * opening, so use a new Voyager for each run and read its public lists and totals afterwards.
 */
using static Marivos.Economy.Curves;

namespace Marivos.Economy;

/// <param name="Played">Seconds of play so far.</param>
/// <param name="Now">Seconds since the midnight before the first start.</param>
public readonly record struct Moment(double Played, double Now)
{
    public const double DayLength = 86400;

    /// <summary>
    /// Counts from 1: 10:00 on the first day is 36000 / 86400, cut to 0, plus 1. The next midnight,
    /// 86400, gives 2.
    /// </summary>
    public int Day => (int)(Now / DayLength) + 1;
}

/// <summary>How far a player has come when a session ends, and what is left over.</summary>
public sealed record Purse
{
    public int Day { get; init; }
    public int Level { get; init; }
    public int Missions { get; init; }
    /// <summary>
    /// The sum of all building levels, not a count of rooms: two buildings at levels 1 and 3 give
    /// 4.
    /// </summary>
    public int RoomLevels { get; init; }
    public double Coins { get; init; }

    /// <summary>Coins a minute at sea.</summary>
    public double Income { get; init; }
    public int Diamonds { get; init; }
    public int Certificates { get; init; }
    public int PortPoints { get; init; }
    public int Oil { get; init; }
}

/// <summary>
/// A careful, ordinary player on paper: five short sessions a day and no sponsor breaks. Every amount is read from the tables and
/// follows the rules of the game, but guests are a rate and not people, so ninety days take a second.
/// </summary>
public sealed partial class Voyager
{
    private static readonly (double Hour, int Minutes)[] Sessions = [(8, 8), (12.5, 10), (17.5, 8), (20, 15), (22.5, 9)];

    /// <summary>
    /// Pick and Draw take their chance from here, so the same seed hands them the same run of
    /// numbers.
    /// </summary>
    private readonly Random _dice;
    private readonly Flow _flow;
    private readonly Book _book;
    private readonly GlobalSettings _settings;
    private readonly MarivosLvInfo[] _levels;
    private readonly Dictionary<int, BuildingConfig> _buildings;
    private readonly Dictionary<int, EmployeeConfig> _crews;
    private readonly Dictionary<int, EmployeeUpgradeConfig> _staff;
    private readonly Dictionary<string, object> _rows = [];

    /// <summary>The level of each building and the rank of each member of staff.</summary>
    private readonly Dictionary<int, int> _built;
    private readonly Dictionary<int, int> _hired = [];

    /// <summary>What waits at the cash desks and, under minus its deck, with a lobby manager.</summary>
    private readonly Dictionary<int, double> _stored = [];
    /// <summary>
    /// Rates fills this when it is null and then keeps it. A change to buildings, staff or guests
    /// shows in the income only after this is set back to null.
    /// </summary>
    private (int Building, double Visits, double Payment, bool Stores)[]? _rates;
    private double _coins;
    private double _oil;
    private double _collected;
    private int _diamonds;
    private int _certificates;
    private int _investPoints;
    private int _experience;
    private int _level = 1;
    private Moment _time = new(0, 10 * 3600);

    public Voyager(Book book, int seed)
    {
        _dice = new Random(seed);
        _flow = new Flow(book);
        _book = book;
        _settings = book.Settings;
        _levels = book.Levels;
        _buildings = book.Buildings.ToDictionary(row => row.Id);
        _crews = book.Crews.ToDictionary(row => row.BId);
        _staff = book.Staff.ToDictionary(row => row.EId);
        _built = _buildings.Values.Where(row => row.isDefault).ToDictionary(row => row.Id, _ => 1);
        _coins = _settings.BeginMoney;
        _diamonds = _settings.BeginDiamond;
        // Tank looks up the engine room's level, so _built must be filled first, and the engine
        // room must be among the default buildings or the lookup throws.
        _oil = Tank;
    }

    public Dictionary<int, Moment> Levels { get; } = [];
    public List<(Moment When, string What)> News { get; } = [];

    /// <summary>The seconds of play at which there was something to do.</summary>
    public List<double> Deeds { get; } = [];
    public Dictionary<int, double> SecondsOfMission { get; } = [];
    public List<Purse> Purses { get; } = [];
    public Dictionary<string, double> Gained { get; } = [];

    /// <summary>Payments that the purse dropped, since they were too small beside it.</summary>
    public double Lost { get; private set; }

    /// <summary>
    /// Levels count from 1 and the array from 0, so the table has to be in order of level.
    /// </summary>
    private MarivosLvInfo Level => _levels[_level - 1];
    private int Tank => StepOf(Schedule.EngineRoom).EffectValue;
    private (int Building, double Visits, double Payment, bool Stores)[] Rates => _rates ??= WorkOutRates();

    /// <summary>
    /// Adds up the places unlocked by every level reached so far, since each row holds only its own
    /// share, and the current level of each cabin.
    /// </summary>
    private int Capacity =>
        _settings.ForedeckCapacity
        + _levels[.._level].Sum(level => level.PeopleUnlock)
        + Built(BuildingTag.GuestRoom).Sum(cabin => StepOf(cabin.Id).EffectValue);

    public Voyager Play(int days)
    {
        Opening();
        // The opening counts towards the first 15 minutes: had it taken 3, the session would last
        // 12.
        Session(15 - _time.Played / 60);
        for (int day = 0; day < days; day++)
        {
            if (day > 0)
                BeginDay();
            // Hours that have already passed are skipped. The clock starts at 10:00, so on the
            // first day the 8:00 session gives 28800 - 36000, which is below 0, and the first
            // absence leads to 12:30.
            foreach ((double hour, int minutes) in Sessions)
                if (day * Moment.DayLength + hour * 3600 - _time.Now is > 0 and double absence)
                {
                    StayAway(absence);
                    Session(minutes + Pick([-2, 0, 0, 2]));
                }
        }
        return this;
    }

    /// <summary>The guided start: build the restaurant, sail, serve the first guest, take the first reward.</summary>
    private void Opening()
    {
        Lesson(40, "greeting");
        Pass(14);
        if (!Build(Schedule.Restaurant))
            throw new InvalidDataException("A new player can't afford the restaurant");
        foreach (
            (int seconds, string what) in new[]
            {
                (30, "recruit"),
                (16, "boarding"),
                (14, "order"),
                (12, "cook"),
                (10, "serve"),
                (12, "pay"),
            }
        )
            Lesson(seconds, what);
        Sail();
        Gain(StepOf(Schedule.Restaurant).EffectValue, "guests");
        Pass(8);
        // Single throws unless exactly one mission is open here, so a change to the first missions
        // can stop the run at this point.
        Claim(OpenMissions.Single());
        // While this is false, Session tries to sail and spends time on it, which the opening has
        // already done.
        _atSea = true;

        void Lesson(int seconds, string what)
        {
            Pass(seconds);
            Did();
            Note($"first {what}");
        }
    }

    private void Session(double minutes)
    {
        // The loop ends only because Pass moves the played time forward. A last step may run a
        // little past the end.
        for (double end = _time.Played + minutes * 60, thinking = 0, round = 0; _time.Played < end; )
        {
            // In the first two hours of play the player moves in steps of 1 second and looks again
            // sooner; later the steps are 2 seconds.
            bool eager = _time.Played < 7200;
            if (!_atSea && Sail())
            {
                Pass(24);
                _atSea = true;
                continue;
            }
            double seconds = eager ? 1 : 2;
            Pass(seconds);
            if ((round += seconds) >= 20)
            {
                round = 0;
                Collect();
            }
            // Morning comes first, Decide only if it returns null, and the idle wait only if both
            // do. The result is cut by a fifth but stays at 2 seconds or more: an idle wait of 5
            // becomes 4, while the eager 2 would be 1.6 and stays 2.
            if ((thinking -= seconds) <= 0)
                thinking = Math.Max(2, 0.8 * (Morning() ?? Decide() ?? (eager ? 2 : 5)));
        }
        // Empties the desks before the snapshot, so the purse includes what came in since the last
        // round of 20 seconds.
        Collect();
        Purses.Add(
            new Purse
            {
                Day = _time.Day,
                Level = _level,
                Missions = _done.Count,
                RoomLevels = _built.Values.Sum(),
                Coins = _coins,
                Income = 60 * Rates.Sum(rate => rate.Visits * rate.Payment),
                Diamonds = _diamonds,
                Certificates = _certificates,
                PortPoints = _investPoints,
                Oil = (int)_oil,
            }
        );
    }

    private (int, double, double, bool)[] WorkOutRates()
    {
        var places = Built(BuildingTag.ConsumptionPlace)
            .Select(building =>
                (
                    Building: building,
                    Hired: _crews[building.Id]
                        .Employees.Where(one => _hired.ContainsKey(one.EId))
                        .Select(one => (one.EType, Rank: _staff[one.EId].Upgrades[_hired[one.EId] - 1]))
                        .ToList()
                )
            )
            .ToList();
        // The ship is reckoned as full: capacity stands for the number of guests aboard.
        int aboard = Capacity;
        // The average bonus over everyone aboard, where those without a role count as 1. With 10
        // aboard and two roles at 1.5, it is (0.5 + 0.5) / 10 + 1 = 1.1. Residents come first, so
        // guests are the ones cut off when there are more roles than places.
        double favour =
            _residents.Values.Concat(_guests.Select(guest => guest.Role)).Take(aboard).Sum(role => role.AdditionalBenefits - 1) / aboard
            + 1;
        // Visits are per second, as Income multiplies them by 60. They must come back in the order
        // of places, because Zip pairs the two by position. Staff without a speed skill count as
        // 1, which changes nothing.
        double[] visits = _flow.Visits(
            aboard,
            places.ConvertAll(place => new Place(
                place.Building.BType,
                Effect(StepOf(place.Building.Id), EffectType.Capacity),
                place.Hired.ToLookup(one => one.EType, one => Skill(one.Rank, EmployeeSkill.WorkingSpeed) ?? 1)
            ))
        );
        return
        [
            .. places.Zip(
                visits,
                (place, rate) =>
                    (
                        place.Building.Id,
                        rate,
                        favour
                            * (
                                StepOf(place.Building.Id).EffectValue
                                + place.Hired.Sum(one => Skill(one.Rank, EmployeeSkill.BuildingRevenue) ?? 0)
                            ),
                        place.Hired.Exists(one => one.EType == EmployeeType.Cashier)
                    )
            ),
        ];
    }

    private void Gain(double coins, string source)
    {
        // Counts whole groups of three digits: 500 gives 0, 20000 gives 1 and 5000000 gives 2.
        static int Unit(double amount) => (int)Math.Log10(Math.Max(1, amount)) / 3;
        coins = Math.Floor(coins);
        // A payment three or more groups below the purse is dropped. With 2000000000 coins (3), a
        // payment of 500 (0) is lost, while 5000 (1) still counts.
        if (Unit(_coins) - Unit(coins) < 3)
        {
            _coins = _coins + coins;
            Gained[source] = Gained.GetValueOrDefault(source) + coins;
        }
        else if (_built.Any(built => built.Value < _buildings[built.Key].LvInfos.Count)) // once all is built, coins have no use left
            Lost += coins;
    }

    private void Receive(GoodsType goods, int amount, string source)
    {
        // Other goods pass 0 coins, which leaves the purse alone. Goods not named here add
        // nothing.
        Gain(goods == GoodsType.coin ? amount : 0, source);
        _diamonds += goods == GoodsType.diamond ? amount : 0;
        _oil += goods == GoodsType.Oil ? amount : 0;
        _certificates += goods == GoodsType.EmployeeCertificate ? amount : 0;
        _investPoints += goods == GoodsType.Invest ? amount : 0;
    }

    private void Collect()
    {
        // Gain cuts each entry to whole coins, so letting small payments pile up between rounds
        // loses less than paying them one by one.
        foreach ((int where, double coins) in _stored)
            Gain(coins, where < 0 ? "rent" : "guests");
        if (_stored.Count > 0)
            Did();
        _stored.Clear();
    }

    /// <summary>
    /// Each table is read once and kept as an array of T. Ask for a table with the same row type
    /// every time, or the cast can fail.
    /// </summary>
    private T[] Rows<T>(string table) => (T[])(_rows.TryGetValue(table, out object? rows) ? rows : _rows[table] = _book.Rows<T>(table));

    /// <summary>
    /// Level 1 is the first entry. A building that isn't built has no key in _built and makes this
    /// throw.
    /// </summary>
    private BuildingConfigLevel StepOf(int building) => _buildings[building].LvInfos[_built[building] - 1];

    /// <summary>
    /// Evaluated while it is read, so finish the loop or copy the result before adding a building
    /// to _built.
    /// </summary>
    private IEnumerable<BuildingConfig> Built(BuildingTag tag) => _built.Keys.Select(id => _buildings[id]).Where(row => row.Tag == tag);

    private T Pick<T>(IReadOnlyList<T> from) => from[_dice.Next(from.Count)];

    private void Did() => Deeds.Add(_time.Played);

    private void Note(string what) => News.Add((_time, what));

    /// <summary>
    /// Picks in proportion to weight. With weights 1, 3 and 2 and a throw of 3, the rest goes to 2
    /// and then to -1, so the second is taken. A weight of 0 is never drawn, and if all are 0,
    /// First throws. The weight is asked for twice, so it must not change in between.
    /// </summary>
    private T Draw<T>(IReadOnlyList<T> from, Func<T, int> weight)
    {
        int left = _dice.Next(from.Sum(weight));
        return from.First(one => (left -= weight(one)) < 0);
    }
}
