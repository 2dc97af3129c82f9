namespace Marivos.Tests;

/// <summary>A game with nothing on its canvas but what a test puts there, and a finger that it moves pixel by pixel.</summary>
public sealed class CanvasRig : IDisposable
{
    public const float FrameTime = 1 / 50f;

    private readonly HeadlessRobot _robot;
    private Input _held;

    public CanvasRig(int width = 1920, int height = 1080) =>
        _robot = new HeadlessRobot(HeadlessRobot.Bare() with { Screen = new NoScreen(width, height) });

    public Kit Kit => field ??= new Kit(Get<Catalogue>());

    public T Get<T>()
        where T : class => _robot.Get<T>();

    public T Show<T>(T box)
        where T : Box
    {
        Get<Stage>().Canvas[EUILayer.center].Add(box);
        Run(FrameTime);
        return box;
    }

    public void Step(Input input)
    {
        _held = new Input(input.Place, input.Down);
        _robot.Game.Step(input, FrameTime);
    }

    public void Run(float seconds)
    {
        for (int i = 0; i < MathF.Round(seconds / FrameTime); i++)
            Step(_held);
    }

    public void Tap(Box box) => Tap(box.ToWorld(box.Centre));

    public void Tap(Vector2 pixel)
    {
        AwaitReadiness(pixel);
        Step(new Input(pixel, true));
        Step(new Input(pixel, false));
    }

    /// <summary>The finger stays down at the end.</summary>
    public void Drag(Vector2 from, Vector2 step, int frames)
    {
        AwaitReadiness(from);
        for (int i = 0; i <= frames; i++)
            Step(new Input(from + step * i, true));
    }

    public void Lift() => Step(_held with { Down = false });

    public void Dispose() => _robot.Dispose();

    private void AwaitReadiness(Vector2 pixel)
    {
        for (int frames = 0; !Get<Pointer>().Hears(pixel); frames++)
        {
            Assert.True(frames < 1000, $"No tap is heard at {pixel}");
            Run(FrameTime);
        }
    }
}
