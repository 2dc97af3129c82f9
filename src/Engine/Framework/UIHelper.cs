namespace Pelorn;

public static class UIHelper
{
    /// <summary>The label of the screens of a scope, by its name.</summary>
    public const string AddressLabel = "UIPanels_{0}";
}
