using System.Numerics;

namespace Engine;

/// <summary>Keeps a virtual camera at the same place beside what it follows, seen from where that faces.</summary>
public sealed class OffsetBody : CameraBody
{
    /// <summary>To the right, up and ahead of the target.</summary>
    public Vector3 Offset { get; set; } = new(0, 0, -10);

    internal override void Follow(VirtualCamera camera, Transform target, float aspect, bool jumps)
    {
        // However it leans, the camera stays upright.
        var ahead = target.Forward with { Y = 0 };
        var frame = Angles.LookAlong(ahead) ?? Quaternion.Identity;
        MoveTo(camera.Transform, target.WorldPosition + Vector3.Transform(Offset, frame), frame, jumps);
    }

    protected internal override void CopyTo(Component copy, Copier copier)
    {
        base.CopyTo(copy, copier);
        ((OffsetBody)copy).Offset = Offset;
    }
}
