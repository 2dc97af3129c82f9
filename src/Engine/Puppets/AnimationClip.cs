namespace Zenthal.Animation;

public readonly record struct AnimationEvent(string functionName, float floatParameter, float time);

/// <param name="length">In seconds.</param>
public sealed class AnimationClip(string name, float length)
{
    public string name { get; } = name;
    public float length { get; } = length;

    /// <summary>Replaced, never changed: a callback may add or remove events while they are raised.</summary>
    public AnimationEvent[] events { get; set; } = [];
}

/// <summary>Keeps the callbacks of its parent's clips, by their exact time. Where no clip is named, any is meant.</summary>
public sealed class AnimationEventReceiver : Node
{
    // Replaced, never changed, like the events of a clip.
    private Entry[] _callbacks = [];

    public void RegisterTimelineCallback(float atPosition, Action? callback, AnimationClip? clip = null)
    {
        if (callback == null)
            Log.Warning("Trying to register null animation timeline callback");
        else
            _callbacks = [.. _callbacks, new Entry(atPosition, clip, callback)];
    }

    /// <summary>True if it was the last at that time.</summary>
    public bool UnregisterTimelineCallback(float atPosition, Action? callback, AnimationClip? clip = null)
    {
        if (callback == null)
            Log.Warning("Trying to unregister null animation timeline callback");
        else if (!_callbacks.Any(IsDue))
            Log.Warning($"Trying to unregister animation timeline callback not registered at timeline position {atPosition}");
        else if (Array.FindIndex(_callbacks, entry => IsDue(entry) && entry.Call == callback) is not (>= 0 and var index))
            Log.Warning("Failed to unregister animation timeline callback since it was not registered");
        else
            return !(_callbacks = [.. _callbacks[..index], .. _callbacks[(index + 1)..]]).Any(IsDue);
        return false;

        bool IsDue(Entry entry) => entry.IsAt(atPosition, clip);
    }

    public void OnTimelineEventRaised(float atPosition, AnimationClip? clip = null)
    {
        bool any = false;
        foreach (Entry entry in _callbacks)
            if (entry.IsAt(atPosition, clip))
            {
                any = true;
                entry.Call();
            }
        if (!any)
            Log.Warning($"Callbacks not registered for timeline position {atPosition}");
    }

    internal static AnimationEventReceiver? Of(Node node) => node.Children.OfType<AnimationEventReceiver>().FirstOrDefault();

    private readonly record struct Entry(float Time, AnimationClip? Clip, Action Call)
    {
        public bool IsAt(float time, AnimationClip? clip) => Time == time && (Clip == null || clip == null || Clip == clip);
    }
}
