/*
 * Checks which status each of the four rooms gets from the last room, the winner and a retreat.
 */
using static Brask.Sarvik.UI.SiegeHistoryPathController;

namespace Brask.Tests.UI;

public sealed class SiegeHistoryPathTests
{
    /// <summary>
    /// A defeat marks the room after lastRoom: 0 puts Fail on room 1, and -1 puts it on room 0. A
    /// retreat marks lastRoom itself, and the rooms beyond it become DidNotReach instead of None.
    /// </summary>
    [Theory]
    [InlineData(3, true, false, RoomStatus.Complete, RoomStatus.Complete, RoomStatus.Complete, RoomStatus.Complete)]
    [InlineData(0, false, false, RoomStatus.Complete, RoomStatus.Fail, RoomStatus.None, RoomStatus.None)]
    [InlineData(-1, false, false, RoomStatus.Fail, RoomStatus.None, RoomStatus.None, RoomStatus.None)]
    [InlineData(1, false, true, RoomStatus.Complete, RoomStatus.Retreat, RoomStatus.DidNotReach, RoomStatus.DidNotReach)]
    public void The_path_of_a_past_siege_shows_how_far_it_came(int lastRoom, bool attackerWon, bool wasRetreat, params RoomStatus[] rooms) =>
        Assert.Equal(rooms, Enumerable.Range(0, 4).Select(room => GetRoomStatus(room, lastRoom, attackerWon, wasRetreat)));
}
