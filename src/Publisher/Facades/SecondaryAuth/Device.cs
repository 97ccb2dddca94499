/*
 * Describes one registered device as a reply lists it. The properties are nullable texts, so the
 * status and the two times are kept as given and not parsed.
 */
using ZorvSDK.Core;

namespace ZorvSDK.Base.SecondaryAuth;

/// <summary>A device that the player registered.</summary>
public sealed class Device : ReplyItem<Device>
{
    [ReplyKey("device_id")] public string? DeviceId { get; set; }
    [ReplyKey("device_type")] public string? DeviceType { get; set; }
    [ReplyKey("description")] public string? Description { get; set; }
    [ReplyKey("device_status")] public string? DeviceStatus { get; set; }
    [ReplyKey("last_changed")] public string? LastChanged { get; set; }
    [ReplyKey("registered")] public string? Registered { get; set; }
}
