namespace Marivos;

/// <summary>After how many voyages the game asks for stars: <c>first</c> counts all, <c>followUp</c> those of a later sitting.</summary>
public sealed class RateParam
{
    public int first;
    public int followUp;
}

public sealed partial class TutorialManager
{
    private static readonly RateParam Usual = new() { first = 3, followUp = 1 };

    private bool _hadPopUpRate;
    private RateParam? _rateParam;

    /// <summary>After a voyage was settled; once in a sitting at most, and never while a guide has something to say.</summary>
    public void Rate()
    {
        if (CurMode() == TutMode.None && IsRatingDue())
            AutoPopLayerManger.I.Insert2PopList(AskForStars);
    }

    private PanelPopData? AskForStars()
    {
        if (!IsRatingDue())
            return null;
        _hadPopUpRate = true;
        Get<UserManager>().SetShowRate();
        return new PanelPopData(Get<RatePanelExecutor>(), []);
    }

    private bool IsRatingDue()
    {
        _rateParam ??= JsonUtils.ToObject<RateParam>(Get<Calvex>().GetOnlineParam(nameof(RateParam)));
        RateParam voyages = _rateParam ?? Usual;
        UserData user = Get<UserManager>().UserData;
        if (_hadPopUpRate || user.CompleteRate)
            return false;
        return user.IsShowRate ? Sailing.ThisRoundSailCount >= voyages.followUp : Save.SailingSaveData.CompleteSailCount >= voyages.first;
    }
}
