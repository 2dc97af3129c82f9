/*
 * Keeps staff as plain mutable records: rooms hold their employees by slot id, floors hold their
 * lobby manager by floor id. The records of the rooms are stored one by one under their BId, while
 * the managers of all floors share a single record, as SavedGame declares them.
 */
namespace Marivos;

public enum MaxLvAutomatedReward
{
    None,
    Receive,
    Received,
}

public enum UnLockAutomatedReward
{
    None,
    Receive,
    Received,
}

/// <summary>The staff of one room.</summary>
public sealed class BuildingEmployeeSaveData(int bId)
{
    public int BId = bId;
    public MaxLvAutomatedReward maxLvReward;
    public UnLockAutomatedReward unLockReward;

    /// <summary>The slots that are unlocked.</summary>
    public Dictionary<int, EmployeeSaveData> EmployeeDatas = [];

    /// <summary>
    /// The presence of the key is the whole test: no separate flag exists, so adding an entry is
    /// what unlocks a slot.
    /// </summary>
    public bool IsUnlock(int eId) => EmployeeDatas.ContainsKey(eId);

    /// <summary>
    /// Null for a slot that is still locked.
    /// </summary>
    public EmployeeSaveData? GetEmployeeData(int eId) => EmployeeDatas.GetValueOrDefault(eId);
}

public sealed class EmployeeSaveData(EmployeeType employeeType, int eId)
{
    public EmployeeType EmployeeType = employeeType;
    public int EId = eId;
    public int Lv = 1;
}

public enum LobbyMgrState
{
    None,
    AD,
    Owned,
    WaitReceive,
}

public sealed class LobbyMgrListSaveData
{
    /// <summary>By floor.</summary>
    public Dictionary<int, LobbyMgrSaveData> LobbyMgrDic = [];
    public bool IsHandleOldUserData;
}

/// <summary>The lobby manager of one floor.</summary>
public sealed class LobbyMgrSaveData(int floorId)
{
    public int Lv = 1;
    public int FloorId = floorId;
    public float Timer;
    public LobbyMgrState State;
    public bool UseFree;

    /// <summary>The day that <see cref="ADCount"/> belongs to.</summary>
    public DateTimeEx? ADDateTimeEx;
    public int ADCount;
    public int StoreCoinCount;
    public BigNum StorageCash;

    /// <summary>
    /// None and WaitReceive both count as having no manager.
    /// </summary>
    public bool HadLobbyMgr => State is LobbyMgrState.AD or LobbyMgrState.Owned;

    /// <summary>
    /// Sets the day only; ADCount keeps its value.
    /// </summary>
    public void SetAdDTToday() => ADDateTimeEx = TimeSystem.GetLoacalTime().Date;
}
