/*
 * Turns a cinematic's configuration into system commands for the next two ticks, in one call to
 * RunNIS that leaves HasRun set and IsPending cleared.
 */
namespace Brask.Simulation.Dungeon;

/// <summary>A cinematic of the room. It runs once.</summary>
public sealed class SimNIS(NISConfig config)
{
    public NISConfig Config { get; } = config;

    public bool HasRun { get; private set; }

    /// <summary>The cinematic waits for its delay to pass.</summary>
    public bool IsPending { get; set; }

    public void RunNIS(SimSystem sim)
    {
        HasRun = true;
        IsPending = false;
        int tick = sim.TotalTicks;
        sim.AddSystemCommand(new SimCommand_TriggerNIS(tick + 1, Config.TimelineID, Config.PauseSim));
        if (Config.PauseEnemiesDuration != 0)
            sim.AddSystemCommand(new SimCommand_PauseTeam(tick + 1, SimAgentController.OPPONENT_TEAM, Config.PauseEnemiesDuration));
        // The trigger and the enemy pause are due at tick + 1, the positions and the match end one
        // tick later, so they follow the start.
        if (Config.PartyPositions is { Count: > 0 })
            sim.AddSystemCommand(new SimCommand_SetPositions(tick + 2, SimAgentController.PLAYER_TEAM, Config.PartyPositions));
        if (Config.EndMatch)
            sim.AddSystemCommand(new SimCommand_EndMatch(tick + 2, true, false));
    }
}
