namespace Marivos;

/// <summary>The solid body of a button and all that stands on its face, in the look of the button's state.</summary>
public sealed class Slab : Plate
{
    public const float HoverLight = 0.22f;

    private static readonly Colour OffContour = Colour.Of(0x85817C);
    private static readonly Colour OffText = Colour.Of(0xF7F5F2);

    /// <summary>In degrees.</summary>
    private const float ShakeAngle = 2.5f;

    private Sequence? _bounce;
    private Sequence? _shaking;
    private bool _down;
    private bool _lit;

    public required Painter Resting { get; init; }
    public required Painter Pushed { get; init; }

    /// <summary>Goes down by the lip while the button is pressed.</summary>
    public required Box Face { get; init; }

    /// <summary>White with the tone's contour, or brown on cream.</summary>
    public List<Label> Captions { get; } = [];
    public List<Icon> Icons { get; } = [];

    public void Dress(Button button, Tone tone)
    {
        bool off = !button.Interactable && button is not Toggle { isOn: true };
        bool paper = tone == Theme.Cream && !off;
        Tone = off ? Theme.Grey : tone;
        Painter = button.Pressed ? Pushed : Resting;
        bool lit = button.Hovered && button.Interactable && !button.Pressed;
        Wash = paper ? Theme.Gold : Colour.White; // white would not show on paper
        WashFactor = lit ? HoverLight : 0;
        float lip = Measures.Lip(Height);
        Face.Y = button.Pressed ? 2 - lip / 2 : lip / 2;
        Colour contour =
            paper ? Colour.Clear
            : off ? OffContour
            : tone.Contour;
        Colour letters =
            paper ? Theme.Ink
            : off ? OffText
            : Theme.White;
        foreach (Label caption in Captions)
        {
            caption.Tint = letters;
            caption.Outline = contour;
        }
        foreach (Icon icon in Icons)
        {
            icon.Grey = Tone == Theme.Grey && !icon.IsSign ? 1 : 0;
            icon.SignColour = letters;
            icon.Contour = contour;
        }
        Move(button.Pressed, lit);
    }

    /// <summary>The player should look once more.</summary>
    public void Shake()
    {
        _shaking?.Kill();
        Rotation = 0;
        _shaking = Animate()
            .Append(0.05f, this.Turning(0, ShakeAngle), Ease.OutSine)
            .Append(0.1f, this.Turning(ShakeAngle, -ShakeAngle), Ease.InOutSine)
            .Append(0.1f, this.Turning(-ShakeAngle, 0), Ease.OutSine);
    }

    /// <summary>It rises towards the mouse, and bounces when it is let go.</summary>
    private void Move(bool down, bool lit)
    {
        bool released = _down && !down;
        bool changed = released || lit != _lit;
        _down = down;
        _lit = lit;
        if (!changed)
            return;
        _bounce?.Kill();
        float rest = lit ? ButtonPro.HoverScale(this) : 1;
        if (!Shown)
            Scale = rest;
        else if (released)
            _bounce = Animate().Append(0.06f, this.Scaling(1, 1.04f)).Append(0.12f, this.Scaling(1.04f, rest), Ease.InOutSine);
        else
            _bounce = Animate().Append(0.08f, this.Scaling(rest));
    }
}

/// <summary>Whether a button is the cross of a window, or its arrow back.</summary>
public enum WayOut
{
    None,

    /// <summary>A click beside the window does the same.</summary>
    Open,

    /// <summary>Closing the window declines something or loses what was entered: only the button itself does that.</summary>
    Answer,
}

/// <summary>A solid button with a lip. Its tone says what it means; while it is not interactable it is grey.</summary>
public class SlabButton : ScaleButton
{
    private Tone _tone;

    public SlabButton() => buttonType = ButtonType.normal;

    public required Slab Body { get; init; }

    /// <summary>The caption and the picture before it; either may be hidden.</summary>
    public required Amount Caption { get; init; }
    public string Text
    {
        get => Caption.Text;
        set => Caption.Text = value;
    }

    public Tone Tone
    {
        get => _tone;
        set
        {
            _tone = value;
            OnLookChanged();
        }
    }

    public WayOut WayOut { get; set; }

    /// <summary>A light runs over the one main action now and then.</summary>
    public bool Glints
    {
        get;
        set
        {
            field = value;
            OnLookChanged();
        }
    }

    /// <summary>The tone in which it is drawn just now.</summary>
    protected virtual Tone Look => _tone;

    /// <summary>The picture keeps its colours, so that it is plain what is missing.</summary>
    protected static void DressAsTooDear(Amount price)
    {
        price.Icon.Grey = 0;
        price.Label.Tint = Theme.Poor;
        price.Label.Outline = Colour.Of(0x9A3A32);
    }

    protected override void OnPassed() => Body.Shake();

    protected override void OnLookChanged()
    {
        Body.Dress(this, Look);
        Body.Shines = Glints && Interactable && Look == _tone;
    }
}

/// <summary>What the button does, and below it what that costs.</summary>
public sealed class PriceButton : SlabButton, IUpdate
{
    private Func<bool>? _isTooDear;

    public required Amount Price { get; init; }

    /// <summary>With a price that can't be paid it turns grey and the price pale red; it can still be pressed.</summary>
    public bool Poor
    {
        get;
        set
        {
            field = value;
            OnLookChanged();
        }
    }

    /// <summary>In whichever currency. A higher price has to be read anew, and so has one in another.</summary>
    public (PayType Currency, int Price) Cost
    {
        get;
        set
        {
            if (value.Currency != field.Currency || value.Price > field.Price)
                StandAnew();
            field = value;
            Diamonds = value.Currency == PayType.Diamond ? value.Price : 0;
        }
    }

    public override int Diamonds => Poor ? 0 : base.Diamonds;

    protected override Tone Look => Poor ? Theme.Grey : Tone;

    /// <summary>Asked in each frame from now on: the purse may be filled in the shop while this button waits behind it.</summary>
    public void PoorWhile(Func<bool> isTooDear)
    {
        _isTooDear = isTooDear;
        Poor = isTooDear();
    }

    public void Update(float deltaTime)
    {
        if (Shown && _isTooDear != null && _isTooDear() != Poor)
            Poor = !Poor;
    }

    protected override void OnLookChanged()
    {
        base.OnLookChanged();
        if (Poor || !Interactable)
            DressAsTooDear(Price);
    }
}

/// <summary>A picture and its name on a cream tile, for the edges of the window: it reads over any deck.</summary>
public class Sticker : SlabButton
{
    public required Icon Icon { get; init; }
    public required Dot Dot { get; init; }

    public Label Label => Caption.Label;
}

/// <summary>A tab on the upper edge of a shelf: yellow and a little taller while it is on.</summary>
public sealed class Tab : ScaleToggle
{
    public required Plate Body { get; init; }
    public required Amount Caption { get; init; }

    protected override void OnLookChanged()
    {
        Body.Tone =
            !Interactable ? Theme.Grey
            : isOn ? Theme.Yellow
            : Theme.Blue;
        Body.Wash = Colour.White;
        Body.WashFactor = Hovered && !isOn ? Slab.HoverLight : 0;
        Body.OffsetMax = new Vector2(0, isOn ? 0 : -6);
        Caption.Y = (isOn ? 0 : -3) - (Pressed ? 3 : 0);
        Caption.Contour = Body.Tone.Contour;
    }
}

/// <summary>A solid tab beside what it opens.</summary>
public sealed class SideTab : ScaleToggle
{
    public required Slab Body { get; init; }
    public required Label Label { get; init; }
    public required Icon Icon { get; init; }
    public required Dot Dot { get; init; }

    protected override void OnLookChanged() => Body.Dress(this, isOn ? Theme.Yellow : Theme.Blue);
}

/// <summary>On or off: a knob that slides in its track.</summary>
public sealed class Switch : ScaleToggle, IUpdate
{
    public required Plate Track { get; init; }
    public required Box Knob { get; init; }
    public required Icon Yes { get; init; }
    public required Icon No { get; init; }

    private float KnobX => (Width - Height) / (isOn ? 2 : -2);

    public void Update(float deltaTime) => Knob.X += Math.Clamp(KnobX - Knob.X, -500 * deltaTime, 500 * deltaTime);

    protected override void OnStart() => Knob.X = KnobX;

    protected override void OnLookChanged()
    {
        Track.Tone = isOn ? Theme.Green : Theme.Grey;
        Yes.Active = isOn;
        No.Active = !isOn;
        Alpha = Interactable ? 1 : 0.6f;
    }
}

/// <summary>A card that can be tapped and chosen.</summary>
public class CardButton : ScaleButton
{
    public required Plate Body { get; init; }
    public required Box Ring { get; init; }

    public bool Chosen
    {
        get => Ring.Active;
        set => Ring.Active = value;
    }

    protected override float PressedScale => 0.94f;

    protected override void OnLookChanged()
    {
        Body.Wash = Colour.White;
        Body.WashFactor = Hovered && Interactable ? 0.25f : 0;
    }
}
