/*
 * Sets up the scroll helper for the X axis: offsets keep the first vector's X and negate the
 * second's Y, and targets stay within 0 to 1.
 */
using System.Numerics;
using Engine;

namespace Brask.Sarvik.UI;

internal sealed class HorizontalScrollViewHelper(ScrollArea scrollArea) : ScrollViewDirectionHelper(scrollArea, axis: 0)
{
    public override Vector2 SetOffCoordinate(Vector2 v, Vector2 w) => new(v.X, -w.Y);

    public override float CalculateScrollTarget(float t) => Math.Clamp(t, 0, 1);
}
