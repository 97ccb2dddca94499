/*
 * Pins the results that repeatable battles need: random numbers from a seed, hashes of texts and
 * powers of two.
 */
namespace Brask.Tests.Core;

public class SimRandomTests
{
    [Fact]
    public void A_seed_always_gives_the_same_numbers()
    {
        // Worked out, 88675123 >> 19 is 169, the exclusive or gives 88675226, and the remainder by
        // 1000 is 226.
        var random = new SimRandom(0);
        // The first draw with seed 0 leaves the last word mixed only with its own shift.
        Assert.Equal((int)(88675123u ^ (88675123u >> 19)) % 1000, random.Next(1000));
        Assert.Equal(Draw(6), Draw(6));
        Assert.NotEqual(Draw(6), Draw(7));
    }

    [Fact]
    public void Numbers_stay_below_their_bound()
    {
        // Even a negative seed must not lead to negative numbers.
        var random = new SimRandom(-5);
        for (int i = 0; i < 1000; i++)
            Assert.InRange(random.Next(30), 0, 29);
    }

    /// <summary>
    /// .NET varies string.GetHashCode from process to process, so a hash that has to agree between
    /// runs needs fixed results of its own.
    /// </summary>
    [Theory]
    [InlineData("", 371857150)]
    [InlineData("a", 372029373)]
    [InlineData("abc", 1099313834)]
    public void Texts_have_one_hash_everywhere(string text, int hash) => Assert.Equal(hash, SimUtils.GetStableHashCode(text));

    /// <summary>
    /// The result is strictly above the value, so 4 gives 8. With handleNegative the sign is
    /// mirrored and -5 gives -8; without it, -5 gives 2.
    /// </summary>
    [Theory]
    [InlineData(-1, true, -2)]
    [InlineData(1, false, 2)]
    [InlineData(4, false, 8)]
    [InlineData(5, false, 8)]
    [InlineData(-5, true, -8)]
    [InlineData(-5, false, 2)]
    public void The_next_power_of_two_is_above(int value, bool handleNegative, int power) =>
        Assert.Equal(power, SimUtils.NearestHigherPowerOfTwo(value, handleNegative));

    private static List<int> Draw(int seed)
    {
        var random = new SimRandom(seed);
        return Enumerable.Range(0, 20).Select(_ => random.Next(100)).ToList();
    }
}
