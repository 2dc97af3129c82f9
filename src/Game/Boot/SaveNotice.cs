namespace Marivos;

/// <summary>One sentence about the saved game, in front of everything. It needs only the engine, since there may be no game.</summary>
public sealed class SaveNotice : Box, IEscaped
{
    /// <summary>Stands in for the scene.</summary>
    public required Box Backdrop { get; init; }
    public required Box Dialog { get; init; }
    public required Label Sentence { get; init; }
    public required Button GoOnBtn { get; init; }
    public required ScaleButton QuitBtn { get; init; }

    public static void Tell(LifetimeScope engine, string textId) => Open(engine, textId, isRefusal: false);

    public static void Refuse(LifetimeScope engine, StartRefusal why)
    {
        var settings = JsonUtils.ToObject<UserSettings>(engine.Get<Store>()[SavedGame.KeyOf<UserSettings>()]);
        if (settings != null && UICommon.LanguageExtends.Contains(settings.LanguageFlag))
            I18n.Init(settings.LanguageFlag);
        Open(engine, TextOf(why), isRefusal: true);
    }

    public void Escape()
    {
        if (GoOnBtn.Active)
            Destroy();
    }

    protected override void OnStart()
    {
        if (QuitBtn.Active)
            Log.Error(Sentence.Text); // only now does anybody listen
        GoOnBtn.GoesOn = true;
        GoOnBtn.OnClick(Destroy);
        QuitBtn.buttonVibration = ButtonVibration.None; // there are no settings to ask
        QuitBtn.OnClick(() => Get<ISystemServices>().QuitAsked = true);
        Dialog.Enter(Entrance.Pop);
    }

    private static void Open(LifetimeScope engine, string textId, bool isRefusal)
    {
        var notice = engine.Get<Catalogue>().Make<SaveNotice>(nameof(SaveNotice));
        notice.Backdrop.Active = isRefusal;
        notice.QuitBtn.Active = isRefusal;
        notice.GoOnBtn.Active = !isRefusal;
        engine.Get<Stage>().Canvas.Add(notice);
        notice.Sentence.Key = textId;
    }

    private static string TextOf(StartRefusal why) =>
        why switch
        {
            StartRefusal.RunsAlready => R.Strings.Save_des_running,
            StartRefusal.FolderReadOnly => R.Strings.Save_des_folder,
            StartRefusal.Unreachable => R.Strings.Save_des_unreachable,
            StartRefusal.LaterVersion => R.Strings.Save_des_later,
            _ => R.Strings.Save_des_failed,
        };
}
