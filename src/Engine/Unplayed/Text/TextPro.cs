namespace Marivos.Engine;

/// <summary>A label that is set in the box above it, is read from the left, and can write itself out letter by letter.</summary>
public class TextPro : Label, ITextData, IUpdate, ILateUpdate
{
    private const int PlacesInARow = 3;

    private FontData _data = new();
    private (FontData?, Vector2, SystemLanguageExtend?, bool) _fitted;
    private Action? _effectCall;
    private float _wait;
    private float _untilNext;
    private int _lettersInside = int.MaxValue;
    private bool _playing;

    public TextPro Graphic => this;

    /// <summary>Off: it is seen also beyond the edge of a list or window that it lies in.</summary>
    public bool Maskable { get; private set; } = true;

    /// <summary>Setting it shows all of it at once.</summary>
    public string? text
    {
        get => Text;
        set
        {
            Text = value;
            Revealed = int.MaxValue;
            Fit();
        }
    }

    /// <summary>Without wrapping.</summary>
    public float preferredWidth => Measure(0).X;

    /// <summary>At the width that its box has now.</summary>
    public float preferredHeight => Measure(WrapWidth).Y;

    protected virtual bool Backwards => false;
    protected virtual Face ChosenFace => _data.Font;
    protected virtual Align ChosenAlign => (Align)((int)_data.Alignment % PlacesInARow);

    private Vector2 Room => Parent is Box box ? box.Extent : default;
    private float WrapWidth => _data.HorizontalWrapMode == WrapMode.Wrap ? Room.X : 0;
    private (FontData?, Vector2, SystemLanguageExtend?, bool) Circumstances => (_data, Room, I18n.CurrentLanguageExtend, RunsLeftwards);

    public virtual void Init(FontData data, Colour color, bool raycast, bool maskable, bool textAnchorForce, Face arabicFont)
    {
        Tint = color;
        CatchesTaps = raycast;
        Maskable = maskable;
        Take(data);
    }

    public void SetText(string? value) => text = value;

    public void SetFont(Face font) => Take(_data with { Font = font });

    public virtual void SetFont_AR(Face font) { }

    public void SetFontStyle(FontStyle style) => Take(_data with { FontStyle = style });

    public void SetFontSize(float size) => Take(_data with { FontSize = size });

    public void SetLineSpacing(float spacing) => Take(_data with { LineSpacing = spacing });

    public void EnableRichText(bool enable) => Take(_data with { RichText = enable });

    public virtual void SetTextAnchor(TextAnchor anchor, bool force) => Take(_data with { Alignment = anchor });

    public void SetHorizontalWrapMode(WrapMode mode) => Take(_data with { HorizontalWrapMode = mode });

    public void SetVerticalWrapMode(WrapMode mode) => Take(_data with { VerticalWrapMode = mode });

    public void EnableBestFit(bool enable) => Take(_data with { BestFit = enable });

    public void SetFontMinSize(float size) => Take(_data with { MinSize = size });

    public void SetColor(Colour color) => Tint = color;

    public void EnableRaycastTarget(bool enable) => CatchesTaps = enable;

    public void EnableMaskable(bool enable) => Maskable = enable;

    /// <summary>The first character comes at once, the callback one wait after the last. An empty text does nothing.</summary>
    public void PlayEffect(float wait, Action? callback)
    {
        if (Text != "")
        {
            _effectCall = callback;
            _wait = wait;
            _untilNext = wait;
            _playing = true;
            Revealed = 1;
        }
    }

    /// <summary>Shows the rest at once. The callback still comes with the next step.</summary>
    public void EffectEnd() => Revealed = int.MaxValue;

    /// <summary>It stands for the whole of its box, however little of that the letters take.</summary>
    public override bool Covers(Vector2 world) => Parent is Box box ? box.Covers(world) : base.Covers(world);

    public void Update(float deltaTime)
    {
        if (!_playing)
            return;
        for (_untilNext -= deltaTime; _untilNext <= 0 && Revealed < LetterCount; _untilNext += _wait)
            Revealed++;
        if (_untilNext > 0)
            return;
        _playing = false;
        Revealed = int.MaxValue;
        _effectCall?.Invoke();
    }

    public void ILateUpdate(float deltaTime)
    {
        if (_fitted != Circumstances)
            Fit();
    }

    protected internal override void Draw(Frame frame)
    {
        int revealed = Revealed;
        Revealed = Math.Min(revealed, _lettersInside);
        if (!Maskable)
            frame.PushNoClip();
        base.Draw(frame);
        if (!Maskable)
            frame.PopClip();
        Revealed = revealed;
    }

    protected internal void Fit()
    {
        _fitted = Circumstances;
        float height = _data.VerticalWrapMode == WrapMode.Wrap ? Room.Y : 0;
        Arrange(WrapWidth, _data.BestFit ? height : 0);
        if (_data.BestFit && Overflows)
        {
            Size = MinSize;
            MaxHeight = 0;
        }

        // What is still too high hangs from the top, and loses the lines that would stick out.
        bool cut = height > 0 && LineCount > 1 && Height > height + 0.5f;
        _lettersInside = cut ? FirstLetterOf(Math.Max(1, (int)(height / LineHeight))) : int.MaxValue;

        // A mirrored canvas changes the sides by itself.
        int row = cut ? 0 : (int)_data.Alignment / PlacesInARow;
        Pivot = Anchor = new Vector2(RunsLeftwards ? 1 - Lean : Lean, 1 - row * 0.5f);
    }

    private void Take(FontData data)
    {
        _data = data;
        Fit();
    }

    private Vector2 Measure(float width)
    {
        Arrange(width, 0);
        Vector2 size = Extent;
        Fit();
        return size;
    }

    private void Arrange(float width, float height)
    {
        Language =
            Backwards == I18n.RightToLeft ? null
            : Backwards ? SystemLanguageExtend.Arabic
            : SystemLanguageExtend.English;
        Face = ChosenFace;
        FontStyle = _data.FontStyle;
        RichText = _data.RichText;
        Align = ChosenAlign;
        Size = _data.FontSize;
        MinSize = _data.MinSize;
        Leading = _data.LineSpacing * UsualLeading;
        MaxLines = 0;
        MaxWidth = width;
        MaxHeight = height;
    }
}

/// <summary>The same, read from the right and in a face of its own.</summary>
public sealed class RTLTextMesh : TextPro
{
    private Face _face = Face.Body;
    private bool _keepsSide;

    protected override bool Backwards => true;
    protected override Face ChosenFace => _face;
    protected override Align ChosenAlign => _keepsSide ? (Align)(Align.Right - base.ChosenAlign) : base.ChosenAlign;

    public override void Init(FontData data, Colour color, bool raycast, bool maskable, bool textAnchorForce, Face arabicFont)
    {
        _keepsSide = textAnchorForce;
        _face = arabicFont;
        base.Init(data, color, raycast, maskable, textAnchorForce, arabicFont);
    }

    public override void SetFont_AR(Face font)
    {
        _face = font;
        Fit();
    }

    public override void SetTextAnchor(TextAnchor anchor, bool force)
    {
        _keepsSide = force;
        base.SetTextAnchor(anchor, force);
    }
}
