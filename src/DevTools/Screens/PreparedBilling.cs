/*
 * Replaces the shop's billing with one that works on the local server. Products come from the
 * game's store manager, a pretended device sheet asks for the payment, and a confirmed one becomes
 * a paid order through the session. Session has to be set before the first purchase, which
 * PreparedSession.SignIn does right after adding this component.
 */
using System.Globalization;
using Brask.Client.Model;
using Brask.Pellam.Managers;
using Brask.Pellam.Services;
using Brask.Sarvik.UI;

namespace Brask.Sarvik.DevTools;

/// <summary>Real-money billing for a <see cref="PreparedSession"/>, which has no publisher: the payment sheet and the paid orders are the usual ones.</summary>
internal sealed class PreparedBilling : InAppPurchaseManager
{
    public PreparedSession Session { get; set; } = null!;

    protected override IIap CreateBilling() => new Billing(this);

    /// <summary>
    /// Keeps the owner instead of the session, because the session may be set after the billing is
    /// created.
    /// </summary>
    private sealed class Billing(PreparedBilling owner) : IIap
    {
        public override void Initialize() => BillingInitialized = BillingAvailable = true;

        /// <summary>
        /// Answers inside the call. The products come in the store's order, and an id that the
        /// store doesn't know is simply absent.
        /// </summary>
        public override void GetProducts(List<string> bundleIds, GetProductsCallback? callback) => callback?.Invoke(
        [
            .. ServiceLocator.Require<IStoreManager>().GetProducts()
                .Select(owned => owned.Product!)
                .Where(product => bundleIds.Contains(product.ProductBundleId))
                .Select(product => new ProductInfo { id = product.ProductBundleId, price = FormatPrice(product) }),
        ]);

        /// <summary>
        /// The order must be at the server before the callback runs, since the game then claims it.
        /// A null error means success; a refusal is reported as cancelled by the user.
        /// </summary>
        public override async void PurchaseItem(Product product, PurchaseProductCallback? callback)
        {
            var ui = new PretendedDeviceUI();
            bool isPaid = await ui.ConfirmPayment(ui.Translate(product.Name), FormatPrice(product));
            if (isPaid)
                owner.Session.Pay(product.ProductBundleId);
            callback?.Invoke(isPaid ? null : new((int)ZorvSDK.Core.ErrorCode.ERR_USER_CANCELED, ""));
        }

        public override void Restore(RestoreProductCallback? callback) => callback?.Invoke(null, false);

        /// <summary>
        /// The same text in every language: 5 gives $5.00.
        /// </summary>
        private static string FormatPrice(Product product) => product.Price.ToString("$0.00", CultureInfo.InvariantCulture);
    }
}
