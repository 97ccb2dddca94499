using ZorvSDK.Core;

namespace ZorvSDK.Base;

// The reply records of ZorvAuth. The abstract ones are the shapes that the providers' facades share.

public abstract class GameAccountReply : ReplyRecord
{
    [ReplyKey("game_account_id")] public string? GameAccountId { get; set; }
}

public abstract class UserReply : GameAccountReply
{
    [ReplyKey("user_id")] public string? UserId { get; set; }
}

public abstract class AccountReply : UserReply
{
    [ReplyKey("user_name")] public string? UserName { get; set; }
    [ReplyKey("login_name")] public string? LoginName { get; set; }
}

public abstract class AuthnTokenReply : ReplyRecord
{
    [ReplyKey("authn_token")] public string? AuthnToken { get; set; }
}

public abstract class LoginStateReply : ReplyRecord
{
    [ReplyKey("result")] public LoginState Result { get; set; }
}

public sealed class ReplyLogin : AccountReply;
public sealed class ReplyLoginViaGuest : AccountReply;
public sealed class ReplyLoginViaAuthProviderCode : AccountReply;
public sealed class ReplyLoginViaPlayzorv : AccountReply;
public sealed class ReplyLoginViaAppleGameCenter : AccountReply;
public sealed class ReplyShowLogin : AccountReply;
public sealed class ReplyCreateSession : AccountReply;
public sealed class ReplyVerifySession : AccountReply;
public sealed class ReplyGetGameAccountInfoByTransferCode : AccountReply;
public sealed class ReplyMoveGameAccountIdByTransferCode : AccountReply;
public sealed class ReplyUpdateSession : UserReply;
public sealed class ReplyMoveGameAccountId : UserReply;
public sealed class ReplyTokenLogin : UserReply;
public sealed class ReplyTransferAccount : GameAccountReply;
public sealed class ReplyGetAuthnToken : AuthnTokenReply;
public sealed class ReplyGetAppleGameCenterAuthnToken : AuthnTokenReply;
public sealed class ReplyGetAppleGameCenterLoginState : LoginStateReply;
public sealed class ReplyLoginAppleGameCenter : ReplyRecord;
public sealed class ReplyLogout : ReplyRecord;
public sealed class ReplyLogoutAll : ReplyRecord;

public sealed class ReplyLoginForTransferAccount : GameAccountReply
{
    [ReplyKey("user_name")] public string? UserName { get; set; }
    [ReplyKey("login_name")] public string? LoginName { get; set; }
}

public sealed class ReplyCreateTransferCode : ReplyRecord
{
    [ReplyKey("transfer_code")] public string? TransferCode { get; set; }
}

public sealed class ReplyLoginPlayzorv : ReplyRecord
{
    [ReplyKey("playzorv_authn_token")] public string? PlayzorvAuthnToken { get; set; }
}

public sealed class ReplyGetGameAccountIdMovableState : ReplyRecord
{
    [ReplyKey("result", ValueKind.BoolFromInt)] public bool Result { get; set; }
}
