namespace Brask.Simulation;

/// <summary>One skill of one agent: its record, level, cooldown and condition trees.</summary>
public sealed partial class SimSkillDataInstance
{
    public SimSkillDataInstance(SimSystem simSystem, SimSkillData data, int level, bool equipped) => throw new NotImplementedException();

    public SimSkillData Data { get; }
    public SimSkillPatternData? PatternData { get; }
    public List<SimPropertyEffectData?> SimPropEffectDatas { get; }
    public int Level { get; set; }
    public bool Equipped { get; set; }

    /// <summary>A conditional skill has fired.</summary>
    public bool Used { get; set; }

    public bool IgnoreCooldown { get; set; }
    public int Cooldown { get; set; }

    public bool HasCooldown => !IgnoreCooldown && Cooldown > 0;

    public void OnRegisteredToSim(SimAgentRegisters reg) => throw new NotImplementedException();

    public int GetDuration() => throw new NotImplementedException();

    public void SetCooldown(SimMercAgentRegisters reg) => throw new NotImplementedException();

    public void DecreaseCooldown() => throw new NotImplementedException();

    public bool EvaluateUse() => throw new NotImplementedException();

    public int EvaluateTarget() => throw new NotImplementedException();

    public int GetInitialHitTime() => throw new NotImplementedException();
}
