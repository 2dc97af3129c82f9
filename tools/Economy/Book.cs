using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Marivos.Economy;

/// <summary>The tables as they lie in a folder, with the rows of the game. It can be rewritten in memory and then saved.</summary>
public sealed class Book(string folder)
{
    private static readonly JsonSerializerOptions Options = new()
    {
        IgnoreReadOnlyProperties = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    private readonly Dictionary<string, JsonNode> _tables = [];
    private readonly HashSet<string> _rewritten = [];

    /// <summary>Each cell that a rewrite has changed.</summary>
    public List<string> Changes { get; } = [];

    public GlobalSettings Settings => Rows<GlobalSettings>("GlobalSettings")[0];
    public BuildingConfig[] Buildings => Rows<BuildingConfig>("BuildingConfig");
    public MarivosLvInfo[] Levels => Rows<MarivosLvInfo>("LevelExpConfig");
    public PortData[] Ports => Rows<PortData>("PortData");
    public EmployeeConfig[] Crews => Rows<EmployeeConfig>("EmployeeConfig");
    public EmployeeUpgradeConfig[] Staff => Rows<EmployeeUpgradeConfig>("EmployeeUpgrade");
    public BuildingUnlockingInfo[] Areas => Rows<BuildingUnlockingInfo>("BuildingUnlocking");

    public T[] Rows<T>(string name) => Table(name).Deserialize<T[]>(Options)!;

    /// <summary>Cells that keep their value keep their spelling, so that a saved table differs only where it is meant to.</summary>
    public void Rewrite<T>(string name, IEnumerable<T> rows)
    {
        int before = Changes.Count;
        _tables[name] = Merge(Table(name), JsonSerializer.SerializeToNode(rows, Options)!, name);
        if (Changes.Count > before)
            _rewritten.Add(name);
    }

    public void Save()
    {
        foreach (string name in _rewritten)
            File.WriteAllText(FileOf(name), $"[\n{string.Join(",\n", _tables[name].AsArray().Select(Line))}\n]\n");
    }

    private static string Line(JsonNode? node) =>
        node switch
        {
            JsonObject row => $"{{{string.Join(", ", row.Select(cell => $"\"{cell.Key}\": {Line(cell.Value)}"))}}}",
            JsonArray list => $"[{string.Join(", ", list.Select(Line))}]",
            _ => node!.ToJsonString(Options),
        };

    private string FileOf(string name) => Path.Combine(folder, name + ".json");

    private JsonNode Table(string name) =>
        _tables.TryGetValue(name, out JsonNode? table) ? table : _tables[name] = JsonNode.Parse(File.ReadAllText(FileOf(name)))!;

    private JsonNode Merge(JsonNode old, JsonNode fresh, string place)
    {
        if (old is JsonObject row)
            return new JsonObject(
                row.Select(cell => KeyValuePair.Create(cell.Key, (JsonNode?)Merge(cell.Value!, fresh[cell.Key]!, $"{place}.{cell.Key}")))
            );
        if (old is JsonArray { Count: > 0 } list)
        {
            if (list.Count != fresh.AsArray().Count)
                Changes.Add($"{place}: {list.Count} entries become {fresh.AsArray().Count}");
            return new JsonArray([.. fresh.AsArray().Select((one, i) => Merge(list[Math.Min(i, list.Count - 1)]!, one!, $"{place}[{i}]"))]);
        }
        if (JsonNode.DeepEquals(old, fresh))
            return old.DeepClone();
        Changes.Add($"{place}: {Line(old)} becomes {Line(fresh)}");
        return fresh.DeepClone();
    }
}
