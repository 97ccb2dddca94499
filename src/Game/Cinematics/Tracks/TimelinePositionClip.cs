/*
 * Looks its target up by name when the behaviour is made; without a director or a matching
 * reference the target is null.
 */
using Engine;

namespace Brask.Pellam.Timeline;

public sealed class TimelinePositionClip : ClipContent
{
    /// <summary>The target's name in the director's references.</summary>
    public string targetPosition = "";

    protected override ClipBehaviour MakeBehaviour(SceneObject owner) =>
        new TimelinePositionBehaviour { targetPosition = owner.Get<Director>()?.GetReference<SceneObject>(targetPosition)?.Transform };
}
