using System.Reflection;

namespace Marivos.Engine;

/// <summary>
/// Marks a function that builds a tree or gives the recipe of a picture. Its address is its name, if no other is given. A
/// function may also list many of one kind, each with its address, or further names for pictures, each with the picture's own.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class TemplateAttribute(string address = "") : Attribute
{
    public string Address => address;
    public string Label { get; init; } = "";
}

/// <summary>
/// Finds templates by address or label. A template is a function that makes everything anew, so there is nothing to copy
/// and nothing to share. New ones are found by their attribute: no list to keep.
/// </summary>
public sealed class Catalogue
{
    private readonly Dictionary<string, (Func<Catalogue, Node> Make, string Label)> _templates = [];

    public Catalogue(Pictures pictures, Tables tables, Assembly content)
    {
        (Pictures, Tables) = (pictures, tables);
        foreach (MethodInfo method in content.GetTypes().SelectMany(type => type.GetMethods(BindingFlags.Static | BindingFlags.Public)))
        {
            if (method.GetCustomAttribute<TemplateAttribute>() is not { } template)
                continue;
            string address = template.Address == "" ? method.Name : template.Address;
            if (method.ReturnType == typeof(Recipe))
                pictures.Add(address, method.CreateDelegate<Func<Recipe>>()());
            else if (method.ReturnType == typeof(IEnumerable<(string, Recipe)>))
                foreach ((string name, Recipe recipe) in method.CreateDelegate<Func<IEnumerable<(string, Recipe)>>>()())
                    pictures.Add(name, recipe);
            else if (method.ReturnType == typeof(IEnumerable<(string, string)>))
                foreach ((string name, string picture) in method.CreateDelegate<Func<IEnumerable<(string, string)>>>()())
                    pictures.Alias(name, picture);
            else if (method.ReturnType == typeof(IEnumerable<(string, Func<Catalogue, Node>)>))
                foreach ((string name, var make) in method.CreateDelegate<Func<IEnumerable<(string, Func<Catalogue, Node>)>>>()())
                    _templates.Add(name, (make, template.Label));
            else
                _templates.Add(address, (method.CreateDelegate<Func<Catalogue, Node>>(), template.Label));
        }
    }

    public Pictures Pictures { get; }
    public Tables Tables { get; }

    public IEnumerable<string> Addresses => _templates.Keys;

    /// <summary>For a template that is not part of the content, as in a test.</summary>
    public void Add(string address, Func<Catalogue, Node> make, string label = "") => _templates.Add(address, (make, label));

    public bool Has(string address) => _templates.ContainsKey(address);

    public T Make<T>(string address) where T : Node
    {
        if (!_templates.TryGetValue(address, out var template))
            throw new KeyNotFoundException($"There is no template \"{address}\"");
        Node node = template.Make(this);
        if (node.Name == "")
            node.Name = address;
        return (T)node;
    }

    /// <summary>The addresses under a label, in alphabetical order; none for an unknown one.</summary>
    public IEnumerable<string> Under(string label) =>
        _templates.Where(pair => pair.Value.Label == label).Select(pair => pair.Key).Order(StringComparer.Ordinal);
}
