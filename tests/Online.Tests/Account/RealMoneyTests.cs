/*
 * Buys the chest for real money through the game's store and checks that its goods arrive exactly
 * once. A purchase has two halves: the payment through the SDK, then the claim at ClaimPath, which
 * grants the goods. The tests break the claim or what surrounds it, and compare Goods before and
 * after another start, since signing in claims what is still open. The constructor starts the game
 * with billing, which the purchases need.
 */
using Brask.Client;
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Pellam;
using Brask.Pellam.Managers;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Brask.Server;
using ZorvSDK.Base;

namespace Brask.Tests.Account;

public sealed class RealMoneyTests : AccountTest
{
    private const string ClaimPath = "/products/check-purchase";

    public RealMoneyTests()
    {
        BeginStart(Pellam.UI.LoginMethodController.GUEST);
        InAppPurchaseManager.Initialize();
        UntilSignedIn();
    }

    private static IStoreManager Store => Get<IStoreManager>();

    /// <summary>
    /// A new player has 2 lamp oil, as the canceled case shows. The chest adds 500 premium currency
    /// and 9 oil, which makes (500, 11).
    /// </summary>
    private static (int Premium, int Oil) Goods => (Stat.IAPCurrency, Get<InventoryManager>().GetQuantity("item_lamp_oil"));

    [Theory]
    [InlineData(Pay, null, 500, 11)]
    [InlineData(Cancel, " : ", 0, 2)]
    public void The_goods_arrive_once_if_the_player_pays(string tap, string? errorPart, int premium, int oil)
    {
        // Prices arrive some time after the sign-in, so the test waits for the chest's price
        // before it buys.
        Until(() => Store.GetProductById("keepers_chest")!.Product!.ProductInfo?.price == "$4.99");
        _ = Errors;

        var error = BuyChest(tap);

        // Without an expected error, the left side is false, and a missing error gives null ==
        // true, also false. Any error would contain the empty text and fail the test.
        Assert.Equal(errorPart != null, error?.message.Contains(errorPart ?? "") == true);
        Assert.Equal((premium, oil), Goods);
        // Signing in claims again, which must neither repeat the goods nor lose them.
        StartGame();
        Assert.Equal((premium, oil), Goods);
    }

    [Fact]
    public void Neither_failing_analytics_nor_a_failed_claim_lose_the_purchase()
    {
        ServiceLocator.Register<IAnalyticsManager>(new FailingAnalytics());
        IDisposable? refusing = null;
        // The route removes itself at its first call and then refuses, so one claim fails and the
        // next reaches the real handler. The variable is declared beforehand because the lambda
        // captures it.
        refusing = Server.Routes.Replace(ClaimPath, void (PlayerCall _) =>
        {
            refusing!.Dispose();
            throw Refusal.NotAllowed();
        });

        Assert.Null(BuyChest(Pay));

        Assert.Equal((500, 11), Goods);
        Assert.Contains(Errors, error => error.Contains("Check Purchases failed: "));
    }

    [Fact]
    public void What_could_not_be_claimed_arrives_at_the_next_sign_in()
    {
        _ = Errors;
        // The refusal lasts for the whole purchase: the payment goes through, but each claim fails
        // and the buyer gets an error.
        using (Refuse(ClaimPath))
            Assert.NotNull(BuyChest(Pay));
        Assert.Equal((0, 2), Goods);

        StartGame();

        Assert.Equal((500, 11), Goods);
    }

    [Fact]
    public void A_purchase_after_a_claim_whose_answer_was_lost_brings_its_own_goods()
    {
        // The server handles the claim, but the game receives text that it cannot read as an
        // answer. Other paths keep theirs.
        Server.Faults.Forge = (path, answer) => path == ClaimPath ? "<html>" : answer;
        Assert.NotNull(AnswerTo<ResponseError?>(done => Get<ProductService>().ClaimIAP((error, _) => done(error))));
        _ = Errors;

        Server.Faults.Forge = null;
        Assert.Null(BuyChest(Pay));

        Assert.Equal((500, 11), Goods);
    }

    [Fact]
    public void More_than_twenty_prices_are_looked_up()
    {
        // 45 IDs need more than two lots of twenty. The different one at the end shows that the
        // last lot arrives, and the comparison also demands the same order and repeats.
        List<string> ids = [.. Enumerable.Repeat("sarvik.rose_pouch", 44), "sarvik.rose_window"];

        var prices = AnswerTo<List<ProductInfo>?>(done => InAppPurchaseManager.Instance!.GetProducts(ids, done.Invoke));

        Assert.Equal(ids, prices!.Select(price => price.id));
    }

    [Fact]
    public void Without_the_sdk_billing_stays_off()
    {
        ZorvMobileSdk.Instance.IsInitialized = false;
        var billing = new InAppPurchaseZorvexV2();

        billing.Initialize();

        Assert.False(billing.BillingAvailable);
        Assert.Contains(Errors, error => error.Contains("ZorvSDK Not Initialized"));
    }

    private ResponseError? BuyChest(string tap) =>
        AnswerTo<ResponseError?>(done => Store.Buy("keepers_chest", ProductCategories.SPECIALS, (error, _) => done(error)), tap);

    private sealed class FailingAnalytics : IAnalyticsManager
    {
        /// <summary>
        /// Throws for the purchase event alone, so that the failure strikes in the middle of buying
        /// and not during the start.
        /// </summary>
        public void ReportEvent(AnalyticEvent analyticEvent)
        {
            if (analyticEvent is InAppPurchase_AnalyticEvent)
                throw new InvalidOperationException("Analytics are down.");
        }
    }
}
