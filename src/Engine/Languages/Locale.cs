using System.Globalization;

namespace Marivos.Engine;

/// <summary>A language as it is spoken in some country.</summary>
public readonly record struct Locale
{
    public Locale(string? region, string language)
    {
        Region = region?.ToUpperInvariant();
        Language = language.ToLowerInvariant();
        Code = Language + Region;
    }

    public string? Region { get; }
    public string Language { get; }
    public string Code { get; }

    /// <summary>Those of this computer, the best liked first.</summary>
    public static IReadOnlyList<Locale> SystemLocales() =>
        FromEnvironment(Environment.GetEnvironmentVariable) is [_, ..] given ? given : [Covert(CultureInfo.CurrentUICulture.Name)];

    public static IReadOnlyList<Locale> FromEnvironment(Func<string, string?> variable) =>
        [
            .. ((string[])["LANGUAGE", "LC_ALL", "LC_MESSAGES", "LANG"])
                .SelectMany(name => variable(name)?.Split(':', StringSplitOptions.RemoveEmptyEntries) ?? [])
                .Select(Covert)
                .Distinct(),
        ];

    /// <summary>From a name such as "pt_BR.UTF-8" or "zh-Hans-CN". The names of no language stand for English.</summary>
    public static Locale Covert(string name) =>
        name.Split('.', '@')[0].Split('_', '-') switch
        {
            ["" or "C" or "POSIX"] => new Locale("", "en"),
            ["zh", "Hans"] => new Locale("CN", "zh"),
            [var language, .., var region] => new Locale(region, language),
            var parts => new Locale("", parts[0]),
        };

    public bool Equals(Locale other) => Code == other.Code;

    public override int GetHashCode() => Code.GetHashCode();

    public override string ToString() => Code;
}

public static class RequestSystemLanguage
{
    /// <summary>
    /// The language that the game starts in. On a desktop only the locales tell it, so it is the same whoever is asked first.
    /// </summary>
    public static SystemLanguageExtend CurrentSystemLanguage(bool _) => Among(I18n.SystemLocales());

    /// <summary>The first of them that we know, or else English.</summary>
    public static SystemLanguageExtend Among(IEnumerable<Locale> locales) =>
        locales.Select(Recognise).FirstOrDefault(language => language != SystemLanguageExtend.Unknown, SystemLanguageExtend.English);

    private static SystemLanguageExtend Recognise(Locale locale) =>
        locale.Language switch
        {
            "zh" => locale.Region == "CN" ? SystemLanguageExtend.ChineseSimplified : SystemLanguageExtend.ChineseTraditional,
            "no" => SystemLanguageExtend.Norwegian,
            "nn" => SystemLanguageExtend.Unknown,
            string code => SystemLanguageExtend.All.FirstOrDefault(language => language.Code == code, SystemLanguageExtend.Unknown),
        };
}
