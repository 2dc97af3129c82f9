using Brisvale;

namespace Marivos;

// Whoever comes from another computer need not play the first guides to get at the ship that waits ashore.
public sealed partial class TutorialPanel
{
    /// <summary>From its place beside the buttons of the main screen to the free one beside the title of the passenger list.</summary>
    private static readonly Vector2 BesideTitle = new(-215, 91);

    private Vector2 _loginRest;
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

    /// <summary>The list of missions leaves no room for it.</summary>
    private void ShowLogin()
    {
        loginBtn.Active = _offersLogin && !Get<MissionUIExecutor>().IsShowing;
        loginBtn.Place = Get<AssuresUIExecutor>().IsShowing ? _loginRest + BesideTitle : _loginRest;
    }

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
        Remote.SignOut(); // it may have been the wrong folder, and whoever is signed in gets no second try
        OfferLogin();
        if (!BackupFaults.IsCancelled(result))
            Get<ToastUIExecutor>().Say(BackupFaults.TextOf(result));
    }
}
