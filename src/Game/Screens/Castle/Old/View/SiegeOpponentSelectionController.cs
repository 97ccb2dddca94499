/*
 * Shows the opponent of the current siege with the castle's talents, the price of another opponent
 * and the drops for a win or a loss, and starts the battle on a tap or when the countdown ends.
 * Init keeps the castle view and calls RefreshView, which reads all it shows from Sieges.Siege and
 * so also serves as the answer to a finished search. The handlers for attacking, searching and
 * leaving stop the timer before they go on, because its end calls LoadBattle.
 */
using Brask.Client;
using Brask.Pellam.Services;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The opponent in front of the castle view. The attack begins by itself when the time is up.</summary>
public sealed class SiegeOpponentSelectionController : SiegeOpponentWindow
{
    private const int DEFAULT_COST = 200;
    private const int DEFAULT_SECONDS = 20;

    [Stored] private SiegeSlotSetupController _Slots = null!;
    [Stored] private SiegeDropsList _WinDrops = null!;
    [Stored] private SiegeDropsList _LoseDrops = null!;
    [Stored] private TimerWidgetController _Timer = null!;

    private CastleViewController? _castleView;

    private static int Cost => GameConstants.GetInt("siege_reroll_opponent_cost", DEFAULT_COST);

    /// <param name="castleView">Shows the castle of each new opponent.</param>
    public void Init(CastleViewController? castleView)
    {
        _castleView = castleView;
        RefreshView();
    }

    public void RefreshView()
    {
        // The window may have gone during the search for another opponent.
        if (Destroyed || Sieges.Siege is not { OpponentInfo: not null, OpponentCastle: { } castle } siege)
            return;
        _Slots.Init(castle);
        ShowOpponent(siege);
        ShowNextOpponentCost(Cost, siege.Eligible);
        _WinDrops.Init(siege.SiegeRewards?.WinOutcome);
        _LoseDrops.Init(siege.SiegeRewards?.LossOutcome);

        // RefreshView runs again after a search, so the countdown of the last opponent must end
        // before a new one starts.
        _Timer.Stop();
        if (siege.Eligible)
        {
            // The end is a point in time and not a length: with a limit of 20, a refresh at 1000
            // ends at 1020. Each refresh gives the full time again.
            double end = ServiceLocator.Require<ITimeProvider>().GetUTCTime() + GameConstants.GetInt("siege_expiry_time", DEFAULT_SECONDS);
            _Timer.Init(end, LoadBattle, LocalizeText("ID_SIEGE_TIME_FORMAT"));
        }
        else
            _Timer.TimeLabel.SafeSetText(LocalizeText("ID_FTE_SIEGE_START"));
    }

    [Handler]
    public void OnClickNextOpponent()
    {
        if (!GameCurrency.UserCanBuy(GameCurrency.Type.Soft, Cost))
        {
            GlobalCalloutsController.ShowCallout(LocalizeText("ID_SIEGE_NOT_ENOUGH_CURRENCY"), Const.GLOBAL_ERROR_CALLOUT_PREFAB);
            return;
        }
        _NextOpponentButton.SetState(ButtonState.DISABLED);
        // Otherwise the time could run out during the search and start the battle against the
        // opponent being replaced.
        _Timer.Stop();
        WindowsManager.Open<SiegeSearchOpponentController>(Const.SIEGE_FIND_OPPONENT_SCREEN_PREFAB, UILayer.DIALOGUE)?.Init(
            _ =>
            {
                _castleView.Live()?.RefreshCastle();
                RefreshView();
            },
            StopTimerAndLeave);
    }

    [Handler]
    public void OnClickSiege()
    {
        _Timer.Stop();
        LoadBattle();
    }

    /// <summary>The time runs on while the question is open.</summary>
    public override void OnBackButton()
    {
        // A window that is already closing must not ask again.
        if (IsClosing)
            return;
        Alert.Show(new()
        {
            Title = LocalizeText("ID_SIEGE_LEAVE_WARNING_HEADER"),
            Message = LocalizeText("ID_SIEGE_LEAVE_WARNING_DESC"),
            UILayer = UILayer.POPUP,
            ShowClose = false,
            ButtonConfigs = [Alert.GetGenericButton("ID_BUTTON_QUIT", 0, StopTimerAndLeave), Alert.GetGenericButton("ID_BUTTON_BACK_TO_OPPONENT", 1)],
        });
    }

    public void StopTimerAndLeave()
    {
        _Timer.Stop();
        // Calls the base version on purpose: the override above would only open the question
        // again.
        base.OnBackButton();
        HubMode.ShowHubMode(new() { WindowsInfo = TransitionWindowsHelper.TransitToSiege() });
    }

    private void LoadBattle() => StartBattle([]);
}
