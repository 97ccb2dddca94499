/*
 * Posts its stored type and argument with a null agent. SimBuffManager, for one, ignores such an
 * event unless the argument is an AdjustHealthInfo that names a target.
 */
namespace Brask.Simulation;

/// <summary>Posts an event without agent.</summary>
public sealed class SimCommand_Event : SimSystemCommand
{
    [JsonProperty("e")] public SimEventTypes EventType;
    [JsonProperty("a")] public object? Arg;

    public SimCommand_Event()
    {
    }

    public SimCommand_Event(int tick, SimEventTypes eventType, object? arg) : base(tick)
    {
        EventType = eventType;
        Arg = arg;
    }

    public override void Execute(SimSystem sim) => sim.EventManager.Post(new(null, EventType, Arg));
}
