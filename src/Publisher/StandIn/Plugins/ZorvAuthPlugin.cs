using System.Security.Cryptography;
using Newtonsoft.Json.Linq;
using ZorvSDK.Base;
using ZorvSDK.Core;

namespace ZorvSDK.StandIn;

internal sealed class ZorvAuthPlugin : StandInPlugin
{
    private readonly DeviceAccounts accounts;
    private string? transferCode;

    public ZorvAuthPlugin(DeviceAccounts accounts)
    {
        this.accounts = accounts;
        AddSignIn();
        AddTransfers();
    }

    private void AddSignIn()
    {
        Answer("loginViaGuest", ErrorDomain.LOGIN_VIA_GUEST, _ => accounts.SignIn(AuthProviderCode.Guest));
        Answer("loginViaPlayzorv", ErrorDomain.LOGIN_VIA_PLAYZORV, _ => accounts.SignIn(AuthProviderCode.Playzorv));
        Answer("loginViaAuthProviderCode", ErrorDomain.LOGIN_VIA_AUTH_PROVIDER, call => accounts.SignIn(call.ProviderParam("authProviderCode")));
        Answer("login", ErrorDomain.LOGIN, call => accounts.SignIn(call.ProviderParam("authProviderCode")));
        Answer("createSession", ErrorDomain.CREATE_SESSION, call => accounts.SignIn(call.ProviderParam("authProviderCode")));
        // Without a page to choose from, the player comes as a guest.
        Answer("showLogin", ErrorDomain.SHOW_LOGIN, _ => accounts.SignIn(AuthProviderCode.Guest));
        Answer("tokenLogin", ErrorDomain.LOGIN, _ => accounts.SignIn(AuthProviderCode.Guest));
        Answer("loginPlayzorv", ErrorDomain.LOGIN_PLAYZORV, async _ => new { playzorv_authn_token = await accounts.GetProviderToken(AuthProviderCode.Playzorv) });
        Answer("getAuthnToken", ErrorDomain.AUTHN_TOKEN, call => accounts.GetAuthnToken(call.Param("targetAppId").AsText()));
        AnswerAccount("verifySession", ErrorDomain.VERIFY_SESSION);
        AnswerAccount("updateSession", ErrorDomain.UPDATE_SESSION);
        Answer("logout", ErrorDomain.LOGOUT, _ => accounts.SignOut());
        Answer("logoutAll", ErrorDomain.LOGOUT_ALL, _ => accounts.SignOutEverywhere());
        Return("getLastLoggedInAuthProviderCode", _ => ProviderStates.LastProvider);
        Return("removeGuestToken", _ =>
        {
            accounts.ForgetGuest();
            return true;
        });
    }

    private void AddTransfers()
    {
        Answer("loginForTransferAccount", ErrorDomain.LOGIN_FOR_TRANSFER_ACCOUNT, call => accounts.FindTransferTarget(call.ProviderParam("targetAuthProviderCode")));
        Answer("transferAccount", ErrorDomain.TRANSFER_ACCOUNT, call => accounts.Transfer(call.Param("targetGameAccountId").AsText()));
        Answer("getGameAccountIdMovableState", _ => new { result = 1 });
        AnswerAccount("moveGameAccountId", ErrorDomain.MOVE_GAME_ACCOUNT_ID);
        // A code is only good on this device and in this run.
        Answer("createTransferCode", _ => new { transfer_code = transferCode = RandomNumberGenerator.GetHexString(12) });
        Answer("getGameAccountInfoByTransferCode", ErrorDomain.GET_GAMEACCOUNTINFO_BY_TRANSFERCODE, FindByTransferCode);
        Answer("moveGameAccountIdByTransferCode", ErrorDomain.MOVE_GAMEACCOUNTID_BY_TRANSFERCODE, FindByTransferCode);
    }

    /// <summary>Adds a method that leaves the signed-in account as it is.</summary>
    private void AnswerAccount(string name, ErrorDomain domain) => Answer(name, domain, _ => Task.FromResult(accounts.Account));

    private Task<JToken> FindByTransferCode(DeviceCall call) => call.Param("transferCode").AsText() == transferCode
        ? Task.FromResult(accounts.Account)
        : throw new DeviceException(ErrorCode.ERR_INVALID_PARAMETER, "This transfer code is not valid");
}
