namespace Brask.ChatClient;

public sealed class TextPayload() : ChatMessagePayload(ChatMessagePayloadType.Text)
{
    /// <summary>A player's words: never markup or a text id.</summary>
    public string Message { get; set; } = "";

    public override string GetCellPath() => JoinCell;
}
