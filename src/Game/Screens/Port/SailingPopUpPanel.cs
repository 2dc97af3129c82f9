/*
 * Announces a departure or an arrival with a banner that drops in, rests and leaves within one
 * sequence. Show fills in the text and the port and then starts that sequence, in which the
 * dimming and the rays follow the banner through Darken. The last step hides the panel through its
 * executor, so no button is needed, and OnHide stops whatever is still running.
 */
namespace Marivos;

public sealed class SailingPopUpExecutor() : DialogExecutor(EUILayer.overlay, typeof(SailingPopUpPanel));

/// <summary>
/// The banner that announces a departure or an arrival. It is shown with a text id, and with the port that has been reached. It pauses
/// nothing and leaves by itself.
/// </summary>
public sealed class SailingPopUpPanel : UIPanel
{
    public const float animBgDua = 0.4f;

    private const float DropSeconds = 0.5f;
    private const float RestSeconds = 0.5f;

    private Sequence? _seq;

    public required Label titleText { get; init; }
    public required Ribbon PortName { get; init; }
    public required Icon Emblem { get; init; }
    public required Box sailCon { get; init; }
    public required Box bgImg { get; init; }
    public required Box Rays { get; init; }
    public Curve moveCurve { get; init; } = Ease.OutBack;

    public override void Show(object?[] args)
    {
        base.Show(args);
        titleText.Compose(() => args is [string id, ..] ? I18n.GetTextOrNull(id) : null);
        // The pattern asks for exactly two arguments, the second a PortType; anything else counts
        // as no port.
        ShowPort(args is [_, PortType port] ? port : PortType.None);
        // A second Show must stop the first sequence, or two would move the same banner.
        _seq?.Kill();
        // Half of both heights together is where two centred boxes just cease to overlap: 1000 for
        // the panel and 200 for the banner give 600. The banner is put there at once, before the
        // first step runs.
        float hideY = sailCon.Y = (Height + sailCon.Height) / 2;
        Darken(0);
        _seq = Animate()
            .Append(DropSeconds, sailCon.MovingY(hideY, 0), moveCurve)
            .Join(animBgDua, Darken)
            .Interval(RestSeconds)
            .Append(animBgDua, sailCon.MovingY(0, hideY), Ease.Linear)
            .Join(animBgDua, share => Darken(1 - share), Ease.Linear)
            .Then(() => Executor.Hide(destroy: true, hard: true));
    }

    protected override void OnHide()
    {
        _seq?.Kill();
        base.OnHide();
    }

    private void ShowPort(PortType port)
    {
        // Without a port the name is hidden and the emblem falls back to the liner.
        PortName.Active = port != PortType.None;
        PortName.Label.Key = Get<AssetsManager>().GetPortName(port) ?? "";
        Emblem.Shows = PortName.Active ? $"{port}" : "liner";
    }

    private void Darken(float share)
    {
        bgImg.Alpha = share * CommonPopUpPanel.DimAlpha;
        Rays.Alpha = share;
    }
}
