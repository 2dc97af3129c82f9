namespace Marivos;

// Hiring and training, and the two rewards for a room that runs by itself.
public partial class Building
{
    /// <summary>By the employee's id: the post, and where the button for hiring hangs.</summary>
    public Dictionary<int, BITrigger> EmployeeTriggerDic { get; } = [];
    public Dictionary<int, BITrigger> EmployeeUnlockTriggerDic { get; } = [];

    /// <summary>Those who are at work.</summary>
    public Dictionary<int, Employee> UnlockEmployeeDic { get; } = [];

    /// <summary>What the staff adds to every bill.</summary>
    public int EmployeeRevenue { get; private set; }

    /// <summary>What an ordinary guest pays for a visit.</summary>
    public int EarningPerVisit => Data.Buff.Earning.Plus(EmployeeRevenue);

    /// <summary>None for a room without staff.</summary>
    public BuildingEmployeeSaveData? BuildingEmployeeSaveData { get; private set; }

    private IEnumerable<EmployeeSaveData> Hired => BuildingEmployeeSaveData?.EmployeeDatas.Values.AsEnumerable() ?? [];

    public Employee GetEmployee(int id) => EmployeeTriggerDic[id].Employee!;

    public bool isContainEmployee(int id) => EmployeeTriggerDic.ContainsKey(id);

    public virtual Dictionary<int, BITrigger> GetEmployUnlockTriggerDic() => EmployeeUnlockTriggerDic;

    public void InitEmployee()
    {
        if (EmployeeConfig == null)
            return;
        foreach (BITrigger trigger in All<BITrigger>().Where(trigger => IsOnPayroll(trigger.EmployeeID)))
            if (trigger.BIType == BuildingItemType.EmployeeUnlock)
                EmployeeUnlockTriggerDic[trigger.EmployeeID] = trigger;
            else if (trigger.Employee != null)
                EmployeeTriggerDic[trigger.EmployeeID] = trigger;
        BuildingEmployeeSaveData = SaveModel.LoadBuildingEmployeeData(bId);
        // A stranger in the record would keep the room from ever counting as fully staffed.
        foreach (int stranger in BuildingEmployeeSaveData?.EmployeeDatas.Keys.Where(id => !IsOnPayroll(id)).ToList() ?? [])
            BuildingEmployeeSaveData!.EmployeeDatas.Remove(stranger);
        foreach (EmployeeSaveData eData in Hired)
            eData.Lv = Math.Clamp(eData.Lv, 1, TrainingOf(eData.EId).MaxLv);
        UnlockDefaultEmployee();
        ActivateEmployees();
    }

    /// <summary>Enters those who come with the room into its record.</summary>
    public void UnlockDefaultEmployee()
    {
        if (EmployeeConfig == null)
            return;
        BuildingEmployeeSaveData ??= new BuildingEmployeeSaveData(bId);
        foreach (EmployeeInfo row in EmployeeConfig.Employees.Where(row => !row.Recruit))
            UnlockNewEmployee(PayType.None, row.EId, true);
        SaveEmployeeData();
    }

    public void ActivateEmployees()
    {
        foreach (EmployeeSaveData eData in Hired)
            ActivateEmployee(eData);
        AllEmployeeMaxLv(false);
    }

    public void ActivateEmployee(EmployeeSaveData eData)
    {
        if (!EmployeeTriggerDic.TryGetValue(eData.EId, out BITrigger? post))
            return;
        Employee employee = post.Employee!;
        employee.Trigger = post;
        employee.Init(eData, new PersonData(Data.Type, Data.Id, post.EmployeeMark), buildingContainer);
        TakePost(post, eData.EmployeeType);
        SubActivateEmployee(eData, employee);
        SetCollectCoinViewCapacity(employee);
        if (UnlockEmployeeDic.TryAdd(eData.EId, employee))
            CaluEmployeeRevenue();
        if (post.Relates.Count == 0)
            return;
        SetRelatesLocked(post, false);
        HandleTriggersByLevel();
    }

    /// <summary>The caller has taken the price.</summary>
    /// <param name="isDefault">Only entered into the record: they begin to work with all others.</param>
    public void UnlockNewEmployee(PayType payType, int employeeId, bool isDefault)
    {
        if (BuildingEmployeeSaveData is not { } staff || staff.IsUnlock(employeeId))
            return;
        EmployeeSaveData eData = staff.EmployeeDatas[employeeId] = new(TrainingOf(employeeId).EType, employeeId);
        if (eData.EmployeeType == EmployeeType.Cashier)
        {
            Data.StoreCoinCount = 0;
            SaveData();
        }
        if (!isDefault)
        {
            if (_employeeUnlockViews.Remove(employeeId, out EmployeeUnlockView? view))
                BuildingManager.I.PushEmployeeUnlockView(view);
            ActivateEmployee(eData);
            SaveEmployeeData();
            if (Ship.CurDiyMode != DIYMode.None)
                RefreshEmployeeUpgradeBtns();
            MissionManager.NotifiRefreshUI();
            TrackManager.EmployeeUnlockOrLvUp(payType, eData.EmployeeType, employeeId, 1, true, false);
        }
        IsFullStaff(true);
    }

    public void EmployeeUpgrade(PayType payType, int employeeId)
    {
        if (BuildingEmployeeSaveData?.GetEmployeeData(employeeId) is not { } eData || IsEmployeeMaxLv(eData))
            return;
        eData.Lv++;
        SaveEmployeeData();
        MissionManager.NotifiRefreshUI();
        RefreshEmployee(eData);
        TrackManager.EmployeeUnlockOrLvUp(payType, eData.EmployeeType, employeeId, eData.Lv, false, IsEmployeeMaxLv(eData));
        AllEmployeeMaxLv(true);
    }

    public void EmployeeUpgradeToMax()
    {
        foreach (EmployeeSaveData eData in Hired.Where(eData => !IsEmployeeMaxLv(eData)))
        {
            eData.Lv = TrainingOf(eData.EId).MaxLv;
            RefreshEmployee(eData);
        }
        SaveEmployeeData();
        MissionManager.NotifiRefreshUI();
    }

    public bool IsEmployeeMaxLv(EmployeeSaveData eData) => eData.Lv >= TrainingOf(eData.EId).MaxLv;

    public void CaluEmployeeRevenue() => EmployeeRevenue = UnlockEmployeeDic.Values.Sum(employee => employee.BuildingRevenue);

    public void SaveEmployeeData()
    {
        if (BuildingEmployeeSaveData != null)
            SaveModel.SaveBuildingEmployeeData(BuildingEmployeeSaveData);
    }

    /// <summary>Whatever they were doing, they stand idle at their post again.</summary>
    public void ResetEmployee(BITrigger trigger)
    {
        if (!UnlockEmployeeDic.TryGetValue(trigger.EmployeeID, out Employee? employee))
            return;
        employee.ResetStatus();
        employee.Data.Status = PersonStatus.Idle;
        employee.CancelFsmDelay();
        employee.CompleteAllTask();
        employee.HideProgress(false);
        Get<DeckJPSUtility>().Leave(employee, bId);
        TakePost(trigger, TrainingOf(trigger.EmployeeID).EType);
        employee.SwitchIdleState();
    }

    public void ShowEmployeeWorkProgressCon(bool show)
    {
        foreach (Employee employee in UnlockEmployeeDic.Values)
        {
            employee.ShowProgressCon(show);
            employee.WorkProgressView.progressView.Alpha = show ? 1 : 0; // or it would shine among the building mode's own pins
        }
    }

    /// <summary>The first yes earns the first reward. The rooms of the hold have no rewards.</summary>
    public bool IsFullStaff(bool ShowRewardPanel)
    {
        if (
            BuildingEmployeeSaveData is not { } staff
            || BuildingManager.LH_BuildingId.Contains(bId)
            || staff.EmployeeDatas.Count != EmployeeConfig?.Employees.Count
        )
            return false;
        if (staff.unLockReward == UnLockAutomatedReward.None)
        {
            staff.unLockReward = UnLockAutomatedReward.Receive;
            AnnounceReward(ShowRewardPanel);
        }
        return true;
    }

    public void AllEmployeeMaxLv(bool ShowRewardPanel)
    {
        if (!IsFullStaff(false) || BuildingEmployeeSaveData!.maxLvReward != MaxLvAutomatedReward.None || !Hired.All(IsEmployeeMaxLv))
            return;
        BuildingEmployeeSaveData.maxLvReward = MaxLvAutomatedReward.Receive;
        AnnounceReward(ShowRewardPanel);
    }

    /// <summary>A reward waits to be taken.</summary>
    public bool AutomateState() =>
        BuildingEmployeeSaveData is { unLockReward: UnLockAutomatedReward.Receive } or { maxLvReward: MaxLvAutomatedReward.Receive };

    /// <summary>All posts are filled, and the reward for that was taken: from now on the levels count.</summary>
    public bool IsInTraining() => IsFullStaff(false) && BuildingEmployeeSaveData?.unLockReward == UnLockAutomatedReward.Received;

    /// <summary>The way to the next reward, from 0 to 1: posts filled, and once that one is taken, levels gained.</summary>
    public float AutomateProgree()
    {
        if (BuildingEmployeeSaveData is not { } staff)
            return 0;
        return IsInTraining()
            ? (float)Hired.Sum(eData => eData.Lv) / Hired.Sum(eData => TrainingOf(eData.EId).MaxLv)
            : (float)staff.EmployeeDatas.Count / EmployeeConfig!.Employees.Count;
    }

    /// <summary>The first reward was taken.</summary>
    public void LockEmployeeSaveData()
    {
        BuildingEmployeeSaveData?.unLockReward = UnLockAutomatedReward.Received;
        OnRewardTaken();
    }

    /// <summary>The second reward was taken.</summary>
    public void AllEmployeeMaxLvSaveData()
    {
        BuildingEmployeeSaveData?.maxLvReward = MaxLvAutomatedReward.Received;
        OnRewardTaken();
    }

    /// <summary>Here a kind hands a new employee to its director.</summary>
    protected virtual void SubActivateEmployee(EmployeeSaveData eData, Employee employee) { }

    private bool IsOnPayroll(int employeeId) => employeeId != 0 && EmployeeConfig!.Employees.Any(row => row.EId == employeeId);

    private EmployeeUpgradeConfig TrainingOf(int employeeId) => AssetsManager.GetEmployeeUpgradeConfig(employeeId)!;

    private void TakePost(BITrigger post, EmployeeType type)
    {
        Employee employee = post.Employee!;
        if (UICommon.PathfindEmployeeTypes.Contains(type))
            employee.Join(bId);
        (post.ExtraObjs is [var station, ..] ? station : buildingContainer).Add(employee);
        employee.Place = post.EmployeeOriLocPos;
        employee.Active = true;
        employee.WorldZ = WorldZ + TriggerLocPosZ(employee);
        employee.StandAtHeight(Plan.HeightOf(post.Marker!));
        employee.PlayOriAnim();
    }

    private void RefreshEmployee(EmployeeSaveData eData)
    {
        if (!UnlockEmployeeDic.TryGetValue(eData.EId, out Employee? employee))
            return;
        employee.SetEmployeeSaveData(eData);
        SetCollectCoinViewCapacity(employee);
        CaluEmployeeRevenue();
    }

    private void AnnounceReward(bool showPanel)
    {
        if (showPanel)
            Get<EmployeeAutomationExecutor>().Show(this, true);
        SaveEmployeeData();
    }

    private void OnRewardTaken()
    {
        Get<DiyUIExecutor>().RefreshAutomation();
        SaveEmployeeData();
    }
}
