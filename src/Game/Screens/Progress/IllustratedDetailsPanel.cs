/*
 * Shows one album entry and lets the player collect its diamonds. The panel's Init fills the texts
 * and pictures and passes the entry on to the reward button, which keeps it for the click. A click
 * has the album pay out, tells the album panel through its executor which entry has changed, and
 * redraws the button.
 */
namespace Marivos;

/// <summary>Shown with an entry and its <see cref="IllustratedType"/>.</summary>
public sealed class IllustratedDetailsPanelUIExecutor() : DialogExecutor(EUILayer.center, typeof(IllustratedDetailsPanel))
{
    public override bool Escape() => CloseUnlessGuided();
}

/// <summary>One entry of the album, and the diamonds for meeting it.</summary>
public sealed class IllustratedDetailsPanel : CommonPopUpPanel
{
    public const string Defualt_String = "???";
    public const float LinePitch = 56;

    public required Label NameText { get; init; }
    public required Label desText { get; init; }
    public required Label detailText { get; init; }
    public required Icon detailImage { get; init; }
    public required AlbumPicture icon { get; init; }

    /// <summary>The ruled lines that the description stands on.</summary>
    public required IReadOnlyList<Box> line { get; init; }
    public required Stars starObjArray { get; init; }
    public required Button desCloseBtn { get; init; }
    public required Button maskBtn { get; init; }
    public required DiamondBtn diamondBtn { get; init; }
    public required IllustratedUnlockRewardBtn GetUnlockRewardBtn { get; init; }

    public override bool HidesMainScreen => true;

    public override void Init(UIExecutor executor, UISystem uiSystem)
    {
        base.Init(executor, uiSystem);
        desCloseBtn.OnClick(ClosePanel);
        // Wired once for the panel's life; which entry the click pays for depends on the latest
        // UpdateBtn.
        GetUnlockRewardBtn.GetRewardBtn.OnClick(GetUnlockRewardBtn.OnClickGetRewardBtn);
    }

    public override void Show(object?[] args)
    {
        base.Show(args);
        ShowAnim();
        diamondBtn.Init();
        // Both arguments are required, in this order: the entry and then its type. A wrong type
        // fails at the cast.
        Init((CollectionDetail)args[0]!, (IllustratedType)args[1]!);
    }

    public void Init(CollectionDetail tempDetail, IllustratedType tempType)
    {
        bool met = tempDetail.IsUnlocked;
        bool guest = tempType == IllustratedType.Person;
        icon.Show(tempDetail);
        starObjArray.Lit = tempDetail.StarNum;
        detailImage.Shows = tempType switch
        {
            IllustratedType.Person => "anchor",
            IllustratedType.Port => "pin",
            _ => "camera",
        };
        // Question marks go in everywhere first, so nothing of the entry shown before remains; the
        // lines below replace only what may be known.
        NameText.Text = desText.Text = detailText.Text = Defualt_String;
        if (met)
        {
            NameText.Say(tempDetail.NameKey);
            desText.Say(tempDetail.DesKey);
        }
        // A guest's detail line is told even before the meeting, as a hint, while an unmet sight
        // keeps its question marks. Entries that are no RoleCollectionDetail, or have no
        // PortInfoKey, show their name here.
        if (met || guest)
            detailText.Say((tempDetail as RoleCollectionDetail)?.PortInfoKey ?? tempDetail.NameKey);
        // Must follow the texts, as it counts the lines of the description: with three lines the
        // rules 0 to 2 stay and the rest are hidden.
        foreach ((int place, Box rule) in line.Index())
            rule.Active = place < desText.LineCount;
        GetUnlockRewardBtn.UpdateBtn(tempDetail, tempType);
    }
}

/// <summary>Pays an entry's reward, once.</summary>
public sealed class IllustratedUnlockRewardBtn : Box
{
    private CollectionDetail _collectionDetail = null!;
    private IllustratedType _type;

    public required SlabButton GetRewardBtn { get; init; }

    private CollectIllustratedManager Album => field ??= Get<CollectIllustratedManager>();

    public void UpdateBtn(CollectionDetail tempCollectionDetail, IllustratedType type)
    {
        _collectionDetail = tempCollectionDetail;
        _type = type;
        RefreshRewardedBtn();
    }

    public void RefreshRewardedBtn()
    {
        bool met = _collectionDetail.IsUnlocked;
        int diamonds = Album.WaitingFor(_collectionDetail);
        // One test decides both whether the button can be pressed and what it shows. That leaves
        // three states: diamonds to take, already received (met, nothing waiting), and not found
        // yet.
        bool waits = GetRewardBtn.Interactable = diamonds > 0;
        // Clears the word that an earlier state may have left, before the amount is shown; it is
        // set again below only if nothing waits.
        GetRewardBtn.Caption.Label.Key = null;
        GetRewardBtn.Caption.Show(
            waits ? "diamond"
                : met ? "sign/check"
                : "sign/lock",
            $"+{diamonds}"
        );
        if (!waits)
            GetRewardBtn.Caption.Label.Key = met ? R.Strings.Portrait_des_received : R.Strings.Portrait_des_notfound;
    }

    public void OnClickGetRewardBtn()
    {
        // Zero means that nothing was paid, so no diamond flies and the album is not told.
        if (Album.TakeRewardOf(_collectionDetail) == 0)
            return;
        Get<CoinAnimUIExecutor>().FlyHome(GetRewardBtn.WorldPlace, GoodsType.diamond);
        Get<IllustratedPanelUIExecutor>().UnLockEvent(_type, _collectionDetail.Number);
        // After the payment WaitingFor is asked anew, which turns the button from the amount to
        // its received state.
        RefreshRewardedBtn();
    }
}
