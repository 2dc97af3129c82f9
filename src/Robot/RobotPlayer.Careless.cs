namespace Marivos;

// What a careless person does in between: close what should be answered, tap elsewhere while a guide speaks, and leave.
public sealed partial class RobotPlayer
{
    private const float Distraction = 0.3f;

    /// <summary>Seconds until it leaves, on average.</summary>
    private const float Stay = 240;

    /// <summary>With these it is careless.</summary>
    public RandomSource? Whims { get; init; }

    private bool Whim(float chance) => Whims?.Between(0f, 1) < chance;

    /// <summary>Whatever the game waits for, it closes the screen in front or taps anywhere.</summary>
    private bool Stray()
    {
        if (!Whim(Distraction))
            return false;
        SlabButton? cross = FrontPanel()?.All<SlabButton>().Find(button => button.WayOut != WayOut.None);
        switch (Whims!.Below(3))
        {
            case 0 when TapAny(cross):
                return true;
            case 1:
                return GoBack();
            default:
                _robot.TapAt(Middle * new Vector2(Whims.Between(0, 2f), Whims.Between(0, 2f)));
                return true;
        }
    }

    private void LeaveOnAWhim()
    {
        if (Whim(_robot.SecondsPerFrame / Stay))
            throw new OperationCanceledException("The player has left");
    }
}
