/*
 * Shows a talent with its price in soft currency and buys it on a click. Init fills the window,
 * OnUnlock checks the coins and calls the server, and ShowUnlocked brings the local state up to
 * date after success. The config passed to Init is kept and changed, so its owner sees the new
 * state.
 */
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Events;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;
using TalentWidgetConfig = Brask.Sarvik.UI.TalentListWidget.TalentWidgetConfig;

namespace Brask.Sarvik.UI;

/// <summary>Sells a talent.</summary>
public sealed class TalentUnlockWindowController : SarvikWindowController
{
    [Stored] private TalentInfoWidget? _TalentInfo = null;
    [Stored] private Label? _HeaderText = null;
    [Stored] private ButtonBaseController _UnlockButton = null!;

    private TalentWidgetConfig? _TalentConfig;
    private Action? _OnUnlock;

    private CastleTalentData Talent => _TalentConfig!.TalentData!.GetGamedata()!;

    public void Init(TalentWidgetConfig? config, Action? onUnlock)
    {
        // Without a game data row nothing is set. _TalentConfig then stays null, which makes
        // OnUnlock do nothing.
        if (config?.TalentData?.GetGamedata() == null)
            return;
        (_TalentConfig, _OnUnlock) = (config, onUnlock);
        _HeaderText.SafeSetText(LocalizeText("ID_UNLOCK_TALENT_SCREEN_TITLE"));
        _TalentInfo.Live()?.Init(config, isUpgradeScreen: false);
        _UnlockButton.SetText(GameCurrency.FormatPrice(GameCurrency.Type.Soft, Talent.Cost));
    }

    [Handler]
    public void OnUnlock()
    {
        // A true result from OfferMissingCoins ends the attempt here, without a call to the
        // server.
        if (_TalentConfig != null && !UpsellWindowManager.OfferMissingCoins(Talent.Cost))
            CallServer<Castle>(done => ServiceLocator.Require<ICastleManager>().UnlockTalent(Talent.ID, done), _ => ShowUnlocked());
    }

    private void ShowUnlocked()
    {
        // Set before the broadcast, because the sorter groups talents by this state and would
        // otherwise still list the talent as one for sale.
        _TalentConfig!.TalentData!.AvailableState = TalentConfig.State.Available;
        GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_SORT_TALENT_LIST);
        NotificationsManager.Instance.RemoveNotification(
            Talent.IsAttackTalent ? NotificationType.CASTLE_TALENTS_ATK : NotificationType.CASTLE_TALENTS_DEF, Talent.ID);
        _OnUnlock?.Invoke();
        Close();
    }
}
