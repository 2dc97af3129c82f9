namespace Marivos.Engine;

/// <summary>Whether a text keeps inside its box in one direction.</summary>
public enum WrapMode
{
    Wrap,
    Overflow,
}

/// <summary>Where a text stands in its box: three rows of three places.</summary>
public enum TextAnchor
{
    UpperLeft,
    UpperCenter,
    UpperRight,
    MiddleLeft,
    MiddleCenter,
    MiddleRight,
    LowerLeft,
    LowerCenter,
    LowerRight,
}

/// <summary>All that decides how a text is set, but for its colour.</summary>
public sealed record FontData(
    Face Font = Face.Body,
    float FontSize = 32,
    FontStyle FontStyle = FontStyle.Normal,
    bool BestFit = false,
    float MinSize = 0,
    TextAnchor Alignment = TextAnchor.MiddleLeft,
    bool RichText = true,
    WrapMode HorizontalWrapMode = WrapMode.Wrap,
    WrapMode VerticalWrapMode = WrapMode.Wrap,
    float LineSpacing = 1
);

/// <summary>What shows the text of a <see cref="TextBlend"/>, whichever way it is read.</summary>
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
    void SetTextAnchor(TextAnchor anchor, bool force);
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
