using Brask.Events;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;

namespace Brask.Client.SocketPush.Payloads;

/// <summary>A rewarded video has recharged an attack talent.</summary>
public sealed class PushVideoAdSiegeTalentRefresh() : SocketPushMessagePayload(SocketPushMessageType.PushVideoAdSiegeTalentRefresh)
{
    public string TalentId { get; set; } = "";

    public override void ProcessPush()
    {
        if (ServiceLocator.Require<SiegeManager>().Siege is not { } siege)
            return;
        siege.TalentStats.Remove(TalentId);
        GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_SIEGE_TALENTS_UPDATED);
        // This one redraws the talents' cards.
        GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_ATTACK_TALENTS_UPDATED);
    }
}
