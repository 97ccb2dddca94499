using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Events;
using Brask.Pellam.Services;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A page of talents: all that defend, or all that besiege.</summary>
public sealed partial class TalentListWidget : AsyncTabViewCell, IScrollViewDelegate
{
    [Stored] private ScrollView _scrollView = null!;

    private List<TalentWidgetConfig> _cellConfigs = [];
    private CastleTalentSlotsData? _slotData;

    // The card whose information was opened; −1 for none.
    private int _selectedCell = -1;

    /// <param name="slot">The slot that a talent is chosen for, or null.</param>
    public void Init(List<TalentWidgetConfig> talents, CastleTalentSlotsData? slot)
    {
        (_cellConfigs, _slotData) = (talents, slot);
        _scrollView.Delegate = this;
        _scrollView.SetDirty();
    }

    public int CellCount() => _cellConfigs.Count;

    public string GetCellPath(int index) => Const.CASTLE_MANAGEMENT_TALENT_LIST_CELL_PREFAB;

    public void SetCell(int index, ScrollViewCell cell) =>
        (cell as TalentOverviewCellController)?.Init(_cellConfigs[index], _slotData, this, index);

    public void SetSelectedCell(int index) => _selectedCell = index;

    /// <summary>Only the first talent for sale has the screen's main button.</summary>
    public bool IsFirstForSale(int index)
    {
        var castle = ServiceLocator.Require<ICastleEditManager>().LocalCastle;
        return index == _cellConfigs.FindIndex(talent => CastleHelper.GetTalentState(castle, talent.TalentData!.Id) == TalentConfig.State.Buy);
    }

    public void RedrawAfterUpdate()
    {
        _scrollView.SetDirty();
        if (_selectedCell > 0)
            _scrollView.ScrollToIndex(_selectedCell, immediate: true);
        _selectedCell = -1;
    }

    protected override void OnStart()
    {
        base.OnStart();
        Listen(GameEventsConstants.ON_ATTACK_TALENT_RECHARGED, RedrawAfterUpdate);
        Listen(GameEventsConstants.ON_SIEGE_UPDATED, _scrollView.SetDirty);
    }
}
