namespace Marivos;

/// <summary>Asks where the backup shall lie: first the kind of place, then its form.</summary>
public sealed class SettingLoginView : AccountView
{
    private Action<bool>? _onLoginResult;
    private string _loginTargetId = "";
    private FirebaseAccount _account;

    /// <summary>Within a guide nothing else dims the scene.</summary>
    public required Box bgImg { get; init; }
    public required Box choiceCon { get; init; }
    public required Button googleBtn { get; init; }
    public required Button fackbookBtn { get; init; }
    public required AccountForm folderForm { get; init; }
    public required AccountForm serverForm { get; init; }

    private AccountForm Form => _account == FirebaseAccount.Google ? folderForm : serverForm;

    /// <summary>Whoever is signed in already finds their form, with only the password to fill.</summary>
    public void Show(bool isGuide, Action<bool> onLoginResult)
    {
        _onLoginResult = onLoginResult;
        _loginTargetId = isGuide ? "guide_login" : "set_login";
        bgImg.Active = isGuide;
        Bind(googleBtn, ShowFolderForm);
        Bind(fackbookBtn, ShowServerForm);
        Bind(folderForm.backBtn, Remote.IsLogin() ? Close : ShowChoice);
        Bind(serverForm.backBtn, Remote.IsLogin() ? Close : ShowChoice);
        ShowChoice();
        Open();
        FirebaseUserInfo known = Remote.FirebaseUserInfo;
        if (Remote.IsLogin())
            ShowForm(ProviderIds.AccountOf(known.ProviderId), known.Address ?? "", known.Name ?? "");
    }

    protected override void OnClosed()
    {
        serverForm.ForgetPassword();
        _onLoginResult?.Invoke(false);
        Track.Login(_account, _loginTargetId, "cancel");
    }

    private void ShowChoice()
    {
        _account = FirebaseAccount.Unknown;
        choiceCon.Active = true;
        folderForm.Active = false;
        serverForm.Active = false;
    }

    /// <summary>Whoever comes back finds what was typed, and can mend it.</summary>
    private void ShowFolderForm()
    {
        string typed = folderForm.Filled.Address;
        ShowForm(FirebaseAccount.Google, typed == "" ? Get<ISystemServices>().BackupFolder : typed);
    }

    private void ShowServerForm()
    {
        PlaceForm typed = serverForm.Filled;
        ShowForm(FirebaseAccount.Facebook, typed.Address, typed.User);
    }

    private void ShowForm(FirebaseAccount account, string address, string user = "")
    {
        _account = account;
        choiceCon.Active = false;
        Form.Show(address, user, Login);
    }

    private void Login()
    {
        if (!CanRequest)
            return;
        BeginWaiting();
        Get<PlaceSignIn>().Form = Form.Filled;
        Remote.Login(_account, OnLoginResult);
    }

    private void OnLoginResult(bool success)
    {
        EndWaiting();
        Track.Login(_account, _loginTargetId, success ? Successful : Unsuccessful);
        if (!success)
        {
            Form.Refuse(Remote.LoginFault);
            if (Remote.LoginFault != null) // else the player has cancelled it
                Toast(R.Strings.Setting_des_loginfailed);
            return;
        }
        Form.ForgetPassword();
        Active = false;
        _onLoginResult?.Invoke(true);
    }
}
