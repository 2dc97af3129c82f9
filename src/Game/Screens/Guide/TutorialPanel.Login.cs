using Brisvale;

namespace Marivos;

// Whoever comes from another computer need not play the first guides to get at the ship that waits ashore.
public sealed partial class TutorialPanel
{
    private bool _offersLogin;

    public required Button loginBtn { get; init; }
    public required SettingLoginView loginView { get; init; }

    private RemoteGameSavingManager Remote => field ??= Get<RemoteGameSavingManager>();

    /// <summary>The form to sign in is open.</summary>
    public bool SignsIn => loginView.Active;

    public void CloseLogin()
    {
        if (SignsIn)
            loginView.Close();
    }

    private void OfferLogin()
    {
        _offersLogin = Mode is >= TutMode.FirstFloor and <= TutMode.MissionReward && !Remote.IsLogin();
        ShowLogin();
    }

    /// <summary>Only beside the captain and the quay: whoever looks at a room or has set sail has begun.</summary>
    private void ShowLogin() =>
        loginBtn.Active =
            _offersLogin && Get<SailingManager>().IsAtPort() && !Get<AssuresUIExecutor>().IsShowing && !Get<DiyUIExecutor>().IsShowing;

    private void OnLoginBtnClick()
    {
        if (!loginView.Active)
            loginView.Show(isGuide: true, OnLoginResult);
    }

    private void OnLoginResult(bool success)
    {
        if (!success)
            return;
        _offersLogin = false;
        ShowLogin();
        Get<NetworkLoadingPanelExecutor>().Show(Remote.Cancel);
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
        if (!BackupFaults.IsCancelled(result))
            Get<ToastUIExecutor>().Say(BackupFaults.TextOf(result));
    }
}
