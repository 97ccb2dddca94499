/*
 * Equips, removes, swaps, levels up and sells talismans, and reports through callbacks that may be
 * null. Each request except Equip is sent with once: true.
 */
using Brask.Client.Model;

namespace Brask.Client.Service;

public sealed class TalismanService : BaseService
{
    /// <summary>
    /// Each list belongs to the hero with the same number. The parameter names double as the
    /// request's keys, so renaming a parameter changes what the server receives.
    /// </summary>
    public void SwapTalismans(
        string mercId1, List<string> talismanIds1, string mercId2, List<string> talismanIds2, Action<ResponseError?, SwapTalismansResponse?>? callback) =>
        DefaultPostHelper("/talisman/swap-talismans", new { mercId1, talismanIds1, mercId2, talismanIds2 }, callback, once: true);

    public void Equip(string talismanId, string mercenaryId, Action<ResponseError?, EquipTalismanResponse?>? callback) =>
        DefaultPostHelper("/talisman/equip", new { talisman_id = talismanId, mercenary_id = mercenaryId }, callback);

    public void Unequip(string talismanId, Action<ResponseError?, EquipTalismanResponse?>? callback) =>
        DefaultPostHelper("/talisman/unequip", new { talisman_id = talismanId }, callback, once: true);

    /// <summary>
    /// Answers with a TalismanListResponse, so a callback written for Unequip doesn't fit.
    /// </summary>
    public void UnequipAll(List<string> talismanIds, Action<ResponseError?, TalismanListResponse?>? callback) =>
        DefaultPostHelper("/talisman/unequip-all", new { talisman_ids = talismanIds }, callback, once: true);

    /// <param name="callback">Gets neither an error nor a talisman when the roll failed.</param>
    public void LevelUp(string talismanId, Action<ResponseError?, Talisman?>? callback) =>
        DefaultPostHelper("/talisman/level-up", new { talisman_id = talismanId }, callback, once: true);

    /// <summary>
    /// The callback reports only success or failure, so the caller must remember which ids it sold.
    /// </summary>
    public void SellTalismans(List<string> talismanIds, Action<ResponseError?>? callback) =>
        DefaultPostHelper("/talisman/sell", new { talisman_ids = talismanIds }, callback, once: true);
}
