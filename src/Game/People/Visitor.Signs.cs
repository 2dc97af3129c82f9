/*
 * Shows what a passenger feels and offers the button for what the passenger wants from the player.
 * InitSigns wires the buttons, ShowManualCon picks the one to offer, and a tap goes through
 * OnManualClick, which shrinks the button and tells the state machine which work begins. Feelings
 * go through ShowExpressionAnim, which replays one shared sequence. ManualType links offering and
 * tapping, since two of the buttons read it at the moment of the tap. ClearSigns takes everything
 * down, the event's signs included.
 */
namespace Marivos;

// What floats over a passenger: feelings, wishes that wait for the player, news of an event.
public sealed partial class Visitor
{
    public const float StandExpressionConY = 0.8f;
    public const float ExpressioShowDua = 0.3f;
    public const float ExpressionAnimStay = 2;
    public const int LineUpExpressionPro = 10;
    public const int WalkExpressionPro = 20;
    public const int LeaveExpressionPro = 100;
    public const int StrollIdleExpressionPro = 20;

    public const string ExpressionName_Shengqi = "qipao_shengqi";
    public const string ExpressionName_Wulian = "qipao_yanjing";
    public const string ExpressionName_ganga = "qipao_ganga";
    public const string ExpressionName_Kaixin = "qipao_kaixin";
    public const string ExpressionName_Yiwen = "qipao_yiwen";
    public const string ExpressionName_Tanqi = "qipao_tanqi";

    private const float PressSeconds = 0.1f;

    private static readonly string[] LineUpExpressionAnims = [ExpressionName_Shengqi];
    private static readonly string[] StrollIdleExpressionAnims = [ExpressionName_Yiwen];
    private static readonly string[] WalkExpressionAnims = [ExpressionName_Wulian, ExpressionName_Kaixin];
    private static readonly string[] LeaveExpressionAnims = [ExpressionName_Kaixin, ExpressionName_Tanqi];

    /// <summary>
    /// Shrinks the tapped button and ends by switching it off. It has to be killed before a button
    /// is offered again, or its last step would hide the new offer.
    /// </summary>
    private Sequence? _press;

    public required Node expressionCon { get; init; }
    public required Image expressionIcon { get; init; }

    /// <summary>Holds the three buttons, of which one at most is shown.</summary>
    public required Node manualCon { get; init; }
    public required Marker orderBox { get; init; }
    public required WideMarker payBox { get; init; }
    public required Marker enterBuildingBox { get; init; }

    /// <summary>The middle of the buttons: hands point here, and coins fly from here.</summary>
    public required Node TimeOutPoint { get; init; }

    public Node tutOrderPoint => orderBox;
    public Node tutPayPoint => payBox;

    /// <summary>What the buttons were last shown for.</summary>
    public VisitorManualType ManualType { get; private set; }

    /// <summary>
    /// Built once and replayed for later bubbles: 0.3 seconds to appear, 2 to sway and 0.3 to
    /// shrink, 2.6 in all.
    /// </summary>
    private Sequence Expression =>
        field ??= expressionCon
            .PopIn(ExpressioShowDua)
            .Append(ExpressionAnimStay, SwayExpression)
            .Append(ExpressioShowDua, expressionCon.Scaling(1, 0), Ease.InBack)
            .Call(() => expressionCon.Active = false);

    public void ShowLineUpExpression() => ProbabilityShowExpression(LineUpExpressionAnims, LineUpExpressionPro);

    public void ShowWalkExpression() => ProbabilityShowExpression(WalkExpressionAnims, WalkExpressionPro);

    public void ShowLeaveExpression() => ProbabilityShowExpression(LeaveExpressionAnims, LeaveExpressionPro);

    public void ShowStrollIdleExpression() => ProbabilityShowExpression(StrollIdleExpressionAnims, StrollIdleExpressionPro);

    public void ShowQiPao_gangaExpression() => ShowExpressionAnim(ExpressionName_ganga);

    public void ShowQiPao_kaixinExpression() => ShowExpressionAnim(ExpressionName_Kaixin);

    public void ProbabilityShowExpression(string[] expressionNames, int pro)
    {
        // When the chance fails nothing is touched, so a bubble that is already up stays.
        if (Utils.JudgeProbability(pro))
            ShowExpressionAnim(Get<RandomSource>().Pick(expressionNames));
    }

    /// <summary>The camera has caught up with this passenger, who takes no notice.</summary>
    public void OnFocusVisitorComplete() { }

    public void ShowExpressionAnim(string expressionName)
    {
        Pictures pictures = Get<Catalogue>().Pictures;
        // An unknown name is logged and leaves the present bubble as it is.
        if (!pictures.Has(expressionName))
        {
            Log.Error($"ShowExpressionAnim {expressionName} 不存在! (there is no such picture)");
            return;
        }
        expressionIcon.Picture = pictures[expressionName];
        expressionCon.PopInAgain(Expression);
    }

    public void HideExpressionAnim() => expressionCon.PopOut(ExpressioShowDua);

    /// <summary>Where a cashier works, the player can't take the money: the guest waits for room in the till.</summary>
    public void ShowManualCon(VisitorManualType manualType, bool hadCashier, int payCoin)
    {
        // Set before a button appears, because the handlers of orderBox and enterBuildingBox read
        // it when they are tapped.
        ManualType = manualType;
        _press?.Kill();
        HideExpressionAnim();
        HideProgress(false);
        manualCon.PopIn();
        Offer(orderBox, manualType is VisitorManualType.Order or VisitorManualType.OrderPubDrink);
        Offer(enterBuildingBox, manualType == VisitorManualType.Consult);
        // With a cashier none of the three buttons is offered for Pay, and the method ends below
        // before it sets an amount or the progress coin.
        Offer(payBox, manualType == VisitorManualType.Pay && !hadCashier);
        if (!payBox.Active)
            return;
        payBox.Amount.Show((BigNum)payCoin);
        SetProgressCoin(payCoin);

        static void Offer(Node button, bool offered)
        {
            // An earlier tap may have shrunk this button to 0, so it needs its full size back
            // before it is shown.
            button.Scale = 1;
            button.Active = offered;
        }
    }

    public void HideManualCon(bool anim)
    {
        _press?.Kill();
        manualCon.PopOut(anim ? PopUpProgressCurve.HideDua : 0);
    }

    public void HidePayBox() => payBox.Active = false;

    /// <summary>The button gives way to the progress of the work.</summary>
    public void OnManualClick(VisitorManualType manualType)
    {
        (Node? button, OperationType work, int message) = manualType switch
        {
            VisitorManualType.Order => (orderBox, OperationType.Order, VisitorFSMMsg.OrderProgress),
            VisitorManualType.Pay => (payBox, OperationType.Pay, VisitorFSMMsg.PayProgress),
            VisitorManualType.OrderPubDrink => (orderBox, OperationType.Order, VisitorFSMMsg.PubOrderProgress),
            VisitorManualType.Consult => (enterBuildingBox, OperationType.Consult, VisitorFSMMsg.ConsultProgress),
            _ => default((Node?, OperationType, int)),
        };
        // Wishes without a button, such as None, fall to the default case and end here, before any
        // work is announced.
        if (button == null)
            return;
        WorkProgressView.OperationType = work;
        button.StopAnimations();
        _press?.Kill();
        _press = Animate().Append(PressSeconds, button.Scaling(0)).Call(() => button.Active = false);
        // The message starts the work at once, while the button is still shrinking for 0.1
        // seconds.
        Tell(message);
    }

    public Node OrderPointTrans() => TimeOutPoint;

    public Node PayPointTrans() => TimeOutPoint;

    public Vector2 CoinScreenPointPos() => Get<Camera>().ToScreen(TimeOutPoint.ToWorld());

    /// <summary>
    /// Three full swings that die away as share goes from 0 to 1. At 1/12 the sine is 1 and the
    /// icon leans 9 * 11/12 = 8.25; at 1 it is upright again.
    /// </summary>
    private void SwayExpression(float share) => expressionIcon.Rotation = 9 * MathF.Sin(share * 3 * MathF.Tau) * (1 - share);

    private void InitSigns()
    {
        WorkProgressView.Init(manualCon, OperationType.None, null);
        orderBox.Scale = payBox.Scale = enterBuildingBox.Scale = 1;
        // Reads ManualType at the tap, so one handler serves both Order and OrderPubDrink.
        orderBox.Init(() => OnManualClick(ManualType));
        enterBuildingBox.Init(() => OnManualClick(ManualType));
        payBox.Init(() => OnManualClick(VisitorManualType.Pay));
    }

    private void ClearSigns()
    {
        // With None, a tap on orderBox or enterBuildingBox finds no case in OnManualClick and does
        // nothing.
        ManualType = VisitorManualType.None;
        HideProgress(false);
        HideManualCon(false);
        expressionCon.PopOut(0);
        DropEvent();
    }
}
