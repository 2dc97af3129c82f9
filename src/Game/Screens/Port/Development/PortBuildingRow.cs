namespace Marivos;

/// <summary>One of a port's buildings in the list of its progress, with its chest.</summary>
public sealed class PortBuildingRow : Box
{
    private static readonly Colour Unbuilt = Colour.Of(0x614220);
    private static readonly Colour Done = Colour.Of(0x008D01);

    public required Box Ready { get; init; }
    public required Box Taken { get; init; }
    public required Label Title { get; init; }
    public required Chest Chest
    {
        get;
        init
        {
            field = value;
            value.Row = this;
        }
    }

    public required Box Dot { get; init; }

    public void Show(string areaName, UnLockPortRawardState state)
    {
        Ready.Active = Dot.Active = state == UnLockPortRawardState.Claimable;
        Taken.Active = state == UnLockPortRawardState.UnClaimable;
        Chest.State =
            Ready.Active ? ChestState.Ready
            : Taken.Active ? ChestState.Taken
            : ChestState.Locked;
        Title.Tint =
            Ready.Active ? Theme.White
            : Taken.Active ? Done
            : Unbuilt;
        Title.Key = areaName;
        Title.Outline = Ready.Active ? Theme.Yellow.Contour : Colour.Clear;
    }
}
