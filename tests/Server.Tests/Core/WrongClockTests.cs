/*
 * Plays with a clock that is wrong and later put right, and checks that stored times neither lock
 * a player out nor give him anything for free. Most tests keep the data in a folder, stop the
 * server, move the clock and let the next use of Server start it again on the same data. The last
 * one moves the clock under a running server that has no such folder.
 */
using Brask.Client;
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Sarvik.Managers;

namespace Brask.Server.Tests;

public class WrongClockTests : ServerTest
{
    /// <summary>The clock was ahead while the player played, and was right again at the next start.</summary>
    [Theory]
    [InlineData(0.5 / 24)]
    [InlineData(40)]
    public async Task What_was_stored_while_the_clock_was_ahead_blocks_nobody(double daysAhead)
    {
        // The values are half an hour and forty days. Half an hour is enough to cross midnight:
        // 23:45 becomes 0:15 of the next day, and 23:45 again once the clock is right.
        var ahead = TimeSpan.FromDays(daysAhead);
        Options = Options with { DataFolder = TempFolder };
        var client = await SignInAsync(preset: PlayerPreset.Veteran);
        // A quarter of an hour before midnight, when the next streak begins.
        Clock.Advance(TimeSpan.FromDays(10.5) - TimeSpan.FromMinutes(15));
        StopServer();
        // The clock moves while no server runs; the sign-in below starts one that takes the wrong
        // time for the right one.
        Clock.Advance(ahead);
        client = await SignInAsync();
        await client.RequestAsync("/user-daily-challenges");
        await client.RequestAsync("/ads/video-ended", new { placement = RewardedVideoPlacement.PlayerEnergy });
        // Leaves as many traces with future times as possible: spent energy, a gift, a hero, a
        // borrowed support and a resting hero. The result is the id of the hero if he could be
        // sent to rest, otherwise an empty text.
        string resting = WithPlayer(client, player =>
        {
            player.Pay(ItemKeys.PveEnergy, player.Stat.PVE.EnergyLeft);
            player.Pay(ItemKeys.PvpEnergy, player.Stat.PVP.EnergyLeft);
            player.SendGift("ID_A", "ID_B", "ID_C", []);
            player.AddHero(player.Heroes[0].GID);
            player.BorrowSupport(SupportHeroes.ListIds(player)[0]);
            return new TowerRests(player).SendToRest(player.Heroes[0]) is { } ? player.Heroes[0].ID : "";
        });
        await client.RequestAsync("/products/rotating-store/get");
        StopServer();

        Clock.Advance(-ahead);
        client = await SignInAsync();

        var challenges = (await client.RequestAsync("/user-daily-challenges")).Result<GetDailyChallengesResponse>();
        Assert.All(challenges.userDailyChallengeEvent!.Events.Values, info => Assert.InRange(info.GetDay(Clock.GetUtcNow().UtcDateTime), 1, info.Days.Count));
        // Putting the clock back must not refill the energy that was spent in the meantime.
        WithPlayer(client, player => Assert.Equal((0, 0), (player.Stat.PVE.EnergyLeft, player.Stat.PVP.EnergyLeft)));
        WithPlayer(client, player =>
        {
            Assert.Equal(3, player.User.MonthlyLogins);
            // Times that were stored ahead must have been brought back to the present at the
            // latest.
            Assert.All(player.Gifts, letter => Assert.True(letter.TimeStamp <= player.Call.NowSeconds));
            Assert.All(player.Heroes, hero => Assert.True(hero.Created <= player.Call.Now));
        });
        WithPlayer(client, player => player.Grant(ItemKeys.PvpEnergyRefill));
        WithPlayer(client, player => Assert.Equal(0, player.Stat.PVP.Missing));

        // One day by the right clock must be enough to end the waiting times, even those that were
        // stored forty days ahead.
        Clock.Advance(TimeSpan.FromDays(1));
        Assert.Null((await client.RequestAsync("/ads/video-ended", new { placement = RewardedVideoPlacement.PlayerEnergy })).Error);
        Assert.InRange((await client.RequestAsync("/products/rotating-store/get")).Result<RotatingStore>().ExpiresAt, 0, Clock.GetUtcNow().AddDays(1).ToUnixTimeSeconds());
        WithPlayer(client, player =>
        {
            Assert.Equal(0, player.Stat.PVE.Missing);
            Assert.Empty(SupportHeroes.RunningCooldowns(player));
            Assert.False(new TowerRests(player).IsResting(resting));
            Assert.True(SeasonCalendar.Latest(player.Call, SeasonCalendar.Siege)[0].Start <= player.Call.NowSeconds);
        });
    }

    [Fact]
    public async Task A_server_that_was_founded_by_a_clock_ahead_has_seasons_at_once()
    {
        Options = Options with { DataFolder = TempFolder };
        await SignInAsync();
        StopServer();

        // The seasons stored at the founding now lie up to forty days ahead, and one must be
        // running all the same.
        Clock.Advance(TimeSpan.FromDays(-40));

        Assert.NotEmpty(Server.Run(call => SeasonCalendar.Running(call, SeasonCalendar.Siege)));
    }

    [Fact]
    public async Task A_computer_that_has_lost_the_date_goes_on_from_the_last_change()
    {
        Options = Options with { DataFolder = TempFolder };
        await SignInAsync();
        var last = Server.Run(call => call.Now);
        StopServer();

        // About 55 years back, far before the data was stored. The server then takes the last
        // stored time as its present and counts on from there.
        Clock.Advance(TimeSpan.FromDays(-20_000));
        Assert.Equal(last, Server.Run(call => call.Now));
        Clock.Advance(TimeSpan.FromHours(1));
        Assert.Equal(last.AddHours(1), Server.Run(call => call.Now));
    }

    [Fact]
    public async Task A_clock_that_is_put_back_during_the_game_stops_no_time()
    {
        var client = await SignInAsync();
        WithPlayer(client, player => player.Pay(ItemKeys.PveEnergy, 1));

        Clock.Advance(TimeSpan.FromHours(-1));
        WithPlayer(client, player => Assert.Equal(1, player.Stat.PVE.Missing));
        // The clock is still half an hour behind the moment of payment, yet the point has
        // returned. The waiting therefore counts from the setback and not from the old, later
        // time.
        Clock.Advance(TimeSpan.FromMinutes(30));

        WithPlayer(client, player => Assert.Equal(0, player.Stat.PVE.Missing));
    }
}
