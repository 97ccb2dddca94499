namespace Engine;

/// <summary>The draw order of an item within a camera.</summary>
/// <param name="Order">The order within the stage: a material's queue or a canvas's sort order.</param>
/// <param name="Distance">The distance from the camera. Opaque items draw front to back, transparent ones back to front.</param>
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
