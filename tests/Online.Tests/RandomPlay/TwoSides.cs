/*
 * Turns the player's state on both sides into plain text under matching keys such as "hero 7" or
 * "castle", then reports the keys whose text differs. FindDifferences reads the client's managers,
 * reads the server's player inside a call on the server, and sends both through the same Describe,
 * so a difference comes from the data and not from the wording. A field that Describe leaves out
 * is not compared.
 */
using Brask.Client.Model;
using Brask.Pellam.Managers;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Brask.Server;

namespace Brask.Tests.RandomPlay;

/// <summary>Compares what client and server hold about the player.</summary>
internal static class TwoSides
{
    /// <summary>Call it when all requests have been answered.</summary>
    public static IEnumerable<string> FindDifferences(GameServer server)
    {
        // In an iterator nothing runs before the caller enumerates it, so the two sides are read
        // at that moment and not when the method is called.
        var user = Get<UserManager>();
        var held = Describe(
            Get<MercenaryManager>().UserMercenaries.Mercenaries ?? [], Get<TalismanManager>().GetAllTalismans(), Get<PartyManager>().MainParty,
            user.UserStat!, Get<InventoryManager>().Inventory!, Get<ICastleManager>().Castle);
        var stored = server.Run(call =>
        {
            // The text is built while the scope is still open, and only finished strings leave the
            // call.
            var player = call.GetPlayer(user.User!.Id!);
            using var scope = player.UseAsRecordOwner();
            return Describe(player.Heroes, player.Talismans, player.Parties.Parties[0].MercenaryIds, player.Stat, player.Inventory, player.Castle);
        });
        // The union also finds records that one side lacks: GetValueOrDefault gives null there,
        // which is reported as "not at all".
        foreach (string record in held.Keys.Union(stored.Keys))
            if (held.GetValueOrDefault(record) is var here && stored.GetValueOrDefault(record) is var there && here != there)
                yield return $"the client holds the {record} {here ?? "not at all"}, the server {there ?? "not at all"}";
    }

    private static T Get<T>() where T : class => ServiceLocator.Require<T>();

    private static Dictionary<string, string> Describe(
        IEnumerable<UserMercenary> heroes, IEnumerable<Talisman> talismans, IEnumerable<string?> party, UserStat stat, Inventory inventory, Castle castle)
    {
        var records = heroes.ToDictionary(hero => $"hero {hero.ID}", Describe);
        foreach (var talisman in talismans)
            records[$"talisman {talisman.Id}"] = $"{talisman.Gid}, {talisman.Evo} stars, level {talisman.Level}, rarity {talisman.Rarity}, on \"{talisman.EquippedOn}\"";
        // An empty place inside the party stays as an extra space, but empty places at the end
        // vanish: "a", null, null equals a list with only "a".
        records["party"] = string.Join(' ', party).TrimEnd();
        records["balances"] = string.Join(' ',
            stat.SoftCurrency, stat.TotalPremiumCurrency, stat.PVPCurrency, stat.SiegePoints, stat.GuildCurrency, stat.RaidTickets, stat.SoulDust,
            stat._pveRecover, stat._pvpRecover, stat.Level, stat.XP, stat.MercInfo?.Limit, stat.TalismanInfo?.Limit, stat.GuildId);
        // An entry with quantity 0 reads "0 times" and so differs from a missing entry.
        foreach (var item in inventory.Recipes)
            records[$"item {item.ID}"] = $"{item.Quantity} times";
        // Sorting by key keeps the order of the dictionaries from looking like a difference.
        records["castle"] = ServerJson.Write(new
        {
            // The server keeps the first one between two marks, to say it in each reader's language.
            name = castle.CastleName.Trim('\uE000', '\uE001'),
            defenders = castle.MercenaryIds.OrderBy(slot => slot.Key),
            equipped = castle.Talents.Equipped.OrderBy(slot => slot.Key),
            unlocked = castle.Talents.Unlocked.OrderBy(talent => talent.Key, StringComparer.Ordinal),
            rooms = castle.SectionStats.OrderBy(room => room.Key, StringComparer.Ordinal),
        });
        return records;
    }

    private static string Describe(UserMercenary hero) =>
        $"{hero.GID} \"{hero.CustomName}\", {hero.EvoId}, level {hero.Level}, xp {hero.Xp}, rarity {hero.Rarity}{(hero.Locked ? ", locked" : "")}, "
        + $"skills {string.Join(' ', hero.Skills.Select(skill => $"{skill.Id}:{skill.Level}{(skill.Equipped ? " (chosen)" : "")}"))}, "
        + $"talismans {string.Join(' ', hero.EquippedTalismans).TrimEnd()}";
}
