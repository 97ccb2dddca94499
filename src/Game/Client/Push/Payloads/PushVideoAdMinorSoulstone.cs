/*
 * Passes the pushed drops to the inventory with the label "video_rewards", then announces that a
 * video product was received.
 */
using Brask.Client.Model;
using Brask.Events;
using Brask.Sarvik.Managers;

namespace Brask.Client.SocketPush.Payloads;

/// <summary>A rewarded video has granted a summon.</summary>
public sealed class PushVideoAdMinorSoulstone() : SocketPushMessagePayload(SocketPushMessageType.PushVideoAdMinorSoulstone)
{
    public List<ProductDrop> Drops { get; set; } = [];

    public override void ProcessPush()
    {
        InventoryManager.UpdateClientWithDrops(Drops, "video_rewards");
        // Follows the inventory call, so that listeners don't run before it.
        GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_WATCH_VIDEO_PRODUCT_RECEIVED);
    }
}
