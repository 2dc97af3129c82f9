/*
 * Runs one node at a time and passes updates and messages on to it. Transition looks the target up
 * by name, asks the optional graph, and then calls OnExit on the old node and OnEnter on the new
 * one. ProcedureFsm wraps a machine without a graph and adds an order of names, from which it
 * works out the next or last step.
 */
namespace Utility;

public interface IFsmNode
{
    string Name { get; }

    void OnEnter();
    void OnUpdate();
    void OnExit();
    void OnHandleMessage(object[] datas);
}

/// <summary>Where each node may go. One that is not listed may go nowhere, not even to the global node.</summary>
public sealed class FsmGraph(string globalNode)
{
    private readonly Dictionary<string, List<string>> _targets = [];

    /// <summary>
    /// The first list for a node wins. It is kept by reference, so later changes to it count.
    /// </summary>
    public void AddTransition(string nodeName, List<string> transitionNodes) =>
        _targets.TryAdd(nodeName, transitionNodes ?? throw new ArgumentNullException(nameof(transitionNodes)));

    public bool CanTransition(string from, string to) =>
        _targets.TryGetValue(from, out List<string>? targets) && (to == globalNode || targets.Contains(to));
}

/// <summary>Nodes that are switched by name. Unknown names and forbidden ways are ignored.</summary>
public sealed class FiniteStateMachine
{
    private readonly List<IFsmNode> _nodes = [];
    private IFsmNode? _current;
    private IFsmNode? _previous;

    public FsmGraph? Graph { get; set; }
    public string CurrentNodeName => _current?.Name ?? "";
    public string PreviousNodeName => _previous?.Name ?? "";

    public void AddNode(IFsmNode node)
    {
        ArgumentNullException.ThrowIfNull(node);
        if (!_nodes.Contains(node))
            _nodes.Add(node);
    }

    public IFsmNode? GetNode(string nodeName) => _nodes.Find(node => node.Name == nodeName);

    public bool IsContains(string nodeName) => GetNode(nodeName) != null;

    public void Update() => _current?.OnUpdate();

    public void HandleMessage(params object[] msg) => _current?.OnHandleMessage(msg);

    public void RevertToPreviousNode() => Transition(PreviousNodeName);

    /// <summary>Enters the node without leaving the current one.</summary>
    public void Run(string entryNode)
    {
        // Both are set to the entry node, so going back right after Run leaves and enters that
        // same node. An unknown name leaves the machine without a node.
        _current = _previous = GetNode(entryNode);
        _current?.OnEnter();
    }

    public void Transition(string nodeName)
    {
        if (string.IsNullOrEmpty(nodeName))
            throw new ArgumentNullException(nameof(nodeName));
        // Without a graph the comparison is null == false, so each known node may be entered. With
        // one, the current name must be listed, which is why Run comes first.
        if (GetNode(nodeName) is not { } target || Graph?.CanTransition(CurrentNodeName, nodeName) == false)
            return;
        // Remembering the node we leave makes going back a toggle: after A to B, one call returns
        // to A and a second to B.
        _previous = _current;
        _current?.OnExit();
        _current = target;
        target.OnEnter();
    }
}

/// <summary>Steps in the order in which they were added, to be walked forwards and back.</summary>
public sealed class ProcedureFsm
{
    private readonly List<string> _names = [];
    private readonly FiniteStateMachine _machine = new();

    public string Current => _machine.CurrentNodeName;
    public string Previous => _machine.PreviousNodeName;

    public void AddNode(IFsmNode node)
    {
        _machine.AddNode(node);
        if (!_names.Contains(node.Name))
            _names.Add(node.Name);
    }

    public void Run()
    {
        if (_names.Count > 0)
            _machine.Run(_names[0]);
    }

    public void Update() => _machine.Update();

    public void Switch(string nodeName) => _machine.Transition(nodeName);

    public void SwitchNext() => SwitchBy(1);

    public void SwitchLast() => SwitchBy(-1);

    private void SwitchBy(int steps)
    {
        // Past either end the lookup gives null and nothing happens. Before Run, IndexOf is -1:
        // next gives index 0 and enters the first node, last gives -2 and is ignored.
        if (_names.ElementAtOrDefault(_names.IndexOf(Current) + steps) is { } name)
            Switch(name);
    }
}
