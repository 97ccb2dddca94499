/*
 * Turns prices and quantities into display text, where game currencies become an inline icon with
 * a number and real money uses the platform's own price text when there is one.
 */
using System.Globalization;
using Brask.Client.Model;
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
        // Only a product made from a UserProduct passes on its consumable's id; an offer of the
        // rotating store leaves it empty.
        string id = product.GetUserProduct() != null ? product.Consumable?.GetID() ?? "" : "";
        var currency = GameCurrency.GetCurrencyForGamedataId(id);
        // Refills are caught before the currency check, so they show a word instead of a number.
        if (id is "pve_energy_refill" or "pvp_energy_refill")
            return $"{GameCurrency.GetInlineIconForCurrency(currency)} {Texts.Localize("ID_GLOBAL_REFILL")}";
        return currency != GameCurrency.Type.None ? FormatAmount(currency, product.Quantity) : Texts.Localize("ID_ITEM_QUANTITY_TEXT", product.Quantity);
    }

    public static string FormatPrice(StoreProduct product)
    {
        if (!product.IsIAP)
            return FormatAmount(GameCurrency.GetCurrencyForGamedataId(product.PriceType), product.Price);
        // The + binds tighter than ??, so the question mark belongs to the fallback alone: without
        // a platform price, 4.99 reads "? 4.99" where the culture writes a decimal point.
        return product.GetUserProduct()?.Product?.ProductInfo?.price ?? "? " + product.Price.ToString(CultureInfo.CurrentCulture);
    }

    public static string FormatStrikethroughPrice(PriceConfig former) => former.IsIAP()
        ? "$" + former.Price.ToString(CultureInfo.CurrentCulture)
        : FormatAmount(GameCurrency.GetCurrencyForGamedataId(former.CurrencyId), former.Price);

    /// <param name="currencyId">The currency's key in the game data.</param>
    public static string FormatAmount(string currencyId, int amount) => FormatAmount(GameCurrency.GetCurrencyForGamedataId(currencyId), amount);

    /// <summary>
    /// Takes a float so that product prices and whole amounts share one way of writing.
    /// </summary>
    private static string FormatAmount(GameCurrency.Type currency, float amount) =>
        $"{GameCurrency.GetInlineIconForCurrency(currency)} {GameCurrency.FormatCurrencyValue(amount)}";
}
