using System.Numerics;

namespace Engine;

/// <summary>Keeps a virtual camera at a fixed offset from its target, relative to the target's heading.</summary>
public sealed class OffsetBody : CameraBody
{
    /// <summary>To the right, up and ahead of the target.</summary>
    public Vector3 Offset { get; set; } = new(0, 0, -10);

    internal override void Follow(VirtualCamera camera, Transform target, float aspect, bool jumps)
    {
        // The camera stays upright even if the target tilts.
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
