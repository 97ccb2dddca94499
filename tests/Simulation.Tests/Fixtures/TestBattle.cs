namespace Brask.Tests.Fixtures;

/// <summary>A running sample battle that writes down what happens in it.</summary>
public sealed class TestBattle : ISimEventListener
{
    public TestBattle(SampleBattle sample)
    {
        Sim = sample.Start();
        Sim.EventReceiver.RegisterForAllEvents(this);
    }

    public SimSystem Sim { get; }

    public List<Entry> Log { get; } = [];

    public SimDungeonRoom Room => Sim.Dungeon.ActiveRoom!;

    public TestBattle Run(int ticks)
    {
        for (int i = 0; i < ticks; i++)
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

    /// <summary>Does something in the next tick; what happens between ticks is heard by nobody.</summary>
    public TestBattle Do(Action action)
    {
        Sim.AddSystemCommand(new ActionCommand(Sim.TotalTicks, action));
        return Run(1);
    }

    /// <summary>Hands out what was posted between two ticks; the next tick would forget it.</summary>
    public void DeliverEvents() => Sim.EventManager.EndFrame();

    public SimMercAgentRegisters Get(int agentId) => Sim.AgentController.GetMercAgentRegFromID(agentId)
        ?? throw new KeyNotFoundException($"There is no agent {agentId} in tick {Sim.TotalTicks}");

    public int Count(SimEventTypes type) => TicksOf(type).Count;

    /// <summary>The ticks in which events of the type were posted.</summary>
    public List<int> TicksOf(SimEventTypes type, int agentId = 0) =>
        [.. Log.Where(e => e.Type == type && (agentId == 0 || e.Agent == agentId)).Select(e => e.Tick)];

    /// <summary>What the events of the type carried.</summary>
    public List<object?> ArgumentsOf(SimEventTypes type) => [.. Log.Where(e => e.Type == type).Select(e => e.Argument)];

    public void OnSimEvent(SimEvent e)
    {
        // Pooled arguments are only valid in their tick.
        object? argument = e.Arg switch
        {
            SimEvent.SimEventArgInt number => number.Value,
            SimEvent.SimEventArgBool toggle => toggle.Value,
            SimEvent.MoveInfo move => move.position,
            SimEvent.OrientationInfo turn => turn.Orientation,
            SimEvent.PropertyEffectInfo effect => effect.propertyId,
            _ => e.Arg,
        };
        Log.Add(new(e.Tick, e.EventType, e.Agent?.AgentID ?? 0, argument));
    }

    public sealed record Entry(int Tick, SimEventTypes Type, int Agent, object? Argument);

    private sealed class ActionCommand(int tick, Action action) : SimSystemCommand(tick)
    {
        public override void Execute(SimSystem sim) => action();
    }
}
