/*
 * Runs a room object on the mercenary base, but with SimAgentTouchRegisters, which InitRegisters
 * creates and fills from the touch config. Each Execute confirms the death of a breakable object
 * without health before its registers run.
 */
namespace Brask.Simulation;

/// <summary>An object of a room that is touched or broken.</summary>
public sealed class SimAgentTouch(SimAgentFactory.ConfigTouch config, SimSystem sim) : SimAgentMercenary(config, sim)
{
    [JsonIgnore] public SimAgentTouchRegisters? TouchRegisters => Registers as SimAgentTouchRegisters;

    public override void InitRegisters(SimAgentFactory.ConfigMerc config)
    {
        var registers = new SimAgentTouchRegisters(
            Sim, config.Origin.X.IntValue, config.Origin.Y.IntValue, config.Orientation);
        Registers = registers;
        registers.ApplyData(config, GetHero(config.Input), config.Input, config.TalismanInput);
        registers.ApplyTouchConfig((SimAgentFactory.ConfigTouch)config);
    }

    public override void Execute()
    {
        var registers = TouchRegisters!;
        if (registers.CanDestroy && registers.Health < 1)
            ExecuteDeath();
        registers.Execute();
    }

    /// <summary>
    /// Only sets the flag, so repeating it each tick does no harm; a confirmed death also ends the
    /// object's part in separation.
    /// </summary>
    public override void ExecuteDeath() => TouchRegisters!.ConfirmedDeath = true;
}
