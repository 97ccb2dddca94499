namespace Brask.Client.Model;

/// <summary>For a hero in the arena.</summary>
public sealed class AskColiseumHelpPayload() : MercenaryHelpPayload(GuildFeedItemPayloadType.AskColiseumHelp);
