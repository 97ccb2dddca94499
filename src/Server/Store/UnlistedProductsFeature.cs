/*
 * Looks up products by category, takes their cost and grants their items, keeping timers,
 * subscription ends and spent stars in the player's UnlistedProductClaims. A timed chest goes
 * through StartChestTimer and then OpenTimedChest, which also works without a timer at full price.
 * A subscription is extended by ProductOffer.Deliver through ExtendSubscription, and
 * ClaimSubscription then hands out its items once a day. Essence and gems share Exchange, which
 * charges through ProductOffer but records no purchase.
 */
namespace Brask.Server;

/// <summary>
/// Serves the products of content/server/unlisted_products.json, which have requests of their own and no place in the
/// store: timed chests, the star chest, subscriptions, essence and crafted gems.
/// </summary>
public sealed class UnlistedProductsFeature : ServerFeature
{
    /// <summary>
    /// These constants are compared exactly with the Category of the products in the content.
    /// </summary>
    private const string TimedChest = "PVP_CHEST";
    private const string StarChest = "FREE_CHEST";
    private const string Subscription = "SUBSCRIPTION";
    private const string Essence = "ESSENCE";
    private const string Gem = "ITEMS";

    public override void MapRoutes(Routes routes)
    {
        routes.Add("/products/timer/start", StartChestTimer);
        routes.Add("/products/chest/timer/buy", OpenTimedChest);
        routes.Add("/products/star-chest/claim", ClaimStarChest);
        routes.Add("/products/subscription/claim", ClaimSubscription);
        // No id is passed, so the first essence product in the content is used.
        routes.Add("/products/essence", (PlayerCall call, int qty) => Exchange(call.Player, GetProduct(call, Essence), qty));
        routes.Add("/inventory/gem/craft", CraftGem);
    }

    /// <summary>What was paid for stays: a subscription may end at any time.</summary>
    public override void LimitTimes(Player player)
    {
        var (call, claims) = (player.Call, player.State<UnlistedProductClaims>());
        // Loops over a copy because the body writes to the dictionary. A chest that is no longer
        // in the content gets a wait of 0.
        foreach (var (id, end) in claims.ChestTimerEnds.ToList())
            claims.ChestTimerEnds[id] = call.Limit(end, TimeSpan.FromSeconds(FindProduct(call, TimedChest, id)?.TokenRefresh ?? 0));
        // A claim is never due later than the next midnight, so a later stored time is pulled back
        // to it.
        foreach (var (id, time) in claims.NextClaims.ToList())
            claims.NextClaims[id] = Math.Min(time, StartOfDay(call, 1));
    }

    /// <summary>Subscriptions are bought like any product, with "/products/buy".</summary>
    internal static Product? FindSubscription(ServerCall call, string id) => FindProduct(call, Subscription, id);

    internal static void ExtendSubscription(Player player, Product product)
    {
        var ends = player.State<UnlistedProductClaims>().SubscriptionEnds;
        // Extends from the later of the current end and today's midnight, so buying early loses no
        // days. With 30 days, an end 10 days after midnight moves to 40, while a lapsed or new
        // subscription gets 30, today included.
        ends[product.ID] = Math.Max(ends.GetValueOrDefault(product.ID), StartOfDay(player.Call, 0)) + TimeSpan.FromDays(product.ClubCardDays).TotalSeconds;
    }

    private static void StartChestTimer(PlayerCall call, string recipeId, string productId)
    {
        var chest = GetProduct(call, TimedChest, productId);
        // The chest must be owned but isn't used up yet; OpenTimedChest takes it.
        Refusal.Unless(chest.RecipeName == recipeId && call.Player.CountItem(recipeId) > 0, "ID_ERROR_NOT_ENOUGH_FUNDS");
        // TryAdd refuses a second timer for the same chest id, even after the first has run out,
        // until opening the chest removes the entry.
        Refusal.Unless(call.Player.State<UnlistedProductClaims>().ChestTimerEnds.TryAdd(chest.ID, call.NowSeconds + chest.TokenRefresh));
    }

    // The price is for opening a chest whose timer has not run out.
    private static ProductDropWrapper OpenTimedChest(PlayerCall call, string productId)
    {
        var (player, chest) = (call.Player, GetProduct(call, TimedChest, productId));
        player.Pay(chest.RecipeName, 1);
        // Remove stands first, so opening clears the timer even when the player pays to open
        // early. Without a timer the price is due as well.
        if (!player.State<UnlistedProductClaims>().ChestTimerEnds.Remove(chest.ID, out double end) || call.NowSeconds < end)
            player.Pay(chest.CurrencyType, (long)chest.Price);
        return new() { Drops = player.Grant(chest.FeaturedItems) };
    }

    // The chest's price is in stars of won levels. Each star counts once.
    private static ProductDropWrapper ClaimStarChest(PlayerCall call)
    {
        var (claims, chest) = (call.Player.State<UnlistedProductClaims>(), GetProduct(call, StarChest));
        int stars = new CampaignProgress(call.Player).Campaigns
            .SelectMany(campaign => campaign.ActiveLevelMap.Values).Sum(level => level.Stars.Count(star => star.Value));
        // Added before the check, which thus sees the new total: with 20 spent, a price of 10 and
        // 25 stars won, 30 is too many and the claim is refused.
        claims.SpentStars += (int)chest.Price;
        Refusal.Unless(claims.SpentStars <= stars, "ID_ERROR_NOTHING_TO_COLLECT");
        return new() { Drops = call.Player.Grant(chest.FeaturedItems) };
    }

    private static ProductDropWrapper ClaimSubscription(PlayerCall call, string productId)
    {
        var (claims, product) = (call.Player.State<UnlistedProductClaims>(), GetProduct(call, Subscription, productId));
        // Missing entries read as 0, so without a subscription nothing is due, while a first claim
        // is due at once.
        bool isDue = call.NowSeconds < claims.SubscriptionEnds.GetValueOrDefault(productId) && call.NowSeconds >= claims.NextClaims.GetValueOrDefault(productId);
        Refusal.Unless(isDue, "ID_ERROR_NOTHING_TO_COLLECT");

        // The next claim opens at midnight, not 24 hours later: after one at 23:50, the next is
        // possible ten minutes on. Missed days aren't made up.
        claims.NextClaims[productId] = StartOfDay(call, 1);
        return new() { Drops = call.Player.Grant(product.FeaturedItems), SubscriptionNextClaimAt = (int)claims.NextClaims[productId] };
    }

    private static Inventory CraftGem(PlayerCall call, string gemId, int qty)
    {
        Exchange(call.Player, GetProduct(call, Gem, gemId), qty);
        return call.Player.Inventory;
    }

    private static void Exchange(Player player, Product product, int count)
    {
        // Stops a count of zero or less before it can reach the payment as a zero or negative
        // amount.
        if (count < 1)
            throw Refusal.BadRequest();

        new ProductOffer(player, product).Charge(count);
        // Multiplies in 64 bits and caps the result: 1,000 times 3,000,000 would overflow an int
        // and gives 2,147,483,647 instead.
        product.FeaturedItems.ForEach(item => player.Grant(item.Key, (int)Math.Min((long)item.Quantity * count, int.MaxValue)));
    }

    private static double StartOfDay(ServerCall call, int daysFromNow) => (call.Now.Date.AddDays(daysFromNow) - DateTime.UnixEpoch).TotalSeconds;

    /// <summary>
    /// A null id matches the first product of the category. Callers choose what a missing product
    /// means: GetProduct refuses, LimitTimes goes on.
    /// </summary>
    private static Product? FindProduct(ServerCall call, string category, string? id) =>
        call.Content.Read<List<Product>>("unlisted_products").Find(product => product.Category == category && (id == null || product.ID == id));

    private static Product GetProduct(ServerCall call, string category, string? id = null) =>
        FindProduct(call, category, id) ?? throw new Refusal("ID_PRODUCT_NOT_FOUND", Refusal.NotFoundCode);

    /// <summary>A player's progress with these products. Times are UTC seconds, by product id.</summary>
    private sealed class UnlistedProductClaims
    {
        /// <summary>
        /// An entry stays from the start of the timer until the chest is opened.
        /// </summary>
        public Dictionary<string, double> ChestTimerEnds { get; } = [];
        public Dictionary<string, double> SubscriptionEnds { get; } = [];
        public Dictionary<string, double> NextClaims { get; } = [];
        /// <summary>
        /// A running total that is compared with all stars won, which are counted afresh at each
        /// claim.
        /// </summary>
        public int SpentStars { get; set; }
    }
}
