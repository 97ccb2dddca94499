using System.Numerics;

namespace Engine;

/// <summary>Accumulates the weighted rotations and offsets that clips apply to one joint in this frame.</summary>
/// <param name="restPosition">The rest position, relative to the parent.</param>
/// <param name="scale">Scales offsets to the figure's size.</param>
internal sealed class AnimatedJoint(Transform transform, Vector3 restPosition, float scale)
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

    public void AddToResting(JointTrack track, float time)
    {
        if (weight < 1)
            Add(track, time, 1 - weight);
    }

    /// <summary>Applies the blend. Clips that don't animate this joint contribute its rest pose.</summary>
    public void Apply()
    {
        if (weight < 1)
            AddRotation(Vector4.UnitW, 1 - weight);
        transform.LocalRotation = Vector4.Normalize(rotation).AsQuaternion();
        if (hasOffset)
            transform.LocalPosition = restPosition + offset;
        Clear();
    }

    /// <summary>Blends over the current pose by the accumulated weight.</summary>
    public void ApplyOnTop()
    {
        if (weight > 0)
        {
            var target = Vector4.Normalize(rotation).AsQuaternion();
            transform.LocalRotation = weight < 1 ? Quaternion.Lerp(transform.LocalRotation, target, weight) : target;
            if (hasOffset)
                transform.LocalPosition = Vector3.Lerp(transform.LocalPosition, restPosition + offset / weight, MathF.Min(weight, 1));
        }
        Clear();
    }

    /// <summary>q and -q are the same rotation: uses the one in the same hemisphere as the sum so far.</summary>
    private void AddRotation(Vector4 value, float share) => rotation += value * (Vector4.Dot(rotation, value) < 0 ? -share : share);

    private void Clear() => (rotation, offset, weight) = (default, default, 0);
}
