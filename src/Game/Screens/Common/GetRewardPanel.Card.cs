namespace Marivos;

// An everyday reward: the same ribbon, goods and buttons, small and on a sheet of paper, low over a ship that stays in view. It holds up
// neither the ship nor a tap on a button: whoever goes on to something else has declined what it offers.
public sealed partial class GetRewardPanel
{
    private const float CardSeconds = 0.26f;
    private const float CardStartScale = 0.8f;
    private const float CardScale = 0.7f;
    private const float CardMargin = 56;
    private const float CardHeadroom = 66;
    private const float CardHintScale = 0.78f;
    private const float CardButtonScale = 0.8f;

    /// <summary>Long enough to read, for somebody who taps nothing.</summary>
    private const float CardReadSeconds = 2.2f;

    /// <summary>From the middle of the card to the goods and to their price.</summary>
    private const float BesideThePrice = 210;

    /// <summary>Any larger, and the stars fly over the words above and below the goods.</summary>
    private const float CardSparksScale = 0.55f;

    private const float ShadeAlpha = 0.45f;
    private const float NudgeScale = 1.05f;
    private const float NudgeSeconds = 0.12f;

    /// <summary>Under the goods stands either the hint or the row of buttons.</summary>
    private static readonly CardShape WithHint = new(Least: new Vector2(460, 400), Y: -260, FootY: -143);
    private static readonly CardShape WithButtons = new(Least: new Vector2(880, 490), Y: -210, FootY: -150);

    private bool _looksBehind;

    /// <summary>Over the ship while a gift waits for its answer.</summary>
    public required Box Shade { get; init; }

    /// <summary>Holds all but the backdrop.</summary>
    public required Box Stand { get; init; }
    public required Box Paper { get; init; }

    /// <summary>The whole card. It goes on at a tap, unless it asks something.</summary>
    public required Button CardBtn { get; init; }

    /// <summary>The same once more for nothing. Only its own button declines that.</summary>
    private bool OffersGift => GetRewardBtn.Active && _diamondPrice == null;

    /// <summary>
    /// A tap on a button beside the card is for that button, on the ship as well. One on anything else only goes on, as the card says, and
    /// so does any before the feast of a new level.
    /// </summary>
    public override bool Covers(Vector2 world)
    {
        if (_looksBehind || !base.Covers(world))
            return false;
        if (!_getRewardInfo.IsEveryday || _getRewardInfo.ShowLvUp || OffersGift)
            return true;
        _looksBehind = true;
        Box? behind = Pointer.Hit(world);
        _looksBehind = false;
        return behind is null or { InScene: true } and not Button;
    }

    private void EnterAsCard()
    {
        bool asks = GetRewardBtn.Active;
        LayOutCard(asks ? WithButtons : WithHint);
        if (_diamondPrice != null)
            SetPriceApart();
        bgImg.Active = false;
        CardBtn.Active = true;
        CardBtn.Interactable = !asks;
        CardBtn.Extent = Paper.Extent;
        Pointer.Pressed += OnPressed;
        AudioManager.PlayOnce("se_Reward");
        Stand.Alpha = Shade.Alpha = 0;
        Shade.Active = OffersGift;
        Animate()
            .Append(CardSeconds, Stand.Scaling(CardStartScale, 1), Ease.OutBack)
            .Join(CardSeconds / 2, Stand.Fading(0, 1))
            .Join(CardSeconds, Shade.Fading(0, ShadeAlpha))
            .Then(() =>
            {
                CanClose = true;
                foreach (Sparks sparks in _items.Select(item => item.Sparks))
                {
                    sparks.Scale = CardSparksScale;
                    sparks.Burst();
                }
                if (!asks)
                    Animate().Call(CardReadSeconds, GoOn);
            });
    }

    /// <summary>A tap beside the card sends it away, and does there what it was meant to.</summary>
    private void OnPressed(Touch touch)
    {
        if (CardBtn.Covers(touch.Place))
            return;
        if (OffersGift && CanClose)
            Nudge();
        else
            GoOn();
    }

    /// <summary>The card still waits for an answer.</summary>
    private void Nudge() =>
        Stand.Animate().Append(NudgeSeconds, Stand.Scaling(1, NudgeScale)).Append(NudgeSeconds, Stand.Scaling(NudgeScale, 1));

    /// <summary>
    /// Where a sponsor break was free the last time, nothing costs diamonds now: the price stands beside the goods, and below them lies
    /// one wide button that takes none.
    /// </summary>
    private void SetPriceApart()
    {
        Vector2 price = new(BesideThePrice / CardButtonScale, (itemContent.Y - BtnContent.Y) / CardButtonScale);
        describeCon.Place += price - GetDoubleRewardBtn.Place;
        GetDoubleRewardBtn.Place = price;
        GetRewardBtn.Width += 2 * MathF.Abs(GetRewardBtn.X);
        GetRewardBtn.X = 0;
        itemContent.X = -BesideThePrice;
    }

    private void LayOutCard(CardShape shape)
    {
        itemContent.Scale *= CardScale;
        Paper.Active = true;
        Paper.Extent = shape.Least with { X = MathF.Max(shape.Least.X, itemContent.Width * itemContent.Scale + 2 * CardMargin) };
        Stand.Y = shape.Y;
        float top = Paper.Height / 2;
        titleCanvasGroup.Scale = CardScale;
        titleCanvasGroup.Y = top;
        itemContent.Y = top - CardHeadroom - itemContent.Height * CardScale / 2;
        continueText.Scale = CardHintScale;
        continueText.MaxWidth = (Paper.Width - CardMargin) / CardHintScale;
        continueText.Y = shape.FootY;
        continueText.Tint = Theme.InkSoft;
        continueText.Outline = Colour.Clear;
        BtnContent.Scale = CardButtonScale;
        BtnContent.Y = shape.FootY - GetRewardBtn.Y * CardButtonScale;
    }

    /// <summary>The paper goes with the last of the goods, not after them.</summary>
    private void LeaveAsCard(Sequence dismissal, Action then) =>
        dismissal.Insert(dismissal.Seconds - itemDismissDua2, itemDismissDua2, Stand.Fading(1, 0)).Then(then);

    private readonly record struct CardShape(Vector2 Least, float Y, float FootY);
}
