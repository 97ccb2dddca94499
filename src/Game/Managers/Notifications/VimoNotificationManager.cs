namespace Brask.Sarvik.Managers;

/// <summary>The reminders that the device shows while the game is not in front.</summary>
public sealed class VimoNotificationManager
{
    public void ScheduleAllLocalNotifications()
    {
    }

    public void ClearLocalNotification()
    {
    }
}
