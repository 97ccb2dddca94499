/*
 * Gives each call of ZorvSecondaryAuth its reply type. Registering yields a device id, listing
 * yields devices, starting yields a session id and finishing yields a token; the other three
 * records add nothing to ReplyRecord.
 */
using ZorvSDK.Core;

namespace ZorvSDK.Base.SecondaryAuth;

// The reply records of ZorvSecondaryAuth.

public sealed class ReplyRegisterDevice : ReplyRecord
{
    [ReplyKey("device_id")] public string? DeviceId { get; set; }
}

public sealed class ReplyAuthenticateDevice : ReplyRecord;

public sealed class ReplyUnregisterDevice : ReplyRecord;

public sealed class ReplyGetDevices : ReplyRecord
{
    /// <summary>
    /// Is null on a new object, so test it before looping.
    /// </summary>
    [ReplyKey("devices")] public List<Device>? Devices { get; set; }
}

public sealed class ReplyStartSecondaryAuthAuthentication : ReplyRecord
{
    [ReplyKey("session_id")] public string? SessionId { get; set; }
}

public sealed class ReplyFinishSecondaryAuthAuthentication : ReplyRecord
{
    [ReplyKey("token")] public string? Token { get; set; }
    [ReplyKey("auth_type")] public string? AuthType { get; set; }
    [ReplyKey("status")] public string? Status { get; set; }
}

public sealed class ReplyUpdateDeviceAlias : ReplyRecord;
