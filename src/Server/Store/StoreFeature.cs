/*
 * Lists the store for a player and sells from it, with ProductOffer keeping limits, tokens and
 * payment for each product. Buy and MultiBuy both look up the product and go through Purchase,
 * which checks, charges and delivers one piece at a time. Orders paid with real money take another
 * path: ClaimPaidOrders calls Deliver directly, with no charge or limit check, though the purchase
 * still counts towards the limits.
 */
namespace Brask.Server;

/// <summary>Sells the products of content/server/products.json.</summary>
public sealed class StoreFeature : ServerFeature
{
    /// <summary>
    /// This id and the next must exist in the content, because SetUpPlayer looks them up with
    /// GetProduct, which throws for an unknown one.
    /// </summary>
    private const string TutorialSummon = "first_light";
    private const string VeteranFreeSummon = "splinter_lamp_fragment";

    public override void MapRoutes(Routes routes)
    {
        routes.Add("/store", GetStore, storeAnswer: false);
        routes.Add("/products/buy", Buy);
        routes.Add("/products/multibuy", MultiBuy);
        routes.Add("/products/check-purchase", ClaimPaidOrders);
    }

    public override void SetUpPlayer(Player player, PlayerPreset preset)
    {
        // Counts the summon as bought without charging or granting anything. A veteran gets this
        // and the free token below.
        if (preset is PlayerPreset.AfterTutorial or PlayerPreset.Veteran)
            new ProductOffer(player, GetProduct(player.Call, TutorialSummon)).CountPurchase();
        if (preset == PlayerPreset.Veteran)
            new ProductOffer(player, GetProduct(player.Call, VeteranFreeSummon)).AddFreeTokens(1);
    }

    public override void AddToSetUp(PlayerCall call, SetUpClientResponse setUp) => setUp.UserStore = GetStore(call);

    internal static List<Product> Products(ServerCall call) => call.Content.Read<List<Product>>("products");

    /// <summary>
    /// Store products win over subscriptions with the same id. Other unlisted products, such as
    /// chests, can't be bought this way, as the fallback searches subscriptions alone.
    /// </summary>
    private static Product GetProduct(ServerCall call, string id) =>
        Products(call).Find(product => product.ID == id)
        ?? UnlistedProductsFeature.FindSubscription(call, id)
        ?? throw new Refusal("ID_PRODUCT_NOT_FOUND", Refusal.NotFoundCode);

    /// <summary>
    /// Reading the store may change the player's state, since Current renews a stall whose time is
    /// over.
    /// </summary>
    private static UserStore GetStore(PlayerCall call) => new()
    {
        RotatingStore = RotatingStoreFeature.Current(call),
        UserProducts = [.. Products(call).Select(product => new ProductOffer(call.Player, product)).Where(offer => offer.IsListed).Select(offer => offer.Describe())],
    };

    private static ProductDropWrapper Buy(PlayerCall call, string productId, bool freeToken = false) =>
        Purchase(call, GetProduct(call, productId), freeToken, 1)[0];

    private static List<ProductDropWrapper> MultiBuy(PlayerCall call, string productId, int buyCount, bool freeToken = false)
    {
        var product = GetProduct(call, productId);
        // A product without a payload or MultiBuyCount compares with null, which is false, so it
        // is refused. With a MultiBuyCount of 10, counts from 1 to 10 pass.
        return buyCount >= 1 && buyCount <= product.Payload?.MultiBuyCount ? Purchase(call, product, freeToken, buyCount) : throw Refusal.BadRequest();
    }

    /// <summary>Tokens pay as far as they go, and the rest is charged. Without any token, a purchase with tokens is refused.</summary>
    private static List<ProductDropWrapper> Purchase(PlayerCall call, Product product, bool useTokens, int count)
    {
        var offer = new ProductOffer(call.Player, product);
        // Products for real money are refused here; they are delivered through ClaimPaidOrders.
        Refusal.Unless(offer.IsListed && !product.IsIAP(), "ID_PRODUCT_NOT_FOUND");
        Refusal.Unless(!useTokens || offer.Tokens.Total > 0, "ID_ERROR_NOT_ENOUGH_FUNDS");

        var purchases = new List<ProductDropWrapper>();
        // Limit and tokens are checked again for each piece, as each delivery changes them. With 2
        // tokens and a count of 5, two pieces take tokens and three are charged. If the limit
        // leaves room for 2, the third turn throws and no list is returned.
        while (purchases.Count < count)
        {
            Refusal.Unless(!offer.IsSoldOut, "ID_ERROR_PURCHASE_LIMIT_REACHED");
            if (useTokens && offer.Tokens.Total > 0)
                offer.SpendToken();
            else
                offer.Charge();
            purchases.Add(offer.Deliver());
        }

        call.Player.CheckRoomFor(purchases.SelectMany(purchase => purchase.Drops));
        return purchases;
    }

    /// <summary>What has been paid is granted whatever the limits say.</summary>
    private static List<ProductDropWrapper> ClaimPaidOrders(PlayerCall call) => PaidOrders.TakeUngranted(call.Player).ConvertAll(order =>
    {
        // Orders name the bundle id, not the product's ID. An order that matches no product is a
        // server error, not a refusal to the player.
        var product = Products(call).Find(product => product.ProductBundleId == order.GoodsKey)
            ?? throw new KeyNotFoundException($"No product has the paid bundle id '{order.GoodsKey}'.");
        var purchase = new ProductOffer(call.Player, product).Deliver();
        purchase.receipt = order.PaymentId.ToString();
        MarkAsBought(call.Player.Stat, purchase.Drops);
        call.Player.Stat.LastIAP = (int)call.NowSeconds;
        return purchase;
    });

    /// <summary>Currency bought for real money is kept apart from the earned, and spent last.</summary>
    private static void MarkAsBought(UserStat stat, List<ProductDrop> drops)
    {
        // Runs after the grant, so the drops already lie in the earned balance and are moved from
        // there. With 500 dropped and a balance of 700, 200 stay earned; with a balance of 300,
        // just 300 move, so it can't fall below zero.
        int premium = Math.Min(stat.PremiumCurrency, drops.Where(drop => drop.Key == ItemKeys.Premium).Sum(drop => drop.Quantity));
        int soft = Math.Min(stat.FreeSoftCurrency, drops.Where(drop => drop.Key == ItemKeys.Soft).Sum(drop => drop.Quantity));
        (stat.PremiumCurrency, stat.IAPCurrency) = (stat.PremiumCurrency - premium, stat.IAPCurrency + premium);
        (stat.FreeSoftCurrency, stat.PaidSoftCurrency) = (stat.FreeSoftCurrency - soft, stat.PaidSoftCurrency + soft);
    }
}
