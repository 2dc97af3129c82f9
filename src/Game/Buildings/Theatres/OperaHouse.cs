/*
 * Runs an opera house where guests draw a ticket if a machine is free, take a seat and hear a
 * concert. ShowToSeat queues these visits; BeginShow gives each listener a listening time, works
 * out when the finale starts and calls the pianist. The first listener to leave sets the state
 * back through VisitorToExit and has the pianist stop. IsPlaying and IsFinale follow from
 * CurOperaHouseState and the seconds played.
 */
using static Marivos.FacilityType;
using static Marivos.VisitorFSMMsg;

namespace Marivos;

public enum OperaHouseState
{
    WaitToPlay,
    Playing,
}

public sealed class OperaHouse(RoomParts parts) : Theatre(parts)
{
    protected override void SetUp() => FsmImpl = new OperaHouseFsmImpl(this);

    protected override void SubActivateEmployee(EmployeeSaveData eData, Employee employee)
    {
        base.SubActivateEmployee(eData, employee);
        if (employee is Performer performer)
            GetFsmImpl<OperaHouseFsmImpl>()!.AddPerformer(performer);
    }
}

/// <summary>Each guest listens for a time of their own. The concert is over when the first gets up.</summary>
public sealed class OperaHouseFsmImpl(OperaHouse house) : TheatreFsmImpl(house, OperaHouseSeatFacilityPoint, CustomId_Clean, PianoTimeOut)
{
    public const float PianoTimeOut = 15;
    public const string CustomId_Clean = "CleanP";

    private const VisitorFSMState Stay = VisitorFSMState.OperaHouseVisitorState;
    private const float FinaleSeconds = 5;

    private Performer? _performer;
    /// <summary>
    /// Runs on between concerts too; BeginShow sets it to zero, and IsFinale looks at it only while
    /// a concert is playing.
    /// </summary>
    private float _playedSeconds;

    public OperaHouseState CurOperaHouseState { get; private set; }
    public override bool IsPlaying => CurOperaHouseState == OperaHouseState.Playing;

    /// <summary>So many seconds into the concert the applause begins.</summary>
    public float FinaleFrom { get; private set; }
    public bool IsFinale => IsPlaying && _playedSeconds > FinaleFrom;

    /// <summary>Where nobody has been sent to it, the piano plays by itself.</summary>
    public bool PianoSounds =>
        IsPlaying && (_performer is not { Data.Status: PersonStatus.Busy } || _performer.PersonSk.Stance == Stance.Sit);

    public void AddPerformer(Performer performer)
    {
        _performer = performer;
        performer.Follow(this, PerformerFsmState.PerformerPlayPiano, new PerformerPianoState(performer));
    }

    public override bool HadEmployee(EmployeeType type) => type == EmployeeType.Performer ? _performer != null : base.HadEmployee(type);

    /// <summary>
    /// Runs for each guest who leaves, so later ones repeat these steps; HandlePerformerEndPlay
    /// does nothing unless the pianist is busy.
    /// </summary>
    public override void VisitorToExit(Visitor visitor)
    {
        base.VisitorToExit(visitor);
        HandleClean();
        // With or without a pianist: the cleaning keeps the doors shut from here on.
        CurOperaHouseState = OperaHouseState.WaitToPlay;
        HandlePerformerEndPlay();
    }

    public override void OnUpdate(float deltaTime, float speedUpDeltaTime)
    {
        base.OnUpdate(deltaTime, speedUpDeltaTime);
        _playedSeconds += speedUpDeltaTime;
    }

    public override void ResetStatus()
    {
        base.ResetStatus();
        CurOperaHouseState = OperaHouseState.WaitToPlay;
    }

    protected override FSMState[] MakeStates(Visitor visitor) => [new OperaHouseVisitorState(visitor)];

    protected override void ShowToSeat(Visitor visitor, BITrigger seat)
    {
        // Without a free machine the guest goes straight to the seat. Both visits use the same
        // state, so the message tells it whether to draw a ticket or sit down.
        BITrigger? machine = Take(OperaHouseTicketMachineFacilityPoint, visitor);
        TaskInfo[] ticket = machine == null ? [] : Visit(machine, Stay, OperaHouseTicketMsg);
        visitor.Do([.. ticket, .. Visit(seat, Stay, OperaHouseFindSeatMsg)]);
    }

    protected override void BeginShow(Visitor[] audience)
    {
        float shortest = float.MaxValue;
        foreach (Visitor listener in audience)
        {
            float seconds = CaluBehaviorTime(VisitorFSMState.OperaHouseToWatchState);
            shortest = MathF.Min(shortest, seconds);
            listener.Tell(OperaHouseToWatchMsg, seconds);
        }
        // The shortest time is known only after the loop. With times of 40, 43 and 47 seconds the
        // finale starts at 35, and the first listener gets up at 40.
        FinaleFrom = shortest - FinaleSeconds;
        _playedSeconds = 0;
        CurOperaHouseState = OperaHouseState.Playing;
        HandlePerformerPlay();
    }

    private void HandlePerformerPlay()
    {
        // With no pianist, or one who is not idle, the concert runs on without calling anybody to
        // the piano.
        if (_performer is not { Data.Status: PersonStatus.Idle })
            return;
        BITrigger piano = house.FindTriggers(OperaHousePianoFacilityPoint)[0];
        // Set before the task is handed out: from here PianoSounds stays false until he sits, and
        // HandlePerformerEndPlay finds somebody to stop.
        _performer.Data.Status = PersonStatus.Busy;
        _performer.Do(new TaskInfo(PerformerFsmState.PerformerPlayPiano, PerformerFsmMsg.StarPlayPiano) { Target = piano });
    }

    private void HandlePerformerEndPlay()
    {
        if (_performer is { Data.Status: PersonStatus.Busy })
            _performer.Do(new TaskInfo(PerformerFsmState.PerformerPlayPiano, PerformerFsmMsg.EndPlayPiano));
    }
}
