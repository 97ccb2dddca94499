using System.Numerics;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Pools the cells that have left a list's view, by template.</summary>
public sealed class ScrollViewCellPool
{
    // Pooled cells stay active and are moved off screen, which is cheaper than deactivating them.
    private static readonly Vector3 _limbo = new(99999, 99999, 0);

    private readonly Dictionary<string, List<ScrollViewCell>> _cellPool = [];

    /// <returns>
    /// The one that showed this entry before, so that a list that is filled anew keeps its cells in their places. Else the one
    /// that has waited longest. It is just as it was released.
    /// </returns>
    public ScrollViewCell? Take(string path, int index)
    {
        if (!_cellPool.TryGetValue(path, out var free))
            return null;
        free.RemoveAll(static cell => cell.Live() == null);
        if (free.Count == 0)
            return null;
        int place = free.Count - 1;
        while (place > 0 && free[place].Index != index)
            place--;
        var taken = free[place];
        free.RemoveAt(place);
        return taken;
    }

    public void Release(ScrollViewCell cell)
    {
        cell.Transform.WorldPosition = _limbo;
        cell.OnRelease();
        if (!_cellPool.TryGetValue(cell.ReuseId, out var free))
            _cellPool.Add(cell.ReuseId, free = new());
        free.Add(cell);
    }

    public void Clear()
    {
        foreach (var free in _cellPool.Values)
            foreach (var cell in free)
                cell.Object.Destroy();
        _cellPool.Clear();
    }
}
