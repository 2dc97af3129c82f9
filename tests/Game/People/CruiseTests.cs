using Marivos.Soak;

namespace Marivos.Tests;

/// <summary>The long run in short: the whole ship grows within minutes, with the guests inside.</summary>
public sealed class CruiseTests
{
    [Fact]
    public void Nobody_gets_stuck_while_the_ship_grows()
    {
        Findings findings = Cruise.Run(seed: 1, TimeSpan.FromMinutes(12));
        Assert.True(findings is { Faults.Count: 0, Voyages: > 1, Restarts: > 0, HandJobs: > 0, Visits.Count: > 10 }, $"{findings}");
    }
}
