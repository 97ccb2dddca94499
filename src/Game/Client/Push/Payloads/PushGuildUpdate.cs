using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;

namespace Brask.Client.SocketPush.Payloads;

/// <summary>The player's clan has changed.</summary>
public sealed class PushGuildUpdate() : SocketPushMessagePayload(SocketPushMessageType.PushGuildUpdate)
{
    /// <summary>Null when the player no longer has a clan.</summary>
    public Guild? Guild { get; set; }

    /// <summary>The member who has a new name, if that is the change.</summary>
    public string? RenamedId { get; set; }

    public override void ProcessPush()
    {
        var clans = ServiceLocator.Require<GuildManager>();
        clans.UpdateGuild(Guild);
        if (RenamedId != null)
            clans.RefreshMember(RenamedId);
    }
}
