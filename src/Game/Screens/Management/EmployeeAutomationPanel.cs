/*
 * Gathers the crew of one room into a row of cards and pays the diamond reward that is due for it.
 * Show stores the room, builds the cards anew and starts either the plain rise or the reward
 * feast, as its second argument says. UpdateText reads the room's state afresh for the title, the
 * texts, the bar and the button. ReceiveClick tests the claim again, pays it, records it on the
 * room and closes the dialog.
 */
namespace Marivos;

/// <summary>Shown with a room, and with true if a reward has just been earned.</summary>
public sealed class EmployeeAutomationExecutor() : DialogExecutor(EUILayer.center, typeof(EmployeeAutomationPanel), late: true)
{
    public override bool Escape() => CloseUnlessGuided();
}

/// <summary>The crew of a room, and the way to its two rewards: every post filled, then everybody trained to the top.</summary>
public sealed class EmployeeAutomationPanel : SheetPanel
{
    public const int InvokeHidePanel = 1;

    private const int MostInRow = 3;
    private const float PopSeconds = 0.44f;

    /// <summary>
    /// Holds the cards of the current showing in the order they appear; ReceiveAnim relies on that
    /// order for its timing and for finding the last card.
    /// </summary>
    private readonly List<EmployeeItem> cardItem = [];
    private Building _building = null!;

    public required Ribbon titleText { get; init; }
    public required Label desText { get; init; }
    public required Func<EmployeeItem> cardObj { get; init; }
    public required Box noScrollView { get; init; }
    public required ScrollRect scrollView { get; init; }
    public required Label conditionText { get; init; }
    public required Bar progress { get; init; }
    public required Amount rewardText { get; init; }
    public required SlabButton receiveBtn { get; init; }
    public required Box tips { get; init; }

    /// <summary>Light and confetti behind the dialog.</summary>
    public required Box Feast { get; init; }
    public Curve showCurveMax { get; init; } = Ease.OutBack;

    /// <summary>
    /// Staff and Config take for granted that the room has employee data and an employee config.
    /// Only show the dialog for such a room, and set _building before anything that reads them.
    /// </summary>
    private BuildingEmployeeSaveData Staff => _building.BuildingEmployeeSaveData!;
    private EmployeeConfig Config => _building.EmployeeConfig!;

    public override void Init(UIExecutor executor, UISystem uiSystem)
    {
        base.Init(executor, uiSystem);
        closeBtn.OnClick(ClosePanel);
        receiveBtn.OnClick(ReceiveClick);
    }

    public override void Show(object?[] args)
    {
        _building = (Building)args[0]!;
        base.Show(args);
        cardItem.ForEach(card => card.Destroy());
        cardItem.Clear();
        List<int> hired = [.. Staff.EmployeeDatas.Keys];
        // The inner assignment decides first and the scroll view gets the opposite, so exactly one
        // holder is active: a crew of three uses the plain row, a crew of four scrolls.
        scrollView.Active = !(noScrollView.Active = Config.Employees.Count <= MostInRow);
        // Hired posts come first, in the order of the save data's keys. The others share the key
        // hired.Count and keep their config order, since OrderBy is stable. With 7 and 3 hired and
        // posts 3, 5, 7, 9 the keys are 1, 2, 0, 2, which gives 7, 3, 5, 9.
        foreach (EmployeeInfo post in Config.Employees.OrderBy(post => hired.IndexOf(post.EId) is >= 0 and int place ? place : hired.Count))
        {
            EmployeeItem card = cardObj();
            card.Name = $"post{post.EId}";
            (noScrollView.Active ? noScrollView : scrollView.content).Add(card);
            card.Init(post, _building);
            cardItem.Add(card);
        }
        // Only a call with exactly two arguments, the second being true, starts the feast; any
        // other call just rises.
        if (Feast.Active = args is [_, true])
            ReceiveAnim();
        else
            Rise();
    }

    public override void Invoke(int msgID, object?[] args)
    {
        if (msgID == InvokeHidePanel)
            ClosePanel();
    }

    public override void UpdateText()
    {
        bool second = _building.IsInTraining();
        bool ready = _building.AutomateState();
        bool done = Staff.maxLvReward == MaxLvAutomatedReward.Received;
        tips.Active = ready;
        receiveBtn.Glints = ready;
        receiveBtn.Tone = ready ? Theme.Green : Theme.Grey;
        receiveBtn.Text = I18n.GetText(done ? R.Strings.Task_des_complete : R.Strings.Task_button_receive)!;
        titleText.Tone = ready ? Theme.Red : Theme.Blue;
        titleText.Label.Key =
            ready ? R.Strings.Facilities_title_automation2
            : second ? R.Strings.Facilities_title_automation3
            : R.Strings.Facilities_title_automation;
        progress.Part = _building.AutomateProgree();
        // Convert.ToInt32 rounds to the nearest whole number, so a share of two thirds reads 67
        // and not 66.
        progress.Text = Units.Percent(Convert.ToInt32(progress.Part * 100));
        conditionText.Key = second ? R.Strings.Facilities_des_condition2 : R.Strings.Facilities_des_condition1;
        desText.Say(
            (second, ready || done) switch
            {
                (true, true) => R.Strings.Facilities_des_describe4,
                (true, false) => R.Strings.Facilities_des_describe2,
                (false, true) => R.Strings.Facilities_des_describe3,
                _ => R.Strings.Facilities_des_describe1,
            },
            $"<color=#1587C8>{_building.Config.DisplayName}</color>"
        );
        rewardText.Text = $"+{(second ? Config.AutomationReward2 : Config.AutomationReward1)}";
    }

    /// <summary>One reward a tap, the first before the second.</summary>
    private void ReceiveClick()
    {
        // A grey button is only toned down and not switched off here, so a tap with nothing due
        // has to be turned away.
        if (!_building.AutomateState())
            return;
        // Read once, before the claim is recorded, so that the amount, the tracking type and the
        // step that is saved all speak of the same reward.
        bool first = Staff.unLockReward == UnLockAutomatedReward.Receive;
        int diamonds = first ? Config.AutomationReward1 : Config.AutomationReward2;
        Get<MarivosSaveModel>()
            .AddDiamond(diamonds, first ? AddPropertyType.auto_employee : AddPropertyType.auto_employeelvup, _building.bId);
        if (first)
            _building.LockEmployeeSaveData();
        else
            _building.AllEmployeeMaxLvSaveData();
        Get<GetRewardUIExecutor>().ShowGoods(GoodsType.diamond, diamonds);
        ClosePanel();
    }

    private void ReceiveAnim()
    {
        // Takes back the order to return to the crew. Otherwise an employee dialog that is still
        // closing would show this one again, without its reward.
        Get<EmployeeInfoExecutor>().AutoEmployeeOpen(false);
        AudioManager.PlayOnce("se_Reward");
        TweenTarget!.Scale = 0;
        titleText.ScaleX = 0;
        Feast.Alpha = 0;
        // Stays false until the last card has finished and calls Cheer, so the feast counts on at
        // least one card.
        isTweenEnd = false;
        Sequence show = Animate()
            .Append(PopSeconds, TweenTarget.Scaling(0, 1), showCurveMax)
            .Join(0.25f, Feast.Fading(0, 1))
            .Insert(0.2f, PopSeconds, share => titleText.ScaleX = share, showCurveMax);
        // Cards follow each other by 0.05 seconds: three of them start at 0.14, 0.19 and 0.24.
        // Only the last one is given Cheer, so the crew cheers together.
        foreach ((int i, EmployeeItem card) in cardItem.Index())
        {
            card.HideAnimaBg();
            show.Call(0.14f + i * 0.05f, () => card.Anima(showCurveMax, card == cardItem[^1] ? Cheer : null));
        }

        void Cheer()
        {
            isTweenEnd = true;
            cardItem.ForEach(card => card.PlayAnimation());
        }
    }
}
