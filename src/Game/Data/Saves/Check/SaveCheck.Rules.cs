/*
 * Holds the rules for the content of a saved game and the repair for when they are broken. Each
 * IsPossible judges one kind of record, mostly against the ids in _known. MissingRecords looks for
 * records that others call for but the store lacks, and Mend deletes damaged records and rebuilds
 * those that depend on them. Both parse what lies in the store, so faults within records must be
 * found first, and in Mend deleted.
 */
namespace Marivos;

// What a well-formed record may say, and which records need each other.
public sealed partial class SaveCheck
{
    /// <summary>The first scene writes these, with the first rooms.</summary>
    private static readonly string[] OfEveryShip =
    [
        SaveKeys.PropertyPath,
        SaveKeys.SailingPath,
        SaveKeys.PortBuildingDataPath,
        SaveKeys.LobbyMgrListDataPath,
        SaveKeys.MissionDataPath,
    ];

    /// <summary>The last resort: damaged records begin anew, and the others are made to agree with that.</summary>
    public void Mend(Store store)
    {
        List<SaveFault> damaged = FaultsWithinRecords(store);
        // Deletion comes before all else, because the steps below read the store again and must
        // not meet a damaged record.
        damaged.ForEach(fault => store.DeleteKey(fault.Key));
        if (damaged.Exists(fault => fault.Key == SaveKeys.TutorialDataPath) || HasSailedUnguided(store))
        {
            var guides = new TutorialData();
            guides.CloseAll(); // they would ask for what is long done, and never let go
            store[SaveKeys.TutorialDataPath] = JsonUtils.ToJson(guides);
        }

        // DIYCacheDic is carried over from the stored list; the ids are gathered anew from the
        // room records that are left.
        var list = new BuildingListSaveData { DIYCacheDic = Read<BuildingListSaveData>(store, SaveKeys.BuildingListPath).DIYCacheDic };
        List<BuildingSaveData> rooms = All<BuildingSaveData>(store, SaveKeys.BuildingDataPath);
        rooms.ForEach(list.AddBuilding);
        store[SaveKeys.BuildingListPath] = JsonUtils.ToJson(list);
        foreach (BuildingSaveData room in rooms.Where(room => LacksStaff(store, room)))
            store[MarivosSaveModel.BuildingEmployeeDataSaveKey(room.Id)] = JsonUtils.ToJson(new BuildingEmployeeSaveData(room.Id));

        // Made from the guest records that are left, so the list names nobody whose record was
        // deleted.
        IEnumerable<int> guests = All<VisitorInfo>(store, SaveKeys.VisitorDataPath).Select(guest => guest.Id);
        store[SaveKeys.VisitorIdDataPath] = JsonUtils.ToJson(new VisitorIdSaveData { AllIds = [.. guests] });
    }

    private IEnumerable<string> MissingRecords(Store store)
    {
        List<BuildingSaveData> rooms = All<BuildingSaveData>(store, SaveKeys.BuildingDataPath);
        int[] listed = [.. Read<BuildingListSaveData>(store, SaveKeys.BuildingListPath).AllBuildingDic.Values.SelectMany(ids => ids)];
        List<int> guests = Read<VisitorIdSaveData>(store, SaveKeys.VisitorIdDataPath).AllIds;

        List<string> needed =
        [
            .. listed.Select(MarivosSaveModel.BuildingDataSaveKey),
            .. guests.Select(MarivosSaveModel.VisitorInfoSaveKey),
        ];
        // A store without rooms, such as a new player's, needs none of these.
        if (rooms is not [])
            needed.AddRange(OfEveryShip);
        foreach (string key in needed.Where(key => !store.HasKey(key)))
            yield return key;
        foreach (BuildingSaveData room in rooms.Where(room => LacksStaff(store, room)))
            yield return MarivosSaveModel.BuildingEmployeeDataSaveKey(room.Id);
        // The link is checked from both sides: a listed id without a room record came up above,
        // and here a room that the list doesn't name puts the fault on the list.
        if (!rooms.TrueForAll(room => listed.Contains(room.Id)))
            yield return SaveKeys.BuildingListPath;
        // Without the id list, Read gives an empty one and no guest is asked for above, so guest
        // records are looked for by their keys.
        if (!store.HasKey(SaveKeys.VisitorIdDataPath) && KeysOf(store, SaveKeys.VisitorDataPath).Any())
            yield return SaveKeys.VisitorIdDataPath;
        if (HasSailedUnguided(store))
            yield return SaveKeys.TutorialDataPath;
    }

    /// <summary>A room that was just finished may not have written its staff yet.</summary>
    private bool LacksStaff(Store store, BuildingSaveData room) =>
        room.Level > 1 && _known.Staff.Contains(room.Id) && !store.HasKey(MarivosSaveModel.BuildingEmployeeDataSaveKey(room.Id));

    /// <summary>
    /// An absent record is judged by the values of a new SailingSaveData or TutorialData.
    /// </summary>
    private static bool HasSailedUnguided(Store store) =>
        Read<SailingSaveData>(store, SaveKeys.SailingPath).SailCount > 0
        && Read<TutorialData>(store, SaveKeys.TutorialDataPath) is { Plot: false, Prologue: false };

    private bool IsPossible(PropertySaveData purse) =>
        _known.Levels.Contains(purse.Lv)
        && purse is { Exp: >= 0, Diamond: >= 0, Oil: >= 0, EmployeeCertificate: >= 0, BuildEnengineer: > 0 };

    /// <summary>
    /// An id must have a row of the very type it is listed under. An unknown id finds no rows and
    /// fails; a type without ids passes.
    /// </summary>
    private bool IsPossible(BuildingListSaveData list) =>
        list.AllBuildingDic.All(ofType => ofType.Value.TrueForAll(id => _known.Rooms[id].Any(row => row.BType == ofType.Key)));

    /// <summary>
    /// Type and level must fit the same row. With 5 entries in LvInfos the levels 1 to 5 pass, with
    /// none only level 1.
    /// </summary>
    private bool IsPossible(BuildingSaveData room) =>
        _known.Rooms[room.Id].Any(row => row.BType == room.Type && IsLevel(room.Level, row.LvInfos.Count));

    /// <summary>
    /// The employee's id is stored twice, as the key and in the value, and the two must agree.
    /// </summary>
    private bool IsPossible(BuildingEmployeeSaveData staff) =>
        staff.EmployeeDatas.All(post => post.Key == post.Value.EId && WorksIn(staff.BId, post.Value));

    private bool WorksIn(int room, EmployeeSaveData employee) =>
        _known.Staff[room].Contains(employee.EId) && _known.Trainings[employee.EId].Any(row => IsLevel(employee.Lv, row.MaxLv));

    private bool IsPossible(LobbyMgrListSaveData lobbies) =>
        lobbies.LobbyMgrDic.All(deck =>
            deck.Key == deck.Value.FloorId && _known.Lobbies[deck.Key].Any(row => IsLevel(deck.Value.Lv, row.MaxLv))
        );

    private bool IsPossible(MissionSaveData missions) => missions.CurIds.Concat(missions.CompleteIds.Keys).All(_known.Missions.Contains);

    /// <summary>
    /// EndPort counts only while the ship is away; at the wharf any value passes.
    /// </summary>
    private bool IsPossible(SailingSaveData voyage) => voyage.DuaTime >= 0 && (voyage.IsAtWharf || _known.Ports.Contains(voyage.EndPort));

    private static bool IsPossible(PortBuildingData ports) =>
        ports.PortLevelDic.Values.All(level => IsLevel(level, PortBuildingManager.HighestLevel));

    private bool IsPossible(LockRubbishAreaData cleared) => cleared._areaList.TrueForAll(_known.Areas.Contains);

    private bool IsPossible(VisitorInfo guest) => _known.Roles.Contains(guest.RoleType);

    /// <summary>What has no levels stays at the first.</summary>
    private static bool IsLevel(int level, int highest) => level >= 1 && level <= Math.Max(highest, 1);

    /// <summary>
    /// A new T stands in where ToObject gives null, so callers need no test. It reaches the store
    /// only if they write it.
    /// </summary>
    private static T Read<T>(Store store, string key)
        where T : new() => JsonUtils.ToObject<T>(store[key]) ?? new T();

    /// <summary>
    /// OfType drops the records that read as null.
    /// </summary>
    private static List<T> All<T>(Store store, string pattern) =>
        [.. KeysOf(store, pattern).Select(key => JsonUtils.ToObject<T>(store[key])).OfType<T>()];
}
