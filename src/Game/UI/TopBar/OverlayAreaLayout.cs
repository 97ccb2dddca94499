/*
 * Holds widgets in five parent objects, one for each position. SetWidget moves a widget in and
 * switches it on, while Clear empties all the holders, either destroying the widgets or parking
 * them under clearedWidgetsHolder. Parked widgets keep their state and can be placed again, here
 * or in another layout.
 */
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The five places for widgets in one area of the top bar.</summary>
public sealed class OverlayAreaLayout : UIComponentBase
{
    public enum LayoutType
    {
        HUB = 0,
        Combat = 1,
    }

    public enum Position
    {
        Left = 0,
        Center = 1,
        Right = 2,
        LeftCenter = 3,
        RightCenter = 4,
    }

    [Stored] private SceneObject leftHolder = null!;
    [Stored] private SceneObject rightHolder = null!;
    [Stored] private SceneObject centerHolder = null!;
    [Stored] private SceneObject leftCenterHolder = null!;
    [Stored] private SceneObject rightCenterHolder = null!;

    private SceneObject? clearedWidgetsHolder;

    private SceneObject[] Holders => [leftHolder, rightHolder, centerHolder, leftCenterHolder, rightCenterHolder];

    public void Init(SceneObject? holder) => clearedWidgetsHolder = holder;

    public int GetWidgetCount() => Holders.Sum(holder => holder.Children.Count);

    public SceneObject? GetHolder(Position position) => position switch
    {
        Position.Left => leftHolder,
        Position.Center => centerHolder,
        Position.Right => rightHolder,
        Position.LeftCenter => leftCenterHolder,
        Position.RightCenter => rightCenterHolder,
        _ => null,
    };

    /// <summary>Places the widget behind those that already have this position.</summary>
    public void SetWidget(SceneObject widget, Position position)
    {
        // A value outside the enum has no holder, so the widget goes to the parent for widgets
        // that are not in use.
        widget.SetParent(GetHolder(position) ?? clearedWidgetsHolder);
        // A widget already in this holder also moves to the end. If it holds A and B, placing B
        // and then A gives B, A, so the order of calls becomes the display order.
        widget.SiblingIndex = int.MaxValue;
        widget.Active = true;
    }

    public void Clear(bool delete)
    {
        foreach (var holder in Holders)
            ClearChildren(holder, delete);
    }

    public void ClearChildren(SceneObject holder, bool delete)
    {
        // Both branches take the widget out of the holder, so the loop runs over the reversed
        // sequence and not over Children itself.
        foreach (var widget in holder.Children.Reverse())
            if (delete)
                widget.DestroyNow();
            else
                Park(widget, clearedWidgetsHolder);
    }

    /// <summary>Puts a widget away for later.</summary>
    public static void Park(SceneObject widget, SceneObject? clearedWidgetsHolder)
    {
        widget.Active = false;
        widget.SetParent(clearedWidgetsHolder);
    }
}
