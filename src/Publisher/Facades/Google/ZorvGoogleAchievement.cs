using ZorvSDK.Core;

namespace ZorvSDK.Google;

/// <summary>The achievements of Play Games.</summary>
public sealed class ZorvGoogleAchievement : SdkSingleton<ZorvGoogleAchievement>
{
    public void ShowAchievements(ZorvCallback? callback) =>
        SendParams(Request<ReplyShowAchievements>(ErrorDomain.GOOGLE_SHOW_ACHIEVEMENTS, callback), "showAchievements");

    public void UnlockAchievement(string achievementId, ZorvCallback? callback)
    {
        var request = Request<ReplyUnlockAchievement>(ErrorDomain.GOOGLE_UNLOCK_ACHIEVEMENT, callback);
        request.Param(achievementId);
        SendParams(request, "unlockAchievement");
    }

    public void IncreaseStep(string achievementId, uint steps, ZorvCallback? callback)
    {
        var request = Request<ReplyIncreaseStep>(ErrorDomain.GOOGLE_INCREASE_STEP, callback);
        request.Param(achievementId);
        request.Param(steps);
        SendParams(request, "increaseStep");
    }
}
