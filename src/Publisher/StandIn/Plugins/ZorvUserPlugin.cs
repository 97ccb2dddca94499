using Newtonsoft.Json.Linq;
using ZorvSDK.Core;

namespace ZorvSDK.StandIn;

/// <summary>Knows the signed-in account by the method that was used last. Nobody has a profile image or another game.</summary>
internal sealed class ZorvUserPlugin : StandInPlugin
{
    public ZorvUserPlugin(DeviceAccounts accounts)
    {
        Return("getGameAccountId", _ => accounts.FindText("game_account_id"));
        Return("getUserId", _ => accounts.FindText("user_id"));
        Answer("getAssociatedAccountInfo", ErrorDomain.GET_ASSOCIATED_ACCOUNT_INFO, _ => Task.FromResult(Describe(accounts.Account)));
        Answer("getAssociatedAuthProviders", _ => new { auth_providers = Providers() });
        Answer("getProfileImage", _ => new { image_type = "none", url = "" });
        Answer("setMyProfileImage", call => new { image_type = call.Param("imageType"), url = "" });
        Answer("getAccountsByGameCode", _ => new { accounts = Array.Empty<object>() });
    }

    private static object Describe(JToken account) => new
    {
        user_name = account["user_name"],
        login_name = account["login_name"],
        accounts = Providers().Select(provider => new { auth_provider_code = provider, account_name = account["login_name"] }),
    };

    private static string[] Providers() => ProviderStates.LastProvider is { Length: > 0 } provider ? [provider] : [];
}
