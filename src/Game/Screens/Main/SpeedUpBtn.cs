namespace Marivos;

/// <summary>Offers a speed-up at sea, runs it down, and shows what is left of it for as long as it lasts.</summary>
public sealed class SpeedUpBtn : Box
{
    public const float ProprllerRotateDua = 0.7f;
    public const float IdleRotateDua = 3.5f;

    private const float BetweenSaves = 1;

    private bool? _isSpeedingMark;
    private float _saveDataTimer;

    public required SpeedUp SpeedUpConBtn { get; init; }
    public required SpeedUp SpeedingConBtn { get; init; }

    /// <summary>The first one is free.</summary>
    public Box tagTips => SpeedUpConBtn.Dot;

    private MarivosSaveModel Save => field ??= Get<MarivosSaveModel>();
    private GlobalSettings Settings => field ??= Get<AssetsManager>().GlobalSettings;
    private SpeedUpSaveData Record => Save.SpeedUpSaveData;

    /// <summary>Whoever builds, collects or learns is not asked whether to go on with steam. All others are, once they have the ship.</summary>
    private bool PlayerIsBusy =>
        Get<GetRewardUIExecutor>().GetPanel() != null
        || Get<DiyUIExecutor>().GetPanel() != null
        || Get<PortBuildingManager>().IsPortBuilding
        || Get<TutorialManager>().CurMode() != TutMode.None;

    public void Init()
    {
        SpeedingConBtn.Badge.Text = $"x{Settings.GameSpeedUp}";
        SpeedUpConBtn.OnClick(OnSpeedUpConBtnClick);
        SpeedingConBtn.OnClick(OnSpeedingConBtnClick);
        RefreshSpeeding();
    }

    public void RefreshSpeeding()
    {
        Save.JudgeSpeeding();
        RefreshUI();
    }

    public void RefreshUI()
    {
        ChangeSpeedUpProgress();
        if (_isSpeedingMark == Record.IsSpeeding)
            return;
        _isSpeedingMark = Record.IsSpeeding;
        SpeedingConBtn.Active = Record.IsSpeeding;
        SpeedUpConBtn.Active = !Record.IsSpeeding;
        tagTips.Active = Record.SpeedUpCount == 0;
        if (Record.IsSpeeding)
            MarivosManager.I.OpenSpeedUp();
        else
            MarivosManager.I.CloseSpeedUp();
    }

    public void ChangeSpeedUpProgress() => SpeedingConBtn.Left = Math.Clamp(Record.Timer / Settings.SpeedUpDua, 0, 1);

    public string SpeedingResidueText() => I18n.GetFormattedText(R.Strings.Accelerate_des_accelerating, (int)Record.Timer);

    public void SaveData() => Save.PromiseSpeedUpTime();

    public void OnUpdate(float deltaTime)
    {
        if (_isSpeedingMark == null || !Record.IsSpeeding)
            return;
        Record.Timer -= deltaTime;
        Save.StatisticalSailSpeedUpTime(deltaTime);
        _saveDataTimer += deltaTime;
        if (_saveDataTimer >= BetweenSaves)
        {
            _saveDataTimer = 0;
            SaveData();
        }
        if (Record.Timer <= 0)
            Save.EndSpeeding();
        RefreshUI();
        if (!Record.IsSpeeding && !PlayerIsBusy)
            AutoPopLayerManger.I.Insert2PopList(OfferMore);
    }

    /// <summary>The ship may have reached her port meanwhile, or only wait to be seen arriving.</summary>
    private PanelPopData? OfferMore()
    {
        SailingManager sailing = Get<SailingManager>();
        bool isOfUse = !Record.IsSpeeding && !sailing.IsAtPort() && !sailing.WaitsToArrive;
        return isOfUse ? new PanelPopData(Get<BuySpeedUpUIExecutor>(), []) : null;
    }

    private void OnSpeedUpConBtnClick()
    {
        Get<BuySpeedUpUIExecutor>().Show();
        Get<MainUIExecutor>().HideAllPopUp(this);
    }

    private void OnSpeedingConBtnClick()
    {
        Get<ToastUIExecutor>().Show(SpeedingResidueText());
        Get<MainUIExecutor>().HideAllPopUp(this);
    }
}
