namespace Brask.Simulation;

/// <summary>One step of a state. It is created once with its program and begun anew on every pass.</summary>
public abstract class SimAICommand
{
    public string Name { get; protected set; } = "NOOP";

    public override string ToString() => Name;

    public virtual bool CanExecute(SimMercAgentRegisters reg) => true;

    /// <summary>First asked in the tick after the command began.</summary>
    public virtual bool IsComplete(SimMercAgentRegisters reg) => true;

    public virtual void BeginExecution(SimMercAgentRegisters reg)
    {
    }

    public virtual void FinishExecution(SimMercAgentRegisters reg)
    {
    }

    public virtual void Execute(SimMercAgentRegisters reg)
    {
    }
}
