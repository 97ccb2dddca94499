/*
 * Checks two small helpers: a chance that repeats a fixed cycle instead of drawing at random, and
 * the parser that splits texts such as "HEALTH<5" into stat, operator and value.
 */
namespace Brask.Tests.Buffs;

public class ChanceAndConditionTests
{
    [Theory]
    [InlineData(false, "01010")]
    [InlineData(true, "10101")]
    public void Chances_follow_their_cycle(bool invert, string expected)
    {
        // Places 1 and 3 of a cycle of four are hits, so every second draw succeeds; Invert swaps
        // hits and misses.
        var chance = new SimChanceDataInstance(new() { ID = 50, Range = 4, Chances = [1, 3], Invert = invert }, 10);

        Assert.Equal(expected, string.Concat(expected.Select(_ => chance.GetChance() ? 1 : 0)));
    }

    /// <summary>
    /// "&lt;=" has to be recognised whole, or it would be read as "&lt;". A value that is no number
    /// becomes 0.
    /// </summary>
    [Theory]
    [InlineData("HEALTH_PERCENT<=30", "HEALTH_PERCENT", SimConditional.Op.LEqual, 30)]
    [InlineData("HEALTH>=500", "HEALTH", SimConditional.Op.GEqual, 500)]
    [InlineData("HEALTH<5", "HEALTH", SimConditional.Op.Less, 5)]
    [InlineData("HEALTH>5", "HEALTH", SimConditional.Op.Greater, 5)]
    [InlineData("HEALTH=x", "HEALTH", SimConditional.Op.Equal, 0)]
    public void Conditions_are_read(string text, string stat, SimConditional.Op op, int value) =>
        Assert.Equal(new(stat, op, value), SimConditional.ParseCondition(text));

    /// <summary>
    /// Without a stat or an operator the result is null, not an exception.
    /// </summary>
    [Theory]
    [InlineData("=5")]
    [InlineData("HEALTH")]
    public void Other_texts_are_no_conditions(string text) => Assert.Null(SimConditional.ParseCondition(text));
}
