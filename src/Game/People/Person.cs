namespace Marivos;

/// <summary>Lives in game time.</summary>
public interface IPerson
{
    void OnUpdate(float deltaTime);
    void VisitorDurationUpdate(float addTime);
}

/// <summary>Anybody aboard: walks, and works through a list of tasks, the first of which is under way.</summary>
public abstract partial class Person : Node, IPerson, IWalker
{
    private readonly object?[] _taskMessage = [null];
    private PersonDir _curDir;
    private (Action? Then, PersonDir Facing, bool Stops) _walkEnd;

    /// <summary>A passenger who is only for show has none.</summary>
    public PersonData Data { get; private set; } = null!;

    /// <summary>Who tells them what to do.</summary>
    public BaseFsmImpl? FsmImpl { get; private set; }
    public FSMSystem? Fsm { get; private set; }

    public float DefaultMoveSpeed { get; private set; }
    public float MoveSpeed { get; set; }

    public bool HasTask => Data.TaskInfos.Count > 0;

    public PathFinder? Ground => Data != null && Ways.SelectJPSRoot(Data.PathID) is { } ground && ground.Ground == Parent ? ground : null;

    /// <summary>Staff keep their posts, and guests the place where they use something.</summary>
    public bool GivesWay =>
        !IsSeated && (PersonSk.Stance == Stance.Walk || this is Visitor && PersonSk.Playing.EndsWith("idle", StringComparison.Ordinal));

    protected AssetsManager Assets => field ??= Get<AssetsManager>();
    private DeckJPSUtility Ways => field ??= Get<DeckJPSUtility>();

    // Made once, since somebody sets out many times a second.
    private Action<PlayerDir> OnTurn => field ??= Turn;
    private Action OnArrival => field ??= EndWalk;

    protected void Init(PersonData? data)
    {
        Data = data!;
        _curDir = PersonDir.None;
        MoveSpeed = DefaultMoveSpeed = Get<TilemapSettingsModel>().TilemapSettings.MoveSpeed;
        foreach (Node part in All<Node>())
            part.Tag = UICommon.Tag_Person;
        PauseAnim(data != null && MarivosManager.I.PauseMark);
        if (data != null)
            VisitorManager.I.ListenUpdate(this);
    }

    public void SetFSM(BaseFsmImpl? fsmImpl, FSMSystem? fsm)
    {
        FsmImpl = fsmImpl;
        Fsm = fsm;
    }

    /// <summary>Puts them under a director, with these ways to behave and no task.</summary>
    public void Follow(BaseFsmImpl director, Enum firstState, params ReadOnlySpan<FSMState> states)
    {
        var fsm = new FSMSystem(states);
        SetFSM(director, fsm);
        CompleteAllTask();
        fsm.Run(FSMState.NameOf(firstState));
    }

    public void AddTask(TaskInfo task) => Data.TaskInfos.Add(task);

    public void AddNewTask(TaskInfo task)
    {
        CompleteAllTask();
        AddTask(task);
    }

    /// <summary>Drops whatever was to be done, then does this.</summary>
    public void Do(params ReadOnlySpan<TaskInfo> tasks)
    {
        AddNewTask(tasks[0]);
        Data.TaskInfos.AddRange(tasks[1..]);
        PerformTask();
    }

    public TaskInfo FirstTask() => Data.TaskInfos[0];

    /// <summary>Begins the first task, or begins it again. A state that is on already only hears the message.</summary>
    public void PerformTask()
    {
        if (Fsm is not { } fsm || Data.TaskInfos is not [var task, ..])
            return;
        if (fsm.CurStateName != task.FsmStateName)
            fsm.Perform(task.FsmStateName);

        // One array serves for all tasks, and a state may begin the next while it still reads this one.
        object? interrupted = _taskMessage[0];
        _taskMessage[0] = task;
        fsm.HandleMessage(task.FsmStateMsg, _taskMessage);
        _taskMessage[0] = interrupted;
    }

    public void CompleteTask()
    {
        if (HasTask)
            Data.TaskInfos.RemoveAt(0);
    }

    public void NextTask()
    {
        CompleteTask();
        PerformTask();
    }

    public void CompleteAllTask() => Data.TaskInfos.Clear();

    /// <summary>Past the tasks, which stay as they are.</summary>
    public void SwitchFsmState(Enum state, int cmd, params object?[] msg)
    {
        Fsm?.Perform(FSMState.NameOf(state));
        Tell(cmd, msg);
    }

    /// <summary>A message to the state that is on, if any.</summary>
    public void Tell(int cmd, params object?[] msg) => Fsm?.HandleMessage(cmd, msg);

    public void CancelFsmDelay()
    {
        Tell(VisitorFSMMsg.ForceExit);
        Tell(CommonFSMMsg.CancelDelay);
    }

    /// <summary>Goes over to a deck or a room, without moving.</summary>
    public virtual void Join(int pathId)
    {
        Data.PathID = pathId;
        Ways.Join(this, pathId);
    }

    /// <summary>Stops a walk; nobody hears of its end.</summary>
    public void Leave() => Ways.Leave(this, Data.PathID);

    /// <summary>To a place on the ground that they have joined. It takes the place of the walk under way.</summary>
    public void Walk(Vector2 tarPos, Action? completeCb, PersonDir stopDir = PersonDir.None, bool playStopAnim = true)
    {
        _walkEnd = (completeCb, stopDir, playStopAnim);
        Ways.Walk(this, Data.PathID, tarPos, MoveSpeed, OnTurn, OnArrival);
    }

    /// <summary>To where one stands to use something, and then facing it.</summary>
    public void Walk(BITrigger target, Action? completeCb, bool playStopAnim = true) =>
        Walk(Parent!.ToLocal(target.StandAPos), completeCb, target.StandDirA, playStopAnim);

    public void CancelWalk()
    {
        Leave();
        StopAnimation(PersonDir.None);
    }

    public virtual void OnUpdate(float deltaTime) => Fsm?.Update(deltaTime);

    public void VisitorDurationUpdate(float addTime) => OnVisitorDurationUpdate(addTime);

    protected virtual void OnVisitorDurationUpdate(float addTime) { }

    public virtual void Dispose() => this.StopRoutines();

    protected override void OnDestroy() => VisitorManager.I.RemoveListenUpdate(this);

    private void EndWalk()
    {
        (Action? then, PersonDir facing, bool stops) = _walkEnd;
        _walkEnd = default;
        if (stops)
            StopAnimation(facing);
        then?.Invoke();
    }

    /// <summary>People are seen only at a slant, so a straight way keeps the half of the last facing that it says nothing about.</summary>
    private void Turn(PlayerDir way)
    {
        _curDir = (PersonDir)way switch
        {
            PersonDir.None => _curDir,
            PersonDir.Left => _curDir.ShowsBack ? PersonDir.LeftUp : PersonDir.LeftDown,
            PersonDir.Right => _curDir.ShowsBack ? PersonDir.RigthUp : PersonDir.RigthDown,
            PersonDir.Up => _curDir.IsMirrored || _curDir == PersonDir.None ? PersonDir.LeftUp : PersonDir.RigthUp,
            PersonDir.Down => _curDir.IsMirrored ? PersonDir.LeftDown : PersonDir.RigthDown,
            var slant => slant,
        };
        ChangePlayerAnimation(_curDir);
    }
}

public static class Facings
{
    extension(PersonDir dir)
    {
        /// <summary>One of the four ways in which people are drawn.</summary>
        public bool IsSlanted => dir is >= PersonDir.LeftUp and <= PersonDir.RigthDown;
        public bool ShowsBack => dir is PersonDir.LeftUp or PersonDir.RigthUp;
        public bool IsMirrored => dir is PersonDir.LeftUp or PersonDir.LeftDown;
    }
}
