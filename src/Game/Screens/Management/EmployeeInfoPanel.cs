/*
 * Shows one post of a room and sells the next step for it, be that the hiring or a training. Show
 * stores the room, the post's id and its upgrade config, while the level is read from the save
 * data each time, so the look, the price and the texts follow a purchase without a copy to keep in
 * step. LockOnClick takes the payment, changes the room and then redraws through UpdateText.
 * Closing gives the building screen its balances back and, if autoOpen is set, leads to the crew
 * dialog.
 */
namespace Marivos;

/// <summary>Shown with a room and the id of one of its posts.</summary>
public sealed class EmployeeInfoExecutor() : DialogExecutor(EUILayer.center, typeof(EmployeeInfoPanel), late: true)
{
    public override bool Escape() => InvokeUnlessGuided(EmployeeInfoPanel.InvokeHidePanel);

    /// <summary>Whether closing it leads back to the whole crew.</summary>
    public void AutoEmployeeOpen(bool open) => Invoke(EmployeeInfoPanel.AutoEmployeeOpen, open);
}

/// <summary>One post: who fills it, what they can do, and the one button that hires or trains them.</summary>
public sealed class EmployeeInfoPanel : SheetPanel
{
    public const int CoinConAnima = 0;
    public const int GetCoinIcon = 1;
    public const int GetEmpIcon = 2;
    public const int GetDiamondIcon = 3;
    public const int InvokeHidePanel = 4;
    public const int AutoEmployeeOpen = 5;

    /// <summary>The levels at which the three looks begin.</summary>
    private static readonly int[] _lockShipIndex = [1, 5, 10];

    private Building _building = null!;
    private EmployeeUpgradeConfig _employeeUpgradeConfig = null!;
    private int _employeeId;
    /// <summary>
    /// The look on view, an index into _lockShipIndex. It may differ from OwnLook while the player
    /// browses.
    /// </summary>
    private int _preiveIndex;
    /// <summary>
    /// Set by message and read in OnHide, so it must be settled before the dialog has gone.
    /// </summary>
    private bool autoOpen;
    private Sequence? _balances;

    public required Label nameText { get; init; }
    public required Badge levelText { get; init; }
    public required Label skillDesc { get; init; }
    public required AttributesInfoItem attributes { get; init; }
    public required PriceButton lockBtn { get; init; }
    public required Box maxLevelNum { get; init; }

    public required Plate Backdrop { get; init; }
    public required StaffFigure employeeAnima { get; init; }
    public required Sparks Sparks { get; init; }
    public required Button previousBtn { get; init; }
    public required Button nextBtn { get; init; }
    public required IReadOnlyList<Drawn> previePointToggles { get; init; }
    public required Box employeeDetail_BG { get; init; }
    public required Amount lockTipText { get; init; }

    public required Box Balances { get; init; }
    public required MoneyBtn MoneyBtn { get; init; }
    public required DiamondBtn DiamondBtn { get; init; }
    public required EmpBtn empBtn { get; init; }

    /// <summary>0 while nobody is hired.</summary>
    private int Level => _building.BuildingEmployeeSaveData?.GetEmployeeData(_employeeId)?.Lv ?? 0;
    /// <summary>
    /// Whole division, held at the last look: levels 0 to 4 give 0, 5 to 9 give 1, and 10 or more
    /// give 2. This has to agree with the levels in _lockShipIndex, so change the two together.
    /// </summary>
    private int OwnLook => Math.Min(Level / 5, _lockShipIndex.Length - 1);
    /// <summary>
    /// The entry at index Level is the step that leads out of that level: at level 0 it is the
    /// hiring, at level 3 the step to level 4. Past the end it is null, which the rest of the panel
    /// takes as fully trained.
    /// </summary>
    private EmployeeUpgradeInfo? NextStep => _employeeUpgradeConfig.Upgrades.ElementAtOrDefault(Level);
    private MarivosSaveModel Save => field ??= Get<MarivosSaveModel>();

    public Box GetEmpBtn() => empBtn;

    public override void Init(UIExecutor executor, UISystem uiSystem)
    {
        base.Init(executor, uiSystem);
        closeBtn.OnClick(HidePanel);
        lockBtn.OnClick(LockOnClick);
        previousBtn.OnClick(() => PreiveBtnClick(-1));
        nextBtn.OnClick(() => PreiveBtnClick(1));
        // Lets the price and the room's tag follow each change of the save. OnHide takes the
        // listener off again.
        Save.ListenPropertyChanged(OnPropertyChanged);
        _balances = Balances.OpenBalances();
    }

    public override void Show(object?[] args)
    {
        // Level, NextStep and OwnLook all depend on these three fields, so they are set before the
        // base class starts to show the panel.
        _building = (Building)args[0]!;
        _employeeId = (int)args[1]!;
        _employeeUpgradeConfig = Get<AssetsManager>().GetEmployeeUpgradeConfig(_employeeId)!;
        base.Show(args);
        _balances?.PlayForwards(); // it may be called back while it leaves
        Rise(() => Get<TutorialManager>().RecruitEmployeeStep4(lockBtn));
    }

    /// <summary>
    /// The return to the crew is switched on only by a single argument that is true; any other
    /// arguments switch it off. Unknown ids are ignored.
    /// </summary>
    public override void Invoke(int msgID, object?[] args)
    {
        if (msgID == CoinConAnima)
            UpdataCoinText();
        else if (msgID == InvokeHidePanel)
            HidePanel();
        else if (msgID == AutoEmployeeOpen)
            autoOpen = args is [true];
    }

    public override object? InvokeReturn(int msgID, object?[] args) =>
        msgID switch
        {
            GetCoinIcon => MoneyBtn.GetGasIconTween(),
            GetEmpIcon => empBtn.GetGasIconTween(),
            GetDiamondIcon => DiamondBtn.GetGasIconTween(),
            _ => null,
        };

    public override void UpdateText()
    {
        EmployeeUpgradeConfig config = _employeeUpgradeConfig;
        nameText.Key = config.NameKey;
        // Each skill of the first step supplies two arguments, an opening with icon and colour and
        // the closing tag. The text therefore needs two placeholders a skill: the second skill
        // fills numbers 2 and 3.
        skillDesc.Say(
            config.DesKey,
            [
                .. config
                    .Upgrades[0]
                    .Skill.SelectMany(skill =>
                        (string[])[$"<sprite name={AttributesInfoItem.GetEmoji(skill.Type)}><color=#1587C8>", "</color>"]
                    ),
            ]
        );
        // Nobody hired counts as level 0 inside but is shown as level 1, the level that hiring
        // gives.
        levelText.Text = I18n.GetFormattedText(R.Strings.Map_des_grade, Math.Max(1, Level));
        levelText.Tone =
            Level == 0 ? Theme.Grey
            : NextStep == null ? Theme.Yellow
            : Theme.Green;
        Backdrop.Tone =
            Level == 0 ? Theme.Grey
            : NextStep == null ? Theme.Yellow
            : Theme.Blue;
        attributes.Show(config, Level, _building);
        lockBtn.Active = NextStep != null;
        maxLevelNum.Active = NextStep == null;
        lockBtn.Text = I18n.GetText(Level == 0 ? R.Strings.Staff_button_employment : R.Strings.Diy_des_upgrade)!;
        // Only the balance that the next step draws on is shown. Certificates and diamonds appear
        // together, and with no step left the null matches neither case, so all three are hidden.
        MoneyBtn.Active = NextStep?.PayType == PayType.Money;
        empBtn.Active = DiamondBtn.Active = NextStep?.PayType is PayType.Diamond or PayType.EmployeeCertificate;
        foreach (CurrencyCounter counter in (CurrencyCounter[])[MoneyBtn, empBtn, DiamondBtn])
            counter.Init();
        UpdataCoinText();
        // Each redraw returns to the look the employee has now. A training from 4 to 5 thus moves
        // the view to the second look by itself.
        ShowPreiveAnima(OwnLook);
    }

    public void HidePanel()
    {
        // A second call while the panel is leaving must not start the closing again.
        if (Leaves)
            return;
        _balances?.PlayBackwards();
        Get<DiyUIExecutor>().ShowBalances(true);
        Sink();
    }

    protected override void OnHide()
    {
        base.OnHide();
        Save.RemovePropertyChanged(OnPropertyChanged);
        // Goes back to the crew only while the building screen is still there and the game is not
        // ending. The false asks for the plain dialog without the feast.
        if (autoOpen && !GameEnds && Get<DiyUIExecutor>().IsShowing)
            Get<EmployeeAutomationExecutor>().Show(_building, false);
    }

    private void OnPropertyChanged(PropertyType type, PropertyChange change) => UpdataCoinText();

    private void UpdataCoinText()
    {
        if (NextStep is { } step)
            lockBtn.ShowPrice(step.PayType, step.Cost);
        // Stands outside the test above, so the room's tag is refreshed even when there is nothing
        // left to buy.
        _building.RefreshTagTip(_employeeId);
    }

    private void LockOnClick()
    {
        // The step is captured here because NextStep moves on as soon as the level rises; the
        // payment and the change to the room below must use the same one.
        if (!TakesOrders || NextStep is not { } step)
            return;
        UsePropertyType use = step.PayType == PayType.EmployeeCertificate ? UsePropertyType.employee_lvup : UsePropertyType.advanced;
        // Nothing about the employee has changed yet, so a payment that fails can simply end here.
        if (!this.TryPay(step.PayType, step.Cost, use))
            return;
        // Asked before the purchase, since afterwards the level is no longer 0 and a hiring would
        // look like a training.
        bool hires = Level == 0;
        if (hires)
            _building.UnlockNewEmployee(step.PayType, _employeeId, false);
        else
            _building.EmployeeUpgrade(step.PayType, _employeeId);
        UpdateText();
        Sparks.Burst();
        employeeAnima.Cheer(1.2f);
        attributes.UpLevelAnima();
        // Half a sine wave: the scale is 1 at the start, 1.2 in the middle and 1 again at the end,
        // so nothing has to be reset.
        levelText.Animate().Append(0.3f, share => levelText.Scale = 1 + 0.2f * MathF.Sin(share * MathF.PI), Ease.Linear);
        Get<TutorialManager>().RecruitEmployeeStep5(HidePanel);
        Get<DiyUIExecutor>().RefreshAutomation();
        // The next tap is meant for the next post, and the price of a training would have taken its place.
        if (hires)
            HidePanel();
    }

    /// <summary>
    /// The clamp keeps the index between 0 and 2, so a step beyond either end shows the same look
    /// again.
    /// </summary>
    private void PreiveBtnClick(int delta) => ShowPreiveAnima(Math.Clamp(_preiveIndex + delta, 0, _lockShipIndex.Length - 1));

    /// <summary>A look that comes later is a shadow with its level.</summary>
    private void ShowPreiveAnima(int index)
    {
        _preiveIndex = index;
        previousBtn.Active = index > 0;
        nextBtn.Active = index < _lockShipIndex.Length - 1;
        for (int i = 0; i < previePointToggles.Count; i++)
            previePointToggles[i].Tint = i == index ? Theme.Gold : Colour.White.Fade(0.6f);
        // The figure is drawn for the level at which the look begins, not for the employee's own.
        // At level 3, index 2 is drawn for level 10 as a shadow; at level 12, index 0 is drawn for
        // level 1 in full.
        employeeAnima.Show(_employeeUpgradeConfig, _lockShipIndex[index], unknown: index > OwnLook);
        // Shown for any look but the employee's own: a later one names the level it needs, an
        // earlier one gets the other text without a lock.
        employeeDetail_BG.Active = index != OwnLook;
        if (index > OwnLook)
            lockTipText.Show("lock", I18n.GetFormattedText(R.Strings.Staff_des_appearance, _lockShipIndex[index]));
        else
            lockTipText.Show(null, I18n.GetText(R.Strings.Staff_title_better)!);
    }
}
