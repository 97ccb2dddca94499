namespace Brask.Simulation;

/// <summary>The shape of the area that a skill hits. Lengths are whole units.</summary>
public sealed record SimSkillPatternData
{
    public enum PatternTypes
    {
        SINGLE = 0,
        LINEAR = 1,
        CONE = 2,
        RADIAL = 3,
        LINEAR_RANGE = 4,
    }

    [JsonProperty("id")] public string ID { get; init; } = "";
    [JsonProperty("ptn")] public PatternTypes Pattern { get; init; }

    /// <summary>The shape drawn for aiming.</summary>
    [JsonProperty("proxy_ptn")] public PatternTypes ProxyPattern { get; init; }

    [JsonProperty("pf")] public string AssetName { get; init; } = "";
    [JsonProperty("boss_prefab")] public string BossAssetName { get; init; } = "";
    [JsonProperty("len")] public int Length { get; init; }

    /// <summary>Half the width of a line.</summary>
    [JsonProperty("wid")] public int Width { get; init; }

    /// <summary>Full opening of a cone in degrees.</summary>
    [JsonProperty("ang")] public int Angle { get; init; }

    /// <summary>A skill that moves its caster ends this far from the aim point.</summary>
    [JsonProperty("frcen")] public int FromCenter { get; init; }

    /// <summary>How far from the caster the pattern may be placed.</summary>
    [JsonProperty("rng")] public int Range { get; init; }

    /// <summary>Circles only: without it every agent qualifies.</summary>
    [JsonProperty("rck")] public bool PerformRangeCheck { get; init; }

    [JsonIgnore] public int Radius => Length;

    public FInt GetMaxRange() => (FInt)Math.Max(Length, Range);
}
