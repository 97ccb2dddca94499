/*
 * Runs a skill that lives on the field as an agent of its own. The constructor loads the skill's
 * data and counts the pulses; each Execute then checks the caster, sets the movement, counts down
 * and, when the countdown is at 0, fires through ExecuteSkill. Effects are handed to the
 * simulation as commands and not applied here. After the last pulse and one more Duration, End
 * retires the agent and tells the caster.
 */
using Brask.Pellam;

namespace Brask.Simulation;

/// <summary>A skill that stays on the field and fires its effects in pulses.</summary>
public sealed class SimAgentPersistentSkill : SimAgent
{
    private const int DefaultPathSpeed = 100;

    /// <summary>The point of the path being walked to; -1 before the first.</summary>
    private int _pathIndex = -1;

    public SimAgentPersistentSkill(SimAgentFactory.ConfigPersistentSkill config, SimSystem sim)
    {
        Sim = sim;
        SourceReg = sim.GetAgentRegFromID(config.SourceID);
        SkillIndex = config.SkillIndex;
        SkillPath = config.SkillPath;
        SkillPathSpeed = config.SkillPathSpeed == 0 ? DefaultPathSpeed : config.SkillPathSpeed;
        SkillID = config.SkillID;
        Level = config.Level;
        IsSiegeSkill = config.IsSiegeSkill;

        // Built before the data is looked up, since End needs the registers even when the skill is
        // unknown.
        Registers = new SimAgentRegisters(sim, config.Origin.X.IntValue, config.Origin.Y.IntValue, config.Orientation)
        {
            AgentType = AgentTypes.PERSISTENT_SKILL,
            Team = config.Team,
            Active = true,
            PendingActive = true,
        };
        if (sim.GameDataProvider.GetSkillData(SkillID) is not { } data)
        {
            LogManager.LogError($"No skill '{SkillID}' can stay on the field", LogChannel.GAMEPLAY);
            return;
        }
        SkillDataInstance = new SimSkillDataInstance(sim, data, Level, false);
        Registers.Radius = (FInt)(SkillDataInstance.PatternData?.Radius ?? 0);
        // One more than the data says, because the first pulse fires at once: CurrentDuration
        // starts at 0. An interval count of 3 gives pulses at 0, 1, 2 and 3 Durations, and the end
        // comes at 4.
        Intervals = data.Intervals + 1;
        Duration = sim.MsToTicks(data.Duration);
    }

    /// <summary>The caster; none for a siege skill.</summary>
    [JsonIgnore] public SimAgentRegisters? SourceReg { get; }

    public List<FIntVector2>? SkillPath { get; }

    /// <summary>Also the speed of a chase.</summary>
    public int SkillPathSpeed { get; }

    public string SkillID { get; }

    /// <summary>-1 when it isn't an active skill of the caster.</summary>
    public int SkillIndex { get; }

    public int Level { get; }
    public SimSkillDataInstance? SkillDataInstance { get; }

    /// <summary>Ticks until the next pulse.</summary>
    public int CurrentDuration { get; private set; }

    public int Duration { get; }

    /// <summary>Pulses still to come.</summary>
    public int Intervals { get; private set; }

    public bool IsSiegeSkill { get; }

    public override void RegisteredToSim()
    {
    }

    public override void Execute()
    {
        // Without skill data the agent removes itself on its first step.
        if (SkillDataInstance is null)
        {
            End();
            return;
        }
        if (SourceReg is null)
            Spawn();
        else if (!SourceReg.Active)
        {
            // Nobody brings it back: the battle would carry it to its end.
            if (Registers.Active)
                Registers.ApplyKill(false);
            // This way out bypasses End, so neither DESTROY nor PERSISTENT_COMPLETE is sent from
            // here.
            Registers.Destroy = true;
            return;
        }
        // Only sets Dest and DesiredSpeed, so it has to come before the base step.
        ExecuteMove();
        base.Execute();
        if (CurrentDuration > 0)
            CurrentDuration--;
        if (CurrentDuration != 0)
            return;
        if (Intervals < 1)
        {
            End();
            return;
        }
        // The pulse is counted before it fires, so one that ExecuteSkill skips is spent all the
        // same.
        Intervals--;
        CurrentDuration = Duration;
        ExecuteSkill();
    }

    // With a caster its own event tells of this agent.
    private void Spawn()
    {
        // Execute calls this on every step without a caster; the flag keeps the event to one.
        if (Registers.Spawned)
            return;
        Registers.SendEvent(SimEventTypes.SPAWN, new SimEvent.SpawnInfo(Registers.GetPosition(), Registers.Facing));
        Registers.Spawned = true;
    }

    private void End()
    {
        Registers.Active = Registers.PendingActive = false;
        Registers.Destroy = true;
        Registers.SendEvent(SimEventTypes.DESTROY);
        SourceReg?.SendEvent(SimEventTypes.PERSISTENT_COMPLETE, SkillIndex);
    }

    /// <summary>Fires one pulse.</summary>
    public void ExecuteSkill()
    {
        // While the caster waits, nothing fires.
        if (SkillDataInstance is not { } skill || SourceReg?.IsWaiting() == true)
            return;
        // Moves onto the caster before the position is read below, so the pulse lands where the
        // caster stands now.
        if (SourceReg is not null && skill.Data.CastStyle == SimSkillData.CastStyles.PERSISTENT_MOVEMENT)
            Registers.SetPosition(SourceReg.GetPosition());
        var targetPos = Registers.GetPosition();
        // Lines and cones run from the caster towards this agent. Other patterns take this agent's
        // position as both source and target.
        bool comesFromCaster = skill.PatternData?.Pattern
            is SimSkillPatternData.PatternTypes.LINEAR or SimSkillPatternData.PatternTypes.CONE;
        var sourcePos = comesFromCaster && SourceReg is not null ? SourceReg.GetPosition() : targetPos;
        // Without a caster the agent's own registers serve as the source.
        foreach (var config in SimSkillController.CreatePropertyEffectConfig(
            SourceReg ?? Registers, Sim.TotalTicks, skill, 0, sourcePos, targetPos, true, false))
        {
            Sim.AddSystemCommand(new SimCommand_PropertyEffect(config, Sim));
        }
    }

    /// <summary>Chases the nearest enemy, or walks its path.</summary>
    public void ExecuteMove()
    {
        // When no enemy is found, the skill falls through to its path, if it has one.
        if (SourceReg is not null && SkillDataInstance?.Data.CastStyle == SimSkillData.CastStyles.TRACK_TARGETS
            && Sim.AgentController.FindClosestOpposingMercReg(Registers.GetPosition(), SourceReg.Team) is { } prey)
        {
            Registers.Dest = prey.GetPosition();
            Registers.DesiredSpeed = SkillPathSpeed;
            return;
        }
        // Once the path is finished the index stays at Count, and the agent goes on pulsing
        // without new orders.
        if (SkillPath is null || _pathIndex >= SkillPath.Count)
            return;
        // With two points the index goes from -1 to 0, to 1 on reaching the first, and to 2 on
        // reaching the second, where the walk ends. An empty path ends on the first call.
        if (_pathIndex < 0 || Registers.ArrivedAt(SkillPath[_pathIndex], 0))
        {
            _pathIndex++;
            if (_pathIndex == SkillPath.Count)
                return;
            Registers.Dest = SkillPath[_pathIndex];
        }
        Registers.DesiredSpeed = SkillPathSpeed;
    }
}
