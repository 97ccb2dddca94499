using System.Collections.Specialized;
using Newtonsoft.Json.Linq;
using ZorvSDK.Base;

namespace ZorvSDK.Core;

/// <summary>Reads the signed-in user's linked accounts and profile images. Answers with JSON texts.</summary>
public sealed class User
{
    public void GetUsersInfo(AuthProviderCode providerCode, Action<bool, JToken> handler) =>
        RequestUsersInfo(providerCode, (isSuccess, answer) =>
        {
            var user = SdkJson.FindObject(answer);
            handler(isSuccess && user != null, user ?? new JValue(answer) as JToken);
        });

    public void GetAssociatedAuthProviders(AuthProviderCode code, Action<string> handler) =>
        RequestUsersInfo(code, ResultText.For(handler, user => new { auth_providers = FindProviders(user.AsObject(), code) }));

    public void GetAssociatedAccountInfo(Action<string> handler) =>
        RequestUsersInfo(AuthProviderCode.All, ResultText.For(handler, user => ListAccounts(user.AsObject())));

    public void GetProfileImageUrl(string gameAccountId, Action<string> handler)
    {
        var parameters = new Dictionary<string, object?> { ["app_id"] = SdkData.Instance.AppId };
        ZorvHttp.Instance.GET($"platform-user/v1.0/users/{Uri.EscapeDataString(gameAccountId)}/profile_image", Header(), parameters, ResultText.For(handler), UriType.API);
    }

    public void GetMyProfileImageUrls(List<ProfileProviderCode> providers, Action<string> handler)
    {
        var parameters = new NameValueCollection();
        foreach (var provider in providers)
            parameters.Add("profile_provider", provider.WireName());
        ZorvHttp.Instance.GET("platform-user/v1.0/my/profile_images", Header(), parameters, ResultText.For(handler), UriType.API);
    }

    public void SetMyProfileImage(string url, Action<string> handler)
    {
        var parameters = new Dictionary<string, object?> { ["url"] = url };
        ZorvHttp.Instance.POST("platform-user/v1.0/my/profile_image", Header(), parameters, ResultText.For(handler), UriType.API);
    }

    internal static void RequestUsersInfo(AuthProviderCode providerCode, ZorvHttp.ResponseAction action)
    {
        var parameters = new OrderedDictionary<string, object?>
        {
            ["external_account"] = "",
            ["external_account_apps"] = "",
            ["app_id"] = SdkData.Instance.AppId,
        };
        if (providerCode != AuthProviderCode.All)
            parameters["auth_provider_code"] = providerCode.WireName();
        ZorvHttp.Instance.GET("users/v1.0/me", Header(), parameters, action, UriType.API);
    }

    private static List<string> FindProviders(JObject user, AuthProviderCode code)
    {
        bool IsWanted(string provider) => code == AuthProviderCode.All || provider.Equals(code.WireName(), StringComparison.OrdinalIgnoreCase);

        string own = AuthProviderCode.Playzorv.WireName();
        List<string> providers = HasOwnLogin(user) && IsWanted(own) ? [own] : [];
        providers.AddRange(ExternalAccounts(user).Where(HasApps).Select(ProviderOf).Where(IsWanted));
        return providers;
    }

    private static object ListAccounts(JObject user)
    {
        // A guest may have no name.
        string userName = user["user_name"].FindText() ?? "";
        List<object> accounts = [];
        if (HasOwnLogin(user))
            accounts.Add(new { auth_provider_code = AuthProviderCode.Playzorv.WireName(), account_name = userName });
        foreach (var account in ExternalAccounts(user))
        {
            string provider = ProviderOf(account);
            // A guest has no app, and goes by the user's name.
            if (provider.Equals(AuthProviderCode.Guest.WireName(), StringComparison.OrdinalIgnoreCase))
                accounts.Add(new { auth_provider_code = provider, account_name = userName });
            else if (HasApps(account))
                accounts.Add(new { auth_provider_code = provider, account_name = account["external_account_name"].FindText() ?? "" });
        }
        return new { user_name = userName, accounts };
    }

    private static bool HasOwnLogin(JObject user) => user["is_login_name_validated"]?.FindInt() == 1;

    private static IEnumerable<JObject> ExternalAccounts(JObject user) => (user["external_accounts"] as JArray ?? []).Select(SdkJson.AsObject);

    private static string ProviderOf(JObject account) => account.Require("auth_provider_code").AsText();

    private static bool HasApps(JObject account) => account["external_account_apps"] is { HasValues: true };

    private static JWTHeader Header() => JWTHeader.Create(AccessTokenType.Unknown);
}
