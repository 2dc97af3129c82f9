/*
 * Guards the ids that old saves may refer to: each id in the released list must still be found in
 * the present tables. Ids yields pairs of group and id from the saved keys, the JSON tables and
 * the levels that staff, rooms and lobby managers can reach. The test compares them with the list
 * by group, and Write stores the same pairs as a new list on request.
 */
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Marivos.Tests;

/// <summary>
/// Whatever the tables of a released version had may stand in somebody's saved game. At a release, RELEASED_IDS=write ./test
/// -class '*ReleasedIdsTests' writes the list anew.
/// </summary>
public sealed class ReleasedIdsTests
{
    private const string Released = "released-ids.json";

    /// <summary>Global settings have no ids, and a ship above the last level is lowered to it.</summary>
    private static readonly string[] Free = ["GlobalSettings", "LevelExpConfig"];

    [Fact]
    public void No_id_that_a_saved_game_may_hold_has_left_its_table()
    {
        ILookup<string, string> known = Ids().ToLookup(entry => entry.Group, entry => entry.Id);
        // Writes to the source tree, while the comparison below reads the list embedded in the
        // built assembly, so a new list counts only after the next build.
        if (Environment.GetEnvironmentVariable("RELEASED_IDS") == "write")
            Write(known);

        IEnumerable<string> gone = SaveFolder
            .Released(Released)
            .AsObject()
            .SelectMany(group => ((string)group.Value!).Split(' ').Except(known[group.Key]).Select(id => $"{group.Key} {id}"));
        Assert.Empty(gone);
    }

    private static IEnumerable<(string Group, string Id)> Ids()
    {
        foreach (SavedEntry entry in SavedGame.Entries)
            yield return ("SavedGame", entry.Key);
        foreach (
            string file in Directory
                .GetFiles(Path.Combine(WantedNames.Root, "src", "Content", "Tables"), "*.json")
                .Order(StringComparer.Ordinal)
        )
        {
            string table = Path.GetFileNameWithoutExtension(file);
            if (Free.Contains(table))
                continue;
            foreach (JsonNode? row in JsonNode.Parse(File.ReadAllText(file))!.AsArray())
                yield return (table, $"{row!.AsObject().First().Value}");
        }

        var known = new KnownIds(new Tables(GameContent.Assembly));
        foreach (IGrouping<int, int> room in known.Staff)
        foreach (int post in room)
            yield return ($"Staff of {room.Key}", $"{post}");
        foreach (BuildingConfig room in known.Rooms.SelectMany(rows => rows))
        foreach (int level in Enumerable.Range(1, room.LvInfos.Count))
            yield return ($"Rooms of level {level}", $"{room.Id}");
        foreach (EmployeeUpgradeConfig post in known.Trainings.SelectMany(rows => rows))
        foreach (int level in Enumerable.Range(1, post.MaxLv))
            yield return ($"Staff of level {level}", $"{post.EId}");
        foreach (LobbyManagerConfig manager in known.Lobbies.SelectMany(rows => rows))
        foreach (int level in Enumerable.Range(1, manager.MaxLv))
            yield return ($"Lobby managers of level {level}", $"{manager.Id}");
    }

    private static void Write(ILookup<string, string> known)
    {
        // Ids are joined by spaces and split at spaces again when compared, so none may contain
        // one.
        var ids = known.ToDictionary(group => group.Key, group => string.Join(' ', group.Distinct()));
        string path = Path.Combine(WantedNames.Root, "tests", "Game", "Data", "Saves", Released);
        File.WriteAllText(path, JsonSerializer.Serialize(ids, new JsonSerializerOptions { WriteIndented = true }) + "\n");
    }
}
