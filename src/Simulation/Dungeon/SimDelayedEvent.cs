namespace Brask.Simulation.Dungeon;

/// <summary>An action to run, an event to post, or both, once the battle has reached a tick.</summary>
public sealed class SimDelayedEvent
{
    public SimDelayedEvent(int tick, SimEvent? e)
        : this(tick, e, null, null)
    {
    }

    public SimDelayedEvent(int tick, Action<object?>? action, object? param)
        : this(tick, null, action, param)
    {
    }

    public SimDelayedEvent(int tick, SimEvent? e, Action<object?>? action, object? param)
    {
        Tick = tick;
        Event = e;
        Action = action;
        Param = param;
    }

    public int Tick { get; }

    public SimEvent? Event { get; }

    public Action<object?>? Action { get; }

    public object? Param { get; }

    public void Execute(SimSystem sim)
    {
        Action?.Invoke(Param);
        if (Event != null)
            sim.EventManager.Post(Event);
    }
}
