using Newtonsoft.Json.Linq;
using ZorvSDK.Core;

namespace ZorvSDK.Base.Internal;

/// <summary>A notification as the Android device describes it.</summary>
public sealed class AndroidNotification : ZorvNotification
{
    public AndroidNotification(JToken data)
    {
        PushId = data["push_id"]?.AsText() ?? PushId;
        NotificationId = data["notification_id"]?.FindInt() ?? NotificationId;
        ExtraData = data["extra_data"]?.AsText() ?? ExtraData;
        Type = data["type"]?.AsText().ToUpperInvariant() switch
        {
            "GCM" => ZorvNotificationType.Remote,
            "LOCAL" => ZorvNotificationType.Local,
            _ => ZorvNotificationType.Unknown,
        };
    }

    /// <returns>At most one notification; none if the data names none.</returns>
    public static List<AndroidNotification> ConvertsFrom(JToken data) =>
        data is JObject json && (json.ContainsKey("push_id") || json.ContainsKey("notification_id")) ? [new(json)] : [];
}
