namespace Brask.Pellam;

/// <summary>The part of the plane that a branch of a <see cref="KDTree{T}"/> covers. Even depths split it by X, odd ones by Y.</summary>
public readonly record struct KDTreeBoundingBox(int MinX, int MaxX, int MinY, int MaxY)
{
    public KDTreeBoundingBox GetBoxGreaterThan(int compareIndex, int minValue) =>
        compareIndex % 2 == 0 ? this with { MinX = minValue } : this with { MinY = minValue };

    public KDTreeBoundingBox GetBoxLessThan(int compareIndex, int maxValue) =>
        compareIndex % 2 == 0 ? this with { MaxX = maxValue } : this with { MaxY = maxValue };
}
