/*
 * Works out when energy, store, tower and coliseum events fall due and hands the matching messages
 * to LocalNotificationService as delays from now. ScheduleAllLocalNotifications clears what is
 * scheduled, then walks ListReminders, which yields UTC times for whichever managers are
 * available, and drops the past ones. The come-back message is added last, whatever the list gave.
 */
using Brask.Client;
using Brask.Client.Model;
using Brask.Pellam.Managers;
using Brask.Pellam.Services;

namespace Brask.Sarvik.Managers;

/// <summary>The reminders that the device shows while the game is in the background.</summary>
public sealed class VimoNotificationManager
{
    private const int NotificationId = 2;
    private const string Profile = "game_android_icons";
    private const int TowerWarningSeconds = 3600;
    private const int ComeBackSeconds = 48 * 3600;

    private static LocalNotificationService? Device => ServiceLocator.Get<LocalNotificationService>();

    /// <summary>Replaces the earlier reminders. A player without a push token has not allowed any.</summary>
    public void ScheduleAllLocalNotifications()
    {
        if (string.IsNullOrEmpty(ServiceLocator.Get<IUserProvider>()?.User?.PushToken) || ServiceLocator.Get<IGamedataProvider>()?.Gamedata == null)
            return;
        ClearLocalNotification();
        long now = (long)ServiceLocator.Require<ITimeProvider>().GetUTCTime();
        // The cut to whole seconds matches the subtraction below, so a delay is at least 1: with
        // now at 1000, a time of 1000.9 is dropped and 1001.2 gives 1.
        foreach (var (time, messageId) in ListReminders().Where(reminder => (long)reminder.UtcSeconds > now))
            ScheduleLocalNotification((long)time - now, messageId);
        ScheduleLocalNotification(ComeBackSeconds, "ID_PUSH_COME_BACK");
    }

    public void ClearLocalNotification() => Device?.CancelAll();

    public void ScheduleLocalNotification(long triggerInSeconds, string messageId) => Device?.Schedule(
        new(triggerInSeconds, GameConstants.GetString("PUSH_GAME_TITLE"), RecordContext.Current.Localize(messageId), NotificationId, Profile, BadgeNumber: -1));

    private static IEnumerable<(double UtcSeconds, string MessageId)> ListReminders()
    {
        if (ServiceLocator.Get<IUserStatProvider>()?.UserStat is { } stat)
        {
            yield return (stat._pveRecover, "ID_PUSH_PVE_ENERGY");
            yield return (stat._pvpRecover, "ID_PUSH_PVP_ENERGY");
        }
        if (ServiceLocator.Get<IStoreManager>()?.GetRotatingStore() is { } store)
            yield return (store.ExpiresAt, "ID_PUSH_NEW_STORE");
        // With less than an hour left this time is already past, and the caller's filter drops it:
        // an end at 10000 gives 6400.
        if (ServiceLocator.Get<PODManager>() is { } towers && towers.GetUserPOD() != null && towers.GetCurrentPOD() is { } tower)
            yield return (tower.EndTime - TowerWarningSeconds, "ID_PUSH_POD_CLOSING");
        if (ServiceLocator.Get<ColiseumManager>() is not { } coliseums)
            yield break;
        // An id in Progress for which GetColiseumById finds nothing gets no reminder.
        foreach (string id in coliseums.UserColiseum.Progress.Keys)
        {
            if (coliseums.GetColiseumById(id) is { } coliseum)
                yield return (coliseum.End, "ID_PUSH_COLISEUM_ENDED");
        }
    }
}
