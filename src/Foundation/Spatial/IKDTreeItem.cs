namespace Brask.Pellam;

/// <summary>Something with a place that a <see cref="KDTree{T}"/> can find.</summary>
public interface IKDTreeItem
{
    int KDPosX { get; }
    int KDPosY { get; }
    string KDID { get; }
}
