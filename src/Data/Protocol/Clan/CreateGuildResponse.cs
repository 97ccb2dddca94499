/*
 * Answers the creation of a clan with the members of GuildResponse alone.
 */
namespace Brask.Client.Service;

public sealed class CreateGuildResponse : GuildResponse;
