namespace Marivos;

/// <summary>What the three dialogs of the account have in common.</summary>
public abstract class AccountView : CommonPopUpView
{
    protected const string Successful = "success";
    protected const string Unsuccessful = "unsuccessful";

    public required Button closeBtn { get; init; }

    /// <summary>Until the answer has come it can't be closed, but whoever tries cancels the request.</summary>
    public bool IsRequseting { get; protected set; }

    protected RemoteGameSavingManager Remote => Get<RemoteGameSavingManager>();
    protected TrackManager Track => Get<TrackManager>();
    protected bool CanRequest => !IsRequseting && Track.CheckNetworkAvailable();

    /// <summary>Its own button, and the back key of the screen that it lies in.</summary>
    public void Close()
    {
        if (IsRequseting)
        {
            Remote.Cancel();
            return;
        }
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

    /// <summary>Without the right password no button here can work. The settings ask for it.</summary>
    /// <returns>Whether it was refused.</returns>
    protected bool LeftForPassword()
    {
        if (!Remote.NeedsPassword)
            return false;
        IsRequseting = false;
        Close();
        Toast(R.Strings.Setting_fault_refused);
        return true;
    }

    protected void Toast(string textId) => Get<ToastUIExecutor>().Say(textId);

    /// <summary>Covers the screen until <see cref="EndWaiting"/>.</summary>
    protected void BeginWaiting()
    {
        IsRequseting = true;
        Get<NetworkLoadingPanelExecutor>().Show(Remote.Cancel);
    }

    protected void EndWaiting()
    {
        Get<NetworkLoadingPanelExecutor>().Hide(destroy: true, hard: true);
        IsRequseting = false;
    }
}
