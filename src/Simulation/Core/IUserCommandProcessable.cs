namespace Brask.Pellam.Sim;

public interface IUserCommandProcessable
{
    /// <summary>True when the command is to be added to the buffer, false when the buffer has absorbed it.</summary>
    bool ProcessCommand(SimSystemCommand command, int tick, SimCommandBuffer buffer);
}
