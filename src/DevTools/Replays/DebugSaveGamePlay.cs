using Brask.Pellam;
using Engine;

namespace Brask.Sarvik.DevTools;

/// <summary>Keeps the simulation's log of a battle for a developer to read.</summary>
public static class DebugSaveGamePlay
{
    private const string FOLDER = "Resources/GameSaveFiles";

    /// <summary>Replaces an earlier log of the battle.</summary>
    /// <param name="battleId">Comes from a server, so only the characters of a plain file name are taken from it.</param>
    public static void SaveLogs(string battleId, string logs)
    {
        string folder = Path.Combine(Device.Current.DataFolder, FOLDER);
        string name = string.Concat(battleId.Select(static c => char.IsAsciiLetterOrDigit(c) || c is '-' or '_' ? c : '_'));
        try
        {
            Directory.CreateDirectory(folder);
            File.WriteAllText(Path.Combine(folder, name + "-simlogs.json"), logs);
        }
        catch (UnauthorizedAccessException failure)
        {
            LogManager.LogError("Unable to save game! e: " + failure.Message);
        }
    }
}
