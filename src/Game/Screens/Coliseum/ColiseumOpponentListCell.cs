/*
 * Shows one opponent and starts the fight against him. Init fills the player, guild and party
 * views, then settles on one might for the opponent, from which both the difficulty and the points
 * are worked out. A click checks the size of the player's party and asks the server for a battle;
 * StartBattle passes the answer on to BattleManager together with the opponent's heroes. All steps
 * after Init read the stored Config.
 */
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>An opponent: who he is, how hard he will be, and the points for beating him.</summary>
public sealed class ColiseumOpponentListCell : UIComponentBase
{
    public sealed class Config
    {
        public Coliseum Coliseum = null!;

        /// <summary>The player's party.</summary>
        public List<string> SelectedPartyIds = [];
        public ColiseumOpponent Opponent = null!;
        /// <summary>
        /// Serves both sides: as the number of slots in the opponent's view and as the party size
        /// the player needs before a fight.
        /// </summary>
        public int MaxMercenaries;
        public int PlayerMight;
    }

    [Stored] private PlayerInfoWidget _PlayerInfoWidget = null!;
    [Stored] private GuildInfoWidget _GuildInfoWidget = null!;
    [Stored] private UICharacterPartyView _OpponentPartyView = null!;

    /// <summary>From the hardest to the easiest.</summary>
    [Stored] private List<SceneObject> _DifficultyIndicators = [];
    [Stored] private Label _PointGainText = null!;

    private Config _config = new();

    private static ColiseumManager Coliseums => ServiceLocator.Require<ColiseumManager>();

    /// <summary>
    /// Sorted by key, so the party on show and the party in battle stand in the same order: keys 3,
    /// 1, 2 give the heroes of 1, 2, 3. Gaps between keys close up.
    /// </summary>
    private List<UserMercenary> Heroes => [.. _config.Opponent.Mercenaries.OrderBy(entry => entry.Key).Select(entry => entry.Value)];

    public void Init(Config config)
    {
        _config = config;
        var opponent = config.Opponent;
        _PlayerInfoWidget.Init(opponent.OpponentInfo, false);
        _GuildInfoWidget.Init(opponent.OpponentInfo);
        _OpponentPartyView.Init(new UICharacterPartyView.Config
        {
            mercenaries = [.. Heroes],
            maxMercenaries = config.MaxMercenaries,
            maxSlots = config.MaxMercenaries,
            IsUserMercenary = false,
            userTalismans = opponent.Talismans,
        });
        // A might below 1 counts as not given, and the party view adds it up instead. The view
        // must therefore have been filled before this line. A given 1250 is used as it is; 0 is
        // replaced.
        int might = opponent.Might >= 1 ? opponent.Might : _OpponentPartyView.GetPartyMight();
        SetDifficulty(CalculateDifficulty(might));
        _PointGainText.Text = $"{Const.INLINE_ICON_POINTS} +{CalculatePointGain(might)}";
    }

    [Handler]
    public void ClickedCell()
    {
        var party = _config.SelectedPartyIds;
        // Stops before any request: with three of five heroes chosen, the player only gets the
        // message.
        if (party.Count < _config.MaxMercenaries)
        {
            GlobalCalloutsController.ShowInMiddle(LocalizeText("ID_COLISEUM_INFO_FULL_PARTY"));
            return;
        }
        var payload = new StartColiseumPayload(party, _config.Coliseum.Id, _config.Opponent.OpponentId);
        CallServer<StartBattleResponse<StartColiseumResponsePayload>>(
            done => ServiceLocator.Require<BattleManager>().StartBattle(CombatModeTypes.COLISEUM_APVP, payload, done), StartBattle);
    }

    /// <summary>
    /// The player's might is raised to at least 1, so a party without might is rated as 1. Missing
    /// ranges are passed on as an empty list.
    /// </summary>
    private int CalculateDifficulty(int opponentMight) => CampaignEnemyInfoWidget.GetDifficultyBand(
        Math.Max(1, _config.PlayerMight), opponentMight, Gamedata.Constants.GetIntListConstant(Const.ENEMY_DIFFICULTY_RANGES) ?? []);

    /// <summary>
    /// Index 1 lights the second indicator alone. An index outside the list turns all of them off.
    /// </summary>
    private void SetDifficulty(int index)
    {
        foreach (var (i, indicator) in _DifficultyIndicators.Index())
            indicator.Active = i == index;
    }

    /// <summary>
    /// The heroes come from the manager's current party, the might from the Config, so both must
    /// describe the same party. Without progress in the season the streak counts as 0.
    /// </summary>
    private int CalculatePointGain(int opponentMight) => ColiseumPoints.ForWin(
        Gamedata,
        _config.Coliseum.GetGameData()!,
        Coliseums.GetCurrentParty(includeEmpty: false).OfType<UserMercenary>(),
        _config.PlayerMight,
        opponentMight,
        Coliseums.UserColiseum.GetUserColiseumProgress(_config.Coliseum.Id)?.Streak ?? 0);

    /// <summary>
    /// Seed and modifiers come from the server's answer, while the opponent's heroes and talismans
    /// come from the Config this cell was filled with.
    /// </summary>
    private void StartBattle(StartBattleResponse<StartColiseumResponsePayload> response)
    {
        var opponent = new ColiseumInput
        {
            ColiseumId = _config.Coliseum.Id,
            OpponentId = _config.Opponent.OpponentId,
            OpponentMercenaries = Heroes,
            OpponentTalismans = _config.Opponent.Talismans,
        };
        BattleManager.OnStartColiseumBattle(
            response.BattleId, _config.SelectedPartyIds, _config.MaxMercenaries, opponent, response.Payload!.Seed, response.Payload.Modifiers);
    }
}
