namespace Brask.Simulation.Dungeon;

/// <summary>One room as its designer wrote it: everything in it and the schedules that set it going.</summary>
[JsonObject(ItemNullValueHandling = NullValueHandling.Include)]
public sealed class RoomConfig : BaseDungeonConfig<RoomConfig>
{
    /// <summary>The number in the editor. The battle numbers rooms by their index in the dungeon.</summary>
    [JsonProperty("z")]
    public int Index { get; set; }

    [JsonProperty("p")]
    public string? AssetName { get; set; }

    [JsonProperty("k")]
    public List<TeleportConfig> Teleports { get; set; } = [];

    [JsonProperty("n")]
    public List<NISConfig> NISequences { get; set; } = [];

    [JsonProperty("r")]
    public List<PropConfig> Props { get; set; } = [];

    [JsonProperty("v")]
    public List<WaveConfig> Waves { get; set; } = [];

    [JsonProperty("ws")]
    public List<WaveSequenceConfig> WaveSequences { get; set; } = [];

    [JsonProperty("g")]
    public List<GateConfig> Gates { get; set; } = [];

    [JsonProperty("j")]
    public List<InteractableConfig> Interactables { get; set; } = [];

    /// <summary>When empty, the playfield's waypoints are used.</summary>
    [JsonProperty("way")]
    public List<WaypointConfig> Waypoints { get; set; } = [];

    [JsonProperty("io")]
    public List<ScheduleIOConfig> ScheduleIOs { get; set; } = [];

    [JsonProperty("es")]
    public List<EscortConfig> Escorts { get; set; } = [];

    [JsonProperty("l")]
    public string PlayfieldID { get; set; } = "";

    [JsonProperty("b")]
    public BossConfig Boss { get; set; } = new();

    /// <summary>Written as null, the room gets the default mission: defeat the boss.</summary>
    [JsonProperty("o")]
    public List<MissionConfig>? Missions { get; set; } = [];

    [JsonProperty("di")]
    public List<DialogueConfig> Dialogues { get; set; } = [];

    [JsonProperty("rb")]
    public List<RoomBehaviorConfig> RoomBehaviors { get; set; } = [];

    /// <summary>Leaving this room plays a cinematic.</summary>
    [JsonProperty("q")]
    public bool TransitionNISFlow { get; set; }

    [JsonProperty("hp")]
    public bool HideMissionPopup { get; set; }

    [JsonProperty("dpbd")]
    public bool DontPlayBossDeath { get; set; }
}
