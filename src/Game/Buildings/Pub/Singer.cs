/*
 * Keeps the pub's singer going through three songs without end. PubFsmImpl gives her the songs as
 * three tasks in one state, and the message tells which to perform. A delay after each song starts
 * the next.
 */
namespace Marivos;

public enum SingerFSMstate
{
    Front_sing = 6000,
}

/// <summary>Her three songs.</summary>
public static class SingerFSMMsg
{
    public const int SingMsg = 0;
    public const int Swinging = 1;
    public const int Wave = 2;
}

/// <summary>Sings on the pub's stage, whether anybody listens or not.</summary>
public sealed class Singer : Employee;

public sealed class SingerSingState(Singer singer) : EmployeeFSMState(singer, SingerFSMstate.Front_sing)
{
    /// <summary>
    /// Each song holds the stage for this long, so a full round takes 60.
    /// </summary>
    public const float AnimDua = 20;

    public override void OnHandleMessage(int cmd, params object?[] datas)
    {
        base.OnHandleMessage(cmd, datas);
        switch (cmd)
        {
            case SingerFSMMsg.SingMsg:
                Perform("front_sing", singer.NextTask);
                break;
            case SingerFSMMsg.Swinging:
                Perform("front_swinging", singer.NextTask);
                break;
            case SingerFSMMsg.Wave:
                // The last song asks for all three tasks again instead of the next one, which
                // closes the circle.
                Perform("front_wave", ((PubFsmImpl)FsmImpl).AddSingerSingTask);
                break;
        }
    }

    private void Perform(string song, Action next)
    {
        singer.PlayAnimation(song, false);
        PerformDelay(AnimDua, next);
    }
}
