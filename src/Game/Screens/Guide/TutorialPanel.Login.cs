using Brisvale;

namespace Marivos;

// Whoever comes from another computer need not play the first guides to get at the ship that waits ashore.
public sealed partial class TutorialPanel
{
    public required Button loginBtn { get; init; }
    public required SettingLoginView loginView { get; init; }

    private RemoteGameSavingManager Remote => field ??= Get<RemoteGameSavingManager>();

    protected override void GoBack()
    {
        if (loginView.Active)
            loginView.Close();
    }

    private void OfferLogin() => loginBtn.Active = Mode is >= TutMode.FirstFloor and <= TutMode.MissionReward && !Remote.IsLogin();

    private void OnLoginBtnClick()
    {
        if (!loginView.Active)
            loginView.Show(isGuide: true, OnLoginResult);
    }

    private void OnLoginResult(bool success)
    {
        if (!success)
            return;
        loginBtn.Active = false;
        Get<NetworkLoadingPanelExecutor>().Show();
        Remote.SyncDataToLocal(OnRestore);
    }

    private void OnRestore(LoadState state, LoadResult result)
    {
        if (state == LoadState.loading)
            return;
        Get<NetworkLoadingPanelExecutor>().Hide(destroy: true, hard: true);
        if (state == LoadState.Success)
        {
            Get<RestartPanelExecutor>().ShowRestored();
            return;
        }
        Get<ToastUIExecutor>().Say(BackupFaults.TextOf(result));
    }
}
