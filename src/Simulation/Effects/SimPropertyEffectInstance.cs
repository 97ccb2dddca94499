using static Brask.Simulation.SimPropertyEffectData;

namespace Brask.Simulation;

/// <summary>One application of a property effect to one agent at one level, with the countdown of a lasting one.</summary>
public sealed class SimPropertyEffectInstance
{
    public enum Status
    {
        Active = 0,
        Reactivated = 1,
        Finished = 2,
    }

    public SimPropertyEffectInstance(
        SimSystem sim, int sourceId, SimPropertyEffectData data, int level, int chainedPower, int comboCount, int propEffectIndex)
    {
        Initial = true;
        Data = data;
        DataID = data.ID;
        Level = level;
        ChainedPower = chainedPower;
        SourceId = sourceId;
        ComboCount = comboCount;
        PropEffectIndex = propEffectIndex;
        Duration = CurrentDuration = sim.MsToTicks(GetStatAtLevel(data.Duration, level));
        Power = GetStatAtLevel(data.Power, level);
        Chance = GetStatAtLevel(data.ProcChance, level);
        CriticalChance = GetStatAtLevel(data.CritChance, level);
        CriticalBonus = GetStatAtLevel(data.CritBonus, level);
        SplashRadius = GetStatAtLevel(data.Splash, level);
        Intervals = GetStatAtLevel(data.Intervals, level);
        StartTick = sim.TotalTicks;
    }

    public SimPropertyEffectData Data { get; }

    /// <summary>How the skill that caused the effect was triggered.</summary>
    public SimSkillData.ActivationTypes ActivationType { get; set; }

    public SimSkillData? SkillData { get; set; }
    public string DataID { get; }
    public int PropEffectIndex { get; }
    public int Level { get; }

    /// <summary>Above 0 it takes the place of the record's power.</summary>
    public int ChainedPower { get; }

    /// <summary>The amount that the last application came to.</summary>
    public int Output { get; set; }

    public bool Initial { get; private set; }

    /// <summary>0 when nobody caused the effect.</summary>
    public int SourceId { get; }

    public int CurrentDuration { get; private set; }
    public int Chance { get; }
    public int Power { get; }
    public int SplashRadius { get; }
    public int CriticalChance { get; }
    public int CriticalBonus { get; }
    public int StartTick { get; }
    public int Intervals { get; private set; }
    public int ComboCount { get; }
    public bool IsDraggedSkill { get; set; }
    public int Duration { get; }
    public Status status { get; private set; }

    [JsonIgnore] public string SkillDataID => SkillData?.ID ?? "";

    public Status ExecuteTick()
    {
        if (Finished())
            return status;
        Initial = false;
        if (Data.LifespanType == Lifespan.FOREVER)
            return status = Status.Active;
        CurrentDuration--;
        if (CurrentDuration > 0)
            return status = Status.Active;
        return Data.LifespanType switch
        {
            Lifespan.DURATION => status = Status.Finished,
            Lifespan.REPEAT when --Intervals < 1 => status = Status.Finished,
            Lifespan.REPEAT or Lifespan.REPEAT_FOREVER => Reactivate(),
            _ => status,
        };
    }

    public void Finish() => status = Status.Finished;

    public bool Finished() => status == Status.Finished;

    public bool IsContinuous() => Data.LifespanType != Lifespan.INSTANT;

    /// <summary>The same application on another agent, with a countdown of its own.</summary>
    public SimPropertyEffectInstance CloneForSplash() => (SimPropertyEffectInstance)MemberwiseClone();

    private Status Reactivate()
    {
        CurrentDuration = Duration;
        return status = Status.Reactivated;
    }
}
