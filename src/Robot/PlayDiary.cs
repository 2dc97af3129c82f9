namespace Marivos;

public enum Deed
{
    Guide,
    HandWork,
    Till,
    Rent,
    Mission,
    Build,
    Clear,
    Hurry,
    Decoration,
    Staff,
    CrewReward,
    Engineer,
    Purchase,
    Resident,
    LobbyManager,
    LargerSafe,
    Safe,
    Voyage,
    Settlement,
    Event,
    Photo,
    Find,
    Log,
    Wheel,
    Backup,
    Album,
    TradeRoute,
    TradeReturn,
    PortBuilding,
    PortChest,
    TimeAway,
    Assistant,
    SpeedUp,
    Shopping,
    PassGift,
    Gift,
}

/// <summary>What a robot player did and when. Its clock counts the time played, and goes on over restarts.</summary>
public sealed class PlayDiary
{
    public const string FirstGuest = "first guest served";
    public const string FirstPort = "first port";

    private const double Opening = 15 * 60;
    private const double LongestLullPlanned = 40;

    private static readonly (string What, double Minutes)[] Plan = [(FirstGuest, 3), (FirstPort, 9), (Level(5), 15)];

    private readonly List<(double Seconds, string What)> _lines = [];
    private readonly Dictionary<string, double> _moments = [];
    private readonly SortedDictionary<Deed, int> _deeds = [];
    private readonly Dictionary<object, double> _lastTimes = [];
    private (double Length, double From) _lull;
    private (double Length, double From) _openingLull;
    private double _lastDeed;

    /// <summary>A notable moment, worth a picture on a tour.</summary>
    public event Action<string>? Happened;

    public double Seconds { get; set; }
    public double SinceLastDeed => Seconds - _lastDeed;
    public IEnumerable<string> Lines => _lines.Select(line => $"{Time(line.Seconds), 10}  {line.What}");

    public static string Level(int level) => $"ship level {level}";

    public int Count(Deed deed) => _deeds.GetValueOrDefault(deed);

    public double? When(string moment) => _moments.TryGetValue(moment, out double seconds) ? seconds : null;

    /// <summary>For what a player remembers from one sitting to the next.</summary>
    public void Remember(object what) => _lastTimes[what] = Seconds;

    /// <summary>Seconds of play; endless if it has never been.</summary>
    public double Since(object what) => Seconds - _lastTimes.GetValueOrDefault(what, double.NegativeInfinity);

    public void Note(string what) => _lines.Add((Seconds, what));

    /// <summary>Counts only the first time.</summary>
    public void Mark(string moment)
    {
        if (!_moments.TryAdd(moment, Seconds))
            return;
        Note(moment);
        Happened?.Invoke(moment);
    }

    public void Did(Deed deed)
    {
        if (SinceLastDeed > _lull.Length)
            _lull = (SinceLastDeed, _lastDeed);
        if (_lastDeed < Opening)
            _openingLull = _lull;
        _lastDeed = Seconds;
        _deeds[deed] = Count(deed) + 1;
        if (deed != Deed.Guide)
            Mark($"first deed: {deed}");
    }

    /// <summary>The first quarter of an hour beside its plan, and what was done in all.</summary>
    public IEnumerable<string> Summary()
    {
        foreach ((string what, double minutes) in Plan)
            yield return Beside(what, When(what), minutes * 60);
        yield return Beside("longest lull in the first 15 minutes", _openingLull.Length, LongestLullPlanned)
            + $" (from {Time(_openingLull.From)})";
        yield return $"{"longest lull of all", -38}{Time(_lull.Length), 9} (from {Time(_lull.From)})";
        yield return "deeds: " + string.Join(", ", _deeds.Select(deed => $"{deed.Key} {deed.Value}"));
    }

    public static string Time(double seconds) => $"{(int)seconds / 3600}:{TimeSpan.FromSeconds(seconds):mm\\:ss}";

    private string Beside(string what, double? seconds, double planned) =>
        $"{what, -38}{(seconds is { } at ? Time(at) : "not yet"), 9}   plan {Time(planned)}"
        + ((seconds ?? Seconds) > planned ? "   MISSED" : "");
}
