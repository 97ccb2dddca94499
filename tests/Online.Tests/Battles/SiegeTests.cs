/*
 * Drives sieges through the client's managers and checks what the client, the server's answers and
 * a rerun of the recorded battle say afterwards. The usual path is Search, which registers the
 * party with its talents and brings an opponent, then StartSiege, which turns that opponent into a
 * battle, then Report with the wanted result. Signing in again plays the part of a restarted game,
 * and Pass moves the time on. Each step leans on the siege that the one before left in the
 * manager, so their order within a test matters.
 */
using Brask.Client;
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Events;
using Brask.Sarvik;
using Brask.Sarvik.Managers;
using Brask.Server;
using Brask.Simulation;
using Brask.Tests.Month;
using static Brask.Simulation.SimSystem;

namespace Brask.Tests.Battles;

public sealed class SiegeTests() : MonthTest(PlayerPreset.Veteran)
{
    private const string Crow = "attack_espionage", Soup = "attack_soup";

    [Fact]
    public void A_search_costs_energy_coins_and_the_shield_and_further_castles_cost_more_each_time()
    {
        Arrange(player => player.Grant("item_shield_8h"));
        var (coins, energy) = (Stat.SoftCurrency, Stat.PVP.EnergyLeft);
        List<Siege> offers = [Search(), .. Enumerable.Range(0, 5).Select(_ => Call<Siege>(Sieges.GetNextSiege))];

        // The search costs 200 coins and the one energy, and the five skips cost 0, 100, 200, 400
        // and 400. That makes 1300 coins in all: the first skip is free and the price stands still
        // once it has reached 400.
        Assert.Equal((coins - 200 - 0 - 100 - 200 - 400 - 400, energy - 1), (Stat.SoftCurrency, Stat.PVP.EnergyLeft));
        // The granted shield would run on for hours, so an end no later than now, with one unit of
        // slack, shows that the search took it.
        Assert.True(Call<Castle>(Castle.GetCastle).ShieldEnd <= RecordContext.Current.Now + 1);
        Assert.Distinct(offers.Select(offer => offer.OpponentInfo!.Id));
        Assert.All(offers, offer => Assert.InRange(offer.OpponentMercenaries.Count, 5, 10));
        Assert.InRange(offers[0].OpponentInfo!.Level, 28, 40);
    }

    [Fact]
    public void A_search_whose_answers_were_unreadable_is_not_paid_again()
    {
        int coins = Stat.SoftCurrency;
        // The server handles the request as usual and only its answer is spoilt, so the client
        // cannot know whether the search went through.
        Server.Faults.Forge = (path, answer) => path == "/siege/set-party-and-get-opponent" ? "<html>" : answer;
        Refused<Siege>(done => Sieges.RegisterPartyAndGetOpponent(PartyIds, [], done));
        Server.Faults.Forge = null;

        Search();
        int afterOne = Stat.SoftCurrency;
        Search();
        // The left side covers the spoilt search and the first good one together, the right side a
        // single search. At a price of 200 both come to 200; a second payment would make the left
        // side 400.
        Assert.Equal(coins - afterOne, afterOne - Stat.SoftCurrency);
    }

    [Theory]
    [InlineData("/siege/create-empty-siege")]
    [InlineData("/siege/recharge-talent")]
    public void A_late_answer_does_not_take_away_the_opponent_found_meanwhile(string late)
    {
        Search();
        // Uses up a charge, so that the recharge has something to restore.
        Call<EspionageResult>(done => Sieges.UseEspionage(Crow, done));
        Call<Siege>(Sieges.CreateEmptySiege);
        var arrival = new TaskCompletionSource();
        // Holds back the answer to the next such request until arrival is completed, which lets
        // the search below overtake it.
        Server.Faults.Next(late, FaultStage.Answer, Fault.DelayUntil(arrival.Task));
        if (late == "/siege/recharge-talent")
            Sieges.RechargeTalent(Crow, null);
        else
            Sieges.CreateEmptySiege(null);
        Siege? found = null;
        Sieges.RegisterPartyAndGetOpponent(PartyIds, [], (_, siege) => found = siege);
        Until(() => found != null);

        arrival.SetResult();
        UntilIdle();

        // Compares references, so this fails even if the late answer put an equal siege in place
        // of the found one.
        Assert.Same(found, Sieges.Siege);
    }

    [Fact]
    public void A_castle_that_was_left_is_not_found_again_at_once()
    {
        var found = Enumerable.Range(0, 4).Select(_ => Search().OpponentInfo!.Id).ToList();
        // Pairs each castle with its successor: first and second, second and third, third and
        // fourth. A castle may come back after another one, so A, B, A would pass.
        Assert.All(found.Zip(found.Skip(1)), pair => Assert.NotEqual(pair.First, pair.Second));
    }

    [Theory]
    [InlineData(ResultTypes.LOSS)]
    [InlineData(ResultTypes.WIN)]
    public void Whoever_loses_meets_weaker_castles_and_whoever_wins_stronger_ones(ResultTypes result)
    {
        int[] mights = [.. Enumerable.Range(0, 4).Select(_ =>
        {
            // Read before the round's result is reported, so the first might knows no result yet
            // and the last one follows three.
            int might = Search().OpponentInfo!.PartyInfo.Sum(hero => hero.Might);
            Report(StartSiege(), result);
            return might;
        })];
        // For WIN the last might has to exceed the first; for LOSS it has to be no higher, so
        // equal mights pass there.
        Assert.Equal(result == ResultTypes.WIN, mights[^1] > mights[0]);
    }

    /// <summary>
    /// The last number is the room index kept in the history. It is not simply the count of cleared
    /// rooms less one: four cleared rooms give 3 and a loss after one gives 0, but a retreat after
    /// two gives 2.
    /// </summary>
    [Theory]
    [InlineData(ResultTypes.WIN, 4, 3)]
    [InlineData(ResultTypes.LOSS, 1, 0)]
    [InlineData(ResultTypes.RETREAT, 2, 2)]
    public void A_siege_brings_what_was_promised_and_the_rooms_that_were_cleared(ResultTypes result, int rooms, int lastRoom)
    {
        // The held history grows with each siege.
        Call<Siege>(Sieges.CreateEmptySiege);
        var offer = Search();
        // Only WIN asks for the winning outcome; LOSS and RETREAT share the other one.
        var promised = offer.SiegeRewards!.GetOutcomeForResult(result == ResultTypes.WIN)!;
        var config = StartSiege();

        var outcome = (CompleteSiegeResult)Report(config, result, payload => ((CompleteSiegeData)payload).SectionRewardIndexes = [.. Enumerable.Range(0, rooms)]);

        Assert.Null(Sieges.Siege);
        Assert.Equal(lastRoom, Sieges.SiegeAttackHistory![^1].BattlePayload!.Path!.LastSelectionIndex);
        // The promise holds both the change in influence and the total that results, so the total
        // can be compared without adding anything up.
        Assert.Equal((promised.DeltaInfluences, promised.Influences, offer.OpponentInfo!.Level), (outcome.DeltaInfluences, Stat.Influences, outcome.OpponentLevel));
        // The first item of each cleared room's loot is added to the promised amount: room 0 alone
        // for LOSS, rooms 0 to 3 for WIN.
        Assert.Equal(promised.Rewards[0].Quantity + config.Loot!.Take(rooms).Sum(room => room.Items[0].GetValue()), outcome.Rewards[0].Quantity);
    }

    /// <summary>
    /// False cuts the connection while the result is being sent; true lets the request arrive and
    /// the server refuse it for a full disk.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_result_that_the_server_has_not_taken_is_delivered_once_at_the_next_start(bool isItsDiskFull)
    {
        var promised = Search().SiegeRewards!.WinOutcome!;
        var config = StartSiege();
        // Unlike a fault for the next request, a rule also meets repeated attempts, so it has to
        // be removed before the next start.
        if (!isItsDiskFull)
            Server.Faults.Rule = (path, stage) => path == "/battle/complete" && stage == FaultStage.Request ? Fault.Cut : null;
        // A using on null does nothing. In the other case the real route is back as soon as the
        // statement ends, in time for the sign-in.
        using (isItsDiskFull ? Server.Routes.Replace("/battle/complete", void (PlayerCall _) => throw new Refusal(ResponseError.DISK_FULL, 500)) : null)
            Assert.ThrowsAny<Exception>(() => Report(config, ResultTypes.WIN));
        Server.Faults.Rule = null;

        SignIn();
        Assert.Equal(promised.Influences, Stat.Influences);
        // A second start must find nothing left to deliver, or the influence would be counted
        // twice.
        SignIn();
        Assert.Equal(promised.Influences, Stat.Influences);
        Assert.NotEmpty(Errors);
    }

    [Fact]
    public void The_path_must_lead_from_the_gate_to_the_keep()
    {
        Search();
        // In turn: no room, the keep alone, a path that stops short of the keep, one that leaves
        // out the courtyard, and one with the cellar put in.
        string[] paths = ["", "keep", "maingate,courtyard,drawbridge", "maingate,drawbridge,keep", "maingate,cellar,courtyard,drawbridge,keep"];
        // Without RemoveEmptyEntries the empty string would give one nameless room instead of an
        // empty path.
        foreach (var payload in paths.Select(path => new StartSiegeBattlePayload(PartyIds, [.. path.Split(',', StringSplitOptions.RemoveEmptyEntries)])))
        {
            var refusal = Refused<StartBattleResponse<StartSiegeResponsePayload>>(done => Battles.StartBattle(CombatModeTypes.SIEGE, payload, done));
            Assert.Equal("ID_ERROR_SIEGE_PATH", refusal.message);
        }
    }

    [Fact]
    public void Talents_fit_as_many_slots_as_they_have_charges_and_none_while_they_rest()
    {
        Sieges.EquipAttackTalent(0, Soup);
        Assert.True(Sieges.CanEquipAttackTalent(Soup));
        Sieges.EquipAttackTalent(1, Soup);
        Assert.False(Sieges.CanEquipAttackTalent(Soup));
        // Registration refuses on its own, whatever the slots hold: three soups are one more than
        // the two charges.
        Refused<Siege>(done => Sieges.RegisterPartyAndGetOpponent(PartyIds, [Soup, Soup, Soup], done));
        Refused<Siege>(done => Sieges.RegisterPartyAndGetOpponent(PartyIds, ["def_watch_lamp"], done));

        Search(Soup, Soup);
        Assert.Equal(2, StartSiege().SimInputSiegeV3!.PlayerTalents.Count);
        // Empties the slots, so that the answer below can only come from the spent charges.
        Sieges.EquippedTalents.Clear();
        Assert.False(Sieges.CanEquipAttackTalent(Soup));

        Pass(TimeSpan.FromHours(4));
        Assert.True(Sieges.CanEquipAttackTalent(Soup));
        Assert.Empty(Search(Soup, Soup).TalentStats);
    }

    [Fact]
    public void What_was_taken_along_and_not_thrown_comes_home()
    {
        Search(Soup, Soup);
        var throws = new SimReplay.SimReplayData();
        Report(StartSiege(), ResultTypes.WIN, payload => payload.ReplayData = throws);
        // An empty TalentStats means that no charge is missing. This search also prepares the next
        // siege, for which it takes two soups along again.
        Assert.Empty(Search(Soup, Soup).TalentStats);

        // Changes the same object that the next report passes on. The command names the skill
        // siege_soup while the talent is attack_soup, so the charge is deducted only if the two
        // are matched.
        throws.SerializedCommands.Add(new SimCommand_UseSiegeSkill(1, 0, default, 0, "siege_soup", 0));
        Report(StartSiege(), ResultTypes.WIN, payload => payload.ReplayData = throws);
        var left = Search(Soup).TalentStats[Soup];
        // Two taken along less one thrown leaves one, and with a charge left there is no cooldown.
        Assert.Equal((1, default), (left.Charges, left.Cooldown));
    }

    [Fact]
    public void After_a_siege_that_ended_with_the_game_everything_that_was_taken_along_is_back()
    {
        Search(Soup, Soup);
        // No result is reported, so the sign-in that follows finds the siege still open.
        StartSiege();
        SignIn();
        Assert.Empty(Search(Soup, Soup).TalentStats);
    }

    [Fact]
    public void Espionage_reveals_rooms_of_one_castle_for_a_charge_that_can_be_bought_back()
    {
        Refused<EspionageResult>(done => Sieges.UseEspionage(Crow, done));
        Search();
        Call<EspionageResult>(done => Sieges.UseEspionage(Crow, done));
        Call<Siege>(Sieges.GetNextSiege);
        // Revealed rooms belong to the castle that was left, so the new one needs a charge of its
        // own.
        Assert.Null(Sieges.EspionagedSections);
        Call<EspionageResult>(done => Sieges.UseEspionage(Crow, done));

        int gems = Stat.PremiumCurrency;
        Call<Siege>(done => Sieges.RechargeTalent(Crow, done));
        Refused<Siege>(done => Sieges.RechargeTalent(Crow, done));

        // One recharge buys back both spent charges at 5 gems each; the refused one costs nothing.
        Assert.Equal(gems - (2 * 5), Stat.PremiumCurrency);
        Assert.Equal([true, true, false, false], StartSiege().SimInputSiegeV3!.Rooms.Select(room => room.Espionaged));
    }

    [Fact]
    public void Past_sieges_are_real_battles_that_replay_as_the_history_says_and_a_shield_keeps_visitors_away()
    {
        int influence = Stat.Influences;
        Call<Siege>(Sieges.CreateEmptySiege);
        Assert.Equal(influence, Stat.Influences);
        var defenses = GetDefenses();
        Assert.Equal((2, 3), (Sieges.SiegeAttackHistory!.Count, defenses.Count));
        Sieges.SiegeAttackHistory.Concat(defenses).ToList().ForEach(AssertReplays);

        // Three shields of eight hours cover just the first 24 hours, in which the count stays at
        // 3. The day after, without a shield, brings the fourth visit.
        Arrange(player => player.Grant("item_shield_8h", 3));
        Pass(TimeSpan.FromHours(24));
        Assert.Equal(3, GetDefenses().Count);
        Pass(TimeSpan.FromHours(24));
        Assert.Equal(4, GetDefenses().Count);
    }

    [Fact]
    public void A_second_player_finds_the_castle_and_both_see_his_siege_and_his_forfeit()
    {
        string defenderId = PlayerId;
        // The new account takes effect with the sign-in, so the defender's id has to be read
        // before it.
        Session.AccountId = "attacker";
        SignIn();
        string attackerId = PlayerId;
        Assert.Equal(defenderId, Search().OpponentInfo!.Id);
        var result = Fight(StartSiege()).MatchResult;
        Search();
        while (Sieges.Siege!.OpponentInfo!.Id != defenderId)
            Call<Siege>(Sieges.GetNextSiege);
        // Started but not reported: the sign-in turns it into the forfeit that appears as NONE
        // below.
        StartSiege();
        SignIn();

        Session.AccountId = "prepared";
        SignIn();
        // Visits by others are in the history too. Seen from the defender, the opponent of a visit
        // is its attacker.
        var visits = GetDefenses().FindAll(battle => battle.BattlePayload!.OpponentInfo!.Id == attackerId);
        Assert.Equal([result, ResultTypes.NONE], visits.Select(battle => battle.ResultType));
        AssertReplays(visits[0]);

        Session.AccountId = "stranger";
        SignIn();
        Assert.Throws<ServiceException>(() => Await(Sieges.GetSiegeReplay(visits[0].BattleId)));
        Assert.NotEmpty(Errors);
    }

    [Fact]
    public void A_season_ends_once_pays_the_league_and_becomes_the_previous_board()
    {
        // Listening has to begin before the time passes, or the event would be missed.
        var (season, ends) = (Stat.SiegeSeason, Heard(SiegeManager.SEASON_END_EVENT_ID));
        Call<Siege>(Sieges.CreateEmptySiege);

        Pass(TimeSpan.FromDays(10));

        Assert.Single(ends);
        Assert.Equal(1, NotificationsManager.Instance.GetNotificationsCountForType(NotificationType.SIEGE));
        // The extra fetch matters: if a second answer were appended to the first, the ids checked
        // below would repeat.
        GetPreviousBoard();
        Assert.Distinct(GetPreviousBoard().Select(entry => entry.UserId));
        Assert.NotEqual(season, Stat.SiegeSeason);
        var gift = Assert.Single(Stored(player => player.Gifts), gift => gift.Payload?.Season == season);
        Assert.Equal((season, gift.Payload!.UserRank), (Sieges.PreviousId, Sieges.PreviousUserEntry!.Rank));
        Assert.Equal([("sc", 3000), ("hc", 30)], gift.Items.Select(item => (item.Key, item.Quantity)));
    }

    private Siege Search(params string[] talents) => Call<Siege>(done => Sieges.RegisterPartyAndGetOpponent(PartyIds, [.. talents], done));

    private List<Battle<SiegeBattlePayload>> GetDefenses() => Call<List<Battle<SiegeBattlePayload>>>(Sieges.GetSiegeDefenseHistory);

    /// <summary>
    /// Call hands on a single result, so the current board, the middle argument, is dropped.
    /// </summary>
    private List<UserLeaderboardEntry> GetPreviousBoard() =>
        Call<List<UserLeaderboardEntry>>(done => Sieges.GetLeaderBoards((error, _, previous) => done(error, previous)));

    private void AssertReplays(Battle<SiegeBattlePayload> battle)
    {
        var replay = Await(Sieges.GetSiegeReplay(battle.BattleId));
        var sim = new SimSystem(replay.Input, new SimSystemClientGameDataProvider(Tables));
        // The bound on ticks ends a simulation that outlasts the recorded one, so a mismatch fails
        // below instead of looping on.
        while (!sim.MatchOver && sim.TotalTicks <= replay.SimResult.TotalTicks)
        {
            // The commands of a tick have to be queued before that tick runs.
            sim.AddUserCommands(replay.SerializedCommands.FindAll(command => command.Tick == sim.TotalTicks));
            sim.UpdateTick();
        }
        Assert.Equal(battle.ResultType, sim.MatchResult);
        Assert.Equal(SimResultState.DesyncStatus.InSync, sim.GetSimResult().CompareSimResults(replay.SimResult));
    }
}
