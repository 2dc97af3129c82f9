namespace Marivos;

/// <summary>A feast whose cards rise into a row, one after the other.</summary>
public abstract class CardFeastPanel : FeastPanel
{
    public const float animItemDua = 0.4f;
    public const float Stagger = 0.1f;

    public required Box itemContent { get; init; }

    protected IReadOnlyList<Box> Items { get; private set; } = [];

    /// <summary>More cards than the window holds shrink together.</summary>
    protected void Present(IReadOnlyList<Box> items, float width, float gap)
    {
        this.StopAnimations();
        foreach (Box old in Items)
            old.Destroy();
        Items = items;
        CanClose = false;
        itemContent.Width = MathF.Max(width, items.Count * (width + gap) - gap);
        itemContent.Scale = MathF.Min(1, (Width - 100) / itemContent.Width);
        PauseScene();
        Sequence show = Opening().Call(() => AudioManager.PlayOnce("se_Reward"));
        float start = show.Seconds;
        float below = -Height / itemContent.Scale;
        foreach ((int i, Box item) in items.Index())
        {
            itemContent.Add(item);
            item.Anchor = new Vector2(0, 0.5f);
            item.X = i * (width + gap) + width / 2;
            item.Y = below;
            show.Insert(start + i * Stagger, animItemDua, item.MovingY(below, 0), Ease.OutBack);
        }
        show.Then(OfferToContinue);
    }
}

/// <summary>Shown with the kinds of special passengers who were given to the player.</summary>
public sealed class NewRolePanelExecutor() : DialogExecutor(EUILayer.center, typeof(NewRolePanel), late: true);

/// <summary>The newcomers are aboard and saved from the first moment; only their entrance waits for the tap.</summary>
public sealed class NewRolePanel : CardFeastPanel
{
    public const float ItemWidth = 227;
    public const float ItemPadding = 80;

    private readonly List<Visitor> _newcomers = [];

    public required Func<NewRoleItem> roleItemObj { get; init; }

    public override void Show(object?[] args)
    {
        base.Show(args);
        var roleTypes = (IReadOnlyList<RoleType>)args[0]!;
        var assets = Get<AssetsManager>();
        _newcomers.AddRange(VisitorManager.I.BookSpecialVisitors(roleTypes));
        Present([.. roleTypes.Select(role => roleItemObj().Init(assets, assets.GetVisitorConfig(role)!))], ItemWidth, ItemPadding);
    }

    protected override void Continue() => Leave(Animate(), ClosePanel);

    protected override void OnHide()
    {
        base.OnHide();
        if (!GameEnds)
            VisitorManager.I.WelcomeSpecialVisitors(_newcomers, playFocus: true);
    }
}

public sealed class NewRoleItem : Box
{
    public required Plate Frame { get; init; }
    public required Icon Portrait { get; init; }
    public required Amount Bonus { get; init; }

    public NewRoleItem Init(AssetsManager assetsManager, VisitorConfig vConfig)
    {
        Frame.Tone = Theme.Rarity(assetsManager.GetRoleLevel(vConfig.RoleType));
        Portrait.Shows = vConfig.RoleIcon;
        Bonus.Text = $"+{Units.Percent((vConfig.AdditionalBenefits - 1) * 100)}";
        return this;
    }
}
