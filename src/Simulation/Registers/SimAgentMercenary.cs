namespace Brask.Simulation;

/// <summary>Every unit that fights: a hero, an enemy, a boss, a tower or an escort.</summary>
public partial class SimAgentMercenary : SimAgent
{
    public SimAIProgram AIProgram = null!;

    public SimAgentMercenary(SimAgentFactory.ConfigMerc config, SimSystem sim) => throw new NotImplementedException();

    [JsonIgnore]
    public SimMercAgentRegisters? MercRegisters => Registers as SimMercAgentRegisters;

    public virtual void InitRegisters(SimAgentFactory.ConfigMerc config) => throw new NotImplementedException();

    public override void Execute() => throw new NotImplementedException();

    public override void ExecuteBasic() => throw new NotImplementedException();

    /// <summary>One tick of dying.</summary>
    public virtual void ExecuteDeath() => throw new NotImplementedException();

    public override bool IsVisuallyDead() => throw new NotImplementedException();

    public override bool CanBeAutoTargetted() => throw new NotImplementedException();

    public override bool CanBeManuallyTargetted(SimMercAgentRegisters seeker, FInt squaredDistance)
        => throw new NotImplementedException();

    public override void RegisteredToSim() => throw new NotImplementedException();

    public override void RestoreAgent(SimSystem sim) => throw new NotImplementedException();
}
