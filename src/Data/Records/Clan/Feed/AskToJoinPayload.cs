namespace Brask.Client.Model;

/// <summary>A request to join the clan.</summary>
public sealed class AskToJoinPayload() : GuildFeedItemPayload(GuildFeedItemPayloadType.AskToJoin)
{
    public string Message { get; set; } = "";

    /// <summary>0 while it is unanswered.</summary>
    public int StatusCounter { get; set; }

    public override string GetCellPath() => "Sarvik/11.0_Clans/ClanFeed/ClanFeedRequestJoinCell";
}
