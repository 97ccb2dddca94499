/*
 * Answers whether an agent may act now, given what its teammates do. Catapults take turns by their
 * place in the team: CatapultCanAttack compares that place with a shared index, and
 * UpdateCatapultAttackIndex passes the turn on after a shot and starts the wait.
 */
namespace Brask.Simulation;

// What one agent asks about its team before it acts.
public sealed partial class SimAgentController
{
    /// <summary>Catapults fire one after another.</summary>
    public bool CatapultCanAttack(SimAgentRegisters reg)
    {
        int count = 0;
        int own = 0;
        foreach (var registers in GetAllRegistersByTeam(reg.Team))
        {
            if (registers is not SimMercAgentRegisters { AIType: AITypes.CATAPULT })
                continue;
            if (registers == reg)
                own = count;
            count++;
        }
        // Past the last catapult the turn returns to the first: with three, index 3 becomes 0. A
        // lone catapult also loses the wait, as there is nobody to stagger with.
        if (WorldState.CatapultAttackIndex >= count)
        {
            WorldState.CatapultAttackIndex = 0;
            if (count <= 1)
                WorldState.CatapultAttackWait = 0;
        }
        // The comparison is strict: a shot in tick 100 with a wait of 50 allows the next in tick
        // 151.
        return WorldState.CatapultAttackWait < simSystem.TotalTicks && own == WorldState.CatapultAttackIndex;
    }

    public void UpdateCatapultAttackIndex()
    {
        WorldState.CatapultAttackIndex++;
        WorldState.CatapultAttackWait = simSystem.TotalTicks + WorldState.CatapultWaitTime;
    }

    /// <summary>Whether a teammate of the kind is busy with a special skill; kind NONE means any.</summary>
    public bool IsTeamUsingSpecialSkill(SimAgentRegisters reg, AITypes aiType)
    {
        foreach (var registers in GetAllRegistersByTeam(reg.Team))
        {
            if (registers == reg || registers is not SimMercAgentRegisters mate
                || (aiType != AITypes.NONE && mate.AIType != aiType))
                continue;
            // Telegraphed, pending and queued skills count too, so a mate that is about to start
            // is already busy.
            if ((mate.Team == reg.Team && mate.UsingSpecialSkill) || mate.TelegraphingSpecialSkill
                || mate.SkillLoadout.HasPendingSkill() || mate.SkillLoadout.HasSkillsQueued())
                return true;
        }
        return false;
    }
}
