using Brask.Pellam.Services;
using Brask.Sarvik.Managers;

namespace Brask.Client.SocketPush.Payloads;

/// <summary>The player has been removed from the clan.</summary>
public sealed class PushKickFromGuild() : SocketPushMessagePayload(SocketPushMessageType.PushKickFromGuild)
{
    public override void ProcessPush() => ServiceLocator.Require<GuildManager>().OnFeedLocalUserKicked();
}
