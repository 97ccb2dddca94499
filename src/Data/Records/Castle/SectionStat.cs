namespace Brask.Client.Model;

/// <summary>What the player chose for a room of the castle.</summary>
public sealed class SectionStat(string? affinity)
{
    public string AffinityOverride { get; set; } = affinity ?? "";
}
