using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Brask.Server;

/// <summary>The few members of a replay that the server reads itself.</summary>
internal sealed record RecordedBattle
{
    public InputRecord Input { get; init; } = new();
    public ResultRecord SimResult { get; init; } = new();

    /// <summary>Null if the replay doesn't tell.</summary>
    public List<CommandRecord>? SerializedCommands { get; init; }

    /// <returns>Without members for a replay that is missing or damaged.</returns>
    public static RecordedBattle Read(JRaw? replay)
    {
        try
        {
            return replay == null ? new() : ServerJson.Read<RecordedBattle>((string)replay.Value!);
        }
        catch (JsonException)
        {
            return new();
        }
    }

    public sealed record InputRecord
    {
        public ConfigRecord Config { get; init; } = new();
    }

    public sealed record ConfigRecord
    {
        public int TicksPerSecond { get; init; }
    }

    public sealed record ResultRecord
    {
        public int TotalTicks { get; init; }
    }

    /// <remarks>A value type, since there can be a million of them.</remarks>
    public record struct CommandRecord([property: JsonProperty("skill_id")] string? SkillId);
}
