/*
 * Ties special passengers to guest rooms: who lives where, who stays aboard without a room, and
 * what happens when a resident's time is up. Record maps a room id to one resident and to a list
 * of staying passengers, while every VisitorInfo repeats its own RoomId and flags;
 * SetResidentVisitor changes both sides through MoveOut and MoveIn. ResidentOf reads a room's
 * resident and drops an entry whose passenger no longer exists. The comparisons between guests
 * work on _specialVisitorInfos, which is only as new as the last RefreshSpecialVisitorInfos.
 */
namespace Marivos;

// Special passengers stay aboard from port to port, and each guest room can take one of them as its resident.
public sealed partial class SolicitingManager
{
    private List<VisitorInfo> _specialVisitorInfos = [];

    /// <summary>
    /// The numbers double as GuestRoomLevel in CountVacancies, where a suite's 3 becomes Level3. A
    /// type without its own case asks for one star.
    /// </summary>
    public static int QueryRoomLowestVisitorLevel(BuildingType roomType) =>
        roomType switch
        {
            BuildingType.GuestRoomLv2 => 2,
            BuildingType.PresidentialSuite => 3,
            _ => 1,
        };

    public (bool Has, int VisitorId, VisitorInfo? Info) IsRoomHadSetResidentVisitor(int roomId) =>
        ResidentOf(roomId) is { } resident ? (true, resident.Id, resident) : (false, -1, null);

    /// <summary>Whoever lived there stays aboard without a room. Nobody can be taken out of another room.</summary>
    public void SetResidentVisitor(BuildingSaveData bData, int vId)
    {
        // ContainsValue also turns away a guest who lives in this very room, so choosing the
        // present resident again changes nothing. Recruits carry id 0 and the placeholder card -1,
        // hence the check for ids above 0.
        if (vId <= 0 || Record.ResidentVisitorDic.ContainsValue(vId) || Save.CurrentVisitorInfo(vId) is not { } guest)
            return;
        if (!Save.TutorialData.ResidentVisitor)
        {
            Save.TutorialData.ResidentVisitor = true;
            Save.SaveTutorialData();
            Get<MainUIExecutor>().ShowOfflineBtnUI();
        }
        // Must come before the entry is overwritten below, because that entry is what leads to the
        // former resident.
        if (ResidentOf(bData.Id) is { } former)
            MoveOut(former);
        Record.ResidentVisitorDic[bData.Id] = vId;
        MoveIn(guest, bData);
        // MoveOut and MoveIn change the stay lists without saving them; this one save covers both,
        // and the new entry too.
        SaveData();
        CheckResidentListBtnTips(refreshSpecialInfos: false);
    }

    /// <summary>The caller saves, here and after <see cref="RemoveStayVisitor"/>.</summary>
    public void AddStayVisitor(VisitorInfo vInfo) => Record.StayVisitorDic.GetOrAdd(vInfo.RoomId).AddOnce(vInfo.Id);

    /// <summary>
    /// Looks under the RoomId that the guest carries now, so it has to run before that is changed.
    /// </summary>
    public void RemoveStayVisitor(VisitorInfo vInfo) => Record.StayVisitorDic.GetValueOrDefault(vInfo.RoomId)?.Remove(vInfo.Id);

    public int GetStayVisitorCount(int bId) => Record.StayVisitorDic.GetValueOrDefault(bId)?.Count ?? 0;

    public void RemoveResidentVisitorByTimeOut(Visitor v) => RemoveResidentVisitorByTimeOut(v.Info);

    /// <summary>The last rent goes to the lobby manager, or waits in the room. The caller sends the guest ashore.</summary>
    public void RemoveResidentVisitorByTimeOut(VisitorInfo guest)
    {
        // RoomId is the key, so the guest must still carry the room's id. If the room has no
        // entry, nothing is paid.
        if (!Record.ResidentVisitorDic.Remove(guest.RoomId))
            return;
        SaveData();
        if (Save.CurrentBuildingData(guest.RoomId) is not { IsGuestRoom: true } room || Assets.GetBuildingInfo(room.Id) is not { } row)
            return;
        if (Save.LobbyMgrListData.LobbyMgrDic.GetValueOrDefault(row.Floor) is { HadLobbyMgr: true } lobby)
        {
            room.ResidentRole = RoleType.None;
            room.ChargingTimer = 0;
            StoreRent(lobby, Rent(guest, row));
        }
        else
        {
            // Without a manager the timer is set to a full ChargingTime and ResidentRole is left
            // standing. The buff is refreshed first because the time is read from it.
            room.RefreshBuff();
            room.ChargingTimer = room.Buff.ChargingTime;
        }
        Save.SaveBuildingData(room, syncToBuilding: false);
        // The data was saved without syncing, so a room that is found on the ship gets its
        // progress, options and resident refreshed by hand.
        if (BuildingManager.I.GetBuilding(room.Id, false) is GuestRoom aboard)
        {
            aboard.SetInComeProgress();
            aboard.OptionView.Refresh();
            aboard.RefreshResident();
        }
    }

    public void RefreshSpecialVisitorInfos() => _specialVisitorInfos = Save.LoadAllVisitorInfos().FindAll(IsSpecial);

    public bool HadSpecialVisitor()
    {
        // Loads only while the list is empty; a filled one answers as it stands.
        if (_specialVisitorInfos.Count == 0)
            RefreshSpecialVisitorInfos();
        return _specialVisitorInfos.Count > 0;
    }

    /// <summary>Everybody with stars enough for the room: its resident, those who could move in, those who live elsewhere.</summary>
    public List<SolicitingVisitorInfo> GetResidentList(BuildingType roomType, int roomId)
    {
        RefreshSpecialVisitorInfos();
        VisitorInfo? resident = ResidentOf(roomId);
        // With -1 to beat, whoever could move into an empty room counts as Higher.
        int starsToBeat = resident == null ? -1 : Stars(resident);
        List<SolicitingVisitorInfo> cards = [];
        foreach (VisitorInfo guest in _specialVisitorInfos.Where(guest => Stars(guest) >= QueryRoomLowestVisitorLevel(roomType)))
        {
            SolicitingVisitorInfo card = Card(guest, CheckIn.Scheme.StayOf(guest, Config(guest.RoleType)) - guest.Duration);
            card.InUse = guest.Id == resident?.Id;
            card.IsResident = guest.IsResident && !CheckIn.Scheme.ResidentsLeave;
            card.IsLocked = LivesElsewhere(guest, roomId);
            // The sign shifts Same by one step: against a resident of 2 stars, a guest of 3 gives
            // Higher, one of 2 Same, one of 1 Lower. Locked cards stay at Same.
            card.ComparisonResult = ComparisonResult.Same + (card.IsLocked ? 0 : Math.Sign(card.Level - starsToBeat));
            cards.Add(card);
        }
        // False sorts before true, so the resident leads, then those free to move in, then those
        // who live elsewhere, each group with the most stars first.
        cards = [.. cards.OrderBy(card => (!card.InUse, card.IsLocked, -card.Level))];
        // A locked card in front means that there is neither a resident nor anybody free, so an
        // empty card with id -1 goes first. A list without cards gets none.
        if (cards is [{ IsLocked: true }, ..])
            cards.Insert(0, new SolicitingVisitorInfo(-1, RoleType.None));
        return cards;
    }

    /// <summary>Among the special passengers as they were last refreshed; so is <see cref="CanSetResidentVisitor"/>.</summary>
    public bool HadBetterResidentVisitor(int roomId, int curVId, int curVLevel) =>
        _specialVisitorInfos.Exists(guest => guest.Id != curVId && Stars(guest) > curVLevel && !LivesElsewhere(guest, roomId));

    public bool CanSetResidentVisitor(BuildingSaveData bData) =>
        _specialVisitorInfos.Exists(guest => Stars(guest) >= QueryRoomLowestVisitorLevel(bData.Type) && !LivesElsewhere(guest, bData.Id));

    /// <summary>Empty rooms first, then those that could do better.</summary>
    public List<ResidentRoomInfo> GetResidentRoomList()
    {
        RefreshSpecialVisitorInfos();
        return [.. GuestRooms().Select(Describe).OrderBy(Urgency)];

        // Empty rooms and settled ones go by id; between them, rooms that could do better start
        // with the resident of fewest stars.
        static (int, int) Urgency(ResidentRoomInfo row) =>
            !row.HadResident ? (0, row.BuildingData.Id)
            : row.IsBetter ? (1, row.Level)
            : (2, row.BuildingData.Id);
    }

    /// <summary>Lights the red dot of the residents' button if some room could earn more, and says whether it does.</summary>
    public bool CheckResidentListBtnTips(bool refreshSpecialInfos)
    {
        if (refreshSpecialInfos)
            RefreshSpecialVisitorInfos();
        bool show = GuestRooms().Any(CouldDoBetter);
        Get<MainUIExecutor>().RefreshResidentTips(show);
        return show;
    }

    public (bool Show, int VisitorId, RoleType Role) IsShowGuestRoomResidentHead(BuildingSaveData roomData)
    {
        (bool has, int id, VisitorInfo? resident) = IsRoomHadSetResidentVisitor(roomData.Id);
        // The scheme may name a face for a room without a resident; the head is then shown with id
        // -1.
        RoleType face = CheckIn.Scheme.FaceOf(roomData, resident);
        return (has || face != RoleType.None, id, face);
    }

    /// <summary>Residents and staying passengers. Those whose record is gone are forgotten.</summary>
    public int CaluStayVisitorCount()
    {
        // The keys are copied because ResidentOf may remove entries during the count.
        int count = Record.ResidentVisitorDic.Keys.ToArray().Count(roomId => ResidentOf(roomId) != null);
        foreach (List<int> ids in Record.StayVisitorDic.Values)
        {
            if (ids.RemoveAll(id => Save.CurrentVisitorInfo(id) == null) > 0)
                SaveData();
            count += ids.Count;
        }
        return count;
    }

    private VisitorInfo? ResidentOf(int roomId)
    {
        if (!Record.ResidentVisitorDic.TryGetValue(roomId, out int id))
            return null;
        if (Save.CurrentVisitorInfo(id) is { } resident)
            return resident;
        Record.ResidentVisitorDic.Remove(roomId);
        SaveData();
        return null;
    }

    /// <summary>
    /// An empty room yields 0 here, which matches no resident, since SetResidentVisitor only lets
    /// in ids above 0.
    /// </summary>
    private bool LivesElsewhere(VisitorInfo guest, int roomId) =>
        Record.ResidentVisitorDic.ContainsValue(guest.Id) && Record.ResidentVisitorDic.GetValueOrDefault(roomId) != guest.Id;

    /// <summary>
    /// An occupied room needs strictly more stars: a resident of 2 is outdone by a 3, not by
    /// another 2. An empty one needs only the room's minimum.
    /// </summary>
    private bool CouldDoBetter(BuildingSaveData room) =>
        ResidentOf(room.Id) is { } resident ? HadBetterResidentVisitor(room.Id, resident.Id, Stars(resident)) : CanSetResidentVisitor(room);

    /// <summary>
    /// Ids without building data drop out in OfType, and unfinished rooms after it.
    /// </summary>
    private IEnumerable<BuildingSaveData> GuestRooms() =>
        Save.GuestRoomIds().Select(Save.CurrentBuildingData).OfType<BuildingSaveData>().Where(room => room.CompleteBuild);

    private ResidentRoomInfo Describe(BuildingSaveData room)
    {
        BuildingConfig config = Assets.GetBuildingInfo(room.Id)!;
        var row = new ResidentRoomInfo(room, config.DisplayName) { IsBetter = CouldDoBetter(room) };
        if (ResidentOf(room.Id) is not { } resident)
            return row;
        // ChargingTime is read from the buff below, so it has to be brought up to date first.
        room.RefreshBuff();
        return row with
        {
            HadResident = true,
            Level = Stars(resident),
            RoleTexture = Assets.GetRoleCollectionConfig(resident.RoleType)?.RoleTexture ?? "",
            InCome = Rent(resident, config),
            InComeTime = room.Buff.ChargingTime,
        };
    }

    private BigNum Rent(VisitorInfo resident, BuildingConfig room) => BuildingManager.I.GetResidentInCome(Config(resident.RoleType), room);

    private void StoreRent(LobbyMgrSaveData lobby, BigNum rent)
    {
        // At the limit of stored payments nothing is added or saved. The limit goes by
        // StoreCoinCount, which grows by one per payment whatever its size.
        if (Get<LobbyManager>().IsStoreCoinCountMax(lobby))
            return;
        lobby.StorageCash += rent;
        lobby.StoreCoinCount++;
        Save.SaveLobbyMgrListData();
        Get<LobbyManager>().RefreshLobbyMgrView(lobby.FloorId);
    }

    private void MoveOut(VisitorInfo guest)
    {
        guest.IsResident = false;
        guest.IsStay = IsSpecial(guest);
        guest.RoomType = BuildingType.None;
        // Set before AddStayVisitor, which files the guest under the current RoomId; former
        // residents thus wait under NoBId.
        guest.RoomId = UICommon.NoBId;
        CheckIn.Scheme.MoveOut(guest);
        Save.SaveVisitorInfo(guest);
        AddStayVisitor(guest);
    }

    private void MoveIn(VisitorInfo guest, BuildingSaveData room)
    {
        // Has to come first: it finds the guest's stay list by the old RoomId, which is
        // overwritten below.
        RemoveStayVisitor(guest);
        guest.IsResident = true;
        guest.IsStay = false;
        guest.RoomType = room.Type;
        guest.RoomId = room.Id;
        CheckIn.Scheme.MoveIn(guest);
        Save.SaveVisitorInfo(guest);
        room.ResidentRole = guest.RoleType;
        Save.SaveBuildingData(room, syncToBuilding: true);
    }
}
