/*
 * Counts only mails stored as true; the base class refreshes and hides the badge.
 */
namespace Brask.Events;

/// <summary>The number of unread mails.</summary>
public sealed class NotificationsMailController : NotificationsListenerController
{
    protected override int GetNotificationCount(object? config) => NotificationsMultipleTypesController.GetCountForMail();
}
