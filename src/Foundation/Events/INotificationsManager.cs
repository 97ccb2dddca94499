namespace Brask.Events;

/// <summary>The red dots that call the player's attention.</summary>
public interface INotificationsManager
{
    void StoreNewNotification(NotificationType type, string id, object? data);

    void RemoveAllNotifications(NotificationType type);

    /// <returns>1 or 0.</returns>
    int GetNotificationsCountForID(NotificationType type, string id);
}
