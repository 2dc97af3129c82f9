namespace Marivos;

// An everyday reward: the same ribbon, goods and buttons, small and on a sheet of paper, low over a ship that stays in view.
public sealed partial class GetRewardPanel
{
    private const float CardSeconds = 0.26f;
    private const float CardStartScale = 0.8f;
    private const float CardScale = 0.7f;
    private const float CardMargin = 56;
    private const float CardHeadroom = 66;
    private const float CardHintScale = 0.78f;
    private const float CardButtonScale = 0.8f;

    /// <summary>From the middle of the card to the goods and to their price.</summary>
    private const float BesideThePrice = 210;

    /// <summary>Any larger, and the stars fly over the words above and below the goods.</summary>
    private const float CardSparksScale = 0.55f;

    private const float ShadeAlpha = 0.45f;

    /// <summary>Under the goods stands either the hint or the row of buttons.</summary>
    private static readonly CardShape WithHint = new(Least: new Vector2(460, 400), Y: -260, FootY: -143);
    private static readonly CardShape WithButtons = new(Least: new Vector2(880, 490), Y: -210, FootY: -150);

    /// <summary>Over the ship, for as long as the card stands. A tap on it goes on, unless the card asks something.</summary>
    public required Button Shade { get; init; }

    /// <summary>Holds all but the backdrop.</summary>
    public required Box Stand { get; init; }
    public required Box Paper { get; init; }

    private void EnterAsCard()
    {
        bool asks = GetRewardBtn.Active;
        LayOutCard(asks ? WithButtons : WithHint);
        if (_diamondPrice != null)
            SetPriceApart();
        bgImg.Active = false;
        Shade.Active = true;
        Shade.Interactable = !asks;
        AudioManager.PlayOnce("se_Reward");
        Stand.Alpha = Shade.Alpha = 0;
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
            });
    }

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
