/*
 * Reads the player's heroes, collection and supports, and posts the changes to them. Most changes
 * go through PostOnce, which sets once: true and reads the answer as a single UserMercenary.
 * UpdateMercenary and NameMercenary call the base helper directly and send the whole hero instead
 * of an id, without that flag.
 */
using Brask.Client.Model;

namespace Brask.Client.Service;

/// <summary>The requests about the player's heroes. The server spells the target's key differently from path to path.</summary>
public sealed class MercenaryService : BaseService
{
    public Task<UserMercenaries?> GetUserMercenaries() => DefaultGetHelper<UserMercenaries>("/user-mercenary/get", body: null);

    /// <summary>
    /// The member names of the anonymous object are the request's keys. The target is target_id
    /// here, targetId for a promotion and mercenary for the enchantments, so a body copied from one
    /// method may not fit another's path.
    /// </summary>
    public Task<UserMercenary?> EnhanceMercenary(string targetId, List<string> consumeIds) =>
        PostOnce("/user-mercenary/enhance", new { target_id = targetId, consume_ids = consumeIds });

    public Task<UserMercenary?> PromoteMercenary(string targetId) => PostOnce("/user-mercenary/promote", new { targetId });

    public Task<UserMercenary?> EvolveMercenary(string targetId, List<string> consumeIds) =>
        PostOnce("/user-mercenary/evolve", new { target_id = targetId, consume_ids = consumeIds });

    public Task<UserMercenary?> AwakenMercenary(string targetId) => PostOnce("/user-mercenary/awaken", new { target_id = targetId });

    public Task<UserMercenary?> EnchantWeapon(string mercenaryId, string scrollId) =>
        PostOnce("/user-mercenary/enchant-weapon", new { mercenary = mercenaryId, scroll = scrollId });

    public Task<UserMercenary?> RerollEnchantment(string mercenaryId) => PostOnce("/user-mercenary/reroll-enchantment", new { mercenary = mercenaryId });

    /// <summary>Silent, because the hero may be sold or used up before a late save arrives.</summary>
    public Task<UserMercenary?> UpdateMercenary(UserMercenary mercenary) =>
        DefaultPostHelper<UserMercenary>("/user-mercenary/update-mercenary", new { mercenary }, silent: true);

    /// <summary>
    /// Sends the same body as UpdateMercenary to another path but isn't silent, so the player can
    /// learn that a rename failed.
    /// </summary>
    public Task<UserMercenary?> NameMercenary(UserMercenary mercenary) =>
        DefaultPostHelper<UserMercenary>("/user-mercenary/name-mercenary", new { mercenary });

    public Task<UserMercenary?> SellMercenary(string mercenaryId) => PostOnce("/user-mercenary/sell", new { mercenary = mercenaryId });

    /// <summary>
    /// Takes many ids, yet the answer is typed as one UserMercenary because it goes through
    /// PostOnce. Don't expect one entry per id.
    /// </summary>
    public Task<UserMercenary?> DisenchantMercenary(List<string> mercenaryIds) => PostOnce("/user-mercenary/disenchant", new { mercenaryIds });

    /// <summary>Buys more hero slots. The new limit arrives with the statistics.</summary>
    /// <param name="column">The currency to pay with: "sc" or "hc".</param>
    public Task<UserMercenary?> BuyInventory(string column) => PostOnce("/user-mercenary/buy-inventory", new { column });

    public Task<GetSupportMercenariesResponse?> GetSupportIds() =>
        DefaultGetHelper<GetSupportMercenariesResponse>("/user-mercenary/get-support-ids", body: null);

    public Task<MercenaryCollectionResponse?> GetMercenaryCollection() =>
        DefaultGetHelper<MercenaryCollectionResponse>("/mercenaryCollection/get", body: null);

    /// <summary>
    /// Answers with the supports, like GetSupportIds, so it can't use PostOnce and has to set once:
    /// true itself.
    /// </summary>
    public Task<GetSupportMercenariesResponse?> ClearSupportCooldown(string supportId) =>
        DefaultPostHelper<GetSupportMercenariesResponse>("/user-mercenary/clear-support-cooldown", new { supportId }, once: true);

    /// <summary>
    /// Fits only paths whose answer is read as one hero. A change with another answer type must
    /// call DefaultPostHelper and pass the flag itself.
    /// </summary>
    private Task<UserMercenary?> PostOnce(string path, object body) => DefaultPostHelper<UserMercenary>(path, body, once: true);
}
