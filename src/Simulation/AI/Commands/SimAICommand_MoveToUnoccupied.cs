namespace Brask.Simulation;

public sealed class SimAICommand_MoveToUnoccupied : SimAICommand
{
    public SimAICommand_MoveToUnoccupied() => throw new NotImplementedException();
}
