using Brask.Client;
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Pellam;
using Brask.Pellam.Services;
using ZorvSDK.Core;

namespace Brask.Sarvik.Managers;

/// <summary>The two halves of a real-money purchase: paying at the publisher, then claiming the goods at the game server.</summary>
internal static class RealMoneyPurchase
{
    /// <summary>What is still unclaimed after these attempts is granted at the next sign-in or purchase.</summary>
    private const int ClaimAttempts = 3;

    /// <summary>The text id of the error after a payment whose goods come later.</summary>
    public const string PaidButNotClaimed = "ID_STORE_PAID_BUT_NOT_CLAIMED";

    public static void PayAndClaim(Product product, Action<ResponseError?, List<ProductDropWrapper>?> callback)
    {
        if (string.IsNullOrEmpty(product.ProductBundleId) || !InAppPurchaseManager.IsBillingAvailable)
        {
            LogManager.LogError("Invalid Product ID");
            callback(new ResponseError("IAP with Invalid Product ID"), null);
            return;
        }

        InAppPurchaseManager.Instance!.PurchaseItem(product, error =>
        {
            if (error == null)
                Claim(ClaimAttempts, (claimError, wrappers) => callback(claimError == null ? null : new ResponseError(PaidButNotClaimed), wrappers));
            else if (error.Code == (int)ErrorCode.ERR_USER_CANCELED)
                callback(ToResponseError(error, silent: true), null);
            else
                ClaimUnconfirmed(error, callback);
        });
    }

    /// <summary>Only the answer of a payment may have been lost. Then the game server has the order.</summary>
    private static void ClaimUnconfirmed(IapError error, Action<ResponseError?, List<ProductDropWrapper>?> callback) => Claim(ClaimAttempts, (_, wrappers) =>
    {
        if (wrappers is [_, ..])
            callback(null, wrappers);
        else
            callback(ToResponseError(error), null);
    });

    private static ResponseError ToResponseError(IapError error, bool silent = false) => new($"{error.Code} : {error.Message}") { silent = silent };

    private static void Claim(int attemptsLeft, Action<ResponseError?, List<ProductDropWrapper>?> callback) =>
        ServiceLocator.Require<ProductService>().ClaimIAP(isRetry: attemptsLeft < ClaimAttempts, callback: (error, wrappers) =>
        {
            if (error != null)
                LogManager.LogError("Check Purchases failed: " + error);

            // A fatal or aborted request means a restart, whose sign-in claims anyway.
            if (error is { fatal: false, silent: false } && attemptsLeft > 1)
                Claim(attemptsLeft - 1, callback);
            else
                callback(error, wrappers);
        });
}
