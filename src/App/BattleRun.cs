using Brask.Simulation;
using Brask.Simulation.Samples;

namespace Brask.Sarvik.App;

/// <summary>Fights a sample battle without a window and prints what happens in it.</summary>
public sealed class BattleRun(SimSystem sim) : ISimEventListener
{
    /// <summary>Without a name the smallest battle.</summary>
    public static void Start(string? name)
    {
        if (SampleBattles.All.TryGetValue(name ?? nameof(SampleBattles.Smallest), out var sample))
            new BattleRun(sample().Start()).Play();
        else
            Console.WriteLine($"There is no battle '{name}', but {string.Join(", ", SampleBattles.All.Keys)}");
    }

    private void Play()
    {
        // A separate bridge receives all events after the battle's own listeners.
        new SimEventBridge(sim.EventManager).RegisterForAllEvents(this);
        while (!sim.MatchOver && sim.TotalTicks < SampleBattle.MaxTicks)
            sim.UpdateTick();
        var result = sim.GetSimResult();
        Console.WriteLine($"{sim.MatchResult} after {result.TotalTicks} ticks, "
            + $"input hash {result.InputHash:x}, match-end hash {result.MatchEndHash:x}");
    }

    public void OnSimEvent(SimEvent e)
    {
        // Movement events would drown out the rest. A tick's events are dispatched together when it ends.
        if (e.EventType is not (SimEventTypes.TICK or SimEventTypes.MOVE or SimEventTypes.ORIENTATION))
            Console.WriteLine($"{sim.TotalTicks - 1,5}  {e.Agent?.AgentID,4}  {e.EventType,-28}  {Describe(e.Arg)}");
    }

    private static string Describe(object? arg) => arg switch
    {
        null => "",
        SimEvent.SimEventArgInt number => $"{number.Value}",
        SimEvent.SimEventArgBool answer => $"{answer.Value}",
        SimEvent.SpawnInfo spawn => $"at {spawn.position.ToString("F")}",
        SimEvent.AdjustHealthInfo health =>
            $"{health.sourceAgentID} -> {health.targetAgentID}: {health.amount}, {health.newHealth} of {health.maxHealth} left",
        SimEvent.SkillInfo skill => skill.skillID ?? "",
        SimEvent.PropertyEffectInfo effect => $"{effect.propertyId} on {effect.targetAgentId}",
        SimEvent.EndMatchInfo end =>
            $"{end.resultType}, {string.Join(", ", end.playerHealth.Select(hero => $"{hero.Key} has {hero.Value} %"))}",
        _ when arg.ToString() is { } text && text != arg.GetType().ToString() => text,
        _ => "",
    };
}
