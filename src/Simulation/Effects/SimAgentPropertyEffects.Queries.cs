namespace Brask.Simulation;

public sealed partial class SimAgentPropertyEffects
{
    public int GetStatBuffPowerAdjust(string statType, SimMercAgentRegisters? source = null) => throw new NotImplementedException();

    public List<SimPropertyEffectInstance> GetStatBuffInstances(string statType) => throw new NotImplementedException();

    public SimPropertyEffectInstance? GetStatBuffInstance(string statType) => throw new NotImplementedException();

    public bool HasStatBuff(string statType) => throw new NotImplementedException();

    public bool CheckForSingleTargetStatType(string statType) => throw new NotImplementedException();

    public bool HasEffectType(SimPropertyEffectData.EffectTypes type) => throw new NotImplementedException();

    public int GetEffectTypeCount(SimPropertyEffectData.EffectTypes type) => throw new NotImplementedException();

    public int GetStatBuffCount(SimPropertyEffectData.EffectTypes type) => throw new NotImplementedException();

    public bool HasBuffInstance(string id) => throw new NotImplementedException();

    public bool IsStunned() => throw new NotImplementedException();

    public bool IsHitStunned() => throw new NotImplementedException();

    public bool IsKnockedDown() => throw new NotImplementedException();

    public bool IsSilenced() => throw new NotImplementedException();

    public bool CannotCast() => CannotCast(out _);

    public bool CannotCast(out string statType) => throw new NotImplementedException();

    public bool IsIncapacitated() => IsIncapacitated(out _);

    public bool IsIncapacitated(out string statType) => throw new NotImplementedException();

    public bool CannotAnimate() => throw new NotImplementedException();

    public bool CheckForLureBuff(FInt squaredDistance) => throw new NotImplementedException();
}
