namespace Brask.Server;

/// <summary>
/// The market stall: a few offers drawn from content/server/rotating_store.json, each to be bought once. The player also sees
/// what lies on the slots that he could add.
/// </summary>
public sealed class RotatingStoreFeature : ServerFeature
{
    public override void MapRoutes(Routes routes)
    {
        routes.Add("/products/rotating-store/get", Current);
        routes.Add("/products/rotating-store/refresh", PayToRefresh);
        routes.Add("/products/rotating-store/expand", Expand);
        routes.Add("/products/rotating-store/item/buy", Buy);
    }

    public override void LimitTimes(Player player)
    {
        if (player.Call.Store.Find<RotatingStore>(player.Id) is { } store)
            store.ExpiresAt = Math.Min(store.ExpiresAt, GetNextChange(player.Call));
    }

    /// <summary>The player's stall, renewed if its time is over. All stalls change at the same full hours.</summary>
    internal static RotatingStore Current(PlayerCall call)
    {
        var store = call.Player.State<RotatingStore>();
        if (store.ExpiresAt > call.NowSeconds)
            return store;

        var stall = ReadStall(call);
        store.ID = stall.Id;
        store.RefreshPrice = stall.Price;
        store.CurrencyType = stall.CurrencyType;
        store.ProductLimit = Math.Max(store.ProductLimit, stall.Slots);
        store.ExpiresAt = GetNextChange(call);
        store.RefreshCount = 0;
        return Restock(call, store);
    }

    internal static RotatingStore Restock(PlayerCall call, RotatingStore store)
    {
        // Ids are never used again, so a purchase from an outdated list can't buy another offer.
        int lastId = LastId(store);
        store.Products = [];
        return FillSlots(call, store, lastId);
    }

    private static RotatingStore PayToRefresh(PlayerCall call)
    {
        var store = Current(call);
        call.Player.Pay(store.CurrencyType, store.RefreshPrice);
        store.RefreshCount++;
        return Restock(call, store);
    }

    private static RotatingStore Expand(PlayerCall call)
    {
        var store = Current(call);
        Refusal.Unless(store.ProductLimit < store.MaxSize, "ID_ERROR_STALL_AT_MAX_SIZE");
        call.Player.Pay(store.NextExpansionCurrencyId, store.NextExpansionPrice);
        store.ProductLimit++;
        return store;
    }

    /// <summary>The client sends the whole offer, of which only the id counts.</summary>
    private static BuyRotatingStoreItemResponse Buy(PlayerCall call, int uid)
    {
        var store = Current(call);
        var offer = store.Products.Take(store.ProductLimit).FirstOrDefault(offer => offer.ID == uid && !offer.Bought)
            ?? throw new Refusal("ID_PRODUCT_NOT_FOUND", Refusal.NotFoundCode);
        call.Player.Pay(offer.CurrencyType, offer.Price);
        offer.Bought = true;
        var drops = call.Player.Grant(offer.Key, offer.Quantity);
        call.Player.CheckRoomFor(drops);
        return new() { RotatingStore = store, Drop = drops.Single() };
    }

    private static RotatingStore FillSlots(PlayerCall call, RotatingStore store, int lastId)
    {
        while (store.Products.Count < store.MaxSize)
        {
            var unlisted = ReadStall(call).Stock.FindAll(item => !store.Products.Exists(listed => listed.Key == item.Key));
            var offer = ServerJson.Copy(call.Random.Pick(unlisted));
            offer.ID = ++lastId;
            offer.MaxQuantity = 1;
            offer.PriceMulti = 1;
            store.Products.Add(offer);
        }

        return store;
    }

    private static long GetNextChange(ServerCall call)
    {
        long period = (long)TimeSpan.FromHours(ReadStall(call).Hours).TotalSeconds;
        return ((long)call.NowSeconds / period * period) + period;
    }

    private static int LastId(RotatingStore store) => store.Products.LastOrDefault()?.ID ?? 0;

    private static Stall ReadStall(ServerCall call) => call.Content.Read<Stall>("rotating_store");

    /// <param name="Price">Of a refresh.</param>
    private sealed record Stall(string Id, int Hours, int Slots, int Price, Consumables.Types CurrencyType, List<RotatingStoreItem> Stock);
}
