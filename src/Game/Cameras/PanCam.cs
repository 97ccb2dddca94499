/*
 * Pairs an object's transform with its virtual camera and derives the horizontal angle of view for
 * a fixed 16:9 shape.
 */
using Engine;

namespace Brask.Pellam;

/// <summary>The transform and lens of a map camera.</summary>
public sealed class PanCam
{
    public const float aspect = 16f / 9;

    private readonly VirtualCamera? virtualCamera;

    public PanCam(SceneObject target)
    {
        transform = target.Transform;
        virtualCamera = target.Get<VirtualCamera>();
        if (virtualCamera == null)
            LogManager.LogError($"{target.Name} has no {nameof(VirtualCamera)} component.");
    }

    public Transform transform { get; }

    /// <summary>Vertical, in degrees.</summary>
    public float fieldOfView => virtualCamera?.FieldOfView ?? 0;

    /// <summary>
    /// The aspect scales the tangent of the half angle, not the angle: 60 degrees vertical gives 2
    /// * atan(0.577 * 1.778), about 91.5.
    /// </summary>
    public float HorizontalFieldOfView() => 2 * float.RadiansToDegrees(MathF.Atan(MathF.Tan(float.DegreesToRadians(fieldOfView / 2)) * aspect));
}
