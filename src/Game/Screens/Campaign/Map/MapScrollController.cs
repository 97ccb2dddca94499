using System.Numerics;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Glides the map to a place, and lets the player drag it.</summary>
public sealed class MapScrollController : Component
{
    private const float CLOSE_ENOUGH = 0.1f;

    [Stored] private ScrollArea _scrollRect = null!;
    [Stored] private float speed = 3;

    private UIRect? targetRect;
    private Vector2 mapSize;
    private Vector2 filledView;

    /// <summary>A scroll position, from 0 to 1.</summary>
    private Vector2 scrollTarget;
    private bool shouldAutoScroll;

    public void ScrollTo(UIRect target)
    {
        if (target == targetRect && shouldAutoScroll)
            return;
        targetRect = target;
        // Places on the map's left stay where they are, the others come towards the middle.
        float fromLeft = target.Position.X + target.AnchorMin.X * target.ParentSize.X + target.SizeDelta.X / 3;
        ScrollToTarget(new(Math.Clamp(fromLeft / _scrollRect.Rect.Size.X, 0, 1), 0));
    }

    public void ScrollToTarget(Vector2 target) => (scrollTarget, shouldAutoScroll) = (target, true);

    public void EnableAutoScroll(bool enable) => shouldAutoScroll = enable;

    public void EnableManualScroll(bool enable) => _scrollRect.Enabled = enable;

    /// <summary>The left edge is the next target.</summary>
    public void ResetAndDisable() => (scrollTarget, targetRect) = (Vector2.Zero, null);

    protected override void OnCreate() => mapSize = _scrollRect.Content!.SizeDelta;

    protected override void OnFrame()
    {
        FillView();
        if (!shouldAutoScroll)
            return;
        float position = _scrollRect.Normalized.X;
        if (position != scrollTarget.X)
            _scrollRect.Normalized = new(float.Lerp(position, scrollTarget.X, Math.Min(1, speed * Clock.Delta)), _scrollRect.Normalized.Y);
        shouldAutoScroll = MathF.Abs(_scrollRect.Normalized.X - scrollTarget.X) >= CLOSE_ENOUGH;
    }

    /// <summary>The map grows until it leaves no part of the window empty. What is too high goes half below the window, because the top bar covers places at the top.</summary>
    private void FillView()
    {
        var view = _scrollRect.Rect.Size;
        if (view == filledView)
            return;
        filledView = view;
        var map = _scrollRect.Content!;
        map.SizeDelta = mapSize * Math.Max(view.X / mapSize.X, view.Y / mapSize.Y);
        map.Position = map.Position with { Y = (view.Y - map.SizeDelta.Y) / 2 };
    }
}
