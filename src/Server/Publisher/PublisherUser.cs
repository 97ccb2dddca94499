namespace Brask.Server;

/// <summary>One identity at the publisher, and the game account to which it leads.</summary>
internal sealed class PublisherUser
{
    public string Id { get; set; } = "";
    public string GameAccountId { get; set; } = "";
}
