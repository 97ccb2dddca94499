/*
 * Asks the device SDK about the signed-in user. The two ids are returned directly, with an empty
 * text turned into null. The other methods build a request with an error domain and a reply type,
 * add the parameters, send it and answer through the callback.
 */
using ZorvSDK.Core;

namespace ZorvSDK.Base;

/// <summary>The signed-in user: ids, linked sign-in methods, profile image, and accounts in other games.</summary>
public sealed class ZorvUser : SdkSingleton<ZorvUser>
{
    /// <returns>Null if nobody is signed in. A failure of the call is thrown.</returns>
    public string? GetGameAccountId() => CallJavaMethod<string>("getGameAccountId").NullIfEmpty();

    /// <inheritdoc cref="GetGameAccountId"/>
    public string? GetUserId() => CallJavaMethod<string>("getUserId").NullIfEmpty();

    public void GetAssociatedAccountInfo(ZorvCallback? callback) =>
        Send(Request<ReplyGetAssociatedAccountInfo>(ErrorDomain.GET_ASSOCIATED_ACCOUNT_INFO, callback), "getAssociatedAccountInfo");

    /// <summary>
    /// Asks with one provider code; the reply lists provider codes, or null if there are none.
    /// </summary>
    public void GetAssociatedAuthProviders(AuthProviderCode code, ZorvCallback? callback)
    {
        var request = Request<ReplyGetAssociatedAuthProviders>(ErrorDomain.GET_ASSOCIATED_AUTH_PROVIDERS, callback);
        // The code goes out as its wire name, so the three refused codes are compared by wire name
        // too. NotDefined, Unknown and Partner are not accepted for this query.
        request.Param("authProviderCode", code.WireName())
            .CanNotBe(AuthProviderCode.NotDefined.WireName())
            .CanNotBe(AuthProviderCode.Unknown.WireName())
            .CanNotBe(AuthProviderCode.Partner.WireName());
        SendParams(request, "getAssociatedAuthProviders");
    }

    /// <summary>
    /// Works for any account id that is not empty, not just the signed-in user's, since the id is a
    /// parameter. The extra data is optional.
    /// </summary>
    public void GetProfileImage(string gameAccountId, Dictionary<string, object?>? extraData, ZorvCallback? callback)
    {
        var request = Request<ReplyGetProfileImage>(ErrorDomain.GET_PROFILE_IMAGE_URL, callback);
        request.Param(gameAccountId).NotEmptyString();
        request.OptParam(extraData);
        SendParams(request, "getProfileImage");
    }

    /// <summary>
    /// Sets the picture by a type and a key, not by image data. No account id is taken; the reply
    /// gives the image type and address.
    /// </summary>
    public void SetMyProfileImage(string imageType, string imageKey, Dictionary<string, object?>? extraData, ZorvCallback? callback)
    {
        var request = Request<ReplySetMyProfileImage>(ErrorDomain.SET_MY_PROFILE_IMAGE, callback);
        request.Param(imageType);
        request.Param(imageKey);
        request.OptParam(extraData);
        SendParams(request, "setMyProfileImage");
    }

    /// <summary>
    /// The reply's Accounts list starts empty and its key is required.
    /// </summary>
    public void GetAccountsByGameCode(string gameCode, ZorvCallback? callback)
    {
        var request = Request<ReplyGetAccountsByGameCode>(ErrorDomain.GET_ACCOUNTS_BY_GAMECODE, callback);
        request.Param(gameCode);
        SendParams(request, "getAccountsByGameCode");
    }
}
