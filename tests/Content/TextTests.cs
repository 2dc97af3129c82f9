using System.Globalization;
using System.Reflection;
using System.Text;
using System.Text.RegularExpressions;

namespace Marivos.Tests;

/// <summary>The checker of the texts: each language is held against English, the ids and the fonts.</summary>
public sealed partial class TextTests
{
    private static readonly Dictionary<SystemLanguageExtend, Dictionary<string, string?>> Tables = new AssetBundleTextHolder(
        GameContent.Assembly
    ).RequestAllTexts();

    private static readonly Dictionary<string, string?> English = Tables[SystemLanguageExtend.English];

    public static TheoryData<string> Languages => [.. Tables.Keys.Select(language => language.Name)];

    [Theory, MemberData(nameof(Languages))]
    public void A_language_has_every_text_with_the_same_placeholders_and_tags(string name)
    {
        Dictionary<string, string?> texts = Tables[SystemLanguageExtend.CreateFrom(name, true)];
        Assert.Empty(English.Keys.Except(texts.Keys).Concat(texts.Keys.Except(English.Keys)));
        Assert.Empty(texts.Where(text => string.IsNullOrWhiteSpace(text.Value) || Marks(text.Value) != Marks(English[text.Key]!)).ToList());

        static string Marks(string text) =>
            CompositeFormat.Parse(text).MinimumArgumentCount + string.Concat(Mark().Matches(text).Select(mark => mark.Value).Order());
    }

    /// <summary>A word in Latin letters that these leave as it is was never translated; others share some with English.</summary>
    [Theory, InlineData("Arabic"), InlineData("Hindi"), InlineData("Russian")]
    public void A_language_with_letters_of_its_own_leaves_no_text_in_English(string name) =>
        Assert.Empty(
            Tables[SystemLanguageExtend.CreateFrom(name, true)]
                .Where(text => text.Value == English[text.Key] && Mark().Replace(text.Value!, "").Any(char.IsAsciiLetter))
                .ToList()
        );

    [Theory, MemberData(nameof(Languages))]
    public void Each_letter_of_a_language_has_a_glyph(string name)
    {
        var language = SystemLanguageExtend.CreateFrom(name, true);
        Assert.SkipUnless(Fonts.Installed.AreOwn, "The game's fonts are missing");
        IEnumerable<Rune> letters = string.Concat(Tables[language].Values)
            .EnumerateRunes()
            .Distinct()
            .Where(letter => Rune.GetUnicodeCategory(letter) is not (UnicodeCategory.Format or UnicodeCategory.Control));
        foreach (Face face in Enum.GetValues<Face>())
            Assert.Equal("", string.Concat(letters.Where(letter => !Fonts.Installed.Has(letter.Value, language, face))));
    }

    [Fact]
    public void Each_id_that_the_sources_name_has_a_text()
    {
        HashSet<string> ids = [.. typeof(R.Strings).GetFields(BindingFlags.Public | BindingFlags.Static).Select(id => id.Name)];
        IEnumerable<string> named = Directory
            .EnumerateFiles(Sources(), "*.cs", SearchOption.AllDirectories)
            .SelectMany(file => Named().Matches(File.ReadAllText(file)).Select(match => match.Groups["id"].Value));
        Assert.Empty(named.Where(ids.Contains).Except(English.Keys));
    }

    [Theory, MemberData(nameof(Languages))]
    public void No_text_has_the_quotes_and_dots_of_a_typewriter(string name) =>
        Assert.DoesNotContain(
            Tables[SystemLanguageExtend.CreateFrom(name, true)].Values,
            text => text!.AsSpan().ContainsAny("'\"") || text!.Contains("...")
        );

    [Fact]
    public void Thai_sentences_say_where_they_may_break() =>
        Assert.Empty(
            Tables[SystemLanguageExtend.Thai].Where(text => text.Value!.Split(' ', '\n', '\u200B').Any(run => run.Length > 30)).ToList()
        );

    private static string Sources([System.Runtime.CompilerServices.CallerFilePath] string here = "") =>
        Path.GetFullPath(Path.Combine(here, "../../../src"));

    [GeneratedRegex(@"\{\d[^}]*\}|<[^>]+>")]
    private static partial Regex Mark();

    [GeneratedRegex("""R\.Strings\.(?<id>\w+)|"(?<id>[A-Z][A-Za-z]+_\w+)""" + "\"")]
    private static partial Regex Named();
}
