using static Marivos.VisitorFSMMsg;

namespace Marivos;

/// <summary>Every film tells its story in these acts, so that the audience knows when to gasp and when to laugh.</summary>
public enum FilmAct
{
    Titles,
    Journey,
    Danger,
    Joke,
    HappyEnd,
}

public sealed class Cinema(RoomParts parts) : Theatre(parts)
{
    public const string CustomId_MovieSk = "MovieSk";
    public const string CustomId_LiftLeftSk = "Stairs-Left";
    public const string CustomId_LiftRightSk = "Stairs-Right2";
    public const string CustomId_LightSk = "LightSk";

    /// <summary>Where each act begins, as a share of the film, and where the last one ends.</summary>
    private static readonly float[] Acts = [0, 0.08f, 0.33f, 0.56f, 0.8f, 1];

    private float _filmSeconds = 1;
    private float _shownSeconds;

    public bool IsShowing { get; private set; }

    /// <summary>Counts the films that were begun.</summary>
    public int Showings { get; private set; }

    /// <summary>How far the film has come, from 0 to 1.</summary>
    public float FilmShare => MathF.Min(_shownSeconds / _filmSeconds, 1);

    /// <summary>The act at a share of the film, and how far that act has come.</summary>
    public static (FilmAct Act, float Share) ActAt(float filmShare)
    {
        int act = (int)FilmAct.HappyEnd;
        while (act > 0 && filmShare < Acts[act])
            act--;
        return ((FilmAct)act, (filmShare - Acts[act]) / (Acts[act + 1] - Acts[act]));
    }

    public void BeginFilm(float seconds)
    {
        _filmSeconds = seconds;
        _shownSeconds = 0;
        Showings++;
        PlayMovieAnim(true);
    }

    public void PlayMovieAnim(bool play) => IsShowing = play;

    public override void ResetStatus()
    {
        base.ResetStatus();
        PlayMovieAnim(false);
    }

    protected override void SetUp() => FsmImpl = new CinemaFsmImpl(this);

    protected override void OnUpdate(float deltaTime) => _shownSeconds += IsShowing ? deltaTime : 0;
}

/// <summary>Ticket, up one stair, a film of the same length for all, down the other stair.</summary>
public sealed class CinemaFsmImpl(Cinema cinema) : TheatreFsmImpl(cinema, FacilityType.CinemaSeat, CustomId_Seat4, CinemaTimeOut)
{
    public const float CinemaTimeOut = 15;
    public const string CustomId_Seat4 = "Seat4";

    /// <summary>From one guest to the next who steps on the stair.</summary>
    private const float StairSeconds = 0.8f;

    private float _stairFreeIn;

    public override bool IsPlaying => cinema.IsShowing;

    private RoomFields Ways => cinema.Plan.Fields;

    public void FinishWatchMovie() => cinema.PlayMovieAnim(false);

    /// <summary>Keeps the next turn on the way down, and tells how many seconds it is until then.</summary>
    public float TakeTurnAtStair()
    {
        float wait = _stairFreeIn;
        _stairFreeIn += StairSeconds;
        return wait;
    }

    public override void OnUpdate(float deltaTime, float speedUpDeltaTime)
    {
        base.OnUpdate(deltaTime, speedUpDeltaTime);
        _stairFreeIn = MathF.Max(0, _stairFreeIn - speedUpDeltaTime);
    }

    public override void VisitorToExit(Visitor visitor)
    {
        visitor.IsWatchAFilm = false;
        visitor.Do(
            Pass(Ways.LiftDownTriggers[0]),
            new TaskInfo(VisitorFSMState.CinemaLineUp),
            Ride(LiftDown, Ways.LiftDownTriggers[1], PersonDir.RigthDown),
            new TaskInfo(VisitorFSMState.Exit) { Target = cinema.ExitTrigger }
        );
        HandleClean();
    }

    protected override FSMState[] MakeStates(Visitor visitor) =>
        [new VisitorWatchFilmState(visitor), new VisitorCinemaLineUpState(visitor)];

    protected override void ShowToSeat(Visitor visitor, BITrigger seat)
    {
        List<TaskInfo> way = [];
        foreach (Vector2 cell in Ways.LineUpAExitTriggers)
            way.Add(Pass(cell));
        for (int i = 0; i < Ways.LiftUpTriggers.Count - 1; i++)
            way.Add(Pass(Ways.LiftUpTriggers[i]));
        way.Add(Ride(LiftUp, Ways.LiftUpTriggers[^1], PersonDir.LeftUp));
        visitor.IsWatchAFilm = true;
        visitor.Do([.. way, .. Visit(seat, VisitorFSMState.WatchFilm)]);
    }

    protected override void BeginShow(Visitor[] audience)
    {
        float seconds = CaluBehaviorTime(VisitorFSMState.WatchFilm);
        cinema.BeginFilm(seconds);
        foreach (Visitor viewer in audience)
            viewer.Tell(WatchMovie, seconds);
    }

    private TaskInfo Pass(Vector2 cell) => new(VisitorFSMState.Walk) { TarPos = cinema.Plan.ToUnits(cell), WalkStopAnim = false };

    private TaskInfo Ride(int message, Vector2 cell, PersonDir dir) =>
        new(VisitorFSMState.Lift, message)
        {
            TarPos = cinema.Plan.ToUnits(cell),
            Elevation = cinema.Plan.HeightAt(cell),
            Dir = dir,
        };
}
