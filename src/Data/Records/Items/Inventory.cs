/*
 * Holds the player's items and tokens as two separate lists. Category queries search the items
 * only and return a new list with the same item objects, so changing a quantity there changes the
 * inventory; tokens are found by id, or null.
 */
using Newtonsoft.Json;

namespace Brask.Client.Model;

/// <summary>The player's inventory.</summary>
public sealed class Inventory
{
    [JsonProperty("id")] public string ID { get; set; } = "";

    /// <summary>The items.</summary>
    [JsonProperty("recipes")] public List<InventoryItem> Recipes { get; set; } = [];

    [JsonProperty("tokens")] public List<InventoryToken> Tokens { get; set; } = [];

    public InventoryToken? GetToken(string tokenId) => Tokens.Find(token => token.Id == tokenId);

    public List<IInventoryItem> GetItemsOfCategory(InventoryCategory category) => GetItemsOfCategories([category]);

    public List<IInventoryItem> GetItemsOfCategories(List<InventoryCategory> categories) =>
        [.. Recipes.Where(item => categories.Contains(item.InventoryCategory))];
}
