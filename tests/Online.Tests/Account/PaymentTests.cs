/*
 * Calls the SDK's payment interface directly, without the game's store, and compares its replies
 * with the orders that the server has recorded. Purchase, Restore and StoredOrders give the three
 * views that the tests set against each other: the answer, what is still to be restored, and what
 * was paid. An order may be missing from the answer, but not from the records.
 */
using Brask.Server;
using ZorvSDK.Base;
using ZorvSDK.Base.PaymentV2;
using ZorvSDK.Core;
using Reply = ZorvSDK.Core.Reply;

namespace Brask.Tests.Account;

public sealed class PaymentTests : AccountTest
{
    private const string Pouch = "sarvik.rose_pouch";

    public PaymentTests() => StartGame();

    [Fact]
    public void The_store_lists_known_goods_with_their_prices()
    {
        // Unknown and empty keys do not fail the request; they are left out, and one item remains.
        var reply = AnswerTo<Reply>(done => ZorvPaymentV2.Instance.GetItems([Pouch, "unknown", ""], done.Invoke));

        var goods = Assert.Single(((ReplyGetItems)reply.Data!).Items).Details;
        // The amount is in millionths of the currency unit: 1,990,000 is $1.99.
        Assert.Equal(("Pouch of Rose Glass", "$1.99", 1_990_000), (goods.Title, goods.Price, goods.PriceAmountMicros));
    }

    [Fact]
    public void A_payment_is_recorded_before_its_answer_and_leaves_nothing_to_restore()
    {
        var order = ((ReplyPurchase)Purchase(Pouch, Pay).Data!).OrderDatum!;

        Assert.Equal((Pouch, "USD", 1_990_000), (order.GoodsKey, order.CurrencyCode, order.PaymentAmount));
        Assert.Equal([Pouch], StoredOrders().Select(paid => paid.GoodsKey));
        Assert.Empty(Restore());
    }

    [Theory]
    [InlineData(Pouch, Cancel, ErrorCode.ERR_USER_CANCELED)]
    [InlineData("unknown", null, ErrorCode.ERR_INVALID_PARAMETER)]
    public void A_purchase_that_fails_costs_nothing(string goodsKey, string? tap, ErrorCode code)
    {
        // The unknown goods fail before any sheet opens, so that case has no button to tap.
        Assert.Equal((int)code, Purchase(goodsKey, tap).Error!.Code);
        Assert.Empty(StoredOrders());
    }

    [Fact]
    public void An_order_that_the_game_never_heard_of_is_restored_once_at_the_next_start()
    {
        // Cutting the answer lets the server record the payment while the SDK reports a failure.
        Server.Faults.Rule = (path, stage) => path == "/zorv/pay" && stage == FaultStage.Answer ? Fault.Cut : null;
        Assert.False(Purchase(Pouch, Pay).IsSucceed);

        StartGame();
        Assert.Equal(Pouch, Assert.Single(Restore()).GoodsKey);
        // The first call has handed the order over, so the second finds none, though the paid
        // order stays on record.
        Assert.Empty(Restore());
        Assert.Single(StoredOrders());
    }

    private Reply Purchase(string goodsKey, string? tap) =>
        AnswerTo<Reply>(done => ZorvPaymentV2.Instance.Purchase(goodsKey, 1, [], done.Invoke), tap);

    private List<OrderDatum> Restore() =>
        ((ReplyRestore)AnswerTo<Reply>(done => ZorvPaymentV2.Instance.Restore([], done.Invoke)).Data!).SuccessData;

    /// <summary>
    /// A player who has never paid has no record at all, which counts as an empty list.
    /// </summary>
    private List<PaidOrder> StoredOrders() => Stored(player => player.Call.Store.Find<PaidOrders>(player.User.Zorvex!.Id)?.Orders ?? []);
}
