using System.Text;

namespace Brask.Simulation.Dungeon;

/// <summary>A wave of enemies, or of friends when its team is the player's.</summary>
public sealed class WaveConfig : BaseDungeonConfig<WaveConfig>
{
    /// <summary>A wave in a sequence has its index in the room as its number.</summary>
    [JsonProperty("id")]
    public int Index { get; set; }

    [JsonProperty("e")]
    public List<WaveEnemyConfig> Enemies { get; set; } = [];

    [JsonProperty("t")]
    public int Team { get; set; } = 1;

    [JsonProperty("s")]
    public int Schedule { get; set; }

    [JsonProperty("v")]
    public int ScheduleValue { get; set; }

    /// <summary>Kills the wave's living agents.</summary>
    [JsonProperty("cs")]
    public int ClearSchedule { get; set; } = SimDungeon.SCHEDULE_NULL;

    [JsonProperty("cv")]
    public int ClearScheduleValue { get; set; }

    /// <summary>Milliseconds from the start to the first spawn.</summary>
    [JsonProperty("ws")]
    public int StartWait { get; set; }

    /// <summary>Milliseconds from the defeat to the completion.</summary>
    [JsonProperty("we")]
    public int EndWait { get; set; }

    /// <summary>Milliseconds between the repeat signals of a running wave; 0 for none.</summary>
    [JsonProperty("rt")]
    public int RepeatTimer { get; set; }

    /// <summary>The wave may be started more than once.</summary>
    [JsonProperty("un")]
    public bool UnlimitedSpawn { get; set; }

    public override string ToString()
    {
        var text = new StringBuilder($"WaveConfig - ID: {Index}; Schedule: {Schedule}; Value: {ScheduleValue};\n");
        foreach (var enemy in Enemies)
            text.Append(enemy).Append('\n');
        return text.ToString();
    }
}
