using Brask.Client.Gamedata;
using Brask.Pellam.Services;

namespace Brask.Client.Model;

/// <summary>
/// What the player's records ask of the running game. Tools and tests read records without one: then there are no tables,
/// texts are their ids and the clock stands at 0.
/// </summary>
internal static class Providers
{
    public static GamedataWrapper? Gamedata => ServiceLocator.Get<IGamedataProvider>()?.Gamedata;

    /// <summary>Seconds since 1970-01-01 UTC.</summary>
    public static double Now => ServiceLocator.Get<ITimeProvider>()?.GetUTCTime() ?? 0;

    public static string Localize(string id) => ServiceLocator.Get<ILocalizationProvider>()?.Localize(id) ?? id;
}
