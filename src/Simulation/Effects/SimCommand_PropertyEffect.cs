namespace Brask.Simulation;

/// <summary>Executes a property effect at its tick, unless its source was interrupted before.</summary>
public sealed class SimCommand_PropertyEffect : SimSystemCommand
{
    public SimCommand_PropertyEffect(SimConfig_PropertyEffect config, SimSystem sim)
        : base(config.Tick, config.SourceConfig.Team)
    {
        Config = config;
        sim.AgentController.AddPropertyEffectSimCommand(config.SourceConfig.AgentID, this);
    }

    public SimConfig_PropertyEffect Config { get; }

    public override void Execute(SimSystem sim) => Config.ExecutePropertyEffect();
}
