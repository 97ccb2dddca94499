/*
 * Sends the event type it was built with through the agent's registers, once for each call of
 * Execute.
 */
namespace Brask.Simulation;

public sealed class SimAICommand_Event : SimAICommand
{
    private readonly SimEventTypes _eventIndex;

    public SimAICommand_Event(SimEventTypes eventType)
    {
        _eventIndex = eventType;
        Name = $"EVENT - {(int)eventType}";
    }

    public override void Execute(SimMercAgentRegisters reg) => reg.SendEvent(_eventIndex);
}
