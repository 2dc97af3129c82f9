using Marivos.Backend;

namespace Marivos;

/// <summary>The game's side of signing in: calls go down to <see cref="PlaceSignIn"/>, and answers come up through the receiver.</summary>
public sealed class FirebaseCore : Manager<FirebaseCore>, IBackendAccount
{
    public IFirebaseCallback? Callback { get; set; }
    public QuarnFirebase CurrentQuarn => field ??= new QuarnFirebase(this);
    public FirebaseAccountInfo? CurrentAccountInfoCache { get; private set; }
    public string? CurrentIdTokenCache { get; set; }
    public string? Uid => CurrentAccountUseCache()?.Uid;

    private PlaceSignIn SignIn => Get<PlaceSignIn>();

    /// <summary>With what stands in the <see cref="PlaceSignIn.Form"/>.</summary>
    public void Login(FirebaseAccount account)
    {
        string providerId = account switch
        {
            FirebaseAccount.Google => ProviderIds.Folder,
            FirebaseAccount.Facebook => ProviderIds.WebDav,
            _ => throw new ArgumentException($"There is no signing in with {account}.", nameof(account)),
        };
        ClearCaches();
        SignIn.Login(providerId);
    }

    public void Logout()
    {
        ClearCaches();
        SignIn.Logout();
    }

    public FirebaseAccountInfo? CurrentAccount() => SignIn.Account;

    public FirebaseAccountInfo? CurrentAccountUseCache() => CurrentAccountInfoCache ??= CurrentAccount();

    /// <summary>Neither a folder nor a WebDAV server gives out tokens: the answer is an empty one.</summary>
    public void RefreshIdToken() => CurrentQuarn.OnAccountToken("");

    /// <summary>Empty: nobody pushes messages to a desktop.</summary>
    public string RequestFirebaseMessageToken() => "";

    private void ClearCaches()
    {
        CurrentAccountInfoCache = null;
        CurrentIdTokenCache = null;
    }
}

/// <summary>Turns the messages of the sign-in, which are texts, into calls of the callback. On the main thread.</summary>
public sealed class QuarnFirebase(FirebaseCore core)
{
    public void OnLoginSuccessful(string providerId) => core.Callback?.OnLoginSuccessful(ProviderIds.AccountOf(providerId));

    public void OnLoginFailed(string message) => core.Callback?.OnLoginFailed(message);

    public void OnLoginCancel(string message) => core.Callback?.OnLoginCancel(message);

    public void OnAccountToken(string token)
    {
        core.CurrentIdTokenCache = token;
        core.Callback?.OnAccountToken(token);
    }

    public void OnMessage(string json)
    {
        if (JsonUtils.ToObject<FirebaseMessage>(json) is { } message)
            core.Callback?.OnFirebaseMessage(message);
    }
}
