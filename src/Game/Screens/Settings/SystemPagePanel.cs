namespace Marivos;

/// <summary>Answers in the game what a phone would answer with dialogs of its own. Shown with a <see cref="SystemPage"/>.</summary>
public sealed class SystemPageExecutor() : DialogExecutor(EUILayer.pop, typeof(SystemPagePanel), late: true)
{
    public override bool Escape() => CloseUnlessGuided();

    protected override void OnInit()
    {
        base.OnInit();
        Get<Calvex>().PageAsked += Answer;
    }

    private void Answer(SystemPage page)
    {
        if (page == SystemPage.Rate)
            Get<ToastUIExecutor>().Say(R.Strings.Setting_des_thanks);
        else
            Show(page);
    }
}

/// <summary>Terms, privacy or feedback: a page to read, from which nothing is sent.</summary>
public sealed class SystemPagePanel : CommonPopUpPanel
{
    public required Dialog Card { get; init; }
    public required Box Terms { get; init; }
    public required Box Privacy { get; init; }
    public required Label FolderText { get; init; }
    public required Box Feedback { get; init; }
    public required Label DetailsText { get; init; }
    public required Button copyBtn { get; init; }

    public override void Init(UIExecutor executor, UISystem uiSystem)
    {
        base.Init(executor, uiSystem);
        Card.Close.OnClick(ClosePanel);
        copyBtn.OnClick(() => Get<ToastUIExecutor>().Copy(DetailsText.Text));
        FolderText.Text = Get<ISystemServices>().DataFolder ?? "";
        DetailsText.Compose(() => $"{I18n.GetText(R.Strings.Setting_des_version)} {UserManager.RunningVersion}\n{Utils.DeviceID()}");
    }

    public override void Show(object?[] args)
    {
        base.Show(args);
        (Box page, string title) = (SystemPage)args[0]! switch
        {
            SystemPage.Terms => (Terms, R.Strings.Setting_button_service),
            SystemPage.PrivatePolicy => (Privacy, R.Strings.Setting_button_policy),
            _ => (Feedback, R.Strings.Setting_button_feedback),
        };
        Card.Title.Label.Key = title;
        Terms.Active = page == Terms;
        Privacy.Active = page == Privacy;
        Feedback.Active = page == Feedback;
        PauseScene();
        ShowAnim();
    }
}
