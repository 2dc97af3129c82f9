namespace Marivos.Engine;

/// <summary>
/// Japanese has no spaces. Its phrases begin with what carries the meaning, in kanji, katakana or letters, and end in hiragana: a line that
/// begins where hiragana ends tears no word apart.
/// </summary>
internal static class JapanesePhrases
{
    private const string PolitePrefixes = "おご";

    /// <summary>Between two kanji they join verbs, as in 受け取る, where は or に would end a phrase.</summary>
    private const string VerbStems = "いきぎしちびみりえけげせねべめれ";

    public static bool BeginsAt(ReadOnlySpan<char> text, int place)
    {
        char before = text[place - 1];
        char after = text[place];
        if (!IsOfAWord(before) || !IsOfAWord(after))
            return true;
        if (PolitePrefixes.Contains(after))
            return place + 1 < text.Length && IsKanji(text[place + 1]);
        if (!IsHiragana(before) || IsHiragana(after) || PolitePrefixes.Contains(before))
            return false;
        return !(VerbStems.Contains(before) && IsKanji(after) && place > 1 && IsKanji(text[place - 2]));
    }

    private static bool IsOfAWord(char letter) => char.IsLetterOrDigit(letter) || letter == '%';

    private static bool IsHiragana(char letter) => letter is >= '\u3041' and <= '\u309F';

    private static bool IsKanji(char letter) => letter is >= '\u3400' and <= '\u9FFF' or '々';
}
