using Brask.Client;
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Events;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;

namespace Brask.Pellam.Managers;

/// <summary>Holds the signed-in player and the session: it stamps every request and takes the player's records from every answer.</summary>
public sealed partial class UserManager : IUserProvider, IUserStatProvider, IBeforeRequestMiddleware, IAfterResponsetMiddleware
{
    private const string PackageId = "com.brask.sarvik";

    // The server's time in the answers that brought the held records.
    private double userTimestamp;
    private double statTimestamp;

    public User? User { get; set; }

    public UserStat? UserStat { get; set; }

    public bool Initialized => false;

    /// <summary>The session token of this run.</summary>
    public string? Token { get; private set; }

    /// <summary>The desktop program stands in for the Android client, and servers choose by this name what they hand out.</summary>
    public string Platform => "android";

    public string DeviceToken => "";

    public void BeforeRequestMiddleWare(RequestBuilder request)
    {
        string? token = Token;
        if (User is { } user && !string.IsNullOrEmpty(token))
            request.Header("brask-req-id", $"{user.Id}-{request.RequestId}");
        else
            token = GetAccessToken();

        if (token != null)
            request.Header("brask-token", token);
        request.Header("brask-device-id", MarketingServiceWrapper.DeviceId)
            .Header("brask-version", AppVersion.APP_VERSION)
            .Header("brask-platform", Platform)
            .Header("brask-bundle", PackageId)
            .Header("brask-cl", BuildInfo.CL);
    }

    /// <summary>An answer that was overtaken by a later one, as a retried request's can be, does not bring older records back.</summary>
    public void AfterResponsetMiddleware(BaseResponseWrapper response)
    {
        if (response.user != null && (User == null || !IsOlder(response, userTimestamp)))
        {
            if (response.user.Id is { Length: > 0 } id && id != User?.Id)
                AccountPreferences.SwitchTo(id);
            (User, userTimestamp) = (response.user, response.TS);
        }
        if (response.headers?.GetValueOrDefault("token") is { } token && token != Token)
            SetAccessToken(Token = token);
        if (response.stat != null && (UserStat == null || !IsOlder(response, statTimestamp)))
        {
            statTimestamp = response.TS;
            UpdateStat(response.stat);
        }
    }

    /// <param name="callback">Comes once the clan manager has followed a change of clan, at once if there is nothing to fetch.</param>
    public void UpdateStat(UserStat stat, Action<ResponseError?>? callback = null)
    {
        var previous = UserStat;
        // First of all: a notice that plays at once compares with what the player has.
        UserStat = stat;
        if (User != null && previous != null && ServiceLocator.Get<IGamedataProvider>()?.Gamedata is { } gamedata)
            StatNotifications.Announce(previous, stat, gamedata);
        if (previous?.GuildId != stat.GuildId)
            FollowClanChange(stat.GuildId, callback);
        else
            callback?.Invoke(null);
        GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.USER_STATS_UPDATED);
    }

    public void GetLinkAccoutCode(Action<ResponseError?, GetLinkAccountResponse?>? callback) =>
        ServiceLocator.Require<UserService>().GetLinkAccountCode(callback);

    public void UseLinkAccoutCode(string code, Action<ResponseError?, bool>? callback) =>
        ServiceLocator.Require<UserService>().UseLinkAccountCode(code, callback);

    /// <summary>Does nothing: the server has no request for it.</summary>
    public void DeleteUser(Action<ResponseError?>? callback)
    {
    }

    private static bool IsOlder(BaseResponseWrapper response, double timestamp) => response.TS > 0 && response.TS < timestamp;

    private static void FollowClanChange(string? clanId, Action<ResponseError?>? callback)
    {
        var clans = ServiceLocator.Require<GuildManager>();
        if (string.IsNullOrEmpty(clanId))
        {
            // What was waiting in the clan's contests comes by mail now.
            if (clans.CurrentGuild != null)
                ServiceLocator.Get<GiftsNewsManager>()?.GetGifts();
            clans.UpdateGuild(null);
            callback?.Invoke(null);
        }
        else
        {
            clans.GetUserGuildInfo((error, _) =>
            {
                callback?.Invoke(error);
                if (error != null)
                    LogManager.LogError(error);
            });
        }
        ServiceLocator.Require<MercenaryManager>().GetSupportIds();
    }
}
