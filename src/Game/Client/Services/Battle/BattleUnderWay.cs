using Brask.Pellam.Services;
using Brask.Sarvik;
using Engine;

namespace Brask.Client.Service;

/// <summary>
/// The battle that was begun on this device, until the server has its result. If the game is closed before, the next start can
/// tell the player what became of it.
/// </summary>
internal static class BattleUnderWay
{
    /// <summary>The value is the player's id, a space and the kind of battle.</summary>
    private const string Key = "BATTLE_UNDER_WAY";

    private static string? PlayerId => ServiceLocator.Get<IUserProvider>()?.User?.Id;

    public static void Begin(CombatModeTypes mode)
    {
        Prefs.SetText(Key, $"{PlayerId} {mode}");
        Prefs.Save();
    }

    public static void End()
    {
        Prefs.Delete(Key);
        Prefs.Save();
    }

    /// <summary>Ends the battle that the player had under way when he signed in, which is when the server gave it up.</summary>
    /// <returns>NONE if there was none.</returns>
    public static CombatModeTypes TakeAbandoned()
    {
        if (Prefs.GetText(Key).Split(' ') is not [var player, var mode] || player != PlayerId)
            return CombatModeTypes.NONE;
        End();
        return Enum.TryParse(mode, out CombatModeTypes known) ? known : CombatModeTypes.NONE;
    }
}
