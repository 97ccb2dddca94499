/*
 * Supplies the vertical case of the scroll arithmetic, where y runs along the list and x across
 * it.
 */
using System.Numerics;
using Engine;

namespace Brask.Sarvik.UI;

internal sealed class VerticalScrollViewHelper(ScrollArea scrollArea) : ScrollViewDirectionHelper(scrollArea, axis: 1)
{
    public override Vector2 SetOffCoordinate(Vector2 v, Vector2 w) => new(w.X, v.Y);

    /// <summary>
    /// Reverses the direction: 0.25 gives 0.75.
    /// </summary>
    public override float CalculateScrollTarget(float t) => Math.Clamp(1 - t, 0, 1);
}
