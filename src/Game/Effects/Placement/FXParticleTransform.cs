/*
 * Runs the base placement with three changes: an aimed system without a live target only moves,
 * the particles' length can follow the target distance, and a camera-facing system drops its
 * parent's rotation.
 */
using System.Numerics;
using Engine;

/// <summary>Places a particle system, and can stretch it towards its target like a beam.</summary>
public sealed class FXParticleTransform : FXTransform
{
    private Particles? particles;

    protected override void TransformUpdate(Transform parent)
    {
        var info = transformInfo;
        UpdatePosition(parent);
        if (info.targetEnum == TransformTarget.TARGET && AimTarget == null)
            return;
        if (info.autoScale && AimTarget is { } target)
        {
            // Measured after the move: offset 0, distance 5 and multiplier 1 give -10.
            float distance = Vector3.Distance(target.WorldPosition, Transform.WorldPosition);
            (particles ??= Get<Particles>())?.LengthScale = info.scaleOffset - 2 * distance * info.scaleMultiplier;
        }
        UpdateRotationAndScale(parent, info.targetEnum == TransformTarget.CAMERAFACING ? Quaternion.Identity : parent.WorldRotation);
    }
}
