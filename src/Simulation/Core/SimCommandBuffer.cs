/*
 * Groups commands by tick, in the order they were added. GetCommandsForTick hands out the stored
 * list itself, so that a processor can replace an entry in place.
 */
namespace Brask.Pellam.Sim;

/// <summary>Commands that wait for their tick.</summary>
public sealed class SimCommandBuffer
{
    private readonly Dictionary<int, List<SimSystemCommand>> commandsByTickMap = [];

    public void AddCommand(SimSystemCommand command, int tick)
    {
        if (!commandsByTickMap.TryGetValue(tick, out var commands))
            commandsByTickMap.Add(tick, commands = []);
        commands.Add(command);
    }

    public List<SimSystemCommand>? GetCommandsForTick(int tick) => commandsByTickMap.GetValueOrDefault(tick);

    /// <summary>
    /// Drops the ticks from newTick up to, but not including, simTick: 11 and 8 remove 8, 9 and 10.
    /// </summary>
    public void RestoreToSnapshot(int simTick, int newTick)
    {
        for (int tick = newTick; tick < simTick; tick++)
            commandsByTickMap.Remove(tick);
    }
}
