/*
 * Adds a time display to the generic checkout: a running countdown for a shield, a fixed duration
 * for a boost. Init lets the base class fill the window first and then picks one of the two. After
 * a shield or boost is bought, the castle is fetched again before the window closes.
 */
using Brask.Client;
using Brask.Client.Model;
using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Pellam.UI.Store;
using Brask.Sarvik.Managers;
using Engine;
using static Brask.Pellam.UI.Store.StoreController;

namespace Brask.Sarvik.UI;

/// <summary>Sells castle shields and boosts, and shows how long they last.</summary>
public sealed class StoreConsumableCheckoutController : StoreGenericCheckoutController
{
    /// <summary>The rest of the castle's running shield.</summary>
    [Stored] private TimerWidgetController TimerWidget = null!;
    [Stored] private Label _TimeHeader = null!;

    /// <summary>How long the boost works.</summary>
    [Stored] private Label _TimeText = null!;

    private static ICastleManager Castles => ServiceLocator.Require<ICastleManager>();

    public override void Init(StoreProduct product, StoreController store)
    {
        base.Init(product, store);
        bool isShield = product.ConsumableType == Consumables.Types.CASTLE_SHIELD;
        TimerWidget.Object.Active = isShield;
        _TimeText.Object.Active = !isShield;
        _TimeHeader.Text = isShield ? LocalizeText("ID_REMAINING_TIME_TEXT", LocalizeText("ID_STORE_SHIELD")) : LocalizeText("ID_REMAINING_BOOST_TIME_TEXT");
        // Without a castle the end time is 0. A boost's Duration is in minutes, so 90 becomes an
        // hour and a half; a boost that the game data lacks leaves the text as it is.
        if (isShield)
            TimerWidget.Init(Castles.Castle?.ShieldEnd ?? 0, ShowNoShield, StoreHelper.TIMER_FORMAT);
        else if (Gamedata.ConsumableModifiers.FindByPK(product.Consumable?.GetID()) is { } boost)
            _TimeText.Text = Const.INLINE_ICON_TIME + " " + TimeSpan.FromMinutes(boost.Duration).GetFormattedTime(2);
    }

    protected override void OnOutcome(StorePurchaseResult result)
    {
        // The window closes whether the castle arrives or the call fails. With NoFunds it stays
        // open, so the player can come back to it.
        if (result == StorePurchaseResult.Success)
            CallServer<Castle>(Castles.GetCastle, _ => Close(), _ => Close());
        else if (result != StorePurchaseResult.NoFunds)
            Close();
    }

    private void ShowNoShield() => TimerWidget.TimeLabel.SafeSetText(LocalizeText("ID_SHIELD_TIMER_WIDGET_DEFAULT_VALUE"));
}
