using Brask.Pellam;
using Brask.Sarvik.UI;

namespace Brask.Client.Model;

// What the player pays. The platform's store itself takes and shows real money.
public sealed partial class Product
{
    /// <param name="multiCount">How often the product is bought at once.</param>
    public bool UserCanBuy(int multiCount) =>
        ProductIsPurchaseable(multiCount)
        && FindCurrency() is not GameCurrency.Type.None and var currency
        && GameCurrency.UserCanBuy(currency, multiCount * (int)Price);

    /// <param name="currencyCost">Of a recipe: its currencies instead of its items.</param>
    /// <param name="multiCount">How often the product is bought at once.</param>
    public string GetFormattedPrice(bool currencyCost, int multiCount)
    {
        if (RecipeCosts.Count > 0)
            return currencyCost ? GetRecipeCurrencyCost(multiCount) : GetRecipeItemsCost();
        return FindCurrency() is not GameCurrency.Type.None and var currency
            ? GameCurrency.FormatWithIcon(currency, Price * multiCount)
            : "";
    }

    private GameCurrency.Type FindCurrency()
    {
        var currency = GameCurrency.ConsumableTypeToCurrencyType(CurrencyType);
        if (currency == GameCurrency.Type.None)
            LogManager.LogError($"Invalid currency type: {CurrencyType}");
        return currency;
    }
}
