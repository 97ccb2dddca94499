using Brask.Client.Model;

namespace Brask.Client.Service;

// Linking the account to other services and devices.
public sealed partial class UserService
{
    /// <summary>A desktop has no social service that knows the player's name.</summary>
    private const string SocialUserName = "";

    public void ConnectFacebookAccount(string token, Action<ResponseError?>? callback) =>
        DefaultPostHelper("/user/connect/facebook", new { token }, callback);

    public void LinkGooglePlay(Action<ResponseError?>? callback) => UpdateGoogleToken((failed, token) =>
    {
        if (failed)
            callback?.Invoke(ResponseError.Aborted());
        else
            Link("/user/link/google", new { _gpToken = token, name = SocialUserName }, callback);
    });

    public void LinkGameCenter(GameCenterInfo info, Action<ResponseError?>? callback) => Link("/user/link/gamecenter", new { _gcInfo = info }, callback);

    public void GetLinkAccountCode(Action<ResponseError?, GetLinkAccountResponse?>? callback) =>
        DefaultGetHelper("/user/getLinkAccountCode", callback);

    public void UseLinkAccountCode(string code, Action<ResponseError?, bool>? callback) =>
        DefaultPostHelper("/user/consumeLinkAccountCode", new { access_code = code }, callback);

    /// <summary>Whether the publisher account has a player on the game server.</summary>
    public Task<bool> AccountExists(string accountId) => DefaultPostHelper<bool>("/user/zorvAccountExists", new { accountId });

    /// <param name="callback">Gets whether it failed, and the token. The publisher's SDK does this sign-in, so the token is empty.</param>
    public void UpdateGoogleToken(Action<bool, string> callback) => callback(false, "");

    private void Link(string path, object body, Action<ResponseError?>? callback) => DefaultPostHelper<User>(path, body, (error, _) =>
    {
        if (error == null)
            Users.UpgradeUserAccount();
        callback?.Invoke(error);
    });
}
