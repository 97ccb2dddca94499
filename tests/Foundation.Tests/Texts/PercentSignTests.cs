using System.Globalization;
using Brask.Pellam;

namespace Brask.Tests.Texts;

public sealed class PercentSignTests
{
    [Theory]
    [InlineData("en-GB", "Luck 10% (+5%)", "Luck 10% (+5%)")]
    [InlineData("de-DE", "Luck 10% (+5%)", "Luck 10\u00A0% (+5\u00A0%)")]
    [InlineData("de-DE", "10 % weniger", "10\u00A0% weniger")]
    public void A_percent_sign_stands_as_the_language_wants_it(string culture, string text, string expected)
    {
        var before = CultureInfo.CurrentCulture;
        CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo(culture);
        try
        {
            Assert.Equal(expected, text.WithPercentSpace());
        }
        finally
        {
            CultureInfo.CurrentCulture = before;
        }
    }
}
