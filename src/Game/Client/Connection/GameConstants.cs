using Brask.Client.Gamedata;
using Brask.Pellam;
using Brask.Pellam.Services;

namespace Brask.Client;

/// <summary>The game data's constants, for code that also runs before the game data has been downloaded.</summary>
internal static class GameConstants
{
    public static ConstantWrapper? Table => ServiceLocator.Get<IGamedataProvider>()?.Gamedata?.Constants;

    public static int GetInt(string key, int defaultValue) => Table?.GetIntConstant(key, defaultValue) ?? defaultValue;

    /// <param name="missingMessage">Logged when there is no game data.</param>
    public static int GetInt(string key, int defaultValue, string missingMessage)
    {
        if (Table == null)
            LogManager.Log(missingMessage);
        return GetInt(key, defaultValue);
    }

    public static string? GetString(string key) => Table?.GetStringConstant(key, null);
}
