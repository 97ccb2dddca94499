/*
 * Shows one past siege in the history list and starts its replay. Init passes parts of the config
 * to the two side widgets and the path, and decides whether a replay is on offer. A click goes to
 * ShowReplay, which loads the replay, checks that this client can play it, sets the siege in
 * SiegeManager and hands over to the battle. The list can give a cell another siege through Init,
 * so the stored config is that of the siege shown last.
 */
using Brask.Client;
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;
using static Brask.Simulation.SimSystem;

namespace Brask.Sarvik.UI;

/// <summary>A past siege: who won, both sides, the way through the castle, and its replay.</summary>
public sealed class SiegeHistoryCellController : UIComponentBase
{
    public sealed class Config
    {
        /// <summary>The player's, who may have been the defender.</summary>
        public ResultTypes Result;
        public SiegeHistoryInfoWidget.SiegeHistoryConfig Player = new();
        public SiegeHistoryInfoWidget.SiegeHistoryConfig Opponent = new();
        public SiegePath? Path;
        public string BattleId = "";

        /// <summary>A Unix timestamp in seconds.</summary>
        public long TimeStamp;
        public bool IsAttack;

        /// <summary>The attacker gave up.</summary>
        public bool WasRetreat;
    }

    private const string REPLAY_FEATURE = "SiegeReplay";

    [Stored] private Label VictoryText = null!;
    [Stored] private Label DefeatText = null!;
    [Stored] private SiegeHistoryInfoWidget Player = null!;
    [Stored] private SiegeHistoryInfoWidget Opponent = null!;
    [Stored] private SiegeHistoryPathController PathController = null!;
    [Stored] private ButtonBaseController ReplayButton = null!;

    private Config config = new();
    /// <summary>
    /// Kept apart from the look of the button, because OnClickReplay checks it again.
    /// </summary>
    private bool replayEnabled;

    public void Init(Config config)
    {
        this.config = config;
        // The result alone doesn't decide this: a siege without one is a victory for the defender
        // and a defeat for the attacker.
        bool isWon = SiegeHistoryListController.IsVictory(config.Result, config.IsAttack);
        VictoryText.Object.Active = isWon;
        DefeatText.Object.Active = !isWon;
        Player.Init(config.Player);
        Opponent.Init(config.Opponent);
        PathController.Init(new()
        {
            Path = config.Path,
            TimeStamp = config.TimeStamp,
            SiegeResult = config.Result,
            WasRetreat = config.WasRetreat,
            IsAttack = config.IsAttack,
        });
        replayEnabled = config.Result is not (ResultTypes.RETREAT or ResultTypes.NONE) && IsReplayUnlocked();
        SetReplayButton(replayEnabled);
    }

    [Handler]
    public void OnClickReplay()
    {
        if (!replayEnabled)
            return;
        // Off while the replay loads, so that a second click doesn't start another request.
        SetReplayButton(false);
        // Nobody awaits this task, so ShowReplay catches its failures itself; one that escaped
        // would go unnoticed.
        _ = ShowReplay(config.BattleId);
    }

    /// <summary>
    /// The client build must match exactly, while the replay's game data version only has to
    /// contain the current one, in upper or lower case. A replay without a game data version is
    /// refused.
    /// </summary>
    private static bool IsPlayable(SimReplay.SimReplayData replay) =>
        replay.ClientVersion == $"{BuildInfo.CL}"
        && replay.GameDataVersion?.Contains(GamedataManager.Instance?.Version ?? "", StringComparison.OrdinalIgnoreCase) == true;

    /// <summary>
    /// A feature without a row in the game data counts as unlocked. If there is a row, a player
    /// whose stats are missing is refused, because a comparison with null gives false.
    /// </summary>
    private bool IsReplayUnlocked() =>
        Gamedata.FeatureUnlock.FindByPK(REPLAY_FEATURE) is not { } feature
        || ServiceLocator.Require<IUserStatProvider>().UserStat?.Level >= feature.LevelRequirement;

    private async Task ShowReplay(string battleId)
    {
        // Keeps the list from giving this cell another siege meanwhile.
        using var loading = WindowsManager.HoldLoading(LoadingViewType.SERVER);
        try
        {
            var sieges = ServiceLocator.Require<SiegeManager>();
            var replay = await sieges.GetSiegeReplay(battleId);
            // The cell may be gone after the wait; then no battle is started and no alert is
            // shown.
            if (Destroyed)
                return;
            if (!IsPlayable(replay))
            {
                // The button stays off after this return, whereas a failure turns it on again in
                // the catch block.
                Alert.ShowGenericErrorAlert("ID_REPLAY_INVALID", UILayer.POPUP);
                return;
            }
            SetReplayButton(true);
            // The battle presents the castle's owner.
            sieges.Siege = new() { OpponentInfo = (config.IsAttack ? config.Opponent : config.Player).Info };
            // Names the list this siege belongs to, as the place to return to after the battle:
            // for a siege the player defended, the text ends in ":Defense".
            var list = config.IsAttack ? SiegeHistoryListController.HistoryType.Attack : SiegeHistoryListController.HistoryType.Defense;
            BattleReplayController.StartReplay(replay, null, TransitionWindowsHelper.TransitToSiege($"{SiegeMainTabsController.TabName.History}:{list}"));
        }
        catch (Exception failure)
        {
            LogManager.LogError($"The replay of the siege {battleId} can't be shown: {failure.Message}");
            // A failed request has told the player itself.
            if (failure is not ServiceException)
                Alert.ShowGenericErrorAlert("ID_REPLAY_DAMAGED", UILayer.POPUP);
            if (!Destroyed)
                SetReplayButton(true);
        }
    }

    private void SetReplayButton(bool enabled) => ReplayButton.SetState(enabled ? ButtonState.ACTIVE : ButtonState.DISABLED);
}
