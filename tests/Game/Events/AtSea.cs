namespace Marivos.Tests;

/// <summary>A long voyage with passengers aboard, on which only one kind of event can come.</summary>
public sealed class AtSea : IDisposable
{
    private static readonly string[] Sources = ["drift", "Seek", "Scenery", "Randombox", "tip"];

    /// <param name="machine">Of an earlier game, to take its voyage up again.</param>
    public AtSea(SailingEventType only, Machine? machine = null, IScreen? screen = null)
    {
        Game =
            machine != null
                ? new Aboard(0, machine)
                : new Aboard(
                    4,
                    HeadlessRobot.Bare() with
                    {
                        Screen = screen ?? new NoScreen(),
                    },
                    before: save =>
                    {
                        SailingSaveData voyage = save.SailingSaveData;
                        voyage.IsAtWharf = false;
                        voyage.isFirstSail = false;
                        voyage.DuaTime = 3000;
                        voyage.EndPort = PortType.HongKong;
                    }
                );
        Save.CoinBooked += booking =>
        {
            if (Sources.Contains(booking.Source))
                Paid.Add(booking);
        };
        if (machine == null)
            Crowd.Board(4);
        Save.VisitorEventSaveData.AddRoleType(RoleType.Normal1);
        foreach (SailingEventType other in Enum.GetValues<SailingEventType>().Where(type => type != only))
            Save.VisitorEventSaveData.PerformCountDic[other] = int.MaxValue;
        Voyage.SailingTotalTimer += 80;
    }

    public Aboard Game { get; }
    public Robot Robot => Game.Robot;
    public MarivosSaveModel Save => Game.Save;
    public SailingSaveData Voyage => Save.SailingSaveData;
    public EventManager Events => Robot.Get<EventManager>();

    /// <summary>The coins that events have brought.</summary>
    public List<CoinBooking> Paid { get; } = [];

    public bool Shows<T>()
        where T : UIExecutor => Robot.Get<T>().GetPanel() != null;

    /// <summary>Like somebody who clicks again and again.</summary>
    public void Hammer(string name)
    {
        Robot.Until(() => Robot.Find(name) is { } box && Robot.Reach(box) != null);
        Robot.Run(0.4f);
        Box button = Robot.Find(name)!;
        Vector2 pixel = Robot.Reach(button)!.Value;
        for (int i = 0; i < 3 && button.Shown && !button.Destroyed; i++)
        {
            Robot.TapAt(pixel);
            Robot.Run(0.21f);
        }
    }

    /// <summary>Through the reward popup, back to a ship that moves and has no event left.</summary>
    public void Finish()
    {
        CloseReward();
        AssertQuiet();
    }

    public void CloseReward()
    {
        Robot.Until(() => Robot.Get<GetRewardUIExecutor>().GetPanel() is FeastPanel { CanClose: true }, 20);
        Robot.Tap("shadeBtn");
        Robot.Until(() => !Shows<GetRewardUIExecutor>(), 10);
    }

    public void AssertQuiet()
    {
        Assert.Empty(Events._sailingEventTypes);
        Assert.False(Game.Ship.PauseMark);
        Assert.False(Robot.Get<SceneViewCtrl>().IsPaused);
    }

    public void Dispose() => Game.Dispose();
}
