using System.Numerics;

namespace Engine;

// Models and particles among the graphics.
public sealed partial class Canvas
{
    private Camera? overlayCamera;

    /// <summary>Who sees models in it: its camera, or an eye that looks at it as if it had one.</summary>
    internal Camera ModelCamera
    {
        get
        {
            if (Camera is { } camera)
                return camera;
            overlayCamera ??= SceneObject.Prototype("eye").Add<Camera>();
            (overlayCamera.FieldOfView, overlayCamera.Near, overlayCamera.Far) = (FieldOfView, EyeDistance / 20, EyeDistance * 5);
            overlayCamera.Transform.WorldRotation = Rect.WorldRotation;
            overlayCamera.Transform.WorldPosition = Rect.PointToWorld(new Vector3(0, 0, -EyeDistance));
            return overlayCamera;
        }
    }
}
