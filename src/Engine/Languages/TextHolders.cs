/*
 * Looks up texts by id in the language that I18n has chosen, and keeps one table in memory for it.
 * A derived class opens the streams; the base class parses them and holds the result. Init must
 * run first, to read the index of languages. After that FindText notices a change of language by
 * itself and loads the new table before it answers.
 */
using System.Reflection;

namespace Marivos.Engine;

/// <summary>Texts by id, in several languages.</summary>
public interface ITextHolder
{
    /// <summary>
    /// A text may be null although its id exists; found tells that from a missing id.
    /// </summary>
    string? FindText(string stringId, out bool found);
    IReadOnlyList<SystemLanguageExtend> Languages { get; }

    /// <summary>What each language calls itself.</summary>
    IReadOnlyDictionary<SystemLanguageExtend, string?> DisplayLanguages { get; }

    Dictionary<SystemLanguageExtend, Dictionary<string, string?>> RequestAllTexts();
}

/// <summary>Holds the table of one language, and reads that of another at the first look-up after a change.</summary>
public abstract class AbsTextHolder : ITextHolder
{
    protected const string Folder = "OstrelI18n/";
    protected const string Index = "i18n";

    private readonly Lock _loading = new();
    /// <summary>
    /// The language last attempted, even if its table failed, whereas CurrentLoadLanguage is the
    /// last one that loaded. Null at first, so the first look-up always loads.
    /// </summary>
    private SystemLanguageExtend? _tried;

    public SystemLanguageExtend CurrentLoadLanguage { get; private set; } = SystemLanguageExtend.Unknown;
    public IReadOnlyDictionary<string, string?> Texts { get; private set; } = new Dictionary<string, string?>();
    public IReadOnlyList<SystemLanguageExtend> Languages { get; private set; } = [];
    /// <summary>
    /// Null until a derived constructor has called Init.
    /// </summary>
    public IReadOnlyDictionary<SystemLanguageExtend, string?> DisplayLanguages { get; private set; } = null!;

    private I18n I18n => field ??= I18n.Instance;

    public string? FindText(string stringId, out bool found)
    {
        // Keeps two threads from loading after the same change.
        lock (_loading)
            if (_tried != I18n.CurrentLanguageExtend)
                Load(I18n.CurrentLanguageExtend);
        found = Texts.TryGetValue(stringId, out string? text);
        return text;
    }

    /// <summary>
    /// Reads every table afresh and leaves Texts alone. Unlike Load it catches nothing, so one
    /// missing table ends the whole request.
    /// </summary>
    public Dictionary<SystemLanguageExtend, Dictionary<string, string?>> RequestAllTexts() =>
        Languages.ToDictionary(language => language, language => Read(LoadLanguageFromStream(language.Name)));

    /// <summary>
    /// Gets the English name. Null counts as an empty table, not as an error.
    /// </summary>
    public abstract Stream? LoadLanguageFromStream(string languageName);

    protected void Init(Stream asset)
    {
        // The keys of the index must be English names; an unknown one throws here.
        DisplayLanguages = Read(asset).ToDictionary(item => SystemLanguageExtend.CreateFrom(item.Key, true), item => item.Value);
        Languages = [.. DisplayLanguages.Keys];
    }

    private static Dictionary<string, string?> Read(Stream? stream)
    {
        Dictionary<string, string?> table = [];
        if (stream != null)
            LanguageTextAsset.Reader(stream, table);
        return table;
    }

    /// <summary>A table that is missing or broken is reported once, and the player keeps the texts that were there.</summary>
    private void Load(SystemLanguageExtend language)
    {
        // Set before reading, or a broken table would be read and reported again at every look-up.
        _tried = language;
        try
        {
            // Assigned only after the reading succeeded, so a failure leaves the old table and its
            // language in place.
            Texts = Read(LoadLanguageFromStream(language.Name));
            CurrentLoadLanguage = language;
        }
        catch (Exception fault) when (fault is IOException or KeyNotFoundException or BadLanguageTextAsset)
        {
            Log.Error($"The texts in {language} cannot be read", fault);
        }
    }
}

/// <summary>Tables that are built into an assembly.</summary>
public class AssetBundleTextHolder : AbsTextHolder
{
    private readonly Assembly _assetBundle;

    public AssetBundleTextHolder(Assembly bundle)
    {
        // Must precede Init, which already reads from it.
        _assetBundle = bundle;
        Init(ReadFromTextAsset(Folder + Index));
    }

    /// <summary>
    /// The exception is an IOException, which Load catches; for the index it ends the constructor.
    /// </summary>
    public Stream ReadFromTextAsset(string path) =>
        _assetBundle.GetManifestResourceStream(path) ?? throw new FileNotFoundException($"There is no table \"{path}\"");

    public override Stream LoadLanguageFromStream(string languageName) => ReadFromTextAsset(Folder + languageName);
}

/// <summary>The game's own tables.</summary>
public sealed class ResourcesTextHolder(Assembly content) : AssetBundleTextHolder(content)
{
    public static ResourcesTextHolder Instance => I18n.Instance.Resources;
}
