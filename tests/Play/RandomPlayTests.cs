using Marivos.Soak;

namespace Marivos.Tests;

/// <summary>The random player of the long run in short.</summary>
public sealed class RandomPlayTests
{
    [Fact]
    public void Whatever_is_tapped_the_ship_sails_on_and_the_books_add_up()
    {
        RandomFindings findings = RandomPlay.Run(seed: 1, TimeSpan.FromMinutes(12));
        Assert.True(findings is { Faults.Count: 0, Steps: > 200, Restarts: > 2, Screens.Count: > 10 }, $"{findings}");
    }
}
