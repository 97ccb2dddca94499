namespace Brask.Simulation;

// Pauses of the agent's program.
public partial class SimAgentRegisters
{
    public void SetWait(int ticks) => throw new NotImplementedException();

    public void ClearWait() => ProgramWaitTimer = 0;

    public bool IsWaiting() => throw new NotImplementedException();

    /// <summary>True while the agent skips its step.</summary>
    public virtual bool CountWait() => throw new NotImplementedException();

    public void ExecuteWaiting() => throw new NotImplementedException();
}
