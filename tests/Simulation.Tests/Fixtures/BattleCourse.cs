/*
 * Records a running battle as text. The constructor subscribes to the event manager through a
 * bridge of its own, so events broadcast earlier are missing. Ticks run by PlayToTheEnd then call
 * back into OnSimEvent, which adds the lines that ToString joins.
 */
namespace Brask.Tests.Fixtures;

/// <summary>Writes the course of a battle, one line for each event that matters.</summary>
public sealed class BattleCourse : ISimEventListener
{
    private readonly SimSystem sim;
    private readonly List<string> lines = [];

    public BattleCourse(SimSystem sim)
    {
        this.sim = sim;
        new SimEventBridge(sim.EventManager).RegisterForAllEvents(this);
    }

    /// <summary>
    /// Stays null until an event carries end-of-match info, so also when the tick limit stops play
    /// first.
    /// </summary>
    public SimEvent.EndMatchInfo? End { get; private set; }

    public SimSystem PlayToTheEnd()
    {
        while (!sim.MatchOver && sim.TotalTicks < SampleBattle.MaxTicks)
            sim.UpdateTick();
        return sim;
    }

    public void OnSimEvent(SimEvent e)
    {
        if (e.Arg is SimEvent.EndMatchInfo end)
            End = end;
        // Null drops the event, while an empty text still yields a line with tick and type.
        // ADJUST_HEALTH with another kind of argument falls through to null.
        string? detail = e.EventType switch
        {
            SimEventTypes.START_ROOM or SimEventTypes.PLAYER_READY or SimEventTypes.COMPLETE_WAVE
                or SimEventTypes.COMPLETE_DUNGEON or SimEventTypes.END_MATCH => "",
            SimEventTypes.DEATH or SimEventTypes.FINISH_BASIC_ATTACK => $" {e.Agent!.AgentID}",
            SimEventTypes.COMBAT_TARGET => $" {e.Agent!.AgentID} takes {e.Arg}",
            SimEventTypes.SPAWN => $" {e.Agent!.AgentID} at {((SimEvent.SpawnInfo)e.Arg!).position.ToString("F")}",
            SimEventTypes.ATTACK => $" {e.Agent!.AgentID} with {((SimEvent.SkillInfo)e.Arg!).skillID}",
            SimEventTypes.ADJUST_HEALTH when e.Arg is SimEvent.AdjustHealthInfo health =>
                $" {health.sourceAgentID} changes {health.targetAgentID} by {health.amount} to {health.newHealth}",
            _ => null,
        };
        if (detail is not null)
            lines.Add($"{sim.TotalTicks - 1} {e.EventType}{detail}");
    }

    public override string ToString() => string.Join('\n', lines);
}
