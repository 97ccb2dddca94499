/*
 * Steps through a list of commands, one at a time. After BeginExecution has reset the index, each
 * ExecuteState call runs the current command or, once that is complete, finishes it and starts the
 * next one that can execute. SimAIProgram ends the state when the list runs out, when IsComplete
 * says so or when a state of higher priority takes over.
 */
namespace Brask.Simulation;

/// <summary>A fixed sequence of commands, with the tests for entering and leaving it.</summary>
public abstract class SimAIState
{
    private const int BeforeFirst = -1;

    private int _currentCommandIndex = BeforeFirst;

    public string Name { get; protected set; } = "NOOP";
    public List<SimAICommand> Commands { get; private set; } = [];

    public SimAICommand? CurrentCommand =>
        _currentCommandIndex < 0 || _currentCommandIndex >= Commands.Count ? null : Commands[_currentCommandIndex];

    public void AddCommand(SimAICommand command) => Commands.Add(command);

    public void SetCommands(List<SimAICommand> commands) => Commands = commands;

    public override string ToString() => Name;

    /// <summary>Whether the state may be entered; not asked again while it runs.</summary>
    public virtual bool CanExecute(SimMercAgentRegisters reg) => true;

    public virtual bool IsComplete(SimMercAgentRegisters reg) => true;

    /// <summary>
    /// Passes an interruption on to the running command; after the sequence has run out there is
    /// none, so nothing is finished twice.
    /// </summary>
    public virtual void FinishExecution(SimMercAgentRegisters reg) => CurrentCommand?.FinishExecution(reg);

    public void BeginExecution(SimMercAgentRegisters reg) => _currentCommandIndex = BeforeFirst;

    /// <returns>False when the sequence has run out.</returns>
    public bool ExecuteState(SimMercAgentRegisters reg)
    {
        int next = 0;
        if (CurrentCommand is { } running)
        {
            if (!running.IsComplete(reg))
            {
                running.Execute(reg);
                return true;
            }
            running.FinishExecution(reg);
            next = _currentCommandIndex + 1;
        }
        // Asked only when a command's turn comes; a skipped one isn't tried again in this pass.
        while (next < Commands.Count && !Commands[next].CanExecute(reg))
            next++;
        _currentCommandIndex = next;
        if (CurrentCommand is not { } command)
            return false;
        command.BeginExecution(reg);
        command.Execute(reg);
        return true;
    }
}
