using Brask.Client.Model;
using static Brask.Client.Model.GuildUserStatus;

namespace Brask.Sarvik.UI;

/// <summary>What a member of one rank may do to another member. A smaller value is a higher rank.</summary>
public static class GuildRankRights
{
    public static bool MayKick(GuildUserStatus own, GuildUserStatus target) => own < target;

    public static bool MaySetRank(GuildUserStatus own, GuildUserStatus target) => own == LEADER || (own == CO_LEADER && target != LEADER);

    public static bool MayPromote(GuildUserStatus own, GuildUserStatus target) => target != LEADER && MayStep(own, target);

    public static bool MayDemote(GuildUserStatus own, GuildUserStatus target) => target != MEMBER && MayStep(own, target);

    /// <returns>The lowest rank first.</returns>
    public static List<GuildUserStatus> GetRanksToGive(GuildUserStatus own) =>
        [.. Enum.GetValues<GuildUserStatus>().Where(rank => own == LEADER || rank > own).OrderDescending()];

    private static bool MayStep(GuildUserStatus own, GuildUserStatus target) => own == LEADER || (own == CO_LEADER && own < target);
}
