using ZorvSDK.Base;
using ZorvSDK.Core;

namespace ZorvSDK.StandIn;

internal sealed class ZorvAuthPlugin : StandInPlugin
{
    public ZorvAuthPlugin(DeviceAccounts accounts)
    {
        Answer("loginViaGuest", ErrorDomain.LOGIN_VIA_GUEST, _ => accounts.SignIn(AuthProviderCode.Guest));
        Answer("loginViaAuthProviderCode", ErrorDomain.LOGIN_VIA_AUTH_PROVIDER, call => accounts.SignIn(call.ProviderParam("authProviderCode")));
        Answer("getAuthnToken", ErrorDomain.AUTHN_TOKEN, call => accounts.GetAuthnToken(call.Param("targetAppId").AsText()));
        Answer("loginForTransferAccount", ErrorDomain.LOGIN_FOR_TRANSFER_ACCOUNT, call => accounts.FindTransferTarget(call.ProviderParam("targetAuthProviderCode")));
        Answer("transferAccount", ErrorDomain.TRANSFER_ACCOUNT, call => accounts.Transfer(call.Param("targetGameAccountId").AsText()));
        Answer("logoutAll", ErrorDomain.LOGOUT_ALL, _ => accounts.SignOutEverywhere());
        Return("getLastLoggedInAuthProviderCode", _ => DeviceIdentities.LastProvider);
    }
}
