using ZorvSDK.Base;
using ZorvSDK.Core;

namespace ZorvSDK.Tests.Rest;

public sealed class FeatureTests : RestTest
{
    private readonly Storage storage = new();
    private readonly Coupon coupon = new();
    private readonly Payment payment = new();
    private readonly RenewCampaign campaigns = new();
    private readonly RenewUser user = new();

    [Fact]
    public void Each_call_sends_its_request_and_reads_its_answer()
    {
        Session.Instance.GameAccountId = "g";
        var warehouse = new Dictionary<string, object?> { ["parameters"] = new Dictionary<string, object> { ["n"] = 1 }, ["pageIndex"] = 1, ["pageSize"] = 20 };
        (Action<ZorvCallback> Call, string Sent, string Answer, Func<IMessageBody, object?> Read, object? Expected)[] cases =
        [
            (done => storage.GetBucket("a/b", done), "GET /gate/storage/v1.0/buckets/a%2Fb",
                "{'metadata':{'registered':'2030-03-10','acl':[{'role':'r'}]}}", reply => ((ReplyGetBucket)reply).Metadata!.Acl![0].Role, "r"),
            (done => storage.GetBuckets(0, 5, done), "GET /gate/storage/v1.0/buckets?offset=0&count=5",
                "{'total':'12','buckets':null}", reply => ((ReplyGetBuckets)reply).TotalCount, 12),
            (done => storage.GetBucketObject("b", "o", done), "GET /gate/storage/v1.0/buckets/b/objects/o",
                "{'value':'v'}", reply => ((ReplyGetBucketObject)reply).Value, "v"),
            (done => storage.GetBucketObjects("b", 0, 5, done), "GET /gate/storage/v1.0/buckets/b/objects?offset=0&count=5",
                "{'objects':[{'name':'o','object_name':'x'}]}", reply => ((ReplyGetBucketObjects)reply).Objects![0].Name, "o"),
            (done => storage.GetMultipleBucketObjects([new("b1", "o1"), new("b2", "o2")], done),
                "GET /gate/storage/v1.0/buckets/objects;multi?bucket_name=b1&object_name=o1&bucket_name=b2&object_name=o2",
                "['v']", reply => string.Join(' ', ((ReplyGetMultipleBucketObjects)reply).Objects!.Select(found => $"{found.BucketName}/{found.Name}={found.Value}")), "b1/o1=v b2/o2="),

            (done => coupon.GetConsumedCoupons(1, 20, done), "GET /mobile_coupon/v1.0/user_coupons?page_index=1&page_size=20",
                "{'total_count':'1','user_coupons':[{'coupon_type':'2'}]}", reply => (int)((ReplyGetConsumedCoupons)reply).UserCoupons![0].CouponType, 2),
            (done => coupon.ConsumeCoupon("k", new RecipientInfo(0, "", ""), done),
                "POST /mobile_coupon/v1.0/coupon/k/redeem {'game_server_id':0,'char_key':'','char_name':''}",
                "{'coupon_key':'k'}", reply => ((ReplyConsumeCoupon)reply).CouponKey, "k"),
            (done => new RenewFriend().GetPlayzorvFriends(1, 20, done), "GET /gate/friends/v1.0/g/friends?app_id=app&page_index=1&page_size=20",
                "{'total_count':'1','game_friends':[{'external_friend_user_alias':'e','friend_user_alias':'a'}]}",
                reply => ((ReplyGetPlayzorvFriends)reply).GameFriends![0].FriendUserAlias, "a"),

            (done => payment.GetItemQuotas(["k"], new RecipientInfo(0, "", ""), done), "POST /pay/v1.0/payments/quota {'pg_id':1,'pg_goods_keys':['k']}",
                "{'quotas':[]}", reply => ((ReplyGetItemQuotas)reply).Quotas!.Count, 0),
            (done => payment.GetMyWarehouseItems(warehouse, done), "POST /warehouse/v1.0/my/items {'n':1,'page_index':1,'page_size':20}",
                "{'total_count':'3'}", reply => ((ReplyGetMyWarehouseItems)reply).TotalCount, 3),
            (payment.GetAbnormalRefundPolicyInfo, "GET /pay/v1.0/payments/rebilling/count?",
                "{'rebilling_counts':[{'count':'4'}]}", reply => ((ReplyGetAbnormalRefundPolicyInfo)reply).RebillingCounts[0].Count, 4),

            (done => user.GetAssociatedAuthProviders(AuthProviderCode.Guest, done),
                "GET /gate/users/v1.0/me?external_account=&external_account_apps=&app_id=app&auth_provider_code=guest",
                "{'external_accounts':[{'auth_provider_code':'GUEST','external_account_apps':[1]}]}",
                reply => ((ReplyGetAssociatedAuthProviders)reply).AuthProviders!.Single(), AuthProviderCode.Guest),
            (user.GetAssociatedAccountInfo, "GET /gate/users/v1.0/me?external_account=&external_account_apps=&app_id=app",
                "{'user_name':'n','is_login_name_validated':'1'}", reply => ((ReplyGetAssociatedAccountInfo)reply).Accounts!.Single().AccountName, "n"),
        ];

        Assert.All(cases, row =>
        {
            Replies.Clear();
            Platform = _ => (200, row.Answer.Replace('\'', '"'));
            row.Call(Replies.Add);
            UntilReplies(1);
            Assert.Equal(row.Sent, Requests[^1]);
            Assert.True(Replies[0].IsSucceed, $"{Replies[0]}");
            Assert.Equal(row.Expected, row.Read(Replies[0].Data!));

            Replies.Clear();
            Platform = _ => (400, """{"error":5,"text":"t"}""");
            row.Call(Replies.Add);
            UntilReplies(1);
            Assert.Equal((5, "t"), (TheError().Code, TheError().Message));
        });
    }

    [Fact]
    public void Prefetched_campaigns_are_sorted_and_shown()
    {
        const string Campaign = """{"order":ORDER,"id":"ORDER","eType":2,"template":10,"values":{"imgUrl":"u"}}""";
        Platform = _ => (200, $$"""[{"placement":"p","display":"d","campaigns":[{{Campaign.Replace("ORDER", "2")}},{{Campaign.Replace("ORDER", "1")}}]}]""");
        campaigns.ShowWebTypeCampaignOrGetNativeTypeCampaignData("p", Replies.Add);
        Assert.Equal(601, TheError().Domain);

        campaigns.PrefetchCampaigns([], Replies.Add);
        UntilReplies(2);
        campaigns.ShowWebTypeCampaignOrGetNativeTypeCampaignData("p", Replies.Add);
        var shown = ((ReplyShowWebTypeCampaignOrGetNativeTypeCampaignData)Replies[2].Data!).Campaigns!;
        Assert.Equal(["1", "2"], shown.Select(campaign => campaign.Id));
        Assert.Equal((CampaignViewType.Native, """{"imgUrl":"u"}"""), (shown[0].ViewType, shown[0].TemplateValues));
        Assert.Equal(["GET /campaigns/v1.0/app/placements?did=device"], Requests);
    }

    [Theory]
    [InlineData(200, """[{"game_account_id":"a"}]""", 0)]
    [InlineData(400, """{"error":5}""", 5)]
    [InlineData(502, "<html>", 100109)]
    public void The_accounts_of_another_game_reach_the_request_that_waits_at_the_bridge(int status, string answer, int code)
    {
        _ = Errors;
        var request = new ApiManager(Replies.Add, typeof(ReplyGetAccountsByGameCode), ErrorDomain.LOGIN, ZorvAuth.Instance);
        var parameters = new Dictionary<string, object?> { ["gameCode"] = "c" };
        Assert.Throws<InvalidLoginException>(() => user.GetAccountsByGameCode(request.GetCallbackId(), parameters));
        Assert.Throws<InvalidParameterException>(() => user.GetAccountsByGameCode(request.GetCallbackId(), []));

        Session.Instance.GameAccountId = "g";
        Platform = _ => (status, answer);
        user.GetAccountsByGameCode(request.GetCallbackId(), parameters);
        UntilReplies(1);
        Assert.Equal(["GET /gate/users/v1.0/me/games/c/accounts"], Requests);
        Assert.Equal(code, Replies[0].Error?.Code ?? 0);
        Assert.Equal(code == 0 ? "a" : null, (Replies[0].Data as ReplyGetAccountsByGameCode)?.Accounts[0].GameAccountId);
    }

    [Fact]
    public void A_report_is_sent_flat_and_its_state_reaches_the_request_that_waits_at_the_bridge()
    {
        var request = new ApiManager(Replies.Add, typeof(ReplyGetReportingState), ErrorDomain.GET_REPORTING_STATE, ZorvExtra.Instance);
        var report = new Dictionary<string, object?>
        {
            ["categoryType"] = 1,
            ["actorType"] = 2,
            ["channelId"] = 3,
            ["abuserInfo"] = new Dictionary<string, string> { ["name"] = "a" },
        };
        Platform = _ => (200, """{"restriction_code":"2"}""");
        new Extra().GetReportingState(request.GetCallbackId(), report);
        UntilReplies(1);
        Assert.Equal(ReportStatus.ReportCountExceeded, ((ReplyGetReportingState)Replies[0].Data!).Result);

        Platform = _ => (200, """{"country":"DE"}""");
        new Extra().Report("nobody waits", report);
        new Extra().GetGeoLocation(Replies.Add, null);
        UntilReplies(2);
        Assert.Equal("DE", ((ReplyGetGeoLocation)Replies[1].Data!).Country);
        Until(() => Requests.Count == 3);
        Assert.Equal(
            [
                "GET /gate/geolocations/v1.0/me?country=&city=",
                "GET /reports/v1.0/session/reports/restricted?categoryType=1&actorType=2&channelId=3&name=a",
                "POST /reports/v1.0/session/reports {'categoryType':1,'actorType':2,'channelId':3,'name':'a'}",
            ],
            Requests.Order(StringComparer.Ordinal));
    }
}
