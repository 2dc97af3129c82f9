namespace Marivos;

// What follows a good rating.
public sealed partial class MainPanel
{
    private const string StorePageParam = "StorePage";

    /// <summary>In place of a store's own dialog, the game says thanks.</summary>
    public void LaunchReview()
    {
        InitReview(force: true);
        Calvex.Instance.Rate();
    }

    /// <summary>No store answers on a desktop, so the request always fails. Whoever insists gets the page in its place.</summary>
    public void InitReview(bool force)
    {
        if (force)
            DirectlyOpen();
    }

    /// <summary>Only where whoever handed out this copy has named a page.</summary>
    public void DirectlyOpen()
    {
        string address = Calvex.Instance.GetOnlineParam(StorePageParam);
        if (address != "")
            Get<ISystemServices>().OpenAddress(address);
    }
}
