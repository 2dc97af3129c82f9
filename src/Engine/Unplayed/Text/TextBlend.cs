namespace Marivos.Engine;

/// <summary>
/// A text in a box whose size is given, where a <see cref="Label"/> takes the size of its text. It has a child for each direction of
/// writing, made when it is first needed. Setting the text chooses between them; any other setting reaches only the one in use.
/// </summary>
public sealed class TextBlend : Box
{
    public const float INTERVAL = 0.08f;
    public const float preferredOff = 2;

    private FontData _data = new();
    private bool _fontIsSet;

    /// <summary>None until the first text.</summary>
    public ITextData? TargetText { get; private set; }

    public bool RTL_Force { get; set; }
    public bool RTL_Ignore { get; set; }

    /// <summary>Left stays left, also in a text that is read from the right. It goes along with the next alignment.</summary>
    public bool ForceTextAnchor { get; set; }

    public Face Font
    {
        get => _data.Font;
        set => Keep(_data with { Font = value })?.SetFont(value);
    }
    public FontStyle FontStyle
    {
        get => _data.FontStyle;
        set => Keep(_data with { FontStyle = value })?.SetFontStyle(value);
    }
    public float FontSize
    {
        get => _data.FontSize;
        set => Keep(_data with { FontSize = value })?.SetFontSize(value);
    }
    public float MinSize
    {
        get => _data.MinSize;
        set => Keep(_data with { MinSize = value })?.SetFontMinSize(value);
    }
    public float LineSpacing
    {
        get => _data.LineSpacing;
        set => Keep(_data with { LineSpacing = value })?.SetLineSpacing(value);
    }
    public bool RichText
    {
        get => _data.RichText;
        set => Keep(_data with { RichText = value })?.EnableRichText(value);
    }

    public TextAnchor Alignment
    {
        get => _data.Alignment;
        set => Keep(_data with { Alignment = value })?.SetTextAnchor(value, ForceTextAnchor);
    }

    /// <summary>The letters shrink until the text fits the height of the box, but not below the least size.</summary>
    public bool BestFit
    {
        get => _data.BestFit;
        set => Keep(_data with { BestFit = value })?.EnableBestFit(value);
    }

    public WrapMode HorizontalWrapMode
    {
        get => _data.HorizontalWrapMode;
        set => Keep(_data with { HorizontalWrapMode = value })?.SetHorizontalWrapMode(value);
    }

    public WrapMode VerticalWrapMode
    {
        get => _data.VerticalWrapMode;
        set => Keep(_data with { VerticalWrapMode = value })?.SetVerticalWrapMode(value);
    }

    public Face Font_AR
    {
        get;
        set => Keep(out field, value)?.SetFont_AR(value);
    } = Face.Body;
    public Colour Color
    {
        get;
        set => Keep(out field, value)?.SetColor(value);
    } = Colour.Of(0);
    public bool RaycastTarget
    {
        get;
        set => Keep(out field, value)?.EnableRaycastTarget(value);
    }
    public bool Maskable
    {
        get;
        set => Keep(out field, value)?.EnableMaskable(value);
    } = true;

    public string? text
    {
        get;
        set
        {
            field = value;
            Choose().SetText(value);
        }
    }

    public TextPro Graphic => InUse.Graphic;
    public float preferredWidth => InUse.preferredWidth;
    public float preferredHeight => InUse.preferredHeight;

    private ITextData InUse => TargetText ?? Choose();

    public bool RTL() => RTL_Force || !RTL_Ignore && Get<I18n>().RightToLeft;

    /// <summary>The first time, it takes the face of running text. The first text does this too.</summary>
    public void SetFontData()
    {
        if (!_fontIsSet)
        {
            Font = Get<I18n>().OriginFont;
            _fontIsSet = true;
        }
    }

    /// <summary>For an empty text the callback comes at once.</summary>
    public void PlayEffect(Action? callback)
    {
        if (string.IsNullOrEmpty(text))
        {
            callback?.Invoke();
            return;
        }
        InUse.SetText(text);
        InUse.PlayEffect(INTERVAL, callback);
    }

    public void EffectEnd() => TargetText?.EffectEnd();

    /// <summary>Makes the box as wide (axis 0) or as high (1) as its text.</summary>
    public void SetLayout(int axis)
    {
        if (axis == 0)
            Width = preferredWidth + preferredOff;
        else
            Height = preferredHeight + preferredOff;
        Graphic.Fit();
    }

    public void SetAllLayout()
    {
        SetLayout(0);
        SetLayout(1);
    }

    /// <summary>As large as its text, but no larger than given along one axis.</summary>
    public void SetLayoutWithFixed(int axis, float maxValue)
    {
        if (axis == 0)
        {
            Width = MathF.Min(maxValue, preferredWidth);
            Height = preferredHeight;
        }
        else
        {
            Height = MathF.Min(maxValue, preferredHeight);
            Width = preferredWidth;
        }
        Graphic.Fit();
    }

    private ITextData? Keep(FontData data) => Keep(out _data, data);

    private ITextData? Keep<T>(out T setting, T value)
    {
        setting = value;
        return TargetText;
    }

    private ITextData Choose()
    {
        bool backwards = RTL();
        TextPro? chosen = null;
        for (int i = 0; i < Children.Count; i++)
            if (Children[i] is TextPro child && (child.Active = child is RTLTextMesh == backwards))
                chosen = child;
        if (chosen == null)
        {
            Add(chosen = backwards ? new RTLTextMesh { Name = "RTLTextMesh" } : new TextPro { Name = "UGUIText" });
            SetFontData();
            chosen.Init(_data, Color, RaycastTarget, Maskable, ForceTextAnchor, Font_AR);
        }
        return TargetText = chosen;
    }
}
