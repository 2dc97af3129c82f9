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
    public required Box StarPlate { get; init; }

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
        maskBtn.OnClick(ClosePanel);
        GetUnlockRewardBtn.GetRewardBtn.OnClick(GetUnlockRewardBtn.OnClickGetRewardBtn);
    }

    public override void Show(object?[] args)
    {
        base.Show(args);
        ShowAnim();
        diamondBtn.Init();
        Init((CollectionDetail)args[0]!, (IllustratedType)args[1]!);
    }

    public void Init(CollectionDetail tempDetail, IllustratedType tempType)
    {
        bool met = tempDetail.IsUnlocked;
        bool guest = tempType == IllustratedType.Person;
        icon.Show(tempDetail);
        StarPlate.Active = met;
        starObjArray.Lit = tempDetail.StarNum;
        detailImage.Shows = tempType switch
        {
            IllustratedType.Person => "anchor",
            IllustratedType.Port => "pin",
            _ => "camera",
        };
        NameText.Text = desText.Text = detailText.Text = Defualt_String;
        if (met)
        {
            NameText.Say(tempDetail.NameKey);
            desText.Say(tempDetail.DesKey);
        }
        if (met || guest)
            detailText.Say((tempDetail as RoleCollectionDetail)?.PortInfoKey ?? tempDetail.NameKey);
        foreach ((int place, Box rule) in line.Index())
            rule.Active = place < desText.LineCount;
        GetUnlockRewardBtn.UpdateBtn(tempDetail);
    }
}

/// <summary>Pays an entry's reward, once.</summary>
public sealed class IllustratedUnlockRewardBtn : Box
{
    private CollectionDetail _collectionDetail = null!;

    public required SlabButton GetRewardBtn { get; init; }

    private MarivosSaveModel Save => field ??= Get<MarivosSaveModel>();

    /// <summary>None if it is taken, or if the entry pays nothing.</summary>
    private RewardData? Waiting =>
        _collectionDetail switch
        {
            RoleCollectionDetail guest => Save.RoleCollectedRewardSaveData.GetCollectedReward(guest.Id),
            PortCollectionDetail port => Save.PortCollectedRewardSaveData.GetCollectedReward(port.Id),
            EventCollectionDetail sight => Save.EventCollectedRewardSaveData.GetCollectedReward(sight.Id),
            _ => null,
        }
            is { IsReward: false } reward
            ? reward
            : null;

    public void UpdateBtn(CollectionDetail tempCollectionDetail)
    {
        _collectionDetail = tempCollectionDetail;
        RefreshRewardedBtn();
    }

    public void RefreshRewardedBtn()
    {
        bool met = _collectionDetail.IsUnlocked;
        bool waits = GetRewardBtn.Interactable = met && Waiting != null;
        GetRewardBtn.Caption.Label.Key = null;
        GetRewardBtn.Caption.Show(
            waits ? "diamond"
                : met ? "sign/check"
                : "sign/lock",
            $"+{Waiting?.RewardCoin}"
        );
        if (!waits)
            GetRewardBtn.Caption.Label.Key = met ? R.Strings.Portrait_des_received : R.Strings.Portrait_des_notfound;
    }

    public void OnClickGetRewardBtn()
    {
        if (!_collectionDetail.IsUnlocked || Waiting is not { } reward)
            return;
        Save.AddDiamond(reward.RewardCoin, AddPropertyType.Collection);
        Get<CoinAnimUIExecutor>().FlyHome(GetRewardBtn.WorldPlace, GoodsType.diamond);
        if (_collectionDetail is RoleCollectionDetail { Id: var role })
        {
            Save.RoleCollectedRewardSaveData.MarkRewarded(role);
            Save.SaveRoleCollectedReward();
            Get<RoleCollectionManager>().ClearRedMarkById(role);
            Get<IllustratedPanelUIExecutor>().UnLockEvent(IllustratedType.Person, (int)role);
        }
        else if (_collectionDetail is PortCollectionDetail { Id: var port })
        {
            Save.PortCollectedRewardSaveData.MarkRewarded(port);
            Save.SavePortCollectedReward();
            Get<PortCollectionManager>().ClearRedMarkById(port);
            Get<IllustratedPanelUIExecutor>().UnLockEvent(IllustratedType.Port, (int)port);
        }
        else if (_collectionDetail is EventCollectionDetail { Id: var sight })
        {
            Save.EventCollectedRewardSaveData.MarkRewarded(sight);
            Save.SaveEventCollectedReward();
            Get<EventCollectionManager>().ClearRedMarkById(sight);
            Get<IllustratedPanelUIExecutor>().UnLockEvent(IllustratedType.SpecialEvent, (int)sight);
        }
        RefreshRewardedBtn();
        Get<TrackManager>().IllustratedUnlockItem();
        Get<TrackManager>().IllustratedCollectNum();
    }
}
