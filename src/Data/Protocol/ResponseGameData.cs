namespace Brask.Client;

/// <summary>The game data version that the server uses, announced in each response.</summary>
public sealed record ResponseGameData
{
    public string version { get; init; } = "";

    /// <summary>The MD5 hash of the uncompressed document, in lower-case hex.</summary>
    public string hash { get; init; } = "";

    /// <summary>The URL of the compressed document.</summary>
    public string url { get; init; } = "";
}
