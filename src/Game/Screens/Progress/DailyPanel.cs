namespace Marivos;

/// <summary>
/// What the log and the wheel share: they are shown with <c>true</c> when they greet the player by themselves, they pay at once,
/// and what they have paid is celebrated when they close, however that comes about.
/// </summary>
public abstract class DailyPanel : CommonPopUpPanel
{
    public required Button CloseBtn { get; init; }

    public override bool HidesMainScreen => true;

    protected bool IsAutoPop { get; set; }
    protected GetRewardInfo? Paid { get; set; }

    public override void Show(object?[] args)
    {
        IsAutoPop = args is [true, ..];
        base.Show(args);
        ShowAnim();
        PauseScene();
    }

    /// <summary>The counters catch up when the goods have flown to them.</summary>
    /// <returns>The line for the reward popup; none if there was nothing to pay.</returns>
    protected RewardInfo? Pay(GoodsType type, int amount, AddPropertyType source)
    {
        MarivosSaveModel save = Get<MarivosSaveModel>();
        switch (amount < 1 ? null : (GoodsType?)type)
        {
            case GoodsType.coin:
                save.AddCoin(amount, source);
                break;
            case GoodsType.diamond:
                save.AddDiamond(amount, source);
                break;
            case GoodsType.Oil:
                save.AddOil(amount, source, overMax: true);
                break;
            case GoodsType.EmployeeCertificate:
                save.AddEmployeeCertificate(amount, source);
                break;
            case GoodsType.Invest when source == AddPropertyType.Turntable:
                save.AddInvest(amount, source);
                break;
            default:
                return null;
        }
        return new RewardInfo(type, amount);
    }

    protected override void OnHide()
    {
        base.OnHide();
        if (GameEnds)
            return;
        Action? next = IsAutoPop ? AutoPopLayerManger.I.PopNextUIExecutor : null;
        if (Paid is not { RewardInfos.Count: > 0 } paid)
        {
            next?.Invoke();
            return;
        }
        paid.OnComplete = next;
        Paid = null;
        Get<GetRewardUIExecutor>().Show(paid);
    }
}
