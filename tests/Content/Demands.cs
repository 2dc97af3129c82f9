using System.Runtime.CompilerServices;

namespace Marivos.Tests;

/// <summary>
/// What the game takes for granted of its tables, as the running game has indexed them. A check collects all its faults, so that a
/// designer reads them in one go; each test group's variants are checked.
/// </summary>
public abstract class Demands : IDisposable
{
    private readonly List<string> _faults = [];
    private readonly HeadlessRobot _robot;

    protected Demands(string group)
    {
        var store = new Store();
        store.SetString(ABTestManager.ABTestInfoSaveKey, $$"""{"{{ABTestManager.NAME_ADvalue}}":"{{group}}"}""");
        _robot = new HeadlessRobot(store);
        Assets = _robot.Get<AssetsManager>();
    }

    protected AssetsManager Assets { get; }
    protected GlobalSettings Settings => Assets.GlobalSettings;

    public void Dispose()
    {
        _robot.Dispose();
        GC.SuppressFinalize(this);
        if (_faults.Count > 0)
            Assert.Fail(string.Join('\n', _faults.Distinct()));
    }

    protected T Get<T>()
        where T : class => _robot.Get<T>();

    /// <summary>The rows of a table for which the game keeps no list.</summary>
    protected IReadOnlyList<T> Rows<T>(string name)
        where T : new()
    {
        Tables tables = Get<Tables>();
        return tables.Rows<T>(Get<ABTestManager>().VariantOf(name, tables.Has(name + "_B"), tables.Has(name + "_C")));
    }

    protected void Must(bool holds, string what, [CallerArgumentExpression(nameof(holds))] string demand = "")
    {
        if (!holds)
            _faults.Add($"{what}: {demand}");
    }

    protected void MustHave<T>(IEnumerable<T> there, IEnumerable<T> wanted, string what) =>
        _faults.AddRange(wanted.Except(there).Select(missing => $"{what}: {missing} is missing"));

    protected void MustBeJust<T>(IEnumerable<T> there, IEnumerable<T> wanted, string what)
    {
        MustHave(there, wanted, what);
        _faults.AddRange(there.Except(wanted).Select(extra => $"{what}: {extra} doesn't belong there"));
    }

    protected static IEnumerable<int> Range(int first, int last) => Enumerable.Range(first, last - first + 1);

    protected static bool CountFrom(int first, IEnumerable<int> numbers) => numbers.Index().All(each => each.Item == first + each.Index);

    protected static bool Rise(IEnumerable<int> numbers) => numbers.SequenceEqual(numbers.Distinct().Order());

    protected static bool Differ<T>(IEnumerable<T> keys) => keys.Distinct().Count() == keys.Count();
}
