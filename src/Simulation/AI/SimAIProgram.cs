namespace Brask.Simulation;

/// <summary>Drives one agent: states in order of priority, of which at most one is current.</summary>
public sealed class SimAIProgram
{
    /// <summary>The first state has the highest priority.</summary>
    public List<SimAIState> States { get; } = [];

    public SimAIState? CurrentState => throw new NotImplementedException();
    public SimAICommand? CurrentCommand => throw new NotImplementedException();

    public void AddState(SimAIState state) => States.Add(state);

    public void Execute(SimMercAgentRegisters reg) => throw new NotImplementedException();
}
