/*
 * Lets callers hang callbacks on a puppet's clips by name, at the start, the end or a given time.
 * All variants reduce to a clip and a position, and end in BindCallback or UnbindCallback with the
 * puppet itself as receiver. The methods of AnimatorExtensions that take a layer accept only the
 * clip now playing, while those of AnimationExtensions and the Event methods look up whatever name
 * they get. A clip that isn't found is logged, and the call then has no effect.
 */
namespace Zenthal.Animation;

/// <summary>Callbacks at moments of a puppet's movements. Its only layer is 0, and holds what it is playing.</summary>
public static class AnimatorExtensions
{
    extension(Puppet animator)
    {
        public AnimationClip? GetAnimationClip(string clipName) => animator.Clip(clipName);

        // A clip that the puppet knows but isn't playing gives null here, as does any layer but 0.
        public AnimationClip? GetAnimationClip(int layerIndex, string clipName)
        {
            if (layerIndex == 0 && animator.Playing == clipName)
                return animator.Clip(clipName);
            Log.Warning($"Clip with name {clipName} not found in layer with index {layerIndex}");
            return null;
        }

        // Playing is read once, at the time of the call. The callback stays with that clip when
        // the puppet goes on to another.
        public void AddStartEvent(Action call) => animator.AddStartEvent(animator.Playing, call);

        public void AddEndEvent(Action call) => animator.AddEndEvent(animator.Playing, call);

        public void AddEventWithTime(float time, Action call) => animator.AddEventWithTime(animator.Playing, time, call);

        public void AddStartEvent(string clipName, Action call) => animator.AddEventWithTime(clipName, 0, call);

        // The end is the clip's length, which the range check in BindOrUnbindCallback still admits
        // because its upper bound is inclusive.
        public void AddEndEvent(string clipName, Action call) => animator.AddEventWithTime(clipName, animator.Length(clipName), call);

        // The clip is looked up by name, so it need not be playing. A missing one is logged as an
        // error, where the Clip methods only warn.
        public void AddEventWithTime(string clipName, float time, Action call)
        {
            if (animator.Clip(clipName) is { } clip)
                clip.BindCallback(animator, time, call);
            else
                Log.Error(clipName + ",该动画未找到! (there is no such clip)");
        }

        public void AddClipStartCallback(int layerIndex, string clipName, Action callback) =>
            animator.AddClipCallback(layerIndex, clipName, 0, callback);

        public void AddClipEndCallback(int layerIndex, string clipName, Action callback) =>
            animator.AddClipCallback(layerIndex, clipName, animator.Length(clipName), callback);

        // A clip that isn't playing is warned about twice, first by GetAnimationClip with the
        // layer and then by Found.
        public void AddClipCallback(int layerIndex, string clipName, float atPosition, Action callback) =>
            Found(animator.GetAnimationClip(layerIndex, clipName), "Animator")?.BindCallback(animator, atPosition, callback);

        public void RemoveClipStartCallback(int layerIndex, string clipName, Action callback) =>
            animator.RemoveClipCallback(layerIndex, clipName, 0, callback);

        // Works out the position from the length again, as adding did, because RemoveEvent looks
        // for an event at exactly that time.
        public void RemoveClipEndCallback(int layerIndex, string clipName, Action callback) =>
            animator.RemoveClipCallback(layerIndex, clipName, animator.Length(clipName), callback);

        // Takes effect only while the clip is playing. For one that has stopped, use the overload
        // of AnimationExtensions without a layer, which finds it by name.
        public void RemoveClipCallback(int layerIndex, string clipName, float atPosition, Action callback) =>
            Found(animator.GetAnimationClip(layerIndex, clipName), "Animator")?.UnbindCallback(animator, atPosition, callback);
    }

    /// <summary>
    /// Hands the clip back unchanged, so that callers can go on with ?. and skip the binding when
    /// it is null. The player's name serves only the warning.
    /// </summary>
    internal static AnimationClip? Found(AnimationClip? clip, string player)
    {
        if (clip == null)
            Log.Warning($"Failed to get animation clip for {player} component");
        return clip;
    }
}

/// <summary>The same for any movement that the puppet knows, playing or not.</summary>
public static class AnimationExtensions
{
    /// <summary>
    /// No layer is checked here, so callbacks can be added before a movement starts and removed
    /// after it has ended.
    /// </summary>
    extension(Puppet animation)
    {
        public void AddClipStartCallback(string clipName, Action callback) => animation.AddClipCallback(clipName, 0, callback);

        public void RemoveClipStartCallback(string clipName, Action callback) => animation.RemoveClipCallback(clipName, 0, callback);

        public void AddClipEndCallback(string clipName, Action callback) =>
            animation.AddClipCallback(clipName, animation.Length(clipName), callback);

        public void RemoveClipEndCallback(string clipName, Action callback) =>
            animation.RemoveClipCallback(clipName, animation.Length(clipName), callback);

        public void AddClipCallback(string clipName, float atPosition, Action callback) =>
            AnimatorExtensions.Found(animation.Clip(clipName), "Animation")?.BindCallback(animation, atPosition, callback);

        public void RemoveClipCallback(string clipName, float atPosition, Action callback) =>
            AnimatorExtensions.Found(animation.Clip(clipName), "Animation")?.UnbindCallback(animation, atPosition, callback);
    }
}
