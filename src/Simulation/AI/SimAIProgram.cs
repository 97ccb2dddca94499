namespace Brask.Simulation;

/// <summary>Drives one agent: states in order of priority, of which at most one is current.</summary>
public sealed class SimAIProgram
{
    private const int NoState = -1;

    private int _currentStateIndex = NoState;

    /// <summary>The first state has the highest priority.</summary>
    public List<SimAIState> States { get; } = [];

    public SimAIState? CurrentState => _currentStateIndex < 0 ? null : States[_currentStateIndex];
    public SimAICommand? CurrentCommand => CurrentState?.CurrentCommand;

    public void AddState(SimAIState state) => States.Add(state);

    /// <summary>
    /// The current state runs on until it ends or a state of higher priority wants to run; in the latter case both run in this tick.
    /// </summary>
    public void Execute(SimMercAgentRegisters reg)
    {
        if (CurrentState is { } running && (running.IsComplete(reg) || !running.ExecuteState(reg)))
        {
            running.FinishExecution(reg);
            _currentStateIndex = NoState;
        }
        int next = FindNextState(reg);
        if (next == _currentStateIndex || next == NoState)
            return;
        CurrentState?.FinishExecution(reg);
        _currentStateIndex = next;
        States[next].BeginExecution(reg);
        States[next].ExecuteState(reg);
    }

    // States below the current one aren't asked.
    private int FindNextState(SimMercAgentRegisters reg)
    {
        for (int i = 0; i < States.Count; i++)
        {
            if (i == _currentStateIndex || States[i].CanExecute(reg))
                return i;
        }
        return NoState;
    }
}
