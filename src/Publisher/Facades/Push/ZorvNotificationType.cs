/*
 * Tells whether a notification was scheduled on the device, came as a remote push, or is of a type
 * that was not recognized.
 */
namespace ZorvSDK.Base;

public enum ZorvNotificationType
{
    /// <summary>
    /// Has the value 0, so an unset variable of this type reads as Local; ZorvNotification sets
    /// Unknown explicitly.
    /// </summary>
    Local,
    Remote,
    Unknown,
}
