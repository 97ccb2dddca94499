namespace Brask.Tests.Fixtures;

/// <summary>A battle that writes down what happens in it.</summary>
public sealed class TestBattle : ISimEventListener
{
    private readonly List<string> log = [];

    public TestBattle(SampleGameData data, SimInput input)
    {
        Data = data;
        Sim = new(input, data);
        Sim.EventReceiver.RegisterForAllEvents(this);
    }

    public SampleGameData Data { get; }

    public SimSystem Sim { get; }

    /// <summary>What happened, as "type" or "type:number" for events that carry a number, in order.</summary>
    public IReadOnlyList<string> Log => log;

    public SimDungeonRoom Room => Sim.Dungeon.ActiveRoom!;

    public TestBattle Run(int ticks)
    {
        for (int i = 0; i < ticks && !Sim.MatchOver; i++)
            Sim.UpdateTick();
        return this;
    }

    public TestBattle RunUntil(Func<bool> condition, int maxTicks = 3000)
    {
        for (int i = 0; i < maxTicks && !condition(); i++)
            Sim.UpdateTick();
        Assert.True(condition(), $"Still waiting after {Sim.TotalTicks} ticks");
        return this;
    }

    public TestBattle RunToTheEnd(int maxTicks = 3000) => RunUntil(() => Sim.MatchOver, maxTicks);

    public SimMercAgentRegisters Get(int agentId) => Sim.AgentController.GetMercAgentRegFromID(agentId)
        ?? throw new KeyNotFoundException($"There is no agent {agentId} in tick {Sim.TotalTicks}");

    public int Count(SimEventTypes type) => log.Count(entry => entry.Split(' ')[1].Split(':')[0] == type.ToString());

    public void OnSimEvent(SimEvent e)
    {
        string argument = e.Arg switch
        {
            SimEvent.SimEventArgInt number => $":{number.Value}",
            int number => $":{number}",
            _ => "",
        };
        log.Add($"{e.Tick} {e.EventType}{argument}{(e.Agent == null ? "" : $" {e.Agent.AgentID}")}");
    }
}
