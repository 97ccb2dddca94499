using ZorvSDK.Core;

namespace ZorvSDK.Google;

/// <summary>The leaderboards of Play Games.</summary>
public sealed class ZorvGoogleLeaderboard : SdkSingleton<ZorvGoogleLeaderboard>
{
    public void ShowLeaderboards(ZorvCallback? callback) =>
        SendParams(Request<ReplyShowLeaderboards>(ErrorDomain.GOOGLE_SHOW_LEADERBOARDS, callback), "showLeaderboards");

    public void ShowLeaderboard(string leaderboardId, ZorvCallback? callback)
    {
        var request = Request<ReplyShowLeaderboard>(ErrorDomain.GOOGLE_SHOW_LEADERBOARD, callback);
        request.Param(leaderboardId).NotEmptyString();
        SendParams(request, "showLeaderboard");
    }

    public void SubmitScore(string leaderboardId, long score, ZorvCallback? callback)
    {
        var request = Request<ReplySubmitScore>(ErrorDomain.GOOGLE_SUBMIT_SCORE, callback);
        request.Param(leaderboardId).NotEmptyString();
        request.Param(score);
        SendParams(request, "submitScore");
    }
}
