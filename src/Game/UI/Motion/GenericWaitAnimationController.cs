using Brask.Pellam;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Plays the clips of a screen one after another.</summary>
public sealed class GenericWaitAnimationController : Component
{
    /// <summary>In the order in which they play.</summary>
    public List<string> AnimNames = [];

    [Stored] private ClipPlayer? _animation;

    /// <param name="onComplete">Also called if nothing can be played, or if it is hidden meanwhile.</param>
    public void PlayAnimation(string name, Action? onComplete) =>
        Run(_animation.PlayWithCallback(name)).Then(_ => onComplete?.Invoke());

    /// <param name="onComplete">Also called if nothing can be played, or if it is hidden meanwhile.</param>
    public void PlayAnimationSequence(Action? onComplete) => Run(PlayAll()).Then(_ => onComplete?.Invoke());

    protected override void OnCreate() => _animation ??= Get<ClipPlayer>();

    private IEnumerator<Wait> PlayAll()
    {
        foreach (string name in AnimNames)
            yield return Wait.For(_animation.PlayWithCallback(name));
    }
}
