namespace Brask.Simulation;

public sealed partial class SimSystem
{
    // A list's capacity after its first item; it doubles whenever it is full.
    private const int FirstListStorage = 4;

    private readonly Dictionary<int, List<SimSystemCommand>> commandsDictionary = [];
    private readonly Stack<List<SimSystemCommand>> spareCommandLists = [];
    private int commandIndex = 1;

    // The commands of the current tick have run: what comes for it now has to wait for the next one.
    private bool commandsDone;

    /// <summary>Every command of the player, in the order accepted: the record that replays the battle.</summary>
    public List<SimSystemCommand> GetSerializedCommands() => serializedCommands;

    public void AddSystemCommand(SimSystemCommand command)
    {
        if (command.IsUserCommand && StopUserCommands)
            return;
        if (command.Tick < TotalTicks)
            return;
        if (commandsDone && command.Tick == TotalTicks)
            command.Tick++;
        AddCommandToExecutions(command);
    }

    /// <summary>Numbers, records and schedules the player's commands.</summary>
    public void AddUserCommands(List<SimSystemCommand> commands)
    {
        foreach (var command in commands)
        {
            if (!command.IsUserCommand)
            {
                throw new ArgumentException(
                    $"SimSystemCommand is not a User Command! Command={command.GetType().Name}");
            }
            command.TypeName = command.GetType().FullName!;
            command.Index = ++commandIndex;
            serializedCommands.Add(command);
            AddSystemCommand(command);
        }
    }

    public void AddCommandToExecutions(SimSystemCommand command)
    {
        command.AddedForExecute();
        if (!commandsDictionary.TryGetValue(command.Tick, out var commands))
        {
            commands = spareCommandLists.Count > 0 ? spareCommandLists.Pop() : [];
            commandsDictionary.Add(command.Tick, commands);
        }
        commands.Add(command);
    }

    /// <summary>Returns how many commands ran.</summary>
    public int ExecuteCommandsForTick(int tick)
    {
        if (!commandsDictionary.TryGetValue(tick, out var commands))
            return 0;
        SimSort.Sort(commands, new ByIndex(), GetListStorage(commands.Count));
        int executed = 0;
        // Commands may schedule others for this very tick: the list grows during iteration.
        for (int i = 0; i < commands.Count; i++)
        {
            var command = commands[i];
            if (command.AlreadyExecuted || !command.CanExecute())
                continue;
            ExecuteCommand(command);
            executed++;
        }
        return executed;
    }

    public void ExecuteCommand(SimSystemCommand command)
    {
        command.AlreadyExecuted = true;
        command.Execute(this);
    }

    private void ForgetCommandsOfTick(int tick)
    {
        if (!commandsDictionary.Remove(tick, out var commands))
            return;
        commands.Clear();
        spareCommandLists.Push(commands);
    }

    private static int GetListStorage(int count)
    {
        int storage = FirstListStorage;
        while (storage < count)
            storage *= 2;
        return storage;
    }

    private readonly struct ByIndex : IComparer<SimSystemCommand>
    {
        public int Compare(SimSystemCommand? a, SimSystemCommand? b) => a!.Index.CompareTo(b!.Index);
    }
}
