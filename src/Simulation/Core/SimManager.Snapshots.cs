namespace Brask.Pellam.Sim;

// A stored snapshot holds the commands up to its tick. They lead every battle of the same input to the same state,
// so that nothing of the state itself has to be stored and read back.
public sealed partial class SimManager
{
    public static byte[] CreateSnapshot(SimSystem simSystem) => CompressionHelper.CompressString(SimJson.Write(
        new StoredSnapshot { Tick = simSystem.TotalTicks, Commands = simSystem.GetSerializedCommands() }));

    /// <summary>
    /// Replaces the battle and its copies by new ones, played up to the snapshot's tick: whoever holds
    /// <see cref="SimSystem"/> or listens to it must bind again. An unreadable snapshot changes nothing.
    /// </summary>
    public void RestoreToSnapshot(byte[]? snapshot)
    {
        if (mainSimSystem is not { } main || Read(snapshot) is not { } stored)
            return;
        commandProcessor.RestoreToSnapshot(main.TotalTicks + 1, stored.Tick);
        SimSystem[] replaced = [.. simSystems];
        simSystems.Clear();
        foreach (var old in replaced)
        {
            // Commands remember that they ran, so each system reads its own.
            AddSystem(PlayUpTo(Read(snapshot)!, old), old.Id);
            old.CleanUp();
        }
        mainSimSystem = simSystems[0];
        if (serializesInput)
            mainSimSystem.SerializeInput();
    }

    private static StoredSnapshot? Read(byte[]? snapshot)
    {
        if (snapshot is null || snapshot.Length == 0)
            return null;
        try
        {
            return SimJson.Read<StoredSnapshot>(CompressionHelper.DecompressString(snapshot));
        }
        catch (Exception e) when (e is InvalidDataException or JsonException)
        {
            return null;
        }
    }

    private static SimSystem PlayUpTo(StoredSnapshot stored, SimSystem main)
    {
        var simSystem = new SimSystem(main.OriginalInput, main.GameDataProvider, main.DebugPayload);
        int next = 0;
        while (simSystem.TotalTicks < stored.Tick && simSystem.ShouldTick)
        {
            int end = next;
            while (end < stored.Commands.Count && stored.Commands[end].Tick <= simSystem.TotalTicks)
                end++;
            simSystem.AddUserCommands(stored.Commands.GetRange(next, end - next));
            next = end;
            simSystem.UpdateTick();
        }
        return simSystem;
    }

    private sealed class StoredSnapshot
    {
        public int Tick;
        public List<SimSystemCommand> Commands = [];
    }
}
