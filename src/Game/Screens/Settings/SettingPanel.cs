namespace Marivos;

public sealed class SettingPanelExecutor() : DialogExecutor(EUILayer.center, typeof(SettingPanel), late: true)
{
    public override bool Escape() => InvokeUnlessGuided(SettingPanel.InvokeHidePanel);

    public void ShowSocialMedia() => Invoke(SettingPanel.ShowSocialMedia);
}

/// <summary>Sound, language and the small print. Each choice holds at once and is saved at once.</summary>
public sealed partial class SettingPanel : CommonPopUpPanel
{
    public const int ShowSocialMedia = 0;
    public const int InvokeHidePanel = 1;

    public required Button closeBtn { get; init; }
    public required Toggle basicToggle { get; init; }
    public required Box basicCon { get; init; }

    public required SwitchRow Sound { get; init; }
    public required SwitchRow Music { get; init; }
    public required SwitchRow Vibration { get; init; }
    public required Button languageBtn { get; init; }
    public required Label languageText { get; init; }
    public required LanguageView _languageView { get; init; }

    public required Button rateBtn { get; init; }
    public required Button feedbackBtn { get; init; }
    public required Button serviceBtn { get; init; }
    public required Button policyBtn { get; init; }
    public required Button MoreGameBtn { get; init; }
    public required Button dev_IDBtn { get; init; }
    public required Label deviceIDText { get; init; }
    public required Label versionText { get; init; }

    private MarivosSaveModel Save => field ??= Get<MarivosSaveModel>();
    private ISystemServices Machine => field ??= Get<ISystemServices>();
    private UserSettings Settings => Save.UserSettings;

    public override void Init(UIExecutor executor, UISystem uiSystem)
    {
        base.Init(executor, uiSystem);
        closeBtn.OnClick(OnCloseBtnClick);
        basicToggle.onValueChanged = on => basicCon.Active = on;
        InitSwitches();
        InitLinks();
        InitAccount();
        InitSocialMedia();
        languageBtn.OnClick(() => _languageView.Init(SetLanguage, Settings.LanguageFlag));
        languageText.Compose(() => $"{I18n.GetText(R.Strings.Setting_label_language)} {I18n.Instance.CurrentLanguageExtend.LocalName}");
        versionText.Compose(() => $"{I18n.GetText(R.Strings.Setting_des_version)}[{UserManager.RunningVersion}]");
        deviceIDText.Text = Utils.DeviceID();
    }

    public override void Show(object?[] args)
    {
        base.Show(args);
        PauseScene();
        ShowAnim();
        basicToggle.isOn = true;
        Get<MissionManager>().SetLoginMark();
    }

    public override void Invoke(int msgID, object?[] args)
    {
        switch (msgID)
        {
            case ShowSocialMedia:
                socialMediaToggle.isOn = true;
                break;
            case InvokeHidePanel:
                OnCloseBtnClick();
                break;
            case ShowLoginView:
                OnLoginBtnClick();
                break;
        }
    }

    /// <summary>What lies uppermost goes first.</summary>
    private void OnCloseBtnClick()
    {
        if (_languageView.Active)
            _languageView.CloseView();
        else if (OpenAccountView is { } view)
            view.Close();
        else
            ClosePanel();
    }

    private void InitSwitches()
    {
        Sound.Init(R.Strings.Setting_label_sound, Settings.OpenSound, SwitchSound);
        Music.Init(R.Strings.Setting_label_music, Settings.OpenBgm, SwitchMusic);
        Vibration.Init(R.Strings.Setting_label_vibrate, Settings.OpenShake, SwitchVibration);
        Vibration.Active = Machine.HasVibrator;
    }

    private void InitLinks()
    {
        Calvex calvex = Calvex.Instance;
        rateBtn.OnClick(() => Get<RatePanelExecutor>().Show());
        feedbackBtn.OnClick(calvex.ShowFeedback);
        serviceBtn.OnClick(calvex.ShowTerms);
        policyBtn.OnClick(calvex.ShowPrivatePolicy);
        dev_IDBtn.OnClick(() => Get<ToastUIExecutor>().Copy(deviceIDText.Text));
        MoreGameBtn.OnClick(() => calvex.ShowAdCard("", ""));
        MoreGameBtn.Active = calvex.HasAdCard();
    }

    private void SwitchSound(bool on)
    {
        Settings.OpenSound = on;
        if (!on)
            AudioManager.StopSound();
        Save.SaveUserSettings();
    }

    private void SwitchMusic(bool on)
    {
        Settings.OpenBgm = on;
        Save.SaveUserSettings();
        AudioManager.Mute(!on);
    }

    private void SwitchVibration(bool on)
    {
        Settings.OpenShake = on;
        Save.SaveUserSettings();
    }

    private void SetLanguage(int index)
    {
        Settings.LanguageFlag = UICommon.LanguageExtends[index];
        Save.SaveUserSettings();
        I18n.Instance.CurrentLanguageExtend = Settings.LanguageFlag;
    }
}

/// <summary>A switch whose caption says how it stands.</summary>
public sealed class SwitchRow : Box
{
    public required Toggle Switch { get; init; }
    public required Label Title { get; init; }

    public void Init(string titleKey, bool isOn, Action<bool> switched)
    {
        Switch.SetIsOnWithoutNotify(isOn);
        Switch.onValueChanged = on =>
        {
            switched(on);
            Retitle(titleKey, on);
        };
        Retitle(titleKey, isOn);
    }

    private void Retitle(string titleKey, bool isOn)
    {
        string stateKey = isOn ? R.Strings.Setting_button_on : R.Strings.Setting_button_off;
        Title.Compose(() => $"{I18n.GetText(titleKey)} {I18n.GetText(stateKey)}");
    }
}
