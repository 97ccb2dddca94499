namespace Brask.Pellam.Sim;

/// <summary>Keeps one player move per tick: the latest, at the position of the first.</summary>
public sealed class SimSarvikUserCommandProcessor : IUserCommandProcessable
{
    public bool ProcessCommand(SimSystemCommand command, int tick, SimCommandBuffer buffer)
    {
        if (command is not SimCommand_PlayerMove || buffer.GetCommandsForTick(tick) is not { } commands)
            return true;
        int index = commands.FindLastIndex(buffered => buffered is SimCommand_PlayerMove);
        if (index < 0)
            return true;
        commands[index] = command;
        return false;
    }
}
