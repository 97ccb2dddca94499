namespace Brask.Simulation.Dungeon;

/// <summary>One enemy slot of a wave.</summary>
public sealed class WaveEnemyConfig : BaseDungeonConfig<WaveEnemyConfig>
{
    /// <summary>The enemy's mercenary record. It may end in an affinity, such as "_fire".</summary>
    [JsonProperty("id")]
    public string ID { get; set; } = "";

    [JsonProperty("l")]
    public int Level { get; set; } = 1;

    [JsonProperty("v")]
    public int Evo { get; set; } = 1;

    [JsonProperty("r")]
    public int Rarity { get; set; } = 1;

    [JsonProperty("p")]
    public bool PerfectEvo { get; set; }

    [JsonProperty("x")]
    public int SpawnX { get; set; }

    [JsonProperty("y")]
    public int SpawnY { get; set; }

    /// <summary>Faces (FacingX, FacingY) instead of the party's leader.</summary>
    [JsonProperty("o")]
    public bool CustomOrientation { get; set; }

    [JsonProperty("a")]
    public int FacingX { get; set; }

    [JsonProperty("b")]
    public int FacingY { get; set; }

    [JsonProperty("e")]
    public int EnemyType { get; set; }

    [JsonProperty("ta")]
    public int TargetingStyle { get; set; }

    /// <summary>Seconds after the wave's first spawn.</summary>
    [JsonProperty("t")]
    public int SpawnTime { get; set; }

    [JsonProperty("j")]
    public int ObjectiveIndex { get; set; }

    [JsonProperty("k")]
    public int SecObjectiveIndex { get; set; }

    [JsonProperty("g")]
    public string? Tag { get; set; }

    [JsonProperty("m")]
    public List<ModConfig>? Mods { get; set; }

    public override string ToString() => $"WaveEnemyConfig - ID: {ID}; Level: {Level}; Pos: {SpawnX}, {SpawnY}; EnemyType: {EnemyType}; SpawnTime: {SpawnTime}";
}
