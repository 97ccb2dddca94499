using Brask.Client.Model;

namespace Brask.Pellam.UI.Store;

// What follows from the snapshot.
public sealed partial class StoreProduct
{
    public List<IconConfig>? Icons => IconLayoutConfig?.Icons;

    public int GetIconCount() => Icons?.Count ?? 0;

    public bool UseLayout => !string.IsNullOrEmpty(GetIconsLayout());

    public string? GetIconsLayout() => IconLayoutConfig?.Layout;

    public bool ShowTag => TagConfig != null;

    public bool ShowExpireTimeTag => ExpireTime > 0;

    public bool ShowBackground => BackgroundIconConfig != null;

    /// <summary>How many cells of the grid of special offers its tile covers.</summary>
    public int SpecialCellSize => _specialConfig?.Size ?? 0;

    /// <summary>The end of its tile's template path.</summary>
    public string SpecialCell => _specialConfig?.TemplateName ?? "";

    public string SpecialSubheader => _specialConfig?.SubHeader ?? "";

    public bool IsIAP => PriceType == IAP;

    /// <summary>The one offer of a list whose button stands out.</summary>
    public bool IsMainOffer { get; set; }

    public UserProduct? GetUserProduct() => Product as UserProduct;

    public RotatingStoreItem? GetRotatingStoreItem() => Product as RotatingStoreItem;

    public bool IsExpired => ExpireTime >= 1 && RecordContext.Current.Now > ExpireTime;

    /// <summary>The limit counts anew after a time.</summary>
    public bool ShowCooldown => LimitType is ProductLimitType.DAILY or ProductLimitType.WEEKLY or ProductLimitType.MONTHLY;

    public bool PurchaseLimitReached => LimitType != ProductLimitType.NONE && CurrentPurchased >= MaxPurchases;

    /// <returns>Empty for a product without a limit.</returns>
    public string GetPurchaseLimitText()
    {
        if (LimitType == ProductLimitType.NONE)
            return "";
        int remaining = MaxPurchases - CurrentPurchased;
        if (ShowCooldown)
        {
            string period = Texts.Localize("ID_STORE_PRODUCT_LIMIT_TYPE_" + LimitType);
            return Texts.Localize("ID_STORE_PURCHASE_LIMIT_FORMAT", CurrentPurchased, MaxPurchases, period, remaining);
        }

        return Texts.Localize(remaining == 1 ? "ID_STORE_PURCHASE_LEFT_FORMAT" : "ID_STORE_PURCHASES_LEFT_FORMAT", remaining);
    }

    /// <summary>For a product whose limit is reached.</summary>
    public string GetPurchasedStateText() => Texts.Localize(ShowCooldown ? "ID_STORE_PRODUCT_STATE_COOLDOWN" : "ID_STORE_PRODUCT_STATE_PURCHASED");
}
