/*
 * Lists the liveries as cards and acts on their taps. The first Show makes the cards and lets them
 * rise one after another; later ones only refresh them, as does the RefreshSkin message. A card
 * reports its livery and status to OnSkinItemClick, which puts the livery on, opens its shop or
 * says that the season is over.
 */
namespace Marivos;

public sealed class MarivosSkinUIExecutor() : DialogExecutor(EUILayer.center, typeof(MarivosSkinPanel), late: true)
{
    public void Close() => Invoke(MarivosSkinPanel.InvokeHidePanel);

    public override bool Escape() => InvokeUnlessGuided(MarivosSkinPanel.InvokeHidePanel);
}

/// <summary>The liner's wardrobe: a card for each livery, to put it on or to go to its shop.</summary>
public sealed class MarivosSkinPanel : ScenePausingPanel
{
    public const int RefreshSkin = 0;
    public const int InvokeHidePanel = 1;

    private const float RiseSeconds = 0.45f;
    private const float RiseApart = 0.1f;

    private readonly List<MarivosSkinItem> _items = [];

    public required Button closeBtn { get; init; }
    public required Button maskBtn { get; init; }
    public required MoneyBtn cashBtn { get; init; }
    public required DiamondBtn diamondBtn { get; init; }
    public required ScrollRect scrollRect { get; init; }
    public required Func<MarivosSkinType, MarivosSkinItem> skinItem { get; init; }

    public override bool HidesMainScreen => true;

    private MarivosSkinManager Skins => field ??= Get<MarivosSkinManager>();

    public override void Init(UIExecutor executor, UISystem uiSystem)
    {
        base.Init(executor, uiSystem);
        closeBtn.OnClick(ClosePanel);
        FadeScreensBelow(); // the feast of a bundle's passengers waits there until the wardrobe closes
    }

    public override void Show(object?[] args)
    {
        base.Show(args);
        LockCamera();
        cashBtn.Init();
        diamondBtn.Init();
        // The cards are made once and keep their order, even if a status changes later.
        if (_items is [])
            InitSkinItems();
        else
            RefreshSkinItems();
    }

    public override void Invoke(int msgID, object?[] args)
    {
        if (msgID == RefreshSkin)
            RefreshSkinItems();
        else if (msgID == InvokeHidePanel)
            ClosePanel();
    }

    public void OnSkinItemClick(MarivosSkinConfig config, MarivosSkinStatus status)
    {
        // A livery already in use and a locked one have no case, so a tap on them does nothing.
        switch (status)
        {
            case MarivosSkinStatus.Use:
                Skins.ChangeSkin(config.Id);
                // All the cards, because the livery taken off changes its status along with the
                // one put on.
                RefreshSkinItems();
                break;
            case MarivosSkinStatus.ActivityEnd:
                Get<ToastUIExecutor>().Say(R.Strings.Hull_des_tips2);
                break;
            case MarivosSkinStatus.Acquire:
                // A livery without a shop gives null, and the tap has no effect.
                Skins.ShopOf(config.Id)?.Show(true);
                break;
        }
    }

    private void InitSkinItems()
    {
        MarivosSkinConfig[] liveries = [.. Get<AssetsManager>().MarivosSkinConfigs, MarivosSkinConfig.InDevelopment];
        isTweenEnd = false;
        Sequence rise = Animate().Then(() => isTweenEnd = true);
        // Sorted by the value of the status, so the order of that enum is the order on screen.
        // Equal ones keep the order of the list, since OrderBy is stable.
        foreach ((int place, MarivosSkinConfig livery) in liveries.OrderBy(Skins.QueryStatus).Index())
        {
            MarivosSkinItem card = skinItem(livery.Id);
            scrollRect.content.Add(card);
            card.Init(livery, OnSkinItemClick);
            _items.Add(card);
            // Only the body is moved, by two card heights; the card itself holds its place in the
            // row meanwhile.
            card.Body.Y = -2 * card.Height;
            // Each starts 0.1 seconds after the one before: the card at place 3 moves from 0.3 to
            // 0.75 seconds.
            rise.Insert(place * RiseApart, RiseSeconds, card.Body.MovingY(card.Body.Y, 0), Ease.OutBack);
        }
    }

    private void RefreshSkinItems() => _items.ForEach(card => card.Refresh());
}
