/*
 * Drives an FtueProgress through a small table and checks what it starts, parks, restores and
 * skips. Begin builds the progress over the table and the list of completed ids, and may start a
 * first sequence. The tests then call TryStart, Restore or CatchUp and read Running and Parked.
 * Completed ids decide what may start, so a test has to add them before it calls TryStart.
 */
using Brask.Client.Gamedata;
using Brask.Sarvik.Managers;
using static Brask.Sarvik.Managers.FtueManager.FteType;

namespace Brask.Tests.Tutorial;

/// <summary>Which sequences start, wait and are skipped, on a small table of sequences.</summary>
public sealed class TutorialRulesTests
{
    /// <summary>
    /// hub_01 leads through hub_02 to castle_01 by their next ids, while hub_03 hangs on hub_01 by
    /// its need alone. A sequence has one row per step, all with the same id.
    /// </summary>
    private static readonly FTEWrapper table = new()
    {
        PK = "id",
        Items =
        [
            .. Sequence("hub_01", 2, next: "hub_02"),
            .. Sequence("hub_02", 2, needs: ["hub_01"], next: "castle_01"),
            .. Sequence("hub_03", 1, needs: ["hub_01"]),
            .. Sequence("castle_01", 3),
            .. Sequence("prize", 1, achievement: "won"),
            .. Sequence("level_a", 1),
        ],
    };

    private readonly List<string> completed = [];

    /// <summary>
    /// A prefix picks the first sequence in the table that is not done and whose needs are met.
    /// "prize" starts by its exact id although its achievement is not won, but hub_03 does not
    /// start without its need. CONTEXTUAL passes over hub_01, which needs nothing, and takes hub_02
    /// once that is open.
    /// </summary>
    [Theory]
    [InlineData("hub", true, NORMAL, "", "hub_01")]
    [InlineData("hub", true, NORMAL, "hub_01", "hub_02")]
    [InlineData("hub", true, NORMAL, "hub_01 hub_02", "hub_03")]
    [InlineData("hub", true, NORMAL, "hub_01 hub_02 hub_03", null)]
    [InlineData("hub", true, CONTEXTUAL, "", null)]
    [InlineData("hub", true, CONTEXTUAL, "hub_01", "hub_02")]
    [InlineData("hub_03", false, NORMAL, "", null)]
    [InlineData("hub_01", false, NORMAL, "hub_01", null)]
    [InlineData("level_a", true, LEVEL, "", "level_a")]
    [InlineData("prize", true, NORMAL, "", null)]
    [InlineData("prize", false, NORMAL, "", "prize")]
    [InlineData("nothing", true, LEVEL, "", null)]
    [InlineData("nothing", false, NORMAL, "", null)]
    public void A_sequence_starts_when_its_time_has_come(string id, bool isPrefix, FtueManager.FteType type, string done, string? started)
    {
        // Dropping empty entries makes "" mean no completed sequence rather than one with an empty
        // id.
        completed.AddRange(done.Split(' ', StringSplitOptions.RemoveEmptyEntries));
        var progress = Begin();
        Assert.Equal(started != null, progress.TryStart(id, isPrefix, type));
        Assert.Equal(started, progress.Running?.CurrentStep?.ID);
    }

    [Theory]
    [InlineData("castle_01", NORMAL, "hub_01", "")]
    [InlineData("nothing", LEVEL, "hub_01", "")]
    [InlineData("level_a", LEVEL, "level_a", "hub_01")]
    public void Only_a_level_tutorial_that_exists_parks_the_running_sequence(string id, FtueManager.FteType type, string running, string parked)
    {
        var progress = Begin("hub_01");
        // The running sequence is moved off its first step, so that the last assertion can tell a
        // restored one from one that was started afresh.
        progress.Running!.Index = 1;
        progress.TryStart(id, isPrefix: true, type);
        Assert.Equal((running, parked), (progress.Running.CurrentStep!.ID, progress.Parked?.CurrentStep?.ID ?? ""));

        // A second level tutorial replaces the first and not what waits behind it.
        progress.TryStart(id, isPrefix: true, type);
        // Restore answers true only if something was parked. In the other cases hub_01 has been
        // running all along, so the final check holds for them too.
        Assert.Equal(parked != "", progress.Restore());
        Assert.Equal(("hub_01", 1), (progress.Running.CurrentStep!.ID, progress.Running.Index));
    }

    /// <summary>
    /// Steps count from 0 here. On the way to step 1 of hub_02, both steps of hub_01 and one of
    /// hub_02 are skipped. A step past the end, such as 9, runs over into the next sequence, and an
    /// unknown id skips the whole chain until nothing is running.
    /// </summary>
    [Theory]
    [InlineData("hub_01", 0, "", "hub_01 0", false)]
    [InlineData("hub_01", 1, "hub_01", "hub_01 1", true)]
    [InlineData("hub_02", 1, "hub_01 hub_01 hub_02", "hub_02 1", true)]
    [InlineData("hub_02", 9, "hub_01 hub_01 hub_02 hub_02", "castle_01 0", true)]
    [InlineData("castle_01", 2, "hub_01 hub_01 hub_02 hub_02 castle_01 castle_01", "castle_01 2", true)]
    [InlineData("nothing", 0, "hub_01 hub_01 hub_02 hub_02 castle_01 castle_01 castle_01", "", true)]
    public void Catching_up_skips_steps_and_sequences_on_the_way(string id, int step, string skipped, string reached, bool hasSkipped)
    {
        var progress = Begin("hub_01");
        List<string> skips = [];
        // The first callback hears each skipped step, the second the last step of a finished
        // sequence. The latter fills the list that the progress reads, and hub_02 needs hub_01 in
        // it.
        Assert.Equal(hasSkipped, progress.CatchUp(id, step, one => skips.Add(one.ID), last => completed.Add(last.ID)));
        Assert.Equal(skipped, string.Join(' ', skips));
        Assert.Equal(reached, progress.Running is { CurrentStep: { } current } run ? $"{current.ID} {run.Index}" : "");
    }

    /// <summary>
    /// Only the last step names the next sequence, while needs and achievement stand on each step.
    /// </summary>
    private static IEnumerable<FTEData> Sequence(string id, int steps, List<string>? needs = null, string next = "", string? achievement = null) =>
        Enumerable.Range(1, steps).Select(number => new FTEData
        {
            ID = id,
            Sequence = number,
            PrereqIds = needs ?? [],
            NextId = number == steps ? next : "",
            AchievementsRequired = achievement == null ? [] : [achievement],
        });

    private FtueProgress Begin(string? id = null)
    {
        // The last argument answers no for every achievement, so "prize" is never earned in these
        // tests.
        var progress = new FtueProgress(() => new(table, completed, _ => false));
        if (id != null)
            progress.TryStart(id, isPrefix: false, NORMAL);
        return progress;
    }
}
