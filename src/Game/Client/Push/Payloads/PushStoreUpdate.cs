/*
 * Hands the pushed product ids to the store manager if the update type is the one it knows, and
 * otherwise only logs an error.
 */
using Brask.Pellam;
using Brask.Pellam.Managers;
using Brask.Pellam.Services;

namespace Brask.Client.SocketPush.Payloads;

/// <summary>Offers have been triggered for the player.</summary>
public sealed class PushStoreUpdate() : SocketPushMessagePayload(SocketPushMessageType.PushStoreUpdate)
{
    public const string TRIGGERED_OFFER_UPDATE = "TRIGGERED_OFFER_UPDATE";

    public List<string> ProductIds { get; set; } = [];
    public string? UpdateType { get; set; }

    public override void ProcessPush()
    {
        // A message without a type leaves null here, so it is logged too.
        if (UpdateType == TRIGGERED_OFFER_UPDATE)
            ServiceLocator.Require<IStoreManager>().OnOffersTriggered(ProductIds);
        else
            LogManager.LogError("PushStoreUpdate Type not supported " + UpdateType);
    }
}
