using System.Text;
using Brask.Pellam;
using Brask.Pellam.Services;

namespace Brask.Tests.Time;

public sealed class TimeSpanExtensionTests : ILocalizationProvider, IDisposable
{
    public TimeSpanExtensionTests() => ServiceLocator.Register<ILocalizationProvider>(this);

    public bool Initialized => true;

    public void Dispose() => ServiceLocator.Unregister<ILocalizationProvider>(this);

    // There is no text for the minutes.
    public string Localize(string input) => input switch
    {
        "ID_TIME_FORMAT_0" => "d",
        "ID_TIME_FORMAT_1" => "h",
        "ID_TIME_FORMAT_3" => "s",
        _ => input,
    };

    public string Localize(string input, params object?[] args) => string.Format(Localize(input), args);

    [Theory]
    [InlineData("1.02:03:04", false, "01d:02h:03:04s")]
    [InlineData("05:06:07", false, "05h:06:07s")]
    [InlineData("05:06:07", true, "00d:05h:06:07s")]
    [InlineData("123.00:00:00", false, "123d:00h:00:00s")]
    public void A_clock_shows_days_when_there_are_any(string duration, bool showDays, string expected) =>
        Assert.Equal(expected, TimeSpan.Parse(duration).GetFormattedTime(showDays));

    [Theory]
    [InlineData("01:00:05", 2, "01h:00")]
    [InlineData("00:03:00", 2, "03:00s")]
    [InlineData("00:00:00.4", 2, "00s")]
    [InlineData("2.05:00:00", 2, "02d:05h")]
    [InlineData("2.05:00:00", int.MaxValue, "02d:05h:00:00s")]
    [InlineData("2.05:00:00", 0, "02d:05h:00:00s")]
    public void A_timer_starts_at_the_first_unit_that_counts(string duration, int maxUnits, string expected)
    {
        var text = new StringBuilder("in ");
        TimeSpan.Parse(duration).GetFormattedTime(text, maxUnits);
        Assert.Equal("in " + expected, text.ToString());
    }
}
