namespace Marivos;

/// <summary>The report of a career: a line for each day as it ends, and at last the pace beside its plan.</summary>
public sealed class CareerLog(PlayDiary diary, GoodsLedger goods, Action<string> write)
{
    private const int DaysWithNews = 30;
    private const int TopLevel = 50;

    private static readonly (int First, int Last) DaysOfTheTop = (55, 90);

    /// <summary>The table of the economy's documentation.</summary>
    private static readonly Dictionary<int, string> Plan = new()
    {
        [5] = "11 min",
        [10] = "43 min",
        [15] = "day 3",
        [20] = "day 5",
        [25] = "day 7",
        [30] = "day 10",
        [35] = "day 18",
        [40] = "day 34",
        [45] = "day 54",
        [50] = "day 71",
    };

    private readonly SortedDictionary<int, int> _dayOfLevel = [];
    private readonly List<int> _daysWithoutNews = [];
    private readonly HashSet<string> _errorsNamed = [];
    private readonly Dictionary<PropertyType, Use> _uses = [];
    private Dictionary<PropertyType, long> _spent = [];
    private GameStatus? _yesterday;
    private GameStatus? _today;
    private int _day;

    public void Enter(Sitting sitting, GameStatus status, IEnumerable<LogLine> errors)
    {
        if (_today == null)
            write($"day  level  missions  rooms  their levels  album  coins in minutes{string.Concat(GameStatus.Counted.Select(Column))}");
        else if (sitting.Day != _day)
            EndDay(_today);
        _day = sitting.Day;
        _today = status;
        _spent = goods.Spent();
        for (int level = 2; level <= status.Level; level++)
            _dayOfLevel.TryAdd(level, _day);
        foreach (LogLine error in errors.Where(error => _errorsNamed.Add(error.ToString())))
            write($"error on day {_day} after {sitting.Begins:HH:mm}: {error}");
    }

    /// <summary>Writes the last day, and the pace.</summary>
    public void Close()
    {
        if (_today == null)
            return;
        EndDay(_today);
        write("\nship level  day     played  plan");
        foreach ((int level, int day) in _dayOfLevel)
            if (diary.When(PlayDiary.Level(level)) is > 0 and double seconds) // a saved game begins with its level
                write($"{level, 10}{day, 5}{PlayDiary.Time(seconds), 11}  {Plan.GetValueOrDefault(level)}{Verdict(level, day)}");
        int portsSeen = Enum.GetValues<PortType>().Count(port => double.IsFinite(diary.Since(port)));
        write($"\nrooms: {_today.Rooms}, their levels: {_today.RoomLevels}, album: {_today.Album}, livery: {_today.Livery}");
        write($"ports: {_today.Ports} open, sailed to {portsSeen}");
        write($"never done: {ListOf(Enum.GetValues<Deed>().Where(deed => diary.Count(deed) == 0))}");
        write($"most days in a row without a use: {ListOf(_uses.Select(use => $"{use.Key} {use.Value.MostIdleDays}"))}");
        write($"days without anything new among the first {DaysWithNews}: {ListOf(_daysWithoutNews)}");
    }

    public string LastLine(int errors) => $"day {_day}, ship level {_today?.Level}, {_today?.Missions} missions, {errors} errors";

    private static string Column(Currency currency) => $"  {currency.Name}";

    private static string ListOf<T>(IEnumerable<T> items) => items.Any() ? string.Join(", ", items) : "none";

    private static string Verdict(int level, int day) =>
        level == TopLevel && (day < DaysOfTheTop.First || day > DaysOfTheTop.Last) ? "   MISSED" : "";

    private void EndDay(GameStatus now)
    {
        if (_day <= DaysWithNews && !now.HasNewsSince(_yesterday))
            _daysWithoutNews.Add(_day);
        _yesterday = now;
        foreach ((PropertyType type, long spent) in _spent)
            _uses[type] = _uses.GetValueOrDefault(type).After(spent);
        IEnumerable<string> purse = GameStatus.Counted.Zip(now.Purse, (currency, held) => $"{held}".PadLeft(Column(currency).Length));
        write(
            $"{_day, 3}{now.Level, 7}{now.Missions.Done, 10}{now.Rooms.Done, 7}{now.RoomLevels.Done, 14}{now.Album.Done, 7}"
                + $"{now.MinutesOfIncome, 18:0}{string.Concat(purse)}"
        );
    }

    /// <summary>What a currency was good for, day by day.</summary>
    /// <param name="Spent">Until the last evening.</param>
    /// <param name="IdleDays">In a row up to then, on which nothing was spent.</param>
    private readonly record struct Use(long Spent, int IdleDays, int MostIdleDays)
    {
        public Use After(long spent)
        {
            int idleDays = spent > Spent ? 0 : IdleDays + 1;
            return new Use(spent, idleDays, Math.Max(MostIdleDays, idleDays));
        }
    }
}
