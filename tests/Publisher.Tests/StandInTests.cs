using ZorvSDK.Base;
using ZorvSDK.Base.BackupAuth;
using ZorvSDK.Base.PaymentV2;
using ZorvSDK.Base.SecondaryAuth;
using ZorvSDK.Core;
using ZorvSDK.Facebook;
using ZorvSDK.Google;
using ZorvSDK.StandIn;
using ZorvSDK.Tests.Rest;

namespace ZorvSDK.Tests;

/// <summary>Calls that only the stand-in answers, each through the whole bridge.</summary>
public sealed class StandInTests : RestTest, IDeviceUI
{
    private static ZorvMobileSdk Sdk => ZorvMobileSdk.Instance;
    private static ZorvAuth Auth => ZorvAuth.Instance;
    private static ZorvPaymentV2 PaymentV2 => ZorvPaymentV2.Instance;
    private static ZorvPayment Payment => ZorvPayment.Instance;
    private static ZorvLogger Logger => ZorvLogger.Instance;
    private static ZorvFacebookAuth Facebook => ZorvFacebookAuth.Instance;
    private static ZorvGoogleAuth Google => ZorvGoogleAuth.Instance;
    private static ZorvPush Push => ZorvPush.Instance;
    private static ZorvBackupAuth BackupAuth => ZorvBackupAuth.Instance;
    private static ZorvSecondaryAuth SecondaryAuth => ZorvSecondaryAuth.Instance;
    private static ZorvUser User => ZorvUser.Instance;
    private static ZorvStorage Storage => ZorvStorage.Instance;
    private static ZorvCoupon Coupon => ZorvCoupon.Instance;
    private static ZorvCampaign Campaign => ZorvCampaign.Instance;
    private static ZorvConfiguration Configuration => ZorvConfiguration.Instance;
    private static ZorvExtra Extra => ZorvExtra.Instance;

    private static OrderDatum Order => new() { CurrencyCode = "USD", GoodsKey = "k", GoodsName = "n" };

    private static (Action<ZorvCallback> Call, int Domain, Func<IMessageBody, object?> Answer)[] Operations =>
    [
        (done => Sdk.OpenWebView("u", false, done), -112, reply => reply as ReplyCommon),
        (done => Sdk.GetConfiguration(null, null, done), 105, reply => ((ReplyGetConfiguration)reply).KeyValuePairs),
        (done => Sdk.GetMaintenanceInfo(null, null, done), 106, reply => reply as ReplyGetMaintenanceInfo),
        (done => Sdk.ShowMaintenanceInfo(null, null, done), 107, reply => reply as ReplyShowMaintenanceInfo),
        (done => Sdk.ShowAgreement(DisplayType.Style1, null, done), 108, reply => ((ReplyShowAgreement)reply).PushOptions),
        (done => Sdk.CheckRuntimePermissions(["p"], done), 104, reply => ((ReplyCheckRuntimePermissions)reply).Details!.Single().Permission),
        (done => ZorvUtil.Instance.GetAdvertisingId(done), 2301, reply => ((ReplyGetAdvertisingId)reply).adid),
        (done => Configuration.GetConfiguration(null, null, done), 112, reply => ((ReplyGetConfiguration)reply).KeyValuePairs),
        (done => Configuration.GetMaintenanceInfo(null, null, done), 113, reply => reply as ReplyGetMaintenanceInfo),
        (done => Configuration.ShowMaintenanceInfo(null, null, done), 114, reply => reply as ReplyShowMaintenanceInfo),

        (Auth.Logout, 252, reply => reply as ReplyLogout),
        (Auth.LogoutAll, 270, reply => reply as ReplyLogoutAll),
        (Auth.LoginViaGuest, 242, GameAccount),
        (done => Auth.LoginViaAuthProviderCode(AuthProviderCode.Google, done), 269, GameAccount),
        (Auth.LoginViaPlayzorv, 243, GameAccount),
        (Auth.LoginPlayzorv, 244, reply => ((ReplyLoginPlayzorv)reply).PlayzorvAuthnToken),
        (done => Auth.Login("t", AuthProviderCode.Google, done), 237, GameAccount),
        (done => Auth.CreateSession("t", AuthProviderCode.Google, done), 238, GameAccount),
        (done => Auth.ShowLogin(null, true, done), 251, GameAccount),
        (Auth.VerifySession, 204, GameAccount),
        (done => Auth.UpdateSession("g", done), 239, GameAccount),
        (Auth.GetGameAccountIdMovableState, 241, reply => reply as ReplyGetGameAccountIdMovableState),
        (done => Auth.MoveGameAccountId("g", done), 240, GameAccount),
        (Auth.CreateTransferCode, 248, reply => ((ReplyCreateTransferCode)reply).TransferCode),
        (done => Auth.GetAuthnToken("a", done), 205, reply => reply as ReplyGetAuthnToken),

        (User.GetAssociatedAccountInfo, 802, reply => ((ReplyGetAssociatedAccountInfo)reply).Accounts!.Single().AccountName),
        (done => User.GetAssociatedAuthProviders(AuthProviderCode.All, done), 803, reply => ((ReplyGetAssociatedAuthProviders)reply).AuthProviders),
        (done => User.GetProfileImage("g", null, done), 804, reply => ((ReplyGetProfileImage)reply).ImageType),
        (done => User.SetMyProfileImage("t", "k", null, done), 805, reply => ((ReplySetMyProfileImage)reply).ImageType),
        (done => User.GetAccountsByGameCode("c", done), 809, reply => ((ReplyGetAccountsByGameCode)reply).Accounts),

        (done => PaymentV2.GetItems(["k"], done), 343, reply => ((ReplyGetItems)reply).Items.Single().GoodsKey),
        (done => PaymentV2.Purchase("k", 1, null, done), 341, reply => ((ReplyPurchase)reply).OrderDatum),
        (done => PaymentV2.Restore(null, done), 342, reply => ((ReplyRestore)reply).SuccessData.Single().GoodsName),
        (done => PaymentV2.GetItemQuotas(["k"], null, done), 344, reply => ((ReplyGetItemQuotas)reply).Quotas),
        (done => PaymentV2.GetMyWarehouseItems(null, 1, 20, done), 347, reply => ((ReplyGetMyWarehouseItems)reply).WarehouseItems),
        (PaymentV2.GetAbnormalRefundPolicyInfo, 349, reply => ((ReplyGetAbnormalRefundPolicyInfo)reply).RebillingCounts),
        (PaymentV2.ShowAbnormalRefund, 348, reply => reply as ReplyShowAbnormalRefund),
        (PaymentV2.ShowAbnormalRefundAlert, 346, reply => reply as ReplyShowAbnormalRefundAlert),
        (PaymentV2.ShowAbnormalRefundRestriction, 345, reply => reply as ReplyShowAbnormalRefundRestriction),

        (done => Payment.GetItems(["k"], done), 320, reply => ((ReplyGetItems)reply).Items),
        (done => Payment.CreateOrder("k", 1, new RecipientInfo(1, "c", "Runa"), done), 321, reply => ((ReplyCreateOrder)reply).OrderDatum!.CurrencyCode),
        (done => Payment.Purchase(Order, done), 303, reply => ((ReplyPurchase)reply).OrderDatum!.GoodsKey),
        (done => Payment.FinishOrder(Order, done), 323, reply => ((ReplyFinishOrder)reply).OrderDatum!.GoodsKey),
        (Payment.GetUnfinishedOrders, 330, reply => ((ReplyGetUnfinishedOrders)reply).OrderData),
        (done => Payment.GetItemQuotas(["k"], null, done), 336, reply => ((ReplyGetItemQuotas)reply).Quotas),
        (done => Payment.GetMyWarehouseItems(null, 1, 20, done), 340, reply => ((ReplyGetMyWarehouseItems)reply).WarehouseItems),
        (Payment.GetAbnormalRefundPolicyInfo, 337, reply => ((ReplyGetAbnormalRefundPolicyInfo)reply).RebillingCounts),
        (Payment.ShowAbnormalRefund, 331, reply => reply as ReplyShowAbnormalRefund),
        (Payment.ShowAbnormalRefundAlert, 332, reply => reply as ReplyShowAbnormalRefundAlert),
        (Payment.ShowAbnormalRefundRestriction, 335, reply => reply as ReplyShowAbnormalRefundRestriction),

        (done => Storage.GetBucket("b", done), 1301, reply => ((ReplyGetBucket)reply).Metadata!.Acl),
        (done => Storage.GetBuckets(0, 1, done), 1302, reply => ((ReplyGetBuckets)reply).Buckets),
        (done => Storage.GetBucketObject("b", "o", done), 1303, reply => ((ReplyGetBucketObject)reply).Value),
        (done => Storage.GetBucketObjects("b", 0, 1, done), 1304, reply => ((ReplyGetBucketObjects)reply).Objects),
        (done => Storage.GetMultipleBucketObjects([], done), 1305, reply => ((ReplyGetMultipleBucketObjects)reply).Objects),
        (done => ZorvFriend.Instance.GetPlayzorvFriends(1, 100, done), 401, reply => reply as ReplyGetPlayzorvFriends),
        (done => Coupon.GetConsumedCoupons(1, 1000, done), 1202, reply => ((ReplyGetConsumedCoupons)reply).UserCoupons),
        (done => Coupon.ConsumeCoupon("k", null, done), 1201, reply => ((ReplyConsumeCoupon)reply).CouponKey),
        (done => Campaign.ShowWebTypeCampaignOrGetNativeTypeCampaignData("p", done), 601, reply => ((ReplyShowWebTypeCampaignOrGetNativeTypeCampaignData)reply).Placement),
        (done => Campaign.PrefetchCampaigns(["p"], done), 693, reply => ((ReplyPrefetchCampaigns)reply).PlacementInfos!.Single().Placement),
        (done => Extra.ShowGoodReviews(null, done), 1101, reply => reply as ReplyShowGoodReviews),
        (done => Extra.Report(1, 1, 1, [], [], [], done), 1102, reply => ((ReplyReport)reply).reportId),
        (done => Extra.GetReportingState(1, 1, 1, [], [], [], done), 1103, reply => reply as ReplyGetReportingState),
        (Extra.GetGeoLocation, 1104, reply => ((ReplyGetGeoLocation)reply).NetAddress),

        (done => Logger.SendCustomLog("n", "c", null, null, null, null, null, true, done), 9013, reply => reply as ReplyCommon),
        (done => Logger.SendAbLog("e", null, null, done), 9006, reply => reply as ReplyCommon),
        (done => Logger.SendCampaignClickLog("c", done), 9007, reply => reply as ReplyCommon),
        (Logger.SendLatencyLog, 9015, reply => reply as ReplyCommon),

        (Facebook.LoginFacebook, 235, reply => ((ReplyLoginFacebook)reply).AccessToken),
        (Facebook.LoginViaFacebook, 234, GameAccount),
        (Facebook.GetFacebookLoginState, 246, reply => reply as ReplyGetFacebookLoginState),
        (Facebook.GetFacebookAccessToken, 216, reply => ((ReplyGetFacebookAccessToken)reply).FacebookAccessToken),
        (Facebook.LinkFacebook, 217, reply => ((ReplyLinkFacebook)reply).FacebookUserId),
        (done => Facebook.AddFacebookPublishPermissions(null, done), 218, reply => ((ReplyAddFacebookPublishPermissions)reply).FacebookUserId),
        (Facebook.GetFacebookAuthnToken, 236, reply => ((ReplyGetFacebookAuthnToken)reply).AuthnToken),
        (Facebook.LogoutFacebook, 255, reply => reply as ReplyLogoutFacebook),
        (Facebook.RevokeFacebookAllPermissions, 271, reply => reply as ReplyRevokeFacebookAllPermissions),
        (done => ZorvFacebookFriend.Instance.GetFacebookFriends(1, 20, done), 402, reply => ((ReplyGetFacebookFriends)reply).GameFriends),
        (done => ZorvFacebookFriend.Instance.ShowFacebookFriendsForInvitation(FriendsFilter.AppUsers, done), 403, reply => ((ReplyShowFacebookFriendsForInvitation)reply).To),
        (done => ZorvFacebookUser.Instance.GetFacebookUserId(done), 801, reply => ((ReplyGetFacebookUserId)reply).FacebookUserId),
        (done => ZorvFacebookShare.Instance.ShowFacebookShareLink("u", ShareDialogMode.Web, done), 2201, reply => ((ReplyShowFacebookShareLink)reply).JsonString),
        (done => ZorvFacebookAppEventLogger.Instance.LogPurchase(1, "USD", null, done), 706, reply => reply as ReplyLogPurchase),
        (done => ZorvFacebookAppEventLogger.Instance.LogEvent("e", null, null, done), 707, reply => reply as ReplyLogEvent),

        (Google.LoginViaGoogle, 228, GameAccount),
        (Google.LoginViaGooglePlayGame, 227, GameAccount),
        (Google.LoginGoogle, 232, reply => ((ReplyLoginGoogle)reply).GoogleIdToken),
        (Google.LoginGooglePlayGame, 229, reply => ((ReplyLoginGooglePlayGame)reply).GoogleAuthCode),
        (Google.GetGoogleAuthnToken, 233, reply => ((ReplyGetGoogleAuthnToken)reply).AuthnToken),
        (Google.GetGooglePlayGameAuthnToken, 230, reply => ((ReplyGetGooglePlayGameAuthnToken)reply).AuthnToken),
        (Google.GetGooglePlayGameLoginState, 231, reply => ((ReplyGetGooglePlayGameLoginState)reply).Result),
        (Google.LogoutGoogle, 254, reply => reply as ReplyLogoutGoogle),
        (Google.LogoutGooglePlayGame, 253, reply => reply as ReplyLogoutGooglePlayGame),
        (done => ZorvGoogleAchievement.Instance.ShowAchievements(done), 1401, reply => reply as ReplyShowAchievements),
        (done => ZorvGoogleAchievement.Instance.UnlockAchievement("a", done), 1402, reply => reply as ReplyUnlockAchievement),
        (done => ZorvGoogleAchievement.Instance.IncreaseStep("a", 1, done), 1403, reply => reply as ReplyIncreaseStep),
        (done => ZorvGoogleLeaderboard.Instance.ShowLeaderboards(done), 1502, reply => reply as ReplyShowLeaderboards),
        (done => ZorvGoogleLeaderboard.Instance.ShowLeaderboard("l", done), 1501, reply => reply as ReplyShowLeaderboard),
        (done => ZorvGoogleLeaderboard.Instance.SubmitScore("l", 1, done), 1503, reply => reply as ReplySubmitScore),

        (done => Push.RegisterDeviceToken(null, done), 503, reply => reply as ReplyRegisterDeviceToken),
        (Push.UnregisterDeviceToken, 504, reply => reply as ReplyUnregisterDeviceToken),
        (Push.GetDeviceTokenInfo, 505, reply => ((ReplyGetDeviceTokenInfo)reply).Options),
        (done => Push.UpdateDeviceTokenOptions([], done), 506, reply => reply as ReplyUpdateDeviceTokenOptions),
        (done => Push.RegisterLocalNotificationWithInterval(1, 60, "t", "m", "i", null, done), 507, reply => reply as ReplyRegisterLocalNotificationWithInterval),
        (done => Push.RegisterLocalNotificationWithCalendar(1, DateTime.Now, "t", "m", "i", null, done), 508, reply => reply as ReplyRegisterLocalNotificationWithCalendar),
        (done => Push.UnregisterLocalNotification(1, done), 509, reply => reply as ReplyUnregisterLocalNotification),

        (done => BackupAuth.StartBackupAuthRegistration(AuthType.Sms, [], done), 1801, reply => ((ReplyStartBackupAuthRegistration)reply).Session),
        (done => BackupAuth.FinishBackupAuthRegistration(AuthType.Sms, [], "s", done), 1802, reply => ((ReplyFinishBackupAuthRegistration)reply).TokenId),
        (done => BackupAuth.StartBackupAuthAuthentication(AuthType.Sms, [], done), 1803, reply => ((ReplyStartBackupAuthAuthentication)reply).Session),
        (done => BackupAuth.FinishBackupAuthAuthentication(AuthType.Sms, [], "s", done), 1804, reply => ((ReplyFinishBackupAuthAuthentication)reply).TokenId),
        (BackupAuth.GetAuthTypes, 1805, reply => ((ReplyGetAuthTypes)reply).AuthTypes),
        (done => BackupAuth.GetAuthTypeInfo(AuthType.Sms, done), 1808, reply => ((ReplyGetAuthTypeInfo)reply).AuthTypeInfo),

        (done => SecondaryAuth.RegisterDevice("t", "a", done), 1701, reply => ((Base.SecondaryAuth.ReplyRegisterDevice)reply).DeviceId),
        (done => SecondaryAuth.AuthenticateDevice("s", done), 1702, reply => reply as ReplyAuthenticateDevice),
        (done => SecondaryAuth.UnregisterDevice([], done), 1703, reply => reply as Base.SecondaryAuth.ReplyUnregisterDevice),
        (SecondaryAuth.GetDevices, 1704, reply => ((ReplyGetDevices)reply).Devices?.Single().DeviceId),
        (done => SecondaryAuth.StartSecondaryAuthAuthentication("a", done), 1705, reply => ((ReplyStartSecondaryAuthAuthentication)reply).SessionId),
        (done => SecondaryAuth.FinishSecondaryAuthAuthentication("s", done), 1706, reply => ((ReplyFinishSecondaryAuthAuthentication)reply).Token),
        (done => SecondaryAuth.UpdateDeviceAlias("d", "a", done), 1707, reply => reply as ReplyUpdateDeviceAlias),
    ];

    /// <summary>Calls that return their answer, or null if they fail.</summary>
    private static Func<string?>[] Texts =>
    [
        Sdk.GetPluginVersion, Sdk.GetDeviceLanguageCode, Sdk.GetLanguageCode, Sdk.GetCountryCode, Sdk.RefreshCountryCode, Sdk.GetTimeZoneOffset,
        ZorvUtil.Instance.GetTimeZoneOffset, Configuration.GetConfigurationServerUrl, Push.GetDeviceToken, SecondaryAuth.GetDeviceId,
    ];

    [Fact]
    public void Every_call_gets_its_answer()
    {
        Platform = request => (200, request.Split(' ')[1] switch
        {
            "/gate/zorv/items" => """{"result":[{"pg_goods_key":"k","details":{}}]}""",
            "/gate/zorv/restore" => """{"result":[{"goods_name":"n"}]}""",
            _ => """{"result":{"session":"s","account":{"game_account_id":"g","user_id":"u","user_name":"n","login_name":"l"}}}""",
        });
        AndroidJavaClass.DeviceSdk = new StandInDevice(this);
        Sdk.SetAddress(new ZorvMobileSdk.ServerAddressInfo { ApiDomain = SdkData.Instance.Environment.ApiUrl });
        Assert.All(Operations, row =>
        {
            Replies.Clear();
            row.Call(Replies.Add);
            Until(() => Replies.Count > 0);
            var reply = Assert.Single(Replies);
            Assert.True(reply.IsSucceed, $"{reply}");
            Assert.NotNull(row.Answer(reply.Data));
        });

        Configuration.ConfigurationServerUrl = "https://config.example";
        Assert.All(Texts, text => Assert.NotNull(text()));
        Assert.Equal(("g", "u"), (User.GetGameAccountId(), User.GetUserId()));
        Assert.Empty(Push.PopNotifications());

        // The one call that goes past the bridge.
        Replies.Clear();
        Auth.TokenLogin("t", Replies.Add);
        Until(() => Replies.Count > 0);
        Assert.Equal("u", ((ReplyTokenLogin)Replies[0].Data!).UserId);
    }

    [Fact]
    public void Every_call_gets_its_failure()
    {
        DeviceResult = _ => throw new InvalidOperationException("why");
        Assert.All(Operations, row =>
        {
            Replies.Clear();
            row.Call(Replies.Add);
            Assert.Equal((row.Domain, 100100, "why"), (TheError().Domain, TheError().Code, TheError().Message));
        });
        Assert.All(Texts, text => Assert.Null(text()));
    }

    private static string? GameAccount(IMessageBody reply) => ((GameAccountReply)reply).GameAccountId;

    Task<bool> IDeviceUI.ConfirmAccount(AuthProviderCode provider) => Task.FromResult(true);

    Task<bool?> IDeviceUI.ConfirmPlayer(SavedAccount account) => Task.FromResult<bool?>(false);

    Task<bool> IDeviceUI.ConfirmNewPlayer() => Task.FromResult(false);

    Task<bool?> IDeviceUI.AskIfKnownHere() => Task.FromResult<bool?>(false);

    Task IDeviceUI.ShowQueue(CancellationToken admitted) => Task.Delay(System.Threading.Timeout.Infinite, admitted);

    Task<bool> IDeviceUI.ConfirmPayment(string goodsName, string price) => Task.FromResult(true);

    void IDeviceUI.ShowHelpDesk()
    {
    }

    string IDeviceUI.Translate(string textId) => textId;
}
