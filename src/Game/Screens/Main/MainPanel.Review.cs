namespace Marivos;

// What follows a good rating.
public sealed partial class MainPanel
{
    private const string StorePageParam = "StorePage";

    /// <summary>A desktop has no store that would lay its own dialog over the game: it says thanks, and shows the store's page.</summary>
    public void LaunchReview()
    {
        Calvex.Instance.Rate();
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
