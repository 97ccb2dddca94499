namespace Brask.Client.SocketPush;

/// <summary>The "type" of a pushed message's payload. It travels as a number.</summary>
public enum SocketPushMessageType
{
    GuildMessage = 1,
    PushGuildUpdate = 2,
    PushStoreUpdate = 3,
    PushContestEventUpdate = 4,

    /// <summary>Reserved: the client has no payload class for it.</summary>
    PushColiseumUpdate = 5,

    PushKickFromGuild = 6,
    PushNewsUpdate = 7,
    PushVideoAdPlayerEnergy = 100,
    PushVideoAdMinorSoulstone = 101,
    PushVideoAdShopRefresh = 102,
    PushVideoAdPodMercRefresh = 103,
    PushVideoAdColiseumMercRefresh = 104,
    PushVideoAdSiegeTalentRefresh = 105,
}
