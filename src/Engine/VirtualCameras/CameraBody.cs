using System.Numerics;

namespace Engine;

/// <summary>Moves a virtual camera to follow its target.</summary>
public abstract class CameraBody : Component
{
    /// <summary>Per axis, the time in which the remaining distance shrinks to 1 %.</summary>
    public Vector3 Damping { get; set; } = Vector3.One;

    /// <summary>The body depends on the camera's direction, so LookAt is ignored.</summary>
    internal virtual bool KeepsDirection => false;

    /// <param name="jumps">Skips damping.</param>
    internal abstract void Follow(VirtualCamera camera, Transform target, float aspect, bool jumps);

    protected internal override void CopyTo(Component copy, Copier copier)
    {
        base.CopyTo(copy, copier);
        ((CameraBody)copy).Damping = Damping;
    }

    /// <summary>Moves the camera towards a position, damping each axis of that frame separately.</summary>
    private protected void MoveTo(Transform camera, Vector3 position, Quaternion frame, bool jumps)
    {
        var gap = Vector3.Transform(camera.WorldPosition - position, Quaternion.Conjugate(frame));
        var left = jumps ? Vector3.Zero : new Vector3(gap.X * Left(Damping.X), gap.Y * Left(Damping.Y), gap.Z * Left(Damping.Z));
        camera.WorldPosition = position + Vector3.Transform(left, frame);
    }

    private static float Left(float seconds) => seconds > 0 ? MathF.Pow(0.01f, Clock.Delta / seconds) : 0;
}
