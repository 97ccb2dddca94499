namespace ZorvSDK.StandIn;

/// <summary>A class of the device SDK whose methods give the same answer each time.</summary>
internal sealed class StatelessPlugin : StandInPlugin
{
    private static readonly object Nothing = new();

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
            ("getFacebookFriends", new { total_count = 0, game_friends = Array.Empty<object>() }),
            ("showFacebookFriendsForInvitation", new { request_id = "stand-in-request", to = Array.Empty<string>() })),
        new StatelessPlugin("ZorvFacebookSharePlugin", ("showFacebookShareLink", Nothing)),
        new StatelessPlugin("ZorvFacebookUserPlugin", ("getFacebookUserId", new { facebook_user_id = "stand-in-user" })),
        new StatelessPlugin("ZorvGoogleAchievementPlugin",
            ("showAchievements", Nothing), ("unlockAchievement", Nothing), ("increaseStep", Nothing)),
        new StatelessPlugin("ZorvGoogleLeaderboardPlugin",
            ("showLeaderboards", Nothing), ("showLeaderboard", Nothing), ("submitScore", Nothing)),
    ];

    public override string Name => name;
}
