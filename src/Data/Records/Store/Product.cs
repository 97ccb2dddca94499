using Newtonsoft.Json;

namespace Brask.Client.Model;

/// <summary>Something that the store sells. Its times are Unix timestamps in seconds.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed partial class Product : IGenericProduct
{
    [JsonProperty("_id")] public string ID { get; set; } = "";
    [JsonProperty("name")] public string Name { get; set; } = "";
    [JsonProperty("desc")] public string Description { get; set; } = "";

    /// <summary>The product is on sale.</summary>
    [JsonProperty("active")] public bool Active { get; set; }

    [JsonProperty("hidden")] public bool Hidden { get; set; }

    /// <summary>Real money is <see cref="Consumables.Types.IN_APP_PURCHASE"/>.</summary>
    [JsonProperty("currencyType")] public Consumables.Types CurrencyType { get; set; }

    [JsonProperty("price")] public float Price { get; set; }

    /// <summary>The product is a random draw.</summary>
    [JsonProperty("gacha")] public bool Gacha { get; set; }

    [JsonProperty("one_time_only")] public bool OneTimeOnly { get; set; }
    [JsonProperty("tot_drops")] public int TotalDrops { get; set; }
    [JsonProperty("prism")] public bool Prism { get; set; }
    [JsonProperty("prism_refresh")] public int PrismRefresh { get; set; }

    /// <summary>The product is a subscription.</summary>
    [JsonProperty("club")] public bool ClubCard { get; set; }

    [JsonProperty("club_card_days")] public int ClubCardDays { get; set; }

    /// <summary>The product's id in the platform's store.</summary>
    [JsonProperty("bundle_id")] public string ProductBundleId { get; set; } = "";

    /// <summary>What is in it. The first one is what the product is about.</summary>
    [JsonProperty("items")] public List<ProductDrop> FeaturedItems { get; set; } = [];

    [JsonProperty] public ProductTokens? Tokens { get; set; }
    [JsonProperty("token_refresh")] public float TokenRefresh { get; set; }

    /// <summary>0 for a product that stays.</summary>
    [JsonProperty("expires")] public int ExpiresAt { get; set; }

    [JsonProperty("category")] public string Category { get; set; } = "";
    [JsonProperty("recipe_name")] public string RecipeName { get; set; } = "";
    [JsonProperty("sub_exp_at")] public int SubscriptionExpiresAt { get; set; }
    [JsonProperty("sub_next_claim")] public int SubscriptionNextClaimAt { get; set; }
    [JsonProperty("payload")] public ProductPayload? Payload { get; set; }
    [JsonProperty("bought")] public bool Bought { get; set; }
    [JsonProperty("restriction_type")] public ProductLimitType RestrictionType { get; set; }
    [JsonProperty("restriction_qty")] public int RestrictionQuantity { get; set; }

    /// <summary>The kinds of reward that a draw can give: "MERCENARY", "TALISMAN_FILTER".</summary>
    [JsonProperty] public Dictionary<string, bool> PossibleDrops { get; set; } = [];

    /// <summary>Fetched from the platform's store.</summary>
    [JsonProperty] public ProductInfo? ProductInfo { get; set; }

    /// <summary>The product that this one was made of.</summary>
    public Product? OriginalProduct => null;

    public bool IsIAP() => CurrencyType == Consumables.Types.IN_APP_PURCHASE;

    public bool IsExpired() => ExpiresAt > 0 && RecordContext.Current.Now > ExpiresAt;

    public bool IsSubscriptionActive() => RecordContext.Current.Now < SubscriptionExpiresAt;

    public int SubscriptionDaysRemaining() => (int)((SubscriptionExpiresAt - RecordContext.Current.Now) / 86400);
}
