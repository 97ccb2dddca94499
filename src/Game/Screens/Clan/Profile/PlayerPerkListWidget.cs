/*
 * Feeds the perks, in the order given, to a scroll view as its delegate. Init swaps the list and
 * marks the view dirty, after which the view asks for the cells by index.
 */
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The list of perks.</summary>
public sealed class PlayerPerkListWidget : AsyncTabViewCell, IScrollViewDelegate
{
    [Stored] private ScrollView _ScrollView = null!;

    private List<PlayerPerkWindowController.Config> _configs = [];

    public void Init(List<PlayerPerkWindowController.Config>? configs)
    {
        // Null is taken as an empty list, so CellCount needs no check.
        _configs = configs ?? [];
        _ScrollView.Delegate = this;
        _ScrollView.SetDirty();
    }

    public int CellCount() => _configs.Count;

    public string GetCellPath(int index) => Const.CASTLE_PERKS_CELL_PREFAB;

    public void SetCell(int index, ScrollViewCell cell) => cell.Get<PlayerPerkCellController>()?.Init(_configs[index]);
}
