/*
 * Checks two rules of property effects: how a stat is read from its list by level, and how an
 * effect instance reports its state tick by tick. The second test builds an instance on a sample
 * battle, ticks it once per expected letter and compares the joined letters.
 */
namespace Brask.Tests.Effects;

public class PropertyEffectInstanceTests
{
    [Theory]
    [InlineData(0, 10)]
    [InlineData(1, 20)]
    [InlineData(7, 30)]
    public void Levels_index_their_list_and_stop_at_its_end(int level, int value) =>
        Assert.Equal(value, SimPropertyEffectData.GetStatAtLevel([10, 20, 30], level));

    /// <summary>One letter a tick: Active, Reactivated or Finished.</summary>
    [Theory]
    [InlineData(SimPropertyEffectData.Lifespan.DURATION, 33, 0, "FF")]
    [InlineData(SimPropertyEffectData.Lifespan.DURATION, 66, 0, "AFF")]
    [InlineData(SimPropertyEffectData.Lifespan.REPEAT, 66, 3, "ARARAFF")]
    [InlineData(SimPropertyEffectData.Lifespan.REPEAT_FOREVER, 66, 0, "ARARAR")]
    [InlineData(SimPropertyEffectData.Lifespan.FOREVER, 33, 0, "AAAA")]
    public void A_lasting_effect_counts_down(SimPropertyEffectData.Lifespan lifespan, int durationMs, int intervals, string expected)
    {
        var data = Duels.Burst with { LifespanType = lifespan, Duration = [durationMs], Intervals = [intervals] };
        var instance = new SimPropertyEffectInstance(Duels.Start(SampleBattles.Smallest().GameData).Sim, 0, data, 1, 0, 0, 0);

        // The length of the expected text sets the number of ticks, so a second F shows that a
        // finished effect stays finished.
        string course = string.Concat(expected.Select(_ => instance.ExecuteTick().ToString()[0]));

        Assert.Equal(expected, course);
    }
}
