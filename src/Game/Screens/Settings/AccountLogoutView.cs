namespace Marivos;

/// <summary>Asks before signing out, which keeps both ships, or before deleting both.</summary>
public sealed class SettingLogoutView : AccountView
{
    private Action<bool>? _onClose;

    public required Label titleText { get; init; }
    public required Label descrText { get; init; }
    public required SlabButton cancelBtn { get; init; }
    public required AccountConfirmCtrl logoutBtn { get; init; }
    public required AccountConfirmCtrl deleteDataBtn { get; init; }

    /// <param name="onClose">Hears whether the player has signed out.</param>
    public void Show(bool isDelete, Action<bool>? onClose)
    {
        _onClose = onClose;
        Remote.InLogout = true;
        titleText.Key = isDelete ? R.Strings.Setting_des_delete : R.Strings.Setting_des_logout_title;
        descrText.Key = isDelete ? R.Strings.Setting_des_delete_question : R.Strings.Setting_des_logout_description;
        deleteDataBtn.Active = isDelete;
        logoutBtn.Active = !isDelete;
        deleteDataBtn.Init(R.Strings.Setting_des_delete, Delete);
        logoutBtn.Init(R.Strings.Setting_button_logout, SignOut);
        Bind(cancelBtn, Close);
        Open();
    }

    protected override void OnClosed()
    {
        Remote.InLogout = false;
        _onClose?.Invoke(!Remote.IsLogin());
    }

    private void SignOut()
    {
        Remote.SignOut();
        Close();
    }

    private void Delete()
    {
        if (!CanRequest)
            return;
        BeginWaiting();
        Remote.DeleteAllData(OnDeleted);
    }

    private void OnDeleted(bool success)
    {
        EndWaiting();
        Track.DeleteData(success ? Successful : Unsuccessful);
        if (success)
            Get<RestartPanelExecutor>().ShowDeleted();
        else if (!LeftForPassword() && Remote.DeletionFault is { } fault)
        {
            descrText.Key = fault;
            Toast(R.Strings.Setting_des_deletefailed);
        }
    }
}
