using System.Numerics;

namespace Engine;

// Models and particles inside a canvas.
public sealed partial class Canvas
{
    private Camera? overlayCamera;

    /// <summary>The camera for its models: its own, or an internal one for an overlay canvas.</summary>
    internal Camera ModelCamera
    {
        get
        {
            if (Camera is { } camera)
                return camera;
            overlayCamera ??= SceneObject.Prototype("eye").Add<Camera>();
            overlayCamera.FieldOfView = FieldOfView;
            overlayCamera.Near = EyeDistance / 20;
            overlayCamera.Far = EyeDistance * 5;
            overlayCamera.Transform.WorldRotation = Rect.WorldRotation;
            overlayCamera.Transform.WorldPosition = Rect.PointToWorld(new Vector3(0, 0, -EyeDistance));
            return overlayCamera;
        }
    }
}
