using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;

namespace Brask.Client.SocketPush.Payloads;

/// <summary>The player's clan has changed.</summary>
public sealed class PushGuildUpdate() : SocketPushMessagePayload(SocketPushMessageType.PushGuildUpdate)
{
    /// <summary>Null when the player no longer has a clan.</summary>
    public Guild? Guild { get; set; }

    public override void ProcessPush() => ServiceLocator.Require<GuildManager>().UpdateGuild(Guild);
}
