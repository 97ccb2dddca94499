using Brask.Client.Gamedata;
using Brask.Pellam;
using Brask.Sarvik.UI;
using Newtonsoft.Json;

namespace Brask.Client.Model;

// Some products cost several currencies and items at once.
public sealed partial class Product
{
    private const string ITEM_ICON = "<sprite=\"currency\" index=8>";

    /// <summary>Keys and amounts: "hc:100,crystal:3".</summary>
    [JsonProperty("recipe_costs")] private string _recipeCosts = "";

    public List<GamedataKeyValueStringInteger> RecipeCosts
    {
        get
        {
            var costs = new List<GamedataKeyValueStringInteger>();
            if (string.IsNullOrEmpty(_recipeCosts))
                return costs;
            foreach (string piece in _recipeCosts.Split(','))
            {
                if (piece.Split(':') is [var key, var amount])
                    costs.Add(new(key, GamedataNumbers.ParseInt(amount)));
                else
                    LogManager.LogError($"Invalid key value: {piece}");
            }
            return costs;
        }
    }

    /// <param name="multiCount">How often the product is bought at once.</param>
    public string GetRecipeCurrencyCost(int multiCount)
    {
        var costs = RecipeCosts;
        return costs.Count == 0
            ? RecordContext.Current.Localize("ID_BUTTON_COST_FREE")
            : GameCurrency.BuildCostString(costs.FindAll(IsCurrency), multiCount);
    }

    /// <returns>What the player has of each item, and what it takes when that is more than one.</returns>
    public string GetRecipeItemsCost()
    {
        var costs = RecipeCosts;
        return costs.Count == 0
            ? RecordContext.Current.Localize("ID_BUTTON_COST_FREE")
            : string.Concat(costs.FindAll(IsItem).Select(cost => cost.GetValue() > 1
                ? $"{ITEM_ICON}{CountItem(cost)}/{cost.GetValue()}"
                : $"{ITEM_ICON} ×{CountItem(cost)}"));
    }

    public int GetRecipeCurrencyCostAsInt(int multiCount) => RecipeCosts.FindAll(IsCurrency).Sum(cost => multiCount * cost.GetValue());

    /// <returns>What the player has of all items, and what it takes of those that it takes several of.</returns>
    public (int Owned, int Needed) GetRecipeItemsInventoryCount()
    {
        var items = RecipeCosts.FindAll(IsItem);
        return (items.Sum(CountItem), items.Select(cost => cost.GetValue()).Where(amount => amount > 1).Sum());
    }

    /// <summary>False also for a product without a recipe.</summary>
    public bool HasRecipeItemsCost(int multiCount)
    {
        var costs = RecipeCosts;
        return costs.Count > 0 && costs.FindAll(IsItem).TrueForAll(cost => CountItem(cost) >= multiCount * cost.GetValue());
    }

    /// <summary>False also for a product without a recipe.</summary>
    public bool HasRecipeCurrencyCost(int multiCount)
    {
        var costs = RecipeCosts;
        return costs.Count > 0 && costs.FindAll(IsCurrency).TrueForAll(cost =>
            GameCurrency.UserCanBuy(GameCurrency.GetCurrencyForGamedataId(cost.Key), multiCount * cost.GetValue()));
    }

    /// <returns>int.MaxValue for a recipe without items.</returns>
    public int CheckHowManyRecipeCanBuyByItems() => RecipeCosts.FindAll(IsItem)
        .Select(cost => cost.GetValue() is not 0 and var amount ? CountItem(cost) / amount : 0)
        .DefaultIfEmpty(int.MaxValue).Min();

    public bool ProductIsPurchaseable(int multiCount) =>
        RecipeCosts.Count == 0 || (HasRecipeItemsCost(multiCount) && HasRecipeCurrencyCost(multiCount));

    private static bool IsCurrency(GamedataKeyValueStringInteger cost) =>
        GameCurrency.GetCurrencyForGamedataId(cost.Key) != GameCurrency.Type.None;

    private static bool IsItem(GamedataKeyValueStringInteger cost) => !IsCurrency(cost);

    private static int CountItem(GamedataKeyValueStringInteger cost) =>
        RecordContext.Current.GetItemQuantity(cost.Key);
}
