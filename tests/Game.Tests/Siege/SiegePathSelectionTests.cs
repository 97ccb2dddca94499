/*
 * Checks which rooms can join a siege path and how choosing a room in an earlier phase cuts the
 * path back. Each case replays earlier choices on a small castle with four phases, then tries one
 * more room and compares the whole path.
 */
using Brask.Client.Gamedata;
using Brask.Sarvik.UI;

namespace Brask.Tests.UI;

public sealed class SiegePathSelectionTests
{
    // The attic can't be reached from the gate. The bridge names no connections: it leads to every room of the last phase.
    private static readonly CastleSectionData[] castle =
    [
        new() { ID = "keep", Phase = "d" },
        new() { ID = "tower", Phase = "D", Order = 1 },
        new() { ID = "kitchen", Phase = "b", Order = 1, Connections = ["bridge"] },
        new() { ID = "yard", Phase = "b", Connections = ["bridge"] },
        new() { ID = "attic", Phase = "b", Order = 2, Connections = ["bridge"] },
        new() { ID = "gate", Phase = "a", Connections = ["yard", "kitchen"] },
        new() { ID = "bridge", Phase = "c" },
    ];

    /// <summary>
    /// An expected null means that the room can't be chosen. After "gate yard bridge", kitchen
    /// takes the place of yard, which shares its phase, and bridge is dropped too. Keep and tower
    /// also replace each other, as phases "d" and "D" are the same.
    /// </summary>
    [Theory]
    [InlineData("", "gate", "gate")]
    [InlineData("", "yard", null)]
    [InlineData("gate", "yard", "gate yard")]
    [InlineData("gate", "attic", null)]
    [InlineData("gate", "bridge", null)]
    [InlineData("gate yard bridge", "kitchen", "gate kitchen")]
    [InlineData("gate yard bridge", "attic", null)]
    [InlineData("gate yard bridge", "gate", "gate")]
    [InlineData("gate yard bridge", "tower", "gate yard bridge tower")]
    [InlineData("gate yard bridge keep", "tower", "gate yard bridge tower")]
    public void A_room_can_be_chosen_in_the_next_phase_or_to_turn_off_before_it(string chosen, string room, string? expected)
    {
        var path = new SiegePathSelection(castle);
        foreach (string id in chosen.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            path.Choose(Find(id));

        // Asked before Choose, which changes the path.
        Assert.Equal(expected != null, path.CanChoose(Find(room)));
        if (expected == null)
            return;
        path.Choose(Find(room));
        Assert.Equal(expected, string.Join(' ', path.Rooms.Select(one => one.ID)));
        // The castle has four phases with one room chosen in each, so four rooms fill the path.
        Assert.Equal(path.Rooms.Count == 4, path.IsFull);
    }

    private static CastleSectionData Find(string id) => Array.Find(castle, room => room.ID == id)!;
}
