/*
 * Sends the player's guild actions to the server through the request helpers of BaseService,
 * mostly one path per method. The answer comes back as a task, which ends in a ServiceException
 * when the request fails. Creating a guild and giving help are sent with once: true; the other
 * posts leave that flag at its default. Connect and Disconnect go through ChatService instead of a
 * guild path.
 */
using Brask.Client.Model;

namespace Brask.Client.Service;

public sealed class GuildService : BaseService
{
    public Task<CreateGuildResponse?> CreateGuild(Guild guild) => DefaultPostHelper<CreateGuildResponse>("/guild/CreateGuild", guild, once: true);

    public Task<UpdateGuildResponse?> UpdateGuild(Guild guild) => DefaultPostHelper<UpdateGuildResponse>("/guild/UpdateGuild", guild);

    /// <summary>
    /// The member names of the anonymous object are the request's keys, so the server gets guild
    /// and msg, not the parameter names.
    /// </summary>
    public Task<JoinGuildResponse?> JoinGuild(string guildId, string message) =>
        DefaultPostHelper<JoinGuildResponse>("/guild/AskToJoin", new { guild = guildId, msg = message }, silent: true);

    public Task LeaveGuild() => DefaultPostHelper("/guild/LeaveGuild", null);

    public Task<GetGuildInfoResponse?> GetGuildInfo(string guildId) => DefaultPostHelper<GetGuildInfoResponse>("/guild/GetGuildInfo", new { guild = guildId });

    /// <summary>
    /// Naming body selects the overload that returns a task, since DefaultGetHelper can also take a
    /// callback in second place.
    /// </summary>
    public Task<GetUserGuildInfoResponse?> GetUserGuildInfo() => DefaultGetHelper<GetUserGuildInfoResponse>("/guild/GetUserGuildInfo", body: null);

    public Task<SearchGuildResponse?> SearchGuild(SearchGuildQuery query) => DefaultPostHelper<SearchGuildResponse>("/guild/SearchGuild", query);

    /// <summary>
    /// Identifies the applicant by the id of a guild message, as DenyUser does, whereas KickUser
    /// and the rank changes take a user id.
    /// </summary>
    public Task<GuildFeedItemResponse?> ApproveUser(string messageId) =>
        DefaultPostHelper<GuildFeedItemResponse>("/guild/ApproveUser", new { messageId }, silent: true);

    public Task<GuildFeedItemResponse?> DenyUser(string messageId) => DefaultPostHelper<GuildFeedItemResponse>("/guild/DenyUser", new { messageId });

    public Task KickUser(string targetId) => DefaultPostHelper("/guild/KickUser", new { targetId });

    public Task PromoteUser(string userId) => DefaultPostHelper("/guild/Promote", new { userId });

    public Task DemoteUser(string userId) => DefaultPostHelper("/guild/Demote", new { userId });

    /// <summary>
    /// Names the wanted rank outright, while PromoteUser and DemoteUser send only the user and
    /// leave the resulting rank to the server.
    /// </summary>
    public Task SetRank(string targetUserId, GuildUserStatus rank) => DefaultPostHelper("/guild/SetRank", new { targetUserId, rank });

    public Task<string?> RequestPodHelp(string mercId) => DefaultPostHelper<string>("/guild/RequestPodHelp", new { mercId });

    public Task HelpPod(string msgId) => DefaultPostHelper("/guild/HelpPod", new { msgId }, once: true);

    public Task<string?> RequestColiseumHelp(string mercId) => DefaultPostHelper<string>("/guild/RequestColiseumHelp", new { mercId });

    public Task HelpColiseum(string msgId) => DefaultPostHelper("/guild/HelpColiseum", new { msgId }, once: true);

    public Task<string?> RequestAttackTalentHelpAsync(string talentId) => DefaultPostHelper<string>("/guild/RequestAttackTalentHelp", new { talentId });

    public Task HelpAttackTalentsAsync(string msgId) => DefaultPostHelper("/guild/HelpAttackTalent", new { msgId }, once: true);

    public Task<List<GuildFeedItem>?> GetStatefulGuildMessages() => DefaultGetHelper<List<GuildFeedItem>>("/guild/GetStatefulGuildMessages", body: null);

    /// <summary>
    /// Makes a new ChatService for this call, and Disconnect makes another, so nothing kept in an
    /// instance field carries over between the two.
    /// </summary>
    public Task<ConnectResponse?> Connect() => new ChatService().ConnectAsync();

    public Task<BaseResponseWrapper?> Disconnect() => new ChatService().DisconnectAsync();
}
