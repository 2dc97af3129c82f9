namespace Marivos.Tests;

/// <summary>A hand that taps on without a look at what has come up, where the robot would wait.</summary>
internal static class Haste
{
    extension(Robot robot)
    {
        public void Click(Vector2 pixel)
        {
            robot.Step(new Input(pixel, true));
            robot.Step(new Input(pixel, false));
        }

        /// <param name="between">In seconds, from one press to the next.</param>
        public void DoubleClick(string name, float between)
        {
            Vector2 pixel = robot.PixelOf(robot.Find(name)!);
            robot.Click(pixel);
            robot.Run(between - 2 * Robot.FrameTime);
            robot.Click(pixel);
            robot.Run(1);
        }
    }
}
