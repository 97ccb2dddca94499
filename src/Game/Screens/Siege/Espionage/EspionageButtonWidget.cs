/*
 * Runs the espionage button in the window of a siege opponent. Init ties it to that window, and
 * Refresh sets its text and look from the state in SiegeManager, again whenever the attack talents
 * change. A click opens the confirm popup if a flight is possible, else a tooltip menu with
 * information and perhaps a recharge. The popup answers through OnEspionageAnswered, which
 * refreshes the window and gives its buttons back.
 */
using Brask.Events;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;
using ButtonConfig = Brask.Sarvik.UI.ButtonListWidgetController.ButtonConfig;

namespace Brask.Sarvik.UI;

/// <summary>Sends the crow over the opponent's castle, once for each opponent.</summary>
public sealed class EspionageButtonWidget : UIComponentBase
{
    [Stored] private ButtonBaseController _EspionageButton = null!;

    private SiegeOpponentOverviewWindowController? _SiegeWindow;

    private static SiegeManager Sieges => ServiceLocator.Require<SiegeManager>();

    /// <summary>
    /// Null sections mean that this opponent hasn't been spied on yet. Even with charges left, a
    /// second flight over the same castle is refused.
    /// </summary>
    private static bool CanSpy => Sieges.EspionagedSections == null && GetCharges() > 0;

    /// <returns>The text of a button that sends the crow, with the charges that are left.</returns>
    public static string GetButtonText()
    {
        // Missing game data or a missing row gives a maximum of 0 instead of an exception.
        int max = ServiceLocator.Require<IGamedataProvider>().Gamedata?.AttackTalents.FindByPK(Const.ESPIONAGE_PK_ID)?.Charges ?? 0;
        string charges = Texts.Localize("ID_GUILD_LOYALTY_COUNTER", GetCharges(), max);
        return Texts.Localize("ID_ESPIONAGE_BUTTON_TEXT", $"\n{Const.INLINE_ICON_ENERGY_SARVEC} {charges}");
    }

    /// <returns>0 for a player who doesn't have the talent.</returns>
    public static int GetCharges() =>
        ServiceLocator.Require<ICastleManager>().Castle.Talents.Unlocked.ContainsKey(Const.ESPIONAGE_PK_ID) ? Sieges.GetCharges(Const.ESPIONAGE_PK_ID) : 0;

    public void Init(SiegeOpponentOverviewWindowController window)
    {
        _SiegeWindow = window;
        Refresh();
    }

    public void Refresh()
    {
        _EspionageButton.SetText(GetButtonText());
        // It still opens the menu.
        _EspionageButton.LooksDisabled = !CanSpy;
    }

    public void SetButtonState(ButtonState state) => _EspionageButton.SetState(state);

    public void SetInteractable(bool interactable) => _EspionageButton.Interactable = interactable;

    [Handler]
    public void OnEspionageClicked()
    {
        // Two things can forbid the flight. The callout appears only if the opponent was spied on
        // already; the tooltip menu opens in both cases.
        if (!CanSpy)
        {
            if (Sieges.EspionagedSections != null)
                GlobalCalloutsController.ShowCallout(LocalizeText("ID_ESPIONAGE_ONCE"));
            OpenToolTip();
            return;
        }
        // The window's buttons stay off while the popup is open, so each way out has to turn them
        // on again: right here if the popup can't be opened, otherwise in OnEspionageAnswered.
        _SiegeWindow?.SetButtonsInteractable(false);
        var popup = WindowsManager.Open<EspionageConfirmPopupController>(Const.SIEGE_ESPIONAGE_CONFIRM_POPUP_PREFAB, UILayer.POPUP);
        if (popup == null)
            _SiegeWindow?.SetButtonsInteractable(true);
        else
            popup.Init(OnEspionageAnswered);
    }

    protected override void OnStart()
    {
        base.OnStart();
        Listen(GameEventsConstants.ON_ATTACK_TALENTS_UPDATED, Refresh);
    }

    private void OnEspionageAnswered(bool hasEspionaged)
    {
        // The answer can come when this widget or its window is gone; then there is nothing left
        // to refresh or to unlock.
        if (Destroyed || _SiegeWindow.Live() is not { } window)
            return;
        // Without a flight nothing new is known, so the view stays as it is and only the buttons
        // come back.
        if (hasEspionaged)
            window.RefreshView(reloadMap: false);
        window.SetButtonsInteractable(true);
    }

    private void OpenToolTip()
    {
        if (Gamedata.CastleTalents.FindByPK(Const.ESPIONAGE_PK_ID) is not { } talent)
            return;
        var buttons = new List<ButtonConfig>();
        CardMenu.AddTooltipButton(buttons, LocalizeText("ID_INFO"), () => TalentInformationWindowController.Open(
            TalentListWidget.TalentWidgetConfig.Create(ServiceLocator.Require<ICastleEditManager>().LocalCastle, talent), null));
        // The recharge is offered only during a rest. A talent without stats, or one that has
        // rested, gets the info button alone.
        if (Sieges.FindTalentStat(talent.ID) is { } stat && stat.IsResting(ServiceLocator.Require<ITimeProvider>().GetUTCDateTime()))
        {
            CardMenu.AddTooltipButton(buttons, LocalizeText("ID_TALENT_RECHARGE_TOOLTIP_TEXT", stat.BuildCostString(talent.ID)),
                () => AttackTalentRecovery.Recharge(talent));
        }
        CardMenu.OpenAbove(_EspionageButton, buttons);
    }
}
