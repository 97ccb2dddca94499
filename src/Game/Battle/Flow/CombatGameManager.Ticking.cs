using Brask.Pellam;
using Engine;

namespace Brask.Gameplay.Combat;

// Stepping the simulation. On fast devices a tick's agents are spread over up to three frames (phases).
public sealed partial class CombatGameManager
{
    public enum TickPhaseStates
    {
        /// <summary>The number of phases follows the frame rate.</summary>
        AUTO = 0,

        /// <summary>Every tick has <see cref="NextTickNumPhases"/> phases.</summary>
        MANUAL = 1,
    }

    private readonly record struct FramerateHistoryInfo(double timestamp, float framerate);

    private const float framerateHistoryExpireTime = 1;
    private const int NO_PENDING_PHASE = -1;

    private readonly Queue<FramerateHistoryInfo> framerateHistory = new(256);
    private float averageFramerate = 24;

    // The frame in which the last phase ended.
    private int tickNextPhase = NO_PENDING_PHASE;
    private bool isInsideSimulation;

    /// <summary>What <see cref="TickPhaseState"/> returns to after the room's intro.</summary>
    public TickPhaseStates DefaultTickPhaseState { get; private set; }

    public TickPhaseStates TickPhaseState { get; set; }

    public int NextTickNumPhases { get; set; } = 1;

    private GameTickManager.TickRates TickRate => (GameTickManager.TickRates)Sim.TicksPerSecond;

    private static float CurrentFramerate => Math.Clamp(1 / Clock.RealDelta, 1, 100);

    /// <summary>One scheduler step: finishes the open tick and starts the next, so the speed is the same at every frame rate.</summary>
    public void UpdateSimTick(float stepLength)
    {
        for (int phasesLeft = Sim.NumTickPhases; phasesLeft > 0 && Sim.TickInProgress(); phasesLeft--)
            RunPhase();
        RunPhase();
    }

    private void StartStepping()
    {
        SnapshotManager = new SimSnapshotManager(Sim);
        GameTickManager.Instance?.RegisterTickUpdate(UpdateSimTick, TickRate);
        GameTickManager.Instance?.RegisterTickUpdate(SnapshotManager.UpdateTick, TickRate);
    }

    private void RunPhase()
    {
        // A listener that resumes the battle restarts the scheduler from within a tick.
        if (isInsideSimulation || isCleanedUp || SimManager.IsPaused || endMatchInfo != null)
            return;
        isInsideSimulation = true;
        try
        {
            SimManager.Tick();
        }
        catch (Exception failure) when (IsReplay)
        {
            LogManager.LogError($"The replay can't go on: {failure}");
            GiveUpReplay();
        }
        finally
        {
            isInsideSimulation = false;
        }
        // Only now has the last tick delivered all its events, and the final hash is the one a replay arrives at.
        if (endMatchInfo != null && !isCleanedUp)
            _ = OnMatchEnd(endMatchInfo);
    }

    private void RunPendingPhase()
    {
        if (tickNextPhase == NO_PENDING_PHASE || tickNextPhase >= Clock.Frame)
            return;
        tickNextPhase = NO_PENDING_PHASE;
        if (Sim.TickInProgress())
            RunPhase();
    }

    private void UpdateFramerateHistory()
    {
        double now = Clock.RealNow;
        while (framerateHistory.TryPeek(out var oldest) && now - oldest.timestamp > framerateHistoryExpireTime)
            framerateHistory.Dequeue();
        framerateHistory.Enqueue(new(now, CurrentFramerate));
        float sum = 0;
        foreach (var sample in framerateHistory)
            sum += sample.framerate;
        averageFramerate = sum / framerateHistory.Count;
    }

    // Also while a tick is open: at 30 frames a second or fewer, one is open in every frame.
    private void SetNextSimTickPhases()
    {
        if (TickPhaseState == TickPhaseStates.MANUAL)
        {
            Sim.desiredNumTickPhases = NextTickNumPhases;
            return;
        }
        // One phase below 25 frames a second, two below 37.5, else three. The slowest frame since the last tick decides.
        int phases = (int)Math.Clamp(0.8f * Math.Min(CurrentFramerate, averageFramerate), 10, 30) / 10;
        if (Sim.desiredNumTickPhases < 1 || Sim.desiredNumTickPhases > phases)
            Sim.desiredNumTickPhases = phases;
    }
}
