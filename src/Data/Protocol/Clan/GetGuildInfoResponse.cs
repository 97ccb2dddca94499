/*
 * Answers a request for a clan's details, adding nothing to GuildResponse.
 */
namespace Brask.Client.Service;

public sealed class GetGuildInfoResponse : GuildResponse;
