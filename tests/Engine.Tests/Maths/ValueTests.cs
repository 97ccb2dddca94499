/*
 * Checks curves, gradients and smoothing as plain calculations: text is parsed and evaluated, or a
 * value is followed over many steps, so no host is needed.
 */
namespace Engine.Tests.Maths;

public sealed class ValueTests
{
    /// <summary>
    /// Of two keys at the same time the later one counts. Smooth keys at the ends are flat: a
    /// quarter of the way gives 3 · 0.0625 − 2 · 0.015625 = 0.15625.
    /// </summary>
    [Theory]
    [InlineData("0:0 1:10", 0.25f, 2.5f)]
    [InlineData("0:0 1:10", -1, 0)]
    [InlineData("0:0 1:10", 2, 10)]
    [InlineData("0:0 0.5:0 0.5:1 1:1", 0.5f, 1)]
    [InlineData("smooth 0:0 1:1", 0.25f, 0.15625f)]
    [InlineData("smooth 0:0 1:1 2:0", 1, 1)]
    [InlineData("smooth 0:0 1:1 2:1 3:5", 1.5f, 1)]
    public void Curves_pass_through_their_keys_and_keep_the_outermost_values(string text, float time, float value) =>
        Assert.Equal(value, Curve.Parse(text).At(time), 5);

    [Theory]
    [InlineData("")]
    [InlineData("smooth")]
    [InlineData("0:0 1")]
    [InlineData("0:0 a:1")]
    [InlineData("1:0 0:1")]
    public void A_faulty_curve_says_so(string text) =>
        Assert.Contains($"'{text}'", Assert.Throws<FormatException>(() => Curve.Parse(text)).Message);

    [Fact]
    public void Gradients_blend_their_colours() =>
        Assert.Equal(new Color(1, 0.5f, 0.5f, 0.5f), Gradient.Parse("0:#FFFFFFFF 1:#FF000000").At(0.5f));

    [Fact]
    public void Smoothing_does_not_depend_on_the_frame_rate()
    {
        // Both runs cover one second, in steps of 0.1 or 0.001; the velocity carries over between
        // steps, and the value may not overshoot 10.
        float coarse = Follow(steps: 10), fine = Follow(steps: 1000);
        Assert.Equal(coarse, fine, 3);
        Assert.InRange(coarse, 9.9f, 10);

        static float Follow(int steps)
        {
            float value = 0, velocity = 0;
            for (int i = 0; i < steps; i++)
            {
                value = Ease.Smooth(value, 10, ref velocity, 0.25f, 1f / steps);
                Assert.InRange(value, 0, 10);
            }
            return value;
        }
    }
}
