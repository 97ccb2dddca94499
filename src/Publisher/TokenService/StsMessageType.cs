/*
 * Labels messages inside the client: StsConnection stores a request's value under its transaction
 * id, and StsMessage.Load copies it to the reply. The numbers aren't written into the start line
 * or headers.
 */
namespace ZorvSDK.Sts;

/// <summary>What a request asks for. A reply has the type of its request.</summary>
public enum StsMessageType
{
    None = 0,
    Ping = 1,
    RequestAuthLoginTokenStart = 100,
    /// <summary>
    /// Sending this makes StsConnection hold back later messages until new keys are set and
    /// SendHeldBack runs.
    /// </summary>
    RequestAuthTokenKeyData = 101,
    RequestAuthLoginFinish = 102,

    RequestGetChannelInfo = 200,
    RequestGetChannelMembers = 201,
    RequestCreateChannel = 202,
    RequestCreateGroupChannel = 203,
    RequestDeleteGroupChannel = 204,
    RequestJoinChannel = 205,
    RequestJoinGroupChannel = 206,
    RequestLeaveChannel = 207,
    RequestSetPermission = 208,
    RequestUnsetPermission = 209,
    RequestTalk = 210,
    RequestWhisper = 211,
    RequestSetChannelInfo = 212,
    RequestInvite = 213,
    RequestGetFileUploadUrl = 214,
    RequestGetChannelMessages = 215,
    RequestGeneralWhisper = 216,
    RequestLogoutChannel = 217,
    RequestEnablePush = 218,
    RequestDisablePush = 219,
    RequestGetMemberChannels = 220,

    /// <summary>
    /// Each notification type needs an entry in StsMessage's table of addresses, or Load refuses
    /// the message.
    /// </summary>
    NotificationChannelInfo = 300,
    NotificationUserInfo = 301,
    NotificationTalk = 302,
    NotificationWhisper = 303,
    NotificationInvited = 304,
    NotificationPresenceUserInfo = 305,
    NotificationPresenceNoticeMessage = 306,
    NotificationGeneralWhisper = 307,
    NotificationAnnounceMessage = 308,
}
