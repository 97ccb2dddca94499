namespace Brask.Simulation.Dungeon;

/// <summary>A scripted cinematic ("NIS").</summary>
public sealed class NISConfig : BaseDungeonConfig<NISConfig>
{
    [JsonProperty("t")]
    public string? TimelineID { get; set; }

    [JsonProperty("p")]
    public List<PartyPosConfig> PartyPositions { get; set; } = [];

    [JsonProperty("d")]
    public int Duration { get; set; } = -1;

    [JsonProperty("s")]
    public int Schedule { get; set; }

    [JsonProperty("v")]
    public int ScheduleValue { get; set; }

    [JsonProperty("r")]
    public bool PauseSim { get; set; }

    /// <summary>Milliseconds that the enemies stand still; 0 for none.</summary>
    [JsonProperty("f")]
    public int PauseEnemiesDuration { get; set; }

    /// <summary>The cinematic ends the battle as a victory.</summary>
    [JsonProperty("e")]
    public bool EndMatch { get; set; }

    /// <summary>Milliseconds between the schedule and the cinematic.</summary>
    [JsonProperty("l")]
    public int Delay { get; set; }

    public override string ToString() => $"NISConfig - TimelineID: {TimelineID}; Delay: {Delay}; Duration: {Duration}; Schedule: {Schedule}; ScheduleValue: {ScheduleValue}";
}
