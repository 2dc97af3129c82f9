namespace Marivos;

/// <summary>One link of the endless chain.</summary>
public sealed class EndlessGiftItem() : GiftPackItem("gift_endless")
{
    private const int FirstStep = 1;
    private const float Beat = 0.2f;
    private const float LockFall = -220;

    private static readonly Vector2 LockHop = new(66.5f, 43);

    private EndlessGiftConfig _step = null!;

    public required Box btnCon { get; init; }
    public required Box yesImage { get; init; }

    /// <summary>It rests in the middle of a holder of its own.</summary>
    public required Box lockImage { get; init; }
    public required Sparks xingxing_yes { get; init; }
    public required Sparks xingxing_lock { get; init; }

    protected override bool IsOpen => Gifts.OpenEndlessStep == _step;

    public void Init(EndlessGiftConfig step)
    {
        _step = step;
        Name = $"step{step.Id}";
        ShowPack(Packs.Of(step), step.CostType, step.InappId, step.Off);
        ItemBg.Chosen = IsOpen;
        if (!IsOpen)
            ItemBg.Tone = Theme.Steel;
        payBtn.Interactable = IsOpen;
        btnCon.Scale = 1;
        yesImage.Active = false;
        lockImage.Active = !IsOpen;
        lockImage.Place = default;
        lockImage.Rotation = 0;
        lockImage.Alpha = 1;
    }

    /// <summary>Adds to the sequence how its button gives way to a tick.</summary>
    public Sequence AnimaState(Sequence sequence)
    {
        yesImage.Active = true;
        yesImage.Scale = 0;
        return sequence
            .Append(Beat, btnCon.Scaling(1, 0))
            .Call(xingxing_yes.Burst)
            .Append(Beat, yesImage.Scaling(0, 1), Ease.OutBack)
            .Interval(Beat);
    }

    /// <summary>It has just become the open one: the lock springs off and falls.</summary>
    public void LockAnima()
    {
        lockImage.Active = true;
        xingxing_lock.Burst();
        Animate()
            .Insert(0, 3 * Beat, lockImage.Turning(0, -90))
            .Insert(0, Beat, lockImage.Moving(default, LockHop), Ease.OutQuad)
            .Insert(Beat, 2 * Beat, lockImage.MovingY(LockHop.Y, LockFall), Ease.InQuad)
            .Insert(Beat, 3 * Beat, lockImage.Fading(1, 0))
            .Insert(0, 2 * Beat, btnCon.Scaling(0, 1), Ease.OutBack)
            .Then(() => lockImage.Active = false);
    }

    protected override void Take(List<PackItem> goods)
    {
        Gifts.AddAdCount();
        Gifts.AddEndPayId(_step.Id);
        GetRewardInfo reward = Packs.Grant(goods, AddPropertyType.gift_endless);
        reward.Type = GetRewardPanelType.EndlessGift;
        if (_step.CostType == CostType.Ad)
            Track.AdjustEvent(AdjustTokens.EndlessVideo);
        if (_step.Id == FirstStep)
            Track.AdjustEvent(AdjustTokens.FirstEndlessStep);
        Get<EndlessGiftExecutor>().RefreshAnimaState();
        Get<GetRewardUIExecutor>().Show(reward);
    }
}
