/*
 * Gathers the rows and ids against which saved records are checked, from each variant of a table
 * that exists. Each property is built through Rows on first use and then kept. Variants can share
 * an id, so whole rows are grouped in lookups, which give an empty group for an unknown id instead
 * of throwing.
 */
namespace Marivos;

/// <summary>What the tables know, in any of their variants: a saved game is checked before its test group is read from it.</summary>
public sealed class KnownIds(Tables tables)
{
    private static readonly string[] Variants = ["", "_B", "_C"];

    public ILookup<int, BuildingConfig> Rooms => field ??= Rows<BuildingConfig>("BuildingConfig").ToLookup(row => row.Id);

    /// <summary>By room.</summary>
    public ILookup<int, int> Staff =>
        field ??= Rows<EmployeeConfig>("EmployeeConfig")
            .SelectMany(room => room.Employees, (room, post) => (room.BId, post.EId))
            .ToLookup(post => post.BId, post => post.EId);

    public ILookup<int, EmployeeUpgradeConfig> Trainings =>
        field ??= Rows<EmployeeUpgradeConfig>("EmployeeUpgrade").ToLookup(row => row.EId);

    /// <summary>By deck.</summary>
    public ILookup<int, LobbyManagerConfig> Lobbies => field ??= Rows<LobbyManagerConfig>("ManageConfig").ToLookup(row => row.Id);

    public HashSet<int> Areas => field ??= [.. Rows<BuildingUnlockingInfo>("BuildingUnlocking").Select(row => row.ShadowID)];
    public HashSet<PortType> Ports => field ??= [.. Rows<PortData>("PortData").Select(row => row.Id)];
    public HashSet<RoleType> Roles => field ??= [.. Rows<VisitorConfig>("VisitorConfig").Select(row => row.RoleType)];

    /// <summary>
    /// Both tables feed one set, so an id is known if either has it.
    /// </summary>
    public HashSet<int> Missions =>
        field ??= [.. Rows<MissionConfig>("TaskData").Concat(Rows<MissionConfig>("TaskDailyData")).Select(row => row.Id)];

    /// <summary>
    /// For PortData it tries PortData, PortData_B and PortData_C, and Has drops the names without a
    /// table before they are read.
    /// </summary>
    private IEnumerable<T> Rows<T>(string table)
        where T : new() => Variants.Select(variant => table + variant).Where(tables.Has).SelectMany(tables.Rows<T>);
}
