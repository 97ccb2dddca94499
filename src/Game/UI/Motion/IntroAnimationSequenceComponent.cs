using Brask.Pellam;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Plays the first clip of its object and, when it has ended, the second, which may go on forever.</summary>
public sealed class IntroAnimationSequenceComponent : Component
{
    public bool PlayOnStart;

    /// <summary>Every time it is shown, in place of only once.</summary>
    public bool PlayOnEnable;

    private readonly List<string> _animClips = [];
    private ClipPlayer? _animation;

    public void PlayIntro()
    {
        if (_animation.Live() is { } player && _animClips is [var intro, var after, ..])
            Run(player.PlayWithCallback(intro, () => player.Play(after)));
    }

    protected override void OnCreate()
    {
        _animation = Get<ClipPlayer>();
        if (_animation == null)
            return;
        _animation.AutoPlay = false;
        _animClips.AddRange(_animation.Clips.Select(clip => clip.Name));
    }

    protected override void OnEnable()
    {
        if (PlayOnEnable)
            PlayIntro();
    }

    protected override void OnStart()
    {
        if (PlayOnStart && !PlayOnEnable)
            PlayIntro();
    }
}
