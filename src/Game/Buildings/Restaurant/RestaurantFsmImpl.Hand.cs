namespace Marivos;

// While the player is new, a hand points at what has been waiting for a tap: at money first, at a new order last.
public partial class RestaurantFsmImpl
{
    /// <summary>In real seconds, as the next.</summary>
    public const float OperationTimeOut = 2;
    private const float LookEvery = 1;

    private readonly List<OperationTimeOutData> _timeOutDatas = [];
    private bool _checkOperationTimeOut = restaurant.Data.Type == BuildingType.Restaurant && restaurant.MissionManager.CheckShowHandTip;
    private float _operationTimer;

    /// <summary>What the hand points at.</summary>
    public OperationTimeOutData? CurTimeOut { get; private set; }

    public override void VisitorToManualState(Visitor visitor, VisitorManualType manualType)
    {
        base.VisitorToManualState(visitor, manualType);
        // A guest who waits for room in the till has no button to point at.
        if (manualType == VisitorManualType.Order || Cashier == null)
            AddTimeOut(TimeOutOf(manualType), visitor.TimeOutPoint);
    }

    public override void OnAttended(Visitor visitor, VisitorManualType work) => RemoveTimeOutHand(TimeOutOf(work), visitor.TimeOutPoint);

    public override void OnUpdate(float deltaTime, float speedUpDeltaTime)
    {
        base.OnUpdate(deltaTime, speedUpDeltaTime);
        if (CurTimeOut != null || _timeOutDatas.Count == 0)
            return;
        _operationTimer += deltaTime;
        if (_operationTimer < LookEvery || !Save.TutorialData.MissionReward)
            return;
        foreach (OperationTimeOutData waiting in _timeOutDatas)
        {
            waiting.Timer += _operationTimer;
            if (waiting.Timer < OperationTimeOut || !Restaurant.ShowHandTips(waiting))
                continue;
            CurTimeOut = waiting;
            break;
        }
        _operationTimer = 0;
    }

    /// <summary>Something has been seen to. The player is evidently awake, so all else starts waiting anew.</summary>
    public void RemoveTimeOutHand(OperationTimeOutType type, Node target)
    {
        _timeOutDatas.ForEach(waiting => waiting.Timer = 0);
        _operationTimer = 0;
        if (_timeOutDatas.FindLast(waiting => waiting.Type == type && waiting.TarTrans == target) is not { } done)
            return;
        _timeOutDatas.Remove(done);
        if (done == CurTimeOut)
            HideHand();
    }

    /// <summary>For good.</summary>
    public void CloseHandTimeOutTip()
    {
        _checkOperationTimeOut = false;
        ForgetTimeOuts();
    }

    private static OperationTimeOutType TimeOutOf(VisitorManualType work) =>
        work == VisitorManualType.Pay ? OperationTimeOutType.Pay : OperationTimeOutType.Order;

    private void RemoveTimeOutHand(ManualOperationView view) =>
        RemoveTimeOutHand(
            view.OperationType == OperationType.TakeFood ? OperationTimeOutType.TakeFood : OperationTimeOutType.Cook,
            view.TutPoint
        );

    /// <summary>Behind all that is as urgent, or more.</summary>
    private void AddTimeOut(OperationTimeOutType type, Node target)
    {
        if (_checkOperationTimeOut)
            _timeOutDatas.Insert(_timeOutDatas.Count(waiting => waiting.Type >= type), new OperationTimeOutData(type, target));
    }

    private void ForgetTimeOuts()
    {
        _timeOutDatas.Clear();
        _operationTimer = 0;
        HideHand();
    }

    private void HideHand()
    {
        CurTimeOut = null;
        Restaurant.HideHandTips();
    }
}
