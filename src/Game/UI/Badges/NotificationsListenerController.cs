using System.Globalization;
using Engine;

namespace Brask.Events;

/// <summary>
/// A badge that is visible while there are notifications of its type. While disabled, it is hidden and counts none.
/// </summary>
public class NotificationsListenerController : Component
{
    public Label? NotificationCount;

    /// <summary>The objects shown while there are notifications.</summary>
    public SceneObject[]? NotificationObjects;
    public NotificationType NotificationType;

    public void ForceNotificationUpdate() => UpdateNotification(null);

    public void UpdateNotification(object? config)
    {
        if (NotificationObjects == null)
            return;
        int count = Enabled ? GetNotificationCount(config) : 0;
        foreach (var one in NotificationObjects)
            if (one.Live() != null)
                one.Active = count > 0;
        if (NotificationCount.Live() is { } label)
            label.Text = count.ToString(CultureInfo.InvariantCulture);
    }

    protected virtual int GetNotificationCount(object? config) =>
        NotificationsManager.Instance.GetNotificationsCountForType(NotificationType);

    protected override void OnStart()
    {
        this.Listen(GameEventsConstants.NOTIFICATIONS_UPDATED, UpdateNotification);
        // Something may have come or gone since it was made.
        ForceNotificationUpdate();
    }

    protected override void OnEnable() => ForceNotificationUpdate();

    protected override void OnDisable() => ForceNotificationUpdate();
}
