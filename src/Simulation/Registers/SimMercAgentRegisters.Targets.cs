namespace Brask.Simulation;

// The combat target, and who has this agent as theirs.
public partial class SimMercAgentRegisters
{
    public FInt GetRangeFor(SimAgentRegisters target) => Range + target.Radius;

    public void SetCombatTarget(SimAgentRegisters? target) => throw new NotImplementedException();

    public void SetForceCombatTarget(SimAgentRegisters? target) => throw new NotImplementedException();

    public int NumTargetters(int agentId) => throw new NotImplementedException();

    public void AddTargetter(int agentId) => CombatTargetters.Add(agentId);

    public void RemoveTargetter(int agentId) => CombatTargetters.Remove(agentId);

    public void UpdateCombatTargetDistance() => throw new NotImplementedException();

    public static List<SimMercAgentRegisters> GetTargets(
        SimSystem sim, SimMercAgentRegisters source, SimPropertyEffectData.TargetTypes type)
        => throw new NotImplementedException();
}
