using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Pellam.UI.News;
using Brask.Sarvik.Managers;
using Brask.Simulation;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Reports the attacks on the castle since the player last looked.</summary>
public sealed class SiegeLoginReportController : SarvikWindowController
{
    /// <summary>Preceded by the player's id. The value is a Unix timestamp in seconds.</summary>
    private const string PLAYER_PREFS_USER_LAST_SEEN_KEY = "PLAYER_PREFS_USER_LAST_SEEN_KEY";

    [Stored] private Label AttackText = null!;
    [Stored] private Label WinText = null!;
    [Stored] private Label LossText = null!;

    private List<Battle<SiegeBattlePayload>> newDefenseMatches = [];

    private static string LastSeenKey => NewsHelper.GetUserId() + PLAYER_PREFS_USER_LAST_SEEN_KEY;

    /// <param name="callback">Gets the new attacks; none after a failed request.</param>
    public static void CheckDefensesWhileAway(Action<List<Battle<SiegeBattlePayload>>> callback) =>
        ServiceLocator.Require<SiegeManager>().GetSiegeDefenseHistory((_, battles) =>
            callback((battles ?? []).FindAll(battle => battle.TimeStamp > GetLastSeenDate())));

    /// <returns>When the player last saw his defences, as a Unix timestamp; 0 if never.</returns>
    public static int GetLastSeenDate()
    {
        int time = NewsHelper.GetUserId() == "" ? 0 : Prefs.GetInt(LastSeenKey);
        // A clock that was ahead must not hide the next attacks.
        return time > ServiceLocator.Require<ITimeProvider>().GetUTCTime() ? 0 : time;
    }

    public static void StoreLastSeen()
    {
        Prefs.SetInt(LastSeenKey, (int)ServiceLocator.Require<ITimeProvider>().GetUTCTime());
        Prefs.Save();
    }

    public void Init(List<Battle<SiegeBattlePayload>> newDefenses, Action<WindowController>? onComplete)
    {
        Init(onComplete);
        StoreLastSeen();
        newDefenseMatches = newDefenses;
        int lost = newDefenses.Count(battle => battle.ResultType == SimSystem.ResultTypes.WIN);
        int won = newDefenses.Count - lost;
        AttackText.Text = FormatCount(newDefenses.Count, "ID_SIEGE_REPORT_YOU_WERE_ATTACKED_FORMAT", "ID_SIEGE_REPORT_YOU_WERE_ATTACKED_X_TIMES_FORMAT");
        WinText.Text = won == 0 ? LocalizeText("ID_SIEGE_REPORT_NO_WIN") : FormatCount(won, "ID_SIEGE_REPORT_WIN_FORMAT", "ID_SIEGE_REPORT_WINS_FORMAT");
        LossText.Text = lost == 0 ? LocalizeText("ID_SIEGE_REPORT_NO_LOSS") : FormatCount(lost, "ID_SIEGE_REPORT_LOSS_FORMAT", "ID_SIEGE_REPORT_LOSSES_FORMAT");
    }

    [Handler]
    public void OnClickSeeHistory() =>
        WindowsManager.Open<SiegeLoginReportMatchHistoryController>(Const.SIEGE_REPORT_MATCH_LIST_SCREEN_PREFAB, UILayer.POPUP)?.Init(newDefenseMatches);

    private string FormatCount(int number, string singular, string plural) => LocalizeText(number == 1 ? singular : plural, number);
}
