namespace Brask.Client.Model;

/// <summary>Somebody wants to join the clan.</summary>
public sealed class AskToJoinPayload() : GuildFeedItemPayload(GuildFeedItemPayloadType.AskToJoin)
{
    public string Message { get; set; } = "";

    /// <summary>0 while nobody has answered.</summary>
    public int StatusCounter { get; set; }

    public override string GetCellPath() => "Sarvik/11.0_Clans/ClanFeed/ClanFeedRequestJoinCell";
}
