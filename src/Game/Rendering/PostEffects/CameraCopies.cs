using Engine;

namespace Brask;

/// <summary>Makes helper cameras that see what a main camera sees, but draw only when asked.</summary>
internal static class CameraCopies
{
    public static Camera GetOrAddChild(Camera original, string name)
    {
        var child = original.Object.FindDescendant(name, inactive: true) ?? new SceneObject(name, original.Object);
        return child.Get<Camera>() ?? AddTo(child, original);
    }

    /// <param name="child">A child of the original camera.</param>
    public static Camera AddTo(SceneObject child, Camera original)
    {
        var camera = child.Add<Camera>();
        camera.CopySettings(original);
        (camera.Enabled, camera.Target) = (false, null);
        (child.Transform.LocalPosition, child.Transform.LocalEuler) = (default, default);
        return camera;
    }
}
