namespace Brask.Simulation;

/// <summary>
/// Result lists that all skill controllers of one simulation share.
/// The next call of the operation that returned a list refills it.
/// </summary>
public sealed class SimSkillScratch
{
    public List<SimMercAgentRegisters> SkillTargets { get; } = new(8);
    public List<SimMercAgentRegisters> PatternTargets { get; } = new(8);
    public List<SimConfig_PropertyEffect> PropertyEffects { get; } = [];
}
