/*
 * Sends the clan requests and, on success, brings the held clan and the profile cache up to date
 * before calling back. Most go through Run, which skips that step after an error and raises
 * OnErrorEvent. Founding and joining go through Enter instead, because the chat channel is joined
 * before the clan is stored. Changed members are only expired in the cache, so their profiles are
 * fetched when next asked for.
 */
using Brask.ChatClient;
using Brask.Client;
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Pellam;
using Brask.Pellam.Services;

namespace Brask.Sarvik.Managers;

// Founding, finding, joining and running a clan.
public sealed partial class GuildManager
{
    public void CreateGuild(Guild guild, Action<ResponseError?, GuildInfo?>? callback) =>
        ClientUtils.RunAsync(() => Service.CreateGuild(guild), (error, reply) => Enter(error, reply, callback));

    /// <param name="callback">Gets no info while the request waits for approval.</param>
    public void JoinGuild(string guildId, string message, Action<ResponseError?, GuildInfo?>? callback) =>
        ClientUtils.RunAsync(() => Service.JoinGuild(guildId, message), (error, reply) => Enter(error, reply, (_, info) =>
        {
            // Only now: feed items that arrive before the clan is stored are dropped.
            if (reply?.Guild != null)
                ClientUtils.RunAsync(Service.GetStatefulGuildMessages, (_, items) => items?.ForEach(HandleGuildFeedItem));
            // Doesn't wait for the feed items, which arrive later with a feed event each.
            callback?.Invoke(error, info);
        }));

    /// <summary>
    /// Only converts the answer, so looking at another clan leaves the held one alone.
    /// </summary>
    public void GetGuildInfo(string guildId, Action<ResponseError?, GuildInfo?>? callback) =>
        Run(() => Service.GetGuildInfo(guildId), callback, reply => reply == null ? null : GetGuildInfoFromResponse(reply));

    /// <summary>
    /// Replaces the held clan. If the answer has none, the callback gets the info held so far.
    /// </summary>
    public void GetUserGuildInfo(Action<ResponseError?, GuildInfo?>? callback) => Run(Service.GetUserGuildInfo, callback, SetGuildInfoFromResponse);

    public void SearchGuild(SearchGuildQuery query, Action<ResponseError?, List<Guild>?>? callback) =>
        Run(() => Service.SearchGuild(query), callback, reply => reply?.Guilds);

    /// <param name="guild">A changed copy: the held clan changes only when the server agrees.</param>
    public void UpdateGuild(Guild guild, Action<ResponseError?, Guild?>? callback) => Run(() => Service.UpdateGuild(guild), callback, reply =>
    {
        // Writes into the held info and bypasses the CurrentGuildInfo setter, so the profile cache
        // stays valid and position and online count are kept.
        if (reply?.Guild != null)
            _currentGuildInfo?.Guild = reply.Guild;
        return reply?.Guild;
    });

    /// <summary>
    /// The setter also empties the feed, expires the profiles and leaves the chat channel, all
    /// before the callback.
    /// </summary>
    public void LeaveGuild(Action<ResponseError?>? callback) => Run(Service.LeaveGuild, callback, () => CurrentGuildInfo = null);

    /// <summary>
    /// The status in the held member list isn't touched here; ApplyToMembers sets it when a rank
    /// message comes.
    /// </summary>
    public void PromoteUser(string userId, Action<ResponseError?>? callback) => Run(() => Service.PromoteUser(userId), callback, () => UserInfos.Expire(userId));

    public void DemoteUser(string userId, Action<ResponseError?>? callback) => Run(() => Service.DemoteUser(userId), callback, () => UserInfos.Expire(userId));

    public void SetRank(string userId, GuildUserStatus rank, Action<ResponseError?>? callback) => Run(() => Service.SetRank(userId, rank), callback, () =>
    {
        UserInfos.Expire(userId);
        if (rank != GuildUserStatus.LEADER || CurrentGuild is not { } guild)
            return;
        // The former leader's profile has changed too. He must be expired before the next line
        // overwrites his id.
        UserInfos.Expire(guild.Leader);
        guild.Leader = userId;
    });

    public void KickUser(string targetId, Action<ResponseError?>? callback) => Run(() => Service.KickUser(targetId), callback, () =>
    {
        // After the reset there is no current clan, so the removal below does nothing when the
        // player removes himself.
        if (IsLocalUser(targetId))
            Reset();
        CurrentGuild?.Users.Remove(targetId);
        UserInfos.Expire(targetId);
    });

    public void ApproveUser(BaseMessage request, Action<ResponseError?, GuildFeedItem?>? callback) =>
        Run(() => Service.ApproveUser(request.MessageId), callback, RemoveAnswered);

    public void DenyUser(BaseMessage request, Action<ResponseError?, GuildFeedItem?>? callback) =>
        Run(() => Service.DenyUser(request.MessageId), callback, RemoveAnswered);

    /// <summary>
    /// Takes the request off the feed as soon as the server has answered, without waiting for a
    /// push. A reply without a message removes nothing and gives the callback null.
    /// </summary>
    private GuildFeedItem? RemoveAnswered(GuildFeedItemResponse? reply)
    {
        if (reply?.Message is { } item)
            RemoveGuildFeedItem(item);
        return reply?.Message;
    }

    /// <summary>Joins the clan's chat channel, then stores the clan. It is stored even if the chat is down.</summary>
    private void Enter(ResponseError? error, GuildResponse? reply, Action<ResponseError?, GuildInfo?>? callback)
    {
        // Succeeded comes first because it also raises OnErrorEvent. A reply without a clan is no
        // error: the request may be waiting for approval.
        if (!Succeeded(error) || reply?.Guild == null)
        {
            callback.Complete(error, _currentGuildInfo);
            return;
        }
        _messagingManager.JoinChat(ChatType.Guild, reply.Guild.Id, chatError =>
        {
            if (chatError != null)
                LogManager.LogWarning("Could not join chat: " + chatError);
            // The changed statistics have fetched the clan as well, and pushes may have changed it since.
            if (CurrentGuild?.Id != reply.Guild.Id)
                SetGuildInfoFromResponse(reply);
            // Reported for a founded clan too, since both ways lead through here.
            ServiceLocator.Require<IAnalyticsManager>().ReportEvent(new JoinGuild_AnalyticEvent());
            // The error is null even if the chat failed, which is only logged.
            callback?.Invoke(null, _currentGuildInfo);
        });
    }
}
