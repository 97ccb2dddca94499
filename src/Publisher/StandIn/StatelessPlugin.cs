using Engine;
using ZorvSDK.Base;

namespace ZorvSDK.StandIn;

/// <summary>A class of the device SDK whose methods give the same answer each time.</summary>
internal sealed class StatelessPlugin : StandInPlugin
{
    private static readonly object Nothing = new();
    private static readonly object[] None = [];

    private readonly string name;

    private StatelessPlugin(string name, params (string Method, object Data)[] answers)
    {
        this.name = name;
        foreach (var (method, data) in answers)
            Answer(method, _ => data);
    }

    public static IEnumerable<StandInPlugin> All =>
    [
        new StatelessPlugin("ZorvFacebookFriendPlugin",
            ("getFacebookFriends", new { total_count = 0, game_friends = None }),
            ("showFacebookFriendsForInvitation", new { request_id = "stand-in-request", to = None })),
        new StatelessPlugin("ZorvFacebookSharePlugin", ("showFacebookShareLink", Nothing)),
        new StatelessPlugin("ZorvFacebookUserPlugin", ("getFacebookUserId", new { facebook_user_id = "stand-in-user" })),
        new StatelessPlugin("ZorvGoogleAchievementPlugin",
            ("showAchievements", Nothing), ("unlockAchievement", Nothing), ("increaseStep", Nothing)),
        new StatelessPlugin("ZorvGoogleLeaderboardPlugin",
            ("showLeaderboards", Nothing), ("showLeaderboard", Nothing), ("submitScore", Nothing)),
        new StatelessPlugin("ZorvStoragePlugin",
            ("getBucket", new { metadata = new { registered = "2030-03-10T12:00:00Z", acl = None } }),
            ("getBuckets", new { total = "0", buckets = None }),
            ("getBucketObject", new { value = "" }),
            ("getBucketObjects", new { total = "0", objects = None }),
            ("getMultipleBucketObjects", new { objects = None })),
        new StatelessPlugin("ZorvFriendPlugin", ("getPlayzorvFriends", new { total_count = 0, game_friends = None })),
        new StatelessPlugin("ZorvCouponPlugin",
            ("getConsumedCoupons", new { total_count = "0", user_coupons = None }),
            ("consumeCoupon", new { coupon_key = "stand-in-coupon", user_coupon_id = "stand-in-user-coupon" })),
        new StatelessPlugin("ZorvExtraPlugin",
            ("showGoodReviews", new { status = ShowGoodReviewsResult.NotAvailableService }),
            ("report", new { report_id = "stand-in-report" }),
            ("getReportingState", new { result = ReportStatus.ReportAvailable }),
            ("getGeoLocation", new { geolocation = "", country = Device.Current.Country, city = "", net_address = "127.0.0.1" })),
    ];

    public override string Name => name;
}
