/*
 * Takes the place of a feed payload that GuildMessagePayloadConverter couldn't read.
 */
namespace Brask.Client.Model;

public sealed class InvalidPayload() : GuildFeedItemPayload(GuildFeedItemPayloadType.Invalid);
