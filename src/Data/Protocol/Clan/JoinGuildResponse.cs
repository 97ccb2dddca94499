/*
 * Answers a request to join; a null Guild can mean that approval is pending.
 */
namespace Brask.Client.Service;

public sealed class JoinGuildResponse : GuildResponse;
