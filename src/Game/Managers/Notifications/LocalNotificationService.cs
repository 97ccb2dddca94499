using Brask.Pellam;

namespace Brask.Sarvik.Managers;

/// <summary>Stands in for the device's notification service. It lists and logs what is scheduled, and shows nothing.</summary>
public sealed class LocalNotificationService
{
    private readonly List<LocalNotification> scheduled = [];

    public IReadOnlyList<LocalNotification> Scheduled => scheduled;

    public void Schedule(LocalNotification notification)
    {
        scheduled.Add(notification);
        LogManager.Log($"Notification in {notification.DelaySeconds} s: {notification.Text}");
    }

    public void CancelAll() => scheduled.Clear();
}
