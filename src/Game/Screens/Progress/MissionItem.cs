namespace Marivos;

public enum MissionRewardType
{
    CoinReward,
    DiamondReward,
    ExpReward,
    InvestReward,
    CertificateReward,
}

/// <summary>The card of one mission. Its button leads to where the work is, hurries it, or takes the pay.</summary>
public sealed partial class MissionItem : Box
{
    public const float ProgressAnimDua = 0.4f;

    private static readonly MissionRewardType[] ShownFirst =
    [
        MissionRewardType.CoinReward,
        MissionRewardType.DiamondReward,
        MissionRewardType.ExpReward,
        MissionRewardType.CertificateReward,
        MissionRewardType.InvestReward,
    ];

    private MissionItemInfo _info = null!;
    private Sequence? _progress;

    public required Card Body { get; init; }
    public required Plate ItemBgImage { get; init; }
    public required Icon missionIcon { get; init; }
    public required Badge tagBg { get; init; }
    public required Badge timeBg { get; init; }
    public required Label titleText { get; init; }
    public required Bar missionSlider { get; init; }
    public required Box countDownIcon { get; init; }
    public required IReadOnlyList<MissionRewardItem> rewardItems { get; init; }
    public required SlabButton ItemBtn { get; init; }
    public required Box tips { get; init; }

    private MissionConfig Config => _info.MissionConfig;
    private AssetsManager Assets => field ??= Get<AssetsManager>();
    private bool IsBuilding => _info.ItemState == MissionItemState.UnderWay && Config.Type is MissionType.Build or MissionType.BuildUpgrade;

    public MissionItemInfo Info => _info;

    public Box ItemBtnRect() => ItemBtn;

    public void Init(MissionItemInfo info)
    {
        _info = info;
        bool done = Body.Chosen = info.ItemState == MissionItemState.Completed;
        timeBg.Active = info.WorkTime != null;
        if (info.WorkTime is { } seconds)
            timeBg.Text = $"<sprite name=icon/clock> {Get<MissionManager>().TimeFormatConversion(seconds)}";
        tips.Active = info.ShowRedDot && !done;
        (tagBg.Tone, tagBg.Label.Key) =
            info.IsDaily ? (Theme.Purple, R.Strings.Task_des_daily)
            : info.UrgencyMark ? (Theme.Red, R.Strings.Task_des_urgent)
            : (Theme.Blue, R.Strings.Task_des_principalline);
        ItemBgImage.Tone = tagBg.Tone;
        missionIcon.Picture = Assets.GetFacilitySprite(Config.Texture);
        DescribeUI();
        ShowProgress();
        ItemBtn.Tone = done ? Theme.Yellow : Theme.Green;
        ItemBtn.Glints = done;
        ItemBtn.WantsPause = !done;
        ItemBtn.Caption.Show(
            done ? "gift"
                : IsBuilding ? "sign/forward"
                : null,
            ItemBtn.Text
        );
        ItemBtn.Caption.Label.Key =
            done ? R.Strings.Achieve_button_claimrewards
            : IsBuilding ? R.Strings.Build_des_diamonds
            : R.Strings.Task_button_go;
        ItemBtn.RemoveAllListeners();
        ItemBtn.OnClick(ItemBtnClick);
        MissionRewardType[] paid = [.. ShownFirst.Where(type => MissionRewardItem.AmountOf(Config, type) >= 1)];
        foreach ((int place, MissionRewardItem slot) in rewardItems.Index())
        {
            slot.Active = place < paid.Length;
            if (slot.Active)
                slot.Init(info, paid[place]);
        }
    }

    public void PlayProgressAnim()
    {
        _progress?.Kill();
        if (_info.IsProgressChanged)
            _progress = missionSlider.Glide(_info.CurProgress, ProgressAnimDua);
    }

    public void DescribeUI()
    {
        string place = Assets.GetBuildingInfo(Config.BId)?.DisplayName ?? "";
        string target = _info.TargetValue.ToString();
        (string key, object?[] parts) = Config.Type switch
        {
            MissionType.Build => (Config.Descr, new object?[] { place }),
            MissionType.Turntable => (R.Strings.Taskdes_type1, [target]),
            MissionType.SignIn => (R.Strings.Taskdes_type2, []),
            MissionType.UnlockEmployee => (Config.Descr, [place, Employee()]),
            MissionType.BuildingCollectCoin => (R.Strings.Taskdes_type4, [target]),
            MissionType.OpenIllustrated => (R.Strings.Taskdes_type5, []),
            MissionType.UnlockArea => (Config.Descr, [I18n.GetTextOrNull($"Bname_{Config.AreaId}")]),
            MissionType.WatchVideo => (R.Strings.Taskdes_type7, [target]),
            MissionType.BuildUpgrade => (Config.Descr, [place, Config.Value]),
            MissionType.EmployeeLevel => (Config.Descr, [place, Employee(), Config.Value]),
            MissionType.SailCount => (R.Strings.Taskdes_type11, [target]),
            MissionType.FindGoods => (R.Strings.Taskdes_type12, [target]),
            MissionType.Login => (R.Strings.Taskdes_type16, []),
            MissionType.Questionnaire => (R.Strings.Taskdes_type17, []),
            _ => (Config.Descr, [target]),
        };
        titleText.Say(key, parts);

        string? Employee() => Assets.GetEmployeeUpgradeConfig(Config.EId) is { } row ? I18n.GetTextOrNull(row.NameKey) : "";
    }

    public void ItemBtnClick()
    {
        if (_info.ItemState == MissionItemState.Completed)
            Claim();
        else if (_info.ItemState == MissionItemState.NotStarted ? Go() : IsBuilding && Hurry())
            HidePanel();
    }

    private void ShowProgress()
    {
        _progress?.Kill();
        missionSlider.Tone = Config.Type is MissionType.Build or MissionType.BuildUpgrade ? Theme.Yellow : Theme.Green;
        missionSlider.Part = _info.LastProgress;
        countDownIcon.Active = IsBuilding;
        BuildingSaveData? site = _info.Building?.Data;
        missionSlider.Text = !IsBuilding
            ? $"{(_info.CurProgress < 1 ? _info.CurValue : _info.TargetValue)}/{_info.TargetValue}"
            : (Config.Type == MissionType.Build ? site?.BuildRemainingTimeStr : site?.UpgradeRemainingTimeStr) ?? "";
    }

    private void Claim()
    {
        MarivosSaveModel save = Get<MarivosSaveModel>();
        AddPropertyType source = _info.IsDaily ? AddPropertyType.daily_task : AddPropertyType.Task;
        var reward = new GetRewardInfo { Type = GetRewardPanelType.Mission };
        Grant(MissionRewardType.CoinReward);
        Grant(MissionRewardType.ExpReward);
        Grant(MissionRewardType.DiamondReward);
        Grant(MissionRewardType.InvestReward);
        Grant(MissionRewardType.CertificateReward);
        Get<TutorialManager>().MissionRewardStep5();
        MissionManager missions = Get<MissionManager>();
        missions.MissionComplete(_info);
        HidePanel();
        missions.IsClaiming = true;
        if (reward.RewardInfos.Count > 0)
            Get<GetRewardUIExecutor>().Show(reward);

        void Grant(MissionRewardType type)
        {
            GoodsType goods = MissionRewardItem.GoodsOf(type);
            int amount = MissionRewardItem.AmountOf(Config, type);
            if (amount < 1)
                return;
            if (goods == GoodsType.Exp)
                reward.ShowLvUp = save.AddExp(amount);
            else
                save.Gain(goods, amount, source);
            reward.RewardInfos.Add(new RewardInfo(goods, amount));
        }
    }

    private void HidePanel() => Get<MissionUIExecutor>().Close();
}

/// <summary>One of the things that a mission pays.</summary>
public sealed class MissionRewardItem : Box
{
    public required Goods View { get; init; }
    public GoodsType Goods { get; private set; }

    public static int AmountOf(MissionConfig mission, MissionRewardType type) =>
        type switch
        {
            MissionRewardType.CoinReward => mission.CoinReward,
            MissionRewardType.DiamondReward => mission.DiamondReward,
            MissionRewardType.ExpReward => mission.ExpReward,
            MissionRewardType.InvestReward => mission.InvestReward,
            _ => mission.CertificateReward,
        };

    public static GoodsType GoodsOf(MissionRewardType type) =>
        type switch
        {
            MissionRewardType.CoinReward => GoodsType.coin,
            MissionRewardType.DiamondReward => GoodsType.diamond,
            MissionRewardType.ExpReward => GoodsType.Exp,
            MissionRewardType.InvestReward => GoodsType.Invest,
            _ => GoodsType.EmployeeCertificate,
        };

    public void Init(MissionItemInfo info, MissionRewardType missionRewardType)
    {
        Goods = GoodsOf(missionRewardType);
        View.Show(Utils.GetBigIconSpriteName(Goods), "+" + new BigNum(AmountOf(info.MissionConfig, missionRewardType)));
    }
}
