/*
 * Plays campaign and dungeon battles through the client's managers against the test server, and
 * checks what starts, results, revives and raids cost, pay and unlock. A battle runs in a fixed
 * order: StartLevel yields a config with a battle id, and Report sends the outcome for it. Win
 * joins both steps for a victory, while RefusedStart returns the error of a start that must fail.
 * Arrange puts the player into the state a test needs, and Stored reads the server's side, so that
 * client and server can be checked apart. Reward previews, the daily dungeon's rotation and
 * uploaded replays are covered as well.
 */
using System.Runtime.Serialization;
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Events;
using Brask.Sarvik;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Brask.Server;
using Brask.Tests.Month;
using Engine;
using static Brask.Simulation.SimSystem;

namespace Brask.Tests.Battles;

public sealed class CampaignTests() : MonthTest(PlayerPreset.AfterTutorial)
{
    private const string First = "campaign_normal_ch1_1";

    [Fact]
    public void First_win_and_each_star_pay_once()
    {
        // Both balances are read before the battle because the checks below are differences. The
        // -1 tells "listener never called" from "called while the hero still had 0 xp".
        var (energy, gems) = (Stat.PVE.EnergyLeft, Stat.PremiumCurrency);
        int xpWhenAnnounced = -1;
        GameEventsManager.Instance.RegisterListener(GameEventsConstants.ON_COMBAT_REWARDS_GIVEN, () => xpWhenAnnounced = Party[0].Xp);
        Campaigns.SetCurrentCampaign("campaign", "normal", "ch1");

        var first = Win(First, "COMPLETE_LEVEL");

        Assert.True(first.FirstTimeComplete);
        // The first win pays 160 + 300 + 200 = 660 coins. The second pays 160 + 300 = 460, so the
        // 200 belongs to the first completion and the 300 comes again with the new star.
        Assert.Equal((energy - 5, gems + 20, 160 + 300 + 200), (Stat.PVE.EnergyLeft, Stat.PremiumCurrency, Coins(first.Rewards)));
        // The rewards event is raised before the xp reaches the hero: the listener sees 0, and 24
        // is there afterwards. Listeners may rely on the old value to show the gain.
        Assert.Equal((0, 24), (xpWhenAnnounced, Party[0].Xp));
        Assert.Contains("campaign_normal_ch1_2", Campaigns.CurrentCampaign!.ActiveLevelMap.Keys);

        // COMPLETE_LEVEL is sent again beside a new star. If a star could pay twice, this result
        // would hold more than 460 coins.
        var second = Win(First, "COMPLETE_LEVEL", "USE_X_SKILLS");
        Assert.False(second.FirstTimeComplete);
        Assert.Equal(160 + 300, Coins(second.Rewards));
    }

    [Fact]
    public void A_loss_opens_nothing_and_a_chapters_end_opens_the_next_chapter_and_difficulty()
    {
        Arrange(player => new CampaignProgress(player).Open(Level("campaign_normal_ch1_5")));
        // The payload claims a star although the battle was lost, so the check below shows that
        // the result type outweighs the reported stars.
        Report(StartLevel(Level("campaign_normal_ch1_5")), ResultTypes.LOSS, payload => payload.Stars = new() { ["COMPLETE_LEVEL"] = true });
        Assert.False(Campaigns.GetUserCampaignLevel("campaign_normal_ch1_5")!.HasAStar() || Campaigns.IsChapterAvailable("ch2", "normal", "campaign"));

        Step("win", () => Win("campaign_normal_ch1_5"));

        // The last level of normal chapter 1 opens two things, normal chapter 2 and hard chapter
        // 1. Hard chapter 2 stays shut, since the hard chapters do not open together.
        Assert.True(Campaigns.IsChapterAvailable("ch2", "normal", "campaign") && Campaigns.HasUserUnlockedDifficulty("campaign", "hard", "ch1"));
        Assert.False(Campaigns.HasUserUnlockedDifficulty("campaign", "hard", "ch2"));
    }

    [Fact]
    public void A_start_is_refused_for_what_the_player_lacks()
    {
        Assert.Equal("ID_ERROR_LEVEL_NOT_OPEN", RefusedStart("campaign_normal_ch1_2"));
        Assert.Equal("ID_ERROR_LEVEL_TOO_LOW", RefusedStart("timedungeon_normal_oilcellar_1"));
        Assert.Equal("ID_ERROR_LEVEL_TOO_LOW", RefusedStart("towerdungeon_normal_stair1_1"));
        // From here the level itself is open and only the party is wrong: an unknown hero, the
        // same hero twice, and nobody at all.
        Assert.Equal("ID_ERROR_NOT_FOUND", RefusedStart(First, ["stranger"]));
        Assert.Equal("ID_PARTY_SETUP_IS_NOT_VALID", RefusedStart(First, [PartyIds[0], PartyIds[0]]));
        Assert.Equal("ID_PARTY_SETUP_IS_NOT_VALID", RefusedStart(First, []));
        // No energy is missing after the refusals, so a start has to be checked completely before
        // its cost is taken.
        Assert.Equal(0, Stored(player => player.Stat.PVE.Missing));

        // Paying all but 4 leaves one less than the 5 that a win on this level costs in the first
        // test, which makes energy the only reason for this refusal.
        Arrange(player => player.Pay(ItemKeys.PveEnergy, player.Balance(ItemKeys.PveEnergy) - 4));
        Assert.Equal("ID_ERROR_NOT_ENOUGH_KEYS_HEADER", RefusedStart(First));
    }

    [Fact]
    public void Only_the_battle_started_last_can_be_completed_and_only_once()
    {
        int keys = Stored(player => player.Balance(ItemKeys.PveEnergy));
        // The second start replaces the first. Together they take the level's cost once, as the
        // next check shows, so beginning again after an abandoned battle is not charged twice.
        var (abandoned, current) = (StartLevel(Level(First)), StartLevel(Level(First)));
        Assert.Equal(keys - Level(First).Cost, Stored(player => player.Balance(ItemKeys.PveEnergy)));

        Assert.Throws<ServiceException>(() => Report(abandoned, ResultTypes.WIN));
        // A result of NONE is refused without using up the battle, or the WIN on the next line
        // would fail too.
        Assert.Throws<ServiceException>(() => Report(current, ResultTypes.NONE));
        Report(current, ResultTypes.WIN);
        Assert.Throws<ServiceException>(() => Report(current, ResultTypes.WIN));
        Assert.NotEmpty(Errors);
    }

    [Fact]
    public void A_result_whose_answers_were_unreadable_can_be_sent_again()
    {
        var battle = StartLevel(Level(First));
        // Forge swaps the answer to the battle result for text that the client can't parse. The
        // server has produced its answer by then, so only the client is left not knowing the
        // outcome.
        Server.Faults.Forge = (path, answer) => path == "/battle/complete" ? "<html>" : answer;
        Assert.Throws<ServiceException>(() => Report(battle, ResultTypes.WIN));
        Assert.NotEmpty(Errors);

        Server.Faults.Forge = null;
        Pass(TimeSpan.FromMinutes(2));
        // A battle can be completed only once, yet sending the same result again has to bring the
        // rewards here. Otherwise a garbled answer would cost the player his win.
        Assert.NotEmpty(Report(battle, ResultTypes.WIN).Rewards);
    }

    [Fact]
    public void A_result_that_is_still_being_written_when_the_game_closes_waits_for_the_next_start()
    {
        var battle = StartLevel(Level(First));
        string? kept = null;
        // The reset hook looks for the unsent result while the game is closing. Reading it after
        // Dispose has returned could not show that it was kept in time.
        EngineHost.OnReset(() => kept = UnsentResult.Find());
        // The task is deliberately not awaited. LongResult holds up its own serialization for 500
        // ms, so Dispose below begins while the result is still being written.
        _ = Battles.CompleteBattleAsync<CompleteCampaignResponsePayload>(CombatModeTypes.CAMPAIGN, new LongResult { BattleId = battle.BattleId });

        Host.Dispose();
        Assert.Contains(battle.BattleId!, kept);
    }

    [Fact]
    public void A_long_party_is_cut_a_support_hero_joins_and_the_tutorial_brings_its_own_heroes()
    {
        // One hero more than the party holds is passed in. The config must contain exactly
        // PartyIds in the same order, so the surplus is cut from the end.
        var config = StartLevel(Level(First), [.. PartyIds, Heroes.UserMercenaries.Mercenaries![^1].ID], "bot_1");
        Assert.Equal(PartyIds, config.Player.Mercs.Select(hero => hero.ID));
        Assert.Equal("bodil_holy", config.Player.SupportMerc!.GID);
        Assert.Contains("bot_1", Heroes.SupportIdCoolDownInfo.Keys);

        // A single hero is sent, but the level names its own in OverrideMercs, and these replace
        // the party instead of filling it up.
        var tutorial = StartLevel(Level("campaign_normal_ch0_1"), [PartyIds[2]]);
        Assert.Equal(Level("campaign_normal_ch0_1").OverrideMercs, tutorial.Player.Mercs.Select(hero => hero.GID));
    }

    /// <summary>
    /// In the potion case one of two potions is left after the first revive, so the second is
    /// refused by the level's limit and not for want of a potion.
    /// </summary>
    [Theory]
    [InlineData("", 10, 2)]
    [InlineData("item_potion_small", 0, 1)]
    public void A_revive_costs_gems_or_a_potion_up_to_the_levels_limit(string potion, int price, int potionsLeft)
    {
        const string level = "campaign_hard_ch1_1";
        Arrange(player => new CampaignProgress(player).Open(Level(level)));
        int gems = Stat.PremiumCurrency;
        string battleId = StartLevel(Level(level)).BattleId!;

        Await(Battles.Revive(CombatModeTypes.CAMPAIGN, battleId, potion));
        Assert.Throws<ServiceException>(() => Await(Battles.Revive(CombatModeTypes.CAMPAIGN, battleId, potion)));

        Assert.NotEmpty(Errors);
        Assert.Equal((gems - price, potionsLeft), (Stat.PremiumCurrency, Items.GetQuantity("item_potion_small")));
    }

    [Fact]
    public void A_raid_needs_all_stars_and_pays_for_each_run_with_boosts()
    {
        Win(First, "COMPLETE_LEVEL");
        Assert.Throws<ServiceException>(() => RaidFirst(1));
        // Stars add up over several wins: COMPLETE_LEVEL from the first and two more from this
        // one. With the first star alone the raid above is refused.
        Win(First, "USE_X_SKILLS", "X_ALLY_REMAINING");
        Arrange(player => player.Grant("item_boost_coins"));
        // Zero, a negative count, one run more than the three that succeed below, and a count so
        // large that multiplying it could overflow. Each must be refused without using the
        // tickets.
        foreach (int times in (int[])[0, -1, 4, int.MaxValue])
            Assert.Throws<ServiceException>(() => RaidFirst(times));

        Step("raid", () =>
        {
            var rewards = RaidFirst(3);
            // Three runs at 160 + 60 coins make 660, and the boost raises them by half to 990. The
            // factor is written as * 3 / 2 from left to right because 3 / 2 alone would be 1 in
            // integer arithmetic.
            Assert.Equal(3 * (160 + 60) * 3 / 2, Coins(rewards));
            InventoryManager.UpdateClientWithDrops(rewards, "raid");
        });

        Assert.NotEmpty(Errors);
        Assert.Equal(0, Stat.RaidTickets);
    }

    [Fact]
    public void A_dungeon_can_be_played_once_a_day_and_keeps_its_stars()
    {
        const string cellar = "timedungeon_normal_oilcellar_1";
        Arrange(player => player.Stat.Level = 4);
        Win(cellar, "COMPLETE_LEVEL");
        Assert.True(Campaigns.GetUserCampaignLevel(cellar)!.HasBeenPlayed);
        Assert.Equal("ID_CAMPAIGN_ALREADY_COMPLETED_CALLOUT", RefusedStart(cellar));

        PassDays(1);

        // The record is fetched anew after the day has passed. The daily mark is cleared while the
        // star stays, so the two must not be reset together.
        var record = Campaigns.GetUserCampaignLevel(cellar)!;
        Assert.Equal((false, true), (record.HasBeenPlayed, record.HasAStar()));
    }

    [Fact]
    public void A_dungeon_that_was_begun_before_midnight_leaves_the_new_days_turn()
    {
        const string cellar = "timedungeon_normal_oilcellar_1";
        Arrange(player => player.Stat.Level = 4);
        var fight = StartLevel(Level(cellar));
        // A little over twelve hours carries the clock past midnight, so the fight ends on a later
        // day than it began.
        Pass(TimeSpan.FromHours(12.1));

        Report(fight, ResultTypes.WIN);
        // The result counts for the day of the start. If it counted for the day of the report, the
        // player would lose the new day's turn, which the next battle uses.
        Assert.False(Campaigns.GetUserCampaignLevel(cellar)!.HasBeenPlayed);

        Report(StartLevel(Level(cellar)), ResultTypes.WIN);
        Assert.True(Campaigns.GetUserCampaignLevel(cellar)!.HasBeenPlayed);
    }

    [Fact]
    public void A_failed_fetch_keeps_the_campaigns()
    {
        // The lambda states its return type because a body that only throws gives the compiler
        // nothing to infer it from.
        using var failing = Server.Routes.Replace("/campaign/getCampaigns", object (PlayerCall _) => throw Refusal.NotAllowed());

        Refused<List<Campaign>>(done => Campaigns.GetCampaigns("campaign", done));

        Assert.True(Campaigns.IsChapterAvailable("ch1", "normal", "campaign"));
    }

    [Fact]
    public void Reward_previews_stack_items_and_show_the_best_of_each_possible_drop()
    {
        var rewards = Campaigns.GetRewardsForLevel(Level(First), inclideFirstTimeRewards: true);

        // The checks rely on the order of the list: the two currencies first, each as one stacked
        // entry, then the items.
        Assert.Equal([("hc", 20), ("sc", 460)], rewards.Take(2).Select(reward => (reward!.GetID(), reward.GetQuantity())));
        Assert.Equal(["idol_xp_small:1", "idol_xp_medium:1"], rewards.Skip(2).Select(reward => reward!.GetID()));
        Assert.Equal(Enumerable.Repeat((2, 2), 8), Campaigns.GetTalismansForLevel(Level(First)).Select(talisman => (talisman.Evo, talisman.Rarity)));
    }

    [Fact]
    public void The_daily_dungeon_rolls_on_at_midnight_and_raises_its_badge()
    {
        var dungeons = Get<TimedDungeonsManager>();
        var today = Assert.Single(Call<List<TimedDungeon>>(dungeons.GetActiveDungeons));
        var tomorrow = Assert.Single(dungeons.GetUpcomingTimedDungeons());
        Assert.True(dungeons.IsDungeonActive(today.ShortID) && !dungeons.IsDungeonActive(tomorrow));

        Pass(TimeSpan.FromHours(12.1));

        // What was listed as upcoming before midnight must be the one dungeon listed now, so
        // preview and rotation have to follow the same schedule.
        Assert.Equal(tomorrow.ShortID, Assert.Single(dungeons.GetTimedDungeons()).ShortID);
        Assert.Equal(1, NotificationsManager.Instance.GetNotificationsCountForType(NotificationType.DAILY_DUNGEON));
    }

    [Fact]
    public void Uploaded_replays_are_listed_by_time()
    {
        var replays = Get<ReplayService>();
        var saved = Call<Replay>(done => replays.Save(new() { filename = "first", data = "{}" }, done));

        // The saved replay is found by its id in a range around the test's present, and the range
        // of small numbers below stays empty, so the bounds really filter.
        Assert.Equal(saved.ID, Assert.Single(Call<Replays>(done => replays.GetByTimeRange("2030-03-10", "2030-03-11", done)).ReplayList).ID);
        Assert.Empty(Call<Replays>(done => replays.GetByTimeRange("0", "1000", done)).ReplayList);
    }

    /// <summary>
    /// Sums all coin drops, since a reward list may hold several entries with the same key; without
    /// one the result is 0.
    /// </summary>
    private static int Coins(List<ProductDrop> drops) => drops.Where(drop => drop.Key == "sc").Sum(drop => drop.Quantity);

    /// <summary>
    /// Each named star is sent as achieved. Naming a star twice would throw in ToDictionary, and a
    /// refused result throws out of Report.
    /// </summary>
    private CompleteBattleResult Win(string levelId, params string[] stars) =>
        Report(StartLevel(Level(levelId)), ResultTypes.WIN, payload => payload.Stars = stars.ToDictionary(star => star, _ => true));

    private List<ProductDrop> RaidFirst(int times) =>
        Await(Battles.Raid(CombatModeTypes.CAMPAIGN, new() { Level = UICampaignHelper.PrepareForBattle(Level(First)), Iteration = times }))!.Rewards;

    /// <summary>
    /// The game mode is taken from the level in the payload, so campaign and dungeon ids can both
    /// be passed. Without a party the choice is left to LevelPayload.
    /// </summary>
    private string RefusedStart(string levelId, List<string>? party = null)
    {
        var payload = LevelPayload(Level(levelId), party);
        return Refused<StartBattleResponse<StartCampaignResponsePayload>>(done => Battles.StartBattle(payload.Level.GameMode, payload, done)).message;
    }

    private sealed class LongResult : CompleteBattlePayload
    {
        /// <summary>Writing it takes longer than closing the game.</summary>
        [OnSerializing]
        private void Wait(StreamingContext context) => Thread.Sleep(500);
    }
}
