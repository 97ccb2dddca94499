/*
 * Buys things in the store through its screens and compares what the player owns before and after.
 * GoToFeature takes a place such as "CURRENCY/coin_sack", a shelf and a product, and leads to that
 * product's checkout, where a tap on Buy follows; real money also needs Pay on the payment sheet.
 * Arrange changes the player on the server, and EnterHub comes after it so that the client starts
 * from the changed state. Later tests cover the rotating stall, the passing of time and films.
 */
using Brask.Client;
using Brask.Client.Model;
using Brask.Events;
using Brask.Pellam.Managers;
using Brask.Pellam.UI.Store;
using Brask.Sarvik;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Engine;
using static Brask.Sarvik.UI.SarvikFeatureNavigation;

namespace Brask.Tests.Store;

public sealed class StoreScreenTests : HubTest
{
    private const string Buy = "_Price";
    private const string Pay = "ID_PRETENDED_PAYMENT_AGREE";

    private static int Price(string id) => (int)Get<IStoreManager>().GetProductById(id)!.Product!.Price;

    /// <summary>
    /// An id that stands for a currency is read from the user's balances, and any other one is
    /// counted in the inventory, so tests can ask for prices and goods alike.
    /// </summary>
    private static int Owned(string id) => GameCurrency.GetCurrencyForGamedataId(id) is not GameCurrency.Type.None and var currency
        ? GameCurrency.GetUserCurrencyValue(currency)
        : Get<InventoryManager>().GetQuantity(id);

    [Theory]
    [InlineData("CURRENCY/coin_sack", "hc", "sc", 3000)]
    [InlineData("guild/clan_oil", "gc", "item_lamp_oil", 3)]
    [InlineData("PVP/arena_star", "pc", "awaken_star", 1)]
    [InlineData("SPECIALS/scholars_box", "hc", "item_scroll_common", 2)]
    public void A_purchase_takes_the_price_brings_the_goods_and_closes_the_checkout(string place, string currency, string item, int amount)
    {
        // The part after the slash is the product's id. Balances and price are read before the
        // purchase, because both balances change with it.
        string id = place.Split('/')[1];
        int balance = Owned(currency), had = Owned(item), price = Price(id);

        GoToFeature(Feature.Store, place);
        Tap(Buy);

        Until(() => Find<StoreWindowController>() is { TopMostWindow: true } && Owned(item) != had);
        Assert.Equal((balance - price, had + amount), (Owned(currency), Owned(item)));
    }

    [Fact]
    public void Who_lacks_medals_is_led_to_the_castle_whose_sieges_pay_some()
    {
        Arrange(player => player.Stat.PVPCurrency = 0);
        EnterHub();
        GoToFeature(Feature.Store, "PVP/arena_star");
        Tap(Buy);
        UntilFront<StoreNoFundsController>();
        Tap("To the sieges");
        UntilFront<CastleMainMenuWindowController>();

        // Asks for a real opponent to show that the advice is true: the reward for a win must
        // contain some of the currency that was missing.
        var siege = Call<Brask.Client.Model.Siege>(done => Get<SiegeManager>().RegisterPartyAndGetOpponent(Get<PartyManager>().MainParty, [], done));
        Assert.Contains(siege.SiegeRewards!.WinOutcome!.Rewards!, reward => reward.GetID() == "pc" && reward.GetQuantity() > 0);
    }

    [Fact]
    public void What_is_sold_out_is_not_offered_again_even_if_the_store_does_not_answer()
    {
        _ = Errors;
        Arrange(player => player.Grant("pc", 1000));
        EnterHub();
        int owned = Owned("awaken_star");
        GoToFeature(Feature.Store, "PVP/arena_star");
        UntilFront<StoreGenericCheckoutController>();
        // Lets requests that are under way finish first, so that the refusal below meets only
        // those that follow the purchase.
        UntilIdle();
        using (Refusing("/store"))
        {
            Tap(Buy);
            Until(() => Find<StoreGenericCheckoutController>() == null && Owned("awaken_star") == owned + 1);
            // The star has come although "/store" is refused, so the cell must have learned from
            // the purchase alone that nothing is left.
            var sold = FindCells<StoreProductCellController>().Find(cell => cell.StoreProduct?.Id == "arena_star")!;
            Assert.False(sold.BuyButton!.IsActive);
            Assert.False(Get<IStoreManager>().IsProductPurchasable("arena_star", out string reason));
            Assert.Equal("ID_ERROR_PURCHASE_LIMIT_REACHED", reason);
        }
    }

    [Fact]
    public void An_offer_that_the_player_has_opened_himself_leaves_no_mark_on_the_market()
    {
        GoToFeature(Feature.Store, "SPECIALS/scholars_box");
        UntilFront<StoreSpecialCheckoutController>();
        Assert.Equal(0, NotificationsManager.Instance.GetNotificationsCountForType(NotificationType.STORE));
    }

    [Fact]
    public void Whoever_leaves_before_the_shelf_is_there_is_not_followed_by_its_checkout()
    {
        GoToFeature(Feature.Store, "CURRENCY/coin_sack");
        // Goes back at once, without waiting for the shelf. A checkout that still opened
        // afterwards would lie over the hub.
        Find<StoreWindowController>()!.OnBackButton();
        UntilFront<HubUIController>();
        Assert.Null(Find<StoreGenericCheckoutController>());
    }

    [Fact]
    public void Real_money_is_only_taken_after_the_payment_sheet()
    {
        int premium = Stat.TotalPremiumCurrency;
        GoToFeature(Feature.Store, "CURRENCY/rose_pouch");
        Tap(Buy);
        // Cancelling is no failure: the checkout closes, no gems come and no error is shown.
        Tap("ID_PRETENDED_CANCEL");
        Until(() => Find<StoreGenericCheckoutController>() == null);
        Assert.Equal(premium, Stat.TotalPremiumCurrency);
        Assert.False(Shows("Purchase failed"));

        GoToFeature(Feature.Store, "CURRENCY/rose_pouch");
        Tap(Buy);
        Tap(Pay);
        Until(() => Stat.TotalPremiumCurrency == premium + 120);
    }

    [Fact]
    public void Who_is_short_of_gems_gets_them_offered_and_the_purchase_closes_the_offer()
    {
        Arrange(player => player.Pay("hc", player.Stat.TotalPremiumCurrency - 10));
        EnterHub();
        GoToFeature(Feature.Store, "CURRENCY/coin_sack");
        Tap(Buy);

        // The sack costs 40 gems and 10 are left, so 30 are missing.
        UntilFront<UpsellWindowController>();
        // The offers are filled anew when the store has answered.
        Until(() => Shows("30 pieces are missing.") && !IsWaiting);
        Assert.Equal(10, Stat.TotalPremiumCurrency);
        Tap(FindCells<StoreProductCellController>().FindLast(cell => cell is { StoreProduct.Id: "rose_window" })!.BuyButton!);
        Until(() => Find<StoreGenericCheckoutController>() != null);
        Tap(Buy);
        Tap(Pay);

        // 710 is the 10 gems left and the 700 just bought. The 40 for the sack are not taken, so
        // the first purchase doesn't go through by itself once the gems are there.
        Until(() => Find<UpsellWindowController>() == null && Stat.TotalPremiumCurrency == 710);
    }

    [Fact]
    public void Without_billing_only_real_money_is_refused()
    {
        GoToFeature(Feature.Store, "CURRENCY/rose_pouch");
        Until(() => Find<StoreGenericCheckoutController>() != null);
        // Billing is removed only after the checkout has opened, so that the refusal has to come
        // from the tap on Buy. Coins for gems must still be sold, as they don't need it.
        InAppPurchaseManager.Instance!.DestroyNow();
        Tap(Buy);
        Until(() => Shows("The till is closed"));
        Tap("Continue");

        int coins = Stat.SoftCurrency;
        GoToFeature(Feature.Store, "CURRENCY/coin_sack");
        Tap(Buy);
        Until(() => Stat.SoftCurrency == coins + 3000);
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(5, true)]
    public void More_keys_than_the_ring_holds_can_be_filled_up_only_where_some_are_missing(int missing, bool isSold)
    {
        Arrange(player =>
        {
            // Energy is stored as the moment at which it will be full, so keys are taken away by
            // moving that moment forward. With 5 missing it lies 5 times RecoverSeconds after now;
            // with 0 it is now, and the ring is full.
            var full = player.Stat.PVE.Refill(player.Stat.PVE.MaxEnergy);
            player.Stat.SetPVE(new(player.Call.Now.Subtract(DateTime.UnixEpoch).TotalSeconds + missing * full.RecoverSeconds, full.MaxEnergy, 9));
        });
        EnterHub();
        int premium = Stat.TotalPremiumCurrency;

        GoToFeature(Feature.Store, "CONSUMABLE/currency_pve_energy_refill");
        Tap(Buy);
        if (isSold)
            Until(() => Stat.PVE.Missing == 0);
        else
            Until(() => Shows("The key ring is full"));
        // A refused refill must cost nothing, so the price is subtracted only where it was sold.
        Assert.Equal(premium - (isSold ? Price("currency_pve_energy_refill") : 0), Stat.TotalPremiumCurrency);
    }

    [Fact]
    public void The_checkout_of_torches_counts_the_torches_and_not_the_road_keys()
    {
        GoToFeature(Feature.Store, "CONSUMABLE/currency_pvp_energy_refill");
        Until(() => Find<StoreGenericCheckoutController>() != null);
        // The test needs torches and keys to differ in number, or the text that must be there and
        // the one that must not would be the same.
        Assert.True(Shows($"{Stat.PVP.EnergyLeft} of {Stat.PVP.MaxEnergy}"));
        Assert.False(Shows($"{Stat.PVE.EnergyLeft} of {Stat.PVE.MaxEnergy}"));
    }

    [Fact]
    public void A_talisman_from_the_stall_without_room_for_it_is_refused_and_leaves_the_checkout_usable()
    {
        Arrange(player =>
        {
            // Turns the first offer of the stall into a talisman and sets the limit to the present
            // count, so that not one more fits. The offer can still be opened, and only buying it
            // is refused.
            var offer = player.State<RotatingStore>().Products[0];
            (offer.Type, offer.Key) = (nameof(Consumables.Types.TALISMAN), "crow_luck_5:2:2");
            player.Stat.TalismanInfo!.Limit = player.Stat.TalismanInfo.Count;
        });
        EnterHub();
        GoToFeature(Feature.Store, "ROTATING");
        Until(() => Find<RotatingStoreProductCellController>() != null);
        Tap(Scenes.All<RotatingStoreProductCellController>().Find(cell => cell.StoreProduct!.ConsumableType == Consumables.Types.TALISMAN)!.BuyButton!);
        Until(() => Find<StoreGenericCheckoutController>() != null);

        Tap(Buy);

        Until(() => Shows("No room for another talisman"));
        Find<StoreGenericCheckoutController>()!.OnBackButton();
        Until(() => Find<StoreGenericCheckoutController>() == null);
    }

    [Fact]
    public void An_offer_that_the_stall_no_longer_has_is_refused_with_the_reason()
    {
        GoToFeature(Feature.Store, "ROTATING");
        Until(() => Find<RotatingStoreProductCellController>() != null);
        Tap(FindCells<RotatingStoreProductCellController>()[0].BuyButton!);
        UntilFront<StoreGenericCheckoutController>();
        string offer = Get<IStoreManager>().GetRotatingStoreProducts()[0].UID;

        // The stall changes its offers beneath the open checkout, which still holds the old one.
        // Waiting for another UID makes sure that the client knows the new offers before Buy is
        // tapped.
        Pass(TimeSpan.FromHours(6));
        Until(() => Get<IStoreManager>().GetRotatingStoreProducts()[0].UID != offer);
        Tap(Buy);

        Until(() => Shows("no longer on offer"));
    }

    [Fact]
    public void New_offers_that_have_come_by_themselves_are_not_paid_for()
    {
        GoToFeature(Feature.Store, "ROTATING");
        Until(() => Find<RotatingStoreProductCellController>() != null);
        int premium = Stat.TotalPremiumCurrency;
        Tap("Refresh");
        // Time passes while the question about the refresh is still open. Saying yes then must not
        // cost anything, since the new offers have come already.
        Pass(TimeSpan.FromHours(6));

        AcceptOffer();

        Until(() => Shows("new things already"));
        Assert.Equal(premium, Stat.TotalPremiumCurrency);
    }

    [Fact]
    public void What_was_sold_out_is_offered_again_after_midnight()
    {
        // The day is a Sunday, with which the weekly limit ends.
        Get<IStoreManager>().Buy("travel_bag", "SPECIALS", null);
        // The purchase is made without a callback, so coming to rest is the only sign that it is
        // done.
        UntilIdle();
        GoToFeature(Feature.Store, "SPECIALS");
        Until(() => Shows("Back soon"));

        // Twelve hours lead past midnight into Monday, and the open store has to show the change
        // by itself.
        Pass(TimeSpan.FromHours(12));

        Until(() => !Shows("Back soon"));
    }

    [Fact]
    public void The_stall_grows_and_is_unpacked_only_after_a_question()
    {
        int premium = Stat.TotalPremiumCurrency;
        GoToFeature(Feature.Store, "ROTATING");
        Until(() => Find<RotatingStoreProductCellController>() != null);
        string firstOffer = Get<IStoreManager>().GetRotatingStoreProducts()[0].UID;

        Tap("ID_BUTTON_EXPAND");
        // Declining the question must leave the gems alone. Only the two accepted ones are paid
        // for, 50 for the larger stall and 20 for the new offers.
        Tap("Back");
        Until(() => Find<AlertController>() == null);
        Assert.Equal(premium, Stat.TotalPremiumCurrency);

        Tap("ID_BUTTON_EXPAND");
        AcceptOffer();
        Until(() => Get<IStoreManager>().GetRotatingStore()!.CurrentSize == 5);
        Tap("Refresh");
        AcceptOffer();
        Until(() => Get<IStoreManager>().GetRotatingStoreProducts()[0].UID != firstOffer);
        Assert.Equal(premium - 50 - 20, Stat.TotalPremiumCurrency);
    }

    [Fact]
    public void Special_offers_stay_in_sight_when_the_store_answers_the_same_again()
    {
        GoToFeature(Feature.Store, "SPECIALS");
        UntilFront<StoreWindowController>();
        Until(() => FindCells<StoreProductCellController>().Count > 1);
        UntilIdle();
        Frame(40);

        Get<IStoreManager>().GetUserStore();
        UntilIdle();
        // Looks at every one of 20 frames, because a cell that fades out and in again would be
        // missed by a single check at the end.
        for (int i = 0; i < 20; i++)
        {
            Frame();
            Assert.All(FindCells<StoreProductCellController>(), cell => Assert.Equal(1, cell.Get<OpacityGroup>()!.Alpha));
        }
    }

    [Fact]
    public void New_offers_appear_in_the_open_stall_when_their_time_has_come()
    {
        GoToFeature(Feature.Store, "ROTATING");
        Until(() => Find<RotatingStoreProductCellController>() != null);
        UntilIdle();
        var store = Get<IStoreManager>();
        string firstOffer = store.GetRotatingStoreProducts()[0].UID;
        double end = store.GetRotatingStore()!.RefreshTime;

        // RefreshTime and Now are both in seconds, so the difference leads to the change and the 2
        // just beyond it.
        Pass(TimeSpan.FromSeconds(end - RecordContext.Current.Now + 2));
        Until(() => store.GetRotatingStore()!.RefreshTime > end);
        UntilIdle();
        Assert.DoesNotContain(firstOffer, Scenes.All<RotatingStoreProductCellController>().Select(cell => cell.StoreProduct!.PurchaseId));
    }

    [Fact]
    public void A_film_is_followed_by_a_rest_that_a_press_explains()
    {
        var button = UIPrefabsManager.Load<ButtonBaseController>(Const.WATCH_VIDEO_BUTTON_PREFAB)!;
        WindowsManager.AddToCanvas(button.Object, UILayer.POPUP);
        button.Get<VideoAdsButton>()!.SetTargetPlacement(RewardedVideoPlacement.ShopRefresh, "");
        Until(() => Shows("Watch a film"));

        Tap(button);
        Until(() => Find<PretendedVideoController>() is { IsIntroComplete: true });
        // While the film runs, something must lie over the hub's Store button, so that no tap gets
        // through to it.
        Assert.NotNull(ScreenState.FindObstacle(FindControls<Button>("Store")[^1]));
        Until(() => Find<PretendedVideoController>() == null && Shows("Next film in"));
        // The same button is pressed during the rest. It must give the reason and not start a
        // second film.
        Tap(button);

        Until(() => Shows("The projector is cooling down."));
        Assert.Null(Find<PretendedVideoController>());
    }

    [Fact]
    public void Cell_parts_outlive_one_of_two_screens_that_show_them()
    {
        string icons = Const.UI_BUNDLE + StoreHelper.STORE_WIDGET_ICON_PREFAB;
        var upsell = Get<UpsellWindowManager>();
        upsell.OpenUpsellWindow(UpsellType.Gem, 1, inStore: false);
        Until(() => Find<StoreProductCellController>()?.IsReady == true);
        upsell.CloseCurrentWindow();
        Until(() => Find<UpsellWindowController>() == null);
        // Closing the upsell window must not take the pool of icons with it, since the store
        // builds its cells from the same parts. Opening and closing the store afterwards shows
        // that they still work.
        Assert.True(Pellam.ScenePoolManager.HasPool(icons));

        Tap("Store");
        Until(() => Find<StoreProductCellController>()?.IsReady == true);
        Find<StoreWindowController>()!.OnBackButton();
        Until(() => Find<StoreWindowController>() == null && Find<HubUIController>() != null);
    }
}
