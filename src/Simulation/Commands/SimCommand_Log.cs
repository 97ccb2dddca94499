namespace Brask.Simulation;

/// <summary>A remark in the record of the battle.</summary>
public sealed class SimCommand_Log : SimSystemCommand
{
    public string? Message;

    public SimCommand_Log()
    {
    }

    public SimCommand_Log(int tick, string message) : base(tick) => Message = message;

    public override bool IsUserCommand => true;
}
