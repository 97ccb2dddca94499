/*
 * Brings the room's escorts into the battle when their schedule fires and takes them out when
 * their clearing schedule does. SpawnEscorts marks each one and lets SpawnEscort resume an agent
 * with the same tag or create a new one; creating one also records a clearing rule. RemoveEscorts
 * later goes through those rules, drops the ones that match and kills the agents with the rule's
 * escort index.
 */
namespace Brask.Simulation.Dungeon;

// Friends whom the party protects.
public sealed partial class SimDungeonRoom
{
    private readonly List<SimEscort> escorts = [];
    private readonly List<ClearEscortSchedule> clearEscortSchedules = [];

    private void InitEscorts()
    {
        foreach (var config in RoomData.Escorts ?? [])
            escorts.Add(new(config));
    }

    private void SpawnEscorts(int schedule, int value)
    {
        foreach (var escort in escorts)
        {
            if (escort.Spawned || !Matches(schedule, value, escort.Config.Schedule, escort.Config.ScheduleValue))
                continue;
            // Set before spawning, so that a schedule fired again doesn't spawn the escort a
            // second time.
            escort.SetSpawned(true);
            SpawnEscort(escort);
        }
    }

    private void SpawnEscort(SimEscort escort)
    {
        var config = escort.Config;
        // Config coordinates are scaled by 100: a SpawnX of 12 becomes 1200.
        var position = new FIntVector2(config.SpawnX * 100, config.SpawnY * 100);
        var facing = new FIntVector2(config.FacingX, config.FacingY);

        // The same agent may come from the room before.
        if (Sim.AgentController.ResumeAgent(config.Tag, position, facing))
            return;

        SimAgentFactory.CreateAgentAndCommand(
            new SimAgentFactory.ConfigMerc
            {
                Tick = Sim.TotalTicks + 2,
                AgentType = AgentTypes.MERCENARY,
                AIType = AITypes.ESCORT,
                Team = SimAgentController.PLAYER_TEAM,
                Input = CreateEscortInput(escort),
                Origin = position,
                Orientation = facing,
                ObjectiveIndex = config.ObjectiveIndex,
                Tag = config.Tag,
                PersistThroughRoom = config.Persist,
                EscortRange = config.EscortRange,
                EscortType = config.EscortType,
                EscortIndex = config.Index,
                WaveIndex = SimAgentController.WAVE_INDEX_ESCORT,
                TargetingStyle = (TargetingStyles)config.TargetingStyle,
            },
            Sim, 0, false);
        clearEscortSchedules.Add(new(config.ClearSchedule, config.ClearScheduleValue, config.Index));
    }

    private SimMercenaryModle CreateEscortInput(SimEscort escort)
    {
        var config = escort.Config;
        // GetHero throws for an unknown mercenary, so a wrong MercID stops the spawn instead of
        // quietly leaving out the escort.
        var input = escort.ToInput(GetHero(config.MercID, config.Evo, 0, config.Level, config.Rarity));
        Strengthen(input);
        // Assigned, not added: the config's mods replace any that ToInput put there.
        input.Mods = config.Mods.ConvertAll(mod => new SimMercenaryMod(mod.ID, mod.Value));
        return input;
    }

    private void RemoveEscorts(int schedule, int value)
    {
        for (int i = clearEscortSchedules.Count - 1; i >= 0; i--)
        {
            // An escort's death may remove others on the way.
            if (i >= clearEscortSchedules.Count)
                continue;
            var rule = clearEscortSchedules[i];
            if (!Matches(schedule, value, rule.Schedule, rule.ScheduleValue))
                continue;
            // Goes before the kill, because a schedule set off by the death can come back here and
            // would find the same rule.
            clearEscortSchedules.RemoveAt(i);
            RemoveEscort(rule.EscortIndex);
        }
    }

    private void RemoveEscort(int escortIndex)
    {
        foreach (var registers in Sim.AgentController.GetAllRegistersByTeam(SimAgentController.PLAYER_TEAM))
        {
            if (registers is not SimMercAgentRegisters { AIType: AITypes.ESCORT } escort || escort.EscortIndex != escortIndex)
                continue;
            // Has to precede ApplyKill: OnAgentDeath returns early on this flag, so a scheduled
            // removal counts for no elimination objective.
            escort.ClearedOnSchedule = true;
            escort.SendEvent(SimEventTypes.REMOVE_PORTRAIT);
            escort.ApplyKill(true);
        }
    }
}
