/*
 * Joins a product with one player's stored history of it, to tell whether he may buy it and to
 * carry out the steps of a purchase. The caller keeps the order: check IsListed and IsSoldOut, pay
 * with SpendToken or Charge, then call Deliver, which checks no limit itself. The values are
 * worked out anew at each read, so one instance stays right across several purchases.
 */
namespace Brask.Server;

/// <summary>A product as one player finds it now, with his purchase count and free tokens.</summary>
internal sealed class ProductOffer(Player player, Product product)
{
    public bool IsListed => product.Active && !product.IsExpired() && !(product.OneTimeOnly && PurchaseCount > 0);

    /// <summary>
    /// With a quantity of 3, the purchase at count 2 passes and the next is refused.
    /// </summary>
    public bool IsSoldOut => product.RestrictionType != ProductLimitType.NONE && PurchaseCount >= product.RestrictionQuantity;

    /// <summary>Free tokens that the server has given, and the items that count as tokens of this product.</summary>
    public ProductTokens Tokens => new() { _count = History.FreeTokens, _inventory = player.CountItem(product.RecipeName), TotalUsedCount = History.UsedTokens };

    /// <summary>In the running day, week or month; for other limits, ever.</summary>
    private int PurchaseCount => History.ResetsAt == ResetsAt ? History.Count : 0;

    /// <summary>The Unix timestamp at which the count starts anew, or 0 if it never does. Weeks begin on Monday, in UTC.</summary>
    private double ResetsAt
    {
        get
        {
            var today = player.Call.Now.Date;
            // On a Sunday the weekly term is 7 - 6 = 1 day, on a Monday 7 - 0 = 7, so the reset is
            // always ahead. The monthly case goes back to the 1st before adding a month, so
            // January 31 gives February 1.
            var reset = product.RestrictionType switch
            {
                ProductLimitType.DAILY => today.AddDays(1),
                ProductLimitType.WEEKLY => today.AddDays(7 - (((int)today.DayOfWeek + 6) % 7)),
                ProductLimitType.MONTHLY => today.AddDays(1 - today.Day).AddMonths(1),
                _ => DateTime.UnixEpoch,
            };
            return (reset - DateTime.UnixEpoch).TotalSeconds;
        }
    }

    private ProductHistory History
    {
        // A product without history reads as all zeros, and nothing is stored until the setter
        // runs.
        get => player.State<ProductHistories>().GetValueOrDefault(product.ID) ?? new();
        set => player.State<ProductHistories>()[product.ID] = value;
    }

    public UserProduct Describe()
    {
        var listed = product.Clone();
        listed.PossibleDrops = product.PossibleDrops;
        listed.Tokens = Tokens;
        listed.Bought = PurchaseCount > 0;
        return new() { Product = listed, Tokens = Tokens, PurchasedCount = PurchaseCount, RefreshAt = ResetsAt };
    }

    public void AddFreeTokens(int count) => History = History with { FreeTokens = History.FreeTokens + count };

    /// <summary>
    /// Counts on from PurchaseCount, not History.Count: after 3 purchases yesterday under a daily
    /// limit, today's first stores 1 with the new reset time.
    /// </summary>
    public void CountPurchase() => History = History with { Count = PurchaseCount + 1, ResetsAt = ResetsAt };

    public void SpendToken()
    {
        if (History.FreeTokens > 0)
            AddFreeTokens(-1);
        else
            player.Pay(product.RecipeName, 1);
        // Reads History again, so the free token taken above stays taken.
        History = History with { UsedTokens = History.UsedTokens + 1 };
    }

    public void Charge(int count = 1)
    {
        // Recipe costs replace the price; the two are never both charged.
        if (product.RecipeCosts.Count > 0)
            player.Pay(product.RecipeCosts, count);
        else
            player.Pay(product.CurrencyType, (long)product.Price * count);
        RefuseUselessRefill(ItemKeys.PveEnergyRefill, player.Stat.PVE, "ID_PVE_ENERGY_IS_FULL");
        RefuseUselessRefill(ItemKeys.PvpEnergyRefill, player.Stat.PVP, "ID_PVP_ENERGY_IS_FULL");
    }

    public ProductDropWrapper Deliver()
    {
        CountPurchase();
        if (product.ClubCard)
        {
            UnlistedProductsFeature.ExtendSubscription(player, product);
            return new() { Tokens = Tokens };
        }
        // Drops is set before Tokens, so the token count includes what was just granted.
        return new() { Drops = product.Gacha ? Summons.Draw(player, product) : player.Grant(product.FeaturedItems), Tokens = Tokens };
    }

    /// <summary>
    /// Refuses just when the refill is the product's sole item and no energy is missing; a bundle
    /// with other items passes.
    /// </summary>
    private void RefuseUselessRefill(string refillKey, EnergyInfo energy, string textId) =>
        Refusal.Unless(product.FeaturedItems is not [var only] || only.Key != refillKey || energy.Missing > 0, textId);

    /// <summary>
    /// ResetsAt names the period that Count belongs to, while both token numbers run on across
    /// periods.
    /// </summary>
    private sealed record ProductHistory(int Count = 0, double ResetsAt = 0, int FreeTokens = 0, int UsedTokens = 0);

    private sealed class ProductHistories : Dictionary<string, ProductHistory>;
}
