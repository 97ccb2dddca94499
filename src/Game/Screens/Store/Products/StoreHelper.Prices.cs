using System.Globalization;
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.UI;

namespace Brask.Pellam.UI.Store;

// How prices and quantities are written.
public static partial class StoreHelper
{
    /// <summary>Whether the player has enough of the currency; for real money, whether payments are possible.</summary>
    public static bool UserCanBuy(StoreProduct product) => product.IsIAP
        ? InAppPurchaseManager.InAppPurchaseAvailable()
        : GameCurrency.UserCanBuy(GameCurrency.GetCurrencyForGamedataId(product.PriceType), (int)product.Price);

    public static string FormatQuantity(StoreProduct product)
    {
        if (product.GetUserProduct() == null || product.Consumable is not { } consumable)
            return Localize("ID_ITEM_QUANTITY_TEXT", product.Quantity.ToString("N0", CultureInfo.CurrentCulture));
        return consumable.GetID() is ("pve_energy_refill" or "pvp_energy_refill") and var refill
            ? GameCurrency.GetInlineIconForCurrency(GameCurrency.GetCurrencyForGamedataId(refill)) + Localize("ID_GLOBAL_REFILL")
            : GameCurrency.GetFormattedCurrencyForIConsumable(consumable);
    }

    public static string FormatPrice(StoreProduct product)
    {
        if (!product.IsIAP)
            return GameCurrency.FormatWithIcon(GameCurrency.GetCurrencyForGamedataId(product.PriceType), product.Price);
        return product.GetUserProduct()?.Product?.ProductInfo?.price ?? "? " + product.Price.ToString(CultureInfo.CurrentCulture);
    }

    public static string FormatStrikethroughPrice(PriceConfig former) => former.IsIAP()
        ? "$" + former.Price.ToString(CultureInfo.CurrentCulture)
        : GameCurrency.FormatWithIcon(GameCurrency.GetCurrencyForGamedataId(former.CurrencyId), former.Price);

    private static string Localize(string id, params object?[] args) => ServiceLocator.Require<ILocalizationProvider>().Localize(id, args);
}
