/*
 * Holds a battle's record along with its file name and the game data and client versions.
 */
using Newtonsoft.Json;

namespace Brask.Client.Model;

/// <summary>A stored battle.</summary>
public sealed class Replay : iCopyable<Replay>
{
    [JsonProperty("replay_id")] public string ID { get; set; } = "";
    [JsonProperty("filename")] public string filename { get; set; } = "";
    [JsonProperty("gameDataVersion")] public string gameDataVersion { get; set; } = "";
    [JsonProperty("clientVersion")] public string clientVersion { get; set; } = "";

    /// <summary>The battle's record.</summary>
    [JsonProperty("data")] public string data { get; set; } = "";

    /// <summary>
    /// Overwrites this object instead of replacing it, so existing references see the new replay. A
    /// property added above must be copied here too.
    /// </summary>
    public void Copy(Replay newReplay)
    {
        ID = newReplay.ID;
        filename = newReplay.filename;
        gameDataVersion = newReplay.gameDataVersion;
        clientVersion = newReplay.clientVersion;
        data = newReplay.data;
    }
}
