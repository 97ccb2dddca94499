/*
 * Deals with the beds that limit how many heroes the player can keep. SetCapacity shows them in
 * the top bar, OnClickBuySlots offers more and refreshes the display after a purchase, and
 * CheckAndShowSlotsFullPopup tells whether a call for heroes would exceed them. Each reads count
 * and limit afresh from the user's stats.
 */
using Brask.Client.Model;
using Brask.Pellam.Services;
using Engine;
using static Brask.Sarvik.UI.OverlayWidgetConfig;

namespace Brask.Sarvik.UI;

// Whoever comes needs a bed.
public sealed partial class GachaListController
{
    private static StatInfo? Beds => ServiceLocator.Get<IUserStatProvider>()?.UserStat?.MercInfo;

    public void SetCapacity()
    {
        if (_isRevealing || _topBar.Live()?.GetWidgetInstance<TopBarCapacityWidget>(WidgetType.MercenaryCapacity) is not { } widget)
            return;
        widget.SafeSetActive(Beds != null);
        RosterSlots.ShowCapacity(_topBar, Beds, OnClickBuySlots);
    }

    [Handler] public void OnClickBuySlots() => RosterSlots.Offer(column => CallServer(RosterSlots.Buy(column), _ => SetCapacity()));

    /// <param name="multiCount">0 for a single hero.</param>
    /// <returns>Whether there are too few beds; the player has been told.</returns>
    public bool CheckAndShowSlotsFullPopup(int multiCount)
    {
        // A single hero passes 0, so the first comparison makes sure of one free bed. With 48 of
        // 50 beds taken, 2 heroes fit and 3 don't; with 50 taken, even 0 is refused. Without stats
        // the player may go on.
        if (Beds is not { } beds || (beds.Count < beds.Limit && beds.Count + multiCount <= beds.Limit))
            return false;
        int max = Gamedata.MercInventory.GetMaxCapacity();
        // While the limit can still grow, more beds are offered in place of the alert.
        if (beds.Limit < max)
        {
            OnClickBuySlots();
            return true;
        }

        Alert.Show(new()
        {
            UILayer = UILayer.POPUP,
            ShowClose = false,
            Title = LocalizeText("ID_NO_MERCENARY_SLOTS"),
            Message = LocalizeText(beds.Count < max ? "ID_NO_MERCENARY_SLOTS_DESC" : "ID_MERCENARY_SLOTS_FULL_DESC"),
            ButtonConfigs =
            [
                Alert.GetGenericButton("ID_GLOBAL_GOTOBARRACKS", 0, () =>
                    SarvikFeatureNavigation.GoToFeature(SarvikFeatureNavigation.Feature.MercenaryCollection, closeAllWindows: true)),
            ],
        });
        return true;
    }

    private void ResetCapacity() => RosterSlots.HideOffer(_topBar);
}
