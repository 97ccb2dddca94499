/*
 * Carries an event's type, agent and argument from the code that posts it to the listeners. Init
 * or the constructor fills it, SimEventManager stamps the tick on posting, and SimEventPool clears
 * it when it takes its events back.
 */
namespace Brask.Simulation;

/// <summary>
/// One thing that happened in the battle. Pooled events and their arguments are valid until the end of their tick.
/// </summary>
public sealed partial class SimEvent
{
    public SimAgent? Agent;
    public SimEventTypes EventType;
    public object? Arg;
    public int Tick;

    public SimEvent()
    {
    }

    public SimEvent(SimAgent? agent, SimEventTypes eventType, object? arg) => Init(agent, eventType, arg);

    /// <summary>
    /// Leaves Tick alone, since posting sets it.
    /// </summary>
    public SimEvent Init(SimAgent? agent, SimEventTypes eventType, object? arg)
    {
        Agent = agent;
        EventType = eventType;
        Arg = arg;
        return this;
    }

    /// <summary>
    /// Drops the references, so that an idle pooled event keeps no agent or argument alive.
    /// EventType stays until the next Init.
    /// </summary>
    public void Clear()
    {
        Agent = null;
        Arg = null;
        Tick = 0;
    }

    public int GetIntArgValue() => Arg is SimEventArgInt arg
        ? arg.Value
        : throw new InvalidCastException($"{EventType} should carry an integer, but has {Arg?.GetType().Name ?? "nothing"}");

    public bool GetBoolArgValue() => Arg is SimEventArgBool arg
        ? arg.Value
        : throw new InvalidCastException($"{EventType} should carry a bool, but has {Arg?.GetType().Name ?? "nothing"}");

    /// <summary>
    /// A bare int in Arg would be boxed, which allocates; this holder can be pooled.
    /// </summary>
    public sealed class SimEventArgInt
    {
        public int Value;
    }

    public sealed class SimEventArgBool
    {
        public bool Value;
    }
}
