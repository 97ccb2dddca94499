/*
 * Plays the tower through the client's manager, usually as a round of starting a floor, reporting
 * its result and fetching the run again with GetActivePOD. The prepared player stands on floor 4,
 * with a wounded third hero and a checkpoint at floor 3, and many expected numbers follow from
 * that. Moving the time by 25 hours ends a run, and five days end a season. Some tests read or
 * change the stored player directly, to see or set the server's side apart from what the client
 * holds.
 */
using Brask.Client;
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Client.SocketPush;
using Brask.Events;
using Brask.Pellam.Services;
using Brask.Sarvik;
using Brask.Sarvik.Managers;
using Brask.Server;
using Brask.Tests.Month;
using static Brask.Simulation.SimSystem;

namespace Brask.Tests.Battles;

public sealed class TowerTests() : MonthTest(PlayerPreset.Veteran)
{
    [Fact]
    public void Wounds_carry_over_and_the_fallen_rest_until_their_time_is_up_or_paid()
    {
        var (run, keys) = (Tower.UserPitOfDespair, Items.GetQuantity("pod_keys"));
        var battle = StartLevel(Tower.GetCurrentLevel()!);
        // The third hero brings a wound along from before this fight, and it enters the battle as
        // a modifier.
        Assert.NotEmpty(battle.Player.Mercs[2].Mods!);
        // The first hero's 250 lies above full health and is cut to 100. The third is left out of
        // the report, which counts as fallen.
        Report(battle, ResultTypes.WIN, payload => payload.MercHealth = new() { [PartyIds[0]] = 250, [PartyIds[1]] = 30 });
        Call(Tower.GetActivePOD);

        // A fetch updates the held run in place, so a reference taken earlier stays current.
        Assert.Same(run, Tower.UserPitOfDespair);
        Assert.Equal((5, keys - 1), (Tower.GetCurrentLevel()!.Level, Items.GetQuantity("pod_keys")));
        Assert.Equal([100, 30], PartyIds.Take(2).Select(id => Tower.GetMercenaryStatus(id)!.Hp));
        Assert.False(Tower.IsPartyValid(out string message));
        var payload = LevelPayload(Tower.GetCurrentLevel()!);
        var refusal = Refused<StartBattleResponse<StartCampaignResponsePayload>>(done => Battles.StartBattle(CombatModeTypes.TOWERDUNGEON, payload, done));
        // The client's own check and the server's refusal have to give the same message.
        Assert.Equal(message, refusal.message);

        int gems = Stat.PremiumCurrency;
        // The first hero is unhurt and has nothing to rest from. The second is hurt but not
        // resting, so there is no rest to buy off.
        Refused(done => Tower.ForceRest(PartyIds[0], done));
        Refused(done => Tower.PurchaseRest(PartyIds[1], done));
        Call(done => Tower.ForceRest(PartyIds[1], done));
        Call(done => Tower.PurchaseRest(PartyIds[2], done));
        // The second hero now rests by choice, while the third was bought free for 30 gems.
        Assert.Equal([true, false, true], PartyIds.Select(Tower.MercenaryCanFight));
        Assert.Equal(gems - 30, Stat.PremiumCurrency);
        // Health returns when the rest is over, not when it begins: still 30 here, and 100 six
        // hours later.
        Assert.Equal(30, Tower.GetMercenaryStatus(PartyIds[1])!.Hp);

        Pass(TimeSpan.FromHours(6));
        Assert.True(Tower.IsPartyValid(out _));
        Assert.Equal(100, Tower.GetMercenaryStatus(PartyIds[1])!.Hp);
    }

    [Fact]
    public void A_floor_in_which_the_game_was_closed_costs_neither_a_key_nor_the_borrowed_hero()
    {
        int keys = Items.GetQuantity("pod_keys");
        StartLevel(Tower.GetCurrentLevel()!, supportId: "bot_1");
        // Starts again with no result for the first try. The hero of bot_1 has to be free to
        // borrow once more, and the two starts together may cost a single key.
        StartLevel(Tower.GetCurrentLevel()!, supportId: "bot_1");
        Assert.Equal(keys - 1, Stored(player => player.Balance("pod_keys")));
    }

    [Fact]
    public void The_party_that_the_player_has_chosen_since_his_last_fight_stays()
    {
        Report(StartLevel(Tower.GetCurrentLevel()!), ResultTypes.WIN);
        Call(Tower.GetActivePOD);
        string newcomer = Heroes.UserMercenaries.Mercenaries!.Last().ID;
        // Changes the party only after the fight, so a fetch that put back the party of that fight
        // would undo it.
        Tower.SwapMercenary(1, newcomer);

        Call(Tower.GetActivePOD);

        Assert.Equal(newcomer, Tower.GetCurrentParty(includeEmpty: true)[1]?.ID);
    }

    [Fact]
    public void A_run_whose_time_is_up_falls_back_to_the_checkpoint_and_floors_pay_their_first_win_once()
    {
        Pass(TimeSpan.FromHours(25));
        Call(Tower.GetActivePOD);
        // The player stood on floor 4, but the ended run goes back to the checkpoint. A start on 4
        // is therefore refused below.
        Assert.Equal(3, FindNextFloor()!.Level);
        var skipping = LevelPayload(Level("towerdungeon_normal_stair1_4"));
        var refusal = Refused<StartBattleResponse<StartCampaignResponsePayload>>(done => Battles.StartBattle(CombatModeTypes.TOWERDUNGEON, skipping, done));
        Assert.Equal("ID_ERROR_CLIMB_ENDED", refusal.message);

        // Floor 3 was won before, so this win brings no hc.
        Assert.DoesNotContain(Report(StartLevel(FindNextFloor()!), ResultTypes.WIN).Rewards, drop => drop.Key == "hc");
    }

    [Fact]
    public void Whoever_was_at_the_top_goes_on_when_an_update_brings_more_floors()
    {
        WinFloor(4);
        // Makes the stored run look like that of a player who won floor 4 when it was the highest.
        // Floor 5 is gone from the map, and the fetch at the start of WinFloor has to bring it
        // back.
        Stored(player =>
        {
            var run = player.State<UserPitOfDespair>();
            run.HighestLevel = "towerdungeon_normal_stair1_4";
            return run.ActiveLevelMap.Remove("towerdungeon_normal_stair1_5");
        });

        WinFloor(5);
        WinFloor(6);

        void WinFloor(int number)
        {
            Call(Tower.GetActivePOD);
            Assert.Equal(number, Tower.GetCurrentLevel()!.Level);
            // Leaves the whole party at full health, so that nobody has to rest before the next
            // floor.
            Report(StartLevel(Tower.GetCurrentLevel()!), ResultTypes.WIN, payload => payload.MercHealth = PartyIds.ToDictionary(id => id, _ => 100));
        }
    }

    [Fact]
    public void A_run_begins_with_its_first_fight_and_a_badge_calls_until_then()
    {
        Pass(TimeSpan.FromHours(25));
        Call(Tower.GetActivePOD);
        // These hours lie between two runs and must not count for the new one, whose start time is
        // compared with that of the fight below.
        Pass(TimeSpan.FromHours(5));
        Call(Tower.GetActivePOD);
        Assert.Equal((false, 1), (Tower.IsUserPitOpen(), NotificationsManager.Instance.GetNotificationsCountForType(NotificationType.PIT_OF_DESPAIR)));

        StartLevel(FindNextFloor()!);
        Call(Tower.GetActivePOD);
        Assert.Equal((true, 0), (Tower.IsUserPitOpen(), NotificationsManager.Instance.GetNotificationsCountForType(NotificationType.PIT_OF_DESPAIR)));
        Assert.Equal(Get<ITimeProvider>().GetUTCTime(), Tower.UserPitOfDespair!.StartTime, 5d);
    }

    [Fact]
    public void Giving_up_falls_back_to_the_checkpoint_and_a_new_run_heals_everybody()
    {
        Call(done => Get<PODService>().LockPOD((error, _, _) => done(error)));
        Call(Tower.GetActivePOD);
        // Giving up costs floors but heals nobody: the third hero still has 41.
        Assert.Equal((3, 41), (FindNextFloor()!.Level, Tower.GetMercenaryStatus(PartyIds[2])!.Hp));

        Call(done => Get<PODService>().UnlockPOD((error, _, _) => done(error)));
        Call(Tower.GetActivePOD);
        // A hero without a status is unhurt, so null is the healed state here.
        Assert.Null(Tower.GetMercenaryStatus(PartyIds[2]));
    }

    [Fact]
    public void The_season_ranks_by_floor_and_time_pays_and_rolls_on()
    {
        Fight(StartLevel(Tower.GetCurrentLevel()!));
        Call(Tower.GetLeaderboards);
        var (entries, own) = (Tower.PODLeaderboardEntries!, Tower.UserPODLeaderboardEntry!);
        // Higher scores come first, and among equal scores the smaller timestamp.
        Assert.Equal(entries.OrderByDescending(entry => entry.Score).ThenBy(entry => entry.Timestamp), entries);
        // The score is the number of the floor that was won. Ranks start at 1, hence the index
        // less one.
        Assert.Equal((4, PlayerId), (own.Score, entries[own.Rank - 1].ID));
        Assert.InRange(own.Timestamp, 124, 300);
        string season = Tower.CurrentPitOfDespair!.ShortID;

        Pass(TimeSpan.FromDays(5));

        Assert.NotEqual(season, Tower.CurrentPitOfDespair!.ShortID);
        // The checkpoint at floor 3 does not carry over into a new season.
        Assert.Equal(1, FindNextFloor()!.Level);
        // The season was read before the time passed, so it names the one that ended, and Single
        // rules out a second payment for it.
        var gift = Assert.Single(Stored(player => player.Gifts), gift => gift.Payload?.Season == season);
        Assert.Equal([("pod_keys", 3), ("sc", 2000)], gift.Items.Select(item => (item.Key, item.Quantity)));
        Assert.StartsWith("The Long Stair is closed", gift.Message);
    }

    [Fact]
    public void A_floor_that_is_won_only_after_the_seasons_end_brings_its_first_reward_but_no_progress()
    {
        var battle = StartLevel(Tower.GetCurrentLevel()!);
        // The battle now outlives its season: it was started in the old one and is reported in the
        // new one.
        Pass(TimeSpan.FromDays(5));

        Assert.Contains(Report(battle, ResultTypes.WIN).Rewards, drop => drop.Key == "hc");

        Call(Tower.GetActivePOD);
        Assert.Equal(1, FindNextFloor()!.Level);
    }

    [Fact]
    public void Help_shortens_only_the_rest_of_the_players_own_hero_and_a_replaced_manager_hears_nothing()
    {
        // Keeps hold of the manager that the sign-in replaces.
        var replaced = Tower;
        SignIn();
        var (heroId, status) = Tower.UserPitOfDespair!.MercStats.Single(entry => !entry.Value.IsRestUntilDefault());
        var (end, updates) = (status.RestUntil, Heard(GameEventsConstants.ON_GUILD_HELP_TIME_UPDATED));

        // The foreign id goes first and must cause no update, so only one is heard for the two
        // messages.
        foreach (string id in (string[])["someone else's", heroId])
            GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_GUILD_HELP_POD_RECIEVED, new AskPodHelpPayload { MercInstanceId = id });

        Assert.Equal([heroId], updates);
        // One help takes 20 minutes off the rest. The replaced manager still shows the old end, so
        // it did not react to the message.
        Assert.Equal((end.AddMinutes(-20), end), (status.RestUntil, replaced.GetMercenaryStatus(heroId)!.RestUntil));
    }

    [Fact]
    public void A_party_edit_pads_with_empty_slots_and_outlasts_a_fetch()
    {
        // The party fills slots 0 to 2, so a hero put into slot 5 makes 3 and 4 empty ids. The
        // same hero now stands in two slots, which gives four filled ones out of six.
        Tower.SwapMercenary(5, PartyIds[0]);
        Call(Tower.GetActivePOD);

        Assert.Equal([.. PartyIds, "", "", PartyIds[0]], Tower.UserPitOfDespair!.CurrentParty);
        Assert.Equal((6, 4), (Tower.GetCurrentParty(includeEmpty: true).Count, Tower.GetCurrentParty(includeEmpty: false).Count));
    }

    [Fact]
    public void Videos_end_rests_in_the_tower_in_the_coliseum_and_of_attack_talents()
    {
        string heroId = Coliseums.UserColiseum.MercStats.Keys.Single();
        // Spends a charge on the server's side only; the request after it lets the client know.
        Stored(player => new AttackTalents(player).TrySpend("attack_soup"));
        Call<Siege>(Sieges.CreateEmptySiege);

        Watch(RewardedVideoPlacement.PodMercRefresh, heroId);
        Watch(RewardedVideoPlacement.ColiseumMercRefresh, heroId);
        Watch(RewardedVideoPlacement.SiegeTalentRefresh, "attack_soup");

        Assert.True(Tower.MercenaryCanFight(heroId) && Coliseums.GetMercenaryStatus(heroId)!.Energy == 3 && Sieges.Siege!.TalentStats.Count == 0);
        // The stored player is checked apart from the client, since a push could change one and
        // not the other.
        Assert.False(Stored(player => new TowerRests(player).IsResting(heroId) || new ColiseumRests(player).IsResting(heroId)));
        Assert.Empty(Stored(player => new AttackTalents(player).Stats));
    }

    /// <summary>
    /// Primes the reward, reports the end of the video and processes the push message from the
    /// answer by hand. The report names only the placement, so the hero or talent has to be known
    /// from the priming, which is why that must be complete first.
    /// </summary>
    private void Watch(RewardedVideoPlacement placement, string rewardId)
    {
        var priming = RewardedAdsManager.Instance.PrimeReward(placement, rewardId);
        Until(() => priming.IsCompleted);
        Call<ResponseWrapper<SocketPushMessage>>(Connection.Client!.At("/ads/video-ended").Body(new { placement }).Post).result!.ProcessMessage();
    }
}
