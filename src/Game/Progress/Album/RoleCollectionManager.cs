/*
 * Builds the guest book and keeps its pages in step with the save data. The list of met roles
 * decides whether a page is unlocked, and a record for each role holds its red mark and its event
 * ids. Pages carry copies of both, made at the first access, so a change must reach the saved
 * record and the page alike. A new guest has to be in the met list before NewRoleCollection is
 * called, which marks and saves the record, refreshes the page and reports the meeting.
 */
namespace Marivos;

public sealed class RoleCollectionDetail : CollectionDetail
{
    /// <summary>
    /// Hides the base int Id, which MakePage leaves at 0. Number finds the right one for code that
    /// knows just the base type.
    /// </summary>
    public new RoleType Id { get; init; }

    /// <summary>The name of the port where this guest comes aboard.</summary>
    public required string PortInfoKey { get; init; }
}

/// <summary>The guest book: a page for every special passenger, marked from the first meeting until its reward is taken.</summary>
public sealed class RoleCollectionManager : AbstractExecutor
{
    public List<RoleCollectionDetail> RoleCollectionDetails => RoleSortList();
    public int UnlockNum => Met.Count;

    private MarivosSaveModel Save => field ??= Get<MarivosSaveModel>();
    private AssetsManager Assets => field ??= Get<AssetsManager>();
    private List<RoleType> Met => Save.SolicitingSaveData.UnlockRoleTypes;
    private Dictionary<RoleType, RoleCollectionSaveData> Records => Save.RoleCollectionListSaveData.RoleDataDic;
    private List<RoleCollectionDetail> Pages => field ??= MakePages();

    /// <summary>The role is among those met already.</summary>
    public void NewRoleCollection(RoleType roleType)
    {
        // The mark goes into the record first, because OnUnLockedNewRole copies it from there to
        // the page.
        Records.GetOrAdd(roleType).RedMark = true;
        SaveData();
        OnUnLockedNewRole(roleType);
        Get<TrackManager>().IllustratedCollectEvent(IllustratedType.Person, (int)roleType);
    }

    public void OnUnLockedNewRole(RoleType tempType)
    {
        if (Find(tempType) is not { } page)
            return;
        // Read from the met list, not simply set to true: a role that was not added there
        // beforehand stays locked in the book.
        page.IsUnlocked = IsRoleUnlocked(tempType);
        // The plain indexer suffices, since MakePage adds a record for each page it makes.
        page.RedMark = Records[tempType].RedMark;
        Get<CollectIllustratedManager>().RefreshEntranceTip();
        Get<IllustratedPanelUIExecutor>().UnLockEvent(IllustratedType.Person, (int)tempType);
    }

    public bool IsRoleUnlocked(RoleType tempType) => Met.Contains(tempType);

    /// <summary>
    /// Logs an error and returns null for a role without a page. Find does the same search
    /// silently.
    /// </summary>
    public RoleCollectionDetail? GetRoleDetailById(RoleType temType)
    {
        RoleCollectionDetail? page = Find(temType);
        if (page == null)
            Log.Error($"GetRoleDetailById Error Type{temType}");
        return page;
    }

    public bool GetIsHasRedMarkById(RoleType temType) => GetRoleDetailById(temType)?.RedMark ?? false;

    /// <summary>The mark stays as long as the guest's reward waits.</summary>
    public void ClearRedMarkById(RoleType roleType)
    {
        if (!GetIsHasRedMarkById(roleType) || Save.RoleCollectedRewardSaveData.GetIsCollectedReward(roleType))
            return;
        RoleCollectionSaveData record = Records[roleType];
        record.NotReadEIds.Clear();
        record.RedMark = false;
        // The page has its own copy of the mark, so it is cleared along with the record. Find
        // can't return null here, as the check above passes only roles that have a page.
        Find(roleType)!.RedMark = false;
        SaveData();
    }

    /// <summary>
    /// A role without a record yet counts as having no unlocked events.
    /// </summary>
    public bool IsEventIdUnlocked(RoleType roleType, int eId) => Records.GetValueOrDefault(roleType)?.UnlockEIds.Contains(eId) ?? false;

    /// <summary>Those met first, and among them those with the most stars.</summary>
    public List<RoleCollectionDetail> RoleSortList()
    {
        // Swapping a and b turns the order round for the first two values: unlocked before locked,
        // then more stars first, while equal pages go by rising id. An unlocked page with 1 star
        // thus stands before a locked one with 3. The kept list itself is sorted and handed out,
        // so callers share it and must not change it.
        Pages.Sort((a, b) => (b.IsUnlocked, b.StarNum, a.Id).CompareTo((a.IsUnlocked, a.StarNum, b.Id)));
        return Pages;
    }

    public void SaveData() => Save.SaveRoleCollectionData();

    /// <summary>Early versions did not count the guests who were given to the player, and told of fewer than the guest book shows.</summary>
    public void HandleOldUserData()
    {
        int met = Met.Count(role => Assets.GetRoleLevel(role) == RoleDraw.MostStars);
        // With 5 such guests met and 3 counted, 2 are passed on; with 9 counted, the minimum is 5
        // and 0 is passed on. The difference is therefore not negative, and the minimum, being no
        // more than met, fits an int.
        int counted = (int)Math.Min(Save.StatisticalSaveData.Recruitment3StarVisitor, (ulong)met);
        Save.StatisticalRecruitment3StarVisitor(met - counted);
    }

    /// <summary>For developers: meets the next guest.</summary>
    public void TestAddRole()
    {
        if (RoleCollectionDetails.Find(page => !IsRoleUnlocked(page.Id)) is not { } next)
            return;
        // Must precede NewRoleCollection, which reads the met list to unlock the page.
        Met.Add(next.Id);
        Save.SaveSolicitingData();
        NewRoleCollection(next.Id);
    }

    private RoleCollectionDetail? Find(RoleType role) => Pages.Find(page => page.Id == role);

    private List<RoleCollectionDetail> MakePages()
    {
        // Each listed role needs a configuration row, as MakePage reads it without a null check.
        List<RoleCollectionDetail> pages =
        [
            .. Assets.GetRoleCollectionList().Select(role => MakePage(Assets.GetRoleCollectionConfig(role)!)),
        ];
        // MakePage may have added records for roles new to the save, so they are stored once,
        // after the last page.
        SaveData();
        return pages;
    }

    private RoleCollectionDetail MakePage(RoleCollectionConfig row)
    {
        Save.RoleCollectedRewardSaveData.AddUnlockRole(row.Id, row.Reward);
        return new RoleCollectionDetail
        {
            Id = row.Id,
            NameKey = row.NameKey,
            Texture = row.RoleTexture,
            Icon = row.RoleIcon,
            DesKey = row.DesKey,
            StarNum = row.Level,
            PortInfoKey = Assets.GetPortName(row.Port)!,
            CoinReward = row.Reward,
            IsUnlocked = IsRoleUnlocked(row.Id),
            RedMark = Records.GetOrAdd(row.Id).RedMark,
        };
    }
}
