namespace Brask.Simulation;

/// <summary>A change of the battle at a tick. Nothing outside the battle changes it in any other way.</summary>
public abstract class SimSystemCommand
{
    private const string NoTypeName = "NONE";

    /// <summary>The full class name, by which the reader of a recorded battle makes the command again.</summary>
    [JsonProperty("type_name")] public string TypeName = NoTypeName;
    [JsonProperty("team")] public int Team;
    [JsonIgnore] public bool AlreadyExecuted;
    [JsonProperty("tick")] public int Tick;

    /// <summary>Commands of one tick execute in this order.</summary>
    [JsonProperty("index")] public int Index;

    protected SimSystemCommand()
    {
    }

    protected SimSystemCommand(int tick) => Tick = tick;

    protected SimSystemCommand(int tick, int team) : this(tick) => Team = team;

    [JsonIgnore] public virtual bool IsUserCommand => false;

    [JsonIgnore] public virtual bool OrderedLog => false;

    public virtual void AddedForExecute()
    {
    }

    public virtual bool CanExecute() => true;

    public virtual void Execute(SimSystem sim)
    {
    }

    /// <summary>Commands for an agent that is gone, down or no fighter do nothing.</summary>
    protected static SimMercAgentRegisters? FindActiveMercenary(SimSystem sim, int agentId) =>
        sim.GetAgentRegFromID(agentId) is SimMercAgentRegisters { Active: true } registers ? registers : null;
}
