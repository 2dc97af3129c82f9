namespace Marivos;

/// <summary>What is to be had for diamonds, or for nothing, and what a yes and a no do.</summary>
public sealed record PurchaseQuestion(string ProductId, ProductLook Look, int Price, List<PackItem> Goods, Action Yes)
{
    public Action? No { get; init; }

    /// <summary>Writes why something costs nothing.</summary>
    public Action<Label>? SayThanks { get; init; }
}
