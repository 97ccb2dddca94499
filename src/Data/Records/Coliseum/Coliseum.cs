using Brask.Client.Gamedata;
using Brask.Pellam;
using Newtonsoft.Json;

namespace Brask.Client.Model;

/// <summary>An arena that is open for a while.</summary>
public sealed class Coliseum
{
    private ColiseumData? data;

    [JsonProperty("_id")] public string Id { get; set; } = "";
    [JsonProperty("g_id")] public string GameDataId { get; set; } = "";

    /// <summary>A Unix timestamp in seconds.</summary>
    [JsonProperty("start_time")] public long Start { get; set; }

    /// <summary>A Unix timestamp in seconds.</summary>
    [JsonProperty("end_time")] public long End { get; set; }

    public ColiseumData? GetGameData()
    {
        if (data != null)
            return data;
        if (RecordContext.Current.Gamedata is { } tables)
            return data = tables.Coliseums.FindByPK(GameDataId);
        LogManager.LogError("Coliseum GetGameData is null");
        return null;
    }
}
