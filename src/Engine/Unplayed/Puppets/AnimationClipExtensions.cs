/*
 * Ties callbacks to moments of a clip. Binding does two things that belong together: it registers
 * the callback with an AnimationEventReceiver among the receiver's children, and puts an event
 * into the clip that names the receiver's method. Both public entries go through
 * BindOrUnbindCallback, which checks its input and logs a warning instead of throwing.
 */
namespace Zenthal.Animation;

public static class AnimationClipExtensions
{
    /// <summary>
    /// Taken with nameof, so that renaming the method also changes the name written into clips.
    /// </summary>
    public const string OnTimelineEventRaisedMethodName = nameof(AnimationEventReceiver.OnTimelineEventRaised);

    extension(AnimationClip clip)
    {
        public void BindCallback(Node? receiver, float atPosition, Action? callback) =>
            clip.BindOrUnbindCallback(receiver, atPosition, callback, bind: true);

        public void UnbindCallback(Node? receiver, float atPosition, Action? callback) =>
            clip.BindOrUnbindCallback(receiver, atPosition, callback, bind: false);

        // Both ends of the clip are allowed, 0 and clip.length. The range test is written as a
        // negation so that NaN is refused too.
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
                // Makes the receiver's keeper on the first binding. Unbinding only looks for one
                // and never makes it.
                OstrelObjectUtil.GetOrAddComponent<AnimationEventReceiver>(receiver).RegisterTimelineCallback(atPosition, callback, clip);
                // The position serves as both time and parameter, so the event itself carries the
                // position under which the callback was registered.
                clip.AddEventIfNotExists(OnTimelineEventRaisedMethodName, atPosition, atPosition);
            }
            else if (AnimationEventReceiver.Of(receiver) is not { } keeper)
                Log.Warning("Trying to unregister callback for game object without AnimationEventReceiver component");
            else if (keeper.UnregisterTimelineCallback(atPosition, callback, clip))
                clip.RemoveEvent(OnTimelineEventRaisedMethodName, atPosition, atPosition);
        }

        // Union leaves out an event equal to one already there. The sort is stable, so events of
        // the same time keep their order.
        public void AddEventIfNotExists(string methodName, float floatParameter, float time) =>
            clip.events = [.. clip.events.Union([new AnimationEvent(methodName, floatParameter, time)]).OrderBy(moment => moment.time)];

        public void RemoveEvent(string methodName, float floatParameter, float time)
        {
            // All three values must match. The slices then leave out that one event: index 1 of
            // three keeps 0 and 2.
            if (Array.IndexOf(clip.events, new AnimationEvent(methodName, floatParameter, time)) is >= 0 and var index)
                clip.events = [.. clip.events[..index], .. clip.events[(index + 1)..]];
            else
                Log.Warning($"Failed to remove animation event for clip {clip.name}");
        }
    }
}
