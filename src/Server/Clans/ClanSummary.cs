namespace Brask.Server;

/// <summary>What searches ask about a clan. It is kept in memory, as a <see cref="PlayerSummary"/> is: strangers may have founded thousands.</summary>
/// <param name="Name">As it is stored: <see cref="MadeUpWords"/>.</param>
/// <param name="AskedBy">The players who have open requests at the clan.</param>
internal sealed record ClanSummary(
    string Id, string Name, string Tag, string Region, GuildTypes Type, int MemberCount, int MinLevel, int MinInfluence, IReadOnlyList<string> AskedBy)
{
    public static ClanSummary Of(Guild clan, IEnumerable<GuildFeedItem> feed) => new(
        clan.Id, clan.Name, clan.Tag, clan.Region, clan.GuildType, clan.TotalUsers, clan.MinCastleLevel, clan.MinInfluence, [.. feed.Select(item => item.From).Distinct()]);
}
