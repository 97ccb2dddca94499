/*
 * Builds the rows of places for one talent and feeds them to a scroll view as its delegate. Init
 * stores the talent and calls Refresh, which rebuilds the configs from the local castle and marks
 * the view dirty; SetCell then hands a cell its config by index.
 */
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Pellam.Services;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The places that a talent may have in the castle: those that it stands in, then those still free, then those to come.</summary>
public sealed class TalentEquippedSlotList : UIComponentBase, IScrollViewDelegate
{
    [Stored] private ScrollView _ScrollView = null!;

    private readonly List<TalentEquippedSlotCell.Config> _cellConfigs = [];
    private TalentConfig? _talentConfig;

    public void Init(TalentConfig talent)
    {
        _talentConfig = talent;
        Refresh();
    }

    public void Refresh()
    {
        _cellConfigs.Clear();
        if (_talentConfig?.GetGamedata() is { } talent)
            AddCells(talent);
        _ScrollView.Delegate = this;
        _ScrollView.SetDirty();
    }

    /// <summary>
    /// Answers from the configs of the last Refresh, not from the castle; places without a slot
    /// never match.
    /// </summary>
    public bool IsTalentInEquippedInSlot(int slotId) => _cellConfigs.Exists(cell => cell.SlotData?.ID == slotId);

    public int CellCount() => _cellConfigs.Count;

    public string GetCellPath(int index) => Const.CASTLE_MANAGEMENT_TALENT_EQUIPPED_WIDGET_PREFAB;

    public void SetCell(int index, ScrollViewCell cell) => (cell as TalentEquippedSlotCell)?.Init(_cellConfigs[index]);

    private void AddCells(CastleTalentData talent)
    {
        var castle = ServiceLocator.Require<ICastleEditManager>().LocalCastle;
        foreach (int slotId in CastleHelper.GetAllEquippedSlotsForTalent(castle, talent.ID))
            _cellConfigs.Add(new() { SlotData = Gamedata.CastleTalentSlots.FindByPK(slotId) });

        // The k-th entry of the table opens the k-th place.
        int level = ServiceLocator.Require<IUserStatProvider>().UserStat?.Level ?? 0;
        // Places already taken use up the first entries. With one slot taken, entries at levels 1,
        // 5 and 10 and a player at 6, the 5 gives an open place (0) and the 10 a locked one.
        foreach (var place in talent.EquipCount.Skip(_cellConfigs.Count))
            _cellConfigs.Add(new() { RequiredLevel = level < place.Key ? place.Key : 0 });
    }
}
