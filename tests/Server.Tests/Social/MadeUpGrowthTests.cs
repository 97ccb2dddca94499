/*
 * Checks how made-up players develop as the clock moves. LookAroundAsync takes a snapshot of them
 * after a real player's request, and the tests compare snapshots across weeks and restarts. Their
 * growth must depend on the time alone, not on how often somebody looked.
 */
namespace Brask.Server.Tests;

public sealed class MadeUpGrowthTests : ServerTest
{
    private const int Weeks = 20;

    [Fact]
    public async Task Made_up_players_never_shrink_and_are_the_same_for_a_daily_guest_as_after_a_long_absence()
    {
        var first = await LookAroundAsync();
        var before = first;
        for (int week = 0; week < Weeks; week++)
        {
            Clock.Advance(TimeSpan.FromDays(7));
            var now = await LookAroundAsync();
            // Zip pairs the snapshots by position, so the players must come in the same order each
            // time.
            Assert.All(before.Zip(now), pair => Assert.True(pair.Second.Level >= pair.First.Level && pair.Second.Might >= pair.First.Might && pair.Second.Castle >= pair.First.Castle, $"{pair}"));
            before = now;
        }
        // The weekly check allows standstill; over all 20 weeks the might must really have risen.
        Assert.All(first.Zip(before), pair => Assert.True(pair.Second.Might > pair.First.Might, $"{pair}"));

        // Goes back 140 days with a new server, then forward in one leap without the weekly
        // visits. Both ends must match in full, heroes included.
        StopServer();
        Clock.Advance(TimeSpan.FromDays(-7 * Weeks));
        Assert.Equal(first, await LookAroundAsync());
        Clock.Advance(TimeSpan.FromDays(7 * Weeks));
        Assert.Equal(before, await LookAroundAsync());
    }

    [Fact]
    public async Task A_saved_game_gets_the_parties_that_made_up_players_have_now()
    {
        Options = Options with { DataFolder = TempFolder };
        var now = await FindKindsAsync();
        Server.Run(call =>
        {
            // Stores a party unlike the present one, and the check below proves that it is in use
            // before the restart replaces it.
            var player = call.GetMadeUpPlayer("The Landlord");
            call.Store.Put(player.Id, player.MadeUp! with { Party = ["ulmar_awk_evil:58:6:5", "tove_awk_evil:58:6:5", "ama_awk_holy:57:6:5"] });
        });
        Assert.NotEqual(now, await FindKindsAsync());

        StopServer();
        Assert.Equal(now, await FindKindsAsync());

        async Task<List<string>> FindKindsAsync()
        {
            Clock.Advance(TimeSpan.FromDays(1));
            await LookAroundAsync();
            return Server.Run(call => call.GetMadeUpPlayer("The Landlord").Heroes.Select(hero => hero.GID).ToList());
        }
    }

    /// <summary>As a real player's request finds them.</summary>
    private async Task<List<(string Name, int Level, int Might, int Castle, string Heroes)>> LookAroundAsync()
    {
        await (await SignInAsync()).RequestAsync("/castle/get");
        return Server.Run(call => call.MadeUpPlayers().ConvertAll(player =>
        {
            Assert.Equal(new MadeUpGrowth(player, call.NowSeconds).Level, player.Stat.Level);
            string heroes = string.Join(' ', player.Heroes.Select(hero => $"{hero.GID}:{hero.Level}:{hero.EvoId}:{hero.Rarity}"));
            return (player.MadeUp!.Name, player.Stat.Level, player.GetMainPartyMight(), player.Castle.averageMight, heroes);
        }));
    }
}
