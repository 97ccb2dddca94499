/*
 * Answers what a product contains, from two sources. The IGenericProduct members go through
 * FindMainItem to the first featured item, while GetGuildGifts parses the GuildGifts text on
 * demand and keeps the result.
 */
using Brask.Client.Gamedata;
using Brask.Pellam;
using Newtonsoft.Json;

namespace Brask.Client.Model;

// What a purchase gives to the buyer and the buyer's clan.
public sealed partial class Product
{
    /// <summary>
    /// Filled by the first successful parse; later changes to GuildGifts no longer show. Clone
    /// copies the text but not this list.
    /// </summary>
    private List<ProductDrop>? _guildGuifts;

    /// <summary>Keys and amounts: "gem:2,ruby:1".</summary>
    [JsonProperty("guild_gifts")] public string GuildGifts { get; set; } = "";

    public string GenericProductID => ID;

    public Type GenericProductType => typeof(Product);

    public float GenericProductPrice => Price;

    public Consumables.Types GenericProductCurrencyType => CurrencyType;

    /// <summary>
    /// Check this before the members that use FindMainItem, which log an error for a product
    /// without items.
    /// </summary>
    public bool HasConsumable => FeaturedItems.Count > 0;

    public string ItemID => FindMainItem("an ID, returning null")?.Key ?? "";

    public Consumables.Types GenericProductConsumableType =>
        FindMainItem("a consumable type, returning ability type")?.ConsumableType() ?? Consumables.Types.NONE;

    public IConsumable? GenericProductGetConsumble => FindMainItem("a consumable, returning null");

    /// <returns>Null for a product without gifts.</returns>
    public List<ProductDrop>? GetGuildGifts()
    {
        if (_guildGuifts == null && !string.IsNullOrEmpty(GuildGifts))
        {
            // "gem:2,ruby:1" gives two drops, of 2 and 1. A piece without a colon is dropped
            // silently, and parts after a second colon are ignored.
            _guildGuifts = [.. GuildGifts.Split(',')
                .Select(gift => gift.Split(':'))
                .Where(gift => gift.Length >= 2)
                .Select(gift => CreateGift(gift[0], GamedataNumbers.ParseInt(gift[1])))];
        }
        return _guildGuifts;
    }

    /// <summary>
    /// A key that is not found gives a drop with an empty type.
    /// </summary>
    private static ProductDrop CreateGift(string key, int quantity) => new()
    {
        Key = key,
        Quantity = quantity,
        Type = Consumables.FindItemByKey(key, -1)?.ConsumableType().ToString() ?? "",
    };

    /// <summary>
    /// Logs but does not throw; the null result becomes "", NONE or null in the callers. The
    /// parameter only completes the log message.
    /// </summary>
    private ProductDrop? FindMainItem(string wanted)
    {
        if (!HasConsumable)
            LogManager.LogError($"If the product doesn't have a featured item we can't get {wanted}");
        return FeaturedItems.FirstOrDefault();
    }
}
