using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Poses its default clip at the time that corresponds to the progress.</summary>
public sealed class ProgressAnimationController : Component, IProgressWidget
{
    private ClipPlayer? _animation;

    public void Set(float progress)
    {
        _animation ??= Get<ClipPlayer>();
        if (_animation.Live() is { Clips: [var clip, ..] } player)
            player.Pose(clip.Name, progress * clip.Length);
    }
}
