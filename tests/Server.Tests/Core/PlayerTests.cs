/*
 * Checks what a player owns and how it changes: grants, payments, energy, experience, names,
 * settings and daily rewards. Tests either work on the Player inside the server through
 * WithPlayer, or send the client's requests and compare the answers; several do both, to see that
 * the two agree. Time is moved with Clock.Advance instead of waiting. Many expected numbers rest
 * on the game's tables and on what a new player starts with, so a change there shows up here.
 */
using Brask.Client;
using Brask.Client.Model;
using Brask.Client.Service;

namespace Brask.Server.Tests;

public class PlayerTests : ServerTest
{
    [Fact]
    public async Task Every_row_of_the_item_table_can_be_granted_and_what_is_kept_can_be_paid() => WithPlayer(await SignInAsync(), player =>
    {
        foreach (var item in player.Call.Tables.Items.Items)
        {
            int before = player.Balance(item.ID);
            var drop = Assert.Single(player.Grant(item.ID, 3));
            // These act at once, on energy, shield or modifiers, and aren't kept as a balance that
            // could be paid down to zero.
            if (drop.ConsumableType() is Consumables.Types.ENERGY_REFILL or Consumables.Types.ENERGY_ITEMS or Consumables.Types.CASTLE_SHIELD or Consumables.Types.MODIFIER)
                continue;
            // One more than the player holds after the grant of 3. The negative amount is refused
            // because paying it would add to the balance.
            Assert.Throws<Refusal>(() => player.Pay(item.ID, before + 4));
            Assert.Throws<Refusal>(() => player.Pay(item.ID, -1));
            player.Pay(item.ID, before + 3);
            Assert.Equal(0, player.Balance(item.ID));
        }
        // Recipes that were paid down to zero must not stay behind as entries.
        Assert.Empty(player.Inventory.Recipes);
        // Granted three at a time, durations add up: three shields of eight hours last 86,400
        // seconds, and three boosts of one hour 10,800.
        Assert.Equal(player.Call.NowSeconds + 3 * 8 * 3600, player.Castle.ShieldEnd);
        Assert.Equal(player.Call.NowSeconds + 3 * 3600, player.Stat.Modifiers["item_boost_coins"]);
    });

    [Fact]
    public async Task A_profile_agrees_with_the_player_his_history_and_the_rankings()
    {
        var client = await SignInAsync(preset: PlayerPreset.Veteran);
        int lamps = WithPlayer(client, player => player.Heroes.Count(hero => hero.GetGameData()!.IsIdol));
        // Idols are among the player's heroes but not in the profile's count. Without any of them
        // the subtraction below would prove nothing.
        Assert.NotEqual(0, lamps);

        var own = await GetStats(client.PlayerId);
        var attacks = (await client.RequestAsync("/siege/create-empty-siege")).Result<CreateEmptySiegeResponse>().AttackHsitory!;
        Assert.Equal((WithPlayer(client, player => player.Heroes.Count) - lamps, attacks.Count), (own.MercenaryCount, own.CastleSiegesCount));

        Clock.Advance(TimeSpan.FromDays(2));
        var ranking = (await client.RequestAsync("/pod/GetLeaderBoards")).Result<GetPODLeaderBoardResponse>().PODLeaderboardEntries!;
        // The keys are numbers as text. Sorting by length first puts "2" before "10", so the times
        // follow the order of the floors.
        var records = (await client.RequestAsync("/pod/GetPod")).Result<GetActivePODResponse>().ActivePodStat!.TimeScoreMap.OrderBy(record => record.Key.Length).ThenBy(record => record.Key).Select(record => record.Value.TimeSpent).ToList();
        int floorCount = WithPlayer(client, player => player.Call.Tables.ChapterLevels.Items.Count(level => level.GameMode == "towerdungeon"));
        foreach (var entry in ranking.Where(entry => entry.ID != client.PlayerId))
        {
            var madeUp = await GetStats(entry.ID);
            Assert.InRange(entry.Score, 1, madeUp.HighestPitOfDespair);
            // Nobody can be faster than the records: a score of 3 needs at least the sum of the
            // first three times.
            Assert.InRange(entry.Timestamp, records.Take(entry.Score).Sum(), 600);
            // The dungeon counts as completed exactly when the highest floor reached is the last
            // one in the table.
            Assert.Equal(madeUp.HighestPitOfDespair == floorCount, madeUp.PitOfDespairCompleteCount > 0);
            Assert.True(madeUp is { CampaignBattlesCount: > 0, CastleSiegesCount: > 0, ColiseumWinStreak: > 0 });
        }

        async Task<UserGameStats> GetStats(string userId) =>
            (await client.RequestAsync("/user/UserProfile", new { userId, gameStats = true })).Result<UserProfileResponse>().UserInfo!.UserGameStats!;
    }

    [Fact]
    public async Task Earned_gems_are_spent_before_bought_ones() => WithPlayer(await SignInAsync(), player =>
    {
        (player.Stat.PremiumCurrency, player.Stat.IAPCurrency) = (10, 50);
        // The 10 earned gems go first and the remaining 15 come out of the 50 bought ones, which
        // leaves 35.
        player.Pay(Consumables.Types.HARD_CURRENCY, 25);
        Assert.Equal((0, 35), (player.Stat.PremiumCurrency, player.Stat.IAPCurrency));
    });

    [Fact]
    public async Task Granted_heroes_and_talismans_come_with_their_drops_and_are_counted()
    {
        var client = await SignInAsync();
        var before = WithPlayer(client, player => player.Stat);

        var heroes = WithPlayer(client, player => player.Grant("fenn_wind:3", 2));
        // The numbers after the key are evolution and rarity, so ":2:3" has to give Evo 2 and
        // Rarity 3. The three secondary stats must all differ.
        var talisman = WithPlayer(client, player => player.Grant("stone_heart_1:2:3")).Single().Payload!.Talisman!;

        Assert.All(heroes, drop => Assert.Equal("evo_3", WithPlayer(client, player => player.GetHero(drop.Payload!.Mercenary!.ID)).EvoId));
        Assert.Equal((2, 3, 3), (talisman.Evo, talisman.Rarity, talisman.SecondaryStats.DistinctBy(stat => stat.StatId).Count()));
        var after = WithPlayer(client, player => player.Stat);
        Assert.Equal((before.MercInfo!.Count + 2, before.TalismanInfo!.Count + 1), (after.MercInfo!.Count, after.TalismanInfo!.Count));
    }

    [Fact]
    public async Task A_list_of_all_heroes_holds_what_the_same_request_has_changed() => WithPlayer(await SignInAsync(), player =>
    {
        player.Heroes[0].Xp++;
        player.Heroes.Remove(player.Heroes[1]);
        player.AddHero("fenn_wind");

        string list = player.Heroes.ToJson().ToString();

        // The list's own way of writing itself must give the same text as plain serialization,
        // even after a hero was changed, one removed and one added within the same call.
        Assert.Equal(ServerJson.Write(player.Heroes), list);
    });

    [Fact]
    public async Task Energy_returns_point_by_point_and_extra_points_are_spent_first()
    {
        var client = await SignInAsync();
        // A new player has 60 points, and one returns every five minutes.
        Assert.Equal(50, After(player => player.Pay(ItemKeys.PveEnergy, 10)));
        Clock.Advance(TimeSpan.FromMinutes(9));
        // Nine minutes bring one point, which is paid at once. The other four minutes must not be
        // lost by paying: with one more minute the next point is there, and the snack's 20 make
        // 71.
        Assert.Equal(50, After(player => player.Pay(ItemKeys.PveEnergy, 1)));
        Clock.Advance(TimeSpan.FromMinutes(1));
        Assert.Equal(71, After(player => player.Grant("item_snack")));
        Clock.Advance(TimeSpan.FromDays(1));
        // Of the 71 points 11 are above the limit of 60, and a day adds nothing to them. Paying 15
        // takes those 11 and then 4 of the 60, which leaves 56.
        Assert.Equal(56, After(player => player.Pay(ItemKeys.PveEnergy, 15)));
        Clock.Advance(TimeSpan.FromMinutes(5));
        // One point has returned in five minutes, so exactly 57 can be paid.
        Assert.Equal(0, After(player => player.Pay(ItemKeys.PveEnergy, 57)));
        Assert.Equal(60, After(player => player.Grant(ItemKeys.PveEnergyRefill)));

        int After(Action<Player> change)
        {
            WithPlayer(client, change);
            return WithPlayer(client, player => player.Balance(ItemKeys.PveEnergy));
        }
    }

    [Fact]
    public async Task Experience_raises_several_levels_with_their_rewards_and_stops_at_the_highest() => WithPlayer(await SignInAsync(), player =>
    {
        int coins = player.Balance(ItemKeys.Soft);
        player.Pay(ItemKeys.PveEnergy, 30);
        // 24 points complete the first level and 42 the second, which leaves 5 on the third. The
        // coins of both levels are added up, and the energy that was paid before is filled again.
        player.AddXp(24 + 42 + 5);
        Assert.Equal((3, 5, coins + 180 + 220, 61), (player.Stat.Level, player.Stat.XP, player.Balance(ItemKeys.Soft), player.Stat.PVE.EnergyLeft));

        // Added to the 5 points already there, this would overflow an int, so the sum must not be
        // formed carelessly.
        player.AddXp(int.MaxValue);
        Assert.Equal(player.Call.Tables.PlayerExperience.GetMaxLevel(), player.Stat.Level);

        var hero = player.Heroes[0];
        player.AddHeroXp(hero, 26 + 35 + 1);
        Assert.Equal((3, 1), (hero.Level, hero.Xp));
        player.AddHeroXp(hero, 100_000);
        // At the highest level, experience that is left over is dropped and not kept.
        Assert.Equal((10, 0), (hero.Level, hero.Xp));
    });

    [Fact]
    public async Task Equal_nicknames_get_different_codes_and_made_up_players_are_found_like_real_ones()
    {
        var (first, second) = (await SignInAsync("first"), await SignInAsync("second"));

        var renamed = (await first.RequestAsync("/user/set-nickname", new { nickname = " Torvin " })).Result<User>();
        var found = (await second.RequestAsync("/user/search", new { nickname = "torv", already_in_guild = true })).Result<SearchUserResponse>();

        // The spaces around the name are cut off. A made-up player already has the name with the
        // code 0001, so the new one gets 0002, and a search for "torv" finds both, whatever the
        // case.
        Assert.Equal("Torvin#0002", renamed.Nickname);
        Assert.Equal(["Torvin#0001", "Torvin#0002"], found.Users.Select(user => user.Nickname));
        Assert.Equal(3, Server.Run(call => call.GetMadeUpPlayer("Torvin").CreateProfile()).PartyInfo.Count);
    }

    [Fact]
    public async Task Settings_and_tutorial_progress_are_kept()
    {
        var client = await SignInAsync();

        await client.RequestAsync("/settings/options", new { options = new { music = 0.25 } });
        await client.RequestAsync("/settings/save-control-type", new { control = "MANUAL" });
        await client.RequestAsync("/fte/checkpoint", new { fte_id = "fte_start" });
        // A step that is already known is not stored twice, and "none" is not stored at all.
        await client.RequestAsync("/fte/batchUpdateFte", new { fte_list = (string[])["fte_start", "fte_hub_01", "none"] });

        var settings = (await client.RequestAsync("/settings")).Result<UserSettings>();
        Assert.Equal((0.25f, "MANUAL"), (settings.Options.musicVol, settings.ControlType.ToString()));
        Assert.Equal(["fte_start", "fte_hub_01"], settings.FTE);
    }

    [Fact]
    public async Task Lessons_that_the_tutorial_got_later_are_not_for_experienced_players()
    {
        // The same player signs in again below without the preset, and the list has then been
        // filled up to "fte_hub_05". A new player's list stays empty, so that the tutorial runs
        // for him.
        WithPlayer(await SignInAsync(preset: PlayerPreset.Veteran), player => player.Settings.FTE = ["fte_start"]);
        WithPlayer(await SignInAsync(), player => Assert.Equal("fte_hub_05", player.Settings.FTE![^1]));
        WithPlayer(await SignInAsync("newcomer"), player => Assert.Empty(player.Settings.FTE!));
    }

    [Fact]
    public async Task Who_begins_on_the_last_day_of_a_month_keeps_his_calendar()
    {
        var now = Clock.GetUtcNow();
        // Moves to the last day of the current month: from the 10th of a month with 31 days it
        // goes 21 days on. The next day is then in a new month.
        Clock.Advance(TimeSpan.FromDays(DateTime.DaysInMonth(now.Year, now.Month) - now.Day));
        var client = await SignInAsync();
        await client.RequestAsync("/user/checkDailyRewards");
        Clock.Advance(TimeSpan.FromDays(1));
        Assert.Equal("default_calendar", (await client.RequestAsync("/user/heartbeat")).Part<User>("user").CurrentDailyRewardCalendar);
    }

    [Fact]
    public async Task A_daily_reward_comes_once_a_day_and_a_new_month_starts_the_calendar_anew()
    {
        var client = await SignInAsync();
        for (int day = 0; day < 3; day++)
        {
            // The reward for total logins needs three days: it is refused on days 0 and 1 and
            // given on day 2, even before that day's daily reward is claimed. Once given, it is
            // refused again.
            Assert.Equal(day == 2, (await client.RequestAsync("/user/claimTotalLoginRewards")).Error == null);
            Assert.NotEmpty(await Claim());
            Assert.Empty(await Claim());
            Clock.Advance(TimeSpan.FromDays(1));
        }
        Assert.NotNull((await client.RequestAsync("/user/claimTotalLoginRewards")).Error);

        Clock.Advance(TimeSpan.FromDays(30));
        var user = (await client.RequestAsync("/user/heartbeat")).Part<User>("user");
        // The new month sets the monthly count to 0, while the total goes on from 3 to 4 and the
        // claimed logins stay at 3.
        Assert.Equal((0, 4, 3, "default_calendar"), (user.MonthlyLogins, user.TotalLogins, user.TotalLoginsClaimed, user.CurrentDailyRewardCalendar));
        Clock.Advance(TimeSpan.FromDays(30));
        Assert.Equal("quiet_calendar", (await client.RequestAsync("/user/heartbeat")).Part<User>("user").CurrentDailyRewardCalendar);

        async Task<List<ProductDrop>> Claim() => (await client.RequestAsync("/user/checkDailyRewards")).Result<CheckLoginRewardResponse>().Drops!;
    }
}
