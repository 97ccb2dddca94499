using ZorvSDK.Base;
using ZorvSDK.Base.PaymentV2;

namespace ZorvSDK.Tests.Rest;

public sealed class PaymentTests : RestTest
{
    private readonly PaymentV2 payment = new();

    [Fact]
    public void Payment_data_is_asked_for_and_read()
    {
        Platform = request => request.Split(' ')[1] switch
        {
            "/pay/v1.0/payments/quota" => (200, """{"quotas":[],"recipient_info":null}"""),
            "/warehouse/v1.0/my/items" => (200, """{"total_count":"3"}"""),
            _ => (200, "{}"),
        };
        payment.GetItemQuotas(["k"], new RecipientInfo(0, "", ""), Replies.Add);
        payment.GetItemQuotas(["k"], new RecipientInfo(2, "c", "Runa"), Replies.Add);
        payment.GetMyWarehouseItems(Page(new() { ["kind"] = "gem" }), Replies.Add);
        payment.GetAbnormalRefundPolicyInfo(Replies.Add);
        UntilReplies(4);

        Assert.Equal(
            [
                "GET /pay/v1.0/payments/rebilling/count?",
                "POST /pay/v1.0/payments/quota {'pg_id':1,'pg_goods_keys':['k'],'game_server_id':2,'char_key':'c','char_name':'Runa'}",
                "POST /pay/v1.0/payments/quota {'pg_id':1,'pg_goods_keys':['k']}",
                "POST /warehouse/v1.0/my/items {'kind':'gem','page_index':0,'page_size':20}",
            ],
            Requests.Order(StringComparer.Ordinal));
        Assert.Equal(3, Replies.Select(reply => reply.Data).OfType<ReplyGetMyWarehouseItems>().Single().TotalCount);
        // An answer without its counts is unreadable.
        Assert.Equal(100109, TheError().Code);
    }

    [Fact]
    public void An_incomplete_page_is_refused_before_anything_is_sent()
    {
        Assert.ThrowsAny<Exception>(() => payment.GetMyWarehouseItems(new() { ["pageIndex"] = 0, ["pageSize"] = 20 }, Replies.Add));
        Assert.ThrowsAny<Exception>(() => payment.GetMyWarehouseItems(Page(new() { ["page_index"] = 1 }), Replies.Add));
        UntilReplies(0);
        Assert.Empty(Requests);
    }

    private static Dictionary<string, object?> Page(Dictionary<string, object?> parameters) =>
        new() { ["parameters"] = parameters, ["pageIndex"] = 0, ["pageSize"] = 20 };
}
