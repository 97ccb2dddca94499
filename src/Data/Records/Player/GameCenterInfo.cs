namespace Brask.Client;

/// <summary>The proof of a player's identity that another platform's game service gave. It is passed on as it is.</summary>
public sealed record GameCenterInfo
{
    public string publicKeyUrl { get; init; } = "";
    public string timestamp { get; init; } = "";
    public string signature { get; init; } = "";
    public string salt { get; init; } = "";
    public string playerID { get; init; } = "";
    public string alias { get; init; } = "";
    public string bundleID { get; init; } = "";
}
