/*
 * Answers questions about the offer wall by reading the game constants anew on each access, and
 * keeps no copy of them. The token getters go through FindToken, which takes a token's id from a
 * constant and looks that token up in the player's inventory, so they give null when the id is
 * empty or the inventory is not there. IsOnCooldown then compares such a token's expiry with the
 * current time.
 */
using Brask.Client;
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;

namespace UI;

/// <summary>The offer wall's settings in the game data.</summary>
public static class OfferRewardsUtils
{
    private const int DEFAULT_RETRIES = 5;

    public static int MaxServerAttempts => GetPositive("fyber_max_attempts");

    public static int WaitSeconds => GetPositive("fyber_wait_retries");

    /// <summary>
    /// Only the value 1 turns the offer wall's rewards off; a missing constant reads as 0 and
    /// leaves them on.
    /// </summary>
    public static bool IsOfferRewardsEnabled() => GameConstants.GetInt("fyber_disable", 0) != 1;

    public static bool IsOfferRewardsPrecachingEnabled() => GameConstants.GetInt("fyber_enable_precaching", 0) == 1;

    public static bool IsOfferWallEnabled() => GameConstants.GetInt("should_show_video_ad_on_store", 0) == 0;

    public static InventoryToken? GetOfferRewardsPrismShopResetToken() => FindToken("fyber_prism_refresh_timer");

    public static InventoryToken? GetOfferRewardsEmeraldProductToken() => FindToken("fyber_store_emeralds_token_id");

    public static InventoryToken? GetOfferRewardsPVPChestTimerToken() => FindToken("fyber_pvp_chest_timer");

    public static int GetOfferRewardsPVPChestTimerDecreaseTime() => GameConstants.GetInt("fyber_pvp_chest_timer_decrease_hours", 0);

    /// <summary>
    /// A null token makes the comparison false, so it counts as not on cooldown.
    /// </summary>
    public static bool IsOnCooldown(InventoryToken? token) => token?.ExpiresAt > ServiceLocator.Require<ITimeProvider>().GetUTCTime();

    public static void ShowOfferRewardsTransactionError() => ClientErrorManager.ShowErrorMessage("ID_ERROR_PROCESSING_FYBER_REQUEST");

    /// <summary>Where the offer wall's messages for developers go. They are dropped.</summary>
    public static void OfferRewardsDebug(string message)
    {
    }

    /// <param name="constant">Holds the token's id.</param>
    private static InventoryToken? FindToken(string constant) =>
        GameConstants.Table?.GetStringConstant(constant, "") is { Length: > 0 } id ? ServiceLocator.Require<InventoryManager>().Inventory?.GetToken(id) : null;

    /// <summary>
    /// Zero and negative values fall back to the default: -1 gives 5, while 8 stays 8.
    /// </summary>
    private static int GetPositive(string constant) => GameConstants.GetInt(constant, 0) is > 0 and var value ? value : DEFAULT_RETRIES;
}
