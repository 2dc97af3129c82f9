namespace Marivos;

/// <summary>
/// What the log and the wheel share: they pay at once, and what they have paid is celebrated when they close, however that comes about.
/// </summary>
public abstract class DailyPanel : CommonPopUpPanel
{
    public required Button CloseBtn { get; init; }

    public override bool HidesMainScreen => true;

    protected GetRewardInfo? Paid { get; set; }

    public override void Show(object?[] args)
    {
        base.Show(args);
        ShowAnim();
        PauseScene();
    }

    /// <summary>The counters catch up when the goods have flown to them.</summary>
    /// <returns>The line for the reward popup; none if there was nothing to pay.</returns>
    protected RewardInfo? Pay(GoodsType type, int amount, AddPropertyType source)
    {
        bool isOnlyForTheWheel = type == GoodsType.Invest && source != AddPropertyType.Turntable;
        if (amount < 1 || Currency.Of(type) == null || isOnlyForTheWheel)
            return null;
        Get<MarivosSaveModel>().Gain(type, amount, source);
        return new RewardInfo(type, amount);
    }

    protected override void OnHide()
    {
        base.OnHide();
        if (!GameEnds && Paid is { RewardInfos.Count: > 0 })
            Get<GetRewardUIExecutor>().Show(Paid);
    }
}
