using System.Text.RegularExpressions;
using Brask.Sarvik;
using Brask.Sarvik.Managers;
using Engine;
using ZorvSDK.StandIn;

namespace Brask.Pellam.Managers;

/// <summary>Preferences that belong to a player, although they have one name for the whole device.</summary>
internal static partial class AccountPreferences
{
    private const string OwnerKey = "ACCOUNT_PREFERENCES_OWNER";

    private static readonly string[] keys =
    [
        Const.PLAYER_EXTRA_PARTIES_KEY,
        Const.SIEGE_SEASON_KEY,
        Const.SIEGE_LEFT_KEY,
        Const.PLAYER_PREFS_NEWS_KEY,
        Const.PLAYER_PREFS_MUTED_USER_KEY,
        .. VideoAdsManager.CooldownKeys,
    ];

    /// <summary>Puts the entries of the device's last player aside, and takes out those of this one. Entries without an owner become his.</summary>
    public static void SwitchTo(string playerId)
    {
        if (!Prefs.Has(OwnerKey) && StandInDevice.EarlierIdentities is { } earlier)
            TakeFrom(Path.Combine(earlier, Prefs.FileName));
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

    /// <summary>Whoever was on this server before it had a folder of its own has left them, with those of his other accounts, in the common one.</summary>
    private static void TakeFrom(string settings)
    {
        if (Prefs.GetTextFrom(settings, OwnerKey) != "")
            Prefs.TakeFrom(settings, [OwnerKey, .. keys, .. Prefs.GetKeysFrom(settings).Where(key => PlayerId().IsMatch(key))]);
    }

    /// <summary>What is put aside has it in its key, and so have read letters and the like.</summary>
    [GeneratedRegex("[0-9a-f]{24}")]
    private static partial Regex PlayerId();
}
