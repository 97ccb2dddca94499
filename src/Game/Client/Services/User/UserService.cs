/*
 * Sends requests under "/user" through the GET and POST helpers of BaseService and reports to
 * callbacks. Where an answer changes what the client holds, as with a nickname or reward drops, a
 * lambda applies the change first and then invokes the caller's callback, which therefore sees the
 * new state. The nickname request also draws on the signed-in player that UserManager holds.
 */
using Brask.Client.Model;
using Brask.Events;
using Brask.Pellam.Managers;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;

namespace Brask.Client.Service;

/// <summary>The requests under "/user": profiles, the nickname and login rewards here, sign-in and account links in the other files.</summary>
public sealed partial class UserService(Client? client = null) : BaseService(client)
{
    private const string KeyCharacters = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789";

    public UserInfoCacheManager UserInfoCacheManager { get; } = new();

    private static UserManager Users => ServiceLocator.Require<UserManager>();

    /// <summary>
    /// Draws each character independently from the 62 letters and digits, so repeats occur. Zero
    /// gives an empty text, and a negative length throws.
    /// </summary>
    public static string RandomKey(int length) => Random.Shared.GetString(KeyCharacters, length);

    /// <summary>
    /// The order decides: a guest gets "guest-" and five random characters, 11 in all, even if an
    /// email is set. Otherwise the part of the email before the first "@" is used. With no email,
    /// or with nobody signed in, the last case gives ten random characters.
    /// </summary>
    public string SuggestNickname() => Users.User switch
    {
        { Guest: true } => "guest-" + RandomKey(5),
        { Email: { Length: > 0 } email } => email.Split('@')[0],
        _ => RandomKey(10),
    };

    public void SetNickname(string nickname, Action<ResponseError?>? callback) =>
        DefaultPostHelper<User>("/user/set-nickname", new { nickname }, (error, user) =>
        {
            if (user != null)
            {
                // Takes the name from the server's answer, not from the argument. This and the
                // cache expiry come before the broadcast, so that listeners don't read the old
                // name. If nobody is signed in, the assignment is skipped.
                Users.User?.Nickname = user.Nickname;
                UserInfoCacheManager.Expire(user.Id!);
                GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.USER_NICKNAME_UPDATED);
            }
            callback?.Invoke(error);
        });

    public void GetUserProfile(string userId, Action<ResponseError?, UserProfileResponse?>? callback) =>
        DefaultGetHelper("/user/UserProfile", new { userId, presence = true, gameStats = true }, callback);

    public void GetUserInfo(List<string> ids, bool presence, Action<ResponseError?, UserInfoResponse?>? callback)
    {
        // An empty list is answered at once, without a request, so the callback can run before
        // this method returns.
        if (ids.Count == 0)
            callback?.Invoke(null, new());
        else
            DefaultGetHelper("/user/UserInfo", new { ids, presence }, callback);
    }

    public void SearchUser(SearchUserQuery query, Action<ResponseError?, SearchUserResponse?>? callback) =>
        DefaultPostHelper("/user/search", query, callback);

    /// <summary>The statistics arrive in the envelope, before the callback.</summary>
    public void GetUserStat(Action<ResponseError?>? callback) => DefaultGetHelper("/user/stat", callback);

    public void CheckLoginRewards(Action<ResponseError?, CheckLoginRewardResponse?>? callback) =>
        DefaultGetHelper<CheckLoginRewardResponse>("/user/checkDailyRewards", (error, rewards) =>
        {
            // A failed request or an answer without drops leaves the inventory alone, but the
            // callback still runs.
            if (rewards?.Drops != null)
                InventoryManager.UpdateClientWithDrops(rewards.Drops, "login_rewards");
            callback?.Invoke(error, rewards);
        });

    public void ClaimTotalLoginRewards(Action<ResponseError?, List<ProductDrop>?>? callback) =>
        DefaultGetHelper<List<ProductDrop>>("/user/claimTotalLoginRewards", (error, drops) =>
        {
            if (drops != null)
                InventoryManager.UpdateClientWithDrops(drops, "total_login_rewards");
            callback?.Invoke(error, drops);
        });

    public void GetServerProfile(DeviceConfig device, Action<ResponseError?, RenderProfileResponse?>? callback) =>
        DefaultGetHelper("/user/getDeviceProfile", device, callback);

    public Task<ResponseWrapper<bool>?> SetUserAttribution(string attribution) =>
        DefaultPostHelper<ResponseWrapper<bool>>("/user/attribution", new { attribution });

    /// <summary>
    /// The season data in the answer is dropped here; the caller learns only whether there was an
    /// error.
    /// </summary>
    public void GetPvpInfo(Action<ResponseError?>? callback) =>
        DefaultPostHelper<GetPVPSeasonInfoResponse>("/user/pvpInfo", null, (error, _) => callback?.Invoke(error));
}
