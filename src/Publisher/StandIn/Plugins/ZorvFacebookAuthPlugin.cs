using System.Security.Cryptography;
using ZorvSDK.Base;
using ZorvSDK.Core;

namespace ZorvSDK.StandIn;

internal sealed class ZorvFacebookAuthPlugin : StandInPlugin
{
    private const AuthProviderCode Provider = AuthProviderCode.Facebook;

    public ZorvFacebookAuthPlugin(DeviceAccounts accounts)
    {
        Answer("getFacebookLoginState", _ => new { result = DeviceIdentities.IsSignedIn(Provider) ? LoginState.LoggedIn : LoginState.NotLoggedIn });
        Answer("loginViaFacebook", ErrorDomain.LOGIN_VIA_FACEBOOK, _ => accounts.SignIn(Provider));
        Answer("loginFacebook", ErrorDomain.LOGIN_FACEBOOK, async _ =>
        {
            await accounts.SignInToProvider(Provider);
            // No server accepts it.
            return new { facebook_access_token = RandomNumberGenerator.GetHexString(32) };
        });
        Answer("revokeFacebookAllPermissions", _ =>
        {
            DeviceIdentities.SetSignedIn(Provider, false);
            return new { };
        });
    }
}
