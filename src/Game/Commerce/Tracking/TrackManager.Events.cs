/*
 * Builds the reports about rooms, staff, missions, ports, accounts and clicks, and hands each to
 * TrackEvent as a key with named parameters. Private helpers such as Clicked, Mission and
 * ReportRoom fix the parameter names that a family of reports shares. Some methods also pass a
 * value to the milestone methods, whose tokens go out apart from the report. Running totals are
 * raised through Count, which saves them, or read from the saved game. TrackEvent leaves out null
 * parameters, so passing null is how a method omits one.
 */
namespace Marivos;

// One line for each thing that is worth telling.
public sealed partial class TrackManager
{
    /// <summary>
    /// These constants are parameter names inside the reports. Changing a value renames the
    /// parameter in all reports that use the constant.
    /// </summary>
    private const string Target = "target_key";
    private const string TargetId = "target_id";
    private const string Flags = "flags";
    private const string Levels = "levels";
    private const string ItemId = "item_id";
    private const string ButtonId = "button_id";

    /// <summary>
    /// An unlocking also counts as a levelling: BuildingLvUp sends a second report and raises the
    /// same counter. The first room ever unlocked therefore brings BuildingLvUpCount to 1 before
    /// any real upgrade.
    /// </summary>
    public void UnlockBuilding(Building building)
    {
        ReportRoom("counting", "unlock_build", building.Entrance, building.Data);
        AdjustTier(AdjustTokens.Rooms, building.Data.Id);
        BuildingLvUp(building.Entrance, building.Data);
    }

    public void BuildingLvUp(BuildingUpgradeEntrance entrance, BuildingSaveData bData)
    {
        ReportRoom("upgrade", "levels_up", entrance, bData);
        AdjustTier(AdjustTokens.SupplyUpgrades, (int)bData.Type);
        // Count raises and saves the total before the tiers are asked, so a tier of 10 is met by
        // the tenth call. Between tiers Of gives null, and AdjustOnce then does nothing.
        AdjustOnce(AdjustTokens.Upgrades.Of(Count(ref TrackSaveData.BuildingLvUpCount)));
    }

    /// <summary>
    /// None is sent as an empty string instead of the word "none". The parameter stays in the
    /// report, because only null is dropped.
    /// </summary>
    public static string GetBuildingUpgradeEntrance(BuildingUpgradeEntrance entrance) =>
        entrance == BuildingUpgradeEntrance.None ? "" : TrackKeys.Lower(entrance);

    public void UnlockBuild(string buildingID) => Clicked(buildingID, "unlock_build");

    public void EmployeeUnlockOrLvUp(PayType payType, EmployeeType eType, int eId, int level, bool isUnlock, bool isMaxLv)
    {
        TrackEvent("upgrade", (Target, isUnlock ? "unlock_employee" : "employee_lvup"), (TargetId, eId), (Levels, level));
        // The report above goes out for any staff change; this call decides which tokens belong to
        // it, and payType and eType matter only here.
        StaffMilestones(payType, eType, isUnlock, isMaxLv);
    }

    public void DIYItemUnlock(int bId, string customId, int diyOrder)
    {
        // Items of the foredeck are passed over here, though DIYElecteStyle makes no such
        // exception.
        if (bId != UICommon.ForedeckBId)
            TrackEvent("unlock", (Target, "unlock_diy"), (TargetId, bId), ("diy_name", customId), ("diy_id", diyOrder));
    }

    public void DIYElecteStyle(string Build, string customId, int diy_id) =>
        TrackEvent("counting", (Target, "change_diy"), (TargetId, Build), ("diy_name", customId), ("diy_id", diy_id));

    /// <summary>
    /// Has the same effect as IllustratedCollectEvent; the progress id takes the place of the entry
    /// id, so the two can't be told apart in a report.
    /// </summary>
    public void IllustratedCollectAllEvent(IllustratedType illustratedType, int nProgressId) =>
        IllustratedCollectEvent(illustratedType, nProgressId);

    public void IllustratedCollectEvent(IllustratedType illustratedType, int id) =>
        TrackEvent("unlock", (Target, "collection"), (Flags, TrackKeys.AlbumTab(illustratedType)), (TargetId, id));

    public void FirstClickInfo() => TrackEvent("unlock", (Target, "first_clickinfo"));

    public void SpecialEventOpen(int eId) => SpecialEvent(eId, "open");

    public void SpecialEventClose(int eId) => SpecialEvent(eId, "close");

    public void SpecialEventAD(int eId) => SpecialEvent(eId, "ad");

    public void SpecialEventManual(int eId) => SpecialEvent(eId, "manual");

    public void SpecialEventAuto(int eId) => SpecialEvent(eId, "auto");

    public void SpecialEventIncomplete(int eId) => SpecialEvent(eId, "incomplete");

    public void VisitorEventSelect(RoleType roleType, int eId, bool isRight)
    {
        // Asked at the moment of the choice, so a caller that unlocks the event id first will see
        // it reported as known.
        bool known = Get<RoleCollectionManager>().IsEventIdUnlocked(roleType, eId);
        TrackEvent("counting", (Target, "event"), (TargetId, eId), (Flags, isRight), ("is_allcollection", known));
    }

    public void PortEF(PortType id) => TrackEvent("counting", (Target, "goto_port"), (TargetId, $"{(int)id}"));

    public void PortUnlockEF(PortType id) => TrackEvent("counting", (Target, "unlock_port"), (TargetId, (int)id));

    /// <summary>
    /// The payType text becomes the button id, and the goods decide the flags. Goods other than oil
    /// and coins give null, so their report has a button id but no flags.
    /// </summary>
    public void NotEnough(GoodsType goodsType, string payType) =>
        Clicked(
            payType,
            goodsType switch
            {
                GoodsType.Oil => "stamina_pop",
                GoodsType.coin => "cash_pop",
                _ => null,
            }
        );

    public void Guide(TutMode mode)
    {
        // Modes without a word in TrackKeys give null and are skipped silently.
        if (TrackKeys.Guide(mode) is { } key)
            TrackEvent("guide", ("guide_evt_key", key));
    }

    public void MissionComplete(int mId)
    {
        Mission("mission_receive", mId);
        // The finished mission must be in CompleteIds before this method is called, or the count
        // is one short and a tier is told one mission late.
        int completed = Save.MissionSaveData.CompleteIds.Count;
        AdjustOnce(AdjustTokens.Missions.Of(completed));
        // At or above the total this is reached on each further call, but AdjustUserEvent
        // remembers the token in the saved game and lets it through once.
        if (completed >= Get<AssetsManager>().TotalMissionCount)
            AdjustUserEvent(AdjustTokens.AllMissions);
    }

    public void DailyMissionComplete(MissionConfig mConfig)
    {
        Mission("mission_daily", mConfig.Id);
        // The tier is the kind of mission, not a count. The token goes out again each time a
        // mission of a listed kind is completed.
        AdjustTier(AdjustTokens.DailyMissions, (int)mConfig.Type);
    }

    public void MissionAutoFinish(int mId) => Mission("mission_autofinish", mId);

    /// <summary>
    /// An id of -1 stands for no mission left and wins over the completed argument:
    /// MissionClose(-1, false) sends "allcompleted", while MissionClose(7, false) sends
    /// "uncompleted".
    /// </summary>
    public void MissionClose(int mId, bool completed) =>
        Mission(
            "mission_close",
            mId,
            mId == -1 ? "allcompleted"
                : completed ? "completed"
                : "uncompleted"
        );

    public void Pay_BtnShow(string ItemID) => TrackEvent("pay_btnshow", (ItemId, ItemID));

    public void Pay_Start(string ItemID) => TrackEvent("pay_start", (ItemId, ItemID));

    public void Pay_Cancel(string ItemID) => TrackEvent("pay_cancel", (ItemId, ItemID));

    public void RatePopUp() => TrackEvent("popup_window", ("popup_id", "rate"));

    public void RateClick() => Clicked("rate", null);

    /// <summary>
    /// A cancelled rating is sent with level 0, whatever level was passed in, so a level picked
    /// before cancelling doesn't reach the report.
    /// </summary>
    public void EvaluateOwn(bool isCancel, int level) =>
        TrackEvent("counting", (Target, "evaluate"), (TargetId, isCancel ? "cancel" : "evaluate"), (Levels, isCancel ? 0 : level));

    public void GoSocialmedia(string? id)
    {
        // Without an id there is no button to name, so null and empty send nothing.
        if (!string.IsNullOrEmpty(id))
            Clicked(id, "socialmedia");
    }

    /// <summary>
    /// The choice goes into the button id and "discord" into the flags: GoChatServer(true) sends
    /// button_id "cancel" with flags "discord".
    /// </summary>
    public void GoChatServer(bool isCancel) => Clicked(isCancel ? "cancel" : "evaluate", "discord");

    public void UseSkinClick(string target_id) => TrackEvent("button_click", (Flags, "use_skin"), (TargetId, target_id));

    public void Login(FirebaseAccount account, string targetId, string flags)
    {
        // The cancel case has to stand first, since it tests the flags and not the account. It
        // gives null, so a cancelled login carries no login_type at all. An account without a case
        // sends an empty one.
        string? kind = account switch
        {
            _ when flags == "cancel" => null,
            FirebaseAccount.Google => "GP",
            FirebaseAccount.Facebook => "FB",
            FirebaseAccount.Apple => "Apple",
            _ => "",
        };
        TrackEvent("login", (Target, "login"), (TargetId, targetId), ("login_type", kind), (Flags, flags));
    }

    /// <summary>
    /// Uploads, downloads and deletions share the key and target of a login. The target id tells
    /// them apart, and they carry no login_type.
    /// </summary>
    public void UploadData(string flags) => Account("upload", flags);

    public void DownloadData(string flags) => Account("download", flags);

    public void DeleteData(string flags) => Account("delete", flags);

    public void UploadDataBtnClick() => Account("upload_button", null);

    public void DownloadDataBtnClick() => Account("download_button", null);

    public void ClickSurvey() => TrackEvent("survey", (Target, "click_survey"));

    /// <summary>
    /// The answers go out as one string in target_id; they are not taken apart into parameters.
    /// </summary>
    public void SubmitSurvey(string jsonResult) => TrackEvent("survey", (Target, "submit_survey"), (TargetId, jsonResult));

    /// <summary>
    /// True reports the doubled take as "ad_offline", false the plain one as "offline".
    /// </summary>
    public void HangUpOwn(bool oneOrDouble) =>
        TrackEvent("counting", (Target, "offline_get"), (TargetId, oneOrDouble ? "ad_offline" : "offline"));

    public void HangUpLevel(int level) => TrackEvent("counting", (Target, "offline_up"), (Levels, level));

    public void CountingCount(string target_key) => TrackEvent("counting", (Target, target_key));

    public void CountingLaunch(string key) => CountingCount(key);

    public void ReportClickCount() => CountingCount("report");

    /// <summary>
    /// The level is read when the report is built, so the room's data must hold the new level
    /// before the caller gets here.
    /// </summary>
    private void ReportRoom(string key, string what, BuildingUpgradeEntrance entrance, BuildingSaveData room) =>
        TrackEvent(key, (Target, what), (TargetId, room.Id), (Levels, room.Level), (Flags, GetBuildingUpgradeEntrance(entrance)));

    private void Clicked(string button, string? flags) => TrackEvent("button_click", (ButtonId, button), (Flags, flags));

    private void SpecialEvent(int id, string flags) => TrackEvent("unlock", (Target, "special_event"), (TargetId, id), (Flags, flags));

    private void Account(string action, string? flags) => TrackEvent("login", (Target, "login"), (TargetId, action), (Flags, flags));

    /// <summary>
    /// Callers without flags leave them null, and the report then has only the target and the
    /// mission id.
    /// </summary>
    private void Mission(string what, int id, string? flags = null) =>
        TrackEvent("mission", (Target, what), ("mission_id", id), (Flags, flags));
}
