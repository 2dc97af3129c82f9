namespace Marivos.Tests;

/// <summary>The whole game without a window, and somebody who plays it. An error in the log fails the test at its end.</summary>
public sealed class HeadlessRobot : Robot
{
    // Beside the start of the first game, which would otherwise begin with it late and wait.
    static HeadlessRobot() => Catalogue.ReadAhead(GameContent.Assembly);

    /// <param name="scene">Through the loading screen to the scene. Without it, all services and data are there and nothing else.</param>
    public HeadlessRobot(Store? store = null, bool scene = false)
        : this(Bare(store), scene) { }

    public HeadlessRobot(Machine machine, bool scene = false)
        : base(scene ? new Game(machine) : Game.WithoutScene(machine))
    {
        Until(() => Game.Loaded && Get<Stage>().Canvas.All<LoadingPanel>() is []);
        Run(0.01f);
    }

    /// <summary>No window, no sound; change it with "with".</summary>
    public static Machine Bare(Store? store = null) =>
        new Machine(new NoScreen(), new Silence(), store ?? new Store(), GameContent.Assembly).WithGallery();

    public override void Dispose()
    {
        Log log = Get<Log>();
        base.Dispose();
        if (log.TakeErrors() is [var first, ..])
            Assert.Fail(first.ToString());
    }
}
