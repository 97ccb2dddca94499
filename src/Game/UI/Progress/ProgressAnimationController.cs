using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Stands in the pose of its default clip that belongs to the value.</summary>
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
