using System.Numerics;

namespace Engine;

// Models and particles among the graphics.
public sealed partial class Canvas
{
    private Camera? ownEye;

    /// <summary>Who sees models in it: its camera, or an eye that looks at it as if it had one.</summary>
    internal Camera Eye
    {
        get
        {
            if (Camera is { } camera)
                return camera;
            ownEye ??= SceneObject.Prototype("eye").Add<Camera>();
            (ownEye.FieldOfView, ownEye.Near, ownEye.Far) = (FieldOfView, EyeDistance / 20, EyeDistance * 5);
            ownEye.Transform.WorldRotation = Rect.WorldRotation;
            ownEye.Transform.WorldPosition = Rect.PointToWorld(new Vector3(0, 0, -EyeDistance));
            return ownEye;
        }
    }
}
