/*
 * One entry for SimGameEventLog; the event type is written to JSON by name, not by number.
 */
using Newtonsoft.Json.Converters;

namespace Brask.Simulation;

public sealed class SimGameEventInfo(int tick, SimEventTypes eventType, object? arg)
{
    public int Tick = tick;
    [JsonConverter(typeof(StringEnumConverter))] public SimEventTypes EventType = eventType;
    public object? Arg = arg;
}
