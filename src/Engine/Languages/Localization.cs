using System.Text;
using Vandrel.Utils;

namespace Marivos.Engine;

/// <summary>Something other than a label that shows a text.</summary>
public interface ILocalizationTextHolder
{
    string? Text { get; set; }
}

/// <summary>A label serves for all kinds but <see cref="LocalizationTextHolder"/>, on the canvas and in the world.</summary>
public enum LocalizationType
{
    Text = 1,
    LocalizationTextHolder = 2,
    RendererText = 3,
    RendererTextUI = 4,
}

/// <summary>A part of a text that is itself translated: it is worded anew whenever the text is.</summary>
public sealed class Phrase(Func<string?> words)
{
    public override string ToString() => words() ?? "";
}

/// <summary>A part of a text that changes all the time. Saying the text again with the same parts allocates nothing.</summary>
public sealed class Tally : ISpanFormattable
{
    public long Value { get; set; }

    public bool TryFormat(Span<char> destination, out int charsWritten, ReadOnlySpan<char> format, IFormatProvider? provider) =>
        Value.TryFormat(destination, out charsWritten, format, provider);

    public string ToString(string? format, IFormatProvider? formatProvider) => Value.ToString(format, formatProvider);
}

/// <summary>Keeps the text of the label that it hangs on in the player's language. <see cref="Label.Key"/> makes one.</summary>
public sealed class Localization : Node
{
    public delegate void TransformTextEvent(Localization localization, string? text);

    private string? _key;
    private StringBuilder? _words;
    private bool _forgotten;
    private SystemLanguageExtend _written = SystemLanguageExtend.Unknown;

    public string? Key
    {
        get => _key;
        set
        {
            _key = value;
            _forgotten = false;
            RefreshText();
        }
    }

    /// <summary>The table that holds the text, if not the main one.</summary>
    public string? ExtName
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            RefreshText();
        }
    }

    /// <summary>What fills the placeholders of the text.</summary>
    public object?[] Parts { get; set; } = [];

    /// <summary>Puts the text together, while there is no key.</summary>
    public Func<string?>? Composer { get; set; }

    /// <summary>A missing text shows nothing and is no error.</summary>
    public bool immuneError { get; set; }

    public LocalizationType HolderType { get; set; } = LocalizationType.Text;
    public object? Holder { get; set; }

    /// <summary>Gets the text in place of the holder, and writes what it makes of it.</summary>
    public TransformTextEvent? TransformText { get; set; }

    public string? Text
    {
        get => HolderType == LocalizationType.LocalizationTextHolder ? ((ILocalizationTextHolder?)Holder)?.Text : BindComponent()?.Text;
        set
        {
            if (HolderType == LocalizationType.LocalizationTextHolder)
                ((ILocalizationTextHolder?)Holder)?.Text = value;
            else
                BindComponent()?.Write(value);
        }
    }

    private I18n I18n => field ??= Get<I18n>();

    public void Rebind()
    {
        if (HolderType == LocalizationType.LocalizationTextHolder)
            return;
        Holder = null;
        BindComponent();
    }

    public void OnConfiguresChange(IConfigures configures)
    {
        if (configures.LanguageChange)
            RefreshText();
    }

    public void RefreshText()
    {
        if (!Enabled || _forgotten)
            return;
        string? text = Key == null ? Composer?.Invoke() : I18n.Find(Key, ExtName, mustExist: !immuneError);
        _written = I18n.CurrentLanguageExtend;
        if (text != null && Parts is [Tally, ..] && TransformText == null && BindComponent() is { } label)
        {
            Count(label, text);
            return;
        }
        if (text != null && Parts.Length > 0)
            text = VandrelTextUtils.Format(text, Parts);
        if (Key != null && TransformText != null)
            TransformText(this, text);
        else
            Text = text;
    }

    /// <summary>Its label was given a text by hand, which stays.</summary>
    internal void Forget()
    {
        _key = null;
        _forgotten = true;
    }

    protected override void OnStart() => RefreshText();

    // What waited in a pool, off the stage, has not heard of a new language.
    protected override void OnShown(bool shown)
    {
        if (shown && _written != I18n.CurrentLanguageExtend)
            RefreshText();
    }

    private void Count(Label label, string format)
    {
        StringBuilder words = (_words ??= new StringBuilder(format.Length * 2)).Clear().AppendFormat(format, Parts);
        Span<char> letters = stackalloc char[words.Length];
        words.CopyTo(0, letters, words.Length);
        label.Write(letters);
    }

    private Label? BindComponent() =>
        HolderType is >= LocalizationType.Text and <= LocalizationType.RendererTextUI
            ? (Holder ??= Parent as Label) as Label
            : throw new ArgumentOutOfRangeException(nameof(HolderType));
}
