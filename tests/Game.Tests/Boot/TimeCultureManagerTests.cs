/*
 * Checks the clock that follows the server's time and the culture that the game's texts choose.
 * The class registers itself as the user provider, to give the time manager a user with a time
 * zone. Time passes only by the seconds given to the host's frames, which makes the expected
 * values exact.
 */
using System.Globalization;
using Brask.Client.Model;
using Brask.Pellam;
using Brask.Pellam.Services;

namespace Brask.Tests.Boot;

public sealed class TimeCultureManagerTests : BootTest, IUserProvider
{
    private readonly CultureInfo cultureBefore = CultureInfo.CurrentCulture;
    private readonly TimeCultureManager time = new();

    public TimeCultureManagerTests() => ServiceLocator.Register<IUserProvider>(this);

    User? IUserProvider.User { get; set; } = new() { TimeZone = -5 };

    string IUserProvider.Platform => "";

    string IUserProvider.DeviceToken => "";

    public override void Dispose()
    {
        base.Dispose();
        ServiceLocator.Unregister<IUserProvider>(this);
        // Texts_name_the_culture changes the current culture, which would otherwise reach other
        // tests.
        CultureInfo.CurrentCulture = cultureBefore;
    }

    [Fact]
    public void The_servers_newest_time_goes_on_from_its_arrival()
    {
        Host.Frame(50);
        // Before the server has sent a time, the clock counts from the host's start.
        Assert.Equal(50, time.GetUTCTime(), 3);
        time.UpdateLocalWithServerTime(1_700_000_000_000);
        Host.Frame(10);
        // None of these three may move the clock: one is older, one repeats the newest, and 9e15
        // milliseconds lies beyond the last year a DateTime can hold. Had the repeat been
        // accepted, the ten seconds since its first arrival would be lost and the result would end
        // in 000 instead of 010.
        time.UpdateLocalWithServerTime(1_699_999_999_000);
        time.UpdateLocalWithServerTime(1_700_000_000_000);
        time.UpdateLocalWithServerTime(9e15);

        Assert.Equal(1_700_000_010, time.GetUTCTime(), 3);
        Assert.Equal(1_700_000_010_000, time.GetUTCTimeMilliseconds(), 0);
        Assert.Equal(TimeCultureManager.FromUnixTime(1_700_000_010), time.GetUTCDateTime(), TimeSpan.FromMilliseconds(1));
        // The user's zone of -5 hours is 18,000 seconds.
        Assert.Equal(1_700_000_010 - 18_000, time.GetLocalTime(), 3);
        Assert.Equal(TimeCultureManager.FromUnixTime(60).ToLocalTime(), time.GetLocalTimeByUTCTimestamp(60));
    }

    [Theory]
    [InlineData("de-DE", "de-DE")]
    [InlineData("no culture", null)]
    [InlineData("", null)]
    public void Texts_name_the_culture(string text, string? culture)
    {
        Assert.Null(time.GetCultureInfo());
        Boot.Add<LocalizationManager>().AddEntry("ID_TIME_CULTURE_INFO", text);
        Assert.Equal(culture, time.GetCultureInfo()?.Name);
        // A name that is unknown or empty leaves the current culture as it was.
        Assert.Equal(culture ?? cultureBefore.Name, CultureInfo.CurrentCulture.Name);
    }
}
