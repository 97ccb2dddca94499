/*
 * Takes a finished agent at construction and hands it to the agent controller at execution,
 * together with the team.
 */
namespace Brask.Simulation;

/// <summary>Registers an agent that was made before.</summary>
public sealed class SimCommand_CreateAgent : SimSystemCommand
{
    /// <summary>
    /// Json.NET skips private fields without an attribute, so a command made by the parameterless
    /// constructor has no agent and Execute does nothing.
    /// </summary>
    private readonly SimAgent? _agent;
    private readonly bool _isUserCommand;

    [JsonProperty("action")] public int ActionID;

    public SimCommand_CreateAgent()
    {
    }

    public SimCommand_CreateAgent(SimAgent agent, int tick, int team, int actionID, bool isUserCommand)
        : base(tick, team)
    {
        _agent = agent;
        _isUserCommand = isUserCommand;
        ActionID = actionID;
    }

    public override bool IsUserCommand => _isUserCommand;

    public override bool OrderedLog => true;

    public override void Execute(SimSystem sim)
    {
        if (_agent is not null)
            sim.AgentController.RegisterAgent(_agent, Team);
    }
}
