using Brisvale;

namespace Marivos.Pages;

/// <summary>The backup in the settings. Its folder is a real one that ends with the process.</summary>
public static class BackupPages
{
    [Template(Label = Gallery.Label)]
    public static Node BackupSignIn(Catalogue _) => SignedOut(_ => { });

    [Template(Label = Gallery.Label)]
    public static Node BackupFolder(Catalogue _) => SignedOut(login => login.googleBtn.Touch(TouchPhase.Click));

    [Template(Label = Gallery.Label)]
    public static Node BackupServer(Catalogue _) => SignedOut(FillIn);

    [Template(Label = Gallery.Label)]
    public static Node BackupServerRefuses(Catalogue _) =>
        SignedOut(login =>
        {
            FillIn(login);
            login.serverForm.Refuse(R.Strings.Setting_fault_untrusted);
        });

    [Template(Label = Gallery.Label)]
    public static Node BackupAccount(Catalogue _) => SignedIn(_ => { });

    [Template(Label = Gallery.Label)]
    public static Node BackupFirstUpload(Catalogue _) => SignedIn(settings => settings.accountView.uploadBtn.Touch(TouchPhase.Click));

    [Template(Label = Gallery.Label)]
    public static Node BackupOutOfReach(Catalogue _) =>
        SignedIn(settings =>
        {
            string folder = settings.Get<RemoteGameSavingManager>().FirebaseUserInfo.Address!;
            Directory.Delete(Path.Combine(folder, Place.Home), recursive: true);
            settings.accountView.downloadBtn.Touch(TouchPhase.Click);
        });

    [Template(Label = Gallery.Label)]
    public static Node BackupDownload(Catalogue _) =>
        SignedIn(settings =>
        {
            LeaveCopyAshore(settings);
            settings.accountView.downloadBtn.Touch(TouchPhase.Click);
        });

    [Template(Label = Gallery.Label)]
    public static Node BackupStepBack(Catalogue _) =>
        SignedIn(settings =>
        {
            LeaveCopyAshore(settings);
            settings.accountView.uploadBtn.Touch(TouchPhase.Click);
        });

    [Template(Label = Gallery.Label)]
    public static Node BackupPreviousCopy(Catalogue _) =>
        SignedIn(settings =>
        {
            LeaveCopyAshore(settings);
            string folder = settings.Get<RemoteGameSavingManager>().FirebaseUserInfo.Address!;
            string newest = Directory.GetFiles(folder, "*.fd", SearchOption.AllDirectories).Single();
            File.Move(newest, newest + Place.PreviousEnding);
            Directory.SetLastWriteTime(Path.GetDirectoryName(newest)!, DateTime.Now.AddDays(-1));
            settings.accountView.downloadBtn.Touch(TouchPhase.Click);
        });

    [Template(Label = Gallery.Label)]
    public static Node BackupUnderWay(Catalogue _) =>
        SignedIn(settings =>
        {
            settings.accountView.uploadBtn.Touch(TouchPhase.Click);
            settings.dataSyncView.ShowProgress(true);
            settings.dataSyncView.OnProgressUpdate(0.573f);
        });

    [Template(Label = Gallery.Label)]
    public static Node BackupSignOut(Catalogue _) => SignedIn(settings => settings.accountView.logoutBtn.Touch(TouchPhase.Click));

    [Template(Label = Gallery.Label)]
    public static Node BackupDelete(Catalogue _) => SignedIn(settings => settings.accountView.deleteDataBtn.Touch(TouchPhase.Click));

    [Template(Label = Gallery.Label)]
    public static Node BackupRestored(Catalogue _) => new Gallery.Stand(page => page.Get<RestartPanelExecutor>().ShowRestored());

    private static void LeaveCopyAshore(SettingPanel settings)
    {
        MarivosSaveModel save = settings.Get<MarivosSaveModel>();
        save.PropertySaveData.Lv = 9;
        save.SaveProperty();
        settings.Get<RemoteGameSavingManager>().SyncDataToRemote(null);
        save.PropertySaveData.Lv = 3;
    }

    private static void FillIn(SettingLoginView login)
    {
        login.fackbookBtn.Touch(TouchPhase.Click);
        login.serverForm.addressInput.Text = "https://harbour.example/dav/files/ines/Games/Marivos";
        login.serverForm.userInput!.Text = "ines";
        login.serverForm.passwordInput!.Text = "seven seas";
    }

    private static Gallery.Stand SignedOut(Action<SettingLoginView> stage) =>
        new(page =>
        {
            SettingPanel settings = Open(page);
            settings.Invoke(SettingPanel.ShowLoginView, []);
            stage(settings.loginView);
        });

    private static Gallery.Stand SignedIn(Action<SettingPanel> stage) =>
        new(page =>
        {
            page.Get<PlaceSignIn>().Form = new PlaceForm(Path.GetFullPath("../USB", new NoSystem().BackupFolder));
            page.Get<RemoteGameSavingManager>().Login(FirebaseAccount.Google, _ => Stage(Open(page)));

            void Stage(SettingPanel settings)
            {
                settings.accountToggle.isOn = true;
                stage(settings);
            }
        });

    private static SettingPanel Open(Node page)
    {
        page.Get<SettingPanelExecutor>().Show();
        return (SettingPanel)page.Get<SettingPanelExecutor>().GetPanel()!;
    }
}
