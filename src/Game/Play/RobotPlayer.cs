namespace Marivos;

/// <summary>Plays the game by itself with a robot's eyes and finger, and keeps a diary of it.</summary>
public sealed class RobotPlayer(Robot robot)
{
    private readonly List<(double Seconds, string What)> _diary = [];

    public IReadOnlyList<(double Seconds, string What)> Diary => _diary;

    /// <summary>Something worth a line in the diary, and a picture on a tour.</summary>
    public event Action<string>? Happened;

    public void Play(float seconds)
    {
        double end = robot.Seconds + seconds;
        // The first start may take minutes of baking, in which the robot's frames go by much faster.
        robot.Until(() => robot.Game.Loaded, atMost: float.MaxValue);
        Note("loaded");
        while (robot.Seconds < end)
            LookAround();
    }

    private void Note(string what)
    {
        _diary.Add((robot.Seconds, what));
        Happened?.Invoke(what);
    }

    private void LookAround()
    {
        IScreen screen = robot.Get<IScreen>();
        Vector2 middle = new Vector2(screen.Width, screen.Height) / 2, aside = middle * 0.7f;
        robot.Drag(middle, aside);
        robot.Wheel(middle, 1);
        robot.Drag(aside, middle);
        robot.Wheel(middle, -1);
        robot.Run(5);
    }
}
