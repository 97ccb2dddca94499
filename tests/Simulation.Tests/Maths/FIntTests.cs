/*
 * Fixes the arithmetic of FInt, a fixed-point number whose raw value counts 1024ths, so that raw
 * 1024 is 1. The cases state raw values, which makes the rounding of each operation visible:
 * products go down, quotients go towards zero, and conversions from floating point go to the
 * nearest value.
 */
using Newtonsoft.Json;

namespace Brask.Tests.Maths;

public class FIntTests
{
    /// <summary>
    /// The long overload takes the raw count as it is, whereas the double and float overloads scale
    /// by 1024.
    /// </summary>
    private static FInt Raw(long raw) => FInt.Create(raw);

    /// <summary>
    /// The mantissa is never negative: -1025 is -2 * 1024 + 1023.
    /// </summary>
    [Theory]
    [InlineData(-1, -1, 1023)]
    [InlineData(-1024, -1, 0)]
    [InlineData(-1025, -2, 1023)]
    [InlineData(1536, 1, 512)]
    public void The_whole_part_is_rounded_down(long raw, int whole, long mantissa)
    {
        Assert.Equal(whole, Raw(raw).IntValue);
        Assert.Equal(mantissa, Raw(raw).Mantissa);
    }

    /// <summary>
    /// -3 * 3 is -9, and -9 / 1024 rounded down is -1, not 0.
    /// </summary>
    [Theory]
    [InlineData(3, 3, 0)]
    [InlineData(-3, 3, -1)]
    [InlineData(2048, 1536, 3072)]
    public void Products_are_rounded_down(long a, long b, long product) => Assert.Equal(product, (Raw(a) * Raw(b)).RawValue);

    /// <summary>
    /// -7 * 1024 / 3 is -2389.33 and loses its fraction. The last row must give 0 twice, where
    /// plain long division would overflow.
    /// </summary>
    [Theory]
    [InlineData(1024, 3072, 341, 1024)]
    [InlineData(-1024, 3072, -341, -1024)]
    [InlineData(1024, 0, 0, 1024)]
    [InlineData(-7, 3, -2389, -1)]
    [InlineData(long.MinValue, -1, 0, 0)]
    public void Quotients_are_cut_off_and_zero_divides_to_zero(long a, long b, long quotient, long remainder)
    {
        Assert.Equal(quotient, (Raw(a) / Raw(b)).RawValue);
        Assert.Equal(remainder, (Raw(a) % Raw(b)).RawValue);
    }

    /// <summary>
    /// 0.00048828125 * 1024 is 0.5 and goes to 0, while 1.5 goes to 2. 3e6 * 1024 exceeds an int
    /// and is held at its limit.
    /// </summary>
    [Theory]
    [InlineData(0.5, 512)]
    [InlineData(0.00048828125, 0)]
    [InlineData(0.00146484375, 2)]
    [InlineData(-0.00146484375, -2)]
    [InlineData(3e6, int.MaxValue)]
    [InlineData(-3e6, int.MinValue)]
    [InlineData(double.NaN, 0)]
    public void Floating_point_is_rounded_to_even_and_held_within_32_bits(double value, long raw)
    {
        Assert.Equal(raw, FInt.Create(value).RawValue);
        Assert.Equal(raw, FInt.Create((float)value).RawValue);
    }

    [Fact]
    public void A_shift_of_a_negative_number_is_refused() =>
        Assert.Equal("Input Error", Assert.Throws<KeyNotFoundException>(() => Raw(-1) >> 1).Message);

    [Fact]
    public void A_number_survives_as_text()
    {
        Assert.Equal("""{"RawValue":-512}""", JsonConvert.SerializeObject(Raw(-512)));
        Assert.Equal(Raw(-512), JsonConvert.DeserializeObject<FInt>("""{"RawValue":-512}"""));
        // The raw value comes first, then the whole part: -512 is -0.5, which rounds down to -1.
        Assert.Equal("-512 [-1]", Raw(-512).ToString());
    }
}
