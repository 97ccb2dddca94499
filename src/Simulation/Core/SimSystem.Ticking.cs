/*
 * Advances the battle by one phase per call of UpdateTick. StartTick runs only in phase 0 and
 * executes the tick's commands. AgentController then does its part for the phase, and once it
 * reports the tick done, CompleteTick raises the count, runs down the time limit and updates the
 * dungeon.
 */
namespace Brask.Simulation;

public sealed partial class SimSystem
{
    private int tickPhase;
    private int numTickPhases = 1;

    /// <summary>The part of the tick in progress; 0 when there is none.</summary>
    [JsonIgnore] public int TickPhase => tickPhase;

    [JsonIgnore] public int NumTickPhases => numTickPhases;

    public bool TickInProgress() => tickPhase != 0;

    /// <summary>Advances one part of a tick, by default a whole tick.</summary>
    public void UpdateTick(int manualTick = 0)
    {
        // A pause takes hold only between ticks; a tick already in a later phase is finished.
        if (_paused && tickPhase == 0)
            return;
        if (SingleTickMode)
        {
            ShouldTick = ApplySingleTick;
            ApplySingleTick = false;
        }
        EventManager.StartPhase();
        if (tickPhase == 0 && !StartTick())
            return;
        if (AgentController.UpdateTick(tickPhase))
            CompleteTick();
        else
            ContinueInNextPhase();
        EventManager.EndPhase();
    }

    /// <summary>False when the battle does not tick.</summary>
    private bool StartTick()
    {
        // Taken over only here, so the number of phases can't change within a tick.
        if (desiredNumTickPhases > 0)
            numTickPhases = desiredNumTickPhases;
        desiredNumTickPhases = -1;
        EventManager.StartFrame();
        ExecuteAIStateChanges();
        if (!ShouldTick)
            return false;
        // Repeats until a pass runs nothing, as a command may make an earlier one executable.
        while (ExecuteCommandsForTick(TotalTicks) > 0 && ShouldTick)
        {
        }
        commandsDone = true;
        return true;
    }

    private void ExecuteAIStateChanges()
    {
        if (_isSandboxMode || _ticksPerSecond == 0 || TotalTicks % _ticksPerSecond != 0)
            return;
        // At 20 ticks a second, tick 0 posts 1 and tick 20 posts 2.
        int second = TotalTicks * _msPerTick / 1000 + 1;
        EventManager.Post(EventPool.GetEvent(null, SimEventTypes.ON_TICK_HIT_SECOND, second));
    }

    private void CompleteTick()
    {
        EventManager.Post(EventPool.GetEvent(null, SimEventTypes.TICK, TotalTicks));
        // Must precede the increment, since the commands are filed under the tick that just ran.
        ForgetCommandsOfTick(TotalTicks);
        _totalFixedUpdateCount++;
        commandsDone = false;
        // The count stays at 0 afterwards, which MatchTimedOut reads.
        if (_matchTickTimeout > 0 && --_matchTickTimeout == 0)
            EndMatch(ResultTypes.LOSS);
        if (MatchOver)
            ShouldTick = false;
        Dungeon.UpdateTick(this);
        EventManager.EndFrame();
        EventPool.ReturnEvents();
        if (SingleTickMode)
            ShouldTick = false;
        if (IsReplayPlayback && TotalTicks == NumReplayTicks)
            IsReplayPlayback = false;
        tickPhase = 0;
    }

    private void ContinueInNextPhase()
    {
        tickPhase++;
        EventManager.PostOnPhase(EventPool.GetEvent(null, SimEventTypes.TICK_NEXT_PHASE, null));
    }
}
