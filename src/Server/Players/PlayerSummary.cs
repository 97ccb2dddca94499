namespace Brask.Server;

/// <summary>What searches ask about a player. It is kept in memory, so that they read no records but those of whom they find.</summary>
/// <param name="Nickname">With its code, and as it is stored: <see cref="MadeUpWords"/>.</param>
/// <param name="Might">The main party's; 0 without one.</param>
/// <param name="ShieldEnd">A Unix timestamp in seconds.</param>
/// <param name="ClanId">Empty for none.</param>
public sealed record PlayerSummary(
    string Id, string Nickname, bool IsMadeUp, int Level, int Influence, int Might, double ShieldEnd, string ClanId)
{
    internal static PlayerSummary Of(Player player) => Create(player.Call.Store, player.Id, player.User, player.Stat);

    /// <returns>Null for a player whose records are damaged.</returns>
    internal static PlayerSummary? Find(DocumentStore store, string id) =>
        store.FindWhole<User>(id) is { } user && store.FindWhole<UserStat>(id) is { } stat ? Create(store, id, user, stat) : null;

    private static PlayerSummary Create(DocumentStore store, string id, User user, UserStat stat) => new(
        id,
        user.Nickname ?? "",
        store.FindWhole<MadeUpPlayer>(id) != null,
        stat.Level,
        stat.Influences,
        stat.PartyInfo.Sum(hero => hero.Might),
        store.FindWhole<Castle>(id)?.ShieldEnd ?? 0,
        stat.GuildId);
}
