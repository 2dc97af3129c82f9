namespace Marivos;

/// <summary>What the three dialogs of the account have in common.</summary>
public abstract class AccountView : CommonPopUpView
{
    protected const string Successful = "success";
    protected const string Unsuccessful = "unsuccessful";

    public required Button closeBtn { get; init; }

    /// <summary>Until the answer has come it can't be closed.</summary>
    public bool IsRequseting { get; protected set; }

    protected RemoteGameSavingManager Remote => Get<RemoteGameSavingManager>();
    protected TrackManager Track => Get<TrackManager>();
    protected bool CanRequest => !IsRequseting && Track.CheckNetworkAvailable();

    /// <summary>Its own button, and the back key of the screen that it lies in.</summary>
    public void Close()
    {
        if (IsRequseting)
            return;
        Active = false;
        OnClosed();
    }

    protected static void Bind(Button button, Action action)
    {
        button.RemoveAllListeners();
        button.OnClick(action);
    }

    protected abstract void OnClosed();

    protected void Open()
    {
        IsRequseting = false;
        Bind(closeBtn, Close);
        ShowAnim();
    }

    protected void Toast(string textId) => Get<ToastUIExecutor>().Say(textId);

    /// <summary>Covers the screen until <see cref="EndWaiting"/>.</summary>
    protected void BeginWaiting()
    {
        IsRequseting = true;
        Get<NetworkLoadingPanelExecutor>().Show();
    }

    protected void EndWaiting()
    {
        Get<NetworkLoadingPanelExecutor>().Hide(destroy: true, hard: true);
        IsRequseting = false;
    }
}
