namespace Brask.Simulation;

public sealed class SimAICommand_PostComboRandom : SimAICommand
{
    public SimAICommand_PostComboRandom() => throw new NotImplementedException();
}
