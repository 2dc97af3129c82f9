namespace Marivos;

/// <summary>Offers a speed-up at sea, and shows what is left of it for as long as it lasts.</summary>
public sealed class SpeedUpBtn : Box
{
    public const float ProprllerRotateDua = 0.7f;
    public const float IdleRotateDua = 3.5f;

    public required SpeedUp SpeedUpConBtn { get; init; }
    public required SpeedUp SpeedingConBtn { get; init; }

    /// <summary>The first one is free.</summary>
    public Box tagTips => SpeedUpConBtn.Dot;

    private MarivosSaveModel Save => field ??= Get<MarivosSaveModel>();
    private GlobalSettings Settings => field ??= Get<AssetsManager>().GlobalSettings;
    private SpeedUpSaveData Record => Save.SpeedUpSaveData;

    public void Init()
    {
        SpeedingConBtn.Badge.Text = $"x{Settings.GameSpeedUp}";
        SpeedUpConBtn.OnClick(OnSpeedUpConBtnClick);
        SpeedingConBtn.OnClick(OnSpeedingConBtnClick);
        RefreshSpeeding();
    }

    public void RefreshSpeeding()
    {
        Get<SpeedUpManager>().Refresh();
        RefreshUI();
    }

    public void RefreshUI()
    {
        ChangeSpeedUpProgress();
        SpeedingConBtn.Active = Record.IsSpeeding;
        SpeedUpConBtn.Active = !Record.IsSpeeding;
        tagTips.Active = Record.SpeedUpCount == 0;
    }

    /// <summary>Once more after its end, to offer the next.</summary>
    public void OnUpdate()
    {
        if (Record.IsSpeeding || SpeedingConBtn.Active)
            RefreshUI();
    }

    public void ChangeSpeedUpProgress() => SpeedingConBtn.Left = Math.Clamp(Record.Timer / Settings.SpeedUpDua, 0, 1);

    public string SpeedingResidueText() => I18n.GetFormattedText(R.Strings.Accelerate_des_accelerating, (int)Record.Timer);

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
