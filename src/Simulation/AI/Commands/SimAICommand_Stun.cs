namespace Brask.Simulation;

public sealed class SimAICommand_Stun : SimAICommand
{
    public SimAICommand_Stun() => throw new NotImplementedException();
}
