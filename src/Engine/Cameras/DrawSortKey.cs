namespace Engine;

/// <summary>When something is drawn within a camera's picture.</summary>
/// <param name="Order">Within its stage: a material's queue, or the sort order of a canvas.</param>
/// <param name="Distance">From the camera: solid things go nearest first, clear ones farthest first.</param>
internal readonly record struct DrawSortKey(DrawStage Stage, int Order = 0, float Distance = 0) : IComparable<DrawSortKey>
{
    public int CompareTo(DrawSortKey other)
    {
        if (Stage != other.Stage)
            return Stage - other.Stage;
        if (Order != other.Order)
            return Order.CompareTo(other.Order);
        return Stage == DrawStage.Opaque ? Distance.CompareTo(other.Distance) : other.Distance.CompareTo(Distance);
    }
}
