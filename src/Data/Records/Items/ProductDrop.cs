/*
 * Represents one given thing and answers the questions IConsumable asks about it. Type is parsed
 * into a consumable type, which decides where an answer comes from: heroes take their texts from
 * the payload, while most other answers come from the entry that Consumables.FindByProduct finds
 * for this drop. Where nothing is found, the texts and paths are empty strings, not null.
 */
using Newtonsoft.Json;

namespace Brask.Client.Model;

/// <summary>One thing that a purchase, gift, claim or battle gives.</summary>
public class ProductDrop : IConsumable
{
    /// <summary>A name of the consumable types.</summary>
    [JsonProperty("type")] public string Type { get; set; } = "";

    /// <summary>What is given: an item, currency, hero or talisman.</summary>
    [JsonProperty("key")] public string Key { get; set; } = "";

    /// <summary>
    /// GetQuantity returns this value alone; Extra and Bonus aren't added to it.
    /// </summary>
    [JsonProperty("value")] public int Quantity { get; set; }
    [JsonProperty("extra")] public int Extra { get; set; }
    [JsonProperty("bonus")] public int Bonus { get; set; }

    /// <summary>The quantity that didn't fit.</summary>
    [JsonProperty("overflow_qty")] public int OverflowQty { get; set; }

    /// <summary>The currency given in compensation.</summary>
    [JsonProperty("overflow_currency")] public int OverflowCurrency { get; set; }

    [JsonProperty("payload")] public ProductDropPayload? Payload { get; set; }

    public string GetID() => Key;

    /// <summary>
    /// Parsed anew at each call, so a changed Type takes effect at once.
    /// </summary>
    public Consumables.Types ConsumableType() => Consumables.ParseType(Type);

    public string GetIcon(bool fullPath) => Consumables.FindByProduct(this)?.GetIcon(fullPath) ?? "";

    public int GetQuantity() => Quantity;

    /// <summary>
    /// A hero's name needs the payload and its game data, otherwise it is empty. A talisman without
    /// a payload is still named, through one obtained from Key.
    /// </summary>
    public string GetLocalizedName() => ConsumableType() switch
    {
        Consumables.Types.MERCENARY => Payload?.Mercenary?.GetGameData() is { } hero ? RecordContext.Current.Localize(hero.LocalizationName) : "",
        Consumables.Types.TALISMAN => (Payload?.Talisman ?? Talisman.GetTalismanDrop(Key)).GetLocalizedName(),
        _ => Consumables.FindByProduct(this)?.GetLocalizedName() ?? "",
    };

    /// <summary>
    /// Unlike the name, a talisman's description comes from the general lookup, not from the
    /// payload.
    /// </summary>
    public string GetLocalizedDescription() => ConsumableType() == Consumables.Types.MERCENARY
        ? Payload?.Mercenary?.GetGameData() is { } hero ? RecordContext.Current.Localize(hero.LocalizationDescription) : ""
        : Consumables.FindByProduct(this)?.GetLocalizedDescription() ?? "";

    public string GetLocalizedCardText() => Consumables.FindByProduct(this)?.GetLocalizedCardText() ?? "";

    /// <summary>
    /// Heroes and talismans share one card template per type, whatever their key.
    /// </summary>
    public string GetCardPath(bool fullPath) => ConsumableType() switch
    {
        Consumables.Types.TALISMAN => fullPath ? "Sarvik/Cards/TalismanCard" : "TalismanCard",
        Consumables.Types.MERCENARY => fullPath ? "Sarvik/Cards/CharacterCard" : "CharacterCard",
        _ => Consumables.FindByProduct(this)?.GetCardPath(fullPath) ?? "",
    };

    public int GetSellValue() => 0;

    public bool IsExtra() => Extra > 0;

    /// <summary>
    /// The payload is shared with the copy, so a change inside it shows in both. A new property
    /// must be added here, or copies lose it.
    /// </summary>
    public ProductDrop Clone() => new()
    {
        Type = Type,
        Key = Key,
        Quantity = Quantity,
        Extra = Extra,
        Bonus = Bonus,
        OverflowQty = OverflowQty,
        OverflowCurrency = OverflowCurrency,
        Payload = Payload,
    };
}
