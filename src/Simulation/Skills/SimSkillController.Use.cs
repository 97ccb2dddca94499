/*
 * Carries out a cast and reports it. UseSkill charges the cost once, then makes a config of its
 * own for each cast and passes it to CastSingle or CastPersistent. CastSingle issues the effects
 * and the report at once; CastPersistent creates an agent for the skill and leaves the config in
 * DelayedConfigs, from where the tick code sends the report when its Tick comes. SendEvent serves
 * both ways and posts events for ATTACK and USE skills only.
 */
namespace Brask.Simulation;

// What a cast does.
public sealed partial class SimSkillController
{
    /// <summary>Performs all casts of one use. A skill without any still costs mana and cools down.</summary>
    public void UseSkill(SkillConfig config)
    {
        // Logged before the lookup, so that a request with an unknown id shows up in the log too.
        LogUse(config);
        if (GetSkillDataInstance(config.SkillID) is not { } skill)
            return;
        var data = skill.Data;
        // Only USE skills pay. This stands outside the loop, so a use with three casts sets one
        // cooldown and takes mana once.
        if (data.Activation == SimSkillData.ActivationTypes.USE)
        {
            skill.SetCooldown(Registers);
            if (Registers.UsesMana())
                Registers.UseMana(data);
        }

        int recastTicks = Sim.MsToTicks(data.RecastInterval);
        int spawnDelay = Sim.MsToTicks(data.PersistentSpawnDelay);
        // One path serves all casts of this use; as reading changes it, a new one for each cast
        // would lose that progress.
        var path = GetSkillPath(skill);
        for (int i = 0; i < data.CastCount; i++)
        {
            // Each cast needs its own object, since a persistent one stays in DelayedConfigs with
            // its own Tick and agent. The copy is made from the previous cast's copy, so a cast
            // without path points keeps the target position of the one before.
            config = config.Clone();
            config.SkillCount = i;
            config.PersistentSpawnDelay = spawnDelay;
            List<FIntVector2>? points = null;
            // Relies on GetPathList returning true only with at least one point.
            if (path?.GetPathList(i, Registers, out points) == true)
                config.TargetPos = points![0];
            // With 10 recast ticks, three persistent casts get delays of 0, 10 and 20.
            if (data.CastType == SimSkillData.CastTypes.PERSIST)
                CastPersistent(skill, config, i * recastTicks, path, points);
            else
                CastSingle(skill, config);
        }
    }

    /// <summary>Casts every skill of one activation on the agent itself.</summary>
    public void UseSkill(SimSkillData.ActivationTypes activationType)
    {
        if (Sim.LogController.IsEnabled)
        {
            var message = Sim.LogController.BeginMessage().Append("UseSkill AGENT ");
            Registers.LogInfoToStringBuilder(message);
            Sim.LogController.LogMessage(message.Append(" ACTIVATION TYPE ").Append(activationType));
        }
        // UseSkill runs while AllSkills is being enumerated, so nothing it calls may add a skill;
        // the enumerator would throw.
        foreach (var skill in AllSkills.Values)
        {
            if (skill.Data.Activation == activationType)
                UseSkill(GetSkillConfig(Registers, skill.Data.ID));
        }
    }

    private void CastSingle(SimSkillDataInstance skill, SkillConfig config)
    {
        // The first flag makes the hits of USE skills follow program speed and those of others
        // attack speed. The second marks a cast as dragged only if the user triggered it and it
        // was immediate.
        AddPropertyEffectCommands(CreatePropertyEffectConfig(
            Registers, Sim.TotalTicks, skill, config, skill.Data.Activation == SimSkillData.ActivationTypes.USE,
            config is { IsUserTriggered: true, CastImmediate: true }));
        SendEvent(config);
    }

    private void CastPersistent(
        SimSkillDataInstance skill, SkillConfig config, int delay, SimSkillPathInstance? path, List<FIntVector2>? points)
    {
        if (skill.Data.CastStyle == SimSkillData.CastStyles.RANDOM)
        {
            // Positions announced beforehand are used first, each once and in order; a random one
            // is drawn only when none is left. Either replaces a point taken from the path.
            config.TargetPos = TelegraphedPositions.TryDequeue(out var telegraphed)
                ? telegraphed
                : Sim.GetRandomPosInOuterRange(Registers.GetPosition(), skill.MaxRange.IntValue);
        }
        // At tick 100 with a delay of 20 the report is due at 121. With a spawn delay of 5 the
        // agent's own Tick is 126.
        config.Tick = Sim.TotalTicks + delay + 1;
        var agentConfig = new SimAgentFactory.ConfigPersistentSkill
        {
            AgentType = AgentTypes.PERSISTENT_SKILL,
            SourceID = Registers.AgentID,
            Tick = config.Tick + config.PersistentSpawnDelay,
            Origin = config.TargetPos,
            Team = Registers.Team,
            SkillID = config.SkillID,
            SkillIndex = GetUseSkillIndex(config.SkillID),
            WaveIndex = SimAgentController.WAVE_INDEX_PERSISTENT_SKILL,
            Level = skill.Level,
        };
        if (path is not null && points is { Count: > 0 })
        {
            agentConfig.SkillPath = points;
            agentConfig.SkillPathSpeed = path.Data.Speed;
        }
        // Kept in the config so that the later report can name the agent; Clone leaves it out, so
        // each cast refers to its own.
        config.PersisentSkillAgent =
            (SimAgentPersistentSkill)SimAgentFactory.CreateAgentAndCommand(agentConfig, Sim, 0, false);
        DelayedConfigs.Add(config);
    }

    /// <summary>Posts the event that reports a cast.</summary>
    public void SendEvent(SkillConfig config)
    {
        if (GetSkillDataInstance(config.SkillID) is not { } skill)
            return;
        switch (skill.Data.Activation)
        {
            case SimSkillData.ActivationTypes.ATTACK:
                // Reports where the agent stands and faces at the moment of sending, not the
                // source and aim stored in the config.
                Registers.SendEvent(SimEventTypes.ATTACK, new SimEvent.SkillInfo(
                    0, 0, 0, 0, Registers.GetPosition(), Registers.Facing, config.SkillID, false, config.PersisentSkillAgent,
                    config.PersistentSpawnDelay));
                break;
            case SimSkillData.ActivationTypes.USE:
                Registers.SendEvent(SimEventTypes.USE_SKILL, new SimEvent.SkillInfo(
                    GetUseSkillIndex(config.SkillID), config, Registers.GetSkillRechargeTime(skill.Data), skill.GetDuration()));
                break;
        }
    }

    /// <summary>
    /// Posts an event without touching cooldown, mana or effects. The config in it names the agent
    /// as its own target, and an id whose index finds no skill is ignored.
    /// </summary>
    public void SendReactivateEvent(string skillID)
    {
        int index = GetUseSkillIndex(skillID);
        if (GetSkillData(index) is not { } skill)
            return;
        Registers.SendEvent(SimEventTypes.REACTIVATE_SKILL, new SimEvent.SkillInfo(
            index, GetUseSkillConfig(Registers, index), Registers.GetSkillRechargeTime(skill.Data), skill.GetDuration()));
    }

    /// <summary>Paths for one use; reading them changes them.</summary>
    public SimSkillPathInstance? GetSkillPath(SimSkillDataInstance instance) =>
        !string.IsNullOrEmpty(instance.Data.SkillPath) && Sim.GameDataProvider.GetSkillPathData(instance.Data.SkillPath) is { } data
            ? new(data)
            : null;

    private void LogUse(SkillConfig config)
    {
        if (!Sim.LogController.IsEnabled)
            return;
        var message = Sim.LogController.BeginMessage().Append("ExecuteSkill AGENT ");
        Registers.LogInfoToStringBuilder(message);
        config.LogInfoToStringBuilder(message.Append(" SKILL CONFIG "));
        Sim.LogController.LogMessage(message);
    }
}
