using static Brask.Client.Model.GuildUserStatus;

namespace Brask.Server;

/// <summary>What one rank may do to another member. A smaller value is a higher rank.</summary>
internal static class ClanRights
{
    public const string RankTooLow = "ID_ERROR_GUILD_RANK_TOO_LOW";

    public static bool MayKick(GuildUserStatus own, GuildUserStatus target) => own < target;

    /// <summary>Promoting or demoting by one step.</summary>
    public static bool MayStep(GuildUserStatus own, GuildUserStatus target) => own <= CO_LEADER && own < target;

    public static bool MaySetRank(GuildUserStatus own, GuildUserStatus target, GuildUserStatus rank) =>
        target != LEADER && (own == LEADER || (own == CO_LEADER && rank >= CO_LEADER));
}
