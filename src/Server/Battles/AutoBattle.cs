/*
 * Runs a simulated battle tick by tick, either fresh or from a replay. For a fresh one, Create
 * switches on the automatic play and PlayToTheEnd ticks until the match is over, while a private
 * listener notes the fall of the party and the end of the match. Replay instead feeds recorded
 * commands to a new simulation and stops at the recorded number of ticks.
 */
using Brask.Pellam.Sim;
using Brask.Simulation;

namespace Brask.Server;

/// <summary>Plays a battle to its end without a player. A fallen party gives up, by a command that the replay records.</summary>
public sealed class AutoBattle : ISimEventListener
{
    private const int MaxSeconds = 1200;

    private bool isPartyDown;
    private SimEvent.EndMatchInfo? end;

    private AutoBattle()
    {
    }

    /// <summary>The heroes move, attack and use their skills by themselves.</summary>
    public static SimSystem Create(SimInput input, GamedataWrapper tables)
    {
        input.Config.AutoMove = input.Config.AutoAttack = input.Config.AutoSkill = input.Config.AutoAllySkill = 1;
        return new(input, new SimSystemClientGameDataProvider(tables));
    }

    public static SimEvent.EndMatchInfo PlayToTheEnd(SimSystem sim)
    {
        var battle = new AutoBattle();
        // Registered before the first tick, so that the listener hears the events of the whole
        // run.
        new SimEventBridge(sim.EventManager).RegisterForAllEvents(battle);
        int lastTick = sim.SecondsToTicks(MaxSeconds);
        for (int tick = 0; !sim.MatchOver && tick <= lastTick; tick++)
        {
            // The loop includes lastTick, so the command that ends an overlong battle still gets a
            // tick in which it can take effect.
            if (battle.isPartyDown || tick == lastTick)
                sim.AddUserCommands([new SimCommand_EndMatch(sim.TotalTicks, isVictory: false, isUserCommand: true)]);
            sim.UpdateTick();
        }
        // Without an end event, the info is made from the state of the simulation.
        return battle.end ?? sim.GenerateEndMatchInfo(sim.MatchResult, sim.GameEventLog);
    }

    /// <summary>Plays a recorded battle again.</summary>
    public static SimSystem Replay(SimReplay.SimReplayData replay, GamedataWrapper tables)
    {
        var sim = new SimSystem(replay.Input, new SimSystemClientGameDataProvider(tables));
        var manager = new SimManager(sim, new());
        manager.AddReplayCommands(replay.SerializedCommands);
        sim.SetupReplay(replay.SimResult.TotalTicks, null, null);
        while (sim.TotalTicks < replay.SimResult.TotalTicks)
            manager.Tick();
        return sim;
    }

    public void OnSimEvent(SimEvent e)
    {
        isPartyDown |= e.EventType == SimEventTypes.ALL_ALLIES_DEAD;
        // Keeps the first end info; events with another argument give null here and change
        // nothing.
        end ??= e.Arg as SimEvent.EndMatchInfo;
    }
}
