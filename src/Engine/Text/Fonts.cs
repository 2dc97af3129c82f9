namespace Marivos.Engine;

/// <summary>The heavy face of titles, buttons and numbers, or that of sentences.</summary>
public enum Face
{
    Heading,
    Body,
}

/// <summary>The fonts, and the order in which a language looks a character up in them. tools/prepare.sh fetches the files.</summary>
public sealed class Fonts
{
    private const string Edition = "fonts-1";
    private const int MostSystemFonts = 48;

    private static readonly Lazy<Fonts> Shared = new(Find);

    // Bold and plain ones first; each further one serves only for what those before it lack.
    private static readonly string[] SystemFavourites =
    [
        "NotoSans-Bold",
        "DejaVuSans-Bold",
        "LiberationSans-Bold",
        "segoeuib",
        "Arial Rounded Bold",
        "arialbd",
        "NotoSansArabic-Bold",
        "NotoSansThai-Bold",
        "NotoSansDevanagari-Bold",
        "NotoSansCJK-Bold",
        "msyhbd",
        "malgunbd",
        "YuGothB",
        "NirmalaB",
        "LeelaUIb",
        "Arial Unicode",
    ];

    private readonly Dictionary<(string Code, Face Face), FontFile[]> _chains = [];

    /// <summary>For each file that the folder lacks, the other fonts serve, and after them those of the system.</summary>
    public Fonts(string folder)
    {
        List<string> missing = [];
        FontFile? jua = Open("Jua_400Regular", 1.12f, square: true);
        FontFile? kuaiLe = Open("ZCOOLKuaiLe_400Regular", square: true);

        // Plain but complete: for Chinese sentences, and for what the rounded designs lack, as in players' names.
        FontFile? han = Open("NotoSansSC_700Bold", square: true);
        FontFile? hangul = Open("NotoSansKR_700Bold", square: true);
        foreach (Face face in Enum.GetValues<Face>())
        {
            bool heading = face == Face.Heading;
            FontFile? baloo = Open(heading ? "Baloo2_800ExtraBold" : "Baloo2_700Bold");
            FontFile? nunito = Open(heading ? "Nunito_900Black" : "Nunito_800ExtraBold");
            FontFile? arabic = Open(heading ? "BalooBhaijaan2_800ExtraBold" : "BalooBhaijaan2_700Bold");
            FontFile? thai = Open(heading ? "Mitr_600SemiBold" : "Mitr_500Medium", 1.12f);
            FontFile? japanese = Open(heading ? "MPLUSRounded1c_800ExtraBold" : "MPLUSRounded1c_700Bold", square: true);
            FontFile? latin = heading ? baloo : nunito;

            // A language begins with the font that has all of its letters, so that a line never mixes designs.
            void Chain(string code, params FontFile?[] first) =>
                _chains[(code, face)] = [
                    .. first.Union([latin, baloo, nunito, arabic, thai, jua, japanese, han, hangul]).OfType<FontFile>(),
                ];
            Chain("");
            Chain(nameof(SystemLanguage.Arabic), arabic);
            Chain(nameof(SystemLanguage.Russian), nunito);
            Chain(nameof(SystemLanguageExtend.Hindi), baloo);
            Chain(nameof(SystemLanguage.Japanese), latin, japanese);
            Chain(nameof(SystemLanguage.Korean), latin, jua, hangul);
            Chain(nameof(SystemLanguage.ChineseSimplified), latin, heading ? kuaiLe : han, han);
            Chain(nameof(SystemLanguage.ChineseTraditional), latin, han);
        }
        AreOwn = missing is [];
        if (!AreOwn)
            FallBackOnSystem(missing);

        FontFile? Open(string name, float scale = 1, bool square = false)
        {
            string path = Path.Combine(folder, name + ".ttf");
            if (File.Exists(path))
                return new FontFile(path, scale, square);
            missing.Add(name);
            return null;
        }
    }

    public static Fonts Installed => Shared.Value;

    /// <summary>False where any of the game's fonts is missing and those of the system stand in.</summary>
    public bool AreOwn { get; }

    /// <summary>Loads the libraries that shape and paint letters, which takes longer than the first text itself.</summary>
    public static void Prepare()
    {
        FontFile first = Installed._chains[("", Face.Heading)][0];
        _ = (first.Shaper, first.Typeface);
    }

    public bool Has(int codePoint, SystemLanguageExtend language, Face face) => For(language, face).Any(font => font.Has(codePoint));

    internal FontFile[] For(SystemLanguageExtend language, Face face) =>
        _chains.TryGetValue((language.Name, face), out FontFile[]? chain) ? chain : _chains[("", face)];

    private static Fonts Find()
    {
        string home = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile);
        string cache = Environment.GetEnvironmentVariable("XDG_CACHE_HOME") is { Length: > 0 } given ? given : Path.Combine(home, ".cache");
        string[] folders = [Path.Combine(AppContext.BaseDirectory, "fonts"), Path.Combine(cache, "marivos", Edition)];
        return new Fonts(folders.FirstOrDefault(Directory.Exists) ?? folders[0]);
    }

    private static IEnumerable<string> SystemFiles()
    {
        string[] folders = [Environment.GetFolderPath(Environment.SpecialFolder.Fonts), "/usr/share/fonts", "/System/Library/Fonts"];
        return folders
            .Where(Directory.Exists)
            .SelectMany(place => Directory.EnumerateFiles(place, "*", new EnumerationOptions { RecurseSubdirectories = true }))
            .Where(path => Path.GetExtension(path).ToLowerInvariant() is ".ttf" or ".otf" or ".ttc")
            .Where(File.Exists) // a link may lead nowhere
            .OrderBy(path => (uint)Array.IndexOf(SystemFavourites, Path.GetFileNameWithoutExtension(path)))
            .ThenBy(path => path, StringComparer.Ordinal)
            .Take(MostSystemFonts);
    }

    private void FallBackOnSystem(List<string> missing)
    {
        Log.Warning($"Fonts are missing, and those of the system serve instead: {string.Join(", ", missing)}");
        FontFile[] system = [.. SystemFiles().Select(path => new FontFile(path)), new FontFile(null)];
        foreach ((string Code, Face Face) key in _chains.Keys.ToArray())
            _chains[key] = [.. _chains[key], .. system];
    }
}
