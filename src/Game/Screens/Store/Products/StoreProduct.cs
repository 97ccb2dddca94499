using Brask.Client;
using Brask.Client.Model;
using Brask.Pellam.Managers;
using Brask.Sarvik.UI;

namespace Brask.Pellam.UI.Store;

/// <summary>A snapshot of a product as the store shows it: of a listed product, or of an offer of the rotating store.</summary>
public sealed partial class StoreProduct
{
    public const string IAP = "iap";

    private readonly SpecialConfig? _specialConfig;

    public StoreProduct(UserProduct owned)
    {
        Product = owned;
        (CurrentPurchased, CooldownTime) = (owned.PurchasedCount, owned.RefreshAt);
        if (owned.Product is not { } product)
            return;

        Id = product.ID;
        (Price, PriceType) = (product.Price, GetPriceType(product.CurrencyType));
        Category = product.Category;
        NameLoc = product.Name;
        DescLoc = product.Description;
        if (product.HasConsumable)
        {
            Consumable = product.GenericProductGetConsumble;
            SubHeaderLoc = GetCardText(product.ItemID);
        }

        ExpireTime = product.ExpiresAt;
        LimitType = product.RestrictionType;
        MaxPurchases = product.RestrictionQuantity;
        if (product.Payload?.ProductView is not { } view)
            return;

        Priority = view.Priority;
        TagConfig = view.Tag;
        IconLayoutConfig = view.IconLayoutConfig;
        _specialConfig = view.SpecialConfig;
        (StrikethroughPriceConfig, BackgroundIconConfig) = (view.StrikedThroughPrice, view.BackgroundIconConfig);
        FeaturedIconConfigs = view.FeaturedItemConfigs;
        GuildGiftConfigs = view.GuildItemConfigs;
        ContentsText = view.ContentsText;
        SubHeaderLoc = view.CheckoutSubHeader;
    }

    public StoreProduct(RotatingStoreItem offer)
    {
        Product = offer;
        Id = offer.Key;
        (Price, PriceType) = (offer.Price, GetPriceType(offer.CurrencyType));
        Category = ProductCategories.ROTATING;
        NameLoc = Texts.Localize(offer.GetLocalizedName());
        DescLoc = Texts.Localize(offer.GetLocalizedDescription());
        Consumable = offer;
        LimitType = ProductLimitType.ABSOLUTE;
        MaxPurchases = 1;
        CurrentPurchased = offer.Bought ? 1 : 0;
        SubHeaderLoc = GetCardText(offer.ItemID);
        IconLayoutConfig = new()
        {
            Icons = [new() { TemplateType = "card", Id = offer.Key, TemplateName = GetCard(offer), Quantity = offer.Quantity }],
        };
    }

    /// <summary>The <see cref="UserProduct"/> or <see cref="RotatingStoreItem"/> that it was made of.</summary>
    public object Product { get; }

    public string Id { get; } = "";

    /// <summary>What the store manager buys it by: offers of the rotating store may share their <see cref="Id"/>.</summary>
    public string PurchaseId => GetRotatingStoreItem()?.UID ?? Id;

    public float Price { get; }

    /// <summary>A currency's key in the game data, or <see cref="IAP"/> for real money.</summary>
    public string PriceType { get; } = "";

    /// <summary>One of the <see cref="ProductCategories"/>.</summary>
    public string Category { get; } = "";

    /// <summary>A text id; of an offer of the rotating store the text itself.</summary>
    public string NameLoc { get; } = "";

    /// <inheritdoc cref="NameLoc"/>
    public string DescLoc { get; } = "";

    /// <summary>What the product is about.</summary>
    public IConsumable? Consumable { get; }

    public Consumables.Types ConsumableType => Consumable?.ConsumableType() ?? Consumables.Types.NONE;

    public int Quantity => Consumable?.GetQuantity() ?? 0;

    /// <summary>A Unix timestamp in seconds; 0 for none.</summary>
    public int ExpireTime { get; }

    public int Priority { get; }

    public TagConfig? TagConfig { get; }

    public IconLayoutConfig? IconLayoutConfig { get; }

    /// <summary>What is in it.</summary>
    public List<IconConfig> FeaturedIconConfigs { get; } = [];

    /// <summary>What the buyer's clan gets.</summary>
    public List<IconConfig> GuildGiftConfigs { get; } = [];

    public string ContentsText { get; } = "";

    public PriceConfig? StrikethroughPriceConfig { get; }

    public IconConfig? BackgroundIconConfig { get; }

    public string SubHeaderLoc { get; } = "";

    public ProductLimitType LimitType { get; }

    public int CurrentPurchased { get; }

    public int MaxPurchases { get; }

    /// <summary>When the limit counts anew, as a Unix timestamp in seconds.</summary>
    public double CooldownTime { get; }

    /// <summary>The cell says the name itself, so that plain items come without their card.</summary>
    private static string GetCard(IConsumable item) => item.GetCardPath(fullPath: false) is not ("" or "ItemCard") and var card ? card : "ItemPicture";

    private static string GetPriceType(Consumables.Types currency) => currency == Consumables.Types.IN_APP_PURCHASE
        ? IAP
        : GameCurrency.GetCurrencyGamedataId(GameCurrency.ConsumableTypeToCurrencyType(currency));

    private static string GetCardText(string itemId) => RecordContext.Current.Gamedata?.Items.FindByPK(itemId)?.CardText ?? "";
}
