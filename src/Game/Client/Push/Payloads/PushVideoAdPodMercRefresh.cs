/*
 * Ends a hero's rest and sets his Hp to 100, then announces a party update.
 */
using Brask.Events;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;

namespace Brask.Client.SocketPush.Payloads;

/// <summary>A rewarded video has healed a hero in the tower.</summary>
public sealed class PushVideoAdPodMercRefresh() : SocketPushMessagePayload(SocketPushMessageType.PushVideoAdPodMercRefresh)
{
    public string MercId { get; set; } = "";

    public override void ProcessPush()
    {
        // The event depends on the result: if ChangeStatus returns false, listeners hear nothing.
        if (ServiceLocator.Require<PODManager>().ChangeStatus(MercId, static status => (status.RestUntil, status.Hp) = (DateTime.MinValue, 100)))
            GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_PARTY_UPDATED);
    }
}
