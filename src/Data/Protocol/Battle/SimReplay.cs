using Brask.Client.Model;
using Brask.Pellam;
using Brask.Simulation;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Brask;

/// <summary>Writes and reads the replay text, the form in which replays are uploaded and kept in files.</summary>
public static partial class SimReplay
{
    /// <summary>More heroes, rooms or talents than any battle has. A thousand heroes would stop the game.</summary>
    private const int MaxListLength = 50;

    private static readonly JsonSerializerSettings textSettings = new()
    {
        TypeNameHandling = TypeNameHandling.Auto,
        SerializationBinder = new ReplayTypeBinder(),
        // Talisman slots are positional, so their nulls stay.
        ContractResolver = new NullEntryResolver(typeof(SimSystemCommand)),
        NullValueHandling = NullValueHandling.Ignore,
        ReferenceLoopHandling = ReferenceLoopHandling.Ignore,
    };

    public static string ToJson(SimReplayData replay) => JsonConvert.SerializeObject(replay, textSettings);

    /// <returns>Null for an empty text, and for a damaged one, which is logged.</returns>
    public static SimReplayData? ParseReplayJson(string? json, string? filename = null)
    {
        if (string.IsNullOrEmpty(json))
            return null;
        try
        {
            return Read(JObject.Parse(json));
        }
        catch (JsonException failure)
        {
            LogManager.LogError($"The replay '{filename}' is damaged: {failure.Message}");
            return null;
        }
    }

    public static SimReplayData? ParseReplay(Replay replay) => ParseReplayJson(replay.data, replay.filename);

    /// <summary>Reads any JSON form of the record; the case of member names is ignored.</summary>
    /// <exception cref="JsonException">The record is damaged or names an unknown class.</exception>
    public static SimReplayData Read(JObject record)
    {
        if (record.GetValue(nameof(SimReplayData.Input), StringComparison.OrdinalIgnoreCase) is JObject input
            && input.Descendants().Any(member => member is JArray { Count: > MaxListLength }))
        {
            throw new JsonSerializationException("Its battle is too large.");
        }
        var replay = record.ToObject<SimReplayData>(JsonSerializer.Create(textSettings))!;
        if (replay.Input.Config.TicksPerSecond <= 0 || replay.SimResult.TotalTicks <= 0)
            throw new JsonSerializationException("It holds no battle.");
        if (HasNullEntries(replay.Input))
            throw new JsonSerializationException("A hero, room or talent is missing.");
        RestoreSimulationMembers(replay.Input);
        return replay;
    }

    private static bool HasNullEntries(SimInput input)
    {
        IEnumerable<object?> entries = [.. input.PlayerInput.Mercenaries, .. input.Siege?.Rooms ?? [], .. input.Siege?.PlayerTalents ?? []];
        return entries.Contains(null);
    }

    // A hero record's own skills and enchantment hide those that the simulation reads.
    private static void RestoreSimulationMembers(SimInput input)
    {
        IEnumerable<SimMercenaryModle?> heroes =
        [
            .. input.PlayerInput.Mercenaries,
            input.PlayerInput.SupportMerc,
            .. input.Coliseum?.Mercenaries ?? [],
            .. input.Siege?.Rooms.SelectMany(room => room.Mercenaries) ?? [],
        ];
        foreach (var hero in heroes.OfType<UserMercenary>())
            hero.ToModel();
    }
}
