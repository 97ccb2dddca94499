namespace Brask.Simulation;

/// <summary>One skill of one agent: its record, level, cooldown and condition trees.</summary>
public sealed partial class SimSkillDataInstance
{
    private readonly SimSystem sim;
    private readonly int cooldownTime;

    /// <summary>-1 until it is first asked for.</summary>
    private int _duration = -1;

    public SimSkillDataInstance(SimSystem simSystem, SimSkillData data, int level, bool equipped)
    {
        sim = simSystem;
        Data = data;
        Level = level;
        Equipped = equipped;
        PatternData = simSystem.GameDataProvider.GetSkillPatternData(data.PatternID);
        foreach (string id in data.PropEffectID)
            SimPropEffectDatas.Add(simSystem.GameDataProvider.GetPropertyEffectData(id));
        cooldownTime = simSystem.MsToTicks(data.RechargeTime);
        CreateLogicTrees();
    }

    [JsonIgnore] public SimSkillData Data { get; }
    [JsonIgnore] public SimSkillPatternData? PatternData { get; }

    /// <summary>In firing order; an unknown effect leaves its place empty.</summary>
    [JsonIgnore] public List<SimPropertyEffectData?> SimPropEffectDatas { get; } = [];

    public int Level { get; }
    public bool Equipped { get; }

    /// <summary>A conditional skill has fired.</summary>
    public bool Used { get; set; }

    public bool IgnoreCooldown { get; set; }

    /// <summary>Ticks until the skill may be used again.</summary>
    public int Cooldown { get; set; }

    public bool HasCooldown => !IgnoreCooldown && Cooldown > 0;

    /// <summary>How far from the caster the skill reaches.</summary>
    [JsonIgnore] public FInt MaxRange => PatternData?.GetMaxRange() ?? FInt.ZeroF;

    /// <summary>Milliseconds of the whole animation.</summary>
    public int GetDuration()
    {
        if (_duration < 0)
        {
            _duration = 0;
            for (int i = 0; i < Data.AnimDuration.Count; i++)
                _duration += Data.GetBlendAnimDuration(i);
        }
        return _duration;
    }

    /// <summary>A skill without recharge never cools down, however long it takes to play.</summary>
    public void SetCooldown(SimMercAgentRegisters reg)
    {
        if (cooldownTime >= 1)
            Cooldown = sim.MsToTicks(reg.GetSkillRechargeTime(Data) + GetDuration());
    }

    public void DecreaseCooldown()
    {
        if (Cooldown > 0)
            Cooldown--;
    }

    public int GetInitialHitTime() => SimPropEffectDatas is [{ } first, ..] ? first.GetFirstHitTime() : 0;
}
