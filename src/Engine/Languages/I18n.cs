using System.Reflection;
using Vandrel.Utils;

namespace Marivos.Engine;

/// <summary>What a change of language tells those who hear of it.</summary>
public interface IConfigures
{
    bool LanguageChange { get; }
    SystemLanguageExtend CurrentLanguage { get; }
}

public sealed class LanguageConfigures(bool languageChange) : IConfigures
{
    public bool LanguageChange => languageChange;
    public SystemLanguageExtend CurrentLanguage => I18n.Instance.CurrentLanguageExtend;
}

public sealed class ResourcesNotFoundException(string message) : ArgumentException(message);

/// <summary>What the player reads, in the player's language. The static calls go to the game that runs on this thread.</summary>
public sealed class I18n(Assembly content, IReadOnlyList<Locale> locales) : Scope
{
    private readonly IReadOnlyList<Locale> _locales = locales;
    private SystemLanguageExtend _currentLanguage = Engine.RequestSystemLanguage.Among(locales);
    private ITextHolder? _holder;

    public static I18n Instance => LifetimeScope.Running.Get<I18n>();

    /// <summary>For the one who tells the screens. Setting it replaces who was there.</summary>
    public Action<IConfigures>? OnLanguageChanged { get; set; }

    /// <summary>For everybody else, before that one; also when the saved language is taken up.</summary>
    public event Action? Changed;

    public SystemLanguageExtend CurrentLanguageExtend
    {
        get => _currentLanguage;
        set
        {
            if (Take(value))
                Tell();
        }
    }

    public SystemLanguage CurrentLanguage
    {
        get => CurrentLanguageExtend;
        set => CurrentLanguageExtend = value;
    }

    public bool RightToLeft => _currentLanguage.RightToLeft;

    /// <summary>The face of running text. It finds a font for each script by itself, so the one for Thai is the same.</summary>
    public Face OriginFont => Face.Body;
    public Face AyuthayaFont => OriginFont;

    public ITextHolder CurrentHolder => _holder ?? InitHook();

    /// <summary>Tables beside the main one, by name.</summary>
    public Dictionary<string, ITextHolder> InternalExtends { get; } = [];

    internal ResourcesTextHolder Resources => field ??= new ResourcesTextHolder(content);

    public string? this[string stringId] =>
        CurrentHolder.FindText(stringId, out bool found) is var text && found
            ? text
            : throw new ResourcesNotFoundException(stringId + "not found.");

    /// <summary>Takes up a language if there are texts in it, and refreshes nothing.</summary>
    public static void Init(SystemLanguageExtend language) => Instance.SetLocaleHolder(language, refresh: false);

    public static void Init(ITextHolder holder) => Init(holder, RequestSystemLanguage(true));

    public static void Init(ITextHolder holder, SystemLanguageExtend language)
    {
        Instance._holder = holder ?? throw new NullReferenceException("holder must be not null");
        Init(language);
    }

    /// <summary>A missing id is an error in the main table only.</summary>
    public static string? GetText(string stringId, string? extName = null) => Instance.Find(stringId, extName, mustExist: true);

    public static string? GetTextOrNull(string stringId, string? extName = null) => Instance.Find(stringId, extName, mustExist: false);

    public static string GetFormattedText(string stringId, params object?[] args) => VandrelTextUtils.Format(Instance[stringId]!, args);

    public static string GetFormattedTextFromExt(string extName, string stringId, params object?[] args) =>
        VandrelTextUtils.Format(GetText(stringId, extName)!, args);

    /// <summary>Writes every text on the stage anew, hidden ones too, and then tells the listener.</summary>
    public static void Refresh() => Instance.Tell();

    public static SystemLanguageExtend RequestSystemLanguage(bool engineFirst) =>
        Engine.RequestSystemLanguage.CurrentSystemLanguage(engineFirst);

    public static IReadOnlyList<Locale> SystemLocales() => Instance._locales;

    public void CheckHolder() => InitHook();

    /// <summary>Installs the game's own texts if there are no others. A language that they lack gives way to English.</summary>
    public ITextHolder InitHook()
    {
        if (_holder != null)
            return _holder;
        _holder = Resources;
        if (!_holder.Languages.Contains(_currentLanguage))
            Take(SystemLanguageExtend.English);
        return _holder;
    }

    public void SetLocaleHolder(SystemLanguageExtend language, bool refresh)
    {
        if (CurrentHolder.Languages.Contains(language) && Take(language) && refresh)
            Tell();
    }

    public void AddExt(string name, Assembly bundle) => InternalExtends[name] = new AssetBundleTextHolder(bundle);

    public void AddExt(string name, byte[] asset) => InternalExtends[name] = new TextAssetTextHolder(asset);

    public void RemoveExt(string name) => InternalExtends.Remove(name);

    internal string? Find(string stringId, string? extName, bool mustExist)
    {
        if (string.IsNullOrEmpty(extName))
            return mustExist ? this[stringId] : CurrentHolder.FindText(stringId, out _);
        if (InternalExtends.TryGetValue(extName, out ITextHolder? extension))
            return extension.FindText(stringId, out _);
        return mustExist ? throw new ResourcesNotFoundException("not found ext: " + extName) : null;
    }

    private bool Take(SystemLanguageExtend language)
    {
        if (language == _currentLanguage)
            return false;
        _currentLanguage = language;
        Changed?.Invoke();
        return true;
    }

    private void Tell()
    {
        var configures = new LanguageConfigures(true);
        Stage stage = Get<Stage>();
        foreach (Node node in stage.World.All<Node>().Concat(stage.Canvas.All<Node>()))
        {
            (node as Label)?.FollowLanguage();
            (node as Localization)?.OnConfiguresChange(configures);
        }
        OnLanguageChanged?.Invoke(configures);
    }
}
