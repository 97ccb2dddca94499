namespace Brask.Pellam.Sim;

public sealed partial class SimManager
{
    /// <summary>Takes a live command. The caller sets its tick, normally the current one: it runs in the next step.</summary>
    public void AddLocalCommand(SimSystemCommand? command)
    {
        if (!isInit || command is null)
            return;
        if (mainSimSystem!.IsReplayPlayback && command is not SimCommand_ForfeitMatch)
            return;
        if (mainSimSystem.TickInProgress())
            command.Tick++;
        commandProcessor.AddLocalCommand(command, command.Tick);
    }

    public void AddReplayCommands(List<SimSystemCommand> commands) => commandProcessor.AddReplayCommands(commands);

    // A recording is fed whole, also while the party is down: a missing command would change the battle's end.
    private void FeedCommands()
    {
        var main = mainSimSystem!;
        if (commandProcessor.GetCommandsForTick(main.TotalTicks) is not { } commands)
            return;
        for (int i = 1; i < simSystems.Count; i++)
            simSystems[i].AddUserCommands(commands.ConvertAll(command => CloneCommand(command)!));
        main.AddUserCommands(commands);
    }

    /// <summary>A deep copy; null if the command doesn't survive serialization.</summary>
    public SimSystemCommand? CloneCommand(SimSystemCommand command) =>
        SimJson.Read(SimJson.Write(command), command.GetType()) as SimSystemCommand;
}
