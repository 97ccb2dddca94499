using ZorvSDK.Core;

namespace ZorvSDK.Base;

// Game Center exists only on iOS, so these operations fail at once.
public sealed partial class ZorvAuth
{
    public static bool ShowAccountPageInAppleGameCenterApp() =>
        QueryBool(Instance.Request(ErrorDomain.SHOW_ACCOUNT_PAGE_IN_APPLE_GAMECENTER_APP), () => false);

    public void LoginAppleGameCenter(ZorvCallback? callback) =>
        FailAsIosOnly(Request<ReplyLoginAppleGameCenter>(ErrorDomain.LOGIN_APPLEGAMECENTER, callback));

    public void LoginViaAppleGameCenter(ZorvCallback? callback) =>
        FailAsIosOnly(Request<ReplyLoginViaAppleGameCenter>(ErrorDomain.LOGIN_APPLEGAMECENTER, callback));

    public void GetAppleGameCenterAuthnToken(ZorvCallback? callback) =>
        FailAsIosOnly(Request<ReplyGetAppleGameCenterAuthnToken>(ErrorDomain.GET_APPLEGAMECENTER_AUTHNTOKEN, callback));

    public void GetAppleGameCenterLoginState(ZorvCallback? callback) =>
        FailAsIosOnly(Request<ReplyGetAppleGameCenterLoginState>(ErrorDomain.GET_APPLEGAMECENTER_LOGIN_STATE, callback));

    private static void FailAsIosOnly(ApiManager request) => AnswerAtOnce(request, Utils.GetErrorReplyForIOSDevice());
}
