namespace Brask.Pellam;

/// <summary>Tells a <see cref="KDTree{T}"/> what distance means and which items may be found.</summary>
public interface IKDTreeDelegate<in T>
{
    /// <returns>The X position for even indices, the Y position for odd ones.</returns>
    int KDTreeGetCompareValue(T target, int compareIndex);

    long KDTreeGetCompareValueSq(T target, int compareIndex);

    /// <summary>Whether the target may be found for the source.</summary>
    bool KDTreeIsValidNode(T source, T target);

    /// <summary>Whether the second target replaces the first one, which is just as far away.</summary>
    /// <param name="target1">Null for a target at exactly the greatest distance searched.</param>
    bool KDTreeChooseEquivalent(T source, T? target1, T target2);

    /// <returns>A box that holds every position.</returns>
    KDTreeBoundingBox KDTreeGetMaxBoundingBox();

    bool KDTreeIsSameItem(T itemA, T itemB);

    int KDTreeGetDistance(T source, T target);

    int KDTreeGetDistance(int aX, int aY, int bX, int bY);

    long KDTreeGetDistanceSq(T source, T target);

    long KDTreeGetDistanceSq(int aX, int aY, int bX, int bY);
}
