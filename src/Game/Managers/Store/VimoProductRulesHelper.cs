/*
 * Decides whether a product or rotating offer may be bought now, and names the text id of the
 * reason if not. The id is looked up in both stores, the player's energy and slots are read, and
 * the first matching arm of a single switch gives the answer.
 */
using Brask.Client;
using Brask.Client.Model;
using Brask.Pellam.Managers;
using Brask.Pellam.Services;

namespace Brask.Sarvik.Utilities.Store;

/// <summary>Nothing that is no longer listed or sold out, no refill of full energy, and no heroes or talismans without a free slot.</summary>
public sealed class VimoProductRulesHelper : IProductRulesHelper
{
    public bool IsProductPurchasable(string productID, out string message)
    {
        var store = ServiceLocator.Require<IStoreManager>();
        var stat = ServiceLocator.Require<IUserStatProvider>().UserStat ?? new();
        var owned = store.GetProductById(productID);
        var possibleDrops = owned?.Product?.PossibleDrops;
        var offer = store.GetRotatingStore()?.GetProductByID(productID);
        var offerType = offer?.ConsumableType();
        // An existing list of possible drops decides alone, even if it lacks the key. The offer's
        // type counts only when there is no such list.
        bool givesHeroes = possibleDrops?.ContainsKey("MERCENARY") ?? offerType == Consumables.Types.MERCENARY;
        bool givesTalismans = possibleDrops?.ContainsKey("TALISMAN_FILTER") ?? offerType == Consumables.Types.TALISMAN;

        // Order matters: a sold-out energy refill reports the purchase limit, not full energy.
        message = productID switch
        {
            _ when owned == null && offer == null => "ID_PRODUCT_NOT_FOUND",
            _ when owned?.IsSoldOut() == true => "ID_ERROR_PURCHASE_LIMIT_REACHED",
            "currency_pvp_energy_refill" when IsExactlyFull(stat.PVP) => "ID_PVP_ENERGY_IS_FULL",
            "currency_pve_energy_refill" when IsExactlyFull(stat.PVE) => "ID_PVE_ENERGY_IS_FULL",
            _ when givesHeroes && IsFull(stat.MercInfo) => "ID_MERCENARY_INVENTORY_FULL",
            _ when givesTalismans && IsFull(stat.TalismanInfo) => "ID_TALISMAN_INVENTORY_FULL",
            _ => "",
        };
        return message == "";
    }

    /// <summary>
    /// Energy above the maximum, such as 12 of 10, is not exactly full.
    /// </summary>
    private static bool IsExactlyFull(EnergyInfo energy) => energy.EnergyLeft == energy.MaxEnergy;

    /// <summary>
    /// Unknown slots count as free; 50 of 50 is full.
    /// </summary>
    private static bool IsFull(StatInfo? slots) => slots != null && slots.Count >= slots.Limit;
}
