/*
 * Fights coliseum seasons through the client's managers and checks points, streaks, hero energy,
 * opponents and the change of seasons. Enter finds the running coliseum, stores its id and asks
 * for opponents; Battle then starts a fight against the last of them and reports its result.
 * Progress reads through the stored id, so Enter or FindRunning has to come before it. As
 * opponents, points and streak move with the results, expected values are taken before the battle
 * that changes them.
 */
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Events;
using Brask.Sarvik;
using Brask.Server;
using Brask.Tests.Month;
using static Brask.Simulation.SimSystem;

namespace Brask.Tests.Battles;

public sealed class ColiseumTests() : MonthTest(PlayerPreset.Veteran)
{
    private string coliseumId = "";

    private UserColiseumProgress Progress => Coliseums.UserColiseum.Progress[coliseumId];

    [Fact]
    public void Wins_bring_the_points_shown_and_each_milestone_once_and_a_loss_ends_the_streak()
    {
        Enter();
        // The forecast has to be computed before the fight, from the same opponent that Battle
        // will choose and the streak as it stands. Afterwards both have changed.
        int shown = ColiseumPoints.ForWin(
            Tables, Coliseums.GetColiseumById(coliseumId)!.GetGameData()!, Party, MightUtility.GetMight(Party), Progress.Opponents[^1].Might, Progress.Streak);
        Assert.InRange(shown, 100, 400);

        Battle(ResultTypes.WIN);
        // The player starts with 740 points and a streak of 2. A win worth 150, for example, would
        // bring him to 890 and a streak of 3.
        Assert.Equal((740 + shown, 3), (Progress.Points, Progress.Streak));
        Battle(ResultTypes.WIN);
        int best = Progress.Points;
        Battle(ResultTypes.LOSS);

        Assert.Equal(0, Progress.Streak);
        // A loss takes at least 1 and at most 100 points.
        Assert.InRange(Progress.Points, best - 100, best - 1);
        // Mail gifts with a milestone are counted after two wins and a loss. The mark of 900 must
        // appear exactly once, however the points move around it.
        Assert.Equal([900], Stored(player => player.Gifts).Where(gift => gift.Payload is { Milestone: > 0 } && gift.Type == "MAIL").Select(gift => gift.Payload!.Milestone));
        Assert.Equal(Progress.Points, Call<GetColiseumLeaderboardResponse>(done => Coliseums.GetLeaderboard(coliseumId, done)).UserEntry!.Score);
    }

    [Fact]
    public void Opponents_fight_only_the_party_that_they_were_found_for()
    {
        Enter();
        // The opponent's id is valid but was found for PartyIds. Pairing it with the three lowest
        // heroes must fail, or a strong party could look for opponents that a weak one then
        // fights.
        var weakest = Stored(player => player.Heroes.OrderBy(hero => hero.Level).Take(3).Select(hero => hero.ID).ToList());
        var payload = new StartColiseumPayload(weakest, coliseumId, Progress.Opponents[^1].OpponentId);
        var refusal = Refused<StartBattleResponse<StartColiseumResponsePayload>>(done => Battles.StartBattle(CombatModeTypes.COLISEUM_APVP, payload, done));
        Assert.Equal("ID_ERROR_NO_OPPONENT_YET", refusal.message);
    }

    [Fact]
    public void Whoever_loses_meets_weaker_opponents()
    {
        Enter();
        // The collection expression runs the query at once, so the three losses are fought here in
        // order. Only the first and last sums of might are compared; the one between may go either
        // way.
        int[] mights = [.. Enumerable.Range(0, 3).Select(_ =>
        {
            Battle(ResultTypes.LOSS);
            return Progress.Opponents.Sum(opponent => opponent.Might);
        })];
        Assert.True(mights[0] > mights[^1]);
    }

    [Fact]
    public void Three_battles_tire_a_hero_until_he_is_refreshed_or_has_rested()
    {
        Enter();
        // A hero with full energy can't be refreshed, which keeps the player from paying for
        // nothing.
        Refused(done => Coliseums.RefreshMerc(PartyIds[0], done));
        for (int i = 0; i < 3; i++)
            Battle(ResultTypes.WIN);
        var payload = new StartColiseumPayload(PartyIds, coliseumId, Progress.Opponents[0].OpponentId);
        Refused<StartBattleResponse<StartColiseumResponsePayload>>(done => Battles.StartBattle(CombatModeTypes.COLISEUM_APVP, payload, done));

        int gems = Stat.PremiumCurrency;
        Call(done => Coliseums.RefreshMerc(PartyIds[0], done));
        // Three battles used up all 3 energy of each hero. The paid refresh fills only the named
        // one, so the party can't fight until the other two have rested for the hour below.
        Assert.Equal([3, 0, 0], PartyIds.Select(id => Coliseums.GetMercenaryStatus(id)!.Energy));
        Assert.Equal(gems - 18, Stat.PremiumCurrency);

        Pass(TimeSpan.FromHours(1));
        Battle(ResultTypes.WIN);
    }

    [Fact]
    public void Only_a_paid_reroll_brings_other_opponents_and_leaving_a_battle_loses_it()
    {
        Enter();
        var (first, coins) = (OpponentIds(), Stat.SoftCurrency);
        Enter();
        // Asking again with the same party returns the same opponents, so a free search can't
        // replace the paid reroll.
        Assert.Equal(first, OpponentIds());

        Call(done => Coliseums.RerollOpponents(coliseumId, done));
        Assert.Equal((3, coins - 200), (OpponentIds().Except(first).Count(), Stat.SoftCurrency));

        // The battle is started but never reported. Signing in again settles it as a loss, which
        // shows in the streak falling to 0.
        StartColiseum(coliseumId, Progress.Opponents[0], PartyIds);
        SignIn();
        Assert.Equal(0, Progress.Streak);
    }

    [Fact]
    public void A_season_closes_pays_and_is_followed_by_one_with_its_own_entry_and_rules()
    {
        Enter();
        var ending = Coliseums.GetColiseumById(coliseumId)!;
        // Moves the clock to 100 seconds before the end. The season still runs, but battles and
        // searches are already closed; the five minutes further down then carry it past the end.
        Pass(TimeSpan.FromSeconds(ending.End - RecordContext.Current.Now - 100));
        Assert.False(Coliseums.CanBattleInColiseum(ending));
        Assert.Equal("ID_COLISEUM_IS_ABOUT_TO_END", Refused(done => Coliseums.FindOpponents(coliseumId, PartyIds, done)).message);

        Pass(TimeSpan.FromMinutes(5));
        Assert.Equal(1, NotificationsManager.Instance.GetNotificationsCountForType(NotificationType.COLISEUM));
        // The id must be replaced before Progress is read again, as it still names the season that
        // ended.
        coliseumId = FindRunning();
        Assert.Single(Stored(player => player.Gifts), gift => gift.Payload?.Season == ending.Id);

        int coins = Stat.SoftCurrency;
        Call(done => Coliseums.JoinColiseum(coliseumId, done));
        Refused(done => Coliseums.JoinColiseum(coliseumId, done));
        Assert.Equal((0, coins - 500), (Progress.Points, Stat.SoftCurrency));
        Assert.Equal("ID_ERROR_PARTY_NOT_FULL", Refused(done => Coliseums.FindOpponents(coliseumId, [PartyIds[0]], done)).message);
        // PartyIds is full this time and fails only on the new season's rule about heroes, unlike
        // the party of one above.
        Assert.Equal("ID_ERROR_COLISEUM_HERO_NOT_ADMITTED", Refused(done => Coliseums.FindOpponents(coliseumId, PartyIds, done)).message);
    }

    [Theory]
    [InlineData(6)]
    [InlineData(3653)]
    public void Whenever_the_game_is_started_a_season_is_running_and_one_has_ended(int days)
    {
        // Covers a short absence and one of about ten years, so seasons can't depend on the game
        // being open when one ends.
        Pass(TimeSpan.FromDays(days));
        SignIn();
        FindRunning();
        Assert.Contains(Call<List<Coliseum>>(Coliseums.GetAllColiseums), listed => listed.End <= RecordContext.Current.Now);
    }

    [Fact]
    public void Each_coliseum_has_a_party_that_loses_removed_heroes_and_goes_with_its_coliseum()
    {
        Coliseums.SwapMercenary(0, "nobody");
        Coliseums.SetCurrentColiseum("gone");
        Coliseums.SetCurrentColiseum(FindRunning());
        // Slot 1 is skipped and stays as a gap. Removing both "sold" entries from the four slots
        // leaves that gap and "kept", so the later heroes move up.
        foreach (var (slot, id) in new[] { (0, "sold"), (2, "sold"), (3, "kept") })
            Coliseums.SwapMercenary(slot, id);

        Coliseums.RemoveMercFromAllParties("sold");

        Assert.Equal(["", "kept"], Assert.Single(Coliseums.ColiseumPartyIds).Value);
    }

    /// <summary>
    /// Fails unless exactly one listed coliseum is available, so each use also checks that seasons
    /// neither overlap nor leave a hole.
    /// </summary>
    private string FindRunning() => Assert.Single(Call<List<Coliseum>>(Coliseums.GetAllColiseums), listed => Coliseums.IsColiseumAvailable(listed.Id)).Id;

    private List<string> OpponentIds() => Progress.Opponents.ConvertAll(opponent => opponent.OpponentId);

    private void Enter()
    {
        coliseumId = FindRunning();
        Call(done => Coliseums.FindOpponents(coliseumId, PartyIds, done));
    }

    /// <summary>
    /// Progress is read at each call, because the opponents may have been replaced since the last
    /// battle.
    /// </summary>
    private void Battle(ResultTypes result) => Report(StartColiseum(coliseumId, Progress.Opponents[^1], PartyIds), result);
}
