/*
 * Translates what happens to agents into mission reports and schedules. Deaths go through
 * OnAgentDeath, which also reports how an enemy was killed and counts it for its wave. A boss
 * skill takes three calls: OnBossStartSkill opens a target list, OnBossPropertyEffect fills it,
 * and OnBossEndSkill reports a dodge if it is empty and then drops it.
 */
namespace Brask.Simulation.Dungeon;

// What agents report: deaths, skills of bosses, arrivals and touched objects.
public sealed partial class SimDungeonRoom
{
    /// <summary>For each boss or catapult that uses a skill: the agents that it reached.</summary>
    private readonly Dictionary<int, List<int>> bossSkillTargetList = [];

    public void OnAgentDeath(SimAgent agent, SimEvent.DeathInfo? info)
    {
        // Leaders, allies and agents removed by schedule report nothing, nor do agents with
        // another kind of registers.
        if (agent.Registers is not SimMercAgentRegisters fallen
            || fallen.AIType is AITypes.LEADER or AITypes.ALLY
            || fallen.ClearedOnSchedule)
        {
            return;
        }

        ProcessObjectives(SimDungeon.MISSION_ELIMINATE, (int)fallen.AIType);
        ProcessObjectives(SimDungeon.MISSION_ELIMINATE_OBJECTIVE, fallen.ObjectiveIndex);
        UpdateSchedule(SimDungeon.SCHEDULE_OBJ_INDEX, fallen.ObjectiveIndex);
        // The player's own fallen have counted for objectives and schedules above, but not as
        // kills or in waves.
        if (fallen.Team == SimAgentController.PLAYER_TEAM)
            return;

        if (info != null)
            ReportKill(info);
        // A wave already complete gets no further count, nor does an agent whose WaveIndex belongs
        // to no wave.
        if (SimWave.ListContains(waves, fallen.WaveIndex) is { WorldState.Complete: false } wave)
            wave.AddWaveEnemyDefeated();
    }

    /// <summary>
    /// TryAdd keeps the targets gathered so far if the agent's list is already open.
    /// </summary>
    public void OnBossStartSkill(SimAgent agent) => bossSkillTargetList.TryAdd(agent.AgentID, []);

    public void OnBossPropertyEffect(int agentId, int targetId)
    {
        if (bossSkillTargetList.TryGetValue(agentId, out var targets) && !targets.Contains(targetId))
            targets.Add(targetId);
    }

    /// <summary>A skill that reached nobody was dodged.</summary>
    public void OnBossEndSkill(SimAgent agent)
    {
        if (!bossSkillTargetList.TryGetValue(agent.AgentID, out var targets))
            return;
        if (targets.Count == 0)
            ProcessObjectives(SimDungeon.MISSION_TELEGRAPH_DODGE, 0);
        bossSkillTargetList.Remove(agent.AgentID);
    }

    public void OnDodgedAttack(SimAgent? agent) => ProcessObjectives(SimDungeon.MISSION_TELEGRAPH_DODGE_BUTTON, 0);

    public void TriggerInteractable(int index)
    {
        UpdateSchedule(SimDungeon.SCHEDULE_INTERACT, index);
        ProcessObjectives(SimDungeon.MISSION_INTERACT, index);
    }

    public void EscortArrivedAtIndex(int waypointIndex)
    {
        UpdateSchedule(SimDungeon.SCHEDULE_ESCORT_WAYPOINT, waypointIndex);
        ProcessObjectives(SimDungeon.MISSION_ESCORT_WAYPOINT, waypointIndex);
    }

    private void ReportKill(SimEvent.DeathInfo info)
    {
        var skill = string.IsNullOrEmpty(info.DeathBySkillId) ? null : Sim.GameDataProvider.GetSkillData(info.DeathBySkillId);
        if (skill?.Activation == SimSkillData.ActivationTypes.USE)
        {
            // A dragged skill gives two reports, its own and the one for skills in general.
            if (info.IsDraggedSkill)
                ProcessObjectives(SimDungeon.MISSION_DEFEAT_BY_DRAGGED_SKILL, 0);
            ProcessObjectives(SimDungeon.MISSION_DEFEAT_BY_SKILL, 0);
        }
        else if (skill?.Activation == SimSkillData.ActivationTypes.ATTACK)
        {
            ProcessObjectives(SimDungeon.MISSION_DEFEAT_BY_ATTACK, 0);
        }

        // Independent of the skill: a kill by support can count here and above.
        if (info.AIType == AITypes.ALLY_SUPPORT)
            ProcessObjectives(SimDungeon.MISSION_DEFEAT_BY_SUPPORT, 0);
    }
}
