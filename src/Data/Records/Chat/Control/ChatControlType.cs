/*
 * Tells control payloads apart; ChatControlPayload.RegisterTypes maps each value to its class.
 */
namespace Brask.ChatClient;

public enum ChatControlType
{
    Unknown = 0,
    LeaveChannel = 1,
}
