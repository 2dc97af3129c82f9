/*
 * Identifies a language by one number, its flag, and carries the English name, the native name and
 * the code along with it. Flags up to SysFlagSeparator are read as numbers of SystemLanguage;
 * those above it belong to languages the enum lacks. Numbers and enum values come in through
 * implicit conversions, which pick the ready entry from All by position, while names come in
 * through CreateFrom, which searches All. Equality and hashing use the flag alone. The enum, the
 * flags of the entries and the order of All must therefore agree.
 */
namespace Marivos.Engine;

/// <summary>Saved games hold these numbers.</summary>
public enum SystemLanguage
{
    /// <summary>
    /// Members count up from 0 without a gap, from Afrikaans at 0 to Unknown at 42. One put in
    /// between would shift those after it, and with them the meaning of the saved numbers and the
    /// positions in SystemLanguageExtend.All.
    /// </summary>
    Afrikaans,
    Arabic,
    Basque,
    Belarusian,
    Bulgarian,
    Catalan,
    Chinese,
    Czech,
    Danish,
    Dutch,
    English,
    Estonian,
    Faroese,
    Finnish,
    French,
    German,
    Greek,
    Hebrew,
    Hungarian,
    Icelandic,
    Indonesian,
    Italian,
    Japanese,
    Korean,
    Latvian,
    Lithuanian,
    Norwegian,
    Polish,
    Portuguese,
    Romanian,
    Russian,
    SerboCroatian,
    Slovak,
    Slovenian,
    Spanish,
    Swedish,
    Thai,
    Turkish,
    Ukrainian,
    Vietnamese,
    ChineseSimplified,
    ChineseTraditional,
    Unknown,
}

/// <summary>A language with its names, known by its flag: the number of a <see cref="SystemLanguage"/>, or one beyond them.</summary>
public readonly struct SystemLanguageExtend(int flag, string name, string? localName, string code) : IEquatable<SystemLanguageExtend>
{
    /// <summary>
    /// The highest number still read as a SystemLanguage. Languages outside the enum take numbers
    /// above it, so both kinds fit in one int without meeting.
    /// </summary>
    public const int SysFlagSeparator = 0x0F000000;
    /// <summary>
    /// A further number of this kind needs its own arm in the conversion from int, or it reads back
    /// as Unknown, and an entry in All, or CreateFrom does not find its name.
    /// </summary>
    public const int ExtHindi = 0x0F000001;
    public const int ExtMalay = 0x0F000002;

    /// <summary>
    /// The first argument repeats the enum's number by hand, so the two must change together.
    /// </summary>
    public static readonly SystemLanguageExtend Afrikaans = new(0, "Afrikaans", "Afrikaans", "af");
    public static readonly SystemLanguageExtend Arabic = new(1, "Arabic", "العربية", "ar");
    public static readonly SystemLanguageExtend Basque = new(2, "Basque", "euskara", "eu");
    public static readonly SystemLanguageExtend Belarusian = new(3, "Belarusian", "беларуская мова", "be");
    public static readonly SystemLanguageExtend Bulgarian = new(4, "Bulgarian", "български език", "bg");
    public static readonly SystemLanguageExtend Catalan = new(5, "Catalan", "català, valencià", "ca");
    public static readonly SystemLanguageExtend Chinese = new(6, "Chinese", "汉语", "zh");
    public static readonly SystemLanguageExtend Czech = new(7, "Czech", "čeština", "cs");
    public static readonly SystemLanguageExtend Danish = new(8, "Danish", "Danish", "da");
    public static readonly SystemLanguageExtend Dutch = new(9, "Dutch", "Nederlands, Vlaams", "nl");
    public static readonly SystemLanguageExtend English = new(10, "English", "English", "en");
    public static readonly SystemLanguageExtend Estonian = new(11, "Estonian", "esti keel", "et");
    public static readonly SystemLanguageExtend Faroese = new(12, "Faroese", "føroyskt", "fo");
    public static readonly SystemLanguageExtend Finnish = new(13, "Finnish", "suomi", "fi");
    public static readonly SystemLanguageExtend French = new(14, "French", "français", "fr");
    public static readonly SystemLanguageExtend German = new(15, "German", "Deutsch", "de");
    public static readonly SystemLanguageExtend Greek = new(16, "Greek", "ελληνικά", "el");
    public static readonly SystemLanguageExtend Hebrew = new(17, "Hebrew", "עברית", "he");
    public static readonly SystemLanguageExtend Hungarian = new(18, "Hungarian", "magyar", "hu");
    public static readonly SystemLanguageExtend Icelandic = new(19, "Icelandic", "Íslenska", "is");
    public static readonly SystemLanguageExtend Indonesian = new(20, "Indonesian", "Bahasa Indonesia", "id");
    public static readonly SystemLanguageExtend Italian = new(21, "Italian", "Italiano", "it");
    public static readonly SystemLanguageExtend Japanese = new(22, "Japanese", "日本語", "ja");
    public static readonly SystemLanguageExtend Korean = new(23, "Korean", "한국어", "ko");
    public static readonly SystemLanguageExtend Latvian = new(24, "Latvian", "latviešu valoda", "lv");
    public static readonly SystemLanguageExtend Lithuanian = new(25, "Lithuanian", "lietuvių kalba", "lt");
    public static readonly SystemLanguageExtend Norwegian = new(26, "Norwegian", "Norsk", "nn");
    public static readonly SystemLanguageExtend Polish = new(27, "Polish", "język polski", "pl");
    public static readonly SystemLanguageExtend Portuguese = new(28, "Portuguese", "Português", "pt");
    public static readonly SystemLanguageExtend Romanian = new(29, "Romanian", "Română", "ro");
    public static readonly SystemLanguageExtend Russian = new(30, "Russian", "русский", "ru");
    public static readonly SystemLanguageExtend SerboCroatian = new(31, "SerboCroatian", "српски језик", "sr");
    public static readonly SystemLanguageExtend Slovak = new(32, "Slovak", "Slovenčina", "sk");
    public static readonly SystemLanguageExtend Slovenian = new(33, "Slovenian", "Slovenski jezik", "sl");
    public static readonly SystemLanguageExtend Spanish = new(34, "Spanish", "Español", "es");
    public static readonly SystemLanguageExtend Swedish = new(35, "Swedish", "Svenska", "sv");
    public static readonly SystemLanguageExtend Thai = new(36, "Thai", "ไทย", "th");
    public static readonly SystemLanguageExtend Turkish = new(37, "Turkish", "Türkçe", "tr");
    public static readonly SystemLanguageExtend Ukrainian = new(38, "Ukrainian", "Українська", "uk");
    public static readonly SystemLanguageExtend Vietnamese = new(39, "Vietnamese", "Tiếng Việt", "vi");
    /// <summary>
    /// Shares the code "zh" with Chinese and ChineseTraditional; only the flag and the name tell
    /// the three apart.
    /// </summary>
    public static readonly SystemLanguageExtend ChineseSimplified = new(40, "ChineseSimplified", "简体中文", "zh");
    public static readonly SystemLanguageExtend ChineseTraditional = new(41, "ChineseTraditional", "繁體中文", "zh");
    public static readonly SystemLanguageExtend Unknown = new(42, "Unknown", "Unknown", "");
    public static readonly SystemLanguageExtend Hindi = new(ExtHindi, "Hindi", "हिन्दी", "hi");
    public static readonly SystemLanguageExtend Malay = new(ExtMalay, "Malay", "Melayu Malaysia", "ms");

    /// <summary>
    /// The first 43 entries stand at the position of their flag, because the conversion from
    /// SystemLanguage uses the number as an index. Hindi and Malay follow at 43 and 44, which are
    /// not their flags. The list must stay below the entries: static fields are set from top to
    /// bottom, and further up it would copy entries that are still empty.
    /// </summary>
    public static readonly IReadOnlyList<SystemLanguageExtend> All =
    [
        Afrikaans,
        Arabic,
        Basque,
        Belarusian,
        Bulgarian,
        Catalan,
        Chinese,
        Czech,
        Danish,
        Dutch,
        English,
        Estonian,
        Faroese,
        Finnish,
        French,
        German,
        Greek,
        Hebrew,
        Hungarian,
        Icelandic,
        Indonesian,
        Italian,
        Japanese,
        Korean,
        Latvian,
        Lithuanian,
        Norwegian,
        Polish,
        Portuguese,
        Romanian,
        Russian,
        SerboCroatian,
        Slovak,
        Slovenian,
        Spanish,
        Swedish,
        Thai,
        Turkish,
        Ukrainian,
        Vietnamese,
        ChineseSimplified,
        ChineseTraditional,
        Unknown,
        Hindi,
        Malay,
    ];

    /// <summary>
    /// The whole identity of the value. A default struct has flag 0 and so equals Afrikaans, but
    /// its name is null.
    /// </summary>
    private readonly int _flag = flag;

    /// <summary>
    /// Knows nothing but the number: the code stays empty and LocalName falls back to the name. For
    /// a number without a member the name is the number itself, such as "50". The conversion below
    /// gives the full entry where there is one.
    /// </summary>
    public SystemLanguageExtend(SystemLanguage language)
        : this((int)language, $"{language}", null, "") { }

    /// <summary>In English; also the name of its table.</summary>
    public string Name => name;
    /// <summary>
    /// Never shorter of a name than Name: without a native one it repeats the English one.
    /// </summary>
    public string LocalName => localName ?? name;

    /// <summary>By ISO 639-1.</summary>
    public string Code => code;

    public bool RightToLeft => _flag == (int)SystemLanguage.Arabic;

    /// <summary>
    /// 10 gives the entry English from All. 50 has no member, so it becomes a nameless language
    /// that still keeps its 50 and can be turned back into the same number.
    /// </summary>
    public static implicit operator SystemLanguageExtend(SystemLanguage language) =>
        Enum.IsDefined(language) ? All[(int)language] : new SystemLanguageExtend(language);

    /// <summary>
    /// Reads a stored number. The two extended flags need their own arms, since they lie above the
    /// separator and would otherwise count as Unknown. So 22 gives Japanese, 0x0F000002 gives
    /// Malay, and -1 or 0x0F000003 gives Unknown.
    /// </summary>
    public static implicit operator SystemLanguageExtend(int flag) =>
        flag switch
        {
            ExtHindi => Hindi,
            ExtMalay => Malay,
            < 0 or > SysFlagSeparator => Unknown,
            _ => (SystemLanguageExtend)(SystemLanguage)flag,
        };

    /// <summary>
    /// Loses the languages beyond the enum: Hindi becomes Unknown, 42. Whoever must get Hindi back
    /// has to keep the int instead.
    /// </summary>
    public static implicit operator SystemLanguage(SystemLanguageExtend language) =>
        language._flag is >= 0 and <= SysFlagSeparator ? (SystemLanguage)language._flag : SystemLanguage.Unknown;

    /// <summary>
    /// Keeps the flag as it is, extended ones included, so the conversion from int can find the
    /// same entry again.
    /// </summary>
    public static implicit operator int(SystemLanguageExtend language) => language._flag;

    public static bool operator ==(SystemLanguageExtend left, SystemLanguageExtend right) => left.Equals(right);

    public static bool operator !=(SystemLanguageExtend left, SystemLanguageExtend right) => !left.Equals(right);

    /// <summary>
    /// Compares with the English name exactly, case included: "German" is found, "german" and
    /// "Deutsch" are not. "Unknown" is itself an entry and is returned without an exception even if
    /// throwErrorName is set.
    /// </summary>
    public static SystemLanguageExtend CreateFrom(string language, bool throwErrorName)
    {
        foreach (SystemLanguageExtend known in All)
            if (known.Name == language)
                return known;
        return throwErrorName ? throw new NotSupportedException("Unknown language: " + language) : Unknown;
    }

    /// <summary>
    /// Names and codes do not count, so a German made by the constructor from the enum equals the
    /// entry German despite its empty code.
    /// </summary>
    public bool Equals(SystemLanguageExtend other) => _flag == other._flag;

    public bool Equals(SystemLanguage other) => _flag == (int)other;

    /// <summary>
    /// A boxed SystemLanguage is compared by its number; null and other types are unequal.
    /// </summary>
    public override bool Equals(object? obj) =>
        obj is SystemLanguageExtend other ? Equals(other) : obj is SystemLanguage plain && Equals(plain);

    /// <summary>
    /// Rests on the same flag as Equals, as dictionaries with languages for keys require.
    /// </summary>
    public override int GetHashCode() => _flag;

    public override string ToString() => Name;
}
