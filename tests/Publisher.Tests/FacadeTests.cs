/*
 * Checks the public SDK classes from both ends: what a valid call sends to the device, and how an
 * invalid one is turned down before it gets there. Two tables hold most of the cases, one with the
 * exact text of each device call and one with the domain, code and reason of each error. The
 * remaining tests go the other way and feed in device results through DeviceResult or events by
 * hand, to see how they are read. Calls and Replies, which come from SdkTest, record the two
 * directions.
 */
using ZorvSDK.Base;
using ZorvSDK.Base.BackupAuth;
using ZorvSDK.Base.PaymentV2;
using ZorvSDK.Base.SecondaryAuth;
using ZorvSDK.Core;
using ZorvSDK.Facebook;
using ZorvSDK.Google;

namespace ZorvSDK.Tests;

/// <summary>
/// In the expected calls, L stands for the listener that takes the answer and ID for the callback's
/// ID, and apostrophes replace the quotes of the JSON. Calls that take no callback, such as
/// setAbInfo, have neither. The campaign view log passes the names of an object and a method where
/// the others pass L.
/// </summary>
public sealed class FacadeTests : SdkTest
{
    /// <summary>
    /// Properties, so that Instance is asked anew at each use. A static field would hold on to one
    /// object for all tests of the class.
    /// </summary>
    private static ZorvAuth Auth => ZorvAuth.Instance;
    private static ZorvPaymentV2 Payment => ZorvPaymentV2.Instance;
    private static ZorvLogger Logger => ZorvLogger.Instance;
    private static ZorvPush Push => ZorvPush.Instance;

    /// <summary>
    /// Several values change on their way. Log fields are sent as Base64, so "abc" becomes YWJj and
    /// null an empty value. 1.9 milliseconds are cut to 1, a missing number in the A/B log becomes
    /// NaN, and push options become texts, with true as '1' and 7 as '7'. The login list loses
    /// Apple, and a recipient loses its 0 and its empty key for item quotas, whereas a coupon sends
    /// the empty key and the null name along. DisplayPrice does not appear in the order.
    /// </summary>
    [Fact]
    public void Calls_reach_the_device_in_the_shape_that_it_expects()
    {
        (Action Call, string Sent)[] cases =
        [
            (() => Auth.LoginViaGuest(null), "ZorvAuthPlugin.loginViaGuest(L)"),
            (() => Auth.Login("t", AuthProviderCode.Google, null),
                "ZorvAuthPlugin.login(L, {'Params':{'authnToken':'t','authProviderCode':'google','_callbackId':'ID'}})"),
            (() => Auth.LoginForTransferAccount(AuthProviderCode.Facebook, null),
                "ZorvAuthPlugin.loginForTransferAccount(L, {'Params':{'targetAuthProviderCode':'facebook','_callbackId':'ID'}})"),
            (() => Auth.ShowLogin([LoginType.Apple, LoginType.GooglePlayGame, LoginType.Guest], true, null),
                "ZorvAuthPlugin.showLogin(L, {'Params':{'loginTypes':['google_play_game','guest'],'cancelable':true,'_callbackId':'ID'}})"),
            (() => Payment.Purchase("k", 1, null, null),
                "ZorvPaymentV2Plugin.purchase(L, {'Params':{'goodsKey':'k','goodsType':1,'extraData':null,'_callbackId':'ID'}})"),
            (() => Payment.GetItemQuotas(["k"], new RecipientInfo(0, "", "Runa"), null),
                "ZorvPaymentV2Plugin.getItemQuotas(L, {'Params':{'goodsKeys':['k'],'recipientInfo':{'char_name':'Runa'},'_callbackId':'ID'}})"),
            (() => ZorvFacebookAuth.Instance.RevokeFacebookAllPermissions(null),
                "ZorvFacebookAuthPlugin.revokeFacebookAllPermissions(L, {'Params':{'_callbackId':'ID'}})"),
            (() => ZorvFacebookFriend.Instance.ShowFacebookFriendsForInvitation(FriendsFilter.AppUsers, null),
                "ZorvFacebookFriendPlugin.showFacebookFriendsForInvitation(L, {'Params':{'filter':'AppUsers','_callbackId':'ID'}})"),
            (() => ZorvGoogleSdk.Instance.Initialize(["email", "profile"]), "ZorvGoogleSdkPlugin.initialize(['email','profile'])"),
            (() => Logger.SendStartLog(new Dictionary<string, string?> { ["a"] = "abc", ["id"] = null }, new Dictionary<string, long> { ["ulv"] = 12 }, null),
                "ZorvLoggerPlugin.sendStartLog(L, a=YWJj\nid=, ulv=MTI=)"),
            (() => Logger.SendPurchaseLog("Pouch", "k", 1.99, "USD", null, null, null, null),
                "ZorvLoggerPlugin.sendPurchaseLog(L, Pouch, k, 1.99, USD, null, , )"),
            (() => Logger.SendAbLog("e", null, 2.5, null), "ZorvLoggerPlugin.sendAbLog(L, e, NaN, 2.5)"),
            (() => Logger.SetAbInfo(new() { ["A"] = "b" }), "ZorvLoggerPlugin.setAbInfo({'Params':{'abInfo':{'A':'b'}}})"),
            (() => Logger.SendCampaignViewLog("c", TimeSpan.FromMilliseconds(1.9), null),
                "ZorvLoggerPlugin.sendCampaignViewLog(ZorvSDK.Base.ZorvLogger, onCallbackByPlugin, {'Params':{'campaignId':'c','duration':1,'_callbackId':'ID'}}, ID)"),
            (() => Push.RegisterDeviceToken(new() { ["night"] = true, ["level"] = 7 }, null),
                "ZorvPushPlugin.registerDeviceToken(L, {'Params':{'options':{'night':'1','level':'7'},'_callbackId':'ID'}})"),
            (() => Push.RegisterLocalNotificationWithCalendar(5, new DateTime(2030, 3, 10, 9, 5, 0, DateTimeKind.Utc), "t", "m", "i", null, null),
                "ZorvPushPlugin.registerLocalNotificationWithCalendar(L, {'Params':{'notificationId':5,'scheduledTime':'2030-03-10T09:05:00+00:00',"
                + "'title':'t','message':'m','iconName':'i','options':null,'_callbackId':'ID'}})"),
            (() => ZorvBackupAuth.Instance.FinishBackupAuthRegistration(AuthType.Sms, new() { ["code"] = 12 }, "s", null),
                "ZorvBackupAuthPlugin.finishBackupAuthRegistration(L, {'Params':{'authType':'sms','authParams':{'code':12},'session':'s','_callbackId':'ID'}})"),
            (() => ZorvSecondaryAuth.Instance.UnregisterDevice([], null),
                "ZorvSecondaryAuthPlugin.unregisterDevice(L, {'Params':{'deviceIds':[],'_callbackId':'ID'}})"),
            (() => ZorvPayment.Instance.FinishOrder(new OrderDatum { GoodsKey = "k", DisplayPrice = 2 }, null),
                "ZorvPaymentPlugin.finishOrder(L, {'Params':{'orderDatum':{'currency_code':null,'goods_key':'k','goods_name':null,'goods_type':0,"
                + "'is_new_order':false,'payment_amount':0.0,'payment_id':null,'payment_key':null,'status':0,'is_promo':false},'_callbackId':'ID'}})"),
            (() => ZorvUser.Instance.GetAssociatedAuthProviders(AuthProviderCode.Guest, null),
                "ZorvUserPlugin.getAssociatedAuthProviders(L, {'Params':{'authProviderCode':'guest','_callbackId':'ID'}})"),
            (() => ZorvStorage.Instance.GetMultipleBucketObjects([new("b", "o")], null),
                "ZorvStoragePlugin.getMultipleBucketObjects(L, {'Params':{'bucketObjectNames':[{'BucketName':'b','ObjectName':'o'}],'_callbackId':'ID'}})"),
            (() => ZorvCoupon.Instance.ConsumeCoupon("k", new RecipientInfo(7, "", null), null),
                "ZorvCouponPlugin.consumeCoupon(L, {'Params':{'couponKey':'k','gameServerId':'7','characterKey':'','characterName':null,'_callbackId':'ID'}})"),
            (() => ZorvExtra.Instance.ShowGoodReviews("apple", null), "ZorvExtraPlugin.showGoodReviews(L)"),
            (() => ZorvExtra.Instance.Report(1, 2, 3, new() { ["a"] = "b" }, [], [], null),
                "ZorvExtraPlugin.report(L, {'Params':{'categoryType':1,'actorType':2,'channelId':3,'reporterInfo':{'a':'b'},'abuserInfo':{},'extraData':{},'_callbackId':'ID'}})"),
        ];

        // The callbacks are null here, because only the outgoing half is of interest and no answer
        // follows.
        foreach (var (call, _) in cases)
            call();
        // The whole list is compared in order, so a call that is sent twice, or not at all, fails
        // the test as surely as a wrong text.
        Assert.Equal(cases.Select(row => row.Sent), Calls);
    }

    /// <summary>
    /// The domain tells which operation failed, and the code tells why: 100107 for a bad parameter,
    /// 0 where the call works only on iOS. Limits are tried just outside their range: 0 and 21 keys
    /// for 1 to 20, a page size of 101 for at most 100, an offset of -1 and a count of 0.
    /// PurchaseLostOrder appears twice, since a missing order is reported before the wrong platform
    /// is.
    /// </summary>
    [Fact]
    public void Invalid_calls_fail_at_once_without_reaching_the_device()
    {
        (Action<ZorvCallback> Call, int Domain, int Code, string Reason)[] cases =
        [
            (done => Auth.LoginViaAuthProviderCode(AuthProviderCode.All, done), 269, 100107, "'authProviderCode' argument cannot be All"),
            (done => Auth.TransferAccount(null, done), 268, 100107, "'targetGameAccountId' argument cannot be null"),
            (done => Payment.GetItems([], done), 343, 100107, "out of range (1, ..., 20)"),
            (done => Payment.GetItems([.. Enumerable.Repeat("k", 21)], done), 343, 100107, "out of range (1, ..., 20)"),
            (done => Logger.SendPurchaseLog("n", "k", 0, "USD", null, null, null, done), 9012, 100107, "less than or equal 0"),
            (done => ZorvFacebookAppEventLogger.Instance.LogEvent("e", null, new() { ["n"] = 1 }, done), 707, 100107, "not supported types"),
            (Auth.GetAppleGameCenterLoginState, 245, 0, "This method should run on iOS device."),
            (ZorvGoogleAuth.Instance.GetGoogleLoginState, 247, 0, "Run on device(iOS) only."),
            (done => Push.RegisterLocalNotificationWithInterval(1, 0, "t", "m", "i", null, done), 507, 100107, "less than or equal 0"),
            (done => Push.UpdateDeviceTokenOptions(null, done), 506, 100107, "'options' argument cannot be null"),
            (done => ZorvBackupAuth.Instance.FinishBackupAuthRegistration(AuthType.Sms, [], "", done), 1802, 100107, "empty string"),
            (done => ZorvSecondaryAuth.Instance.UnregisterDevice(null, done), 1703, 100107, "'deviceIds' argument cannot be null"),
            (done => ZorvPayment.Instance.Purchase(null, done), 303, 100107, "'orderDatum' argument cannot be null"),
            (done => ZorvPayment.Instance.PurchaseLostOrder(null, null, done), 325, 100107, "'orderDatum' argument cannot be null"),
            (done => ZorvPayment.Instance.PurchaseLostOrder(new OrderDatum(), null, done), 325, 0, "This method should run on iOS device."),
            (done => ZorvUser.Instance.GetAssociatedAuthProviders(AuthProviderCode.Partner, done), 803, 100107, "cannot be partner"),
            (done => ZorvStorage.Instance.GetBuckets(-1, 1, done), 1302, 100107, "'offset' argument cannot be less than 0"),
            (done => ZorvStorage.Instance.GetBucketObjects("b", 0, 0, done), 1304, 100107, "'count' argument cannot be less than or equal 0"),
            (done => ZorvFriend.Instance.GetPlayzorvFriends(0, 101, done), 401, 100107, "'pageSize' argument cannot be out of range (1, ..., 100)"),
            (done => ZorvCampaign.Instance.ShowWebTypeCampaignOrGetNativeTypeCampaignData("", done), 601, 100107, "empty string"),
            (done => ZorvExtra.Instance.Report(1, 1, 1, [], null, [], done), 1102, 100107, "'abuserInfo' argument cannot be null"),
        ];

        // Assert.All tries each row and reports the failures together, so one bad row doesn't hide
        // the rest.
        Assert.All(cases, row =>
        {
            // The rows share Replies, and an error left from the row before could be taken for
            // this one's.
            Replies.Clear();
            row.Call(Replies.Add);
            // No frame and no answer comes in between, so the error must have arrived inside the
            // call itself.
            Assert.Equal((row.Domain, row.Code), (TheError().Domain, TheError().Code));
            Assert.Contains(row.Reason, TheError().Message);
        });
        // There is no callback here, so the result alone shows the refusal. The scope differs from
        // the accepted "email" only in its capital letter.
        Assert.False(ZorvGoogleSdk.Instance.Initialize(["Email"]));
        // Holds for all rows above and for the refused Initialize, since Calls is not cleared in
        // between.
        Assert.Empty(Calls);
    }

    /// <summary>
    /// Names are read without regard to case, and a number is taken as the value of the enum, so
    /// "3" gives Facebook. An empty answer means Unknown, and a word that fits nothing gives
    /// NotDefined.
    /// </summary>
    [Theory]
    [InlineData("", AuthProviderCode.Unknown)]
    [InlineData("GOOGLE", AuthProviderCode.Google)]
    [InlineData("3", AuthProviderCode.Facebook)]
    [InlineData("pigeon", AuthProviderCode.NotDefined)]
    public void The_last_provider_is_read_by_name_or_number(string answer, AuthProviderCode expected)
    {
        DeviceResult = _ => answer;
        Assert.Equal(expected, Auth.GetLastLoggedInAuthProviderCode());
    }

    /// <summary>
    /// Missing fields get defaults: an ID of 0, empty texts and the type Unknown. An ID that isn't
    /// a number, such as 'twelve', also becomes 0 and doesn't cost the notification. The device's
    /// 'gcm' is read as Remote.
    /// </summary>
    [Theory]
    [InlineData("{'push_id':'p'}", "p", 0, ZorvNotificationType.Unknown, "")]
    [InlineData("{'notification_id':'12','type':'local','extra_data':'x'}", "", 12, ZorvNotificationType.Local, "x")]
    [InlineData("{'notification_id':'twelve','type':'gcm'}", "", 0, ZorvNotificationType.Remote, "")]
    public void The_device_hands_over_its_notification(string answer, string pushId, int id, ZorvNotificationType type, string extraData)
    {
        DeviceResult = _ => answer.Replace('\'', '"');
        var notification = Assert.Single(Push.PopNotifications());
        Assert.Equal((pushId, id, type, extraData), (notification.PushId, notification.NotificationId, notification.Type, notification.ExtraData));
    }

    /// <summary>
    /// The first text is readable but has neither of the two IDs, one of which is present in each
    /// accepted row above; its type is also in capitals. The others are a list, a bare word and no
    /// answer at all, and none of them may throw.
    /// </summary>
    [Theory]
    [InlineData("{'type':'GCM','extra_data':'x'}")]
    [InlineData("[]")]
    [InlineData("none")]
    [InlineData(null)]
    public void Other_texts_are_no_notification(string? answer)
    {
        DeviceResult = _ => answer?.Replace('\'', '"');
        Assert.Empty(Push.PopNotifications());
    }

    /// <summary>
    /// Over http only the local address is accepted; another host needs https. An address without a
    /// scheme or with the file scheme is refused.
    /// </summary>
    [Theory]
    [InlineData("https://api.example", true)]
    [InlineData("http://127.0.0.1:3000", true)]
    [InlineData("http://api.example", false)]
    [InlineData("api.example", false)]
    [InlineData("file:///etc/passwd", false)]
    public void Only_a_safe_address_replaces_the_old_one(string address, bool accepted)
    {
        // A known address is set first, so that a refusal can be seen to leave it in place.
        SdkData.Instance.Environment.ApiUrl = "https://old.example";
        ZorvMobileSdk.Instance.SetAddress(new ZorvMobileSdk.ServerAddressInfo { ApiDomain = address });

        Assert.Equal(accepted ? address : "https://old.example", SdkData.Instance.Environment.ApiUrl);
        // The two addresses that weren't given are still sent, as empty values.
        string[] sent = [$"ZorvMobileSdkPlugin.setAddress(api_url={Utils.Base64Encode(address)}\nlogin_web_url=\naccount_web_url=)"];
        // A refused address must not reach the device either, so both sides keep the same one.
        Assert.Equal(accepted ? sent : [], Calls);
    }

    [Fact]
    public void A_campaign_reports_what_happens_on_its_page()
    {
        List<string?> heard = [];
        void Hear(WebViewEvent webViewEvent) => heard.Add(webViewEvent.Action);

        ZorvCampaign.Instance.ShowWebTypeCampaignOrGetNativeTypeCampaignData("p", null);
        // The listener must be registered before the page opens, or the page's first events could
        // be missed.
        Assert.StartsWith("ZorvCampaignPlugin.setOnWebViewEventListener(ZorvSDK.Base.ZorvCampaign, onWebViewEventByPlugin)", Calls[0]);
        // Nobody has subscribed yet, so even a text that isn't JSON must pass without an
        // exception.
        ZorvCampaign.Instance.onWebViewEventByPlugin("nobody reads this");
        ZorvCampaign.OnWebViewEvent += Hear;
        ZorvCampaign.Instance.onWebViewEventByPlugin("""{"event":"close","values":"v"}""");
        // The event is static and would otherwise keep this handler beyond the test.
        ZorvCampaign.OnWebViewEvent -= Hear;

        Assert.Equal(["close"], heard);
    }
}
