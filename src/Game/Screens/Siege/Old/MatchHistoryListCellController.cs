/*
 * Shows one past siege from the player's point of view: result, age, id, drops and both sides. The
 * list builds a MatchCellInfo and passes it to Init, which turns the history type into the two
 * roles and lets ShowSide fill the player's and the opponent's half alike. Nothing is kept between
 * calls, so a cell can be given another match.
 */
using Brask.Client.Model;
using Brask.Pellam;
using Engine;
using static Brask.Simulation.SimSystem;

namespace Brask.Sarvik.UI;

/// <summary>A past siege in the plain list.</summary>
public sealed class MatchHistoryListCellController : UIComponentBase
{
    public sealed class MatchCellInfo
    {
        public MatchHistoryListController.HistoryType HistoryType;

        /// <summary>The player's.</summary>
        public ResultTypes Outcome;
        public UserInfo? PlayerInfo;

        /// <summary>Null when the siege never took place.</summary>
        public UserInfo? OpponentInfo;
        public string MatchId = "";
        public SiegeOutCome? PlayerOutcome;

        /// <summary>A Unix timestamp in seconds.</summary>
        public int TimeStamp;
    }

    [Stored] private Label ResultText = null!;
    [Stored] private Label TimeText = null!;
    [Stored] private Label MatchIdText = null!;
    [Stored] private SiegeDropsList Drops = null!;
    [Stored] private Label PlayerRoleText = null!;
    [Stored] private PlayerInfoWidget PlayerInfo = null!;
    [Stored] private GuildInfoWidget PlayerGuild = null!;
    [Stored] private SceneObject PlayerForfeit = null!;
    [Stored] private Label OpponentRoleText = null!;
    [Stored] private PlayerInfoWidget OpponentInfo = null!;
    [Stored] private GuildInfoWidget OpponentGuild = null!;
    [Stored] private SceneObject OpponentForfeit = null!;

    public void Init(MatchCellInfo match)
    {
        // NONE stands for a siege that never took place.
        bool isForfeited = match.Outcome == ResultTypes.NONE;
        bool isAttack = match.HistoryType == MatchHistoryListController.HistoryType.Attack;
        // The outcome alone doesn't tell who won; it is read together with the player's role.
        bool isWon = SiegeHistoryListController.IsVictory(match.Outcome, isAttack);
        ResultText.Text = LocalizeText(isWon ? "ID_GLOBAL_RESULTS_VICTORY" : "ID_GLOBAL_RESULTS_DEFEAT");
        TimeText.Text = UITimeUtility.GetDeltaFromDate(TimeCultureManager.FromUnixTime(match.TimeStamp));
        // Long ids are cut to their last five characters: "abcde12345" becomes "ID: 12345". Ids of
        // five to seven characters appear whole and without the prefix, shorter ones not at all.
        MatchIdText.Text = match.MatchId.Length > 7 ? $"ID: {match.MatchId[^5..]}" : match.MatchId.Length > 4 ? match.MatchId : "";
        Drops.Init(match.PlayerOutcome);
        PlayerRoleText.Text = LocalizeText(isAttack ? "ID_SIEGE_ATTACKER" : "ID_SIEGE_DEFENDER");
        // The opponent has the opposite role of the player.
        OpponentRoleText.Text = LocalizeText(isAttack ? "ID_SIEGE_DEFENDER" : "ID_SIEGE_ATTACKER");
        ShowSide(match.PlayerInfo, isForfeited, PlayerInfo, PlayerGuild, PlayerForfeit);
        ShowSide(match.OpponentInfo, isForfeited, OpponentInfo, OpponentGuild, OpponentForfeit);
    }

    /// <summary>
    /// Without a player the info and guild widgets are hidden, but still initialized with null. The
    /// forfeit mark doesn't depend on the player, so a forfeited siege shows it on both sides.
    /// </summary>
    private static void ShowSide(UserInfo? player, bool isForfeited, PlayerInfoWidget info, GuildInfoWidget guild, SceneObject forfeit)
    {
        info.Object.Active = guild.Object.Active = player != null;
        info.Init(player, showOnline: false);
        guild.Init(player);
        forfeit.Active = isForfeited;
    }
}
