namespace Brask.Client.Gamedata;

public sealed class CastleSiegeRankingsDataWrapper : BaseGameData<CastleSiegeRankingsData, string>
{
    /// <returns>The highest league that the player qualifies for, otherwise the lowest.</returns>
    public CastleSiegeRankingsData? GetLeagueForScores(int influences, int rank) =>
        Items.FindLast(league =>
            influences >= league.InfluenceRequired && (league.RankLimit == 0 || league.RankLimit >= rank))
        ?? Items.FirstOrDefault();
}
