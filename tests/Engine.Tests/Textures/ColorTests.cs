/*
 * Checks that a colour needs # and six or eight hexadecimal digits, and is written back in
 * capitals; null means refused.
 */
namespace Engine.Tests.Textures;

public sealed class ColorTests
{
    [Theory]
    [InlineData("#FFC23D", "#FFC23D")]
    [InlineData("#0d1b229e", "#0D1B229E")]
    [InlineData("#FFF", null)]
    [InlineData("FFC23D", null)]
    [InlineData("#FFC23G", null)]
    public void Colours_are_written_in_hexadecimal(string text, string? read) =>
        Assert.Equal(read, Color.TryParse(text, out var color) ? color.ToString() : null);
}
