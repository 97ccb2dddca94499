/*
 * Shows a column through a clipped window: the widgets go into a content object that takes their
 * preferred size, and the ScrollArea moves it. Show settles whether the player's offset or the
 * caller's applies.
 */
using System.Numerics;

namespace Engine;

internal sealed class DevScroll : DevGroup
{
    private readonly ScrollArea area;
    private readonly UIRect content;
    private Vector2 shown;

    public DevScroll(SceneObject parent) : base(parent)
    {
        content = new SceneObject("Content", Object).Rect!;
        content.AnchorMin = content.AnchorMax = content.Pivot = new(0, 1);
        Arrange<Column>(content.Object);
        var fitter = content.Object.Add<SizeFitter>();
        fitter.Width = fitter.Height = FitMode.Preferred;
        Object.Add<ClipRect>();
        Object.Add<HitArea>();
        area = Object.Add<ScrollArea>();
        area.Content = content;
    }

    protected override SceneObject Content => content.Object;

    /// <returns>The player's scroll offset, unless the caller passed a different one.</returns>
    public Vector2 Show(Vector2 scrolled)
    {
        if (scrolled != shown)
        {
            // Scrolling right moves the content left and scrolling down moves it up, so (10, 50)
            // becomes (-10, 50).
            content.Position = new(-scrolled.X, scrolled.Y);
            // Otherwise, movement still under way could carry the content off the caller's offset.
            area.StopMoving();
        }
        return shown = new(-content.Position.X, content.Position.Y);
    }
}
