namespace Brask.Simulation;

/// <summary>The notable events of a battle that are sent with its result.</summary>
public sealed class SimGameEventLog
{
    [JsonProperty("gameEvents")] public List<SimGameEventInfo> GameEvents = [];

    public void AddEvent(SimGameEventInfo info) => GameEvents.Add(info);
}
