namespace Brask.Client;

/// <summary>The game data that the server plays by. Each of its answers announces it.</summary>
public sealed record ResponseGameData
{
    public string version { get; init; } = "";

    /// <summary>The MD5 hash of the unpacked document, in small hexadecimal letters.</summary>
    public string hash { get; init; } = "";

    /// <summary>Where the packed document lies.</summary>
    public string url { get; init; } = "";
}
