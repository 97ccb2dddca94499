/*
 * Shows a fresh enchantment together with the premium price of rolling it again. Init stores the
 * config and SetUpView draws the enchantment and works out the price, which OnClickReroll then
 * checks against the player's funds. A successful reroll writes the new enchantment into the same
 * config and plays the animation, after which SetUpView runs again, so result and next price
 * appear together.
 */
using Brask.Client.Model;
using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Shows the enchantment that a scroll has brought, and sells another try.</summary>
public sealed class EnchantmentSummaryController : EnchantingWindowController
{
    public sealed class Config
    {
        public string MercenaryId = "";
        public string ScrollId = "";
        public MercenaryWeaponEnchantment? Enchantment;

        /// <summary>The hero has a new enchantment.</summary>
        public Action? OnEnchant;
    }

    [Stored] private EnchantmentWidget _Enchantment = null!;
    [Stored] private Label _RerollCost = null!;

    private Config? _config;
    /// <summary>
    /// Set by SetUpView along with the label, so the click checks the same price that the player
    /// sees.
    /// </summary>
    private int _cost;

    public void Init(Config config)
    {
        _config = config;
        SetUpView();
    }

    public void SetUpView()
    {
        if (_config?.Enchantment is not { } enchantment)
        {
            LogManager.LogError("Config or enchantment is null.");
            return;
        }

        if (Gamedata.EnchantmentScrolls.FindByPK(_config.ScrollId) is not { RerollCosts: { Count: > 0 } costs })
        {
            LogManager.LogError("Invalid scroll data: " + enchantment.Id);
            return;
        }

        _Enchantment.Init(enchantment);
        // The price depends on how often this enchantment was rerolled, and the last entry holds
        // for all further tries. With costs 10, 20 and 30, no rerolls give index 0 and 10, while
        // five rerolls are clamped to index 2 and give 30.
        _cost = costs[Math.Clamp(enchantment.Rerolls, 0, costs.Count - 1)];
        _RerollCost.Text = GameCurrency.FormatWithIcon(GameCurrency.Type.Premium, _cost);
    }

    [Handler]
    public void OnClickReroll()
    {
        if (_config == null)
            return;
        if (!GameCurrency.UserCanBuy(GameCurrency.Type.Premium, _cost))
        {
            Alert.ShowGenericErrorAlert("ID_ERROR_NOT_ENOUGH_FUNDS", UILayer.POPUP);
            return;
        }

        CallServer<UserMercenary>(done => ServiceLocator.Require<MercenaryManager>().RerollEnchantment(_config.MercenaryId, done), hero =>
        {
            _config.OnEnchant?.Invoke();
            // Must be replaced before the animation ends, because SetUpView reads the enchantment
            // and its reroll count from the config.
            _config.Enchantment = hero.WeaponEnchantment;
            PlayEnchanting(_config.ScrollId, SetUpView);
        });
    }
}
