/*
 * Fills one buffer from two sources: live commands first pass the IUserCommandProcessable, which
 * may merge them into those already waiting, while replayed ones go straight in. SimManager reads
 * them back tick by tick.
 */
namespace Brask.Pellam.Sim;

public sealed class SimCommandProcessor(IUserCommandProcessable userCommandProcessable)
{
    private readonly SimCommandBuffer localBuffer = new();

    public void AddLocalCommand(SimSystemCommand command, int tick)
    {
        if (userCommandProcessable.ProcessCommand(command, tick, localBuffer))
            localBuffer.AddCommand(command, tick);
    }

    /// <summary>
    /// Skips the filter, so each recorded command is kept, at the tick it carries.
    /// </summary>
    public void AddReplayCommands(List<SimSystemCommand> commands)
    {
        foreach (var command in commands)
            localBuffer.AddCommand(command, command.Tick);
    }

    public List<SimSystemCommand>? GetCommandsForTick(int tick) => localBuffer.GetCommandsForTick(tick);

    public void RestoreToSnapshot(int simTick, int newTick) => localBuffer.RestoreToSnapshot(simTick, newTick);
}
