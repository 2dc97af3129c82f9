namespace Marivos.Engine;

/// <summary>Whether a text keeps inside its box in one direction.</summary>
public enum WrapMode { Wrap, Overflow }

/// <summary>
/// A text in a box whose size is given, where a <see cref="Label"/> takes the size of its text. It may be held to one direction
/// of writing, and can be typed out. One label serves both directions, so no setting is lost when the language changes.
/// </summary>
public sealed partial class TextBlend : Box, ILateUpdate
{
    public const float INTERVAL = 0.08f, preferredOff = 2;

    public TextBlend() => Add(Graphic);

    public TextPro Graphic { get; } = new() { Face = Face.Body, Tint = Colour.Of(0), Align = Align.Left };

    public bool RTL_Force { get; set; }
    public bool RTL_Ignore { get; set; }

    /// <summary>Left stays left, also in a text that is read from the right.</summary>
    public bool ForceTextAnchor { get; set; }

    public Face Font { get; set; } = Face.Body;
    public Face Font_AR { get; set; } = Face.Body;
    public Align Alignment { get; set; } = Align.Left;
    public WrapMode HorizontalWrapMode { get; set; }
    public WrapMode VerticalWrapMode { get; set; }

    /// <summary>The letters shrink until the text fits the height of the box.</summary>
    public bool BestFit { get; set; }

    public float FontSize { get => Graphic.Size; set => Graphic.Size = value; }
    public float MinSize { get => Graphic.MinSize; set => Graphic.MinSize = value; }
    public float LineSpacing { get => Graphic.Leading / Label.UsualLeading; set => Graphic.Leading = value * Label.UsualLeading; }
    public bool RichText { get => Graphic.RichText; set => Graphic.RichText = value; }
    public Colour Color { get => Graphic.Tint; set => Graphic.Tint = value; }
    public FontStyle FontStyle { get => Graphic.FontStyle; set => Graphic.FontStyle = value; }
    public bool Maskable { get => Graphic.Maskable; set => Graphic.Maskable = value; }
    public bool RaycastTarget { get => CatchesTaps; set => CatchesTaps = value; }

    public string? text
    {
        get => Graphic.text;
        set
        {
            Graphic.text = value;
            Fit();
        }
    }

    /// <summary>Without wrapping.</summary>
    public float preferredWidth => Measure(0).X;

    /// <summary>At the width that the box has now.</summary>
    public float preferredHeight => Measure(WrapWidth).Y;

    private I18n I18n => field ??= Get<I18n>();
    private float WrapWidth => HorizontalWrapMode == WrapMode.Wrap ? Width : 0;

    public bool RTL() => RTL_Force || !RTL_Ignore && I18n.RightToLeft;

    /// <summary>For an empty text the callback comes at once.</summary>
    public void PlayEffect(Action? callback)
    {
        if (Graphic.LetterCount == 0)
            callback?.Invoke();
        else
            Graphic.PlayEffect(INTERVAL, callback);
    }

    public void EffectEnd() => Graphic.EffectEnd();

    /// <summary>Makes the box as wide (axis 0) or as high (1) as its text.</summary>
    public void SetLayout(int axis)
    {
        if (axis == 0)
            Width = preferredWidth + preferredOff;
        else
            Height = preferredHeight + preferredOff;
        Fit();
    }

    public void SetAllLayout()
    {
        SetLayout(0);
        SetLayout(1);
    }

    /// <summary>As large as its text, but no larger than given along one axis.</summary>
    public void SetLayoutWithFixed(int axis, float maxValue)
    {
        Width = MathF.Min(axis == 0 ? maxValue : float.MaxValue, preferredWidth);
        Height = MathF.Min(axis == 0 ? float.MaxValue : maxValue, preferredHeight);
        Fit();
    }

    public void ILateUpdate(float deltaTime) => Fit();

    private void Fit() => Arrange(WrapWidth, BestFit && VerticalWrapMode == WrapMode.Wrap ? Height : 0);

    private Vector2 Measure(float width)
    {
        Arrange(width, 0);
        var size = new Vector2(Graphic.Width, Graphic.Height);
        Fit();
        return size;
    }

    private void Arrange(float width, float height)
    {
        bool backwards = RTL();
        Graphic.Language = backwards == I18n.RightToLeft ? null : backwards ? SystemLanguageExtend.Arabic : SystemLanguageExtend.English;
        Graphic.Face = backwards ? Font_AR : Font;
        Graphic.Align = backwards && ForceTextAnchor ? (Align)(Align.Right - Alignment) : Alignment;
        (Graphic.MaxLines, Graphic.MaxWidth, Graphic.MaxHeight) = (0, width, height);

        // A mirrored canvas changes the sides by itself.
        Graphic.Pivot = Graphic.Anchor = new Vector2(RunsLeftwards ? 1 - Graphic.Lean : Graphic.Lean, 0.5f);
    }
}
