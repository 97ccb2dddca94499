namespace Brask.Simulation;

public sealed class SimAICommand_Dying : SimAICommand
{
    public SimAICommand_Dying() => throw new NotImplementedException();
}
