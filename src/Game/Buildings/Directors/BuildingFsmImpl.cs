namespace Marivos;

/// <summary>
/// Directs guests and staff of a room. Here is what every room shares: coming in, waiting, paying, leaving. What happens in
/// between is the affair of each kind. See docs/passengers.md.
/// </summary>
public abstract partial class BuildingFsmImpl(Building building) : BaseFsmImpl
{
    private readonly List<ManualOperationView> _running = [];

    public Building Building => building;
    public BuildingConfig BuildingConfig => building.Config;

    /// <summary>On their way across the deck.</summary>
    public List<Visitor> OnTheRoadVisitors { get; } = [];
    public List<Visitor> LineUpVisitors => EntryLine.Standing;
    public List<Visitor> ToLineUpVisitors => EntryLine.Coming;

    /// <summary>What guests wear from the door on.</summary>
    public virtual Attire Attire => Attire.Own;

    /// <summary>A new player is being shown how to serve a guest by hand.</summary>
    public bool IsGuided => building.Get<TutorialManager>().IsManualOperationMode();

    protected WaitingLine EntryLine { get; } = new(() => building.EnterLineUpTriggers);
    protected MarivosSaveModel Save => field ??= building.Get<MarivosSaveModel>();
    protected AssetsManager Assets => field ??= building.Get<AssetsManager>();

    private Func<Visitor, bool> LetInFromLine => field ??= visitor => TryToConsume(visitor, isLineUp: true);

    /// <summary>Whether the deck may send somebody now.</summary>
    public abstract bool CanEnter();

    /// <summary>How many guests are served at the same time.</summary>
    public virtual int Capacity() => 0;

    public virtual int ActualCapacity() => 0;

    /// <summary>What guests do in this kind of room, besides what they do everywhere. One with a common state's name replaces it.</summary>
    protected abstract FSMState[] MakeStates(Visitor visitor);

    public override void AddVisitor(Visitor visitor)
    {
        visitor.Data.EnterBuilding(building.Data.Type, building.Data.Id);
        Visitors[visitor.Data.Id] = visitor;
        visitor.Follow(
            this,
            VisitorFSMState.Walk,
            [
                .. MakeStates(visitor),
                new VisitorWalkState(visitor),
                new VisitorConvertFloorState(visitor),
                new VisitorLineUpState(visitor),
                new VisitorCommonManualState(visitor),
                new VisitorLiftState(visitor),
                new VisitorPayState(visitor),
                new VisitorExitState(visitor),
            ]
        );
        if (visitor.Data.Floor != BuildingConfig.Floor)
            visitor.AddTask(new TaskInfo(VisitorFSMState.ConvertFloor) { TarFloorId = BuildingConfig.Floor });
        SetOut(visitor);
    }

    /// <summary>Adds the first tasks of a visit, behind a change of deck if there is one, and begins them.</summary>
    protected virtual void SetOut(Visitor visitor) => EnterIntoBuilding(visitor, false);

    public void EnterIntoBuilding(Visitor visitor, bool enterBuilding)
    {
        OnTheRoadVisitors.Add(visitor);
        visitor.AddTask(
            new TaskInfo(VisitorFSMState.Walk)
            {
                Target = FindNearestCheckPoint(visitor),
                EnterBuilding = enterBuilding,
                WalkStopAnim = false,
                CompleteCb = () =>
                {
                    OnTheRoadVisitors.Remove(visitor);
                    VisitorTask(visitor);
                },
            }
        );
        visitor.PerformTask();
    }

    public BITrigger FindNearestCheckPoint(Visitor visitor) =>
        Nearest(
            building.CheckPointTriggers.Count > 0 ? building.CheckPointTriggers : building.EntrancePointTriggers,
            visitor.Data.Floor == BuildingConfig.Floor ? visitor : MarivosManager.I.MarivosBody.FloorDic[BuildingConfig.Floor]
        );

    public BITrigger FindNearestEntrancePoint(Visitor visitor) => Nearest(building.EntrancePointTriggers, visitor);

    /// <summary>Before the door it turns out whether there is a place. Where there is not even a line, one walks on.</summary>
    public virtual void VisitorTask(Visitor visitor)
    {
        if (TryToConsume(visitor, isLineUp: false))
            return;
        if (building.EnterLineUpTriggers.Count > 0)
            EntryLine.Join(visitor, () => NotiVisitorLineUp());
        else
            TurnAway(visitor);
    }

    /// <summary>Takes a free place for the guest and sends them there with <see cref="ComeIn"/>; false when there is none.</summary>
    public virtual bool TryToConsume(Visitor visitor, bool isLineUp) => false;

    /// <summary>For a guest who has reached the door: these tasks replace all others. From the line it is only a step.</summary>
    protected void ComeIn(Visitor visitor, bool isLineUp, params ReadOnlySpan<TaskInfo> tasks)
    {
        // The tail of a line may reach beyond the ground that the room knows.
        if (isLineUp && building.Get<DeckJPSUtility>().SelectJPSRoot(building.bId)?.CellAt(building.ToLocal(visitor.WorldPlace)) != null)
            StepInside(visitor);
        visitor.Do(visitor.Data.PathID == building.Data.Id ? tasks : [EntranceTask(visitor), .. tasks]);
    }

    /// <summary>
    /// The <see cref="SetOut"/> of a room without a line, whose guest has a place from afar: the tasks follow a change of deck, if
    /// there is one, and nobody stops at the door.
    /// </summary>
    protected void SetOutForPlace(Visitor visitor, params ReadOnlySpan<TaskInfo> tasks)
    {
        visitor.AddTask(EntranceTask(visitor));
        visitor.Data.TaskInfos.AddRange(tasks);
        visitor.PerformTask();
    }

    protected static TaskInfo WalkTo(BITrigger place) => new(VisitorFSMState.Walk) { Target = place };

    /// <summary>The way to a place, and what is done there.</summary>
    protected static TaskInfo[] Visit(BITrigger place, VisitorFSMState stay, int message = VisitorFSMMsg.Enter) =>
        [WalkTo(place), new TaskInfo(stay, message) { Target = place }];

    public TaskInfo EntranceTask(Visitor visitor) =>
        new(VisitorFSMState.Walk)
        {
            Target = FindNearestEntrancePoint(visitor),
            EnterBuilding = true,
            WalkStopAnim = false,
        };

    /// <summary>From the deck's ground to the room's, at a place that both know.</summary>
    public void StepInside(Visitor visitor)
    {
        visitor.Leave();
        visitor.Join(building.Data.Id);
    }

    /// <summary>Whenever a place may have become free. True if the first in the line got it.</summary>
    public bool NotiVisitorLineUp() => EntryLine.Offer(LetInFromLine);

    public void NotiAllVisitorLineUp()
    {
        while (NotiVisitorLineUp()) { }
    }

    public bool IsLineUp() => LineUpVisitors.Count + ToLineUpVisitors.Count > 0;

    public virtual void VisitorToExit(Visitor visitor) => visitor.Do(new TaskInfo(VisitorFSMState.Exit) { Target = building.ExitTrigger });

    public override void VisitorExit(Visitor visitor)
    {
        RemoveVisitor(visitor);
        DeckFsmImpl.I.VisitorExitBuilding(visitor, building);
    }

    /// <summary>For somebody still on the deck, who can't be served after all.</summary>
    protected void TurnAway(Visitor visitor)
    {
        RemoveVisitor(visitor);
        DeckFsmImpl.I.SendStrolling(visitor);
    }

    public override void RemoveVisitor(Visitor visitor)
    {
        base.RemoveVisitor(visitor);
        OnTheRoadVisitors.Remove(visitor);
        foreach (WaitingLine line in Lines)
            line.Remove(visitor);
    }

    public virtual void BuildingUpgrade() { }

    /// <summary>After an upgrade or with new staff: all who wait look again whether they can be served.</summary>
    public virtual void ContinueToRun()
    {
        NotiAllVisitorLineUp();
        NotiVisitorPayLineUp();
        OfferStaff(_ => true);
    }

    public override void OnUpdate(float deltaTime, float speedUpDeltaTime)
    {
        base.OnUpdate(deltaTime, speedUpDeltaTime);

        // A job that ends may close other views or raise new ones.
        _running.Clear();
        foreach (List<ManualOperationView> views in building.ManualOperationViews.Values)
            if (views.Count > 0)
                _running.AddRange(views);
        foreach (ManualOperationView view in _running)
            view.OnUpdate(speedUpDeltaTime);
    }

    /// <summary>The player has tapped a job.</summary>
    public virtual void StartOperation(ManualOperationView view) { }

    public virtual void HandleOperationComplete(ManualOperationView view, TaskInfo? task) { }

    public void OnOperationComplete(ManualOperationView view, bool removeView)
    {
        TaskInfo? task = view.Task;
        if (removeView)
            building.RemoveOperationView(view);
        HandleOperationComplete(view, task);
    }

    /// <summary>For when somebody has been hired for a job: what waited for the player's tap is done for free.</summary>
    protected void CompleteAll(OperationType job)
    {
        foreach (ManualOperationView view in building.ManualOperationViews[job].ToArray())
            OnOperationComplete(view, removeView: true);
    }

    public override void ResetStatus()
    {
        base.ResetStatus();
        OnTheRoadVisitors.Clear();
        foreach (WaitingLine line in Lines)
            line.Clear();
    }

    private WaitingLine[] Lines => [EntryLine, PayLine, ConsultLine];

    private static BITrigger Nearest(List<BITrigger> points, Node to)
    {
        BITrigger? nearest = null;
        foreach (BITrigger point in points)
            if (nearest == null || Distance(point) < Distance(nearest))
                nearest = point;
        return nearest!;

        float Distance(BITrigger point) => Vector2.DistanceSquared(point.ToWorld(), to.ToWorld());
    }
}
