namespace Brask.Simulation;

/// <summary>A fixed sequence of commands, with the tests for entering and leaving it.</summary>
public abstract class SimAIState
{
    public string Name { get; protected set; } = "NOOP";
    public List<SimAICommand> Commands { get; private set; } = [];

    public SimAICommand? CurrentCommand => throw new NotImplementedException();

    public void AddCommand(SimAICommand command) => Commands.Add(command);

    public void SetCommands(List<SimAICommand> commands) => Commands = commands;

    public override string ToString() => Name;

    public virtual bool CanExecute(SimMercAgentRegisters reg) => true;

    public virtual bool IsComplete(SimMercAgentRegisters reg) => true;

    public virtual void FinishExecution(SimMercAgentRegisters reg) => throw new NotImplementedException();

    public bool ExecuteState(SimMercAgentRegisters reg) => throw new NotImplementedException();

    public void BeginExecution(SimMercAgentRegisters reg) => throw new NotImplementedException();
}
