/*
 * Answers the coliseum requests and keeps their stored state in order. The handlers look up a
 * season through ColiseumEntry, which holds the player's progress there, and read the heroes'
 * energy through ColiseumRests, which refills finished rests whenever it is read. Handlers that
 * charge take the price from the game data, never from the request. Outside the routes,
 * BeforeRequest pays out seasons, LimitTimes bounds the stored times, and OnHeroRemoved keeps the
 * statuses in step with the roster.
 */
namespace Brask.Server;

/// <summary>The coliseums: joining, opponents, the heroes' energy, the rankings and their payout.</summary>
public sealed class ColiseumsFeature : ServerFeature
{
    public override void MapRoutes(Routes routes)
    {
        routes.Add("/coliseum/get", GetAll, storeAnswer: false);
        routes.Add("/coliseum/join", Join);
        routes.Add("/coliseum/find-opponents", FindOpponents);
        routes.Add("/coliseum/reroll", Reroll);
        routes.Add("/coliseum/refresh-merc", RefreshHero);
        routes.Add("/coliseum/leaderboard", GetLeaderboard, storeAnswer: false);
    }

    /// <summary>The veteran has points in every listed season that has begun, and one hero outside his party is resting.</summary>
    public override void SetUpPlayer(Player player, PlayerPreset preset)
    {
        if (preset != PlayerPreset.Veteran)
            return;
        // Seasons that are listed but have not begun are left out, so the veteran has no progress
        // in them.
        foreach (var season in ColiseumEntry.GetSeasons(player.Call).Where(season => season.Start <= player.Call.NowSeconds))
        {
            var entry = new ColiseumEntry(player, season);
            entry.Join().Streak = 2;
            // A season still running gets fewer points than a finished one, and TakeNewMilestones
            // has to follow because it works on the points added here.
            entry.AddPoints(season.IsRunning(player.Call) ? 740 : 1480);
            entry.TakeNewMilestones();
        }
        player.Stat.ColiseumHighestWinStreak = 9;
        // With three heroes in the party this is Heroes[3], the fourth in the list, so the
        // preset's roster must be larger than its party.
        var (rests, tired) = (new ColiseumRests(player), player.Heroes[player.MainParty.Count]);
        // Each round takes one energy, and the round that brings it to zero sets RestUntil, which
        // ends the loop. A MaxEnergy of 3 takes three rounds.
        while (!rests.IsResting(tired.ID))
            rests.SpendEnergy(tired);
    }

    /// <summary>
    /// A status does not say which settings row its hero falls under, so the longest times of all
    /// rows bound every hero: cooldowns of 30, 60 and 120 minutes give a limit of 120. The table
    /// needs at least one row, since Max throws on an empty one.
    /// </summary>
    public override void LimitTimes(Player player)
    {
        var rules = player.Call.Tables.ColiseumSettings.Items;
        player.State<UserColiseum>().MercStats.LimitTimes(player.Call, rules.Max(row => row.Cooldown), rules.Max(row => row.HelpTimer));
    }

    public override void BeforeRequest(PlayerCall call)
    {
        foreach (var season in Ranking.TakeUnpaid(call, SeasonCalendar.Coliseum))
        {
            // The bands are looked up once per season and serve all its standings. A season whose
            // coliseum row is gone is still paid, with an empty name.
            var bands = call.Tables.ColiseumPayouts.FindMultipleByPK(season.RowId);
            string name = call.Tables.Coliseums.FindByPK(season.RowId)?.LocName ?? "";
            ColiseumEntry.GetRanking(call, season).Pay(name, "ID_MAIL_COLISEUM_RESULT", standing => standing.GetPayout(bands));
        }
    }

    /// <summary>
    /// ColiseumRests looks up the hero of each status it refills, so a status must not outlive its
    /// hero.
    /// </summary>
    public override void OnHeroRemoved(Player player, UserMercenary hero) => player.State<UserColiseum>().MercStats.Remove(hero.ID);

    private static GetAllColiseumsResponse GetAll(PlayerCall call)
    {
        var seasons = ColiseumEntry.GetSeasons(call);
        var progress = call.Player.State<UserColiseum>().Progress;
        // Progress is kept only for listed seasons: with a and b listed, an entry for z goes.
        // ToList finishes the comparison before the first removal, so the keys are not walked
        // while they change.
        foreach (string unlisted in progress.Keys.Except(seasons.Select(season => season.Id)).ToList())
            progress.Remove(unlisted);
        return new()
        {
            Coliseums = seasons.ConvertAll(season => new Coliseum { Id = season.Id, GameDataId = season.RowId, Start = season.Start, End = season.End }),
            UserColiseum = new() { Progress = progress, MercStats = new ColiseumRests(call.Player).Statuses },
        };
    }

    private static UserColiseumProgress Join(PlayerCall call, string cId)
    {
        var entry = ColiseumEntry.ForFighting(call.Player, cId);
        var progress = entry.Join();
        call.Player.Pay(entry.Row.EntryCost);
        return progress;
    }

    private static FindColiseumOpponentResponse FindOpponents(PlayerCall call, string cId, List<string> mIds)
    {
        var entry = ColiseumEntry.ForFighting(call.Player, cId);
        entry.SetParty(entry.GetParty(mIds));
        // Reading the statuses through ColiseumRests shows heroes whose rest has just ended with
        // full energy.
        return new() { Coliseum = entry.Progress, MercStats = new ColiseumRests(call.Player).Statuses };
    }

    private static UserColiseumProgress Reroll(PlayerCall call, string cId)
    {
        var entry = ColiseumEntry.ForFighting(call.Player, cId);
        // A reroll replaces opponents that were drawn before. Without any, the request is refused
        // before the player pays.
        Refusal.Unless(entry.Progress.Opponents.Count > 0, "ID_ERROR_NO_OPPONENT_YET");
        call.Player.Pay(entry.Row.RerollCost);
        // ConvertAll copies the current opponents' ids before the draw begins, so the list to
        // avoid does not change when the opponents do.
        entry.DrawOpponents(avoid: entry.Progress.Opponents.ConvertAll(opponent => opponent.OpponentId));
        return entry.Progress;
    }

    private static UserColiseumMercStats RefreshHero(PlayerCall call, string mId)
    {
        var (hero, rests) = (call.Player.GetHero(mId), new ColiseumRests(call.Player));
        // This comes before the payment, so a hero whose rest ran out in the meantime costs
        // nothing: IsResting has already refilled him.
        Refusal.Unless(rests.IsResting(mId), "ID_ERROR_NOT_RESTING");
        // The price follows the hero's evolution, by which GetRules finds the row.
        call.Player.Pay(rests.GetRules(hero).RefreshCost);
        rests.Restore(mId);
        return new() { MercStats = rests.Statuses };
    }

    private static GetColiseumLeaderboardResponse GetLeaderboard(PlayerCall call, string cId)
    {
        // A season that has not begun is answered like an unknown id.
        var season = ColiseumEntry.GetSeasons(call).Find(listed => listed.Id == cId && listed.Start <= call.NowSeconds) ?? throw Refusal.NotFound();
        var ranking = ColiseumEntry.GetRanking(call, season);
        // A player without a standing in this ranking gets percentile 0.
        int percentile = ranking.FindStanding(call.Player)?.Percentile ?? 0;
        return new() { Entries = ranking.GetEntries(), UserEntry = ranking.GetEntry(call.Player), Percentile = percentile };
    }
}
