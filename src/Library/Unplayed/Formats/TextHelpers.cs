/*
 * Builds comma-separated text from items and column definitions, and replaces a word in a stream
 * of letters. CsvHelper sends headers and items through the same AddLine, so both are quoted
 * alike. StreamReplacement takes letters through Write, keeps a possible beginning of Mask in
 * _held and passes the rest to Output. Flush has to follow the last letter, or a half-matched
 * ending stays behind.
 */
using System.Text;

namespace Zenthal.Text;

public static class CsvHelper
{
    /// <summary>Every value is followed by a comma, also the last of a line.</summary>
    public static string ToCsv<T>(IEnumerable<T> items, params (string Header, Func<T, string> Value)[] columnDefinitions)
    {
        ArgumentNullException.ThrowIfNull(items);
        ArgumentNullException.ThrowIfNull(columnDefinitions);
        if (columnDefinitions.Length == 0)
            return "";
        var text = new StringBuilder();
        AddLine(text, columnDefinitions.Select(column => column.Header));
        foreach (T item in items)
            AddLine(text, columnDefinitions.Select(column => column.Value(item)));
        return text.ToString();
    }

    public static void AddCsvValue(StringBuilder builder, string value) => builder.Append(GetCsvValue(value));

    /// <summary>Quotes are doubled, but only a value with a comma is enclosed.</summary>
    public static string GetCsvValue(string value)
    {
        // For example a,"b" becomes "a,""b""".
        string doubled = value.Replace("\"", "\"\"");
        return value.Contains(',') ? $"\"{doubled}\"" : doubled;
    }

    private static void AddLine(StringBuilder text, IEnumerable<string> values)
    {
        foreach (string value in values)
            text.Append(GetCsvValue(value)).Append(',');
        text.AppendLine();
    }
}

/// <summary>Replaces a word in letters that pass by, holding back no more than what may still become that word.</summary>
public sealed class StreamReplacement(Action<char> output, string mask, string? replacement)
{
    private readonly StringBuilder _held = new();

    public Action<char> Output
    {
        get;
        set => field = value ?? throw new ArgumentNullException(nameof(value));
    } = output ?? throw new ArgumentNullException(nameof(output));

    public string? Replacement
    {
        get;
        set => field = value ?? "";
    } = replacement ?? "";

    public string Mask
    {
        get;
        set
        {
            // The check comes first, so a refused mask leaves the held letters alone. These are
            // then written again to fit the new mask: with ab held for abc, the mask bx lets a go
            // and holds b.
            field = Checked(value);
            string held = _held.ToString();
            Reset();
            Write(held);
        }
    } = Checked(mask);

    public void Write(char letter)
    {
        _held.Append(letter);
        if (_held.Equals(Mask.AsSpan()))
        {
            Reset();
            // Goes straight to Output, so a replacement that contains the mask is not replaced
            // again.
            Emit(Replacement!);
        }
        // Letters leave from the front until the rest begins the mask again, which an empty rest
        // does. With the mask aab, the input aaab lets one a go at the third letter and completes
        // the mask at b.
        while (!_held.Equals(Mask.AsSpan(0, _held.Length)))
        {
            Output(_held[0]);
            _held.Remove(0, 1);
        }
    }

    public void Write(ReadOnlySpan<char> text)
    {
        foreach (char letter in text)
            Write(letter);
    }

    public void Flush()
    {
        Emit(_held.ToString());
        Reset();
    }

    public void Reset() => _held.Clear();

    private static string Checked(string mask) =>
        string.IsNullOrEmpty(mask) ? throw new ArgumentException("The mask must contain at least one character.") : mask;

    private void Emit(string text)
    {
        foreach (char letter in text)
            Output(letter);
    }
}
