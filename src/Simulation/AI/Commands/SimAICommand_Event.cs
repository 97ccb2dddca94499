namespace Brask.Simulation;

public sealed class SimAICommand_Event : SimAICommand
{
    public SimAICommand_Event(SimEventTypes eventType, object? arg = null) => throw new NotImplementedException();
}
