/*
 * Shows the date of a past siege and a row of its rooms, each with how the attackers fared there.
 * Init works out who won, builds a config for each room through GetRoomStatus and marks the scroll
 * view dirty; the scroll view then takes its cells from cellConfigs through CellCount, GetCellPath
 * and SetCell.
 */
using Brask.Client.Model;
using Brask.Pellam;
using Engine;
using static Brask.Simulation.SimSystem;

namespace Brask.Sarvik.UI;

/// <summary>When a past siege was, and how far it came.</summary>
public sealed class SiegeHistoryPathController : UIComponentBase, IScrollViewDelegate
{
    /// <summary>
    /// GetRoomStatus picks one of these for each room. With four rooms and lastRoom 1, a retreat
    /// gives Complete, Retreat, DidNotReach, DidNotReach; a defeat gives Complete, Complete, Fail,
    /// None; a win gives Complete four times.
    /// </summary>
    public enum RoomStatus
    {
        Complete = 0,
        Fail = 1,
        Retreat = 2,
        DidNotReach = 3,

        /// <summary>Behind the room in which the attackers were beaten.</summary>
        None = 4,
    }

    public sealed class Config
    {
        public SiegePath? Path;

        /// <summary>A Unix timestamp in seconds.</summary>
        public long TimeStamp;

        /// <inheritdoc cref="SiegeHistoryCellController.Config.Result"/>
        public ResultTypes SiegeResult;
        public bool WasRetreat;
        public bool IsAttack;
    }

    /// <summary>
    /// The length of the row for a siege without a path to show; otherwise the path itself sets the
    /// number of cells.
    /// </summary>
    private const int NUMBER_OF_ROOMS = 4;

    [Stored] private ScrollView ScrollView = null!;
    [Stored] private Label DateText = null!;

    private List<SiegeHistoryPathWidget.Config> cellConfigs = [];

    /// <param name="lastRoom">The index of the last room that was won, or of the one from which the attackers retreated.</param>
    public static RoomStatus GetRoomStatus(int room, int lastRoom, bool attackerWon, bool wasRetreat) =>
        wasRetreat && room == lastRoom ? RoomStatus.Retreat
        : wasRetreat && room > lastRoom ? RoomStatus.DidNotReach
        : attackerWon || room <= lastRoom ? RoomStatus.Complete
        : room == lastRoom + 1 ? RoomStatus.Fail
        : RoomStatus.None;

    public void Init(Config config)
    {
        DateText.Text = UITimeUtility.GetDeltaFromDate(TimeCultureManager.FromUnixTime(config.TimeStamp));
        // SiegeResult is the player's, so it is turned back to the attacker's: in a defence, a
        // LOSS of the player means that the attacker won.
        bool attackerWon = config.SiegeResult == (config.IsAttack ? ResultTypes.WIN : ResultTypes.LOSS);
        // A siege without a result or a path gets placeholders. Repeat puts the same object in all
        // four places, so a change to one would show in the others.
        cellConfigs = config is { SiegeResult: not ResultTypes.NONE, Path: { } path }
            ? [.. path.Rooms.Select((id, room) => new SiegeHistoryPathWidget.Config
            {
                Room = Gamedata.CastleSections.FindByPK(id),
                IsOwnRoom = !config.IsAttack,
                Status = GetRoomStatus(room, path.LastSelectionIndex, attackerWon, config.WasRetreat),
            })]
            : [.. Enumerable.Repeat(new SiegeHistoryPathWidget.Config { Quit = true }, NUMBER_OF_ROOMS)];
        ScrollView.Delegate = this;
        // Comes after cellConfigs is replaced, since the scroll view reads its cells from there.
        ScrollView.SetDirty();
    }

    public int CellCount() => cellConfigs.Count;

    public string GetCellPath(int index) => Const.SIEGE_MATCH_HISTORY_PATH_CONTROLLER_PREFAB;

    public void SetCell(int index, ScrollViewCell cell) => cell.Get<SiegeHistoryPathWidget>()?.Init(cellConfigs[index]);
}
