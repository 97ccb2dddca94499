namespace Brask.Simulation;

public sealed partial class MercenaryStatsData
{
    /// <summary>One stat as a screen shows it.</summary>
    public sealed record StatConfig(SimUtility.StatType StatType, string StatName, int StatValue);
}
