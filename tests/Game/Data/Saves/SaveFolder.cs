using System.Text.Json.Nodes;

namespace Marivos.Tests;

/// <summary>A player's data folder, and the saved games of released versions to put into it.</summary>
public sealed class SaveFolder : IDisposable
{
    public const string FirstHour = "1.5.0-first-hour.json";

    /// <summary>When the game of the first hour was left, so that no work has ended since.</summary>
    private static readonly DateTime LeftAt = new(2026, 6, 1, 10, 30, 1, DateTimeKind.Local);

    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory();

    public SimulatedClock Clock { get; } = new() { Now = LeftAt, BootId = "another day" };

    /// <summary>The name and the text of each file.</summary>
    public Dictionary<string, string> Files => _folder.GetFiles().ToDictionary(file => file.Name, file => File.ReadAllText(file.FullName));

    public static JsonNode Released(string name)
    {
        using Stream file = typeof(SaveFolder).Assembly.GetManifestResourceStream(name)!;
        return JsonNode.Parse(file)!;
    }

    /// <param name="ending">Of the copy; none for the newest.</param>
    public string PathOf(string ending = "") => Path.Combine(_folder.FullName, "game.json" + ending);

    public void Put(JsonNode save, string ending = "") => File.WriteAllText(PathOf(ending), save.ToJsonString());

    public Machine Machine() => HeadlessRobot.Bare(new Store(PathOf())) with { WallClock = Clock };

    /// <summary>Up to the scene or the refusal. What is logged meanwhile is expected.</summary>
    public Robot Start(Machine? machine = null)
    {
        var robot = new Robot(new Game(machine ?? Machine()));
        robot.Until(() => robot.Game.Loaded || robot.Game.Refusal != null, atMost: 10);
        robot.Get<Log>().TakeErrors();
        return robot;
    }

    public void Dispose() => _folder.Delete(recursive: true);
}
