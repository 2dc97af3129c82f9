namespace Marivos.Tests;

/// <summary>A tap goes to what the player saw when the hand set out.</summary>
public sealed class AimTests : IDisposable
{
    private static readonly Vector2 Middle = new(960, 540);

    private readonly CanvasRig _rig = new();
    private int _clicks;

    public void Dispose() => _rig.Dispose();

    [Theory]
    [InlineData(false, 0.4f, 0.1f, 5)]
    [InlineData(false, 0.1f, 0.2f, 4)]
    [InlineData(true, 0.4f, 0.1f, 5)]
    [InlineData(true, 0.1f, 0.2f, 0)]
    [InlineData(true, 0.1f, 0.6f, 0)]
    [InlineData(true, 0.1f, 1, 4)]
    public void Under_a_tapping_hand_a_button_waits_and_one_that_costs_waits_for_a_rest(bool spends, float first, float between, int heard)
    {
        _rig.Show(Counting()).Spends = spends;
        _rig.Run(first);
        for (int i = 0; i < 5; i++)
        {
            Click();
            _rig.Run(between);
        }
        Assert.Equal(heard, _clicks);
    }

    [Fact]
    public void A_price_that_comes_under_a_resting_hand_has_to_be_read_first()
    {
        Click();
        _rig.Run(1);
        _rig.Show(Counting()).Spends = true;
        foreach (int expected in (int[])[0, 1])
        {
            _rig.Run(0.9f);
            Click();
            Assert.Equal(expected, _clicks);
        }
    }

    [Fact]
    public void A_tapping_hand_pays_only_once()
    {
        Button dear = _rig.Show(Counting());
        dear.Spends = true;
        dear.Clicked += _rig.Get<Pointer>().RestAfterPayment;
        _rig.Run(1);
        for (int i = 0; i < 6; i++)
        {
            Click();
            _rig.Run(0.4f);
        }
        Assert.Equal(1, _clicks);
        _rig.Run(0.5f);
        Click();
        Assert.Equal(2, _clicks);
    }

    [Fact]
    public void What_jumps_under_the_hand_was_not_meant_but_swaying_does_no_harm()
    {
        Button button = _rig.Show(Counting());
        button.X = 200;
        _rig.Run(1);
        button.X = 0;
        _rig.Run(0.1f);
        Click();
        Assert.Equal(0, _clicks);
        _rig.Run(0.3f);
        button.X = 20;
        button.Scale = 0.9f;
        _rig.Run(0.1f);
        Click();
        Assert.Equal(1, _clicks);
    }

    [Fact]
    public void The_second_half_of_a_double_click_does_not_fall_through_what_the_first_has_closed()
    {
        _rig.Show(Counting());
        Button lid = _rig.Show(new Button { Extent = new(300) });
        lid.Clicked += () => lid.Active = false;
        _rig.Run(1);
        Click();
        _rig.Run(0.35f);
        Click();
        Assert.Equal((false, 0), (lid.Shown, _clicks));
        _rig.Run(0.2f);
        Click();
        Assert.Equal(1, _clicks);
    }

    [Fact]
    public void While_the_view_glides_nothing_in_the_scene_is_tapped()
    {
        Button marker = Counting();
        marker.Extent = new Vector2(100);
        _rig.Get<Stage>().World.Add(marker);
        _rig.Run(1);
        for (int frame = 0; frame < 10; frame++)
        {
            _rig.Get<Camera>().Place += new Vector2(0.2f, 0);
            _rig.Run(0.06f);
            Click();
        }
        Assert.Equal(0, _clicks);
        _rig.Run(0.4f);
        Click();
        Assert.Equal(1, _clicks);
    }

    [Fact]
    public void A_key_waits_as_a_finger_does()
    {
        _rig.Show(Counting()).GoesOn = true;
        foreach (int expected in (int[])[0, 1])
        {
            _rig.Step(new Input(Middle, false) { Keys = Key.Enter });
            Assert.Equal(expected, _clicks);
            _rig.Run(0.4f);
        }
    }

    private Button Counting()
    {
        var button = new Button { Extent = new(200) };
        button.Clicked += () => _clicks++;
        return button;
    }

    private void Click()
    {
        _rig.Step(new Input(Middle, true));
        _rig.Step(new Input(Middle, false));
    }
}
