/*
 * Puts tappable markers into a room while it is decorated or its staff is managed. Each view gets
 * its ids and its tap handler through Init, and a tap only passes those ids on to DiyUIExecutor,
 * which carries out the choice, hire or upgrade. The two employee views share a base that looks up
 * the upgrade steps and lights the tip dot, and their Update redraws only when what is shown no
 * longer matches the balance.
 */
namespace Marivos;

/// <summary>While a room is decorated: stands on something whose look can be chosen.</summary>
public sealed class DIYOptionView : Node
{
    public required Marker btn { get; init; }
    public required Badge newBtn { get; init; }
    public required Node TutPoint { get; init; }

    public BuildingType BType { get; private set; }
    public string CustomId { get; private set; } = "";
    public string DiyName { get; private set; } = "";

    public void Init(BuildingType bType, string customId, string diyName, bool isNew)
    {
        BType = bType;
        CustomId = customId;
        DiyName = diyName;
        newBtn.Active = isNew;
        btn.Body.Tone = isNew ? Theme.Yellow : Theme.Cream;
        btn.Init(OnBtnClick);
    }

    public void OnBtnClick()
    {
        Get<DiyUIExecutor>().SelectDIYItem(BType, CustomId, DiyName);
    }
}

/// <summary>While a room is managed: stands where somebody could work, or over somebody who does.</summary>
public abstract class EmployeeView : Node
{
    public required Marker btn { get; init; }
    public required Node TutPoint { get; init; }

    public int EmployeeId { get; protected set; }
    public Node TagTip => btn.Dot;

    protected IReadOnlyList<EmployeeUpgradeInfo> Upgrades => Get<AssetsManager>().GetEmployeeUpgradeConfig(EmployeeId)!.Upgrades;

    protected void ShowTagTip(EmployeeUpgradeInfo? next) => TagTip.Active = next != null && IsDue(next);

    /// <summary>
    /// Needs both the player's red dot setting and enough of the right currency, so with the
    /// setting off the dot stays dark however rich the player is.
    /// </summary>
    protected bool IsDue(EmployeeUpgradeInfo next)
    {
        var save = Get<MarivosSaveModel>();
        return save.MissionSaveData.RedDotSwitch && save.Affords(next.PayType, next.Cost);
    }
}

public sealed class EmployeeUnlockView : EmployeeView, IUpdate
{
    private EmployeeUpgradeInfo? _hire;

    public void Init(int employeeId)
    {
        EmployeeId = employeeId;
        // Entry 0 is the hire itself. The list must not be empty, or the index throws.
        _hire = Upgrades[0];
        btn.Body.Shows = $"@Post_{Get<AssetsManager>().GetEmployeeUpgradeConfig(employeeId)!.EType}";
        btn.Init(OnBtnClick);
        ShowTagTip();
    }

    public void ShowTagTip() => ShowTagTip(_hire);

    public void OnBtnClick()
    {
        Get<DiyUIExecutor>().UnlockEmployee(EmployeeId);
    }

    /// <summary>What is spent elsewhere in the room may put this one out of reach.</summary>
    public void Update(float deltaTime)
    {
        if (_hire != null && btn.Shown && TagTip.Active != IsDue(_hire))
            ShowTagTip();
    }
}

public sealed class EmployeeUpgradeBtn : EmployeeView, IUpdate
{
    private EmployeeSaveData _data = null!;
    private EmployeeUpgradeInfo? _next;

    private MarivosSaveModel Save => field ??= Get<MarivosSaveModel>();

    public void Init(EmployeeSaveData employeeSaveData)
    {
        _data = employeeSaveData;
        EmployeeId = employeeSaveData.EId;
        btn.Init(OnBtnClick);
        ShowTagTip();
    }

    public void ShowTagTip()
    {
        // The level doubles as the index of the next step, since entry 0 is the hire. With three
        // entries, level 1 reads entry 1, and level 3 finds nothing and gets the crown.
        _next = Upgrades.ElementAtOrDefault(_data.Lv);
        btn.Body.Shows = _next == null ? "sign/crown" : "sign/upgrade";
        btn.Body.Tone = DueTone();
        ShowTagTip(_next);
    }

    public void OnBtnClick()
    {
        Get<DiyUIExecutor>().UpgradeEmployee(EmployeeId);
    }

    /// <summary>What is spent on a colleague or on the room may put this one out of reach.</summary>
    public void Update(float deltaTime)
    {
        // Compares the colour, not the dot, because the colour follows the balance even when the
        // red dot setting is off.
        if (_next != null && btn.Shown && btn.Body.Tone != DueTone())
            ShowTagTip();
    }

    private Tone DueTone() =>
        _next == null ? Theme.Yellow
        : Save.Affords(_next.PayType, _next.Cost) ? Theme.Green
        : Theme.Grey;
}
