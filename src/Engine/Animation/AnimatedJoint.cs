using System.Numerics;

namespace Engine;

/// <summary>A joint that clips turn and shift, and the mix of what they ask for in this frame.</summary>
/// <param name="place">Where it stands by nature, relative to its parent.</param>
/// <param name="scale">What shifts are multiplied by to fit the figure.</param>
internal sealed class AnimatedJoint(Transform transform, Vector3 place, float scale)
{
    private Vector4 rotation;
    private Vector3 offset;
    private float weight;
    private bool hasOffset;

    public void Add(JointTrack track, float time, float share)
    {
        weight += share;
        AddRotation(track.Rotation is { } turns ? Vector4.Normalize(turns.At(time)) : Vector4.UnitW, share);
        if (track.Offset is { } shifts)
        {
            hasOffset = true;
            offset += shifts.At(time).AsVector3() * (scale * share);
        }
    }

    /// <summary>Clips that leave it alone let it stand by nature.</summary>
    public void Apply()
    {
        if (weight < 1)
            AddRotation(Vector4.UnitW, 1 - weight);
        transform.LocalRotation = Vector4.Normalize(rotation).AsQuaternion();
        if (hasOffset)
            transform.LocalPosition = place + offset;
        Clear();
    }

    /// <summary>Lays the mix over what is shown already, as far as it weighs.</summary>
    public void ApplyOnTop()
    {
        if (weight > 0)
        {
            var asked = Vector4.Normalize(rotation).AsQuaternion();
            transform.LocalRotation = weight < 1 ? Quaternion.Lerp(transform.LocalRotation, asked, weight) : asked;
            if (hasOffset)
                transform.LocalPosition = Vector3.Lerp(transform.LocalPosition, place + offset / weight, MathF.Min(weight, 1));
        }
        Clear();
    }

    /// <summary>A rotation and its negative are the same: the one on the side of the others is taken.</summary>
    private void AddRotation(Vector4 asked, float share) => rotation += asked * (Vector4.Dot(rotation, asked) < 0 ? -share : share);

    private void Clear() => (rotation, offset, weight) = (default, default, 0);
}
