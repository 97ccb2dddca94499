using System.Numerics;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Where the player sees what the tutorial shows, on a screen or in the world.</summary>
internal static class FtueTargets
{
    /// <returns>The point on the interface's canvas that covers the target's middle. Pivots often lie at an edge.</returns>
    public static Vector3 GetFocus(Transform target)
    {
        var middle = target is UIRect rect ? rect.PointToWorld(new(rect.Area.Center, 0)) : target.WorldPosition;
        return FindWorldCamera(target.Object) is { } camera
            ? WindowsManager.UIScreenToWorldPoint(camera.WorldToScreen(middle) with { Z = 0 })
            : middle;
    }

    /// <summary>A grey button that only tells what is missing doesn't lead on.</summary>
    public static bool CanPress(SceneObject target) => target.Get<ButtonBaseController>() is not { } button || (!button.LooksDisabled && button.CanBeClicked());

    /// <returns>The shorter side, as a fraction of the screen's height.</returns>
    public static float GetHeightOnScreen(SceneObject target)
    {
        if (target.Rect is not { } rect || (FindWorldCamera(target) ?? WindowsManager.Instance?.GetUICamera()) is not { } camera)
            return 0;
        Span<Vector3> corners = stackalloc Vector3[4];
        rect.WorldCorners(corners);
        var size = Vector3.Abs(camera.WorldToScreen(corners[2]) - camera.WorldToScreen(corners[0]));
        return Math.Min(size.X, size.Y) / Screen.Size.Y;
    }

    /// <returns>In pixels, from the lower left.</returns>
    public static Vector2 GetScreenPoint(UIRect rect, Vector2 point) =>
        (FindWorldCamera(rect.Object) ?? WindowsManager.Instance?.GetUICamera())?.WorldToScreen(rect.PointToWorld(new(point, 0))).AsVector2() ?? point;

    /// <returns>The camera of the world-space canvas that the target lies on; null for one of the interface.</returns>
    private static Camera? FindWorldCamera(SceneObject target)
    {
        for (var at = target; at != null; at = at.Parent)
            if (at.Get<Canvas>() is { InWorld: true } canvas)
                return canvas.Camera;
        return null;
    }
}
