/*
 * Stacks the pages downwards, with the normalized position falling from 1 to 0.
 */
using System.Numerics;

namespace Brask.Sarvik.UI;

internal sealed class ScrollTabViewVerticalDirectionHelper(ScrollTabView view) : ScrollTabViewDirectionHelper(view, axis: 1)
{
    public override Vector2 GetCellPosition(int index) => new(View.CellMargins.X / 2, -GetCellDimension() * index);

    /// <summary>
    /// Three pages get 1, 0.5 and 0; a single page gets 1.
    /// </summary>
    public override float GetTarget(int index) => 1 - GetScrollFraction(index);

    public override float GetOffset(Vector2 contentPosition) => contentPosition.Y;
}
