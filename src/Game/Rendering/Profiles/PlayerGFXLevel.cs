/*
 * Links the chosen graphics level, the device's stored preference and RenderProfileManager's list
 * of profiles. Load takes the stored level if there is one, else the level of the active profile.
 * Apply runs the other way: it stores the level in memory, looks up the profile for it and puts
 * that profile into force. This class checks no range; RenderProfileManager decides what an index
 * outside its list gives.
 */
using Brask.Pellam;
using Engine;

namespace Brask.Sarvik;

/// <summary>The graphics level that the player chose: an index into the server's profiles, stored on this device.</summary>
public static class PlayerGFXLevel
{
    public const string kPlayerGFXLevelSetting = "PlayerGFXLevelSetting";
    public const int kNumPlayerGFXLevelSettings = 10;

    private static int currentPlayerGFXLevel;

    public static int NumPlayerGFXLevelSettings => kNumPlayerGFXLevelSettings;

    /// <summary>A new value is stored only by <see cref="Save"/> or <see cref="Apply"/>.</summary>
    public static int CurrentPlayerGFXLevel
    {
        get => currentPlayerGFXLevel;
        set
        {
            currentPlayerGFXLevel = value;
            Prefs.Save();
        }
    }

    private static int? ActiveLevel => RenderProfileManager.Instance is { ActiveProfile: not null } manager ? manager.GetProfileGFXLevel() : null;

    private static int? StoredLevel => Prefs.Has(kPlayerGFXLevelSetting) ? Prefs.GetInt(kPlayerGFXLevelSetting) : null;

    public static void Load()
    {
        // With neither a stored level nor an active profile, the field keeps its value and only an
        // error is logged.
        if ((StoredLevel ?? ActiveLevel) is { } level)
            currentPlayerGFXLevel = level;
        else
            LogManager.LogError("No player gfx level setting found.  No render profile found.");
    }

    public static void Save()
    {
        Prefs.SetInt(kPlayerGFXLevelSetting, currentPlayerGFXLevel);
        Prefs.Save();
    }

    public static void Reset()
    {
        Delete();
        // Changes only the number in memory; no profile is applied here.
        currentPlayerGFXLevel = ActiveLevel ?? currentPlayerGFXLevel;
    }

    public static void Delete() => Prefs.Delete(kPlayerGFXLevelSetting);

    public static RenderProfile? GetProfileFromPreferences() =>
        StoredLevel is { } level ? RenderProfileManager.Instance?.GetRenderProfileByIndex(level) : null;

    public static void Apply()
    {
        // Must come first, because the lookup below reads the stored level and not the field.
        Save();
        if (GetProfileFromPreferences() is not { } profile)
        {
            LogManager.Log("No valid profile to Apply.", LogChannel.RENDERING);
            return;
        }
        RenderProfileManager.Instance!.ActiveProfile = profile;
        profile.Apply();
    }
}
