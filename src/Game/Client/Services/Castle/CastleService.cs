/*
 * Loads the player's castle, saves or names it, and buys, unlocks and levels its talents. Callers
 * can replace their copy with the answer instead of working out the change themselves.
 */
using Brask.Client.Model;

namespace Brask.Client.Service;

/// <summary>Every answer is the player's whole castle after the change.</summary>
public sealed class CastleService : BaseService
{
    public Task<Castle?> GetCastleAsync() => DefaultGetHelper<Castle>("/castle/get", body: null);

    public Task<Castle?> SaveCastleAsync(Castle castle, bool silent = false) => DefaultPostHelper<Castle>("/castle/save", new { castle }, silent);

    /// <summary>
    /// Buying, unlocking and levelling up are posted as meant once, unlike saving and naming, which
    /// only set a value.
    /// </summary>
    public Task<Castle?> BuyTalentSlotAsync(int slot) => DefaultPostHelper<Castle>("/castle/buy-talent-slot", new { slot }, once: true);

    public Task<Castle?> UnlockTalentAsync(string talentId) => DefaultPostHelper<Castle>("/castle/unlock-talent", new { talent_id = talentId }, once: true);

    public Task<Castle?> LevelUpTalentAsync(string talentId) => DefaultPostHelper<Castle>("/castle/level-up-talent", new { talent_id = talentId }, once: true);

    public Task<Castle?> NameCastleAsync(string newName) => DefaultPostHelper<Castle>("/castle/nameCastle", new { name = newName });
}
