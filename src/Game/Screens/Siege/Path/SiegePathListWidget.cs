/*
 * Keeps the chosen room of each castle phase and serves the scroll view one row per phase, filled
 * or empty. Init has to come first, as it supplies the phases that set the number and order of the
 * rows. After each change of the path, SiegeCastlePathController calls ClearList and then
 * BuildList. Both go through SetRoom, which stores the room and marks the scroll view dirty, and
 * SetCell reads the stored rooms back.
 */
using Brask.Client.Gamedata;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The rooms of a siege's path, a row for each phase of the castle.</summary>
public sealed class SiegePathListWidget : UIComponentBase, IScrollViewDelegate
{
    [Stored] private ScrollView _ScrollView = null!;

    private readonly Dictionary<string, CastleSectionData?> _roomIndex = [];
    private List<string> _phases = [];

    /// <param name="phases">In their order.</param>
    public void Init(List<string> phases)
    {
        _phases = phases;
        _ScrollView.Delegate ??= this;
        // Drops the phases of an earlier Init. ClearList then enters each new phase with null, and
        // AddRoom and RemoveRoom rely on that, since they ignore a phase without a key.
        _roomIndex.Clear();
        ClearList();
    }

    public void AddRoom(CastleSectionData room)
    {
        if (_roomIndex.ContainsKey(room.Phase))
            SetRoom(room.Phase, room);
    }

    public void RemoveRoom(string phase)
    {
        if (_roomIndex.ContainsKey(phase))
            SetRoom(phase, null);
    }

    public void ClearList()
    {
        foreach (string phase in _phases)
            SetRoom(phase, null);
    }

    public void BuildList(List<CastleSectionData> rooms)
    {
        foreach (var room in rooms)
            SetRoom(room.Phase, room);
    }

    /// <summary>Clears the rows from this phase on.</summary>
    public void RevertPathUntilPhase(string phase)
    {
        // ToList finishes the query before SetRoom writes to the dictionary that it reads.
        foreach (string later in _roomIndex.Keys.Where(one => SiegePathSelection.ComparePhases(one, phase) >= 0).ToList())
            SetRoom(later, null);
    }

    public int CellCount() => _phases.Count;

    public string GetCellPath(int index) => Const.CASTLE_SIEGE_PATH_LIST_CELL_PREFAB;

    public void SetCell(int index, ScrollViewCell cell)
    {
        var room = _roomIndex.GetValueOrDefault(_phases[index]);
        cell.Get<SiegePathListCell>()?.Init(_phases[index], GetPreviousRoom(room), room);
    }

    private void SetRoom(string phase, CastleSectionData? room)
    {
        _roomIndex[phase] = room;
        _ScrollView.SetDirty();
    }

    // The objective of the first room belongs to the room itself.
    private string GetPreviousRoom(CastleSectionData? room) =>
        room == null ? ""
        : room.PreviousPhase == "" ? room.ID
        : _roomIndex.GetValueOrDefault(room.PreviousPhase)?.ID ?? "";
}
