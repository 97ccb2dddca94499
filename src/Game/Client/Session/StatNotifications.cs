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
        if (stat.Level != old.Level || stat.XP != old.XP)
            AnnounceExperience(old, stat);
        if (stat.Level > old.Level)
            AnnounceLevelUp(old.Level, stat.Level, gamedata);
        if (HasGainedCurrency(old, stat))
            AnnounceCurrency(old, stat);
    }

    private static void AnnounceExperience(UserStat old, UserStat stat)
    {
        ServiceLocator.Get<IAnalyticsManager>()?.ReportEvent(new PlayerLevel_AnalyticEvent { previousLevel = old.Level, newLevel = stat.Level });
        GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_PLAYER_LEVEL_ + stat.Level);
        Queue(Const.PLAYER_XP_WIDGET_PREFAB, new PlayerXPNotifier.Config { OldLevel = old.Level, OldXp = old.XP, NewLevel = stat.Level, NewXp = stat.XP });
    }

    private static void AnnounceLevelUp(int oldLevel, int newLevel, GamedataWrapper gamedata)
    {
        Queue(Const.PLAYER_LEVELUP_WIDGET_PREFAB, new PlayerLevelUpNotifier.Config { OldLevel = oldLevel, NewLevel = newLevel });
        if (FtueManager.HasCompletedCastle() && gamedata.CastleSections.GetUnlockedRooms(oldLevel, newLevel) is [_, ..] rooms)
            Queue(Const.CASLTE_ROOM_UNLOCKED_PREFAB, new RoomUnlockNotifier.Config { Rooms = rooms }, inBattle: false);
    }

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
