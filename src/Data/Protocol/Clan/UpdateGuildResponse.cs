/*
 * Answers a change to a clan with the members of GuildResponse alone.
 */
namespace Brask.Client.Service;

public sealed class UpdateGuildResponse : GuildResponse;
