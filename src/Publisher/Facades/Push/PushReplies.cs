/*
 * Gives the push calls their reply types, which ZorvPush names when it builds a request. Only the
 * token query has fields of its own; the other records add nothing to ReplyRecord.
 */
using ZorvSDK.Core;

namespace ZorvSDK.Base;

// The reply records of ZorvPush.

public sealed class ReplyGetDeviceTokenInfo : ReplyRecord
{
    [ReplyKey("device_token")] public string? DeviceToken { get; set; }
    [ReplyKey("push_provider_code")] public string? PushProviderCode { get; set; }
    /// <summary>
    /// Both the dictionary and its values can be null, so test each before use.
    /// </summary>
    [ReplyKey("options")] public Dictionary<string, string?>? Options { get; set; }
}

public sealed class ReplyRegisterDeviceToken : ReplyRecord;

public sealed class ReplyUnregisterDeviceToken : ReplyRecord;

public sealed class ReplyUpdateDeviceTokenOptions : ReplyRecord;

public sealed class ReplyRegisterLocalNotificationWithInterval : ReplyRecord;

public sealed class ReplyRegisterLocalNotificationWithCalendar : ReplyRecord;

public sealed class ReplyUnregisterLocalNotification : ReplyRecord;

/// <summary>
/// ZorvSDK.Base.SecondaryAuth has a record of the same name; code inside that namespace gets its
/// own record, not this one.
/// </summary>
public sealed class ReplyRegisterDevice : ReplyRecord;

public sealed class ReplyUnregisterDevice : ReplyRecord;
