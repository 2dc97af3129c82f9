namespace Marivos;

public sealed class GuestPerformancePanelExecutor() : EventExecutor(EUILayer.center, typeof(GuestPerformancePanel))
{
    public override bool Escape() => CloseUnlessGuided();
}

/// <summary>A guest offers a show. A sponsor break lets the running event go on, the cross ends it; neither pays.</summary>
public sealed class GuestPerformancePanel : EventPopup
{
    public required SlabButton adBtn { get; init; }
    public required Label descrText { get; init; }

    public override void Show(object?[] args)
    {
        base.Show(args);
        Open(Events.CurEvent());
        OfferBreak(adBtn, "poolparty", "singer", "", Accept);
    }

    protected override void Decline()
    {
        Track.SpecialEventClose(Detail.Id);
        Events.CloseCurEvent();
        ClosePanel();
    }

    private void Accept()
    {
        Track.SpecialEventAD(Detail.Id);
        Track.AdjustEvents(AdjustTokens.EventVideo, AdjustTokens.VideoReward);
        ClosePanel();
    }
}

/// <summary>One line of a talk: who speaks, and a bubble as high as the words need.</summary>
public sealed class PeopleEventItem : Box
{
    private const float RoomAroundText = 120;
    private const float LeastHeight = 222;

    public required Label eventItemName { get; init; }
    public required Label eventItemText { get; init; }
    public required Icon icon { get; init; }
    public required Box item { get; init; }

    /// <param name="name">The role of a passenger, or 0 for the captain.</param>
    public void Init(string txt, int name)
    {
        AssetsManager assets = Get<AssetsManager>();
        var role = (RoleType)name;
        eventItemText.Text = txt;
        eventItemName.Key = name == 0 ? R.Strings.Guide_name_1 : assets.GetVisitorConfig(role)!.Name;
        if (name != 0)
            icon.Shows = assets.GetRoleCollectionConfig(role)!.RoleIcon;
        item.Height = MathF.Max(eventItemText.Height + RoomAroundText, LeastHeight);
    }
}
