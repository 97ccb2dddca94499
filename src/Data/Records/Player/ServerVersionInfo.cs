namespace Brask.Client.Model;

/// <summary>The server information available before sign-in.</summary>
public sealed class ServerVersionInfo
{
    public string GameHostUrl { get; set; } = "";
    public string Version { get; set; } = "";
    public string Branch { get; set; } = "";

    /// <summary>The publisher's services.</summary>
    public string ZorvUrl { get; set; } = "";

    /// <summary>Where content is downloaded.</summary>
    public string DlcHost { get; set; } = "";

    /// <summary>The server's build.</summary>
    public string IncrementalVersion { get; set; } = "";

    public List<GameDataVersion> GameData { get; set; } = [];
    public int StoreVersion { get; set; }

    /// <summary>Null when every client may play.</summary>
    public Dictionary<string, ClientVersions>? ClientVersions { get; set; }

    public string GetGameDataVersion() => GameData.FirstOrDefault()?.Version ?? "";

    /// <param name="version">The client's.</param>
    public bool SupportsVersion(string version) =>
        ClientVersions == null || ClientVersions.Values.Any(versions => versions.Android.Contains(version));
}
