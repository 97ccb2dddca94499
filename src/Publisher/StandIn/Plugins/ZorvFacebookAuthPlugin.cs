using ZorvSDK.Base;
using ZorvSDK.Core;

namespace ZorvSDK.StandIn;

internal sealed class ZorvFacebookAuthPlugin : StandInPlugin
{
    private const AuthProviderCode Provider = AuthProviderCode.Facebook;

    public ZorvFacebookAuthPlugin(DeviceAccounts accounts)
    {
        Answer("getFacebookLoginState", _ => ProviderStates.DescribeState(Provider));
        Answer("loginViaFacebook", ErrorDomain.LOGIN_VIA_FACEBOOK, _ => accounts.SignIn(Provider));
        Answer("loginFacebook", ErrorDomain.LOGIN_FACEBOOK, _ => GetAccessToken());
        Answer("getFacebookAccessToken", ErrorDomain.GET_FACEBOOK_ACCESS_TOKEN, _ => GetAccessToken());
        Answer("linkFacebook", ErrorDomain.LINK_FACEBOOK, _ => GetAccessToken());
        Answer("addFacebookPublishPermissions", ErrorDomain.ADD_FACEBOOK_PUBLISH_PERMISSIONS, _ => GetAccessToken());
        Answer("getFacebookAuthnToken", ErrorDomain.GET_FACEBOOK_AUTHNTOKEN, async _ => new { authn_token = await accounts.GetProviderToken(Provider) });
        Answer("logoutFacebook", _ => ProviderStates.SignOut(Provider));
        Answer("revokeFacebookAllPermissions", _ => ProviderStates.SignOut(Provider));

        async Task<object> GetAccessToken() =>
            new { facebook_access_token = await accounts.GetProviderToken(Provider), facebook_user_id = "stand-in-user" };
    }
}
