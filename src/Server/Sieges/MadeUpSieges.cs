namespace Brask.Server;

/// <summary>The sieges of made-up players against one another. Nobody watches them, so they are not fought: each visit moves the influence.</summary>
internal static class MadeUpSieges
{
    /// <summary>About as much influence suits a made-up player's level.</summary>
    public const int InfluencePerLevel = 30;

    private const int SecondsPerHour = 3600;
    private const int MaxChange = 24;

    // Each visit also closes this share of the gap to what suits the level.
    private const double GapClosed = 0.05;

    /// <summary>Plays the visits since the last call, up to the last full hour. The ranking of a season that has ended becomes final.</summary>
    public static void CatchUp(ServerCall call)
    {
        var played = call.Store.Shared<PlayedSieges>();
        double now = Math.Floor(call.NowSeconds / SecondsPerHour) * SecondsPerHour;
        double from = played.Until ?? now - SecondsPerHour;
        // Also when the clock was ahead and has been put back.
        played.Until = now;
        if (from >= now)
            return;
        var players = call.MadeUpPlayers();
        foreach (var season in (Season[])[SiegeLeague.GetSeason(call, -1), SiegeLeague.GetSeason(call)])
        {
            if (season.End <= from)
                continue;
            var ranking = SiegeLeague.GetRanking(call, season);
            foreach (var player in players)
            {
                foreach (var visit in MadeUpVisits.Get(player, season).Where(visit => from < visit.Time && visit.Time <= now))
                    MoveInfluence(player.Stat, visit);
                ranking.SetScore(player, player.Stat.Influences);
                SiegeLeague.UpdateLeague(player, rank: int.MaxValue);
            }
        }
    }

    private static void MoveInfluence(UserStat stat, MadeUpVisit visit)
    {
        double gap = (InfluencePerLevel * visit.Level) - stat.Influences;
        stat.Influences = Math.Max(0, stat.Influences + (int)(GapClosed * gap) + visit.Random.Next(-MaxChange, MaxChange + 1));
    }

    private sealed class PlayedSieges
    {
        /// <summary>A Unix timestamp in seconds; null before the first time.</summary>
        public double? Until { get; set; }
    }
}
