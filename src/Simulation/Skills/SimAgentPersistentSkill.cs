namespace Brask.Simulation;

/// <summary>A skill that stays on the field and fires its effects in pulses.</summary>
public sealed class SimAgentPersistentSkill : SimAgent
{
    public SimAgentPersistentSkill(SimAgentFactory.ConfigPersistentSkill config, SimSystem sim) => throw new NotImplementedException();

    /// <summary>The caster; none for a siege skill.</summary>
    public SimAgentRegisters? SourceReg { get; }

    public List<FIntVector2>? SkillPath { get; }
    public int SkillPathSpeed { get; }
    public string SkillID { get; }

    /// <summary>-1 when it isn't an active skill of the caster.</summary>
    public int SkillIndex { get; }

    public int Level { get; }
    public SimSkillDataInstance? SkillDataInstance { get; }
    public int CurrentDuration { get; private set; }
    public int Duration { get; }
    public int Intervals { get; private set; }
    public bool IsSiegeSkill { get; }

    public override void RegisteredToSim() => throw new NotImplementedException();

    public override void Execute() => throw new NotImplementedException();

    public void ExecuteSkill() => throw new NotImplementedException();

    public void ExecuteMove() => throw new NotImplementedException();
}
