namespace Marivos;

public static class Foresight
{
    /// <summary>Fetches what will be seen once this node is shown.</summary>
    public static void PreparePictures(this Node node)
    {
        (node as Image)?.Picture?.Prepare();
        foreach (Node child in node.Children.Where(child => child.Active))
            child.PreparePictures();
    }
}
