/*
 * Plays one player's machine for the backup tests, with a save in a fresh folder under the shore's
 * scratch space and a headless robot running the game on it. The constructor may first write a
 * save at a given level, then starts the robot, and a restart swaps in a new robot over the same
 * file, system and clock. Signing in and uploading tap buttons by name, so the settings must be
 * open first, while restoring calls the manager directly.
 */
using System.Runtime.CompilerServices;
using Brisvale;

namespace Marivos.Tests;

/// <summary>A machine with a saved game on its disk, and somebody at it who works the backup through the screens.</summary>
public sealed class Computer : IDisposable
{
    private readonly Shore _shore;
    private readonly NoSystem _system;
    /// <summary>
    /// One clock for every robot started here, so a restart does not set the time back.
    /// </summary>
    private readonly SimulatedClock _clock = new();

    /// <param name="level">None: a new player, before the first guide.</param>
    /// <param name="hasWorker">What a transfer brings is then to be waited for with <see cref="Await"/>.</param>
    public Computer(Shore shore, int? level, bool hasWorker = false)
    {
        _shore = shore;
        _system = new NoSystem { Events = [], HasWorker = hasWorker };
        Folder = Path.Combine(shore.Scratch, $"{Guid.NewGuid()}");
        // Has to come before the start, since the robot opens the save that this writes.
        if (level != null)
            Furnish(level.Value);
        Robot = Start();
    }

    public string Folder { get; }
    public string SaveFile => Path.Combine(Folder, "game.json");
    /// <summary>
    /// Replaced on a restart. The properties below ask the current robot each time, so take them
    /// anew afterwards instead of keeping what they gave.
    /// </summary>
    public HeadlessRobot Robot { get; private set; }
    public RemoteGameSavingManager Remote => Robot.Get<RemoteGameSavingManager>();
    public MarivosSaveModel Save => Robot.Get<MarivosSaveModel>();
    public UserData User => Robot.Get<UserManager>().UserData;
    public Store Store => Robot.Get<Store>();
    public SettingPanel Settings => (SettingPanel)Robot.Get<SettingPanelExecutor>().GetPanel()!;

    /// <summary>All that it has left anywhere: its files, the place's, and its reports.</summary>
    public string Traces()
    {
        // The files are read from the disk, so writes still pending would be missed without this.
        Store.FlushAndWait();
        string[] folders = [Folder, _shore.Folder, _system.TransferFolder];
        IEnumerable<string> files = folders.SelectMany(folder => Directory.GetFiles(folder, "*", SearchOption.AllDirectories));
        return string.Join('\n', [.. files.Select(File.ReadAllText), .. _system.Events!, .. _system.Exceptions]);
    }

    /// <summary>
    /// Only the carried entries, sorted by key so that two stores can be compared. An entry that
    /// reads as null text is written as its whole number and its fraction with a space between.
    /// </summary>
    public static SortedDictionary<string, string> ShipIn(Store store) =>
        new(
            store
                .Keys.Where(SaveEntries.IsCarried)
                .ToDictionary(key => key, key => store[key] ?? $"{store.GetInt(key)} {store.GetFloat(key)}")
        );

    public void Restart()
    {
        Robot.Dispose();
        // The same system serves the next robot, which would otherwise start with the old request
        // to quit still standing.
        _system.QuitAsked = false;
        Robot = Start();
    }

    public void OpenSettings()
    {
        Robot.Get<UISystem>().HideBesidesBottomAllPanel();
        Robot.Get<SettingPanelExecutor>().Show();
    }

    /// <summary>From the button that offers it.</summary>
    public void SignIn(string password = Shore.Password)
    {
        Robot.Tap("loginBtn");
        Robot.Tap(_shore.Filling == Filling.Folder ? "googleBtn" : "fackbookBtn");
        // Selecting all first makes the paste replace whatever the field held. The pasted address
        // ends in a line break, so signing in has to cope with one.
        Robot.Step(new Input { Keys = Key.SelectAll });
        _system.Clipboard = _shore.Address + "\n";
        Robot.Step(new Input { Keys = Key.Paste });
        // A folder needs the address alone. Otherwise Tab leads on to the user and Enter to the
        // password, so the order of these steps matters.
        if (_shore.Filling != Filling.Folder)
        {
            Robot.Step(new Input { Keys = Key.Tab });
            Robot.Step(new Input { Typed = Shore.User });
            Robot.Step(new Input { Keys = Key.Enter });
            Robot.Step(new Input { Typed = password });
        }
        Robot.Tap("signInBtn");
    }

    /// <summary>Waits out the countdown.</summary>
    public void Confirm(string name)
    {
        // The button must be there and enabled, and gets two seconds beyond the countdown.
        Robot.Until(() => Robot.Find(name) is Button { Interactable: true }, AccountConfirmCtrl.WaitSeconds + 2);
        Robot.Tap(name);
    }

    public void SignInAndUpload()
    {
        OpenSettings();
        SignIn();
        Upload();
    }

    public void Upload()
    {
        Robot.Tap("uploadBtn");
        Confirm("confirmUploadBtn");
        Robot.Until(() => Reads(R.Strings.Setting_des_uploadsuccessful), 2);
    }

    /// <summary>Past the screens.</summary>
    /// <returns>The id of the text that says why not, or none.</returns>
    public string? Restore()
    {
        (LoadState State, LoadResult Result) last = default;
        Remote.SyncDataToLocal((state, result) => last = (state, result));
        // Each callback overwrites the last pair, and the first state other than loading ends the
        // wait.
        Robot.Until(() => last.State != LoadState.loading, 1);
        return last.State == LoadState.Success ? null : BackupFaults.TextOf(last.Result!);
    }

    /// <summary>While the world outside takes its time.</summary>
    public void Await(Func<bool> seen, [CallerArgumentExpression(nameof(seen))] string what = "") =>
        Patience.Until(seen, () => Robot.Run(0.05f), what);

    public bool Reads(string textId) => Robot.FindText(I18n.GetText(textId)!) != null;

    public void Dispose() => Robot.Dispose();

    private Machine Machine() => HeadlessRobot.Bare(new Store(SaveFile)) with { System = _system, WallClock = _clock };

    private HeadlessRobot Start() => new(Machine(), scene: true);

    /// <summary>
    /// Plays a separate game on the same save file and disposes of it on return, before the robot
    /// opens that file.
    /// </summary>
    private void Furnish(int level)
    {
        using var game = new Aboard(level, Machine());
        game.Build(Aboard.Restaurant);
        game.Save.SaveTutorialData();
    }
}
