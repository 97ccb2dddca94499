using System.Numerics;
using Engine;

namespace Brask.Sarvik.UI;

// The view's shape, and conversions between screen, canvas and world.
public sealed partial class WindowsManager
{
    // The DPI for which drag thresholds are given.
    private const float USUAL_DPI = 160;

    public static void UpdateDragThreshold()
    {
        float threshold = Pointer.DragThreshold;
        Pointer.DragThreshold = Math.Max(threshold, (int)(Device.Current.DotsPerInch * threshold / USUAL_DPI));
    }

    /// <summary>The world point that is seen there. Without a distance it lies on the canvas.</summary>
    public static Vector3 UIScreenToWorldPoint(Vector3 point)
    {
        if (Instance is not { } manager)
            return point;
        if (point.Z == 0)
            point.Z = manager.UICanvas.PlaneDistance;
        return manager.UICamera.ScreenToWorld(point);
    }

    public static Vector3 WorldToUIScreen(Vector3 point) => Instance?.UICamera.WorldToScreen(point) ?? point;

    /// <summary>In UI units from the middle of the canvas.</summary>
    public static Vector2 ScreenPointToUIRect(Vector3 point)
    {
        if (Instance is not { } manager)
            return new(point.X, point.Y);
        var view = manager.UICamera.ScreenToView(point);
        return (new Vector2(view.X, view.Y) - new Vector2(0.5f)) * manager.ViewSize;
    }

    /// <returns>False when the rectangle can't be seen at that point.</returns>
    public static bool ScreenPointToWorldPointInRectangle(UIRect rect, Vector2 screenPoint, out Vector3 worldPoint)
    {
        worldPoint = default;
        if (Instance == null || !rect.FromScreen(screenPoint, out var point))
            return false;
        worldPoint = rect.PointToWorld(new(point, 0));
        return true;
    }

    public ScreenRatio GetScreenRatio()
    {
        float ratio = UICamera.PixelArea.Size.X / UICamera.PixelArea.Size.Y;
        return ratio >= 2 ? ScreenRatio.RATIO_IPHONEX
            : ratio >= 1.7f ? ScreenRatio.RATIO_16_9
            : ScreenRatio.RATIO_4_3;
    }

    public void UpdateViewSize() => ViewSize = uiCanvasTranform.Size;

    /// <summary>Narrow windows keep the width of the screens in view, all others their height.</summary>
    public void UpdateCanvasScaler() => UICanvas.Match = GetScreenRatio() == ScreenRatio.RATIO_4_3 ? 0 : 1;
}
