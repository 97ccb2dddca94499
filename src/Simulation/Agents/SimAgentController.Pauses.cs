/*
 * Holds agents back at two levels. Solo, freeze and soft pause are battle-wide values in
 * WorldState, where a new setting replaces the earlier one; pausing an agent or a team puts a wait
 * on the registers instead. ResumeAllAgents clears only such waits and leaves the battle-wide
 * values alone.
 */
namespace Brask.Simulation;

// Solo: one agent acts alone. Freeze: nobody acts. Soft pause: the agents' programs wait while the clock runs.
public sealed partial class SimAgentController
{
    public const int SOFT_PAUSE_OFF = 0;
    public const int SOFT_PAUSE_ON = 1;
    public const int SOFT_PAUSE_PARTY = 2;

    public bool Frozen => WorldState.FreezeTicks > 0;
    public bool SoftPause => WorldState.SoftPause == SOFT_PAUSE_ON;
    public bool SoftPauseParty => WorldState.SoftPause == SOFT_PAUSE_PARTY;

    public void SetSolo(int agentId, int ticks)
    {
        // Zero or negative ticks end the solo, clearing the id as well, because ShouldWaitForSolo
        // looks at the id alone.
        WorldState.Solo = ticks > 0 ? agentId : 0;
        WorldState.SoloTicks = Math.Max(ticks, 0);
    }

    public bool IsSolo(int agentId) => WorldState.SoloTicks >= 1 && agentId == WorldState.Solo;

    public bool ShouldWaitForSolo(int agentId)
    {
        if (WorldState.Solo <= 0 || agentId == WorldState.Solo)
            return false;
        // Fallen agents don't wait for the solo. An id that isn't registered does, since null
        // fails the pattern.
        return GetAgentRegFromID(agentId) is not { Health: <= 0 };
    }

    public void SetFreeze(int count) => WorldState.FreezeTicks = Math.Max(count, 0);

    public void SetSoftPause(int level) => WorldState.SoftPause = level;

    public void PauseAgentsByTeam(int team, int ms)
    {
        foreach (var registers in GetAllRegistersByTeam(team))
            PauseAgent(registers, simSystem.MsToTicks(ms));
    }

    public void PauseAgent(SimAgentRegisters registers, int ticks) => registers.SetWait(ticks);

    /// <summary>Leaves factions and interactables as they are.</summary>
    public void ResumeAllAgents()
    {
        foreach (var registers in playerRegisters)
            registers.ClearWait();
        foreach (var registers in opponentRegisters)
            registers.ClearWait();
    }
}
