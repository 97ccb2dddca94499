/*
 * Resolves one application of a property effect to plain numbers and then counts it down. Init
 * reads the record's stats at the given level once, so later steps work on stored values and not
 * on the record's tables. Each ExecuteTick call uses up one tick of CurrentDuration, and when none
 * is left the record's lifespan type decides whether the effect finishes or starts another round.
 * The status field carries the result between calls, and Finish can end the effect early.
 */
using System.Diagnostics.CodeAnalysis;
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
        SimSystem sim, int sourceId, SimPropertyEffectData data, int level, int chainedPower, int comboCount, int propEffectIndex) =>
        Init(sim, sourceId, data, level, chainedPower, comboCount, propEffectIndex);

    /// <summary>Starts over as another application.</summary>
    [MemberNotNull(nameof(Data), nameof(DataID))]
    public void Init(
        SimSystem sim, int sourceId, SimPropertyEffectData data, int level, int chainedPower, int comboCount, int propEffectIndex)
    {
        // Init assigns all the state of the instance, because a reused one would otherwise carry
        // values over from its last application. A new property has to be reset here too.
        Initial = true;
        status = Status.Active;
        // ActivationType, SkillData and IsDraggedSkill are no parameters, so a caller sets them
        // after Init; set before, they would be lost here.
        ActivationType = SimSkillData.ActivationTypes.ATTACK;
        SkillData = null;
        IsDraggedSkill = false;
        Output = 0;
        Data = data;
        DataID = data.ID;
        Level = level;
        ChainedPower = chainedPower;
        SourceId = sourceId;
        ComboCount = comboCount;
        PropEffectIndex = propEffectIndex;
        // Duration keeps the full length in ticks for Reactivate, while CurrentDuration is counted
        // down.
        Duration = CurrentDuration = sim.MsToTicks(GetStatAtLevel(data.Duration, level));
        // Power holds the record's value even when ChainedPower is above 0; both are stored, and
        // the reader has to choose.
        Power = GetStatAtLevel(data.Power, level);
        Chance = GetStatAtLevel(data.ProcChance, level);
        CriticalChance = GetStatAtLevel(data.CritChance, level);
        CriticalBonus = GetStatAtLevel(data.CritBonus, level);
        SplashRadius = GetStatAtLevel(data.Splash, level);
        Intervals = GetStatAtLevel(data.Intervals, level);
        StartTick = sim.TotalTicks;
    }

    public SimPropertyEffectData Data { get; private set; }

    /// <summary>How the skill that caused the effect was triggered.</summary>
    public SimSkillData.ActivationTypes ActivationType { get; set; }

    public SimSkillData? SkillData { get; set; }
    public string DataID { get; private set; }
    public int PropEffectIndex { get; private set; }
    public int Level { get; private set; }

    /// <summary>Above 0 it replaces the record's power.</summary>
    public int ChainedPower { get; private set; }

    /// <summary>The amount that the last application came to.</summary>
    public int Output { get; set; }

    /// <summary>
    /// True from Init until the first ExecuteTick that finds the effect unfinished.
    /// </summary>
    public bool Initial { get; private set; }

    /// <summary>0 when nobody caused the effect.</summary>
    public int SourceId { get; private set; }

    public int CurrentDuration { get; private set; }
    public int Chance { get; private set; }
    public int Power { get; private set; }
    public int SplashRadius { get; private set; }
    public int CriticalChance { get; private set; }
    public int CriticalBonus { get; private set; }
    public int StartTick { get; private set; }
    public int Intervals { get; private set; }
    public int ComboCount { get; private set; }
    public bool IsDraggedSkill { get; set; }
    public int Duration { get; private set; }
    public Status status { get; private set; }

    [JsonIgnore] public string SkillDataID => SkillData?.ID ?? "";

    public Status ExecuteTick()
    {
        // A finished effect stays finished and its counters stand still until Init is called
        // again.
        if (Finished())
            return status;
        Initial = false;
        if (Data.LifespanType == Lifespan.FOREVER)
            return status = Status.Active;
        CurrentDuration--;
        if (CurrentDuration > 0)
            return status = Status.Active;
        // Reached when the countdown is at 0 or below, so a DURATION effect of 0 or 1 tick ends on
        // its first call. The guard of the first REPEAT arm also does the counting: with Duration
        // 3 and Intervals 2, call 3 lowers Intervals to 1 and reactivates, and call 6 lowers it to
        // 0 and finishes. An INSTANT effect falls through to the last arm and keeps its status.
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
