/*
 * Checks buying through the store manager, the rotating stall and the older product catalogue
 * against a local server. Most tests give the player funds with Arrange, buy through the Buy
 * helper or collect an error through Refusal, and then compare balances and inventory.
 * StoreManager keeps its refresh flag in a static member, which outlives a single instance.
 * Expected limits and restocks depend on the test clock, which Pass moves.
 */
using Brask.Client.Model;
using Brask.Events;
using Brask.Pellam.Managers;
using Brask.Sarvik.Managers;
using Brask.Sarvik.Utilities.Store;
using Brask.Server;

namespace Brask.Tests.Store;

public sealed class StoreManagerTests : OnlineTest
{
    private static IStoreManager Store => Get<IStoreManager>();

    [Fact]
    public void Every_product_for_game_currency_can_be_bought()
    {
        Arrange(player =>
        {
            // The amounts are measured so that GuildCurrency and PVPCurrency end at exactly zero
            // after all purchases. A changed price or a new product needs a change here too.
            player.Grant([new("hc", 1000), new("gc", 120), new("pc", 550), new("item_lamp_oil", 1), new("item_splinter_fragment", 10), new("item_guest_light", 1)]);
            // A refill is refused while the energy is full, so one point of each kind is spent
            // first.
            player.Pay(ItemKeys.PveEnergy, 1);
            player.Pay(ItemKeys.PvpEnergy, 1);
        });

        // The refills first: other products bring energy.
        foreach (var product in Store.GetProducts().Select(owned => owned.Product!).Where(product => !product.IsIAP()).Reverse())
            Buy(product.ID);

        // Compares the stored heroes with the client's list, so a purchase that reaches only one
        // side is noticed.
        Assert.Equal(Stored(player => player.Heroes.Count), Get<MercenaryManager>().UserMercenaries.Mercenaries!.Count);
        Assert.Equal(4, Get<TalismanManager>().GetAllTalismans().Count);
        Assert.Equal((3, 5), (Get<InventoryManager>().GetQuantity("item_lamp_oil"), Get<InventoryManager>().GetQuantity("item_potion_small")));
        Assert.Equal((0, 0), (Stat.GuildCurrency, Stat.PVPCurrency));
    }

    [Fact]
    public void A_weekly_limit_ends_on_monday()
    {
        Arrange(player => player.Grant("hc", 1000));
        Buy("travel_bag");

        Assert.Equal("ID_ERROR_PURCHASE_LIMIT_REACHED", Refusal("travel_bag"));
        var offer = Store.GetProductById("travel_bag")!;
        // RefreshAt counts seconds since the Unix epoch and falls on Monday at midnight. The
        // refused second attempt has not raised the count, which is still 1.
        Assert.Equal((1, new DateTime(2030, 3, 11)), (offer.PurchasedCount, DateTime.UnixEpoch.AddSeconds(offer.RefreshAt)));
        Pass(TimeSpan.FromHours(12));
        Buy("travel_bag");
    }

    [Fact]
    public void A_refused_purchase_says_why_and_costs_nothing()
    {
        Assert.Equal("ID_PRODUCT_NOT_FOUND", Refusal("first_light"));
        Assert.Equal("ID_ERROR_NOT_ENOUGH_FUNDS", Refusal("oil_lamp"));
        Assert.Equal("ID_ERROR_NOT_ENOUGH_FUNDS", Refusal("scholars_box"));
        Assert.Equal("ID_PVE_ENERGY_IS_FULL", Refusal("currency_pve_energy_refill"));
        Assert.Equal("ID_PVP_ENERGY_IS_FULL", Refusal("currency_pvp_energy_refill"));
        InAppPurchaseManager.Instance!.DestroyNow();
        Assert.Equal("IAP with Invalid Product ID", Refusal("rose_pouch"));
        // These two go to the service directly, past the manager and its own checks.
        Refused<ProductDropWrapper>(done => Get<Client.Service.ProductService>().Buy("rose_pouch", false, null, done));
        Refused<ProductDropWrapper>(done => Get<Client.Service.ProductService>().Buy("calling_lamp", true, null, done));

        // The balance is read from the stored player after all the refusals, so a charge that the
        // client did not notice would show too.
        Assert.Equal(100, Stored(player => player.Stat.TotalPremiumCurrency));
    }

    /// <summary>Whoever tries again gets what he has paid for. Who comes back later buys another one.</summary>
    [Fact]
    public void A_purchase_whose_answers_were_unreadable_is_not_paid_again()
    {
        Arrange(player => player.Grant("hc", 1000));
        int funds = Stat.TotalPremiumCurrency;
        LoseAnswer();
        Buy("coin_sack");
        // The first attempt was paid and the retry was free, so this is one price. If the retry
        // were charged, it would be two, and the check below would expect six prices against four
        // really spent.
        int price = funds - Stat.TotalPremiumCurrency;
        LoseAnswer();
        Pass(TimeSpan.FromMinutes(2));
        Buy("coin_sack");
        // One price for the first pair and two for the second, because after two minutes the
        // repeated purchase counts as a new one.
        Assert.Equal(funds - (3 * price), Stat.TotalPremiumCurrency);

        void LoseAnswer()
        {
            // The server has carried out the purchase by then. Only its answer is replaced, so the
            // client sees a failure for something already paid.
            Server.Faults.Forge = (path, answer) => path == "/products/buy" ? "<html>" : answer;
            Refusal("coin_sack");
            Server.Faults.Forge = null;
        }
    }

    [Fact]
    public void Ten_summons_need_ten_free_slots()
    {
        Arrange(player =>
        {
            player.Grant("hc", 1900);
            // Room for 19 more: the first ten fit and leave 9 places, one too few for the next
            // ten.
            player.Stat.MercInfo!.Limit = player.Heroes.Count + 19;
        });

        var drops = Call<ProductDropWrapper>(done => Store.MultiBuyProduct(Store.GetProductById("calling_lamp")!, done)).Drops;
        var error = Refused<ProductDropWrapper>(done => Store.MultiBuyProduct(Store.GetProductById("calling_lamp")!, done));

        Assert.Equal(10, drops.Count(drop => Get<MercenaryManager>().HasMercenary(drop.Payload!.Mercenary!.ID)));
        // The 1000 left would pay for ten more, as 100 + 1900 - 1000 shows, so the refusal comes
        // from the missing slots and not from the funds.
        Assert.Equal(("ID_MERCENARY_INVENTORY_FULL", 1000), (error.message, Stat.TotalPremiumCurrency));
    }

    [Fact]
    public void The_badge_of_a_summon_follows_its_items()
    {
        Assert.Equal(0, Badges());
        // The item is what pays for oil_lamp, so the badge appears with it and goes when the
        // purchase uses it up.
        Arrange(player => player.Grant("item_lamp_oil"));
        Assert.Equal(1, Badges());
        Buy("oil_lamp");
        Assert.Equal(0, Badges());
        Assert.Equal(["calling_lamp", "oil_lamp", "splinter_lamp_fragment", "guest_lamp"], Store.GetGachaProducts().Select(owned => owned.Product!.ID));

        static int Badges() => NotificationsManager.Instance.GetNotificationsCountForID(NotificationType.GACHA, "oil_lamp");
    }

    [Fact]
    public void The_stall_sells_each_offer_once_grows_and_is_restocked()
    {
        Arrange(player => player.Grant([new("hc", 900), new("sc", 5000)]));
        var offer = Store.GetRotatingStoreProducts()[0];
        int had = Get<InventoryManager>().GetQuantity(offer.Key), balance = Stat.GetCurrency(offer.CurrencyType), price = offer.Price;
        // Changes only the client's copy. The balance must still fall by the price noted before,
        // so the server's price decides.
        offer.Price = 1;

        Buy(offer.UID, ProductCategories.ROTATING);
        Assert.Equal((had + offer.Quantity, balance - price), (Get<InventoryManager>().GetQuantity(offer.Key), Stat.GetCurrency(offer.CurrencyType)));
        Assert.Equal("ID_PRODUCT_NOT_FOUND", Refusal(offer.UID, ProductCategories.ROTATING));

        balance = Stat.TotalPremiumCurrency;
        Call(done => Store.ExpandRotatingStore(done));
        // Started without waiting, so that the next call meets a refresh still under way. That one
        // is refused silently and must not be charged: 50 and 20 are one expansion and one
        // refresh.
        Store.PayToRefreshRotatingStore(null);
        Assert.True(Refused<RotatingStore>(Store.PayToRefreshRotatingStore).silent);
        Assert.Equal((balance - 50 - 20, 5), (Stat.TotalPremiumCurrency, Store.GetRotatingStore()!.CurrentSize));

        // Kept from before the restock, because after six hours this offer must no longer be for
        // sale.
        string outdated = Store.GetRotatingStoreProducts()[0].UID;
        Pass(TimeSpan.FromHours(6));
        Assert.Equal("ID_PRODUCT_NOT_FOUND", Refusal(outdated, ProductCategories.ROTATING));
    }

    [Fact]
    public void A_restart_ends_a_running_refresh_and_a_failed_fetch_is_reported()
    {
        Store.PayToRefreshRotatingStore(null);
        // The flag set by the running refresh is static, so a new manager has to clear it.
        // Otherwise refreshes would stay blocked after a restart.
        _ = new StoreManager(new VimoProductRulesHelper());
        Assert.False(StoreManager.UpdatingRotatingStore);

        // The type is written in full because the Refusal helper of this class hides its short
        // name.
        Server.Routes.Replace("/store", void (PlayerCall _) => throw Brask.Server.Refusal.NotAllowed());
        Refused(done => Store.GetUserStore(done));
        // The failed fetch must leave the products loaded earlier in place.
        Assert.NotEmpty(Store.GetProducts());
    }

    [Fact]
    public void The_older_catalogue_buys_and_keeps_one_receipt_for_a_product()
    {
        var products = ProductsManager.Instance!;
        Call(products.GetStore);
        Call<ProductDropWrapper>(done => products.BuyProduct(products.GetProductById("coin_sack")!, done));
        products.StoreLocalPurchase("coin_sack", "old");
        products.StoreLocalPurchase("coin_sack", "new");

        Assert.Equal(4000, Stat.SoftCurrency);
        Assert.Equal(["keepers_chest", "travel_bag", "scholars_box"], products.GetSpecials().Select(product => product.ID));
        // Receipts are kept by product, so the second one for coin_sack replaces the first.
        Assert.Equal([new("coin_sack", "new")], products.GetLocalPurchases().Purchases);
    }

    private void Buy(string id, string category = "") => Call<ProductDropWrapper>(done => Store.Buy(id, category, done));

    private string Refusal(string id, string category = "") => Refused<ProductDropWrapper>(done => Store.Buy(id, category, done)).message;
}
