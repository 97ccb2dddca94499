namespace Brask.Simulation;

public sealed class SimCommand_PropertyEffect : SimSystemCommand
{
    public SimCommand_PropertyEffect(SimConfig_PropertyEffect config, SimSystem sim) => throw new NotImplementedException();

    public SimConfig_PropertyEffect Config { get; set; }

    public override void Execute(SimSystem sim) => throw new NotImplementedException();
}
