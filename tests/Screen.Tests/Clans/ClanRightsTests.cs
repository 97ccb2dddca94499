/*
 * Checks GuildRankRights against one table: a row names the acting rank and, for each right, the
 * ranks it may be used on. Ranks are written as initials, so that a whole set compares as one
 * string.
 */
using Brask.Client.Model;
using Brask.Sarvik.UI;
using static Brask.Client.Model.GuildUserStatus;

namespace Brask.Tests.Clans;

public sealed class ClanRightsTests
{
    /// <summary>The targets of each right from the highest rank on: L, C, E, M.</summary>
    [Theory]
    [InlineData(LEADER, "CEM", "LCEM", "CEM", "LCE", "MECL")]
    [InlineData(CO_LEADER, "EM", "CEM", "EM", "E", "ME")]
    [InlineData(ELDER, "M", "", "", "", "M")]
    [InlineData(MEMBER, "", "", "", "", "")]
    public void A_rank_decides_what_may_be_done_to_whom(GuildUserStatus own, string kick, string setRank, string promote, string demote, string toGive)
    {
        Assert.Equal((kick, setRank, promote, demote), (
            Targets(GuildRankRights.MayKick), Targets(GuildRankRights.MaySetRank), Targets(GuildRankRights.MayPromote), Targets(GuildRankRights.MayDemote)));
        Assert.Equal(toGive, Initials(GuildRankRights.GetRanksToGive(own)));

        // Enum.GetValues sorts by numeric value, so the order of the letters depends on the
        // numbers of the ranks. For an ELDER, kick holds for MEMBER alone and gives "M".
        string Targets(Func<GuildUserStatus, GuildUserStatus, bool> right) => Initials(Enum.GetValues<GuildUserStatus>().Where(target => right(own, target)));
    }

    private static string Initials(IEnumerable<GuildUserStatus> ranks) => string.Concat(ranks.Select(rank => rank.ToString()[0]));
}
