namespace Brask.Client.Model;

/// <summary>For a hero in the tower.</summary>
public sealed class AskPodHelpPayload() : MercenaryHelpPayload(GuildFeedItemPayloadType.AskPodHelp);
