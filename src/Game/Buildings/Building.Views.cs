/*
 * Makes, places and gives back the views over a room, most of them borrowed from BuildingManager
 * by a Pop call and returned by the matching Push. ControlEmployeeOperateView drives the buttons
 * for staff and resident by mode, and RefreshEmployeeUpgradeBtns adds what is missing after a
 * hire. ShowDIYOption rebuilds the pins of the decorations on each call. Both staff buttons and
 * pins go through StandApart, so that they do not cover each other.
 */
namespace Marivos;

// The bubbles and buttons that hang over a room.
public partial class Building
{
    /// <summary>
    /// By employee id. Hiring takes a single view out and returns it; the rest go back together in
    /// ReturnUpgradeViews.
    /// </summary>
    private readonly Dictionary<int, EmployeeUnlockView> _employeeUnlockViews = [];
    private readonly Dictionary<int, EmployeeUpgradeBtn> _employeeUpgradeBtns = [];
    private readonly List<DIYOptionView> _diyOptionViews = [];
    private ResidentView? _residentView;

    public BuildingCollectCoin? CollectCoinView { get; set; }
    public BuildCompleteView? buildCompleteView { get; set; }
    /// <summary>
    /// Looked up at the first use and then kept.
    /// </summary>
    public BuildingOptionView OptionView => field ??= Ship.GetBuildingOptionView(bId)!;

    /// <summary>
    /// Each operation type has its list from the start, so the methods below can index without
    /// asking whether one exists.
    /// </summary>
    public Dictionary<OperationType, List<ManualOperationView>> ManualOperationViews { get; } =
        Enum.GetValues<OperationType>().ToDictionary(type => type, _ => new List<ManualOperationView>());

    public virtual void UpdateText()
    {
        CollectCoinView?.UpdateText();
    }

    public void RefreshCollectCoin(bool anim)
    {
        CollectCoinView?.SetCoin(Data.StoreCoin, anim, Data.StoreCoinCount);
    }

    public void SetCollectCoinProgress(float progress)
    {
        CollectCoinView?.SetProgress(progress);
    }

    public void SetCollectCoinViewCapacity(Employee employee)
    {
        // Only a cashier sets the capacity of the till; for other staff this does nothing.
        if (employee is Cashier cashier)
            CollectCoinView?.RefreshCoinCapacity(cashier.StoreCoinCount);
    }

    public void ShowCollectCoinView(bool isShow)
    {
        // Before the room has its data there is nothing to show.
        if (Data != null)
            CollectCoinView?.Show(isShow);
    }

    /// <summary>Empties the till into the purse. A cashier whose till was full goes on.</summary>
    public void OnTapCollectCoinView()
    {
        if (Data.StoreCoin > 0.ToBigNum())
        {
            // The purse is paid before the till is set to zero, because the amount is read from
            // the till itself.
            SaveModel.AddCoin(Data.StoreCoin, AddPropertyType.Bubble);
            Data.StoreCoin = 0.ToBigNum();
            Data.StoreCoinCount = 0;
            SaveData();
            CollectCoinView?.Collect(0);
        }
        // Also runs when the till was empty.
        FsmImpl?.CheckWaitPayVisitor();
    }

    public void PlaySmogAnim() => BuildingManager.I.PlaySmogAnim(smogCon, smogAnimScale);

    /// <param name="pos">In the world.</param>
    public ManualOperationView AddOperationView(
        OperationType operationType,
        float costTime,
        Vector2 pos,
        BuildingFsmImpl fsmImpl,
        TaskInfo? task
    )
    {
        ManualOperationView view = BuildingManager.I.PopOperationView(operationType, buildingContainer, pos, costTime, fsmImpl, task);
        ManualOperationViews[operationType].Add(view);
        TutorialManager.ManualOperation_Step4(view);
        return view;
    }

    public void RemoveOperationView(ManualOperationView view)
    {
        // Returned only if it was still listed, so a second call does not hand the same view back
        // twice.
        if (ManualOperationViews[view.OperationType].Remove(view))
            BuildingManager.I.PushOperationView(view);
    }

    public void RemoveOperationViews(OperationType operationType)
    {
        ManualOperationViews[operationType].ForEach(BuildingManager.I.PushOperationView);
        ManualOperationViews[operationType].Clear();
    }

    public void RemoveAllOperationViews()
    {
        // Only the lists are emptied, not the dictionary, so its keys can be walked meanwhile.
        foreach (OperationType type in ManualOperationViews.Keys)
            RemoveOperationViews(type);
    }

    public virtual void ShowAllOperationViews(bool show)
    {
        foreach (ManualOperationView view in ManualOperationViews.Values.SelectMany(views => views))
            view.Active = show;
    }

    public virtual void OnDiyModeChanged(DIYMode diyMode) => ControlEmployeeOperateView(diyMode);

    /// <summary>Buttons for staff and resident are made for upgrading, hidden in other modes and given back at the end.</summary>
    public void ControlEmployeeOperateView(DIYMode diyMode)
    {
        // Modes other than these two make and return nothing: existing buttons are only hidden
        // below and are there again when upgrading resumes.
        if (diyMode == DIYMode.None)
            ReturnUpgradeViews();
        else if (diyMode == DIYMode.Upgrade)
            MakeUpgradeViews();
        // After a return to None the dictionaries are already empty and the resident's view is
        // null, so no returned view is touched here.
        foreach (Node? view in (Node?[])[.. _employeeUnlockViews.Values, .. _employeeUpgradeBtns.Values, _residentView])
            view?.Active = diyMode == DIYMode.Upgrade;
        ShowEmployeeWorkProgressCon(diyMode == DIYMode.None);
    }

    public void RefreshEmployeeUpgradeBtns()
    {
        int index = 0;
        // An employee without a post in the room is left out, since GetEmployee would fail on the
        // id. Existing buttons are shown again, and an engineer gets none.
        foreach (EmployeeSaveData eData in Hired.Where(eData => isContainEmployee(eData.EId)))
            if (_employeeUpgradeBtns.TryGetValue(eData.EId, out EmployeeUpgradeBtn? button))
                button.Active = true;
            else if (eData.EmployeeType != EmployeeType.Engineer)
                _employeeUpgradeBtns[eData.EId] = BuildingManager.I.PopEmployeeUpgradeBtn(
                    eData,
                    index++,
                    TriggerLocPos(GetEmployee(eData.EId).UpgradeConPoint),
                    buildingContainer
                );
        SpreadStaffButtons();
    }

    public void RefreshTagTip(int eId) => _employeeUpgradeBtns.GetValueOrDefault(eId)?.ShowTagTip();

    public Node? GetEmployeeUnLockBtnTutPoint(int empId) => _employeeUnlockViews.GetValueOrDefault(empId)?.TutPoint;

    public virtual void RefreshResident() => _residentView?.Refresh();

    public void ShowDIYOption(bool show)
    {
        // The old pins go back in either case, so showing twice in a row gives a fresh set instead
        // of a double one.
        _diyOptionViews.ForEach(BuildingManager.I.PushDIYOption);
        _diyOptionViews.Clear();
        if (!show)
            return;
        // The marker must allow a choice and its id must be open at this level; locking an id
        // takes it out of DIYCustomIds.
        BITrigger[] decorations = [.. CustomIdTriggerDic.Values.Where(item => item.CanDIY && DIYCustomIds.Contains(item.CustomId))];
        Vector2[] pins = Array.ConvertAll(decorations, item => ToLocal(item.DIYOptionPos));
        StandApart(pins);
        foreach ((BITrigger item, Vector2 pin) in decorations.Zip(pins))
        {
            // The count is read before the view is added, so the pins are numbered 0, 1, 2.
            DIYOptionView view = BuildingManager.I.PopDIYOption(
                _diyOptionViews.Count,
                Data.Type,
                item.CustomId,
                item.DIYNameKey,
                buildingContainer,
                pin,
                Data.RedDotDIYItemIds!.Contains(item.CustomId)
            );
            view.Active = true;
            _diyOptionViews.Add(view);
        }
    }

    /// <summary>
    /// Also null while the pins are not shown, since it searches only the present ones.
    /// </summary>
    public Node? TutFloorDiyOption() =>
        bId == UICommon.TutorialRestaurantBId ? _diyOptionViews.Find(view => view.CustomId == "Floor")?.TutPoint : null;

    /// <summary>A rug lies in the middle of its floor: where one pin would cover another, each gives way by half.</summary>
    private static void StandApart(Vector2[] pins)
    {
        const float Apart = 0.9f;
        // Parting one pair can push a pin onto a third, so all pairs are gone through again. The
        // limit ends the work even where the pins find no rest.
        const int Rounds = 20;
        for (int round = 0; round < Rounds; round++)
        for (int i = 0; i < pins.Length; i++)
        for (int other = 0; other < i; other++)
        {
            Vector2 way = pins[i] - pins[other];
            float distance = way.Length();
            if (distance >= Apart)
                continue;
            // Two pins on the same spot have no direction, and dividing by zero would spoil both
            // places; they part along X, to 0.45 on either side.
            Vector2 aside = distance > 0 ? way / distance : Vector2.UnitX;
            // Pins at 0 and 0.5 lack 0.4, so each moves 0.2, to -0.2 and 0.7, which are 0.9 apart.
            Vector2 step = aside * (Apart - distance) / 2;
            pins[i] += step;
            pins[other] -= step;
        }
    }

    /// <summary>A waiter may stand before the post of the cook who is yet to be hired.</summary>
    private void SpreadStaffButtons()
    {
        // Both kinds go into one array, so that a button for hiring also gives way to one for
        // training. The places are worked out in a copy and written back at the end.
        EmployeeView[] buttons = [.. _employeeUnlockViews.Values, .. _employeeUpgradeBtns.Values];
        Vector2[] pins = Array.ConvertAll(buttons, button => button.Place);
        StandApart(pins);
        foreach ((EmployeeView button, Vector2 pin) in buttons.Zip(pins))
            button.Place = pin;
    }

    private void MakeUpgradeViews()
    {
        // Made only when there are none. Those already hired are left out, and the staff record
        // must exist by now.
        if (_employeeUnlockViews.Count == 0)
            foreach ((int id, BITrigger anchor) in GetEmployUnlockTriggerDic().Where(pair => !BuildingEmployeeSaveData!.IsUnlock(pair.Key)))
                _employeeUnlockViews[id] = BuildingManager.I.PopEmployeeUnlockView(
                    TriggerLocPos(anchor),
                    _employeeUnlockViews.Count,
                    buildingContainer,
                    id
                );
        // Follows the hiring buttons, because it ends by spreading both kinds together.
        RefreshEmployeeUpgradeBtns();
        if (Data.IsGuestRoom)
            _residentView ??= BuildingManager.I.PopResidentView(bId, TriggerLocPos(ResidentPoint!), buildingContainer);
    }

    private void ReturnUpgradeViews()
    {
        foreach (EmployeeUnlockView view in _employeeUnlockViews.Values)
            BuildingManager.I.PushEmployeeUnlockView(view);
        foreach (EmployeeUpgradeBtn button in _employeeUpgradeBtns.Values)
            BuildingManager.I.PushEmployeeUpgradeBtn(button);
        if (_residentView != null)
            BuildingManager.I.PushResidentView(_residentView);
        // Forgets what was returned, so that the next upgrade mode borrows anew instead of using
        // views that were given back.
        _employeeUnlockViews.Clear();
        _employeeUpgradeBtns.Clear();
        _residentView = null;
    }
}
