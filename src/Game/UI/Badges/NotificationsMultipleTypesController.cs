namespace Brask.Events;

/// <summary>A badge for several types at once.</summary>
public sealed class NotificationsMultipleTypesController : NotificationsListenerController
{
    /// <summary>Empty: its own type.</summary>
    public NotificationType[] NotificationTypeList = [];

    public static int GetCountForMail() => GetActiveNotificationsCountForBoolValue(NotificationType.MAIL);

    public static int GetCountForNews() => GetActiveNotificationsCountForBoolValue(NotificationType.NEWS);

    /// <summary>Mails and news stay stored after being read, so only entries that are true count.</summary>
    public static int GetActiveNotificationsCountForBoolValue(NotificationType type) =>
        NotificationsManager.Instance.GetNotificationsForType(type)?.Values.Count(static value => value is true) ?? 0;

    protected override int GetNotificationCount(object? config) =>
        NotificationTypeList.Length == 0 ? base.GetNotificationCount(config) : NotificationTypeList.Sum(Count);

    private static int Count(NotificationType type) => type switch
    {
        NotificationType.MAIL => GetCountForMail(),
        NotificationType.NEWS => GetCountForNews(),
        _ => NotificationsManager.Instance.GetNotificationsCountForType(type),
    };
}
