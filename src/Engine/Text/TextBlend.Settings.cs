/*
 * Lets callers set up a text through one interface, whatever draws it. TextBlend answers most of
 * these calls by passing the value straight to a property of its own, so the properties decide
 * what a change leads to. Init hands over a whole FontData with the colour and switches at once;
 * the setters change single values later. They are implemented explicitly and so are reached
 * through ITextData, for instance by way of TargetText.
 */
namespace Marivos.Engine;

/// <summary>All that decides how a text is set, but for its colour.</summary>
public sealed record FontData(Face Font = Face.Body, float FontSize = 32, FontStyle FontStyle = FontStyle.Normal, bool BestFit = false,
    float MinSize = 0, Align Alignment = Align.Left, bool RichText = true, WrapMode HorizontalWrapMode = WrapMode.Wrap,
    WrapMode VerticalWrapMode = WrapMode.Wrap, float LineSpacing = 1);

/// <summary>A text for those who set it up from outside, whichever way it is read.</summary>
public interface ITextData
{
    TextPro Graphic { get; }
    float preferredHeight { get; }
    float preferredWidth { get; }

    void Init(FontData data, Colour color, bool raycast, bool maskable, bool textAnchorForce, Face arabicFont);
    void SetText(string? value);
    void SetFont(Face font);
    void SetFont_AR(Face font);
    void SetFontStyle(FontStyle style);
    void SetFontSize(float size);
    void SetLineSpacing(float spacing);
    void EnableRichText(bool enable);
    void SetTextAnchor(Align anchor, bool force);
    void SetHorizontalWrapMode(WrapMode mode);
    void SetVerticalWrapMode(WrapMode mode);
    void EnableBestFit(bool enable);
    void SetFontMinSize(float size);
    void SetColor(Colour color);
    void EnableRaycastTarget(bool enable);
    void EnableMaskable(bool enable);
    void PlayEffect(float wait, Action? callback);
    void EffectEnd();
}

public sealed partial class TextBlend : ITextData
{
    /// <summary>
    /// Raised by SetFontData so that its later calls leave the face alone.
    /// </summary>
    private bool _fontIsSet;

    /// <summary>It serves both directions itself.</summary>
    public ITextData TargetText => this;

    /// <summary>The first time, it takes the face of running text.</summary>
    public void SetFontData()
    {
        // Init and SetFont do not raise the flag themselves, so a first call after them still puts
        // Face.Body in place of their face.
        if (!_fontIsSet)
            (Font, _fontIsSet) = (Face.Body, true);
    }

    /// <summary>
    /// Takes over all of the data, defaults included: a FontData made with only a font also sets
    /// the size to 32 and the alignment to Left. The record is taken apart by position, so this
    /// list must keep the order of its parameters. Swapping two of one type, such as FontSize and
    /// MinSize, would compile and mix up their values.
    /// </summary>
    void ITextData.Init(FontData data, Colour color, bool raycast, bool maskable, bool textAnchorForce, Face arabicFont)
    {
        (Font, FontSize, FontStyle, BestFit, MinSize, Alignment, RichText, HorizontalWrapMode, VerticalWrapMode, LineSpacing) = data;
        (Color, RaycastTarget, Maskable, ForceTextAnchor, Font_AR) = (color, raycast, maskable, textAnchorForce, arabicFont);
    }

    /// <summary>
    /// Null is passed on as it is.
    /// </summary>
    void ITextData.SetText(string? value) => text = value;
    void ITextData.SetFont(Face font) => Font = font;
    void ITextData.SetFont_AR(Face font) => Font_AR = font;
    void ITextData.SetFontStyle(FontStyle style) => FontStyle = style;
    void ITextData.SetFontSize(float size) => FontSize = size;
    void ITextData.SetLineSpacing(float spacing) => LineSpacing = spacing;
    void ITextData.EnableRichText(bool enable) => RichText = enable;
    /// <summary>
    /// Sets both together: a call with force false also ends a force set earlier.
    /// </summary>
    void ITextData.SetTextAnchor(Align anchor, bool force) => (Alignment, ForceTextAnchor) = (anchor, force);
    void ITextData.SetHorizontalWrapMode(WrapMode mode) => HorizontalWrapMode = mode;
    void ITextData.SetVerticalWrapMode(WrapMode mode) => VerticalWrapMode = mode;
    void ITextData.EnableBestFit(bool enable) => BestFit = enable;
    void ITextData.SetFontMinSize(float size) => MinSize = size;
    void ITextData.SetColor(Colour color) => Color = color;
    void ITextData.EnableRaycastTarget(bool enable) => RaycastTarget = enable;
    void ITextData.EnableMaskable(bool enable) => Maskable = enable;
    /// <summary>
    /// Alone among these it goes to the Graphic, which gets the wait and the callback unchanged.
    /// </summary>
    void ITextData.PlayEffect(float wait, Action? callback) => Graphic.PlayEffect(wait, callback);
}
