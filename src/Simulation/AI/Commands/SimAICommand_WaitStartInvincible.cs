namespace Brask.Simulation;

public sealed class SimAICommand_WaitStartInvincible : SimAICommand
{
    public SimAICommand_WaitStartInvincible() => throw new NotImplementedException();
}
