/*
 * Drives a headless game with made-up pointer, wheel and finger input and checks where the scene
 * camera ends up. xUnit builds a new instance for each test case, so the constructor's limits
 * (sizes 4 to 9, a field of 100 by 65 units) and its start at the origin hold anew each time.
 * Tests then step the robot and read Place, Size or View from the camera.
 */
namespace Marivos.Tests;

public sealed class CameraTests : IDisposable
{
    private readonly HeadlessRobot _robot = new();
    private readonly SceneViewCtrl _view;
    private readonly Camera _camera;

    public CameraTests()
    {
        _view = _robot.Get<SceneViewCtrl>();
        _camera = _robot.Get<Camera>();
        _view.Ready(4, 9, 0.0675f, [new(-50, -27), new(-50, 38), new(50, -27), new(50, 38)]);
        _view.SetMainCamera(default, 9);
    }

    public void Dispose() => _robot.Dispose();

    [Fact]
    public void A_slip_is_no_drag()
    {
        _robot.Drag(new(300, 300), new(308, 300));
        Assert.Equal(default, _camera.Place);
    }

    [Theory]
    [InlineData(0, true), InlineData(4, false)]
    public void A_flick_glides_on_unless_the_finger_rested(int framesAtRest, bool glides)
    {
        // The finger goes from 600 to 360 in six steps of 40, then stays at 360 for any frames at
        // rest.
        for (int frame = 0; frame <= 6 + framesAtRest; frame++)
            _robot.Step(new Input(new(600 - 40 * Math.Min(frame, 6), 300), true));
        // Only 200 of the 240 pixels count as pull, as the first step of 40 is left out. What
        // Place shows beyond that is glide.
        float pulled = _camera.ToWorld(new(560, 0)).X - _camera.ToWorld(new(360, 0)).X;
        _robot.Step(new Input(new(360, 300), false));
        _robot.Run(3);
        Assert.InRange(_camera.Place.X - pulled, glides ? 1 : -0.01f, glides ? 20 : 0.01f);
    }

    [Fact]
    public void The_wheel_keeps_what_is_under_the_pointer_and_stops_at_the_limit()
    {
        Vector2 pixel = new(200, 500);
        Vector2 under = _camera.ToWorld(pixel);
        _robot.Wheel(pixel, 40);
        _robot.Run(1);
        Assert.Equal(4, _camera.Size, 0.01f);
        Assert.InRange(Vector2.Distance(under, _camera.ToWorld(pixel)), 0, 0.01f);
    }

    [Fact]
    public void Spreading_two_fingers_zooms_in()
    {
        for (int frame = 0; frame < 8; frame++)
            _robot.Step(new Input(new(500 - frame * 20, 300), true) { Fingers = new Finger[] { new(1, new(600 + frame * 20, 300)) } });
        _robot.Run(1);
        Assert.InRange(_camera.Size, 4, 6);
    }

    [Fact]
    public void It_stops_at_the_edge_yet_a_focus_during_the_glide_reaches_beyond()
    {
        _view.SetMainCamera(new(30, 0), 9);
        // The short wait leaves the camera gliding when EventFocus is called, and the glide must
        // not carry it off 49 afterwards.
        _robot.Drag(new(1000, 300), new(20, 300), 0.2f);
        Assert.Equal(50, _camera.View.Left + _camera.View.Width, 0.02f);
        int arrivals = 0;
        _view.EventFocus(new(49, 0), () => arrivals++);
        _robot.Run(2);
        Assert.Equal(1, arrivals);
        Assert.Equal(49, _camera.Place.X, 0.02f);
    }

    [Theory]
    [InlineData("mine", false, true), InlineData("other", false, false), InlineData("other", true, true)]
    public void Only_its_owner_or_a_reset_opens_the_lock(string id, bool reset, bool moves)
    {
        _view.Pause(true, "mine");
        _view.Pause(false, id, reset);
        _robot.Drag(new(600, 300), new(300, 300));
        Assert.Equal(moves, _camera.Place != default);
    }
}
