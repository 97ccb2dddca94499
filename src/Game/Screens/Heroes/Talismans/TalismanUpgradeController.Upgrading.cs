/*
 * Runs upgrade tries one after the other and plays each result. StartUpgrade checks the coins and
 * starts DoMultipleUpgrade, which waits for one DoUpgrade per try; that waits for the server, then
 * for PlayResultAnimation. The server's callback sets _upgradeSuccessful and _cancelUpgrade, and
 * the loop reads them to decide whether to go on. During the run the back key is ignored and the
 * bar's menu and back buttons are disabled.
 */
using System.Globalization;
using Brask.Client.Model;
using Brask.Events;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

// A run of tries, which ends with the first success. The player can't leave meanwhile.
public sealed partial class TalismanUpgradeController
{
    private const string ROLL_SOUND = "hub_talisman_success";

    [Stored] private TalismanUpgradeResultWidget _SuccessWidget = null!;
    [Stored] private TalismanUpgradeResultWidget _FailureWidget = null!;
    [Stored] private GenericWaitAnimationController _WaitWidget = null!;
    [Stored] private Transform _SlotPieceContainer = null!;

    /// <summary>
    /// True from the first try until the last animation is over. It keeps a second run from
    /// starting and tells OnDestroy whether the bar must be restored.
    /// </summary>
    private bool _isUpgrading;
    private bool _upgradeSuccessful;
    /// <summary>
    /// Set by a server error, which ends the run. A try that merely fails leaves this and
    /// _upgradeSuccessful false, so the next one follows.
    /// </summary>
    private bool _cancelUpgrade;

    public override void OnBackButton()
    {
        if (!_isUpgrading)
            base.OnBackButton();
    }

    protected override void OnDestroy()
    {
        // A window destroyed in mid-run may not reach the end of the coroutine, and other screens
        // would be left with disabled buttons.
        if (_isUpgrading)
            LetPlayerLeave(true);
        base.OnDestroy();
    }

    private void StartUpgrade(int attempts)
    {
        // The coins for all tries must be there at the start: 10 tries at 200 need 2000, even if
        // the first one succeeds. This check comes last, so that no offer appears while a run is
        // going on.
        if (Talisman is { } talisman && !_isUpgrading && !UpsellWindowManager.OfferMissingCoins(attempts * _upgradeCost))
            Run(DoMultipleUpgrade(talisman, attempts));
    }

    private IEnumerator<Wait> DoMultipleUpgrade(Talisman talisman, int attempts)
    {
        _isUpgrading = true;
        _upgradeSuccessful = false;
        _cancelUpgrade = false;
        _UpgradeButton.Object.Active = _MultipleUpgradeButton.Object.Active = false;
        LetPlayerLeave(false);
        for (int i = 0; i < attempts && !_upgradeSuccessful && !_cancelUpgrade; i++)
            yield return Wait.For(DoUpgrade(talisman));
        _isUpgrading = false;
        LetPlayerLeave(true);
        ShowButtons();
        // After a failure or an error only the buttons come back; listeners hear nothing.
        if (!_upgradeSuccessful)
            yield break;
        OnTalismanUpgraded?.Invoke(talisman);
        if (talisman.Level < MaxLevel)
            Configure(new Config { Talisman = talisman });
        else
            Close();
    }

    private IEnumerator<Wait> DoUpgrade(Talisman talisman)
    {
        // Kept before the request. Later code reads the new level from the same object, so it
        // relies on LevelUpTalisman having updated that object.
        int previousLevel = talisman.Level;
        bool isOver = false;
        using (WindowsManager.HoldLoading(LoadingViewType.SERVER))
        {
            ServiceLocator.Require<TalismanManager>().LevelUpTalisman(talisman.Id, (error, upgraded) =>
            {
                // There are three outcomes: an error cancels, a returned talisman is a success,
                // and neither of them is a failed try.
                _cancelUpgrade = error != null;
                _upgradeSuccessful = error == null && upgraded != null;
                isOver = true;
            });
            yield return Wait.Until(() => isOver);
        }

        if (_cancelUpgrade)
            Alert.ShowGenericErrorAlert("ID_ERROR_UPGRADING_TALISMAN", UILayer.POPUP);
        else
            yield return Wait.For(PlayResultAnimation(previousLevel, talisman));
    }

    private IEnumerator<Wait> PlayResultAnimation(int previousLevel, Talisman talisman)
    {
        if (talisman.GetGameData() is { } kind)
            UITalismanCardView.LoadSlotPiece(_SlotPieceContainer, kind.SlotNumber, RarityHelper.GetItemRarity(talisman.Rarity), kind.SetId);
        // Without the top bar, the back key would ask whether to quit.
        using var block = WindowsManager.HoldLoading(LoadingViewType.INVISIBLE);
        SetTopBarVisible(false);
        _WaitWidget.Object.Active = true;
        UISounds.Play(ROLL_SOUND);
        bool isOver = false;
        _WaitWidget.PlayAnimationSequence(() => isOver = true);
        yield return Wait.Until(() => isOver);
        _WaitWidget.Object.Active = false;
        SetTopBarVisible(true);

        var result = _upgradeSuccessful ? _SuccessWidget : _FailureWidget;
        result.Init(new()
        {
            DidSucceed = _upgradeSuccessful,
            PreviousText = previousLevel.ToString(CultureInfo.InvariantCulture),
            CurrentText = talisman.Level.ToString(CultureInfo.InvariantCulture),
        });
        result.Object.Active = true;
        // The flag is still true from the first wait. Without the reset the second wait would end
        // at once and hide the result.
        isOver = false;
        result.PlayAnimation(TalismanUpgradeResultWidget.ANIM_UPGRADE_RESULT_APPEAR, () => isOver = true);
        yield return Wait.Until(() => isOver);
        result.Object.Active = false;
        // Sent after each try that got an answer without an error, whether it succeeded or not.
        GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_TALISMAN_UPGRADE_ANIM_COMPLETE);
    }

    /// <summary>The bar's buttons are shared by all screens.</summary>
    private void LetPlayerLeave(bool canLeave)
    {
        if (_topBar.Live() is not { } bar)
            return;
        // The run may have been cut off while the wait animation had the bar hidden, so it is
        // shown again before its buttons are enabled.
        if (canLeave)
            SetTopBarVisible(true);
        bar.GetWidgetInstance<TopBarMainMenuButton>(OverlayWidgetConfig.WidgetType.MenuButton, checkCached: true)?.SetEnabled(canLeave);
        bar.GetWidgetInstance<GlobalBackButtonController>(OverlayWidgetConfig.WidgetType.BackButton, checkCached: true)?.SetEnabled(canLeave);
    }
}
