namespace Brask.Simulation;

// Taking over the hero's data, the battle's input and the level's modifiers.
public partial class SimMercAgentRegisters
{
    public virtual void ApplyData(
        SimAgentFactory.ConfigMerc config, SimMercenaryData hero, SimMercenaryModle input, List<SimTalismanModel>? talismans)
        => throw new NotImplementedException();

    public void InitMana() => throw new NotImplementedException();

    public void ApplyMods(List<SimMercenaryMod> mods) => throw new NotImplementedException();
}
