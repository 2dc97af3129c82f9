namespace Marivos;

/// <summary>Runs a speed-up down at sea, and shows what is left of it for as long as it lasts.</summary>
public sealed class SpeedUpBtn : Box
{
    public const float ProprllerRotateDua = 0.7f;

    private const float BetweenSaves = 1;

    private bool? _isSpeedingMark;
    private float _saveDataTimer;

    public required SpeedUp SpeedingConBtn { get; init; }

    private MarivosSaveModel Save => field ??= Get<MarivosSaveModel>();
    private GlobalSettings Settings => field ??= Get<AssetsManager>().GlobalSettings;
    private SpeedUpSaveData Record => Save.SpeedUpSaveData;

    public void Init()
    {
        SpeedingConBtn.Badge.Text = $"x{Settings.GameSpeedUp}";
        SpeedingConBtn.OnClick(() =>
        {
            Get<ToastUIExecutor>().Show(SpeedingResidueText());
            Get<MainUIExecutor>().HideAllPopUp(this);
        });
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
        _isSpeedingMark = SpeedingConBtn.Active = Record.IsSpeeding;
        if (Record.IsSpeeding)
            MarivosManager.I.OpenSpeedUp();
        else
            MarivosManager.I.CloseSpeedUp();
    }

    public void ChangeSpeedUpProgress() => SpeedingConBtn.Left = Math.Clamp(Record.Timer / Settings.SpeedUpDua, 0, 1);

    public string SpeedingResidueText() => I18n.GetFormattedText(R.Strings.Accelerate_des_accelerating, (int)Record.Timer);

    public void SaveData() => Save.SaveSpeedUpData();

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
            Save.SaveStatisticalData();
        }
        if (Record.Timer <= 0)
            Save.EndSpeeding();
        RefreshUI();
    }
}
