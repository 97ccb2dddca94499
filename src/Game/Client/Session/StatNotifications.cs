/*
 * Compares the player's previous statistics with new ones and queues a notice for each kind of
 * change. UserManager.UpdateStat calls Announce once it holds the new record, and only if there
 * was an earlier one. Experience comes first, then the level, newly unlocked rooms and currency,
 * all handed to GlobalNotifierManager through Queue.
 */
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Events;
using Brask.Pellam.Services;
using Brask.Sarvik;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using static Brask.Sarvik.GameModeManager;

namespace Brask.Pellam.Managers;

/// <summary>Tells the player what new statistics have brought: experience, levels, castle rooms and currency.</summary>
internal static class StatNotifications
{
    public static void Announce(UserStat old, UserStat stat, GamedataWrapper gamedata)
    {
        // Both levels are limited before they are compared: with a maximum of 60, a step from 60
        // to 75 becomes 60 to 60 and brings no level notice. The inner Math.Max keeps Clamp from
        // throwing if the maximum is negative.
        var (oldLevel, newLevel) = (LimitLevel(old.Level), LimitLevel(stat.Level));
        // Tests for a difference, not a rise, since experience may drop from 950 to 20 as the
        // level goes up.
        if (newLevel != oldLevel || stat.XP != old.XP)
            AnnounceExperience(new() { OldLevel = oldLevel, OldXp = old.XP, NewLevel = newLevel, NewXp = stat.XP });
        if (newLevel > oldLevel)
            AnnounceLevelUp(oldLevel, newLevel, gamedata);
        if (HasGainedCurrency(old, stat))
            AnnounceCurrency(old, stat);

        // The notices go through each level in between, and a server may send any number.
        int LimitLevel(int level) => Math.Clamp(level, 0, Math.Max(0, gamedata.PlayerExperience.GetMaxLevel()));
    }

    private static void AnnounceExperience(PlayerXPNotifier.Config gain)
    {
        ServiceLocator.Get<IAnalyticsManager>()?.ReportEvent(new PlayerLevel_AnalyticEvent { previousLevel = gain.OldLevel, newLevel = gain.NewLevel });
        // Goes out for a gain of experience within the same level too, so listeners can't take it
        // as proof of a new level.
        GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_PLAYER_LEVEL_ + gain.NewLevel);
        Queue(Const.PLAYER_XP_WIDGET_PREFAB, gain);
    }

    private static void AnnounceLevelUp(int oldLevel, int newLevel, GamedataWrapper gamedata)
    {
        Queue(Const.PLAYER_LEVELUP_WIDGET_PREFAB, new PlayerLevelUpNotifier.Config { OldLevel = oldLevel, NewLevel = newLevel });
        // The pattern requires at least one room, so an empty or null result queues nothing. This
        // notice is kept out of combat.
        if (FtueManager.HasCompletedCastle() && gamedata.CastleSections.GetUnlockedRooms(oldLevel, newLevel) is [_, ..] rooms)
            Queue(Const.CASLTE_ROOM_UNLOCKED_PREFAB, new RoomUnlockNotifier.Config { Rooms = rooms }, inBattle: false);
    }

    /// <summary>
    /// One rise is enough. If soft currency falls from 100 to 80 while guild currency rises from 5
    /// to 6, a single notice carries both pairs; spending alone brings none.
    /// </summary>
    private static bool HasGainedCurrency(UserStat old, UserStat stat) =>
        stat.SoftCurrency > old.SoftCurrency
        || stat.TotalPremiumCurrency > old.TotalPremiumCurrency
        || stat.PVPCurrency > old.PVPCurrency
        || stat.GuildCurrency > old.GuildCurrency;

    private static void AnnounceCurrency(UserStat old, UserStat stat) => Queue(Const.CURRENCY_NOTIF_PREFAB, new CurrencyNotifier.Config
    {
        OldSc = old.SoftCurrency,
        NewSc = stat.SoftCurrency,
        OldHc = old.TotalPremiumCurrency,
        NewHc = stat.TotalPremiumCurrency,
        OldPc = old.PVPCurrency,
        NewPc = stat.PVPCurrency,
        OldGc = old.GuildCurrency,
        NewGc = stat.GuildCurrency,
    });

    private static void Queue(string template, BaseNotifier.BaseConfig config, bool inBattle = true) =>
        ServiceLocator.Require<GlobalNotifierManager>().AddNotification(new()
        {
            Prefab = template,
            Config = config,
            ModesToShow = inBattle ? [GameModeType.HubMode, GameModeType.CombatMode] : [GameModeType.HubMode],
        });
}
