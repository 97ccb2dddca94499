using ZorvSDK.Base;
using ZorvSDK.Core;

namespace ZorvSDK.StandIn;

/// <summary>Play Games has the same account as Google.</summary>
internal sealed class ZorvGoogleAuthPlugin : StandInPlugin
{
    private const AuthProviderCode Provider = AuthProviderCode.Google;

    public ZorvGoogleAuthPlugin(DeviceAccounts accounts)
    {
        Answer("loginViaGoogle", ErrorDomain.LOGIN_VIA_GOOGLE, _ => accounts.SignIn(Provider));
        Answer("loginViaGooglePlayGame", ErrorDomain.LOGIN_VIA_GOOGLE_PLAY_GAME, _ => accounts.SignIn(Provider));
        Answer("loginGoogle", ErrorDomain.LOGIN_GOOGLE, async _ => new { google_id_token = await accounts.GetProviderToken(Provider) });
        Answer("loginGooglePlayGame", ErrorDomain.LOGIN_GOOGLE_PLAY_GAME, async _ => new { google_auth_code = await accounts.GetProviderToken(Provider) });
        Answer("getGoogleAuthnToken", ErrorDomain.GET_GOOGLE_AUTHN_TOKEN, async _ => new { authn_token = await accounts.GetProviderToken(Provider) });
        Answer("getGooglePlayGameAuthnToken", ErrorDomain.GET_GOOGLE_PLAY_GAME_AUTHN_TOKEN, async _ => new { authn_token = await accounts.GetProviderToken(Provider) });
        Answer("getGooglePlayGameLoginState", _ => ProviderStates.DescribeState(Provider));
        Answer("logoutGoogle", _ => ProviderStates.SignOut(Provider));
        Answer("logoutGooglePlayGame", _ => ProviderStates.SignOut(Provider));
    }
}
