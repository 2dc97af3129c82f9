namespace Marivos;

/// <summary>
/// Plays the game like a player. It taps things by their names, through the same input; what is hidden or covered it can't
/// reach either. Without a window it is thousands of times faster than life.
/// </summary>
public class Robot(Game game) : IDisposable
{
    private const float FrameTime = 1 / 30f;

    private Vector2 _finger;

    public Game Game => game;
    public Frame Frame => game.Frame;

    public T Get<T>() where T : class => game.Get<T>();

    public void Draw() => game.Draw();

    public void Run(float seconds)
    {
        for (float at = 0; at < seconds; at += FrameTime)
            Step(new Input(_finger, false));
    }

    public void Until(Func<bool> reached, float atMost = 120)
    {
        for (float at = 0; !reached(); at += FrameTime)
        {
            if (at > atMost)
                throw new TimeoutException($"Not reached within {atMost} s");
            Step(new Input(_finger, false));
        }
    }

    public bool Sees(string name) => Find(name) != null;

    /// <summary>Waits for it if need be.</summary>
    public void Tap(string name)
    {
        Until(() => Sees(name));
        Box box = Find(name)!;
        Vector2 place = box.ToWorld(new Vector2(box.Width, box.Height) * (Box.Middle - box.Pivot));
        _finger = Get<Stage>().Canvas.All<Box>().Contains(box) ? place : Get<Camera>().ToScreen(place);
        if (Get<Pointer>().Hit(_finger) is var hit && hit != box)
            throw new InvalidOperationException($"{box} can't be tapped: {hit?.ToString() ?? "nothing"} is there");
        Step(new Input(_finger, true));
        Run(0.5f);
    }

    public void Escape()
    {
        Step(new Input(_finger, false, Escape: true));
        Run(0.5f);
    }

    public virtual void Dispose()
    {
        game.Dispose();
        GC.SuppressFinalize(this);
    }

    protected virtual void Step(Input input) => game.Step(input, FrameTime);

    private Box? Find(string name)
    {
        Stage stage = Get<Stage>();
        return stage.Canvas.All<Box>().Concat(stage.World.All<Box>()).FirstOrDefault(box => box.Name == name && box.Shown);
    }
}
