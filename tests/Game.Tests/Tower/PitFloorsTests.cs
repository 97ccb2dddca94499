/*
 * Checks how the floors of the pit are marked as won, current or locked, and which of them are
 * checkpoints. Both tests write their floors as short strings, so that a whole row of results can
 * be compared at a glance.
 */
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Sarvik.UI;

namespace Brask.Tests.UI;

public sealed class PitFloorsTests
{
    [Theory]
    [InlineData("", "CLLLLL")]
    [InlineData("123", "***CLL")]
    // A later floor counts only when those below it are won.
    [InlineData("124", "**CLLL")]
    [InlineData("123456", "******")]
    public void The_first_floor_that_is_not_won_is_the_current_one(string won, string states)
    {
        var run = new UserPitOfDespair();
        foreach (char floor in won)
            run.ActiveLevelMap[$"{floor}"] = new() { HasBeenPlayed = true };
        // Floor 6 always has an entry, which shows that only HasBeenPlayed makes a floor won, not
        // its presence in the map.
        run.ActiveLevelMap["6"] = new() { HasBeenPlayed = won.Contains('6') };
        var floors = PitFloors.Build(Enumerable.Range(1, 6).Select(number => new ChapterLevelData { ID = $"{number}", Level = number }), run, checkpoints: 2);
        // The number of the state picks its letter: 0 is L, 1 is C and 2 is the star.
        Assert.Equal(states, string.Concat(floors.Select(floor => "LC*"[(int)floor.State])));
    }

    /// <summary>
    /// A distance of -1 makes each floor a checkpoint, and 0 makes none.
    /// </summary>
    [Theory]
    [InlineData(5, "5 10")]
    [InlineData(-1, "1 2 3 4 5 6 7 8 9 10")]
    [InlineData(0, "")]
    public void Checkpoints_lie_at_equal_distances(int distance, string floors) =>
        Assert.Equal(floors, string.Join(' ', Enumerable.Range(1, 10).Where(floor => PitFloors.IsCheckpoint(floor, distance))));
}
