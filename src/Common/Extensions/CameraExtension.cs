using System.Numerics;
using Engine;

namespace Brask.Pellam;

public static class CameraExtension
{
    extension(Camera)
    {
        /// <summary>The active camera tagged "MainCamera". Searches the scenes, so keep the result in per-frame code.</summary>
        public static Camera? Main => Scenes.FindByTag("MainCamera")?.Get<Camera>();
    }

    public static void SetDamping(this FramingBody body, Vector3 damping) => body.Damping = damping;

    public static Vector3 GetDamping(this FramingBody body) => body.Damping;

    public static void SetDamping(this OffsetBody body, Vector3 damping) => body.Damping = damping;

    public static Vector3 GetDamping(this OffsetBody body) => body.Damping;

    /// <summary>The horizontal field of view in degrees.</summary>
    public static float HorizontalFieldOfView(this Camera camera) =>
        2 * MathF.Atan(MathF.Tan(camera.FieldOfView / Angles.DEGREES / 2) * camera.Aspect) * Angles.DEGREES;
}
