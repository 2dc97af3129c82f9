namespace Marivos;

/// <summary>One robot player over many sittings on one machine, with one diary and one set of books.</summary>
public sealed partial class RobotCareer(Machine machine)
{
    /// <summary>Minutes of play, and then minutes away: a coffee, a mere restart, a night.</summary>
    private static readonly (int Play, int Away)[] Habits = [(20, 30), (50, 0), (110, 9 * 60), (70, 3)];

    private readonly UntakenRewards _untaken = new();
    private int _sittings;
    private int _absences;

    /// <summary>With these the player is careless.</summary>
    public RandomSource? Whims { get; init; }

    public PlayDiary Diary { get; } = new();
    public CoinLedger Coins { get; } = new();
    public GoodsLedger Goods { get; } = new();
    public List<LogLine> Errors { get; } = [];
    public int Taps { get; private set; }

    /// <summary>The last sitting has ended so.</summary>
    public bool IsStuck { get; private set; }

    /// <summary>As the last sitting has left it; none before the first.</summary>
    public GameStatus? GameStatus { get; private set; }

    /// <summary>The missions that ran when the last sitting ended.</summary>
    public IReadOnlyList<MissionConfig> OpenMissions { get; private set; } = [];

    private SimulatedClock Clock => (SimulatedClock)machine.WallClock;

    /// <summary>So long in all, in sittings with breaks between them, or until it is stuck.</summary>
    public void Play(float seconds)
    {
        while (true)
        {
            (int minutes, int away) = Habits[_sittings % Habits.Length];
            Sit((_, player) => player.Play(MathF.Min(minutes * 60, seconds - (float)Diary.Seconds)));
            if (IsStuck || Diary.Seconds >= seconds)
                return;
            StayAway(TimeSpan.FromMinutes(away));
        }
    }

    /// <summary>Starts the game, lets the player play, and quits.</summary>
    public void Sit(Action<Robot, RobotPlayer> play, float secondsPerFrame = Robot.FrameTime)
    {
        var robot = new Robot(new Game(machine with { Seed = machine.Seed + 1000 * _sittings++ })) { SecondsPerFrame = secondsPerFrame };
        IsStuck = false;
        Log log = robot.Get<Log>();
        using (robot)
        {
            try
            {
                play(robot, new RobotPlayer(robot, Diary, Coins, Goods) { Whims = Whims });
            }
            catch (TimeoutException stuck)
            {
                IsStuck = true;
                Log.Error("The robot is stuck", stuck);
            }
            catch (OperationCanceledException) { } // a careless player leaves in any frame
            Taps += robot.Taps;
            if (robot.Game.Loaded)
            {
                TakeStock(robot.Get<MarivosSaveModel>(), robot.Get<AssetsManager>());
                foreach (SaveFault fault in new SaveCheck(robot.Get<Tables>()).Faults(machine.Store))
                    Log.Error($"The next start would take this game for damaged. {fault}");
            }
        }
        Errors.AddRange(log.TakeErrors());
    }

    public void StayAway(TimeSpan time)
    {
        Clock.Pass(time);
        _absences += time.TotalMinutes >= UserManager.OfflineMinutesMin ? 1 : 0;
        Diary.Note($"restart after {time.TotalMinutes:0} minutes away");
    }

    public IEnumerable<string> Report() => [.. Diary.Lines, "", .. Summary()];

    public IEnumerable<string> Summary() =>
        [
            .. Diary.Summary(),
            "open missions: " + string.Join(", ", OpenMissions.Select(mission => $"{mission.Id} {mission.Type}")),
            "",
            .. Coins.Summary(),
            .. Goods.Summary(),
            .. Errors.GroupBy(error => error.Text).Select(alike => $"error, {alike.Count()} times: {alike.First()}"),
        ];

    private void TakeStock(MarivosSaveModel save, AssetsManager assets)
    {
        Coins.Close(save);
        Goods.Close(save);
        _untaken.Look(save, Diary.Seconds);
        GameStatus = new GameStatus(save);
        if (Diary.Count(Deed.TimeAway) > _absences)
            Log.Error("A time away was paid more than once");
        OpenMissions = [.. save.MissionSaveData.CurIds.Select(id => assets.GetMissionConfig(id)!)];
    }
}
