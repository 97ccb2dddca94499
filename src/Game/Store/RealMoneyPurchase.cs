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
                Claim(ClaimAttempts, callback);
            else
                callback(new ResponseError($"{error.Code} : {error.Message}") { silent = error.Code == (int)ErrorCode.ERR_USER_CANCELED }, null);
        });
    }

    private static void Claim(int attemptsLeft, Action<ResponseError?, List<ProductDropWrapper>?> callback) =>
        ServiceLocator.Require<ProductService>().ClaimIAP((error, wrappers) =>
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
