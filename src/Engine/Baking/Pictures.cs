namespace Marivos.Engine;

/// <summary>All pictures by name. How their pixels get into the atlas is told in Pictures.Delivery.cs.</summary>
public sealed partial class Pictures
{
    private readonly Dictionary<string, Picture> _known = [];
    private readonly Dictionary<string, string> _aliases = [];
    private readonly SortedSet<string> _missing = [];

    /// <summary>Names that somebody asked for in vain. They draw nothing, and the content check reports them.</summary>
    public IReadOnlyCollection<string> Missing => _missing;

    public IReadOnlyCollection<Picture> Known => LearnMore("") ? Known : _known.Values;

    public IEnumerable<Recipe> Recipes => Known.Select(picture => picture.Recipe!);

    /// <summary>Asked with a name that is not known yet. False if it never will be.</summary>
    internal Func<string, bool> LearnMore { get; set; } = _ => false;

    public Picture? this[string name]
    {
        get
        {
            Picture? picture = Find(name);
            if (picture == null)
                _missing.Add(name);
            return picture;
        }
    }

    public bool Has(string name) => Find(name) != null;

    /// <summary>A further name for a picture, which shares its pixels. A picture that has this name itself comes first.</summary>
    public void Alias(string name, string picture) => _aliases[name] = picture;

    /// <summary>The picture of this name; the recipe counts only if there is none yet.</summary>
    public Picture Add(string name, Recipe recipe) =>
        _known.TryGetValue(name, out Picture? known) ? known : _known[name] = new Picture(this, name, recipe);

    private Picture? Find(string name) =>
        _known.GetValueOrDefault(name) ?? (LearnMore(name) ? Find(name) : _known.GetValueOrDefault(_aliases.GetValueOrDefault(name, name)));
}
