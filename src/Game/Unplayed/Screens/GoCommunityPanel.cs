/*
 * Invites the player to a community page: the main button opens the address and closes the panel,
 * while the close button and GoBack only close it.
 */
namespace Marivos;

public sealed class GoCommunityPanelExecutor() : DialogExecutor(EUILayer.center, typeof(GoCommunityPanel), late: true);

/// <summary>An invitation to where the other captains meet. The address is a parameter; none is built in.</summary>
public sealed class GoCommunityPanel : CommonPopUpPanel
{
    public required Button GoCommunityBtn { get; init; }
    public required Button closeBtn { get; init; }
    public required Label DiscordText { get; init; }

    /// <summary>
    /// The name of the property is also the name of the online parameter, so renaming it changes
    /// what is looked up.
    /// </summary>
    public string DiscordURL => Get<Calvex>().GetOnlineParam(nameof(DiscordURL));

    public override void Init(UIExecutor executor, UISystem uiSystem)
    {
        base.Init(executor, uiSystem);
        GoCommunityBtn.OnClick(Go);
        closeBtn.OnClick(ClosePanel);
        DiscordText.Say(R.Strings.Main_des_Discord, "<color=#0FA7FF>", "</color>");
    }

    public override void Show(object?[] args)
    {
        base.Show(args);
        PauseScene();
        ShowAnim();
    }

    protected override void GoBack() => ClosePanel();

    private void Go()
    {
        // Without an address nothing is opened, yet the panel still closes.
        if (DiscordURL != "")
            Get<ISystemServices>().OpenAddress(DiscordURL);
        ClosePanel();
    }
}
