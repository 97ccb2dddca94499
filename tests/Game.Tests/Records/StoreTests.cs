/*
 * Checks the prices, contents and offers of the store. The constructor gives the player 250 hard
 * currency, 7 crystals and 5 gems, and the expected numbers below follow from these. Faulty
 * recipes and unsuitable currencies are reported as errors and do not throw, so a HeardErrors
 * collects the messages and tests compare the whole list at the end. That comparison also proves
 * that the earlier steps of such a test reported nothing.
 */
using Brask.Client;
using Brask.Client.Model;

namespace Brask.Tests.Model;

public sealed class StoreTests : IDisposable
{
    private const string ICON = "<sprite=\"currency\" index=8>";

    private readonly PlayedGame game = new("""{"items": {"pk": "id", "items": [{"id": "crystal", "type": "RECIPE"}]}}""");
    private readonly HeardErrors errors = [];

    public StoreTests()
    {
        game.UserStat!.PremiumCurrency = 250;
        game.Items.Add("crystal", 7);
        game.Items.Add("gem", 5);
    }

    public void Dispose()
    {
        errors.Dispose();
        game.Dispose();
    }

    [Fact]
    public void A_recipe_asks_for_items_and_currencies()
    {
        var product = Recipe("crystal:3,hc:100,gem:1");

        // Shows stock against need, 7/3, but for a price of one only the stock, ×5.
        Assert.Equal($"{ICON}7/3{ICON} ×5", product.GetRecipeItemsCost());
        Assert.Equal("<sprite=\"currency\" index=1>200", product.GetRecipeCurrencyCost(2));
        // The crystals allow 7 / 3 = 2 purchases and the gems 5, so the scarcer item decides. 12
        // is the stock of both items together.
        Assert.Equal((200, (12, 3), 2), (product.GetRecipeCurrencyCostAsInt(2), product.GetRecipeItemsInventoryCount(), product.CheckHowManyRecipeCanBuyByItems()));
        // A third purchase would need 9 crystals and 300 hard currency, and the player has enough
        // of neither.
        Assert.Equal([true, true, false], new[] { 1, 2, 3 }.Select(product.ProductIsPurchaseable));
        Assert.Equal([true, false], new[] { 2, 3 }.Select(Recipe("hc:100").HasRecipeCurrencyCost));
        // Without item costs nothing limits the count, which int.MaxValue expresses.
        Assert.Equal(int.MaxValue, Recipe("hc:100").CheckHowManyRecipeCanBuyByItems());
        // An empty recipe is free, not faulty: it can be bought and adds no error to the list
        // below.
        Assert.Equal((true, false, "ID_BUTTON_COST_FREE"), (Recipe("").ProductIsPurchaseable(1), Recipe("").HasRecipeItemsCost(1), Recipe("").GetRecipeItemsCost()));

        // An empty entry and one with three parts are reported and skipped, while the valid one is
        // kept.
        Assert.Equal("hc", Assert.Single(Recipe("hc:100,,crystal:3:4").RecipeCosts).Key);
        Assert.Equal(["Invalid key value: ", "Invalid key value: crystal:3:4"], errors);
    }

    [Fact]
    public void The_player_pays_whole_prices()
    {
        var product = PlayedGame.Read<Product>("""{"currencyType": "HARD_CURRENCY", "price": 83.9}""");
        Assert.Equal([true, false], new[] { 3, 4 }.Select(product.UserCanBuy));
        Assert.Equal("<sprite=\"currency\" index=1>252", product.GetFormattedPrice(currencyCost: false, 3));

        product.CurrencyType = Consumables.Types.IN_APP_PURCHASE;
        // Real money is not a currency the player holds, so both calls report an error and answer
        // false or an empty text.
        Assert.Equal((false, ""), (product.UserCanBuy(1), product.GetFormattedPrice(false, 1)));
        Assert.Equal(["Invalid currency type: IN_APP_PURCHASE", "Invalid currency type: IN_APP_PURCHASE"], errors);
    }

    [Fact]
    public void Products_know_their_contents_and_end()
    {
        // The first item gives the product its id and type. Expiry lies one second before the
        // game's time, and the subscription ends 129600 seconds after it, a day and a half, which
        // counts as 1 day.
        var product = PlayedGame.Read<Product>(
            """{"_id": "box", "items": [{"type": "RECIPE", "key": "crystal"}], "guild_gifts": "crystal:2,bad", "expires": 1699999999, "sub_exp_at": 1700129600, "payload": {"view": {"tag": {}}}}""");

        Assert.Equal(("crystal", Consumables.Types.RECIPE), (product.ItemID, product.GenericProductConsumableType));
        // The malformed "bad" is dropped without an error, and the gift's type comes from the
        // items table.
        Assert.Equal([("crystal", 2, "RECIPE")], product.GetGuildGifts()!.Select(gift => (gift.Key, gift.Quantity, gift.Type)));
        Assert.Equal((true, true, 1), (product.IsExpired(), product.IsSubscriptionActive(), product.SubscriptionDaysRemaining()));
        Assert.Equal(("box", "crystal", "red"), (product.Clone().ID, product.Clone().ItemID, product.Clone().Payload?.ProductView?.Tag?.GetColor()));
        // The gifts are written as the text that was read, including the part that could not be
        // used.
        Assert.Contains("\"guild_gifts\":\"crystal:2,bad\"", PlayedGame.Write(product));

        var empty = new Product();
        Assert.Equal(("", false), (empty.ItemID, empty.IsExpired()));
        Assert.Null(empty.GetGuildGifts());
        Assert.Equal(["If the product doesn't have a featured item we can't get an ID, returning null"], errors);
    }

    [Fact]
    public void New_offers_keep_the_price_of_a_refresh()
    {
        var store = PlayedGame.Read<UserStore>("""{"rotatingStore": {"price": 40, "currencyType": "PVP_CURRENCY"}}""");

        // The new offers carry no price or currency, so 40 and "pc" stay from before while the
        // products and the limit are replaced.
        store.Copy(PlayedGame.Read<UserStore>("""{"rotatingStore": {"p_limit": 4, "products": [{"_uid": 7, "key": "crystal"}]}, "userProducts": [{"p_count": 1}]}"""));

        var offers = store.RotatingStore!;
        Assert.Equal((40, "pc", 4, 1), (offers.RefreshCost, offers.RefreshCostType, offers.CurrentSize, store.UserProducts.Count));
        Assert.Equal("crystal", offers.GetProductByID("7")?.ItemID);
        // Ids are compared as text, so "07" does not match the uid 7.
        Assert.Null(offers.GetProductByID("07"));

        // An answer without a rotating store removes it; the old price is kept only when new
        // offers arrive.
        store.Copy(new());
        Assert.Null(store.RotatingStore);
    }

    /// <summary>
    /// The costs go into the JSON unescaped, so they must not contain quotes or backslashes.
    /// </summary>
    private static Product Recipe(string costs) => PlayedGame.Read<Product>($$"""{"recipe_costs": "{{costs}}"}""");
}
