/*
 * Plays either one clip by name or all of AnimNames in list order, and reports the end through a
 * callback. Without a live ClipPlayer both methods return at once and never invoke the callback.
 */
using Brask.Pellam;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Plays the clips of a screen one after another.</summary>
public sealed class GenericWaitAnimationController : Component
{
    /// <summary>In the order in which they play.</summary>
    public List<string> AnimNames = [];

    [Stored] private ClipPlayer? _animation;

    public void PlayAnimation(string name, Action? onComplete)
    {
        if (_animation.Live() is { } player)
            Run(player.PlayWithCallback(name, onComplete));
    }

    public void PlayAnimationSequence(Action? onComplete)
    {
        if (_animation.Live() is { } player)
            Run(PlayAll(player, onComplete));
    }

    protected override void OnCreate() => _animation ??= Get<ClipPlayer>();

    private IEnumerator<Wait> PlayAll(ClipPlayer player, Action? onComplete)
    {
        // Each clip must end before the next starts; an empty list goes straight to the callback.
        foreach (string name in AnimNames)
            yield return Wait.For(player.PlayWithCallback(name));
        onComplete?.Invoke();
    }
}
