namespace Marivos.Tests;

public static class Examples
{
    /// <summary>A table of what came out and what should have. All rows that differ are told, by their number.</summary>
    public static void Hold(params (object Is, object Should)[] examples) =>
        Assert.All(examples, example => Assert.Equal(example.Should, example.Is));
}
