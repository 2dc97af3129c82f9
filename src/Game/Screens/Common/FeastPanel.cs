namespace Marivos;

/// <summary>A celebration over the whole window: the light comes up, the ribbon unrolls, and at the end a tap anywhere goes on.</summary>
public abstract class FeastPanel : ScenePausingPanel
{
    public const float animBgDua = 0.25f;
    public const float animTitleDua = 0.2f;
    public const float animContinueTextDua = 0.25f;
    public const float animDismissTextDua = 0.25f;

    protected const float LandingSeconds = 0.9f;

    /// <summary>The backdrop with its rays and confetti; all of it is one button.</summary>
    public required Button bgImg { get; init; }
    public required Ribbon titleCanvasGroup { get; init; }
    public required Box allConCanvasGroup { get; init; }
    public required Label continueText { get; init; }

    /// <summary>From the end of the opening until the tap that leaves.</summary>
    public bool CanClose { get; protected set; }

    public override void Init(UIExecutor executor, UISystem uiSystem)
    {
        base.Init(executor, uiSystem);
        bgImg.GoesOn = true;
        bgImg.OnClick(GoOn);
    }

    /// <summary>The back key is a tap, and waits for <see cref="CanClose"/> as a tap does.</summary>
    protected override void GoBack() => GoOn();

    protected void GoOn()
    {
        if (!CanClose)
            return;
        CanClose = false;
        Continue();
    }

    protected abstract void Continue();

    /// <summary>Append to it what is celebrated.</summary>
    protected Sequence Opening()
    {
        bgImg.Alpha = 0;
        titleCanvasGroup.Alpha = 0;
        continueText.Alpha = 0;
        return Animate()
            .Append(animBgDua, bgImg.Fading(0, 1), Ease.Linear)
            .Append(animTitleDua, share => titleCanvasGroup.ScaleX = float.Lerp(0.5f, 1, share), Ease.OutBack)
            .Join(animTitleDua, titleCanvasGroup.Fading(0.5f, 1), Ease.Linear);
    }

    protected void OfferToContinue() => Animate().Append(animContinueTextDua, continueText.Fading(0, 1)).Then(() => CanClose = true);

    /// <summary>Fades all away after whatever the sequence holds.</summary>
    protected void Leave(Sequence after, Action then) => after.Append(animDismissTextDua, allConCanvasGroup.Fading(1, 0)).Then(then);

    /// <summary>Fades all for as long as its goods fly home, since the next screen would lie before them.</summary>
    protected void LeaveBehindGoods(Action then) =>
        Animate().Append(LandingSeconds, allConCanvasGroup.Fading(1, 0), Ease.InQuad).Then(then);

    protected override void OnHide()
    {
        base.OnHide();
        this.StopAnimations();
    }
}
