using System.Numerics;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Reads and changes vectors along the axis that a list scrolls along.</summary>
internal abstract class ScrollViewDirectionHelper(ScrollArea scrollArea, int axis)
{
    public float GetCoordinate(Vector2 v) => v[axis];

    public Vector2 SetCoordinate(Vector2 v, float f)
    {
        v[axis] = f;
        return v;
    }

    public Vector2 AddCoordinate(Vector2 v, Vector2 w) => SetCoordinate(v, v[axis] + w[axis]);

    /// <summary>Takes the cross-axis component from the other vector, as a content position.</summary>
    public abstract Vector2 SetOffCoordinate(Vector2 v, Vector2 w);

    public float GetNormalizedPosition() => scrollArea.Normalized[axis];

    public void SetNormalizedPosition(float f) => scrollArea.Normalized = SetCoordinate(scrollArea.Normalized, f);

    /// <returns>The normalized position for a part of the way from the list's start to its end.</returns>
    public abstract float CalculateScrollTarget(float t);
}
