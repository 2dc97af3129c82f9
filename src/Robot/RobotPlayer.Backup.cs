namespace Marivos;

// Sent to the settings by a mission, it signs in to the folder that it is offered and saves its ship there. It never brings one back.
public sealed partial class RobotPlayer
{
    private bool BackUp(SettingPanel settings) =>
        settings.OpenAccountView switch
        {
            _ when _mission?.MissionConfig.Type != MissionType.Login => GoBack(),
            { IsRequseting: true } => false,
            SettingLoginView login => TapOnce(login.googleBtn) || TapOnce(login.folderForm.signInBtn) || GoBack(),
            SettingDataSyncView { uploadBtn.Shown: true } sync => ConfirmUpload(sync.uploadBtn.btn),
            null => TapOnce(settings.loginBtn) || TapOnce(settings.accountToggle) || TapOnce(settings.accountView.uploadBtn) || GoBack(),
            _ => GoBack(),
        };

    private bool ConfirmUpload(Button confirm)
    {
        bool woke = _robot.Within(2 * AccountConfirmCtrl.WaitSeconds, () => confirm.Interactable);
        return woke && TapOnce(confirm) ? Did(Deed.Backup) : GoBack();
    }
}
