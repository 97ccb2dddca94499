/*
 * Hands a pushed rotating store to the store manager.
 */
using Brask.Client.Model;
using Brask.Pellam.Managers;
using Brask.Pellam.Services;

namespace Brask.Client.SocketPush.Payloads;

/// <summary>A rewarded video has refreshed the rotating store.</summary>
public sealed class PushVideoAdShopRefresh() : SocketPushMessagePayload(SocketPushMessageType.PushVideoAdShopRefresh)
{
    public RotatingStore? Store { get; set; }

    public override void ProcessPush()
    {
        // Without a store in the message nothing is called, and the present one stays as it is.
        if (Store != null)
            ServiceLocator.Require<IStoreManager>().UpdateRotatingStore(Store);
    }
}
