namespace Marivos;

public enum ScaleButtonSound
{
    Click,
    Close,
    Toggle,
}

public enum ButtonVibration
{
    None,
    Default,
}

/// <summary>How a control answers a tap, besides moving.</summary>
internal static class Feedback
{
    /// <summary>A switch that goes off is heard going down.</summary>
    public static void Sound(this Node control, ScaleButtonSound sound)
    {
        string recording = sound switch
        {
            ScaleButtonSound.Toggle when control is Toggle { isOn: false } => "ScaleButtonSound_Toggle",
            ScaleButtonSound.Toggle => "se_Toggle",
            _ => "se_Click",
        };
        control.Get<Sounds>().PlayOnce(recording);
    }

    public static void Vibrate(ButtonVibration vibration)
    {
        if (vibration != ButtonVibration.None)
            UserManager.TapVibration(10);
    }
}

/// <summary>The button of the screens: it shrinks, clicks and buzzes.</summary>
public class ScaleButton : ButtonPro
{
    public bool playSound { get; set; } = true;
    public ScaleButtonSound soundType { get; set; }
    public ButtonVibration buttonVibration { get; set; } = ButtonVibration.Default;

    protected override void OnPointerClick()
    {
        base.OnPointerClick();
        Feedback.Vibrate(buttonVibration);
        if (playSound)
            this.Sound(soundType);
    }
}

/// <summary>An unseen button over something large, which gives way a little under the finger.</summary>
public class CoverButton : ScaleButton
{
    private const float Sunk = 0.96f;
    private const float Seconds = 0.06f;

    private Sequence? _press;

    public CoverButton() => buttonType = ButtonType.normal;

    /// <summary>What it lies over; without it, what is put into it.</summary>
    public Box? Face { get; init; }

    protected override void OnHover(bool invites) => Press(invites ? HoverScale(Face ?? this) : 1);

    protected override void OnPointerDown() => Press(Sunk);

    protected override void OnPointerUp() => Press(1);

    protected override void OnPointerExit() => Press(1);

    private void Press(float scale)
    {
        Box face = Face ?? this;
        _press?.Kill();
        _press = face.Animate().Append(Seconds, face.Scaling(scale));
    }
}

/// <summary>A button that may rest large or small, and shrinks from there.</summary>
public class CustomScaleButton : ButtonPro
{
    public bool playSound { get; set; } = true;
    public float nomalScaleValue { get; set; } = 1;
    public float SmallDown { get; set; } = 0.2f;
    public float pointDownScaleValue => nomalScaleValue - SmallDown;

    protected override float RestScale => nomalScaleValue;
    protected override float PressedScale => pointDownScaleValue;

    public void SetNomalScaleValue(float tempScale, Action? cb = null)
    {
        nomalScaleValue = tempScale;
        this.StopAnimations();
        Animate().Append(BUTTON_SCALE_DURATION, this.Scaling(tempScale), BUTTON_SCALE_EASE).Call(() => cb?.Invoke());
    }

    protected override void OnPointerClick()
    {
        base.OnPointerClick();
        if (playSound)
            this.Sound(ScaleButtonSound.Click);
    }
}

/// <summary>Something to tap in the scene. A tap that comes too soon after another does nothing at all.</summary>
public class ScaleButton2D : Button
{
    private Sequence? _tweener;
    private Vector2? _oriScale;
    private bool _pressDowning;
    private Action? _cb;

    public bool playSound { get; set; } = true;
    public ButtonType buttonType { get; set; }
    public ButtonVibration buttonVibration { get; set; } = ButtonVibration.Default;

    protected override bool IsHeard => true;

    /// <summary>Its present scale is the one that it rests at.</summary>
    public void Init(Action? cb)
    {
        _cb = cb;
        _oriScale = new Vector2(ScaleX, ScaleY);
    }

    protected override void OnPointerDown()
    {
        _pressDowning = true;
        ScaleTo(ButtonPro.BUTTON_SCALE_VALUE)?.Call(() => _pressDowning = false);
    }

    protected override void OnPointerUp() => ScaleTo(1);

    protected override void OnPointerExit()
    {
        if (!_pressDowning)
            ScaleTo(1);
    }

    protected override void OnPointerClick()
    {
        if (!Get<GlobalClickedUtils>().AllowClicked)
            return;
        Feedback.Vibrate(buttonVibration);
        ScaleTo(1);
        if (playSound)
            this.Sound(ScaleButtonSound.Click);
        _cb?.Invoke();
    }

    private Sequence? ScaleTo(float share)
    {
        if (buttonType != ButtonType.doScale)
            return null;
        _oriScale ??= new Vector2(ScaleX, ScaleY);
        _tweener?.Kill();
        return _tweener = Animate().Append(ButtonPro.BUTTON_SCALE_DURATION, this.Scaling(_oriScale.Value * share));
    }
}

public class ScaleToggle : Toggle
{
    public bool playSound { get; set; } = true;
    public ScaleButtonSound soundType { get; set; }

    /// <summary>It stays small until the finger lifts.</summary>
    protected override void OnPointerExit() { }

    protected override void OnPointerClick()
    {
        base.OnPointerClick();
        Feedback.Vibrate(ButtonVibration.Default);
        if (playSound)
            this.Sound(soundType);
    }
}
