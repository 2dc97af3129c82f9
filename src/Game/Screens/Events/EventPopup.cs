namespace Marivos;

/// <summary>The screen of an event at sea.</summary>
public abstract class EventExecutor(EUILayer layer, Type panelType) : DialogExecutor(layer, panelType);

/// <summary>The back key declines an event, as the cross does.</summary>
public abstract class DeclinableEventExecutor(EUILayer layer, Type panelType) : EventExecutor(layer, panelType)
{
    public override bool Escape() => InvokeUnlessGuided(EventPopup.InvokeHidePanel);
}

/// <summary>The two ways to take what an event pays.</summary>
public sealed class EventPay : Box
{
    public required SlabButton TakeBtn { get; init; }
    public required SlabButton AdBtn { get; init; }
    public required Amount coinText { get; init; }
    public required Amount AdCoinText { get; init; }
    public required Badge multipleBg { get; init; }
}

/// <summary>A dialog of an event at sea. The ship stands still while it is open, and the player's first answer is the only one.</summary>
public abstract class EventPopup : CommonPopUpPanel
{
    public const int InvokeHidePanel = 0;

    private (string Id, SlabButton Button)? _break;
    private EventTokens? _tokens;
    private (GoodsType Goods, int Amount, AddPropertyType Source)? _owed;

    public required Dialog Card { get; init; }

    protected SailingEventType EventType { get; private set; }
    protected EventControlDetail Detail { get; private set; } = null!;
    protected bool Answered { get; private set; }

    protected EventManager Events => field ??= Get<EventManager>();
    protected TrackManager Track => field ??= Get<TrackManager>();
    protected MarivosSaveModel Save => field ??= Get<MarivosSaveModel>();

    public override void Init(UIExecutor executor, UISystem uiSystem)
    {
        base.Init(executor, uiSystem);
        Bind(Card.Close, Decline);
    }

    public override void Invoke(int msgID, object?[] args)
    {
        if (msgID == InvokeHidePanel && Card.Close.Active)
            Answer(Decline);
    }

    protected static string HeadOf(Visitor visitor) => $"img_pop_head_{(int)visitor.Info.RoleType}";

    protected void Open(SailingEventType type, Action? opened = null)
    {
        EventType = type;
        Detail = Get<AssetsManager>().GetEventControlDetail(type)!;
        PauseScene();
        ShowAnim(true, opened);
    }

    protected virtual void Decline() => ClosePanel();

    protected void Bind(Button button, Action answer)
    {
        button.RemoveAllListeners();
        button.OnClick(() => Answer(answer));
    }

    /// <summary>The button asks for a sponsor break. One that is left early answers nothing, and the dialog stays.</summary>
    protected void OfferBreak(SlabButton button, string adId, string icon, string promise, Action watched)
    {
        _break = (adId, button);
        button.RemoveAllListeners();
        button.OnClick(() =>
        {
            if (Answered)
                return;
            Get<SponsorBreakExecutor>().Promise(icon, promise);
            Track.ShowIncentiveVideo(
                adId,
                rewarded =>
                {
                    if (rewarded)
                        Answer(watched);
                }
            );
        });
        Track.AddIncentiveListener(UpdateBtn);
    }

    /// <summary>
    /// The amount as it is, or multiplied after a sponsor break. It was earned and can't be declined, so it is paid as the dialog closes,
    /// also if that is the end of the program.
    /// </summary>
    /// <param name="take">Is told how much, and whether a break was watched.</param>
    protected void OfferPay(
        EventPay pay,
        EventTokens tokens,
        string adId,
        GoodsType goods,
        int amount,
        AddPropertyType source,
        Action<int, bool> take
    )
    {
        _tokens = tokens;
        Owe(goods, amount, source);
        string icon = Utils.GetSmallIconSpriteName(goods);
        int multiplied = EventManager.Whole((double)Detail.RewardMultiplier * amount);
        pay.coinText.Show(icon, "+" + new BigNum(amount));
        pay.AdCoinText.Show(icon, "+" + new BigNum(multiplied));
        pay.multipleBg.Active = Detail.RewardMultiplier > 0;
        pay.multipleBg.Text = Times(Detail.RewardMultiplier);
        Bind(
            pay.TakeBtn,
            () =>
            {
                if (!EventType.IsTip)
                {
                    Track.ShowInterstitial("int_event");
                    Track.SpecialEventOpen(Detail.Id);
                }
                Track.AdjustEvent(tokens.Taken);
                take(amount, false);
            }
        );
        OfferBreak(
            pay.AdBtn,
            adId,
            icon,
            pay.AdCoinText.Text,
            () =>
            {
                Track.SpecialEventAD(Detail.Id);
                Track.AdjustEvents(tokens.Watched);
                Owe(goods, multiplied, source);
                take(multiplied, true);
            }
        );
    }

    /// <summary>Coins for whoever has found or seen something, or pleased a guest.</summary>
    protected void OfferCoinPay(EventPay pay, EventTokens tokens, int amount, Action<int, bool> take) =>
        OfferPay(pay, tokens, "ad_seek", GoodsType.coin, amount, AddPropertyType.Seek, take);

    protected void Owe(GoodsType goods, int amount, AddPropertyType source) => _owed = (goods, amount, source);

    internal static string Times(float factor) => $"x{factor}";

    /// <summary>This dialog goes first, so that the pause and the camera are free for the next.</summary>
    protected void ShowRewardUI(GoodsType goods, int amount, GetRewardPanelType type = GetRewardPanelType.Normal)
    {
        if (_tokens?.Shown is { } token)
            Track.AdjustEvent(token);
        Track.SpecialEventComplete();
        GetRewardUIExecutor rewards = Get<GetRewardUIExecutor>();
        ClosePanel();
        rewards.Show(
            new GetRewardInfo
            {
                Type = type,
                IsEveryday = true,
                RewardInfos = [new RewardInfo(goods, amount)],
            }
        );
    }

    /// <summary>However it was closed, except by the end of the program.</summary>
    protected virtual void OnClosed() { }

    protected override void OnHide()
    {
        base.OnHide();
        this.StopAnimations();
        if (_owed is var (goods, amount, source))
            Save.Gain(goods, amount, source);
        _owed = null;
        if (GameEnds)
            return;
        Track.RemoveIncentiveListener(UpdateBtn);
        OnClosed();
    }

    private void Answer(Action answer)
    {
        if (Answered)
            return;
        Answered = true;
        answer();
    }

    private void UpdateBtn(bool ready)
    {
        (string id, SlabButton button) = _break!.Value;
        button.ShowSponsor(id, ready);
    }
}

/// <summary>A box that comes up, rattles, and bursts open.</summary>
public sealed class Unboxing : Box
{
    public required Icon Box { get; init; }

    /// <summary>The box again, each cut off by its parent: they fly apart when it bursts.</summary>
    public required IReadOnlyList<Icon> Halves { get; init; }
    public required Icon Splash { get; init; }
    public required Icon Contents { get; init; }
    public required Box Light { get; init; }
    public required Sparks Sparks { get; init; }

    /// <param name="open">The box afterwards; none for one that comes out of the sea and bursts.</param>
    public Sequence Play(string shut, string? open, string contents)
    {
        float rest = Box.Y;
        Active = true;
        Box.Shows = shut;
        Box.Alpha = 0;
        Contents.Shows = contents;
        Contents.Scale = 0;
        Light.Scale = 0;
        Splash.Active = open == null;
        foreach (Icon half in Halves)
        {
            half.Shows = shut;
            half.Active = false;
        }
        return Animate()
            .Append(0.55f, Box.MovingY(rest - 420, rest), Ease.OutBack)
            .Join(0.2f, Box.Fading(0, 1))
            .Join(
                0.55f,
                share =>
                {
                    Splash.Scale = 0.4f + share;
                    Splash.Alpha = MathF.Min(1, 3 - 3 * share);
                },
                Ease.OutQuad
            )
            .Append(
                0.5f,
                share =>
                {
                    Box.Rotation = 11 * share * float.SinPi(share * 8);
                    Box.Scale = 1 + 0.14f * share;
                },
                Ease.Linear
            )
            .Call(() =>
            {
                Box.Shows = open ?? shut;
                Box.Active = open != null;
                Sparks.Burst();
                if (open == null)
                    Burst();
            })
            .Append(0.4f, Contents.Scaling(0, 1), Ease.OutBack)
            .Join(0.4f, Light.Scaling(0, 1))
            .Join(0.4f, Contents.MovingY(rest, rest + (open == null ? 0 : 190)))
            .Interval(0.35f);
    }

    private void Burst()
    {
        foreach (Icon half in Halves)
        {
            Node piece = half.Parent!;
            Vector2 start = half.Parent!.Place;
            half.Active = true;
            Animate()
                .Append(
                    0.5f,
                    share =>
                    {
                        piece.Place = start + new Vector2(start.X * 4 * share, 320 * share * (1 - 1.6f * share));
                        piece.Alpha = MathF.Min(1, 3 - 3 * share);
                    },
                    Ease.Linear
                );
        }
    }
}
