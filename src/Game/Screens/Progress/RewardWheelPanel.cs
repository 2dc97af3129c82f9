/*
 * Runs a prize wheel that turns slowly while idle, then spins to a slot that is drawn and paid
 * beforehand. A click goes to RewardWheelManager.TurnWheel; the spin itself starts when the
 * StartTurned message reaches Invoke. The manager's IsStartRotate is the shared lock: while it is
 * set, clicks and closing are refused, and OnHide clears it. OnUpdate animates bulbs, pointer and
 * ticking from the light state that Spin and Stopped set. RewardWheelBtn shows the same turn count
 * on the main screen, where OnHide has it refreshed.
 */
namespace Marivos;

public sealed class RewardWheelPanelUIExecutor() : DialogExecutor(EUILayer.top, typeof(RewardWheelPanel))
{
    public void StartTurned(bool byBreak) => Invoke(RewardWheelPanel.StartTurned, byBreak);

    public void UpdateAdText() => Invoke(RewardWheelPanel.UpdateAdText);

    public override bool Escape() => InvokeUnlessGuided(RewardWheelPanel.InvokeHidePanel);
}

/// <summary>The wheel idles, spins onto the slot that was drawn, and closes for the reward popup.</summary>
public sealed class RewardWheelPanel : DailyPanel, IShowsToday
{
    public enum LightState
    {
        slow,
        fast,
        blink,
    }

    public const int StartTurned = 0;
    public const int UpdateAdText = 1;
    public const int InvokeHidePanel = 2;
    /// <summary>
    /// Degrees kept free on either side of a slot's border, so the wheel doesn't stop where the
    /// winner is hard to tell.
    /// </summary>
    public const int safeAngle = 8;
    public const int numberOfTurns = 30;
    public const int TrunAagels = 360;
    public const int autoRotateAngle = 5;
    public const float TurnTimes = 6;
    public const float StandingTime = 1;
    public const string CurShowString1 = "<color=#FF6262>{0}</color>/{1}";
    public const string CurShowString2 = "{0}/{1}";

    private const float PointerSwing = 24;
    private const float QuickestTick = 0.07f;

    /// <summary>
    /// Set once a spin starts. From then on UpdatePanel leaves slots, count and buttons alone, so a
    /// new day can't redraw them under a moving wheel.
    /// </summary>
    private Sequence? _sequence;
    private LightState _lights;
    private float _time;
    private float _lastTick;
    private int _slotAtPointer;

    public required PrizeWheel Wheel { get; init; }
    public required SlabButton DrawBtn { get; init; }

    /// <summary>Stands in for <see cref="DrawBtn"/> while turns cost a sponsor break.</summary>
    public required PriceButton AdObjTime { get; init; }
    public required Label TextTurnNum { get; init; }
    public required Box NoneTimesTips { get; init; }
    public required Box FreeTimeTips { get; init; }
    public required Sparks Sparks { get; init; }

    public Box RotateTableTrans => Wheel.Disc;

    /// <summary>The slots lie clockwise, the first at the top.</summary>
    public int SlotAtPointer => (int)MathF.Round(OneTurn(RotateTableTrans.Rotation) / itemRotateAngle) % Wheel.Prizes.Count;

    /// <summary>
    /// Degrees per slot: 45 with 8 prizes. SlotAtPointer divides by it, so a rotation of 350 gives
    /// 7.8, rounds to 8 and wraps to slot 0.
    /// </summary>
    private float itemRotateAngle => TrunAagels / (float)Wheel.Prizes.Count;
    private RewardWheelManager Rules => field ??= Get<RewardWheelManager>();

    /// <summary>
    /// After 3 of 5 turns this reads 2/5. At 5 or more the 0 turns red, and Max keeps it from going
    /// below zero.
    /// </summary>
    public static string TurnsLeft(RewardWheelManager rules) =>
        string.Format(
            rules.TurnTimes < rules.TotalTimes ? CurShowString2 : CurShowString1,
            Math.Max(0, rules.TotalTimes - rules.TurnTimes),
            rules.TotalTimes
        );

    public override void Init(UIExecutor executor, UISystem uiSystem)
    {
        base.Init(executor, uiSystem);
        CloseBtn.OnClick(HidePanel);
        DrawBtn.OnClick(OnClickDrawFun);
        AdObjTime.OnClick(OnClickDrawFun);
    }

    public override void Invoke(int msgID, object?[] args)
    {
        if (msgID == StartTurned)
            Spin((bool)args[0]!);
        else if (msgID == UpdateAdText)
            UpdateBtn();
        else if (msgID == InvokeHidePanel)
            HidePanel();
    }

    public void BeginDay() => UpdatePanel();

    protected override void UpdatePanel()
    {
        base.UpdatePanel();
        if (_sequence != null)
            return;
        // Has to come first, since the count and the buttons below are read from the manager it
        // refreshes.
        Rules.RefreshTime();
        ShowSlots();
        TextTurnNum.Text = TurnsLeft(Rules);
        UpdateBtn();
    }

    protected override void OnUpdate(float deltaTime)
    {
        _time += deltaTime;
        // Falling angles turn the wheel the same way as Spin does, at 5 degrees a second.
        if (_lights == LightState.slow)
            RotateTableTrans.Rotation -= autoRotateAngle * deltaTime;
        for (int i = 0; i < Wheel.Bulbs.Count; i++)
        {
            // The wave counts cycles. In slow, neighbours are half a cycle apart and glow in turn;
            // in fast, the light runs round with six bulbs to a cycle; in blink, all bulbs go
            // together, three times a second.
            float wave = _lights switch
            {
                LightState.slow => _time * 0.6f + i / 2f,
                LightState.fast => _time * 3 - i / 6f,
                _ => _time * 3,
            };
            // Cosine gives -1 to 1, so glow runs from 0 to 1, alpha from 0.35 to 1 and scale from
            // 1 to 1.5.
            float glow = 0.5f + 0.5f * MathF.Cos(wave * MathF.Tau);
            Wheel.Bulbs[i].Alpha = 0.35f + 0.65f * glow;
            Wheel.Bulbs[i].Scale = 1 + 0.5f * glow;
        }
        // The pointer springs back by a share that depends on time and not on frame rate: after
        // 0.1 seconds about 30% of its swing is left.
        Wheel.Pointer.Rotation *= MathF.Exp(-12 * deltaTime);
        if (SlotAtPointer == _slotAtPointer)
            return;
        _slotAtPointer = SlotAtPointer;
        // Each slot that passes kicks the pointer, by 8 degrees while idle and by 24 otherwise.
        Wheel.Pointer.Rotation = _lights == LightState.slow ? PointerSwing / 3 : PointerSwing;
        // With 8 slots, 30 turns in 6 seconds pass about 40 slots a second, so ticks are held to
        // one per 0.07 seconds.
        if (_lights != LightState.fast || _time < _lastTick + QuickestTick)
            return;
        _lastTick = _time;
        AudioManager.PlayOnce("se_Toggle");
    }

    protected override void OnHide()
    {
        _sequence?.Kill();
        if (!GameEnds)
        {
            Rules.IsStartRotate = false;
            Get<MainUIExecutor>().RefreshWheelBtn();
        }
        base.OnHide();
    }

    /// <summary>
    /// C#'s remainder keeps the sign, hence the second step: -90 becomes 270, and 450 becomes 90.
    /// </summary>
    private static float OneTurn(float angle) => (angle % TrunAagels + TrunAagels) % TrunAagels;

    /// <summary>
    /// Coin slots are multiplied by the level's BasicReward. The product is taken as a long and
    /// capped at the largest int, so 3,000,000 times 1,000 pays 2,147,483,647 and doesn't wrap
    /// round to a negative amount.
    /// </summary>
    private int AmountOf(WheelInfo slot) =>
        slot.TypeId != GoodsType.coin
            ? slot.CoinCost
            : int.CreateSaturating((long)slot.CoinCost * Get<MarivosSaveModel>().CurLvInfo!.BasicReward);

    /// <summary>
    /// Returns the list it has drawn, so that Spin pays from the very slots on show.
    /// </summary>
    private IReadOnlyList<WheelInfo> ShowSlots()
    {
        IReadOnlyList<WheelInfo> slots = Rules.GetWheelInfo()!.Infos;
        foreach ((WheelInfo slot, (Icon icon, Label amount)) in slots.Zip(Wheel.Prizes))
        {
            icon.Shows = slot.Icon;
            amount.Text = "x" + new BigNum(AmountOf(slot));
        }
        return slots;
    }

    private void UpdateBtn()
    {
        bool free = Rules.IsNeedAutoPopUI;
        bool idle = !Rules.IsStartRotate;
        bool left = Rules.TurnTimes < Rules.TotalTimes;
        // Just one of the two buttons is active. AdObjTime shows for an idle wheel with turns left
        // but no free one; DrawBtn takes its place otherwise, and can be pressed only for a free
        // turn.
        AdObjTime.Active = idle && left && !free;
        DrawBtn.Active = !AdObjTime.Active;
        DrawBtn.Interactable = idle && free;
        CloseBtn.Active = idle;
        FreeTimeTips.Active = idle && free;
        NoneTimesTips.Active = idle && !left;
        AdObjTime.Interactable = !Rules.IsAdCD;
        AdObjTime.Caption.Label.Key = Rules.IsAdCD ? R.Strings.Port_button_remaining : R.Strings.Turntable_title_start;
        // The order matters: the key is cleared, Show writes the icon and the time, and a key is
        // set last only when no cooldown runs.
        AdObjTime.Price.Label.Key = null;
        AdObjTime.Price.Show(Rules.IsAdCD ? "clock" : "sign/film", Rules.UpdateADCDTimeText());
        if (!Rules.IsAdCD)
            AdObjTime.Price.Label.Key = R.Strings.Turntable_des_free;
    }

    private void OnClickDrawFun()
    {
        if (Rules.IsStartRotate)
            return;
        if (AdObjTime.Active)
            Get<SponsorBreakExecutor>().Promise("wheel", "+1");
        Rules.TurnWheel();
    }

    // The prize is paid before the wheel moves, so that leaving the game in these seconds can't lose it.
    private void Spin(bool byBreak)
    {
        IReadOnlyList<WheelInfo> slots = ShowSlots();
        // The index is drawn before the two manager calls below and kept, so the paid slot and the
        // one the wheel stops on are the same.
        int won = Rules.GetRandomRewardIndex();
        if (Pay(slots[won].TypeId, AmountOf(slots[won]), AddPropertyType.Turntable) is { } line)
            Paid = new GetRewardInfo { IsEveryday = true, RewardInfos = [line] };
        Rules.ChangeFirstTurn();
        Rules.GetRandomRewardConfig();
        UserManager.RewardWheelVibration();
        _lights = LightState.fast;
        UpdateBtn();

        // With 8 slots the leeway is 22.5 - 8 = 14.5 degrees, so slot 3 stops between 120.5 and
        // 149.5. More than 22 slots would make it negative.
        float leeway = itemRotateAngle / 2 - safeAngle;
        float stop = OneTurn(itemRotateAngle * won + Get<RandomSource>().Between(-leeway, leeway));
        // The target lies 30 full turns below the stop, so the wheel turns backwards. From 200 to
        // a stop of 135 it runs to -10665, which OneTurn reads as 135 again.
        _sequence = Animate()
            .Append(
                TurnTimes,
                RotateTableTrans.Turning(OneTurn(RotateTableTrans.Rotation), stop - TrunAagels * numberOfTurns),
                Ease.InOutCubic
            )
            .Call(() => Stopped(byBreak))
            .Append(StandingTime / 2, Wheel.Prizes[won].Icon.Scaling(1, 1.35f), Ease.OutBack)
            .Interval(StandingTime / 2)
            .Then(ClosePanel);
    }

    private void Stopped(bool byBreak)
    {
        _lights = LightState.blink;
        // The count is updated only now, so it doesn't change while the wheel is still moving.
        TextTurnNum.Text = TurnsLeft(Rules);
        Sparks.Burst();
        // The cooldown starts only after a turn that cost a break, and only if another turn is
        // left to wait for.
        if (byBreak && Rules.TurnTimes < Rules.TotalTimes)
            Rules.StartAdCD();
    }

    /// <summary>
    /// Closing by hand is refused during a spin. The end of the spin calls ClosePanel directly, as
    /// the lock is still set then.
    /// </summary>
    private void HidePanel()
    {
        if (!Rules.IsStartRotate)
            ClosePanel();
    }
}

/// <summary>The way to the wheel on the main screen. It turns now and then while the day has turns left.</summary>
public sealed class RewardWheelBtn : Sticker
{
    private Sequence? _showSeq;

    public required Box EnableWheelImage { get; init; }
    public required Label textShowTimes { get; init; }

    private RewardWheelManager Rules => field ??= Get<RewardWheelManager>();

    public void Init()
    {
        Rules.RefreshTime();
        Refresh();
    }

    public void Refresh()
    {
        UpdateText();
        // The old loop would go on turning the same image beside a new one. It may be stopped
        // halfway, so the rotation is also put back to 0.
        _showSeq?.Kill();
        Dot.Active = Rules.IsNeedAutoPopUI;
        EnableWheelImage.Rotation = 0;
        // Each round rests 1.5 seconds and then makes two full turns in 2, ending as it began, so
        // the loop has no visible jump.
        if (Rules.TurnTimes < Rules.TotalTimes)
            _showSeq = Animate().Interval(1.5f).Append(2, EnableWheelImage.Turning(0, -720), Ease.InOutCubic).Loop();
    }

    public void UpdateText() => textShowTimes.Text = RewardWheelPanel.TurnsLeft(Rules);
}
