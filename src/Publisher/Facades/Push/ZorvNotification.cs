namespace ZorvSDK.Base;

public class ZorvNotification
{
    /// <summary>The id of a remote push message.</summary>
    public string PushId { get; set; } = "";

    /// <summary>The id under which a local notification was scheduled.</summary>
    public int NotificationId { get; set; }

    public ZorvNotificationType Type { get; set; } = ZorvNotificationType.Unknown;

    public string ExtraData { get; set; } = "";
}
