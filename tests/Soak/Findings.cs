namespace Marivos.Soak;

/// <summary>What a cruise has shown. It outlasts the restarts of the game.</summary>
public class Findings
{
    private const int MostFaults = 30;

    /// <summary>Of game time: pauses don't count, and a hurried second counts for more.</summary>
    public double Seconds { get; set; }
    public int Voyages { get; set; }
    public int Restarts { get; set; }
    public int MostAboard { get; set; }
    public int HandJobs { get; set; }
    public TimeSpan Took { get; set; }

    public (double Seconds, double Allowed, string Where) LongestWait { get; set; } = (0, 0, "nobody");

    /// <summary>Guests who came out again, by the kind of room.</summary>
    public SortedDictionary<BuildingType, int> Visits { get; } = [];

    /// <summary>In megabytes, at the end of each hour.</summary>
    public List<double> Memory { get; } = [];

    /// <summary>By kind: the first case in words, and how many there were.</summary>
    public OrderedDictionary<string, (string First, int Count)> Faults { get; } = [];

    public void Fault(string kind, string details = "")
    {
        if (Faults.TryGetValue(kind, out var known))
            Faults[kind] = (known.First, known.Count + 1);
        else if (Faults.Count < MostFaults)
            Faults[kind] = ($"first at {TimeSpan.FromSeconds((int)Seconds)} {details}", 1);
    }

    public void Error(LogLine error, string details = "") =>
        Fault($"error {string.Concat(error.Text.Split('\n')[0].Where(letter => !char.IsDigit(letter)))}", $"{error}{details}");

    public override string ToString() =>
        string.Join(
            "\n  ",
            [
                $"{Seconds / 3600:0.0} h in {Took.TotalSeconds:0} s, {Voyages} voyages, {Restarts} restarts, up to {MostAboard} aboard, "
                    + $"{HandJobs} jobs by hand",
                $"longest wait: {LongestWait.Seconds:0} s of {LongestWait.Allowed:0} allowed, {LongestWait.Where}",
                $"visits: {string.Join(", ", Visits.Select(kind => $"{kind.Key} {kind.Value}"))}",
                $"MB by the hour: {string.Join(' ', Memory.Select(size => $"{size:0.0}"))}",
                .. FaultLines,
            ]
        );

    protected IEnumerable<string> FaultLines =>
        Faults.Select(fault => $"FAULT {fault.Value.Count} x {fault.Key}: {fault.Value.First}").DefaultIfEmpty("no faults");
}

/// <summary>What the random player has done and shown.</summary>
public sealed class RandomFindings : Findings
{
    public int Steps { get; set; }

    /// <summary>On which it has tapped a button.</summary>
    public SortedSet<string> Screens { get; } = [];

    public override string ToString() =>
        string.Join(
            "\n  ",
            [
                $"{Seconds / 3600:0.0} h, {Steps} random steps, {Restarts} restarts",
                $"on {Screens.Count} screens: {string.Join(", ", Screens)}",
                .. FaultLines,
            ]
        );
}
