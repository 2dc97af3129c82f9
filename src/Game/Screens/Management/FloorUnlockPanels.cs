/*
 * Tells the player about the decks: what waits on one that is still shut, a closer look at one of
 * its rooms, and a feast when it opens. The hint panel and the feast read the same list of rooms
 * by deck id. The hint panel fills slots that already exist and hands a tapped slot to the details
 * panel, which reads its Info; the feast makes a new card for each room. Whatever the caller wants
 * done after the feast waits until that panel is hidden.
 */
namespace Marivos;

/// <summary>Shown with the id of a deck that is still shut.</summary>
public sealed class FloorUnlockHintUIExecutor() : DialogExecutor(EUILayer.center, typeof(FloorUnlockHintPanel), late: true)
{
    public override bool Escape() => CloseUnlessGuided();
}

/// <summary>Tells of something that is still to come, and can only be closed.</summary>
public abstract class OutlookPanel : CommonPopUpPanel
{
    public required Label TitleText { get; init; }
    public required Label DescrText { get; init; }
    public required Button closeBtn { get; init; }

    public override void Init(UIExecutor executor, UISystem uiSystem)
    {
        base.Init(executor, uiSystem);
        closeBtn.OnClick(ClosePanel);
    }
}

/// <summary>When a deck opens, and what waits there.</summary>
public sealed class FloorUnlockHintPanel : OutlookPanel
{
    public required IReadOnlyList<FloorUnlockHintItem> Items { get; init; }

    public override void Show(object?[] args)
    {
        base.Show(args);
        int floorId = (int)args[0]!;
        var assets = Get<AssetsManager>();
        // The deck needs an entry both here and in the room list below, as neither lookup has a
        // fallback.
        string level = $"<color=#E23838>{assets.GetFloorUnlockings[floorId].Level}</color>";
        TitleText.Text = FloorManager.NameOf(floorId);
        // The sentence is put together inside the lambda, so each time it is composed the texts
        // are looked up again, while the level stays as read above.
        DescrText.Compose(() => I18n.GetText(R.Strings.Main_des_tips) + I18n.GetFormattedText(R.Strings.Staff_des_appearance, level));
        IReadOnlyList<FloorUnlockHintItemInfo> infos = assets.FloorUnlockHintItemInfo[floorId];
        // The slots set the limit. With four slots and two rooms the last two are hidden; with
        // more rooms than slots the surplus is not shown.
        for (int i = 0; i < Items.Count; i++)
            if (Items[i].Active = i < infos.Count)
                Items[i].Init(infos[i], floorId, item => Get<FloorBuildDetailsUIExecutor>().Show(item));
        LockCamera();
        ShowAnim();
    }
}

public sealed class FloorUnlockHintItem : Box
{
    public required Button btn { get; init; }
    public required Icon buildImg { get; init; }
    public required Label nameText { get; init; }
    public required Badge floorText { get; init; }

    /// <summary>
    /// Null until Init has run, so a slot must be filled before it is handed to the details panel.
    /// </summary>
    public FloorUnlockHintItemInfo Info { get; private set; } = null!;

    public void Init(FloorUnlockHintItemInfo info, int floorId, Action<FloorUnlockHintItem> onClick)
    {
        Info = info;
        buildImg.Shows = info.TextureName;
        nameText.Key = info.NameKey;
        floorText.Text = FloorManager.NameOf(floorId);
        // A slot is filled again for each showing. Without this, the old handlers would stay and
        // one tap would call onClick several times.
        btn.RemoveAllListeners();
        btn.OnClick(() => onClick(this));
    }
}

/// <summary>Shown with the card of a room.</summary>
public sealed class FloorBuildDetailsUIExecutor() : DialogExecutor(EUILayer.center, typeof(FloorBuildDetailsPanel))
{
    public override bool Escape() => CloseUnlessGuided();
}

/// <summary>A closer look at what will come.</summary>
public sealed class FloorBuildDetailsPanel : OutlookPanel
{
    public required Icon MoreGameBtnImage { get; init; }

    public override void Show(object?[] args)
    {
        base.Show(args);
        FloorUnlockHintItemInfo info = ((FloorUnlockHintItem)args[0]!).Info;
        TitleText.Key = info.NameKey;
        MoreGameBtnImage.Shows = info.TextureName;
        // The card carries no description, so the room is found by comparing name keys. The first
        // match counts, and without one the key is null.
        DescrText.Key = Get<AssetsManager>().BuildingInfoDic.Values.FirstOrDefault(room => room.BName == info.NameKey)?.Bdes;
        ShowAnim();
    }
}

/// <summary>Shown with the id of a deck and what is to happen afterwards.</summary>
public sealed class FloorUnlockNewUIExecutor() : DialogExecutor(EUILayer.overlay, typeof(FloorUnlockNewPanel));

/// <summary>A deck has opened.</summary>
public sealed class FloorUnlockNewPanel : CardFeastPanel
{
    public const float ItemWidth = 264;
    public const float ItemPadding = 40;
    public const float itemDismissScale = 1.1f;
    public const float itemDismissDua1 = 0.1f;
    public const float itemDismissDua2 = 0.2f;

    private Action? _completeCb;

    public required Func<NewBuildingItem> buildingItemObj { get; init; }

    public override void Show(object?[] args)
    {
        base.Show(args);
        int floorId = (int)args[0]!;
        // Added and not assigned: if the panel is shown again before it has hidden, the earlier
        // action is kept and both run. A missing argument, or one that is not an Action, adds
        // nothing.
        _completeCb += args.ElementAtOrDefault(1) as Action;
        titleCanvasGroup.Label.Key = floorId switch
        {
            FloorManager.LowerHold => R.Strings.Main_title_floor_unlock3,
            2 => R.Strings.Main_title_floor_unlock,
            3 => R.Strings.Main_title_floor_unlock2,
            _ => null,
        };
        // A deck without a list gives an empty feast instead of an error, just as an unknown id
        // leaves the title without a key.
        IReadOnlyList<FloorUnlockHintItemInfo> infos = Get<AssetsManager>().FloorUnlockHintItemInfo.GetValueOrDefault(floorId) ?? [];
        Present([.. infos.Select((info, i) => buildingItemObj().Init(info.TextureName, info.NameKey, i))], ItemWidth, ItemPadding);
    }

    protected override void Continue()
    {
        Sequence going = Animate();
        // Each card first swells from 1 to 1.1 for 0.1 seconds, then shrinks to nothing in 0.2.
        // Card i starts i times Stagger later, so it is gone 0.3 seconds after its own start.
        foreach ((int i, Box item) in Items.Index())
            going
                .Insert(i * Stagger, itemDismissDua1, item.Scaling(1, itemDismissScale))
                .Insert(i * Stagger + itemDismissDua1, itemDismissDua2, item.Scaling(itemDismissScale, 0));
        Leave(going, ClosePanel);
    }

    protected override void OnHide()
    {
        base.OnHide();
        // The action waits for the base class to finish hiding, and it is dropped when the game
        // itself is ending.
        if (!GameEnds)
            _completeCb?.Invoke();
    }
}

public sealed class NewBuildingItem : Box
{
    private static readonly Tone[] Tones = [Theme.Blue, Theme.Purple, Theme.Green];

    public required Goods View { get; init; }
    public required Label buildingNameText { get; init; }

    public Icon buildingImg => View.Icon;

    public NewBuildingItem Init(string buildingSp, string buildingName, int place)
    {
        buildingImg.Shows = buildingSp;
        buildingNameText.Key = buildingName;
        // The tones repeat after three: places 0, 1 and 2 are blue, purple and green, and place 3
        // is blue again.
        View.Tone = Tones[place % Tones.Length];
        // Returned so that the feast can make and fill a card in one expression.
        return this;
    }
}
