using Brask.Pellam.UI;
using Brask.Sarvik;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Pellam.Managers;

/// <summary>
/// What the player has chosen for this machine, whichever server he plays on. Each server has settings of its own, so these are
/// carried along from the one where he was last.
/// </summary>
public static class MachinePreferences
{
    private static readonly string[] keys =
    [
        .. GlobalSettings.Keys,
        PlayerGFXLevel.kPlayerGFXLevelSetting,
        SettingsController.QUALITY_SETTINGS_WARNING_POPUP_SHOWN_KEY,
        SettingsManager.LimitFpsKey,
        HeroListFilter.SORT_OPTION,
        LoginConsentController.CONSENT_COMPLETE,
    ];

    /// <param name="settings">The file of the server on which the player was last.</param>
    public static void TakeFrom(string settings)
    {
        // Later it says which of his accounts on this server he plays.
        bool isFirstVisit = !Prefs.Has(LoginMethodController.METHOD_KEY) && !Prefs.Has(LoginConsentController.CONSENT_COMPLETE);
        Prefs.TakeFrom(settings, isFirstVisit ? [.. keys, LoginMethodController.METHOD_KEY] : keys);
        SettingsManager.TakeVolumesFrom(settings);
    }
}
