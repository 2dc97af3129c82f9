using System.Collections.Concurrent;
using System.Reflection;

namespace Marivos.Engine;

/// <summary>
/// Marks a static function that builds a tree or gives the recipe of a picture. Its address is its name, if no
/// other is given. It may also list many of one kind, each with its address, or further names for pictures, each with the picture's own.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public class TemplateAttribute(string address = "") : Attribute
{
    public string Address => address;
    public string Label { get; init; } = "";

    /// <summary>
    /// For a list that has all names with this beginning, such as "icon/", and is quickly made. Whether such a name exists can
    /// then be told without waiting for any other list.
    /// </summary>
    public string? Folder { get; init; }
}

/// <summary>
/// Finds templates by address or label. A template is a function that makes everything anew, so there is nothing to copy
/// and nothing to share. New ones are found by their attribute: no list to keep.
/// </summary>
public sealed class Catalogue
{
    private static readonly ConcurrentDictionary<Assembly, Lazy<Content>> Contents = [];

    private readonly Dictionary<string, (Func<Catalogue, Node> Make, string Label)> _templates = [];
    private readonly Content[] _contents;
    private List<Task<Action<Catalogue>>>? _unread;

    public Catalogue(Pictures pictures, Tables tables, params Assembly[] contents)
    {
        Pictures = pictures;
        Tables = tables;
        _contents = Array.ConvertAll(contents, Of);
        foreach (Action<Catalogue> add in _contents.SelectMany(content => content.First))
            add(this);
        pictures.LearnMore = ReadOnFor;
    }

    public Pictures Pictures { get; }
    public Tables Tables { get; }

    public IEnumerable<string> Addresses => All.Keys;

    /// <summary>Somebody has asked for more than the single templates and the folders.</summary>
    public bool NeededLists => _unread != null;

    private List<Task<Action<Catalogue>>> Unread => _unread ??= [.. _contents.SelectMany(content => content.Lists.Value)];

    private Dictionary<string, (Func<Catalogue, Node> Make, string Label)> All
    {
        get
        {
            while (Unread.Count > 0)
                ReadOn();
            return _templates;
        }
    }

    /// <summary>Has all of the content read aside now, so that nobody will wait long for it.</summary>
    public static void ReadAhead(Assembly content) => _ = Of(content).Lists.Value;

    /// <summary>Reads what the first picture may need.</summary>
    public static void Prepare(Assembly content) => Of(content);

    /// <summary>For a template that is not part of the content, as in a test.</summary>
    public void Add(string address, Func<Catalogue, Node> make, string label = "") => _templates.Add(address, (make, label));

    public bool Has(string address) => _templates.ContainsKey(address) || ReadOnFor(address) && Has(address);

    public T Make<T>(string address)
        where T : Node
    {
        Node node = Has(address) ? _templates[address].Make(this) : throw new KeyNotFoundException($"There is no template \"{address}\"");
        if (node.Name == "")
            node.Name = address;
        return (T)node;
    }

    /// <summary>The addresses under a label, in alphabetical order; none for an unknown one.</summary>
    public IEnumerable<string> Under(string label) =>
        All.Where(pair => pair.Value.Label == label).Select(pair => pair.Key).Order(StringComparer.Ordinal);

    private static Content Of(Assembly content) =>
        Contents
            .GetOrAdd(
                content,
                _ =>
                    new(() =>
                    {
                        ILookup<bool, MethodInfo> isLate = content
                            .GetExportedTypes()
                            .SelectMany(type => type.GetMethods(BindingFlags.Static | BindingFlags.Public))
                            .Where(method => method.IsDefined(typeof(TemplateAttribute)))
                            .ToLookup(method => method.ReturnType.IsInterface && FolderOf(method) == null);
                        return new Content(
                            [.. isLate[false].Select(Read)],
                            [.. isLate[false].Select(FolderOf).OfType<string>()],
                            new(() => [.. isLate[true].Select(ReadAside)])
                        );
                    })
            )
            .Value;

    private static string? FolderOf(MethodInfo method) => method.GetCustomAttribute<TemplateAttribute>()!.Folder;

    private static Task<Action<Catalogue>> ReadAside(MethodInfo list) =>
        Task.Factory.StartNew(() => Read(list), default, TaskCreationOptions.LongRunning, TaskScheduler.Default);

    /// <summary>What a marked function adds to each catalogue.</summary>
    private static Action<Catalogue> Read(MethodInfo method)
    {
        TemplateAttribute template = method.GetCustomAttribute<TemplateAttribute>()!;
        string address = template.Address == "" ? method.Name : template.Address;
        if (method.ReturnType == typeof(Recipe))
            return Each([(address, method.CreateDelegate<Func<Recipe>>()())], (into, name, recipe) => into.Pictures.Add(name, recipe));
        if (method.ReturnType == typeof(IEnumerable<(string, Recipe)>))
            return Each(Listed<Recipe>(), (into, name, recipe) => into.Pictures.Add(name, recipe));
        if (method.ReturnType == typeof(IEnumerable<(string, string)>))
            return Each(Listed<string>(), (into, name, picture) => into.Pictures.Alias(name, picture));
        return Each(
            method.ReturnType.IsInterface ? Listed<Func<Catalogue, Node>>() : [(address, method.CreateDelegate<Func<Catalogue, Node>>())],
            (into, name, make) => into.Add(name, make, template.Label)
        );

        (string, T)[] Listed<T>() => [.. method.CreateDelegate<Func<IEnumerable<(string, T)>>>()()];

        static Action<Catalogue> Each<T>((string Name, T Item)[] all, Action<Catalogue, string, T> add) =>
            into => Array.ForEach(all, one => add(into, one.Name, one.Item));
    }

    private bool ReadOnFor(string name)
    {
        foreach (Content content in _contents)
        foreach (string folder in content.Folders)
            if (name.StartsWith(folder, StringComparison.Ordinal))
                return false;
        return ReadOn();
    }

    /// <summary>Takes in all that has been read, waiting for some if need be. False if nothing was left.</summary>
    private bool ReadOn()
    {
        if (Unread.Count == 0)
            return false;
        Task.WaitAny([.. Unread]);
        foreach (Task<Action<Catalogue>> read in Unread.FindAll(task => task.IsCompleted))
        {
            Unread.Remove(read);
            read.GetAwaiter().GetResult()(this);
        }
        return true;
    }

    /// <summary>
    /// Read once for all games of the process. Some lists take a while, so each gets a thread, and a game waits only when it asks
    /// for something that has not come yet: the loading screen doesn't wait for the ship.
    /// </summary>
    private sealed record Content(Action<Catalogue>[] First, string[] Folders, Lazy<Task<Action<Catalogue>>[]> Lists);
}
