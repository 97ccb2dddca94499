using Brask.Simulation;
using Brask.Simulation.Samples;

namespace Brask.Sarvik.App;

/// <summary>Fights a sample battle without a window and prints what happens in it.</summary>
public sealed class BattleRun : ISimEventListener
{
    private readonly SimSystem sim = SampleBattles.Smallest().Start();

    public static void Start() => new BattleRun().Play();

    private void Play()
    {
        // A bridge of its own hears everything after the battle itself has reacted.
        new SimEventBridge(sim.EventManager).RegisterForAllEvents(this);
        while (!sim.MatchOver)
            sim.UpdateTick();
        var result = sim.GetSimResult();
        Console.WriteLine($"{sim.MatchResult} after {result.TotalTicks} ticks, hashes {result.InputHash:x} and {result.MatchEndHash:x}");
    }

    public void OnSimEvent(SimEvent e)
    {
        // All events of a tick are told together once it is complete.
        if (e.EventType != SimEventTypes.TICK)
            Console.WriteLine($"{sim.TotalTicks - 1,5}  {e.Agent?.AgentID,4}  {e.EventType,-22}  {Describe(e.Arg)}");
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
        SimEvent.EndMatchInfo end =>
            $"{end.resultType}, {string.Join(", ", end.playerHealth.Select(hero => $"{hero.Key} has {hero.Value} %"))}",
        _ when arg.ToString() is { } text && text != arg.GetType().ToString() => text,
        _ => arg.GetType().Name,
    };
}
