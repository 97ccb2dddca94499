using System.Globalization;

namespace Brask.Server;

/// <summary>Influence, leagues and the siege seasons. Influence carries over; a player is ranked once he has attacked in the season.</summary>
internal static class SiegeLeague
{
    /// <param name="offset">-1 gives the previous season.</param>
    public static Season GetSeason(ServerCall call, int offset = 0) => SeasonCalendar.Latest(call, SeasonCalendar.Siege, offset)[0];

    public static Ranking GetRanking(ServerCall call, Season season) => new(call, season, madeUp => new(madeUp.Stat.Influences));

    /// <returns>The change that was made: influence never falls below 0.</returns>
    public static SiegeOutCome AddInfluence(Player player, int change, bool isAttacker)
    {
        var (call, stat) = (player.Call, player.Stat);
        var ranking = GetRanking(call, GetSeason(call));
        change = Math.Max(change, -stat.Influences);
        stat.Influences += change;
        if (isAttacker || ranking.Has(player))
            ranking.SetScore(player, stat.Influences);
        UpdateLeague(player, ranking.FindStanding(player)?.Rank ?? int.MaxValue);
        return new() { DeltaInfluences = change, Influences = stat.Influences };
    }

    public static void UpdateLeague(Player player, int rank)
    {
        var league = player.Call.Tables.CastleSiegeRankings.GetLeagueForScores(player.Stat.Influences, rank);
        player.Stat.League = int.Parse(league?.ID ?? "1", CultureInfo.InvariantCulture);
        player.Stat.HighestLeague = Math.Max(player.Stat.HighestLeague, player.Stat.League);
    }

    public static void PayEndedSeasons(ServerCall call)
    {
        foreach (var season in Ranking.TakeUnpaid(call, SeasonCalendar.Siege))
        {
            GetRanking(call, season).Pay("ID_MAIL_SIEGE_SEASON", "ID_MAIL_SIEGE_RESULT", standing =>
                call.Tables.CastleSiegeRankings.GetLeagueForScores(standing.Points, standing.Rank)?.SeasonRewards ?? []);
        }
    }
}
