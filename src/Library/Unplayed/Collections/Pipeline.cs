/*
 * Moves items one at a time through linked stages. A source or worker passes its result to
 * Forward, which gives it to the AddItem of each receiver: the queue of a worker or the list of
 * the collecting end. Links and turns are set up apart: AddFollowupStep decides where items go,
 * AddNode which nodes DoWork steps, so a worker that is linked but not added keeps its items
 * waiting. Call Initialize before a run, then DoWork until it answers false.
 */
using System.Diagnostics;

namespace Zenthal.Pipeline;

public interface IPipelineNode
{
    void Initialize();

    /// <summary>One item at most. False if there was none.</summary>
    bool ProcessNextItem();
}

public interface IItemReceiver<in T>
{
    void AddItem(T item);
}

/// <summary>Steps its stages in turn, so that a long job can be spread over frames.</summary>
public sealed class PipelineGraph
{
    private readonly List<IPipelineNode> _nodes = [];

    public void AddNode(IPipelineNode? node)
    {
        if (node != null && !_nodes.Contains(node))
            _nodes.Add(node);
    }

    public void RemoveNode(IPipelineNode? node) => _nodes.SwapOut(_nodes.IndexOf(node!));

    public void Initialize() => _nodes.ForEach(node => node.Initialize());

    /// <summary>True if the time ran out, false if the work did. A pass that has begun is finished.</summary>
    public bool DoWork(double maxMilliseconds)
    {
        long began = Stopwatch.GetTimestamp();
        // With a limit of zero or less no pass is made and the answer is true, even if nothing is
        // waiting.
        for (double spent = 0; spent < maxMilliseconds; spent = Stopwatch.GetElapsedTime(began).TotalMilliseconds)
        {
            bool worked = false;
            // The |= doesn't short-circuit, so a node gets its turn even after an earlier one has
            // worked. Order matters for speed: with the source ahead of the filter an item can go
            // through both in one pass, otherwise it waits for the next. Adding a node during a
            // pass would break this loop.
            foreach (IPipelineNode node in _nodes)
                worked |= node.ProcessNextItem();
            if (!worked)
                return false;
        }
        return true;
    }
}

public abstract class PipelineBase<TOut> : IPipelineNode
{
    private readonly List<IItemReceiver<TOut>> _outputs = [];

    /// <summary>
    /// A live view, made once: later changes to the outputs show in it.
    /// </summary>
    public IReadOnlyList<IItemReceiver<TOut>> FollowupSteps => field ??= _outputs.AsReadOnly();

    public void AddFollowupStep(IItemReceiver<TOut>? receiver)
    {
        if (receiver != null && !_outputs.Contains(receiver))
            _outputs.Add(receiver);
    }

    public void RemoveFollowupStep(IItemReceiver<TOut> receiver) => _outputs.Remove(receiver);

    public virtual void Initialize() { }

    public abstract bool ProcessNextItem();

    protected void Forward(TOut item)
    {
        foreach (IItemReceiver<TOut> output in _outputs)
            output.AddItem(item);
    }
}

public abstract class PipelineStart<TOut> : PipelineBase<TOut>
{
    public abstract TOut GetNextItem();
    public abstract bool HasItems();

    public override bool ProcessNextItem()
    {
        if (!HasItems())
            return false;
        Forward(GetNextItem());
        return true;
    }
}

public abstract class PipelineWorker<TIn, TOut> : PipelineBase<TOut>, IItemReceiver<TIn>
{
    private readonly Queue<TIn> _waiting = [];

    public bool HasWaitingItems => _waiting.Count > 0;
    public int WaitingItemCount => _waiting.Count;

    public virtual void AddItem(TIn item) => _waiting.Enqueue(item);

    public override bool ProcessNextItem()
    {
        if (!HasWaitingItems)
            return false;
        // The item has left the queue before it is processed, so it isn't tried again if that
        // throws. Taking it counts as work, even if a filter then rejects it.
        Process(GetNextItem());
        return true;
    }

    protected TIn GetNextItem() => _waiting.Dequeue();

    protected abstract void Process(TIn item);
}

public abstract class PipelineFilter<T> : PipelineWorker<T, T>
{
    public abstract bool Test(T item);

    protected sealed override void Process(T item)
    {
        if (Test(item))
            Forward(item);
    }
}

public abstract class PipelineItemFactory<TIn, TOut> : PipelineWorker<TIn, TOut>
{
    public abstract TOut GetItem(TIn item);

    protected sealed override void Process(TIn item) => Forward(GetItem(item));
}

public abstract class PipelineItemWorker<T> : PipelineWorker<T, T>
{
    public abstract void WorkOnItem(T item);

    protected sealed override void Process(T item)
    {
        WorkOnItem(item);
        Forward(item);
    }
}

public sealed class PipelineEnd<T> : IPipelineNode, IItemReceiver<T>
{
    private readonly List<T> _collected = [];

    public IReadOnlyList<T> Collected => field ??= _collected.AsReadOnly();

    public void AddItem(T item) => _collected.Add(item);

    public void Initialize() => _collected.Clear();

    /// <summary>
    /// Collecting happens in AddItem, so the end has no step of its own and never keeps DoWork
    /// going.
    /// </summary>
    public bool ProcessNextItem() => false;
}
