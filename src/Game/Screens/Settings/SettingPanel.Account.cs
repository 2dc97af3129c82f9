namespace Marivos;

// The backup. Each of its dialogs takes the place of the settings while it is open.
public sealed partial class SettingPanel
{
    public const int ShowLoginView = 2;

    /// <summary>Among the basics, for whoever has not signed in.</summary>
    public required Box loginCon { get; init; }
    public required Button loginBtn { get; init; }

    public required Toggle accountToggle { get; init; }
    public required AccountPage accountView { get; init; }
    public required SettingLoginView loginView { get; init; }
    public required SettingDataSyncView dataSyncView { get; init; }
    public required SettingLogoutView logoutView { get; init; }

    public AccountView? OpenAccountView => ((AccountView[])[loginView, dataSyncView, logoutView]).FirstOrDefault(view => view.Active);

    private RemoteGameSavingManager Remote => field ??= Get<RemoteGameSavingManager>();

    // It may be closed from outside, whatever is open in it.
    protected override void OnHide()
    {
        base.OnHide();
        if (logoutView.Active && !Get<Store>().RefusesWrites)
            Remote.InLogout = false;
    }

    private void InitAccount()
    {
        accountToggle.onValueChanged = on => accountView.Active = on;
        loginBtn.OnClick(OnLoginBtnClick);
        accountView.uploadBtn.OnClick(() => WithPassword(() => Sync(SettingDataSyncType.Upload)));
        accountView.downloadBtn.OnClick(() => WithPassword(() => Sync(SettingDataSyncType.Download)));
        accountView.deleteDataBtn.OnClick(() => WithPassword(() => Leave(isDelete: true)));
        accountView.logoutBtn.OnClick(() => Leave(isDelete: false));
        HandleIsLogin();
    }

    private void HandleIsLogin()
    {
        bool isLogin = Remote.IsLogin();
        loginCon.Active = !isLogin;
        accountToggle.Active = isLogin;
        if (isLogin)
            accountView.Show(Remote.GetUserName(), Remote.FirebaseUserInfo);
    }

    private void OnLoginBtnClick() =>
        SignIn(() =>
        {
            accountToggle.isOn = true;
            Get<MissionManager>().NotifiRefreshUI();
            Sync(SettingDataSyncType.ForceDownload);
        });

    private void WithPassword(Action transfer)
    {
        if (Remote.NeedsPassword)
            SignIn(transfer);
        else
            transfer();
    }

    private void SignIn(Action then)
    {
        TweenTarget!.Active = false;
        loginView.Show(isGuide: false, OnResult);

        void OnResult(bool success)
        {
            HandleIsLogin();
            if (success)
                then();
            else
                ComeBack();
        }
    }

    private void Sync(SettingDataSyncType syncType)
    {
        TweenTarget!.Active = false;
        dataSyncView.Show(syncType, () => ComeBackOrAskAgain(() => Sync(syncType)));
    }

    private void Leave(bool isDelete)
    {
        TweenTarget!.Active = false;
        logoutView.Show(isDelete, OnClose);

        void OnClose(bool signedOut)
        {
            if (signedOut)
                basicToggle.isOn = true;
            HandleIsLogin();
            if (isDelete)
                ComeBackOrAskAgain(() => Leave(isDelete));
            else
                ComeBack();
        }
    }

    /// <summary>The dialog was left either by the player or because the place has refused the password.</summary>
    private void ComeBackOrAskAgain(Action transfer)
    {
        if (Remote.NeedsPassword)
            SignIn(transfer);
        else
            ComeBack();
    }

    private void ComeBack() => ShowAnim(bgImgAnim: false);
}
