/*
 * Makes a shop offer out of a drop by adding a price, a currency and purchase state. As the offer
 * is itself the drop, the IGenericProduct members answer from its own fields, without a search
 * through featured items as in Product. Only members marked for JSON are serialized, so the
 * computed ones stay out.
 */
using System.Globalization;
using Newtonsoft.Json;

namespace Brask.Client.Model;

/// <summary>An offer of the <see cref="RotatingStore"/>.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class RotatingStoreItem : ProductDrop, IGenericProduct
{
    [JsonProperty("_uid")] public int ID { get; set; }
    [JsonProperty("currency_type")] public Consumables.Types CurrencyType { get; set; }
    [JsonProperty("price")] public int Price { get; set; }
    [JsonProperty("bought")] public bool Bought { get; set; }
    [JsonProperty("max_qty")] public int MaxQuantity { get; set; }
    [JsonProperty("price_multi")] public int PriceMulti { get; set; }

    /// <summary>Several can be bought at once.</summary>
    [JsonProperty("multi")] public bool BuyMulti { get; set; }

    [JsonProperty("displayPayload")] public RotatingStoreItemPayload? ItemPayload { get; set; }

    /// <summary>
    /// The text form by which RotatingStore.GetProductByID finds an offer; the invariant culture
    /// keeps it the same on every device.
    /// </summary>
    public string UID => ID.ToString(CultureInfo.InvariantCulture);

    /// <summary>
    /// The item's key, not the offer's UID: two offers of the same item share it.
    /// </summary>
    public string GenericProductID => Key;

    public Type GenericProductType => typeof(RotatingStoreItem);

    public float GenericProductPrice => Price;

    public string ItemID => Key;

    public Consumables.Types GenericProductCurrencyType => CurrencyType;

    public Consumables.Types GenericProductConsumableType => ConsumableType();

    public IConsumable GenericProductGetConsumble => this;
}
