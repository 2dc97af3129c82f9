namespace Marivos;

/// <summary>The bare picture of a room to come, for a place whose deck has brought no <see cref="BuildingOptionView"/> for it.</summary>
public sealed class BuildingPlaceholder : Node
{
    public required int BId { get; init; }
    public required Node optionViewPoint { get; init; }
    public Node? Picture { get; init; }

    public BuildingOptionView? OptionView { get; private set; }

    /// <summary>Of its room, as it was at the last refresh. None while nothing is built.</summary>
    public BuildingSaveData? Data { get; private set; }

    /// <summary>Its view stays as it is.</summary>
    public void ShowPlaceholder(bool isShow) => Picture?.Active = isShow;

    /// <param name="template">Asked the first time only.</param>
    public void RefreshOptionView(Func<BuildingOptionView> template)
    {
        if (OptionView == null)
        {
            Add(OptionView = template());
            OptionView.WorldPlace = optionViewPoint.WorldPlace;
        }
        Data = Get<MarivosSaveModel>().LoadBuildingData(BId);
    }
}
