/*
 * Counts only news stored as true, so an entry that MarkAsSeen sets to false stays stored but
 * leaves the count.
 */
namespace Brask.Events;

/// <summary>The number of unread news.</summary>
public sealed class NotificationsNewsController : NotificationsListenerController
{
    public static int GetActiveNotificationCount() =>
        NotificationsMultipleTypesController.GetActiveNotificationsCountForBoolValue(NotificationType.NEWS);

    protected override int GetNotificationCount(object? config) => GetActiveNotificationCount();
}
