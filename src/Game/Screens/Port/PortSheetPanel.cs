namespace Marivos;

/// <summary>The sheets between two voyages: the settlement, the map and the passenger list.</summary>
public abstract class PortSheetPanel : SlidingPanel
{
    protected MarivosSaveModel Save => field ??= Get<MarivosSaveModel>();
    protected AssetsManager Assets => field ??= Get<AssetsManager>();
    protected TrackManager Track => field ??= Get<TrackManager>();
}
