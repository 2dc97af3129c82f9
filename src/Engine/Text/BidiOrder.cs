using System.Globalization;

namespace Marivos.Engine;

/// <summary>The Unicode rules for texts that mix writing directions, without the embedding marks, which ours never carry.</summary>
internal static class BidiOrder
{
    private enum Kind : byte
    {
        Left,
        Right,
        Digit,
        ArabicDigit,
        Sign,
        Unit,
        Separator,
        Mark,
        Neutral,
    }

    private const int MostOnStack = 1024;

    /// <summary>How deep each character is embedded; on an odd level it runs from right to left.</summary>
    public static void FindLevels(ReadOnlySpan<char> text, bool rightToLeft, Span<byte> levels)
    {
        Span<Kind> kinds = text.Length <= MostOnStack ? stackalloc Kind[text.Length] : new Kind[text.Length];
        bool mixed = false;
        for (int i = 0; i < text.Length; i++)
        {
            kinds[i] = Classify(text[i]);
            mixed |= kinds[i] is Kind.Right or Kind.ArabicDigit;
        }

        // Amounts such as "+24K" and Latin words keep their order, whatever the language around them.
        levels.Clear();
        if (!mixed)
            return;
        Kind side = rightToLeft ? Kind.Right : Kind.Left;
        JoinNumbers(kinds, side);
        SettleNeutrals(kinds, side);
        for (int i = 0; i < kinds.Length; i++)
            levels[i] = (byte)(
                kinds[i] == Kind.Right ? 1
                : kinds[i] == Kind.Left && !rightToLeft ? 0
                : 2
            );
    }

    /// <summary>Brings the glyphs of one line, given by their places, from the order of reading into that from left to right.</summary>
    public static void Reorder(ReadOnlySpan<Glyph> glyphs, Span<int> order)
    {
        for (int level = 2; level >= 1; level--)
        for (int start = 0; start < order.Length; start++)
        {
            int end = start;
            while (end < order.Length && glyphs[order[end]].Level >= level)
                end++;
            order[start..end].Reverse();
            start = end;
        }
    }

    /// <summary>Separators inside a number, its sign and its unit are part of it, as in "+12.5%".</summary>
    private static void JoinNumbers(Span<Kind> kinds, Kind side)
    {
        for (int i = 0; i < kinds.Length; i++)
        {
            Kind before = i > 0 ? kinds[i - 1] : side;
            Kind after = i + 1 < kinds.Length ? kinds[i + 1] : side;
            kinds[i] = kinds[i] switch
            {
                Kind.Mark => before,
                Kind.Separator when before == after && before is Kind.Digit or Kind.ArabicDigit => before,
                Kind.Sign when after == Kind.Digit => Kind.Digit,
                Kind.Unit when before == Kind.Digit || after == Kind.Digit => Kind.Digit,
                Kind.Separator or Kind.Sign or Kind.Unit => Kind.Neutral,
                Kind other => other,
            };
        }
        Kind strong = side;
        for (int i = 0; i < kinds.Length; i++)
        {
            if (kinds[i] is Kind.Left or Kind.Right)
                strong = kinds[i];
            else if (kinds[i] == Kind.Digit && strong == Kind.Left)
                kinds[i] = Kind.Left;
        }
    }

    /// <summary>Spaces and punctuation take the side that both neighbours share, or else that of the language.</summary>
    private static void SettleNeutrals(Span<Kind> kinds, Kind side)
    {
        for (int start = 0; start < kinds.Length; start++)
        {
            int end = start;
            while (end < kinds.Length && kinds[end] == Kind.Neutral)
                end++;
            Kind before = start == 0 ? side : Lean(kinds[start - 1]);
            Kind after = end == kinds.Length ? side : Lean(kinds[end]);
            kinds[start..end].Fill(before == after ? before : side);
            start = end;
        }

        static Kind Lean(Kind kind) => kind == Kind.Left ? Kind.Left : Kind.Right;
    }

    private static Kind Classify(char letter) =>
        letter switch
        {
            >= '0' and <= '9' => Kind.Digit,
            >= '\u0660' and <= '\u0669' => Kind.ArabicDigit,
            '+' or '-' => Kind.Sign,
            '#' or '$' or '%' or '€' or '°' or '\u066A' => Kind.Unit,
            ',' or '.' or ':' or '/' or '\u00A0' or '\u066B' or '\u066C' => Kind.Separator,
            _ when char.GetUnicodeCategory(letter) == UnicodeCategory.NonSpacingMark => Kind.Mark,
            >= '\u0590' and <= '\u08FF' or >= '\uFB1D' and <= '\uFDFF' or >= '\uFE70' and <= '\uFEFC' or '\u200F' => Kind.Right,
            _ when char.IsLetter(letter) || char.IsSurrogate(letter) || letter == '\u200E' => Kind.Left,
            _ => char.GetUnicodeCategory(letter) == UnicodeCategory.SpacingCombiningMark ? Kind.Left : Kind.Neutral,
        };
}
