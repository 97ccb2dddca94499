using System.Numerics;
using Engine;

namespace Brask.Sarvik.UI;

// Cells come when their entry comes into view, and go back to the pool when it leaves.
public abstract partial class ScrollViewBase<TDelegate>
{
    private readonly ScrollViewCellPool _cellPool = new();
    private readonly Dictionary<int, ScrollViewCell> _visibleCells = [];
    private int _firstVisibleIndex = -1;
    private int _lastVisibleIndex = -1;

    /// <returns>Null while the entry is out of view.</returns>
    public ScrollViewCell? GetCellByIndex(int index) => _visibleCells.GetValueOrDefault(index);

    public IEnumerable<ScrollViewCell> GetVisibleCellsIterator() => _visibleCells.Values;

    protected abstract Vector2 GetPlace(int index);

    protected virtual SceneObject? FindTemplate(string path) => UIPrefabsManager.Load(path, instantiate: false);

    /// <summary>Prepares a new or pooled cell for that entry.</summary>
    protected abstract void Prepare(ScrollViewCell cell, int index, bool isNew);

    /// <summary>Fills the cells that came into view. Those that stay are left alone.</summary>
    protected void ShowRange(int first, int last)
    {
        var (oldFirst, oldLast) = (_firstVisibleIndex, _lastVisibleIndex);
        (_firstVisibleIndex, _lastVisibleIndex) = (first, last);
        for (int i = Math.Max(0, oldFirst); i <= oldLast; i++)
            if (i < first || i > last)
                Release(i);
        // A cell may find that the list is out of date. Then all is laid out anew.
        for (int i = first; i <= last && !_needsLayout; i++)
            if (oldFirst < 0 || i < oldFirst || i > oldLast)
                Show(i);
    }

    private void Show(int index)
    {
        if (TakeCell(index) is not { } cell)
            return;
        cell.UIRect.Position = GetPlace(index);
        cell.UIRect.LocalPosition = cell.UIRect.LocalPosition with { Z = 0 };
        _visibleCells[index] = cell;
        Delegate!.SetCell(index, cell);
    }

    private ScrollViewCell? TakeCell(int index)
    {
        string path = Delegate!.GetCellPath(index);
        var cell = _cellPool.Take(path, index);
        bool isNew = cell == null;
        cell ??= FindTemplate(path)?.Copy(Content.Object).GetOrAdd<ScrollViewCell>();
        if (cell == null)
            return null;
        (cell.ReuseId, cell.Index) = (path, index);
        Prepare(cell, index, isNew);
        return cell;
    }

    private void Release(int index)
    {
        if (_visibleCells.Remove(index, out var cell) && cell.Live() != null)
            _cellPool.Release(cell);
    }

    private void ReleaseCells()
    {
        foreach (int index in _visibleCells.Keys)
            Release(index);
        _firstVisibleIndex = _lastVisibleIndex = -1;
    }
}
