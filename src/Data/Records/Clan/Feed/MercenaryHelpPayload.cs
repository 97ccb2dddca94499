namespace Brask.Client.Model;

/// <summary>The help is for a hero.</summary>
public abstract class MercenaryHelpPayload(GuildFeedItemPayloadType type) : HelpPayload(type)
{
    public string MercInstanceId { get; set; } = "";
    public string MercGameDataId { get; set; } = "";
    public string MercId { get; set; } = "";
}
