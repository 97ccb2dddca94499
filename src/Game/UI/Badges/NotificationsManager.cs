using Brask.Pellam;
using Brask.Pellam.Services;
using Engine;
using Newtonsoft.Json;

namespace Brask.Events;

/// <summary>
/// Stores notifications, such as unread mails, by type and id. Badges show their counts. They are cleared when another
/// player signs in.
/// </summary>
public sealed class NotificationsManager
{
    public const string NOTIFICATION_PREFIX = "NOTIFICATION_TYPE_";

    private static NotificationsManager? _instance;

    private readonly string playerId = CurrentPlayerId;
    private readonly Dictionary<NotificationType, Dictionary<string, object?>> _notifications = [];

    private NotificationsManager()
    {
        foreach (var type in Enum.GetValues<NotificationType>())
            if (type != NotificationType.NONE)
                _notifications[type] = ReadStored(NotificationKey(type));
    }

    /// <summary>While nobody is signed in, as during a restart, it stays the last player's.</summary>
    public static NotificationsManager Instance =>
        _instance = _instance is { } manager && (CurrentPlayerId == "" || manager.playerId == CurrentPlayerId) ? manager : new();

    private static string CurrentPlayerId => ServiceLocator.Get<IUserProvider>()?.User?.Id ?? "";

    internal static void ResetInstance() => _instance = null;

    /// <summary>Adds or updates a notification and notifies the badges.</summary>
    public void StoreNewNotification(NotificationType type, string id, object? data)
    {
        if (GetNotificationsForType(type) is not { } entries)
            return;
        if (entries.TryGetValue(id, out object? stored) && stored == null && data == null)
            return;
        entries[id] = data;
        Announce();
    }

    public void RemoveNotification(NotificationType type, string id)
    {
        if (GetNotificationsForType(type)?.Remove(id) == true)
            Announce();
    }

    public void RemoveAllNotifications(NotificationType type)
    {
        if (GetNotificationsForType(type) is not { } entries)
            return;
        entries.Clear();
        Announce();
    }

    /// <summary>Marks a notification as seen, also for the following runs.</summary>
    public void MarkAsSeen(NotificationType type, string id)
    {
        StoreNewNotification(type, id, false);
        // All others are found anew in each run.
        var seen = GetNotificationsForType(type)?.Where(entry => entry.Value is false).ToDictionary();
        Prefs.SetText(NotificationKey(type), JsonConvert.SerializeObject(seen));
        Prefs.Save();
    }

    public int GetNotificationsCountForType(NotificationType type) => GetNotificationsForType(type)?.Count ?? 0;

    /// <returns>1 or 0.</returns>
    public int GetNotificationsCountForID(NotificationType type, string id) =>
        GetNotificationsForType(type)?.ContainsKey(id) == true ? 1 : 0;

    public object? GetNotificationForID(NotificationType type, string id) =>
        GetNotificationsForType(type)?.GetValueOrDefault(id);

    /// <returns>By id; null for <see cref="NotificationType.NONE"/>.</returns>
    public Dictionary<string, object?>? GetNotificationsForType(NotificationType type) => _notifications.GetValueOrDefault(type);

    /// <summary>The preferences key for the player's notifications of that type.</summary>
    public string NotificationKey(NotificationType type) => $"{NOTIFICATION_PREFIX}_{playerId}_{type}";

    private static Dictionary<string, object?> ReadStored(string key)
    {
        try
        {
            return JsonConvert.DeserializeObject<Dictionary<string, object?>>(Prefs.GetText(key)) ?? [];
        }
        catch (JsonException failure)
        {
            LogManager.LogError($"{key} can't be read and counts as empty: {failure.Message}");
            return [];
        }
    }

    private static void Announce() => GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.NOTIFICATIONS_UPDATED);
}
