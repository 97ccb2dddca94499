using Engine;

namespace Brask.Pellam;

/// <summary>
/// Step functions that play an animation to its end. The caller runs them on a component; waiting for a state that is never
/// entered lasts until that component is destroyed.
/// </summary>
public static class AnimatorExtension
{
    /// <summary>Shows the clip as it is at that time without playing it.</summary>
    public static void SampleAtTime(this ClipPlayer? player, string id, float time)
    {
        if (player.Live() is not { } live)
            LogManager.LogError("Animation component is null.");
        else if (live.State(id) == null)
            LogManager.LogError("Unable to find clip: " + id);
        else
            live.Pose(id, time);
    }

    /// <summary>Shows the clip's end without playing it.</summary>
    public static void SampleAtEnd(this ClipPlayer? player, string id) => player.SampleAtTime(id, player.Live()?.State(id)?.Clip.Length ?? 0);

    public static void SetBoolIgnore(this Animator animator, string id, bool value)
    {
        if (animator.Enabled && animator.Object.Active)
            animator.SetBool(id, value);
    }

    public static void SetTriggerIgnore(this Animator animator, string id)
    {
        if (animator.Enabled && animator.Object.Active)
            animator.SetTrigger(id);
    }

    /// <summary>Fires the trigger and waits until the state of the same name has been entered and exited.</summary>
    public static IEnumerator<Wait> TriggerWithCallback(this Animator animator, string stateName, Action? onComplete = null)
    {
        animator.SetTrigger(stateName);
        yield return Wait.For(WaitForState(animator, stateName));
        onComplete?.Invoke();
    }

    /// <summary>Sets the bool and waits until the state of the same name has been entered and exited.</summary>
    public static IEnumerator<Wait> SetBoolWithCallback(this Animator animator, string stateName, bool set, Action? onComplete = null)
    {
        animator.SetBool(stateName, set);
        yield return Wait.For(WaitForState(animator, stateName));
        onComplete?.Invoke();
    }

    /// <summary>Fires the trigger and waits for the length of the state that was current at that time.</summary>
    public static IEnumerator<Wait> TriggerWithTimeout(this Animator animator, string stateName, Action? onComplete = null)
    {
        animator.SetTrigger(stateName);
        yield return Wait.Seconds(animator.Current.Length);
        onComplete?.Invoke();
    }

    public static IEnumerator<Wait> SetBoolForTime(this Animator animator, string stateName, float seconds, Action? onComplete = null)
    {
        animator.SetBool(stateName, true);
        yield return Wait.Seconds(seconds);
        animator.SetBool(stateName, false);
        onComplete?.Invoke();
    }

    /// <summary>Plays the clip and calls back when it ends, or immediately if it is missing or loops.</summary>
    public static IEnumerator<Wait> PlayWithCallback(this ClipPlayer? player, string? name, Action? onComplete = null)
    {
        if (player.IsAnimationValid(name))
        {
            string? clip = string.IsNullOrEmpty(name) ? null : name;
            player!.Play(clip);
            while (player.IsPlaying(clip))
                yield return Wait.Frame;
        }
        onComplete?.Invoke();
    }

    /// <summary>The same with the player's default clip.</summary>
    public static IEnumerator<Wait> PlayWithCallback(this ClipPlayer? player, Action? onComplete = null) => PlayWithCallback(player, null, onComplete);

    /// <returns>Whether the clip, by default the player's first, exists and comes to an end.</returns>
    public static bool IsAnimationValid(this ClipPlayer? player, string? clipName)
    {
        if (player.Live() is not { } live)
            return false;
        if (live.State(string.IsNullOrEmpty(clipName) ? null : clipName) is not { } state)
        {
            LogManager.LogError($"Animation clip not found for animation: {live.Object.Name}, {clipName}");
            return false;
        }
        if (state.Wrap != ClipWrap.Once)
        {
            LogManager.LogError(
                "Animation clip is not default or once, the callback will never get called! " +
                $"Animation and clip: {live.Object.Name}, {state.Clip.Name}");
            return false;
        }
        return true;
    }

    private static IEnumerator<Wait> WaitForState(Animator animator, string stateName)
    {
        int state = Animator.Hash(stateName);
        while (animator.Current.Hash != state)
            yield return Wait.Frame;
        while (animator.Current.Hash == state)
            yield return Wait.Frame;
    }
}
