using ZorvSDK.Base;
using ZorvSDK.Core;

namespace ZorvSDK.Google;

// The reply records of the Google facades.

public sealed class ReplyLoginViaGoogle : AccountReply;
public sealed class ReplyLoginViaGooglePlayGame : AccountReply;
public sealed class ReplyGetGoogleAuthnToken : AuthnTokenReply;
public sealed class ReplyGetGooglePlayGameAuthnToken : AuthnTokenReply;
public sealed class ReplyGetGoogleLoginState : LoginStateReply;
public sealed class ReplyGetGooglePlayGameLoginState : LoginStateReply;
public sealed class ReplyLogoutGoogle : ReplyRecord;
public sealed class ReplyLogoutGooglePlayGame : ReplyRecord;
public sealed class ReplyShowAchievements : ReplyRecord;
public sealed class ReplyUnlockAchievement : ReplyRecord;
public sealed class ReplyIncreaseStep : ReplyRecord;
public sealed class ReplyShowLeaderboards : ReplyRecord;
public sealed class ReplySubmitScore : ReplyRecord;

public sealed class ReplyLoginGoogle : ReplyRecord
{
    [ReplyKey("google_id_token")] public string? GoogleIdToken { get; set; }
    [ReplyKey("google_id_token")] public string? IdToken { get; set; }
}

public sealed class ReplyLoginGooglePlayGame : ReplyRecord
{
    [ReplyKey("google_auth_code")] public string? GoogleAuthCode { get; set; }
}

public sealed class ReplyShowLeaderboard : ReplyRecord
{
    /// <summary>No answer fills it.</summary>
    public string? GameAccountId { get; set; }
}
