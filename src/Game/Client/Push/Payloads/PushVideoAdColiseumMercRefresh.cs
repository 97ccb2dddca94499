/*
 * Ends a hero's rest and sets his energy to the configured maximum, then announces the change
 * under his id.
 */
using Brask.Events;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;

namespace Brask.Client.SocketPush.Payloads;

/// <summary>A rewarded video has refilled a hero's coliseum energy.</summary>
public sealed class PushVideoAdColiseumMercRefresh() : SocketPushMessagePayload(SocketPushMessageType.PushVideoAdColiseumMercRefresh)
{
    public string MercId { get; set; } = "";

    public override void ProcessPush()
    {
        int energy = GameConstants.GetInt("max_coliseum_energy", 3);
        // DateTime.MinValue lies before any present time. The event goes out only if ChangeStatus
        // returns true.
        if (ServiceLocator.Require<ColiseumManager>().ChangeStatus(MercId, status => (status.RestUntil, status.Energy) = (DateTime.MinValue, energy)))
            GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_COLISEUM_CHARACTER_COOLDOWN_UPDATED, MercId);
    }
}
