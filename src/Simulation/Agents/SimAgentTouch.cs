namespace Brask.Simulation;

/// <summary>An object of a room that is touched or broken.</summary>
public sealed class SimAgentTouch(SimAgentFactory.ConfigTouch config, SimSystem sim) : SimAgentMercenary(config, sim)
{
    [JsonIgnore] public SimAgentTouchRegisters? TouchRegisters => Registers as SimAgentTouchRegisters;

    public override void InitRegisters(SimAgentFactory.ConfigMerc config)
    {
        var registers = new SimAgentTouchRegisters(Sim, config.Origin.X.IntValue, config.Origin.Y.IntValue, config.Orientation)
        {
            Team = config.Team,
            SkillLoadout = new(),
        };
        Registers = registers;
        var input = config.Input;
        var evolution = Sim.GameDataProvider.GetEvolutionData(input.EvoId)
            ?? throw new KeyNotFoundException($"There is no evolution '{input.EvoId}'");
        var data = Sim.GameDataProvider.GetMercenaryData(input.GID, evolution.Level, input.IsPerfectEvo ? 1 : 0, input.Level,
            input.Rarity) ?? throw new KeyNotFoundException($"There is no mercenary '{input.GID}'");
        registers.ApplyData(config, data, input, config.TalismanInput);
        registers.ApplyTouchConfig((SimAgentFactory.ConfigTouch)config);
    }

    public override void Execute()
    {
        var registers = TouchRegisters!;
        if (registers.CanDestroy && registers.Health < 1)
            ExecuteDeath();
        registers.Execute();
    }

    public override void ExecuteDeath() => TouchRegisters!.ConfirmedDeath = true;
}
