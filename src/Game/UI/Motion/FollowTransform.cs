/*
 * Takes over the world position and rotation of _follow on each frame, and stays where it is while
 * that is unset or no longer alive.
 */
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Copies the position and rotation of another transform.</summary>
public sealed class FollowTransform : UIComponentBase
{
    [Stored] private Transform? _follow;

    public void SetFollow(Transform? follow) => _follow = follow;

    protected override void OnFrame()
    {
        if (_follow.Live() is not { } followed)
            return;
        Transform.WorldPosition = followed.WorldPosition;
        Transform.WorldRotation = followed.WorldRotation;
    }
}
