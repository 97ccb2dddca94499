namespace Brask.Client.Model;

/// <summary>For a talent that besieges castles.</summary>
public sealed class AskAttackTalentHelpPayload() : HelpPayload(GuildFeedItemPayloadType.AskAttackTalentHelp)
{
    public string TalentId { get; set; } = "";
}
