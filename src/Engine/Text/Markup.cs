using System.Globalization;
using System.Runtime.InteropServices;

namespace Marivos.Engine;

/// <summary>What the tags say about a character. Without a colour or a size it has those of its label.</summary>
internal readonly record struct TextStyle(Colour? Colour, float? Size, Picture? Picture);

/// <summary>
/// Takes the tags out of a text. Colours and sizes are stacks of their own, so tags may cross or stay open; what is no tag of
/// ours stays in the text. "sprite=8" shows the picture "sprite/8", "sprite name=x" the picture "x".
/// </summary>
internal sealed class Markup(Pictures pictures)
{
    /// <summary>Stands in the text where a picture is.</summary>
    public const char PictureMark = '\uFFFC';

    private readonly List<char> _letters = [];
    private readonly List<TextStyle> _styles = [];
    private readonly Stack<Colour> _colours = [];
    private readonly Stack<float> _sizes = [];

    public ReadOnlySpan<char> Letters => CollectionsMarshal.AsSpan(_letters);
    public ReadOnlySpan<TextStyle> Styles => CollectionsMarshal.AsSpan(_styles);

    public void Read(ReadOnlySpan<char> text, bool hasTags)
    {
        _letters.Clear();
        _styles.Clear();
        _colours.Clear();
        _sizes.Clear();
        for (int i = 0; i < text.Length; i++)
        {
            if (hasTags && text[i] == '<' && text[i..].IndexOf('>') is > 0 and int length && Obey(text.Slice(i + 1, length - 1)))
                i += length;
            else if (text[i] != '\r')
                Add(text[i] == '\t' ? ' ' : text[i], null);
        }
    }

    private void Add(char letter, Picture? picture)
    {
        _letters.Add(letter);
        _styles.Add(new TextStyle(_colours.Count > 0 ? _colours.Peek() : null, _sizes.Count > 0 ? _sizes.Peek() : null, picture));
    }

    private bool Obey(ReadOnlySpan<char> tag)
    {
        int equals = tag.IndexOf('=');
        ReadOnlySpan<char> value = tag[(equals + 1)..].Trim("\" ");
        switch (equals < 0 ? tag : tag[..(equals + 1)])
        {
            case "/color":
                _colours.TryPop(out _);
                return true;
            case "/size":
                _sizes.TryPop(out _);
                return true;
            case "color="
                when value is ['#', .. { Length: 6 or 8 } digits] && uint.TryParse(digits, NumberStyles.HexNumber, null, out uint bits):
                _colours.Push(digits.Length == 6 ? Colour.Of((int)bits) : Colour.Of((int)(bits >> 8)).Fade((bits & 255) / 255f));
                return true;
            case "size=" when float.TryParse(value, CultureInfo.InvariantCulture, out float size) && size is > 0 and < 1000:
                _sizes.Push(size);
                return true;
            case "sprite=":
                Add(PictureMark, pictures[$"sprite/{value}"]);
                return true;
            case "sprite name=":
                Add(PictureMark, pictures[value.ToString()]);
                return true;
            default:
                return false;
        }
    }
}
