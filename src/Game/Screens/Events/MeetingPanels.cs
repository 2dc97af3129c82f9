namespace Marivos;

public sealed class FlotsamEventExecutor() : EventExecutor(EUILayer.overlay, typeof(FlotsamEventPanel));

/// <summary>What is in a container that drifts by.</summary>
public sealed class FlotsamEventPanel : EventPopup
{
    public required Postcard TitleImage { get; init; }
    public required EventPay Pay { get; init; }
    public required Unboxing FlotsamAnima { get; init; }

    public override void Show(object?[] args)
    {
        base.Show(args);
        Open((SailingEventType)args[0]!);
        TitleImage.Show(EventType);
        (GoodsType goods, int reward, string box) = EventType switch
        {
            SailingEventType.WoodenBox => (GoodsType.coin, Events.GetEventCoinReward(Detail, 1), "img_event_cantainer_001"),
            SailingEventType.SmallContainer => (
                GoodsType.EmployeeCertificate,
                Events.GetCertificateReward(Detail),
                "img_event_cantainer_002"
            ),
            _ => (GoodsType.Invest, Detail.InvestReward[0], "img_event_cantainer_003"),
        };
        OfferPay(
            Pay,
            AdjustTokens.Flotsam,
            "drift",
            goods,
            reward,
            AddPropertyType.drift,
            (amount, _) =>
            {
                Card.Active = false;
                Events.AddSailingEvent(EventType);
                ShipAndWharfManager.I.HideNewEventPrefab();
                FlotsamAnima.Play(box, null, Utils.GetSmallIconSpriteName(goods)).Then(() => ShowRewardUI(goods, amount));
            }
        );
    }

    protected override void OnHide()
    {
        FlotsamAnima.StopAnimations();
        base.OnHide();
    }

    protected override void OnClosed()
    {
        Events.CloseCurEvent();
        Track.SpecialEventManual(Detail.Id);
    }
}

public sealed class ExtraVisitorExecutor() : DeclinableEventExecutor(EUILayer.overlay, typeof(ExtraVisitorPanel));

/// <summary>A wealthy guest asks to come aboard from the air.</summary>
public sealed class ExtraVisitorPanel : EventPopup
{
    private Action? _decline;

    public required Postcard TitleImage { get; init; }
    public required Label desText { get; init; }
    public required SlabButton AdBtn { get; init; }

    public override void Show(object?[] args)
    {
        base.Show(args);
        Open((SailingEventType)args[0]!);
        _decline = args.ElementAtOrDefault(1) as Action;
        TitleImage.Show(EventType);
        (Card.Title.Label.Key, desText.Key) =
            EventType == SailingEventType.Helicopter
                ? ("Event_title_invite", "Event_des_invite")
                : ("Event_title_balloon", "Event_des_balloon");
        OfferBreak(AdBtn, "more_passenger", "guests", "+1", Welcome);
    }

    protected override void OnClosed()
    {
        if (Events.CurEvent() == EventType)
            _decline?.Invoke();
    }

    private void Welcome()
    {
        _decline = null;
        Track.AdjustEvent(AdjustTokens.GuestWelcomed);
        Track.SpecialEventComplete();
        Events.AddSailingEvent(EventType);
        ClosePanel();
        FloorManager.ChangeFloor(1, true);
        VisitorManager.I.ReplenishRichMan();
        Events.CloseCurEvent();
        Track.SpecialEventManual(Detail.Id);
    }
}

public sealed class VisitorTipEventExecutor() : EventExecutor(EUILayer.overlay, typeof(VisitorTipEventPanel));

/// <summary>A diner says thank you.</summary>
public sealed class VisitorTipEventPanel : EventPopup
{
    private Action? _action;

    public required Icon headPortrait { get; init; }
    public required Stars starCon { get; init; }
    public required EventPay Pay { get; init; }

    public override void Show(object?[] args)
    {
        base.Show(args);
        var visitor = (Visitor)args[0]!;
        Open((SailingEventType)args[1]!);
        _action = args.ElementAtOrDefault(2) as Action;
        headPortrait.Shows = HeadOf(visitor);
        starCon.Lit = visitor.RoleConfig?.Level ?? 0;
        OfferCoinPay(
            Pay,
            AdjustTokens.Tip,
            Events.GetVisitorTipReward(visitor, Detail),
            (amount, watched) =>
            {
                if (watched)
                    Owe(GoodsType.coin, amount, AddPropertyType.tip);
                Events.AddSailingEvent(EventType);
                ShowRewardUI(GoodsType.coin, amount);
            }
        );
    }

    protected override void OnClosed()
    {
        Events.CloseVisitorTipEvent();
        _action?.Invoke();
    }
}
