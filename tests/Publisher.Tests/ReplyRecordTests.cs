using Newtonsoft.Json;
using ZorvSDK.Base;
using ZorvSDK.Base.BackupAuth;
using ZorvSDK.Base.SecondaryAuth;
using ZorvSDK.Core;
using ZorvSDK.Facebook;

namespace ZorvSDK.Tests;

public sealed class ReplyRecordTests
{
    [Theory]
    [InlineData("1990000", 1990000)]
    [InlineData("1990000.5", 1990000.5)]
    [InlineData("99000000000", 99e9)]
    [InlineData("'1990000'", 0)]
    public void An_amount_may_be_an_integer_or_a_fraction(string amount, double micros)
    {
        var order = Load<ReplyPurchase>($"{{'order_datum':{{'payment_amount':{amount},'payment_id':null,'status':-1}}}}").OrderDatum!;
        Assert.Equal((micros, null, OrderDatum.ProcessStatus.Canceled), (order.PaymentAmount, order.PaymentId, order.Status));
    }

    [Fact]
    public void Nested_lists_and_numbers_in_texts_are_read()
    {
        var reply = Load<ReplyGetMyWarehouseItems>(
            "{'total_count':'2','warehouse_items':[{'registered':'2030-03-10T12:00:00Z','is_cancelable':'1','items':[{'item_quantity':'7'}]},{'is_cancelable':'true','items':null}]}");

        var (first, second) = (reply.WarehouseItems![0], reply.WarehouseItems[1]);
        Assert.Equal((2, "2030-03-10T12:00:00Z", true, 7), (reply.TotalCount, first.Registered, first.IsCancelable, first.Items![0].Quantity));
        Assert.Equal((false, 0), (second.IsCancelable, second.Items!.Count));
    }

    [Theory]
    [InlineData("2", 2)]
    [InlineData("'2'", 2)]
    [InlineData("'x'", 0)]
    [InlineData("true", 0)]
    public void A_service_status_is_read_leniently(string status, int expected) =>
        Assert.Equal(expected, Load<ReplyGetMaintenanceInfo>($"{{'service_status':{status}}}").ServiceStatus);

    [Fact]
    public void Friends_are_read_only_with_their_count()
    {
        Assert.Empty(Load<ReplyGetFacebookFriends>("{'game_friends':[{'user_id':'u'}]}").GameFriends);
        Assert.Equal("u", Load<ReplyGetFacebookFriends>("{'total_count':'1','game_friends':[{'user_id':'u'}]}").GameFriends[0].UserId);
    }

    [Theory]
    [InlineData("{}", null)]
    [InlineData("{'devices':null}", 0)]
    [InlineData("{'devices':{}}", 0)]
    [InlineData("{'devices':[{'device_id':'d'}]}", 1)]
    public void A_list_is_null_only_when_it_is_absent(string json, int? count) => Assert.Equal(count, Load<ReplyGetDevices>(json).Devices?.Count);

    [Fact]
    public void Unknown_kinds_of_authentication_are_left_out() =>
        Assert.Equal([AuthType.Sms, AuthType.Sms], Load<ReplyGetAuthTypes>("{'auth_types':['SMS','pigeon','0','sms']}").AuthTypes);

    [Fact]
    public void Numbers_of_a_campaign_may_be_fractions_and_its_values_fit_a_template()
    {
        const string Campaign = "{'order':-1.5,'eType':2.0,'template':11,'values':{'imgUrl':'u'},'alpha':1,'padding':{'top':4}}";
        var campaign = Load<ReplyPrefetchCampaigns>($"[{{'placement':'p','display':'d','campaigns':[{Campaign}]}}]").PlacementInfos!.Single().Campaigns.Single();
        Assert.Equal((-1, 1.0, 4.0, 0.0), (campaign.Order, campaign.Alpha, campaign.Padding!.Top, campaign.Padding.Left));
        Assert.Equal(CampaignTemplateType.Native11, Utils.GetCampaignTemplateType(campaign.ViewType, (uint)campaign.TemplateType));

        var template = new NativeCampaignTemplate11();
        template.LoadObjectFromJsonData(campaign.TemplateValues);
        Assert.Equal(("u", null), (template.ImageUrl, template.GoogleItemCode));
    }

    [Theory]
    [InlineData("{}", default(ReportStatus))]
    [InlineData("{'result':2}", ReportStatus.ReportCountExceeded)]
    [InlineData("{'result':'3'}", ReportStatus.SameAbuserReportCountExceeded)]
    public void A_reporting_state_may_come_as_text(string json, ReportStatus expected) => Assert.Equal(expected, Load<ReplyGetReportingState>(json).Result);

    [Theory]
    [InlineData(typeof(ReplyGetAuthTypeInfo), "{'phone_number':{'e164':'+1'}}")]
    [InlineData(typeof(ReplyGetItems), "{'item_list':[{'pg_goods_key':'k'}]}")]
    [InlineData(typeof(ReplyShowMaintenanceInfo), "{}")]
    [InlineData(typeof(ReplyGetReportingState), "{'result':'x'}")]
    [InlineData(typeof(ReplyGetBuckets), "{'total':12}")]
    [InlineData(typeof(ReplyGetPlayzorvFriends), "{'total_count':'3'}")]
    [InlineData(typeof(ReplyGetItemQuotas), "{'quotas':[{'limit_quantity':10}]}")]
    [InlineData(typeof(ReplyShowAgreement), "{'push_options':{'night':true}}")]
    public void A_missing_or_mistyped_member_makes_the_data_unreadable(Type record, string json) =>
        Assert.ThrowsAny<JsonException>(() => IHttpReply.For(record).SucceedDataToReply(json));

    [Fact]
    public void A_REST_failure_reads_like_one_of_the_device()
    {
        var reply = new HttpReply<ReplyCommon>().ResultToReply(Utils.BuildNativeResult(false, """{"error":3325,"text":"t"}""", "id"));
        Assert.Equal((false, 3325, "t", "id"), (reply.IsSucceed, reply.Error!.Code, reply.Error.Message, reply.CallbackId));
    }

    private static T Load<T>(string json) where T : IHttpMessageBody, new() => (T)new T().LoadObjectFromJson(json.Replace('\'', '"'));
}
