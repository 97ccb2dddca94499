namespace Brask.Simulation;

public sealed class SimAICommand_Dodge : SimAICommand
{
    public SimAICommand_Dodge() => throw new NotImplementedException();
}
