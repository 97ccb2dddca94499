/*
 * Checks late in each frame whether the rectangle's bounds overlap the camera's area and passes
 * only the changes on to the controller. Init has to come first, since it supplies both the
 * controller and the canvas.
 */
using System.Numerics;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Tells a <see cref="UIAnimationController"/> when its rectangle enters or leaves the screen.</summary>
public sealed class UIAnimationVisibilitySupport : Component
{
    private UIAnimationController? controller;
    private Canvas? canvas;
    /// <summary>
    /// Starts as false to agree with the controller, which switches its clip off before it calls
    /// Init. The first visible frame then counts as a change and starts the clip.
    /// </summary>
    private bool wasVisible;

    public void Init(UIAnimationController controller) => (this.controller, canvas) = (controller, GetInParents<Canvas>());

    protected override void OnLateFrame()
    {
        if (IsVisible() == wasVisible)
            return;
        wasVisible = !wasVisible;
        controller.Live()?.EnableAnimation(wasVisible);
    }

    private bool IsVisible()
    {
        // Without a canvas camera or a rectangle there is nothing to measure, so the object counts
        // as visible and its clip runs.
        if (canvas?.Camera is not { } camera || Object.Rect is not { } rect)
            return true;
        Span<Vector3> corners = stackalloc Vector3[4];
        rect.WorldCorners(corners);
        // Grows into the upright box around the four corners, so a rotated rectangle counts by its
        // bounds.
        var onScreen = Area.Empty;
        foreach (var corner in corners)
            onScreen = onScreen.Include(camera.WorldToScreen(corner).AsVector2());
        return camera.IsActive && onScreen.Overlaps(camera.PixelArea);
    }
}
