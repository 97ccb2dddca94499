using Brask.Events;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The castle that the server offers for a siege. The player draws a path through its rooms and attacks.</summary>
public sealed partial class SiegeOpponentOverviewWindowController : SiegeOpponentWindow
{
    [Stored] private ButtonBaseController _SiegeButton = null!;
    [Stored] private SiegeCastlePathController _CastlePathController = null!;
    [Stored] private UIItemRewardListView? _WinRewardListView = null;
    [Stored] private Label? _WinInfluenceText = null;
    [Stored] private SiegeDropsList? _LoseDrops = null;
    [Stored] private UISiegeAttackSkillsController? _SiegeSkillsController = null;
    [Stored] private UICharacterPartyView? _CharacterPartyView = null;
    [Stored] private EspionageButtonWidget _EspionageButton = null!;
    [Stored] private OpacityGroup _OpponentLoadoutGroup = null!;
    [Stored] private OpacityGroup _UserLoadoutGroup = null!;
    [Stored] private ButtonBaseController _ShowOpponentButton = null!;
    [Stored] private ButtonBaseController _ShowLoadoutButton = null!;

    /// <summary>How many further opponents this search has brought. Each costs more than the last.</summary>
    public int NumberOfRefresh { get; set; }

    /// <summary>Shows the current siege.</summary>
    /// <param name="reloadMap">The castle is another one: its map is built anew, and the path is empty.</param>
    public void RefreshView(bool reloadMap)
    {
        // The player can leave during a search, and the end of a season takes the siege away under the open window.
        if (Destroyed || Sieges.Siege is not { OpponentInfo: { } opponent } siege)
            return;
        ShowUserLoadoutGroup(false);
        _CharacterPartyView.Live()?.Init(new UICharacterPartyView.Config { mercenaries = GetParty() });
        _SiegeSkillsController.Live()?.Initialize();
        ShowOpponent(siege);
        ShowNextOpponentCost(GetNextOpponentCost(), siege.Eligible);
        _EspionageButton.Init(this);
        SetWinLossDrops();
        if (TopMostWindow)
            ShowTopBar();

        if (reloadMap)
            _CastlePathController.Init(new() { OwnerLevel = opponent.Level, MapUpdateCallback = MapUpdated });
        else
            _CastlePathController.RefreshAll();
        if (FtueManager.InTutorial)
        {
            _ShowLoadoutButton.SetState(ButtonState.DISABLED);
            _EspionageButton.SetButtonState(ButtonState.DISABLED);
        }
    }

    /// <summary>Shows the player's party and attack talents, or the opponent's side.</summary>
    [Handler]
    public void ShowUserLoadoutGroup(bool show)
    {
        _OpponentLoadoutGroup.SetShown(!show);
        _UserLoadoutGroup.SetShown(show);
        _ShowOpponentButton.Selected = !show;
        _ShowLoadoutButton.Selected = show;
    }

    /// <summary>Called after every change of the path.</summary>
    public void MapUpdated()
    {
        bool isComplete = _CastlePathController.HasFullPath();
        if (isComplete)
            GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.CASTLE_SIEGE_PATH_COMPLETED);
        _SiegeButton.SetState(isComplete ? ButtonState.ACTIVE : ButtonState.DISABLED);
        _SiegeButton.Interactable = isComplete;
    }

    public void ResetPathSelection() => _CastlePathController.ResetPathSelection();

    public void SetSiegeButtonInteractable(bool interactable) => _SiegeButton.Interactable = interactable;

    public void SetNextOpponentButtonInteractable(bool interactable) => _NextOpponentButton.Interactable = interactable;

    public void SetWinLossDrops()
    {
        var win = Sieges.Siege?.SiegeRewards?.GetOutcomeForResult(win: true);
        _WinInfluenceText.SafeSetText($"+{win?.DeltaInfluences ?? 0}");
        _WinRewardListView.Live()?.Init([.. win?.Rewards ?? []], null);
        _LoseDrops.Live()?.Init(Sieges.Siege?.SiegeRewards?.GetOutcomeForResult(win: false));
    }

    [Handler]
    public void OnClickNextOpponent()
    {
        if (UpsellWindowManager.OfferMissingCoins(GetNextOpponentCost()))
            return;
        SetButtonsInteractable(false);
        WindowsManager.Open<SiegeSearchOpponentController>(Const.SIEGE_FIND_OPPONENT_SCREEN_PREFAB, UILayer.DIALOGUE)?.Init(
            _ =>
            {
                NumberOfRefresh++;
                RefreshView(reloadMap: true);
                SetButtonsInteractable(true);
            },
            // The player can still attack this one.
            () => SetButtonsInteractable(true));
    }

    [Handler]
    public void OnClickSiege() => StartBattle(_CastlePathController.GetSelectedPath());

    /// <summary>Locks the buttons that would change or attack the opponent, or sets them as the siege allows.</summary>
    public void SetButtonsInteractable(bool interactable)
    {
        if (Destroyed)
            return;
        SetNextOpponentButtonInteractable(interactable && Sieges.Siege?.Eligible == true);
        _EspionageButton.SetInteractable(interactable && !FtueManager.InTutorial);
        if (interactable)
            MapUpdated();
        else
            SetSiegeButtonInteractable(false);
    }

    private int GetNextOpponentCost() =>
        Gamedata.Constants.GetIntListConstant("siege_reroll_opponent_costs") is [_, ..] costs ? costs[Math.Min(NumberOfRefresh, costs.Count - 1)] : 0;
}
