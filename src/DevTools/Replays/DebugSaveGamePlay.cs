using Brask.Pellam;
using Engine;

namespace Brask.Sarvik.DevTools;

/// <summary>Keeps the simulation's log of a battle for a developer to read.</summary>
public static class DebugSaveGamePlay
{
    private const string FOLDER = "Resources/GameSaveFiles";

    /// <summary>Replaces an earlier log of the battle.</summary>
    public static void SaveLogs(string battleId, string logs)
    {
        string folder = Path.Combine(Device.Current.DataFolder, FOLDER);
        try
        {
            Directory.CreateDirectory(folder);
            File.WriteAllText(Path.Combine(folder, FileNames.MakePlain(battleId) + "-simlogs.json"), logs);
        }
        catch (UnauthorizedAccessException failure)
        {
            LogManager.LogError("Unable to save game! e: " + failure.Message);
        }
    }
}
