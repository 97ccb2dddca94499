using Brask.Client.Gamedata;
using Brask.Pellam.UI.Store;
using Brask.Sarvik.UI;
using Newtonsoft.Json;

namespace Brask.Client.Model;

/// <summary>A shop whose offers the server renews.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class RotatingStore : ITimedStore, IExpandableStore
{
    [JsonProperty("_pid")] public string ID { get; set; } = "";

    /// <summary>A Unix timestamp in seconds.</summary>
    [JsonProperty("expires_at")] public long ExpiresAt { get; set; }

    /// <summary>How often the player paid for new offers.</summary>
    [JsonProperty("p_count")] public int RefreshCount { get; set; }

    [JsonProperty("products")] public List<RotatingStoreItem> Products { get; set; } = [];
    [JsonProperty("price")] public int RefreshPrice { get; set; }

    /// <summary>The currency of <see cref="RefreshPrice"/>.</summary>
    [JsonProperty("currencyType")] public Consumables.Types CurrencyType { get; set; }

    /// <summary>The number of offer slots that the player has.</summary>
    [JsonProperty("p_limit")] public int ProductLimit { get; set; }

    public double RefreshTime => ExpiresAt;

    public int RefreshCost => RefreshPrice;

    public string RefreshCostType => GameCurrency.GetCurrencyGamedataId(GameCurrency.ConsumableTypeToCurrencyType(CurrencyType));

    public int MaxSize => RecordContext.Current.Gamedata?.RotatingStoreUnlockCosts.GetMaxUnlockSize() ?? 0;

    public int CurrentSize => ProductLimit;

    public int NextExpansionPrice => FindNextExpansion()?.Cost ?? 0;

    public string NextExpansionCurrencyId => FindNextExpansion()?.CurrencyId ?? "sc";

    public RotatingStoreItem? GetProductByID(string id) => Products.Find(offer => offer.UID == id);

    private RotatingStoreUnlockCostsData? FindNextExpansion() => RecordContext.Current.Gamedata?.RotatingStoreUnlockCosts.FindByPK(ProductLimit + 1);
}
