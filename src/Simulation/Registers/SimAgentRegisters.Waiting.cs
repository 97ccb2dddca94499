/*
 * Holds an agent back for a number of ticks. SetWait starts the timer and CountWait runs it down,
 * while ExecuteWaiting reports changes of the wider state in IsWaiting.
 */
namespace Brask.Simulation;

// Pauses of the agent's program.
public partial class SimAgentRegisters
{
    private const int WaitForever = -1;

    private bool wasWaiting;

    public void SetWait(int ticks)
    {
        ProgramWaitTimer = ticks;
        if (ticks != 0)
            SendEvent(SimEventTypes.PAUSE);
    }

    public void ClearWait() => ProgramWaitTimer = 0;

    public bool IsWaiting()
    {
        // Once the match is over, neither pause nor solo counts as waiting.
        if (_sim.MatchOver)
            return false;

        return _sim.AgentController.ShouldWaitForSolo(AgentID)
            || ProgramWaitTimer is WaitForever or >= 1
            || _sim.Paused
            || _sim.AgentController.Frozen;
    }

    /// <summary>True while the agent skips its step.</summary>
    public virtual bool CountWait()
    {
        if (ProgramWaitTimer < 1)
            return false;

        // A wait of 3 skips two steps; the third call reaches 0, sends RESUME and lets the agent
        // act.
        ProgramWaitTimer--;
        if (ProgramWaitTimer > 0)
            return true;

        SendEvent(SimEventTypes.RESUME);
        return false;
    }

    public void ExecuteWaiting()
    {
        bool waiting = IsWaiting();
        if (waiting == wasWaiting)
            return;
        wasWaiting = waiting;
        SendEvent(SimEventTypes.AGENT_WAIT, new SimEvent.AgentWaitInfo(waiting));
    }
}
