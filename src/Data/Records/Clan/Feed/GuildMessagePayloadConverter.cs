namespace Brask.Client.Model;

public sealed class GuildMessagePayloadConverter : MessagePayloadConverter<GuildFeedItemPayload, GuildFeedItemPayloadType>;
