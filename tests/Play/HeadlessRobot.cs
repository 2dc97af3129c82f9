namespace Marivos.Tests;

/// <summary>The whole game without a window, and somebody who plays it. An error in the log fails the test at its end.</summary>
public sealed class HeadlessRobot : Robot
{
    public HeadlessRobot(Store? store = null)
        : base(new Game(new Machine(new NoScreen(), new Silence(), store ?? new Store(), typeof(Gallery).Assembly))) => Run(0.01f);

    public override void Dispose()
    {
        Log log = Get<Log>();
        base.Dispose();
        if (log.TakeErrors() is [var first, ..])
            Assert.Fail(first.ToString());
    }
}
