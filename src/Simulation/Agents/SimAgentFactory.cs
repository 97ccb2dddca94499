namespace Brask.Simulation;

public static partial class SimAgentFactory
{
    public static SimAgent? CreateAgent(Config? config, SimSystem sim) => config switch
    {
        ConfigTouch touch => new SimAgentTouch(touch, sim),
        ConfigMerc merc => new SimAgentMercenary(merc, sim),
        ConfigPersistentSkill skill => new SimAgentPersistentSkill(skill, sim),
        _ => null,
    };

    /// <summary>Makes the agent now; it joins the battle at the configured tick and has no id before.</summary>
    public static SimAgent CreateAgentAndCommand(Config config, SimSystem sim, int actionID, bool isPlayerCommand)
    {
        var agent = CreateAgent(config, sim)
            ?? throw new ArgumentException($"No agent is made from {config.GetType().Name}");
        sim.AddSystemCommand(new SimCommand_CreateAgent(agent, config.Tick, config.Team, actionID, isPlayerCommand));
        return agent;
    }
}
