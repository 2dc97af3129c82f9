namespace Marivos;

/// <summary>A celebration over the whole window: the light comes up, the ribbon unrolls, and at the end a tap anywhere goes on.</summary>
public abstract class FeastPanel : ScenePausingPanel
{
    public const float animBgDua = 0.25f;
    public const float animTitleDua = 0.2f;
    public const float animContinueTextDua = 0.25f;
    public const float animDismissTextDua = 0.25f;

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

    protected override void OnHide()
    {
        base.OnHide();
        this.StopAnimations();
    }
}

/// <summary>A flash, and small stars that fly out of it to the rim of the box. Unseen between two bursts.</summary>
public sealed class Sparks : Box
{
    private Sequence? _burst;

    public required Box Flash { get; init; }
    public required IReadOnlyList<Box> Stars { get; init; }

    public void Burst()
    {
        _burst?.Kill();
        Active = true;
        Spread(0);
        _burst = Animate().Append(0.7f, Spread, Ease.Linear).Then(() => Active = false);
    }

    private void Spread(float time)
    {
        float way = Ease.OutCubic(time);
        Flash.Scale = 0.3f + way;
        Flash.Alpha = (1 - time) * (1 - time);
        for (int i = 0; i < Stars.Count; i++)
        {
            (float sin, float cos) = MathF.SinCos((i + 0.3f) * MathF.Tau / Stars.Count);
            float reach = Width / 2 * (i % 2 == 0 ? 1 : 0.72f);
            Stars[i].Place = new Vector2(cos * way, sin * way - 0.18f * time * time) * reach;
            Stars[i].Scale = MathF.Sin(MathF.Sqrt(time) * MathF.PI);
            Stars[i].Rotation = i * 50 + 200 * way;
        }
    }
}
