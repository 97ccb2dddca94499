/*
 * Lays the pages out rightwards, with the normalized position rising from 0 to 1.
 */
using System.Numerics;

namespace Brask.Sarvik.UI;

internal sealed class ScrollTabViewHorizontalDirectionHelper(ScrollTabView view) : ScrollTabViewDirectionHelper(view, axis: 0)
{
    public override Vector2 GetCellPosition(int index) => new(GetCellDimension() * index, View.CellMargins.Y / 2);

    public override float GetTarget(int index) => GetScrollFraction(index);

    /// <summary>
    /// Scrolling on moves the content left, so X is negated.
    /// </summary>
    public override float GetOffset(Vector2 contentPosition) => -contentPosition.X;
}
