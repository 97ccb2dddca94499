/*
 * Checks the store's arithmetic without opening a window: what is left of a purchase limit, which
 * currency is short for a price, and how many gems replace an amount of soft currency.
 */
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Pellam.UI.Store;
using Brask.Sarvik.UI;

namespace Brask.Tests.Store;

public sealed class StoreProductTests : OnlineTest
{
    [Theory]
    [InlineData(ProductLimitType.NONE, 0, 0, "", false)]
    [InlineData(ProductLimitType.ABSOLUTE, 2, 3, "1 left", false)]
    [InlineData(ProductLimitType.LIMIT_BY_OFFER, 3, 3, "0 left", true)]
    [InlineData(ProductLimitType.DAILY, 1, 3, "2 left today", false)]
    public void The_limit_tells_what_is_left(ProductLimitType type, int bought, int limit, string text, bool isReached)
    {
        var product = new StoreProduct(new UserProduct { PurchasedCount = bought, Product = new() { RestrictionType = type, RestrictionQuantity = limit } });

        Assert.Equal((text, isReached), (product.GetPurchaseLimitText(), product.PurchaseLimitReached));
    }

    /// <summary>
    /// The rows imply a balance of 100 premium and 1000 soft. Costs in one currency are added up,
    /// so 60 and 60 lack 20, as do 40 times 3.
    /// </summary>
    [Theory]
    [InlineData("hc:40,sc:500", 1, null)]
    [InlineData("hc:60,sc:1001", 1, "Soft 1")]
    [InlineData("hc:60,hc:60,item_lamp_oil:99", 1, "Premium 20")]
    [InlineData("hc:40", 3, "Premium 20")]
    public void Costs_are_compared_currency_by_currency(string costs, int multiplier, string? missing)
    {
        var upsell = Get<UpsellWindowManager>();

        bool isShort = upsell.ShouldOpenUpsellWindow([.. costs.Split(',').Select(cost => new GamedataKeyValueStringInteger(cost.Split(':')[0], int.Parse(cost.Split(':')[1])))], multiplier);

        // Read after the check above, which works out the shortage, and used only if there is one.
        var answer = upsell.GetUpsellWindowHelper();
        Assert.Equal(missing, isShort ? $"{answer.CurrencyNeeded} {answer.AmountNeeded}" : null);
    }

    /// <summary>
    /// Parts of a gem count as a whole one: 1000 costs 8, and a single coin more makes it 9.
    /// </summary>
    [Theory]
    [InlineData(50, 1)]
    [InlineData(550, 5)]
    [InlineData(1000, 8)]
    [InlineData(1001, 9)]
    public void Soft_currency_is_converted_between_the_rows_of_the_table(int amount, int gems) =>
        Assert.Equal(gems, CurrencyHelper.GetHardCurrencyForSoftCurrency(amount));
}
