namespace Brask.Sarvik;

public sealed partial class CombatMode
{
    /// <summary>All that one battle needs to begin.</summary>
    public sealed partial class CombatModeConfig;
}
