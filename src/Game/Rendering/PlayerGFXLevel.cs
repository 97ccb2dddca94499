/*
 * Holds the quality level in memory; Load fills it from the preferences, or from the server
 * profile's level if none is stored, and Apply stores it.
 */
using Engine;

namespace Brask.Sarvik;

/// <summary>The graphics quality that the player has chosen.</summary>
public static class PlayerGFXLevel
{
    public const int NumPlayerGFXLevelSettings = 10;

    private const string kPlayerGFXLevelSetting = "PlayerGFXLevelSetting";

    public static int CurrentPlayerGFXLevel { get; set; }

    public static void Load() => CurrentPlayerGFXLevel = Prefs.GetInt(kPlayerGFXLevelSetting, RenderProfileManager.GetServerProfileGFXLevel());

    public static void Apply() => Prefs.SetInt(kPlayerGFXLevelSetting, CurrentPlayerGFXLevel);

    public static void Reset()
    {
        // The key goes first, so that Load falls back to the server profile's level.
        Prefs.Delete(kPlayerGFXLevelSetting);
        Load();
    }
}
