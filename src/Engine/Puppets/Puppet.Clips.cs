/*
 * Hands out one clip per movement name and raises the events hung on it while the movement plays.
 * Advance calls RaiseClipEvents after moving Time, with the time before that step, and every clip
 * is kept in _clips.
 */
using Zenthal.Animation;

namespace Marivos.Engine;

public sealed partial class Puppet
{
    private Dictionary<string, AnimationClip>? _clips;

    /// <summary>A movement as this puppet alone plays it, to hang events on. Nothing for an unknown name.</summary>
    public AnimationClip? Clip(string name)
    {
        if (Has(name))
            (_clips ??= []).TryAdd(name, new AnimationClip(name, Length(name)));
        return _clips?.GetValueOrDefault(name);
    }

    private void RaiseClipEvents(string name, float from, bool toTheEnd, int plays)
    {
        if (_clips?.GetValueOrDefault(name) is not { } clip)
            return;
        // An event exactly at Time waits for the next step, so none is raised twice; at the end of
        // a pass no later step comes, so it counts now. A receiver that begins another movement
        // changes _plays and silences the rest.
        foreach (AnimationEvent moment in clip.events)
            if (
                plays == _plays
                && from <= moment.time
                && (toTheEnd || moment.time < Time)
                && moment.functionName == AnimationClipExtensions.OnTimelineEventRaisedMethodName
            )
                AnimationEventReceiver.Of(this)?.OnTimelineEventRaised(moment.floatParameter, clip);
    }
}
