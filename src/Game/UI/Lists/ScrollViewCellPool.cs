using System.Numerics;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Pools the cells that have left a list's view, by template.</summary>
public sealed class ScrollViewCellPool
{
    // Pooled cells stay active and are moved off screen, which is cheaper than deactivating them.
    private static readonly Vector3 _limbo = new(99999, 99999, 0);

    private readonly Dictionary<string, Queue<ScrollViewCell>> _cellPool = [];

    /// <returns>The one that has waited longest, just as it was released.</returns>
    public ScrollViewCell? Take(string path)
    {
        while (_cellPool.TryGetValue(path, out var free) && free.TryDequeue(out var cell))
            if (cell.Live() != null)
                return cell;
        return null;
    }

    public void Release(ScrollViewCell cell)
    {
        cell.Transform.WorldPosition = _limbo;
        cell.OnRelease();
        if (!_cellPool.TryGetValue(cell.ReuseId, out var free))
            _cellPool.Add(cell.ReuseId, free = new());
        free.Enqueue(cell);
    }

    public void Clear()
    {
        foreach (var free in _cellPool.Values)
            foreach (var cell in free)
                cell.Object.Destroy();
        _cellPool.Clear();
    }
}
