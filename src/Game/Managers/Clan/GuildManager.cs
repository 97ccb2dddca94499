using Brask.ChatClient;
using Brask.Client;
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Events;
using Brask.Pellam.Services;
using static Brask.Events.GameEventsConstants;

namespace Brask.Sarvik.Managers;

/// <summary>The player's clan: its members, its chat channel, its feed and the requests for help.</summary>
public sealed partial class GuildManager : IDisposable
{
    public delegate void OnError(ResponseError error);

    private readonly MessagingManager _messagingManager;
    private readonly IUserProvider _userProvider = ServiceLocator.Require<IUserProvider>();
    private readonly ITimeProvider _timeProvider = ServiceLocator.Require<ITimeProvider>();
    private GuildInfo? _currentGuildInfo;

    public GuildManager(MessagingManager messagingManager)
    {
        GuildFeedItemPayload.RegisterTypes();
        _messagingManager = messagingManager;
        messagingManager.OnChatMessagesReceived += OnChatMessagesReceived;
        messagingManager.OnAuthenticated += OnChatAuthenticated;
    }

    /// <summary>Raised before a failed operation calls back.</summary>
    public event OnError? OnErrorEvent;

    /// <summary>Null without a clan. The chat channel follows it.</summary>
    public GuildInfo? CurrentGuildInfo
    {
        get => _currentGuildInfo;
        set
        {
            var (old, next) = (CurrentGuild, value?.Guild);
            _currentGuildInfo = value;
            UserInfos.ExpireAll();
            if (next?.Id == old?.Id)
                return;
            ClearFeed();
            if (next != null)
                _messagingManager.JoinChat(ChatType.Guild, next.Id, null);
            else
                _messagingManager.LeaveChat(ChatType.Guild, old!.Id, null);
        }
    }

    public Guild? CurrentGuild => _currentGuildInfo?.Guild;

    /// <summary>True while there is no clan whose feed the screens would have to load.</summary>
    public bool FeedConnected => _currentGuildInfo == null;

    /// <summary>Whether the player decides about requests to join.</summary>
    public bool MayLetIn => CurrentGuild?.Users.GetValueOrDefault(_userProvider.User?.Id ?? "")?.Status is GuildUserStatus.LEADER or GuildUserStatus.CO_LEADER;

    private static GuildService Service => ServiceLocator.Require<GuildService>();

    private static UserService Users => ServiceLocator.Require<UserService>();

    private static UserInfoCacheManager UserInfos => ServiceLocator.Require<UserInfoCacheManager>();

    public static GuildInfo GetGuildInfoFromResponse(GuildResponse response) => new()
    {
        DailyDonations = response.DailyDonations,
        GlobalPosition = response.GlobalPosition,
        Guild = response.Guild,
        OnlineCount = response.OnlineCount,
        Timestamp = response.Timestamp,
    };

    /// <summary>An answer without a clan changes nothing.</summary>
    /// <returns>The current info.</returns>
    public GuildInfo? SetGuildInfoFromResponse(GuildResponse? response)
    {
        if (response?.Guild != null)
        {
            CurrentGuildInfo = GetGuildInfoFromResponse(response);
            Broadcast(ON_GUILD_PLAYER_GUILD_CHANGE);
        }
        return _currentGuildInfo;
    }

    /// <summary>Takes a pushed clan, or null when the player no longer has one.</summary>
    public void UpdateGuild(Guild? guild)
    {
        if (guild != null && guild.Id == CurrentGuild?.Id)
        {
            _currentGuildInfo!.Guild = guild;
            // Who has left lends no hero any more: a battle with him would be refused.
            ServiceLocator.Require<MercenaryManager>().GetSupportIds();
        }
        else
        {
            CurrentGuildInfo = guild == null ? null : new() { Guild = guild };
        }
        Broadcast(ON_GUILD_PLAYER_GUILD_CHANGE);
    }

    /// <summary>Forgets the clan without leaving its chat channel and without an event.</summary>
    public void Reset()
    {
        _currentGuildInfo = null;
        ClearFeed();
        UserInfos.ExpireAll();
    }

    /// <summary>Reads the player's statistics again, and calls back once the clan that they name is held.</summary>
    public void SyncGuild(Action<ResponseError?>? callback) => Users.GetUserStat(error =>
    {
        if (error == null && CurrentGuild == null && ServiceLocator.Require<IUserStatProvider>().UserStat is { GuildId.Length: > 0 })
            GetUserGuildInfo((failure, _) => callback?.Invoke(failure));
        else
            callback?.Invoke(error);
    });

    public bool IsLocalUser(string? userId) => userId == _userProvider.User?.Id;

    public void OnFeedLocalUserKicked() => Users.GetUserStat(_ =>
    {
        if (_currentGuildInfo == null)
            Broadcast(ON_GUILD_LOCAL_USER_KICKED);
    });

    public void Dispose()
    {
        _messagingManager.OnChatMessagesReceived -= OnChatMessagesReceived;
        _messagingManager.OnAuthenticated -= OnChatAuthenticated;
    }

    private static void Broadcast(string eventId, object? payload = null) => GameEventsManager.Instance.BroadcastMessage(eventId, payload);

    private void OnChatAuthenticated()
    {
        if (CurrentGuild is { } guild)
            _messagingManager.JoinChat(ChatType.Guild, guild.Id, null);
    }

    private void Run(Func<Task> request, Action<ResponseError?>? callback, Action? onSuccess = null) => ClientUtils.RunAsync(request, error =>
    {
        if (Succeeded(error))
            onSuccess?.Invoke();
        callback?.Invoke(error);
    });

    /// <param name="apply">Stores the answer and returns the callback's result.</param>
    private void Run<TReply, T>(Func<Task<TReply?>> request, Action<ResponseError?, T?>? callback, Func<TReply?, T?> apply) where T : class =>
        ClientUtils.RunAsync(request, (error, reply) =>
        {
            var result = Succeeded(error) ? apply(reply) : null;
            callback?.Invoke(error, result);
        });

    private bool Succeeded(ResponseError? error)
    {
        if (error != null)
            OnErrorEvent?.Invoke(error);
        return error == null;
    }
}
