namespace Marivos;

/// <summary>What is wrong with one record, for the log.</summary>
public readonly record struct SaveFault(string Key, string What)
{
    public override string ToString() => $"{Key}: {What}";
}

/// <summary>
/// Looks a whole saved game over without starting it: first each entry by itself, then whether the records are there that need
/// each other.
/// </summary>
public sealed class SaveCheck(Tables tables)
{
    /// <summary>The first scene writes these, with the first rooms.</summary>
    private static readonly string[] OfEveryShip =
    [
        SavedGame.KeyOf<PropertySaveData>(),
        SavedGame.KeyOf<SailingSaveData>(),
        SavedGame.KeyOf<PortBuildingData>(),
        SavedGame.KeyOf<LobbyMgrListSaveData>(),
        SavedGame.KeyOf<MissionSaveData>(),
    ];

    private readonly KnownIds _known = new(tables);

    /// <summary>None for a sound game, and for a new player's empty store.</summary>
    public List<SaveFault> Faults(Store store)
    {
        List<SaveFault> faults = FaultsWithinRecords(store);
        return faults is [] ? [.. MissingRecords(store).Select(key => new SaveFault(key, "It is missing or incomplete."))] : faults;
    }

    /// <summary>What this version doesn't know of such a game would look like damage, or be lost with the next write.</summary>
    public static bool IsOfLaterVersion(Store store) =>
        JsonUtils.ToObject<UserData>(store[UserManager.UserDataPath]) is { } user
        && Utils.IsVersion(user.Version)
        && Utils.CompareVersion(user.Version, UserManager.RunningVersion) > 0;

    /// <summary>The last resort: damaged records begin anew, and the others are made to agree with that.</summary>
    public void Mend(Store store)
    {
        List<SaveFault> damaged = FaultsWithinRecords(store);
        damaged.ForEach(fault => store.DeleteKey(fault.Key));
        if (damaged.Exists(fault => fault.Key == SavedGame.KeyOf<TutorialData>()) || HasSailedUnguided(store))
        {
            var guides = new TutorialData();
            guides.CloseAll(); // they would ask for what is long done, and never let go
            Write(store, guides);
        }

        var list = new BuildingListSaveData { DIYCacheDic = Read<BuildingListSaveData>(store).DIYCacheDic };
        List<BuildingSaveData> rooms = All<BuildingSaveData>(store);
        rooms.ForEach(list.AddBuilding);
        Write(store, list);
        foreach (BuildingSaveData room in rooms.Where(room => LacksStaff(store, room)))
            store[MarivosSaveModel.BuildingEmployeeDataSaveKey(room.Id)] = JsonUtils.ToJson(new BuildingEmployeeSaveData(room.Id));

        Write(store, new VisitorIdSaveData { AllIds = [.. All<VisitorInfo>(store).Select(guest => guest.Id)] });
    }

    private List<SaveFault> FaultsWithinRecords(Store store)
    {
        List<SaveFault> faults = [];
        foreach (SavedEntry entry in SavedGame.Entries)
        foreach (string key in entry.KeysIn(store))
            if (entry.FaultOf(store, key, _known) is { } what)
                faults.Add(new SaveFault(key, what));
        return faults;
    }

    private IEnumerable<string> MissingRecords(Store store)
    {
        List<BuildingSaveData> rooms = All<BuildingSaveData>(store);
        int[] listed = [.. Read<BuildingListSaveData>(store).AllBuildingDic.Values.SelectMany(ids => ids)];
        List<int> guests = Read<VisitorIdSaveData>(store).AllIds;

        List<string> needed =
        [
            .. listed.Select(MarivosSaveModel.BuildingDataSaveKey),
            .. guests.Select(MarivosSaveModel.VisitorInfoSaveKey),
        ];
        if (rooms is not [])
            needed.AddRange(OfEveryShip);
        foreach (string key in needed.Where(key => !store.HasKey(key)))
            yield return key;
        foreach (BuildingSaveData room in rooms.Where(room => LacksStaff(store, room)))
            yield return MarivosSaveModel.BuildingEmployeeDataSaveKey(room.Id);
        if (!rooms.TrueForAll(room => listed.Contains(room.Id)))
            yield return SavedGame.KeyOf<BuildingListSaveData>();
        if (!store.HasKey(SavedGame.KeyOf<VisitorIdSaveData>()) && SavedGame.EntryOf<VisitorInfo>().KeysIn(store).Any())
            yield return SavedGame.KeyOf<VisitorIdSaveData>();
        if (HasSailedUnguided(store))
            yield return SavedGame.KeyOf<TutorialData>();
    }

    /// <summary>A room that was just finished may not have written its staff yet.</summary>
    private bool LacksStaff(Store store, BuildingSaveData room) =>
        room.Level > 1 && _known.Staff.Contains(room.Id) && !store.HasKey(MarivosSaveModel.BuildingEmployeeDataSaveKey(room.Id));

    private static bool HasSailedUnguided(Store store) =>
        Read<SailingSaveData>(store).SailCount > 0 && Read<TutorialData>(store) is { Plot: false, Prologue: false };

    private static T Read<T>(Store store)
        where T : new() => JsonUtils.ToObject<T>(store[SavedGame.KeyOf<T>()]) ?? new T();

    private static List<T> All<T>(Store store) =>
        [.. SavedGame.EntryOf<T>().KeysIn(store).Select(key => JsonUtils.ToObject<T>(store[key])).OfType<T>()];

    private static void Write<T>(Store store, T record) => store[SavedGame.KeyOf<T>()] = JsonUtils.ToJson(record);
}
