/*
 * Checks the records that describe the player: energy, statistics, settings, display name, sign-in
 * data and the versions the server admits. Most tests read a short JSON text through PlayedGame
 * and compare the values that result, above all those the text leaves out. Energy depends on the
 * game's clock and on the interval from the constant table, so the PlayedGame must exist before an
 * EnergyInfo is asked.
 */
using Brask.Client;
using Brask.Client.Model;
using Brask.Simulation;

namespace Brask.Tests.Model;

public sealed class PlayerTests : IDisposable
{
    private readonly PlayedGame game = new("""{"constant": {"pk": "id", "items": [{"id": "energy_recover_minutes", "value": "5"}]}}""");

    public void Dispose() => game.Dispose();

    // 10 points at most, one in 300 seconds.
    [Theory]
    [InlineData(750, 0, 7, 150)]
    [InlineData(750, 2, 9, 150)]
    [InlineData(750, 3, 10, 0)]
    [InlineData(300, 0, 9, 300)]
    [InlineData(3000.5, 0, 0, 300)]
    [InlineData(0, 4, 14, 0)]
    [InlineData(-50, 0, 10, 0)]
    public void Energy_comes_back_point_by_point(double secondsLeft, int extra, int energy, double secondsToNext)
    {
        // The first argument is the moment when energy is full. With 750 seconds left, three
        // points are still missing, the last two taking 600 seconds, so 7 are there and the next
        // comes in 150. Extra points are added on top and may pass the maximum, as 14 does. 3000.5
        // seconds would mean eleven missing points, but energy stops at 0 and the wait at 300.
        var info = new EnergyInfo(game.Now + secondsLeft, 10, extra);

        Assert.Equal(energy, info.EnergyLeft);
        Assert.Equal(game.Now + secondsToNext, info.GetNextRecoverUTC());
    }

    [Fact]
    public void Without_an_interval_energy_comes_back_at_once()
    {
        // No constant is called "gone", so there is no interval to divide by: energy stays 0 until
        // the full time.
        var info = new EnergyInfo(game.Now + 750, 10, 0, "gone");

        Assert.Equal((0, game.Now + 750, 0), (info.EnergyLeft, info.GetNextRecoverUTC(), info.GetTimeForNextEnergyPoint()));
        // The same info now answers 10, because it reads the clock at each question and stores no
        // result.
        game.Now += 750;
        Assert.Equal(10, info.EnergyLeft);
    }

    [Fact]
    public void Statistics_begin_where_the_server_says_nothing()
    {
        var stat = PlayedGame.Read<UserStat>(
            """{"level": 3, "soft": 100, "paid_soft": 20, "premium": 5, "iap": 1, "pvp_streak": -3, "energy_pve_max": 10, "pve_energy_extra": 2, "merc_info": null}""");

        // Influences, donations and league are absent from the text and begin at 1. A streak of -3
        // is no winning streak, so it shows as 0.
        Assert.Equal((3, 1, 1, 1, 0), (stat.Level, stat.Influences, stat.Donations, stat.League, stat.WinStreak));
        // Bought and earned money count together: 100 + 20 and 5 + 1.
        Assert.Equal([120, 6, 0], new[] { Consumables.Types.SOFT_CURRENCY, Consumables.Types.HARD_CURRENCY, Consumables.Types.PVP_CURRENCY }.Select(stat.GetCurrency));
        Assert.Equal((12, 0), (stat.PVE.EnergyLeft, stat.PVP.EnergyLeft));
        Assert.Equal(-1, PlayedGame.Read<UserGameStats>("{}").HighestPitOfDespair);

        var settings = PlayedGame.Read<UserSettings>("""{"options": {"sfx": 0.1}}""");
        Assert.Equal((0.75f, 0.1f, true, SimSystem.AutoControlStates.SIMPLE), (settings.Options.musicVol, settings.Options.sfxVol, settings.limitFps, settings.ControlType));
    }

    /// <summary>
    /// The name ends at the first #, so "Ann#9#1" gives "Ann" and "#7" an empty name. Null stays
    /// null.
    /// </summary>
    [Theory]
    [InlineData(null, null)]
    [InlineData("", "")]
    [InlineData("Ann", "Ann")]
    [InlineData("Ann#9#1", "Ann")]
    [InlineData("#7", "")]
    public void A_name_is_shown_without_its_number(string? nickname, string? shown) => Assert.Equal(shown, User.GetDisplayName(nickname));

    [Fact]
    public void Signing_in_sends_the_account_without_the_token()
    {
        string sent = PlayedGame.Write(new User("secret"));

        // Neither the value nor the property name may appear in what is sent. The Google Play
        // proof is the opposite case and has to be sent.
        Assert.DoesNotContain("secret", sent);
        Assert.DoesNotContain("password", sent);
        Assert.Contains("\"country\":\"NO\"", sent);
        Assert.Contains("\"_gpToken\":\"proof\"", PlayedGame.Write(User.GooglePlayLogin("proof", "Ann")));
    }

    /// <summary>
    /// No ClientVersions at all admits everyone, while an empty one admits nobody. Otherwise one
    /// group that lists the version is enough, as "b" does in the last case.
    /// </summary>
    [Theory]
    [InlineData("{}", true)]
    [InlineData("""{"ClientVersions": {}}""", false)]
    [InlineData("""{"ClientVersions": {"a": {"Android": ["0.10.0"]}}}""", false)]
    [InlineData("""{"ClientVersions": {"a": {"Ios": ["1.0.0"]}, "b": {"Android": ["0.9", "1.0.0"]}}}""", true)]
    public void The_server_names_the_versions_that_may_play(string info, bool supported) =>
        Assert.Equal(supported, PlayedGame.Read<ServerVersionInfo>(info).SupportsVersion("1.0.0"));
}
