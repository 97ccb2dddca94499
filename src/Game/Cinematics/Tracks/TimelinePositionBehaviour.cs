/*
 * Carries the target that the position mixer weighs; null leaves the clip out.
 */
using Engine;

namespace Brask.Pellam.Timeline;

public sealed class TimelinePositionBehaviour : ClipBehaviour
{
    public Transform? targetPosition;
}
