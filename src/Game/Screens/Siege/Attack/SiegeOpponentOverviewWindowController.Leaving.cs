/*
 * Fills the shared top bar for the opponent's castle and guards the way out of the window.
 * SetTopBarConfig sets title, might and buttons, and in the tutorial it disables the back and
 * clear-path buttons; OnLeave and OnDestroy both undo that. OnBackButton asks before an opponent
 * is given up, and Leave then drops the opponent and closes.
 */
using Brask.Sarvik.Managers;
using Engine;
using static Brask.Sarvik.UI.OverlayWidgetConfig;

namespace Brask.Sarvik.UI;

// The top bar and the way out.
public sealed partial class SiegeOpponentOverviewWindowController
{
    public override void SetTopBarConfig()
    {
        base.SetTopBarConfig();
        ShowTopBar();
        UseTopBarButton(WidgetType.ClearSiegePathButton, ResetPathSelection);
        // The store would lose the opponent.
        _topBar.Live()?.KeepFromStore(WidgetType.SoftCurrency, WidgetType.PremiumCurrency);
        if (FtueManager.InTutorial)
            SetTopBarButtons(ButtonState.DISABLED);
    }

    public override void OnLeave()
    {
        SetTopBarButtons(ButtonState.ACTIVE);
        base.OnLeave();
    }

    /// <summary>The search was paid for this castle, so the player is asked first.</summary>
    public override void OnBackButton()
    {
        if (IsClosing)
            return;
        // With no opponent left, for example after the siege was taken away, there is nothing to
        // lose and no question.
        if (Sieges.Siege?.OpponentInfo == null)
            base.OnBackButton();
        else
            Alert.AskToLeave("ID_SIEGE_LEAVE_WARNING_HEADER", "ID_SIEGE_LEAVE_WARNING_DESC", "ID_BUTTON_CONTINUE", "ID_BUTTON_QUIT", Leave);
    }

    protected override void OnDestroy()
    {
        SetTopBarButtons(ButtonState.ACTIVE);
        base.OnDestroy();
    }

    private void Leave()
    {
        // The opponent goes first, then the base method closes the window; this class's own
        // OnBackButton is bypassed, so it can't ask a second time.
        Sieges.LeaveOpponent();
        base.OnBackButton();
    }

    private void ShowTopBar()
    {
        // Without a bar or an opponent the old texts stay. RefreshView calls this too, since a new
        // opponent changes the title under an open window.
        if (_topBar.Live() is not { } bar || Sieges.Siege is not { OpponentInfo: { } opponent } siege)
            return;
        bar.SetWidgetText(WidgetType.Title, opponent.GetCastleName());
        bar.SetWidgetText(WidgetType.Might, GameCurrency.FormatCurrencyValue(siege.OpponentCastle?.averageMight ?? 0));
    }

    /// <summary>All screens share these buttons, so they are given back active.</summary>
    private void SetTopBarButtons(ButtonState state)
    {
        foreach (var type in (ReadOnlySpan<WidgetType>)[WidgetType.BackButton, WidgetType.ClearSiegePathButton])
            _topBar.Live()?.GetWidgetInstance<ButtonBaseController>(type, checkCached: true)?.SetState(state);
    }
}
