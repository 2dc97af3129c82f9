namespace Marivos;

/// <summary>After how many voyages the game asks for stars: <c>first</c> counts all, <c>followUp</c> those of a later sitting.</summary>
public sealed class RateParam
{
    public int first;
    public int followUp;
}

public sealed partial class TutorialManager
{
    /// <summary>Nobody ashore reads the stars, so one question is enough.</summary>
    private static readonly RateParam AskOnce = new() { first = 3, followUp = int.MaxValue };

    private const double IdleSeconds = 20;

    private bool _hadPopUpRate;
    private RateParam? _rateParam;

    /// <summary>After a voyage was settled; once in a sitting at most, and not before the player has nothing better to do.</summary>
    public async void Rate()
    {
        if (_hadPopUpRate || !IsRatingDue())
            return;
        _hadPopUpRate = true;
        await Get<MainThread>().Until(IsPlayerIdle, _sailBtnRect);
        Get<UserManager>().SetShowRate();
        Get<RatePanelExecutor>().Show();
    }

    private bool IsPlayerIdle() =>
        CurMode() == TutMode.None
        && Get<UISystem>().IsClear
        && MainScreen.IsAtRest
        && Get<Clock>().Seconds - Get<Pointer>().LastDeed > IdleSeconds;

    private bool IsRatingDue()
    {
        _rateParam ??= JsonUtils.ToObject<RateParam>(Get<Calvex>().GetOnlineParam(nameof(RateParam)));
        RateParam voyages = _rateParam ?? AskOnce;
        UserData user = Get<UserManager>().UserData;
        if (user.CompleteRate)
            return false;
        return user.IsShowRate ? Sailing.ThisRoundSailCount >= voyages.followUp : Save.SailingSaveData.CompleteSailCount >= voyages.first;
    }
}
