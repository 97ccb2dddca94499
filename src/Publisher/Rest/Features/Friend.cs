/*
 * Requests one page of the signed-in player's friends. RequestFriends takes the response action
 * from outside, so this class and RenewFriend share the request and differ in how they read the
 * answer.
 */
namespace ZorvSDK.Core;

/// <summary>Lists the player's friends on the platform. Answers with a JSON text.</summary>
public sealed class Friend
{
    /// <exception cref="ArgumentNullException">Nobody is signed in.</exception>
    public void GetPlayzorvFriends(int pageIndex, int pageSize, Action<string> handler) =>
        RequestFriends(pageIndex, pageSize, ResultText.For(handler));

    internal static void RequestFriends(int pageIndex, int pageSize, ZorvHttp.ResponseAction action)
    {
        // Thrown straight at the caller before any request is sent, so the handler is not called
        // in that case.
        string accountId = Session.Instance.GameAccountId ?? throw new ArgumentNullException("Session:GameAccountId", "Need to login.");
        var parameters = new OrderedDictionary<string, object?>
        {
            ["app_id"] = SdkData.Instance.AppId,
            ["page_index"] = pageIndex,
            ["page_size"] = pageSize,
        };
        ZorvHttp.Instance.GET(
            $"friends/v1.0/{Uri.EscapeDataString(accountId)}/friends", JWTHeader.Create(AccessTokenType.Session), parameters, action, UriType.API);
    }
}
