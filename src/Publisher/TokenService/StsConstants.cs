namespace ZorvSDK.Sts;

// The fixed values of the protocol.

/// <summary>What the client tells about itself when it connects.</summary>
public static class StsDefaultSetting
{
    public const int ConnType = 400;
    public const int ProcessId = 28848;
    public const int ProductType = 1000;
    public const int AppIndex = 1;
    public const int Build = 1001;
}

/// <summary>The mark after a reply's transaction id: whether further replies follow.</summary>
public static class StsReplyType
{
    public const string Single = "R";
    public const string Mutiple = "r";
}

public static class StsNotificationUri
{
    public const string OnPresenceUserInfo = "Presence/UserInfo";
    public const string OnPresenceNoticeMessage = "Presence/Message";
    public const string OnChannelInfo = "Channel/ChannelInfo";
    public const string OnUserInfo = "Channel/UserInfo";
    public const string OnTalk = "Channel/Talk";
    public const string OnWhisper = "Channel/Whisper";
    public const string OnInvited = "Channel/Invited";
    public const string OnGeneralWhisper = "Channel/GeneralWhisper";
    public const string OnAnnounce = "Channel/Announce";
}

/// <summary>The start lines and headers of received messages, as regular expressions.</summary>
public static class StsPattern
{
    public const string ReplyUri = "STS/[.0-9]+ ([0-9]+) ([a-zA-Z]+)";
    public const string ReplyLength = "l:([0-9]+)";
    public const string ReplyTransactionId = "s:([0-9]+)(R|r)([0-9]?)";
    public const string RequestUri = "POST /([a-zA-Z]+)/([a-zA-Z]+) STS/[.0-9]+";
    public const string RequestLength = ReplyLength;
    public const string RequestRansactionId = ReplyTransactionId;
}
