using Brask.Sarvik;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Pellam.Managers;

/// <summary>Preferences that belong to a player, although they have one name for the whole device.</summary>
internal static class AccountPreferences
{
    private const string OwnerKey = "ACCOUNT_PREFERENCES_OWNER";

    private static readonly string[] keys =
    [
        Const.PLAYER_EXTRA_PARTIES_KEY,
        Const.SELECTED_PARTY_KEY,
        Const.COLISEUM_PARTY_KEY,
        Const.SIEGE_SEASON_KEY,
        Const.SIEGE_LEFT_KEY,
        Const.PLAYER_PREFS_NEWS_KEY,
        Const.PLAYER_PREFS_MUTED_USER_KEY,
        .. VideoAdsManager.CooldownKeys,
    ];

    /// <summary>Puts the entries of the device's last player aside, and takes out those of this one. Entries without an owner become his.</summary>
    public static void SwitchTo(string playerId)
    {
        string owner = Prefs.GetText(OwnerKey);
        if (owner == playerId)
            return;
        foreach (string key in owner == "" ? [] : keys)
        {
            Prefs.Rename(key, $"{owner}_{key}");
            Prefs.Rename($"{playerId}_{key}", key);
        }
        Prefs.SetText(OwnerKey, playerId);
        Prefs.Save();
    }
}
