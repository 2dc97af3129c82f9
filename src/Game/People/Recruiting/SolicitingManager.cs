/*
 * Draws the recruits for a voyage, lets the player redraw the ordinary ones, and turns recruits
 * and passengers aboard into cards. GetSolicitList starts a round by refilling Record,
 * RefreshSolicitListAgain changes those recruits in place, GetNewSolicitingDisplay tops them up
 * and sums up who will sail, and SaveNewRoleType ends the round by clearing Record. Roles come
 * from GetNewSolicitTypes, which prepares the candidates for RoleDraw. The two displays are
 * reused: a later call alters the object that an earlier one returned, and the redraw relies on
 * the vacancies that GetSolicitList left in _newDisplay.
 */
namespace Marivos;

/// <summary>Finds the passengers of the next voyage. The list is saved as it is drawn, so a restart draws no better one.</summary>
public sealed partial class SolicitingManager : AbstractExecutor
{
    private const int VacanciesShown = 2;

    /// <summary>Once met, these wait in every port.</summary>
    private static readonly RoleType[] Regulars = [RoleType.Sorceress, RoleType.jackalope, RoleType.GothGirl, RoleType.Ghostbride];

    private static readonly VisitorConfig Stranger = new();

    private readonly SolicitingDisplay _newDisplay = new();
    private readonly SolicitingDisplay _confirmDisplay = new();
    /// <summary>
    /// Draws made so far from each pool. It is held in memory only, and draws for the guide don't
    /// count.
    /// </summary>
    private readonly Dictionary<RecruitPoolID, int> _poolTimeDic = [];

    private MarivosSaveModel Save => field ??= Get<MarivosSaveModel>();
    private AssetsManager Assets => field ??= Get<AssetsManager>();
    private SolicitingSaveData Record => Save.SolicitingSaveData;

    public bool CanRefreshSolicitListAgain() => Record.ConfirmInfos.Exists(recruit => !IsSpecial(recruit));

    public bool IsSolicitComplete() => Record.ConfirmInfos.Count > 0;

    public bool IsRoleUnlocked(RoleType role) => Record.UnlockRoleTypes.Contains(role);

    public void SaveData() => Save.SaveSolicitingData();

    /// <summary>Draws somebody for each free place.</summary>
    public SolicitingDisplay GetSolicitList()
    {
        // The ports decide who can be drawn, so the destination must be set before
        // GetNewSolicitTypes reads it.
        Get<SailingManager>().SetRandomEndPort();
        Record.Clear();
        Record.RoomInfos.AddRange(MarivosManager.I.GetSolicitingRoomInfos(true));
        if (Record.RoomInfos.Count > 0)
        {
            List<RoleType> roles = GetNewSolicitTypes(RecruitPoolID.Normal, Record.RoomInfos.Count, solicitAgain: false);
            // Regulars and promised shares can make more roles than places. Zip stops at the
            // shorter list, so with 4 places and 5 roles the fifth is dropped; the sorting has put
            // the least wanted last.
            Record.ConfirmInfos.AddRange(roles.Zip(Record.RoomInfos, (role, place) => Recruit(role, place.BType, place.BId)));
        }
        ShowRecruits(_newDisplay);
        SaveData();
        // FillVacancies needs both the cards from ShowRecruits and these counts, so it runs last.
        CountVacancies();
        FillVacancies(refreshAgain: false);
        return _newDisplay;
    }

    /// <summary>Draws the ordinary recruits again; the special ones stay.</summary>
    public SolicitingDisplay RefreshSolicitListAgain(RecruitPoolID poolID)
    {
        List<VisitorInfo> ordinary = Record.ConfirmInfos.FindAll(recruit => !IsSpecial(recruit));
        if (ordinary.Count == 0)
            return _newDisplay;
        // The recruits are changed in place, so Record keeps the same objects. Surplus roles fall
        // away here too; this list is unsorted, with the regulars at its front.
        foreach ((VisitorInfo recruit, RoleType role) in ordinary.Zip(GetNewSolicitTypes(poolID, ordinary.Count, solicitAgain: true)))
            recruit.Replace(role, Config(role).SkName, Config(role).IsSpecial, Config(role).Duration);
        Record.ConfirmInfos = [.. Record.ConfirmInfos.OrderByDescending(recruit => (Stars(recruit), recruit.SolicitTime))];
        ShowRecruits(_newDisplay);
        SaveData();
        // Vacancies are not counted anew: those taken by the special recruits of earlier draws
        // must stay taken.
        FillVacancies(refreshAgain: true);
        return _newDisplay;
    }

    /// <summary>Recruits and those who stay aboard. Places that were built since the draw are filled with ordinary passengers.</summary>
    public SolicitingDisplay GetNewSolicitingDisplay()
    {
        // Counting also forgets passengers whose record is gone, which CardsOfThoseAboard depends
        // on further down.
        int staying = CaluStayVisitorCount();
        int total = MarivosManager.I.GetTotalCapacity();
        if (IsSolicitComplete())
            TopUp(total - staying - Record.ConfirmInfos.Count);
        ShowRecruits(_confirmDisplay);
        _confirmDisplay.StayInfos.AddRange(CardsOfThoseAboard().OrderByDescending(card => card.Level));
        // The order of the cases matters: nobody at all is Empty whatever the capacity, and Full
        // looks at the staying passengers alone. With 3 staying and 7 recruits for 10 places the
        // answer is SolicitedNotFull.
        _confirmDisplay.DisplayType = (IsSolicitComplete(), staying) switch
        {
            (false, 0) => SolicitingDisplayType.Empty,
            _ when staying >= total => SolicitingDisplayType.Full,
            (true, _) => SolicitingDisplayType.SolicitedNotFull,
            _ => SolicitingDisplayType.NotFull,
        };
        _confirmDisplay.CurVisitorNum = Record.ConfirmInfos.Count + staying;
        _confirmDisplay.TotalVisitorNum = total;
        return _confirmDisplay;
    }

    public void SaveNewRoleType(IEnumerable<Visitor> newVisitorsList) => SaveNewRoleType(newVisitorsList.Select(visitor => visitor.Info));

    /// <summary>The recruits have become passengers.</summary>
    public void SaveNewRoleType(IEnumerable<VisitorInfo> newcomers)
    {
        // Only a role that was not yet in the list is reported to the collection, so a second
        // newcomer of the same kind changes nothing.
        foreach (VisitorInfo newcomer in newcomers.Where(IsSpecial))
            if (Record.UnlockRoleTypes.AddOnce(newcomer.RoleType))
            {
                Get<RoleCollectionManager>().NewRoleCollection(newcomer.RoleType);
            }
        Save.VisitorEventSaveData.RoleTypes = [.. Save.LoadAllVisitorInfos().Select(guest => guest.RoleType).Distinct()];
        Save.SaveVisitorEventData();
        Record.Clear();
        SaveData();
    }

    /// <summary>Each draw from a pool makes its next one better, until the game is closed.</summary>
    public List<RoleType> GetNewSolicitTypes(RecruitPoolID poolID, int capacity, bool solicitAgain)
    {
        if (!Save.TutorialData.Recruit)
            return DrawForTheGuide(capacity, solicitAgain);
        List<RoleType> ashore = Assets.GetRoleTypesInPortBySoliciting(Save.SailingSaveData.StartPort, Save.SailingSaveData.EndPort);
        // The index is the number of stars, as RoleDraw expects. These are fresh lists, because
        // RoleDraw shuffles them and the shared NormalRoleTypes must keep its order.
        List<List<RoleType>> byStars =
        [
            [.. Assets.NormalRoleTypes],
        ];
        for (int stars = 1; stars <= RoleDraw.MostStars; stars++)
            byStars.Add(ashore.FindAll(role => Assets.GetRoleLevel(role) == stars));

        // A regular whom an earlier draw has put on the list must not come a second time.
        IEnumerable<VisitorInfo> present = Save.LoadAllVisitorInfos().Concat(solicitAgain ? Record.ConfirmInfos : []);
        // Regulars are put in before the draw and use up places: 2 of them among 6 leave at most 4
        // to shares and luck.
        List<RoleType> roles = [.. Regulars.Where(IsRoleUnlocked).Except(present.Select(guest => guest.RoleType))];
        // The count before this draw picks the step: the first draw asks for step 0, the second
        // for step 1.
        int times = _poolTimeDic.GetValueOrDefault(poolID);
        _poolTimeDic[poolID] = times + 1;
        new RoleDraw(Assets.GetRecruitConfigUpgrade(poolID, times) ?? new(), capacity, byStars).Fill(roles);
        return solicitAgain ? roles : [.. roles.OrderBy(NewestAndBestFirst)];
    }

    /// <summary>
    /// A 2-star role not met yet gives (0, -2) and goes before a known 3-star one with (1, -3).
    /// Roles without a collection entry come last.
    /// </summary>
    private (int, int) NewestAndBestFirst(RoleType role) =>
        (
            Assets.GetRoleCollectionConfig(role) == null ? 2
            : IsRoleUnlocked(role) ? 1
            : 0,
            -Assets.GetRoleLevel(role)
        );

    /// <summary>Nobody special at first, so that the redraw which the guide shows is sure to be worth it.</summary>
    private List<RoleType> DrawForTheGuide(int capacity, bool solicitAgain)
    {
        // The redraw holds these two even if the capacity is 1; the caller's Zip then drops the
        // second.
        List<RoleType> roles = solicitAgain ? [RoleType.Xiaotou, RoleType.Model] : [];
        while (roles.Count < capacity)
            roles.Add(Get<RandomSource>().Pick(Assets.NormalRoleTypes));
        return roles;
    }

    /// <summary>
    /// Zero or a negative number adds and saves nothing. Those added have no room yet.
    /// </summary>
    private void TopUp(int free)
    {
        for (int i = 0, index = -1; i < free; i++)
        {
            index = Utils.RandomNum(index, Assets.NormalRoleTypes.Count, 0);
            Record.ConfirmInfos.Add(Recruit(Assets.NormalRoleTypes[index], BuildingType.None, UICommon.NoBId));
        }
        if (free > 0)
            SaveData();
    }

    private void ShowRecruits(SolicitingDisplay display)
    {
        display.Clear();
        foreach (VisitorInfo recruit in Record.ConfirmInfos)
        {
            // A special recruit gets a card of its own, while an ordinary one joins the card of
            // its kind, which keeps the mark of the first recruit on it.
            if (!IsSpecial(recruit) && display.Infos.Find(card => card.Id == recruit.RoleType) is { } shared)
                shared.VisitorInfos.Add(recruit);
            else
            {
                SolicitingVisitorInfo card = Card(recruit, Config(recruit.RoleType).Duration);
                card.RedMark = card.IsSpecial && !IsRoleUnlocked(card.Id);
                card.ReplaceMark = recruit.ReplaceMark;
                display.Infos.Add(card);
            }
            // The mark lives for one showing: the card has its copy, and the next display starts
            // without it.
            recruit.ReplaceMark = false;
        }
    }

    private IEnumerable<SolicitingVisitorInfo> CardsOfThoseAboard()
    {
        foreach (int id in Record.ResidentVisitorDic.Values.Concat(Record.StayVisitorDic.Values.SelectMany(ids => ids)))
        {
            // Relies on CaluStayVisitorCount having just removed the ids without a record.
            VisitorInfo guest = Save.CurrentVisitorInfo(id)!;
            bool resides = Record.ResidentVisitorDic.ContainsValue(id);
            // What remains is the role's time less the guest's: 600 against 200 shows 400 for a
            // staying passenger. A resident's 600 is first multiplied by the factor.
            SolicitingVisitorInfo card = Card(
                guest,
                Config(guest.RoleType).Duration * (resides ? CheckIn.ResidentStayFactor : 1) - guest.Duration
            );
            card.IsLocked = true;
            card.IsResident = resides;
            card.IsStay = !resides;
            yield return card;
        }
    }

    /// <summary>The best kinds of room that have one free.</summary>
    private void CountVacancies()
    {
        // Two suites with one resident give capacity 2 and CurNum 1, so they are listed. If all
        // three levels have a vacancy, Level1 is left out.
        _newDisplay.VacantRoomInfos.Clear();
        _newDisplay.VacantRoomInfos.AddRange(
            GuestRooms()
                .GroupBy(room => (GuestRoomLevel)QueryRoomLowestVisitorLevel(room.Type))
                .Select(rooms => new VacantRoomInfo(rooms.Key, rooms.Count()) { CurNum = rooms.Count(room => ResidentOf(room.Id) != null) })
                .Where(vacancy => !vacancy.IsFull)
                .OrderByDescending(vacancy => vacancy.Level)
                .Take(VacanciesShown)
        );
    }

    private void FillVacancies(bool refreshAgain)
    {
        // The first draw takes vacancies without showing it; after a redraw only cards marked as
        // new take one, and they show its level. As the list runs from the best level down, a
        // 3-star recruit gets a suite before a lesser room.
        foreach (SolicitingVisitorInfo card in _newDisplay.Infos.Where(card => card.IsSpecial && (!refreshAgain || card.ReplaceMark)))
            if (_newDisplay.VacantRoomInfos.Find(vacancy => !vacancy.IsFull && (int)vacancy.Level <= card.Level) is { } taken)
            {
                taken.CurNum++;
                card.FillRoomLevel = refreshAgain ? taken.Level : GuestRoomLevel.None;
            }
    }

    /// <summary>
    /// Id 0 marks somebody who is not a passenger yet.
    /// </summary>
    private VisitorInfo Recruit(RoleType role, BuildingType roomType, int roomId) =>
        new(0, role, roomType, roomId, Config(role).SkName, Config(role).IsSpecial, Config(role).Duration);

    private SolicitingVisitorInfo Card(VisitorInfo guest, int stay)
    {
        VisitorConfig role = Config(guest.RoleType);
        return new SolicitingVisitorInfo(guest.Id, guest.RoleType)
        {
            IsSpecial = role.IsSpecial,
            RoleIcon = role.RoleIcon,
            AdditionalBenefits = role.AdditionalBenefits,
            Level = Stars(guest),
            Duration = stay,
            VisitorInfos = { guest },
        };
    }

    /// <summary>
    /// A role without a config gets the shared Stranger, so callers need no null check; it must not
    /// be modified.
    /// </summary>
    private VisitorConfig Config(RoleType role) => Assets.GetVisitorConfig(role) ?? Stranger;

    private bool IsSpecial(VisitorInfo guest) => Config(guest.RoleType).IsSpecial;

    private int Stars(VisitorInfo guest) => Assets.GetRoleLevel(guest.RoleType);
}
