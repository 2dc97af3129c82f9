using Brisvale;

namespace Marivos;

/// <summary>The one way to the backup: who is signed in, and the ship's way ashore and back. Every answer comes on the main thread.</summary>
public sealed partial class RemoteGameSavingManager : AbstractExecutor, IFirebaseCallback
{
    private Action<bool>? _onLoginResult;

    public FirebaseUserInfo FirebaseUserInfo { get; private set; } = null!;

    /// <summary>The player is deciding whether to sign out or to delete it all: play time, oil and offers stand still.</summary>
    public bool InLogout { get; set; }

    /// <summary>The id of a text that says why the last sign-in failed; none if the player has cancelled it.</summary>
    public string? LoginFault { get; private set; }

    /// <summary>Signed in, but the place is not open in this sitting: the form must be sent again before a transfer.</summary>
    public bool NeedsPassword => IsLogin() && Core.CurrentAccount() == null;

    private FirebaseCore Core => Get<FirebaseCore>();
    private PlaceSignIn SignIn => Get<PlaceSignIn>();
    private BrisvaleSave Library => SignIn.Storage.Library;
    private StorageSystem Storage => Get<StorageSystem>();

    /// <summary>When the scene is built. The place is not asked anything before the player wants it.</summary>
    public new void Init()
    {
        if (!IsLogin())
            return;
        SignIn.Resume(FirebaseUserInfo);
        InitBrisvaleSave();
    }

    public bool IsLogin() => !string.IsNullOrEmpty(FirebaseUserInfo.UserId);

    public string? GetUid() => FirebaseUserInfo.UserId;

    public string? GetEmail() => FirebaseUserInfo.Email;

    public string? GetUserName() => string.IsNullOrEmpty(FirebaseUserInfo.Name) ? GetEmail() : FirebaseUserInfo.Name;

    /// <summary>With what stands in the <see cref="PlaceSignIn.Form"/>.</summary>
    public void Login(FirebaseAccount account, Action<bool>? onResult)
    {
        _onLoginResult = onResult;
        if (account is FirebaseAccount.Google or FirebaseAccount.Facebook)
            Core.Login(account);
        else
            OnLoginFailed(R.Strings.Setting_des_loginfailed);
    }

    /// <summary>
    /// Whoever waits for an answer need not. It comes soon after, and both ships are as they were, unless an upload was about to end.
    /// </summary>
    public void Cancel()
    {
        _hasCancelled = true;
        SignIn.Storage.Cancel();
    }

    /// <summary>Closes the place and forgets its password. The account stays.</summary>
    public void LogOut() => Core.Logout();

    /// <summary>Forgets the account too. Both ships stay where they are.</summary>
    public void SignOut()
    {
        LogOut();
        Library.ClearUserId();
        FirebaseUserInfo.Set(null, null, null, null);
        FirebaseUserInfo.Address = null;
        SaveFirebaseUserData();
    }

    public void ResetManualUploadDT()
    {
        FirebaseUserInfo.ManualUploadDT = TimeSystem.GetLoacalTime();
        SaveFirebaseUserData();
    }

    public void SaveFirebaseUserData() => Storage.SaveData(SavedGame.KeyOf<FirebaseUserInfo>(), FirebaseUserInfo);

    public void OnLoginSuccessful(FirebaseAccount account)
    {
        if (Core.CurrentAccount() is not { } current)
        {
            OnLoginFailed(R.Strings.Setting_des_loginfailed);
            return;
        }
        FirebaseUserInfo.Set(current.Uid, current.DisplayName, current.ProviderId, current.Email);
        FirebaseUserInfo.Address = SignIn.Form.Address;
        SaveFirebaseUserData();
        InitBrisvaleSave(); // before the answer, on which a download may follow at once
        _onLoginResult?.Invoke(true);
    }

    public void OnLoginFailed(string message) => EndLogin(message);

    public void OnLoginCancel(string message) => EndLogin(null);

    public void OnAccountToken(string token) { }

    public void OnFirebaseMessage(FirebaseMessage message) { }

    protected override void OnInit()
    {
        FirebaseUserInfo = Storage.ReadData<FirebaseUserInfo>(SavedGame.KeyOf<FirebaseUserInfo>()) ?? new();
        FirebaseUserInfo.ManualUploadDT ??= TimeSystem.GetLoacalTime();
        FirebaseUserInfo.AutoUploadDT ??= TimeSystem.GetLoacalTime();
        Core.Callback = this;
    }

    private void EndLogin(string? fault)
    {
        LoginFault = fault;
        _onLoginResult?.Invoke(false);
    }

    private void InitBrisvaleSave()
    {
        Library.SetUserId(GetUid());
        Library.SetStorageURL(Place.Home);
    }
}
