namespace Brask.Client.Model;

public sealed partial class Product
{
    /// <summary>Without the tokens, the drops and the platform's prices, which belong to the original.</summary>
    public Product Clone() => new()
    {
        ID = ID,
        Name = Name,
        Description = Description,
        Active = Active,
        Hidden = Hidden,
        CurrencyType = CurrencyType,
        Price = Price,
        Gacha = Gacha,
        OneTimeOnly = OneTimeOnly,
        TotalDrops = TotalDrops,
        Prism = Prism,
        PrismRefresh = PrismRefresh,
        ClubCard = ClubCard,
        ClubCardDays = ClubCardDays,
        ProductBundleId = ProductBundleId,
        FeaturedItems = FeaturedItems,
        TokenRefresh = TokenRefresh,
        ExpiresAt = ExpiresAt,
        Category = Category,
        RecipeName = RecipeName,
        _recipeCosts = _recipeCosts,
        SubscriptionExpiresAt = SubscriptionExpiresAt,
        SubscriptionNextClaimAt = SubscriptionNextClaimAt,
        Bought = Bought,
        GuildGifts = GuildGifts,
        RestrictionType = RestrictionType,
        RestrictionQuantity = RestrictionQuantity,
        Payload = Payload?.Clone(),
    };
}
