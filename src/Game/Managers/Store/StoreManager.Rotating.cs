/*
 * Reads, renews and sells the offers of the rotating store, which lives inside UserStore. A paid
 * refresh, an expansion and a purchase can each bring a new RotatingStore, which
 * UpdateRotatingStore puts in place and announces. Purchases share their ending with ordinary
 * products through InternalOnProductPurchased.
 */
using Brask.Client;
using Brask.Client.Model;
using Brask.Events;
using Brask.Sarvik.Managers;

namespace Brask.Pellam.Managers;

// The rotating store: single offers that change on a timer or for a price.
public sealed partial class StoreManager
{
    /// <summary>True while a paid refresh is running.</summary>
    public static bool UpdatingRotatingStore { get; private set; }

    public RotatingStore? GetRotatingStore() => UserStore?.RotatingStore;

    public List<RotatingStoreItem> GetRotatingStoreProducts() => GetRotatingStore()?.Products ?? [];

    public void UpdateRotatingStore(RotatingStore? store)
    {
        // A rotating store that arrives before the first UserStore has no place to go and is
        // dropped without an event.
        if (store == null || UserStore == null)
            return;
        UserStore.RotatingStore = store;
        Broadcast(GameEventsConstants.ROTATING_STORE_UPDATED);
    }

    public void PayToRefreshRotatingStore(Action<ResponseError?, RotatingStore?>? callback)
    {
        // Only one paid refresh may run at a time, so a second tap is turned away before it can
        // pay again.
        if (UpdatingRotatingStore)
        {
            callback?.Invoke(ResponseError.Aborted(), null);
            return;
        }

        UpdatingRotatingStore = true;
        Service.PayToRefreshRotatingStore((error, store) =>
        {
            // Cleared on success and on error, and before the callback, which may therefore start
            // the next refresh.
            UpdatingRotatingStore = false;
            ManagerRequests.Completion(null, UpdateRotatingStore, callback)(error, store);
        });
    }

    public void ExpandRotatingStore(Action<ResponseError?>? callback = null) => Service.ExpandRotatingStore(
            ManagerRequests.Completion<RotatingStore>("CANT_EXPAND_ROTATING_STORE", UpdateRotatingStore, (error, _) => callback?.Invoke(error)));

    private void BuyRotatingStoreItem(RotatingStoreItem item, Action<ResponseError?, ProductDropWrapper?>? callback) =>
        Service.BuyRotatingStoreItem(item, (error, reply) =>
        {
            // The drop decides, not the error: a reply without one is a failure, and gets a
            // processing error if the server named none.
            if (reply?.Drop is not { } drop)
            {
                Broadcast(GameEventsConstants.PRODUCT_PURCHASE_FAILED);
                InternalOnProductPurchased(false, error ?? ClientUtils.ProcessingError(), null, callback);
                return;
            }

            InternalOnProductPurchased(false, null, [new() { Drops = [drop] }], callback);
            UpdateRotatingStore(reply.RotatingStore);
            Broadcast(GameEventsConstants.PRODUCT_PURCHASE_SUCCESSFUL);
        });
}
