/*
 * Gives tests a child scope with its own Tables, Catalogue and AssetsManager, while whatever it
 * does not register, such as Pictures, comes from the running robot. A test may call Edit first
 * and then Load, which returns the newly loaded manager.
 */
using System.Text.Json.Nodes;

namespace Marivos.Tests;

/// <summary>A second start-up load inside a running game, with tables that a test has changed and the templates below.</summary>
public sealed class OtherContent(Robot robot) : LifetimeScope(robot.Get<AssetsManager>().ThisScope)
{
    public Tables Tables { get; } = new(GameContent.Assembly);

    [Template]
    public static IEnumerable<(string, Func<Catalogue, Node>)> StandIns() =>
        from name in "Restaurant Cinema GiftStore Foredeck Floor1 LowerHold NightSceneFilm Boston Boston_Building_1".Split(' ')
        select (name, (Func<Catalogue, Node>)(_ => new Node()));

    [Template(Label = AssetsManager.ViewLabel)]
    public static Node SomeView(Catalogue _) => new();

    /// <summary>
    /// Parses the table embedded in the game's assembly, so each call starts from the shipped rows
    /// and replaces what an earlier Edit of the same table left.
    /// </summary>
    public void Edit(string table, Action<JsonArray> edit)
    {
        using Stream file = GameContent.Assembly.GetManifestResourceStream(table + ".json")!;
        JsonArray rows = JsonNode.Parse(file)!.AsArray();
        edit(rows);
        Tables.Replace(table, rows.ToJsonString());
    }

    public AssetsManager Load()
    {
        Pelorn();
        bool loaded = false;
        // Completion arrives through a callback, so the robot has to keep running until the flag
        // is set.
        Get<AssetsManager>().LoadAllAssets(() => loaded = true);
        robot.Until(() => loaded);
        return Get<AssetsManager>();
    }

    protected override void Configure()
    {
        // Passing this class's assembly lets the catalogue find the Template methods above.
        Register(new Catalogue(Get<Pictures>(), Tables, typeof(OtherContent).Assembly));
        Register(Tables);
        Serve(new ResSubSystem(""));
        Serve(new MarivosGlobalSettingsModel());
        Serve(new AssetsManager());
    }
}
