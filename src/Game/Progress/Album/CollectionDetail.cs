namespace Marivos;

/// <summary>One entry of the album. It is known by the id that its kind adds, not by this one.</summary>
public class CollectionDetail
{
    public int Id { get; init; }
    public string NameKey { get; init; } = "";
    public string Texture { get; init; } = "";
    public string Icon { get; init; } = "";
    public string DesKey { get; init; } = "";
    public bool IsUnlocked { get; set; }
    public bool RedMark { get; set; }
    public int StarNum { get; init; }
    public int CoinReward { get; init; }

    /// <summary>The id of its kind, as the album's messages carry it.</summary>
    public int Number =>
        this switch
        {
            RoleCollectionDetail guest => (int)guest.Id,
            PortCollectionDetail port => (int)port.Id,
            EventCollectionDetail sight => (int)sight.Id,
            _ => Id,
        };
}
