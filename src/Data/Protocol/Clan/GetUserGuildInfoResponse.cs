/*
 * Answers a request for the player's own clan; Guild is null without one.
 */
namespace Brask.Client.Service;

public sealed class GetUserGuildInfoResponse : GuildResponse;
