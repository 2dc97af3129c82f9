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

/// <summary>Keeps the callbacks of its parent's clips, by their exact time.</summary>
public sealed class AnimationEventReceiver : Node
{
    private readonly Dictionary<(AnimationClip?, float), Action[]> _callbacks = [];

    public void RegisterTimelineCallback(float atPosition, Action? callback, AnimationClip? clip = null)
    {
        if (callback == null)
            Log.Warning("Trying to register null animation timeline callback");
        else
            _callbacks[(clip, atPosition)] = [.. _callbacks.GetValueOrDefault((clip, atPosition), []), callback];
    }

    /// <summary>True if it was the last at that time.</summary>
    public bool UnregisterTimelineCallback(float atPosition, Action? callback, AnimationClip? clip = null)
    {
        if (callback == null)
            Log.Warning("Trying to unregister null animation timeline callback");
        else if (!_callbacks.TryGetValue((clip, atPosition), out Action[]? calls))
            Log.Warning($"Trying to unregister animation timeline callback not registered at timeline position {atPosition}");
        else if (Array.IndexOf(calls, callback) is not (>= 0 and var index))
            Log.Warning("Failed to unregister animation timeline callback since it was not registered");
        else if (calls.Length == 1)
            return _callbacks.Remove((clip, atPosition));
        else
            _callbacks[(clip, atPosition)] = [.. calls[..index], .. calls[(index + 1)..]];
        return false;
    }

    public void OnTimelineEventRaised(float atPosition, AnimationClip? clip = null)
    {
        if (!_callbacks.TryGetValue((clip, atPosition), out Action[]? calls))
            Log.Warning($"Callbacks not registered for timeline position {atPosition}");
        foreach (Action call in calls ?? [])
            call();
    }

    internal static AnimationEventReceiver? Of(Node node) => node.Children.OfType<AnimationEventReceiver>().FirstOrDefault();
}

public static class AnimationClipExtensions
{
    public const string OnTimelineEventRaisedMethodName = nameof(AnimationEventReceiver.OnTimelineEventRaised);

    extension(AnimationClip clip)
    {
        public void BindCallback(Node? receiver, float atPosition, Action? callback) =>
            clip.BindOrUnbindCallback(receiver, atPosition, callback, bind: true);

        public void UnbindCallback(Node? receiver, float atPosition, Action? callback) =>
            clip.BindOrUnbindCallback(receiver, atPosition, callback, bind: false);

        public void BindOrUnbindCallback(Node? receiver, float atPosition, Action? callback, bool bind)
        {
            string verb = bind ? "register" : "unregister";
            if (receiver == null)
                Log.Warning($"Trying to {verb} callback for null animation event receiver game object");
            else if (callback == null)
                Log.Warning($"Trying to {verb} null callback for animation clip");
            else if (!(atPosition >= 0 && atPosition <= clip.length))
                Log.Warning($"Trying to {verb} callback for position outside of clip timeline");
            else if (bind)
            {
                OstrelObjectUtil.GetOrAddComponent<AnimationEventReceiver>(receiver).RegisterTimelineCallback(atPosition, callback, clip);
                clip.AddEventIfNotExists(OnTimelineEventRaisedMethodName, atPosition, atPosition);
            }
            else if (AnimationEventReceiver.Of(receiver) is not { } keeper)
                Log.Warning("Trying to unregister callback for game object without AnimationEventReceiver component");
            else if (keeper.UnregisterTimelineCallback(atPosition, callback, clip))
                clip.RemoveEvent(OnTimelineEventRaisedMethodName, atPosition, atPosition);
        }

        public void AddEventIfNotExists(string methodName, float floatParameter, float time) =>
            clip.events = [.. clip.events.Union([new AnimationEvent(methodName, floatParameter, time)]).OrderBy(moment => moment.time)];

        public void RemoveEvent(string methodName, float floatParameter, float time)
        {
            if (Array.IndexOf(clip.events, new AnimationEvent(methodName, floatParameter, time)) is >= 0 and var index)
                clip.events = [.. clip.events[..index], .. clip.events[(index + 1)..]];
            else
                Log.Warning($"Failed to remove animation event for clip {clip.name}");
        }
    }
}
