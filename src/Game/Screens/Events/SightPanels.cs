namespace Marivos;

/// <summary>A living picture of all that is met at sea, of which one is shown.</summary>
public sealed class Postcard : Box
{
    public required Func<SailingEventType, Box> Paint { private get; init; }

    public void Show(SailingEventType sight)
    {
        foreach (Node before in Children.ToArray())
            before.Destroy();
        Add(Paint(sight));
    }
}

/// <summary>A question about a sight. Whoever does not say yes has ended the event.</summary>
public abstract class SightQuestion : EventPopup
{
    private bool _accepted;

    public required Postcard TitleImage { get; init; }
    public required Label desText { get; init; }

    protected void Ask(object?[] args, string textId, Button yes, Action then)
    {
        Open((SailingEventType)args[1]!);
        TitleImage.Show(EventType);
        desText.Say(textId, EventType.StressedTitle);
        Bind(
            yes,
            () =>
            {
                _accepted = true;
                ClosePanel();
                then();
            }
        );
    }

    protected override void OnClosed()
    {
        if (!_accepted)
            Events.CloseCurEvent();
    }
}

public sealed class NewSpecialSceneryExecutor() : DeclinableEventExecutor(EUILayer.overlay, typeof(NewSpecialSceneryPanel));

/// <summary>A passenger asks for a detour.</summary>
public sealed class NewSpecialSceneryPanel : SightQuestion
{
    public required Icon headPortrait { get; init; }
    public required Label visitorText { get; init; }
    public required Amount Delay { get; init; }
    public required SlabButton NoProblemBtn { get; init; }

    public override void Show(object?[] args)
    {
        base.Show(args);
        Ask(args, "Event_des_landscape", NoProblemBtn, Events.BeginDetour);
        headPortrait.Shows = HeadOf((Visitor)args[0]!);
        Delay.Text = $"+{Units.Seconds(MathF.Round(Detail.Duration))}";
        visitorText.Say("Event_des_landscape2", EventType.StressedTitle);
    }
}

public sealed class NewSceneryTwoExecutor() : EventExecutor(EUILayer.overlay, typeof(NewSceneryTwoPanel));

/// <summary>The sight is reached.</summary>
public sealed class NewSceneryTwoPanel : SightQuestion
{
    public required SlabButton startBtn { get; init; }

    public override void Show(object?[] args)
    {
        base.Show(args);
        Ask(args, "Event_des_landscape3", startBtn, Events.FocusEvent);
    }
}

public sealed class NewSpecialRewardExecutor() : EventExecutor(EUILayer.overlay, typeof(NewSpecialRewardPanel));

/// <summary>What the picture of a sight is worth.</summary>
public sealed class NewSpecialRewardPanel : EventPopup
{
    public required Postcard TitleImage { get; init; }
    public required Label desText { get; init; }
    public required EventPay Pay { get; init; }

    public override void Show(object?[] args)
    {
        base.Show(args);
        Open((SailingEventType)args[0]!);
        TitleImage.Show(EventType);
        Card.Title.Label.Key = $"VisitorName_{2000 + (int)EventType}";
        desText.Key = $"VisitorDes_{2000 + (int)EventType}";
        OfferCoinPay(
            Pay,
            AdjustTokens.Sight,
            Events.GetEventCoinReward(Detail, (float)args[1]!),
            (amount, _) => ShowRewardUI(GoodsType.coin, amount)
        );
    }

    protected override void OnClosed()
    {
        Events.CloseCurEvent();
        Track.SpecialEventManual(Detail.Id);
        // The pause has been the sight's own since the camera turned to it.
        MarivosManager.I.ForceResume();
    }
}
