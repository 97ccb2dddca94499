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
        throw new NotImplementedException();

    public SimPropertyEffectData Data { get; set; }
    public SimSkillData.ActivationTypes ActivationType { get; set; }
    public SimSkillData? SkillData { get; set; }
    public string DataID { get; set; }
    public int PropEffectIndex { get; set; }
    public int Level { get; set; }
    public int ChainedPower { get; set; }
    public int Output { get; set; }
    public bool Initial { get; set; }
    public int SourceId { get; set; }
    public int CurrentDuration { get; set; }
    public int Chance { get; set; }
    public int Power { get; set; }
    public int SplashRadius { get; set; }
    public int CriticalChance { get; set; }
    public int CriticalBonus { get; set; }
    public int StartTick { get; set; }
    public int Intervals { get; set; }
    public int ComboCount { get; set; }
    public bool IsDraggedSkill { get; set; }
    public int Duration { get; set; }
    public Status status { get; set; }

    public string SkillDataID => SkillData?.ID ?? "";

    public Status ExecuteTick() => throw new NotImplementedException();

    public void Finish() => status = Status.Finished;

    public bool Finished() => status == Status.Finished;

    public bool IsContinuous() => Data.LifespanType != SimPropertyEffectData.Lifespan.INSTANT;
}
