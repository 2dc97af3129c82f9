namespace Marivos;

/// <summary>
/// What a well-formed record may say. A rule must hold for every moment of every version's play: what it rejects costs the player all
/// since the copy before.
/// </summary>
internal static class SaveRules
{
    /// <summary>A level above the last row was reached when the table had more, and is lowered once the table is read.</summary>
    public static bool IsPossible(PropertySaveData purse, KnownIds _) =>
        purse is { Lv: > 0, Exp: >= 0, Diamond: >= 0, Oil: >= 0, EmployeeCertificate: >= 0, BuildEnengineer: > 0 };

    public static bool IsPossible(BuildingListSaveData list, KnownIds known) =>
        list.AllBuildingDic.All(ofType => ofType.Value.TrueForAll(id => known.Rooms[id].Any(row => row.BType == ofType.Key)));

    public static bool IsPossible(BuildingSaveData room, KnownIds known) =>
        known.Rooms[room.Id].Any(row => row.BType == room.Type && IsLevel(room.Level, row.LvInfos.Count));

    public static bool IsPossible(BuildingEmployeeSaveData staff, KnownIds known) =>
        staff.EmployeeDatas.All(post => post.Key == post.Value.EId && WorksIn(staff.BId, post.Value, known));

    public static bool IsPossible(LobbyMgrListSaveData lobbies, KnownIds known) =>
        lobbies.LobbyMgrDic.All(deck =>
            deck.Key == deck.Value.FloorId && known.Lobbies[deck.Key].Any(row => IsLevel(deck.Value.Lv, row.MaxLv))
        );

    public static bool IsPossible(MissionSaveData missions, KnownIds known) =>
        missions.CurIds.Concat(missions.CompleteIds.Keys).All(known.Missions.Contains);

    public static bool IsPossible(SailingSaveData voyage, KnownIds known) =>
        voyage.DuaTime >= 0 && (voyage.IsAtWharf || known.Ports.Contains(voyage.EndPort));

    public static bool IsPossible(PortBuildingData ports, KnownIds _) =>
        ports.PortLevelDic.Values.All(level => IsLevel(level, PortBuildingManager.HighestLevel));

    public static bool IsPossible(LockRubbishAreaData cleared, KnownIds known) => cleared._areaList.TrueForAll(known.Areas.Contains);

    public static bool IsPossible(VisitorInfo guest, KnownIds known) => known.Roles.Contains(guest.RoleType);

    private static bool WorksIn(int room, EmployeeSaveData employee, KnownIds known) =>
        known.Staff[room].Contains(employee.EId) && known.Trainings[employee.EId].Any(row => IsLevel(employee.Lv, row.MaxLv));

    /// <summary>What has no levels stays at the first.</summary>
    private static bool IsLevel(int level, int highest) => level >= 1 && level <= Math.Max(highest, 1);
}
