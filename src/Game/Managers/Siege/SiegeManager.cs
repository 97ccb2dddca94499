using Brask.Client;
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Events;
using Brask.Pellam.Services;

namespace Brask.Sarvik.Managers;

/// <summary>The attacking side of sieges: the target, the attack talents, the season and the past battles.</summary>
public sealed partial class SiegeManager : IDisposable
{
    public const string SEASON_END_TASK_ID = "ON_SIEGE_SEASON_END_TASK_COMPLETE";
    public const string SEASON_END_EVENT_ID = "ON_SIEGE_SEASON_END_EVENT";
    public const string SIEGE_UPDATED_EVENT_ID = GameEventsConstants.ON_SIEGE_UPDATED;
    public const string SIEGE_TALENTS_UPDATED_EVENT_ID = GameEventsConstants.ON_SIEGE_TALENTS_UPDATED;

    private const string SIEGE_FAILED = "Error getting siege";

    private readonly ScheduledRefresh seasonUpdateTask = new(SEASON_END_TASK_ID, AnnounceSeasonEnd);
    private readonly EventListeners listeners = new();
    private readonly AnswerOrder answers = new();

    public SiegeManager() =>
        listeners.Listen(GameEventsConstants.ON_GUILD_HELP_ATTACK_TALENT_RECIEVED, help => RefreshAfterHelp(help as AskAttackTalentHelpPayload));

    /// <summary>Null until the first answer, and again after a finished battle.</summary>
    public Siege? Siege
    {
        get;
        set
        {
            answers.Changed();
            field = value;
        }
    }

    /// <summary>Oldest first; null until <see cref="CreateEmptySiege"/> has answered.</summary>
    public List<Battle<SiegeBattlePayload>>? SiegeAttackHistory { get; private set; }

    public List<UserLeaderboardEntry>? PreviousLeaderBoard { get; private set; }

    public UserLeaderboardEntry? PreviousUserEntry { get; private set; }

    /// <summary>The previous season's id; null until it is fetched, empty if there is none.</summary>
    public string? PreviousId { get; private set; }

    /// <summary>0 until the player has attacked in this season.</summary>
    public int Rank { get; private set; }

    /// <summary>When the server last told the rank: a Unix timestamp in seconds, 0 until then.</summary>
    public double RankTime { get; private set; }

    /// <summary>A Unix timestamp in seconds.</summary>
    public int SeasonEndTime { get; private set; }

    public Siege? EspionagedSiege { get; private set; }

    /// <summary>The ids of the target's revealed rooms; null without espionage.</summary>
    public List<string>? EspionagedSections { get; private set; }

    private static SiegeService Service => ServiceLocator.Require<SiegeService>();

    private static ITimeProvider Time => ServiceLocator.Require<ITimeProvider>();

    /// <summary>Fetches rank, season end, attack history and talent charges, without looking for an opponent.</summary>
    public void CreateEmptySiege(Action<ResponseError?, Siege?>? callback)
    {
        var previous = Siege;
        ManagerRequests.Replace(
            answers,
            Service.CreateEmptySiege,
            SIEGE_FAILED,
            reply =>
            {
                // The player may have found an opponent meanwhile, and paid for him.
                if (Siege == null || Siege == previous)
                {
                    StoreTarget(reply.EmptySiege);
                    openSearch = reply.OpenSearch;
                }
                StoreOverview(reply);
            },
            (error, reply) => AnnounceTarget(callback, error, reply?.EmptySiege));
    }

    /// <param name="callback">Gets the current and the previous season's rows. The latter are the held ones if they haven't changed.</param>
    public void GetLeaderBoards(Action<ResponseError?, List<UserLeaderboardEntry>?, List<UserLeaderboardEntry>?>? callback) => ManagerRequests.Run(
        () => Service.GetLeaderBoards(PreviousId),
        "Error getting siege leaderboard",
        reply => StorePreviousBoard(reply.PreviousLeaderBoardPayload),
        (error, reply) => callback?.Invoke(error, reply?.CurrentLeaderBoardPayload.LeaderBoard, error == null ? PreviousLeaderBoard : null));

    /// <param name="callback">Gets the attacks on the player's castle, oldest first.</param>
    public void GetSiegeDefenseHistory(Action<ResponseError?, List<Battle<SiegeBattlePayload>>?> callback) =>
        ManagerRequests.Run(() => Service.GetSiegeDefenseHistory(), SIEGE_FAILED, null, callback);

    /// <summary>Calls back at once, with the held list.</summary>
    public void GetSiegeAttackHistory(Action<ResponseError?, List<Battle<SiegeBattlePayload>>?> callback) => callback(null, SiegeAttackHistory);

    /// <summary>The task also fails when the replay is damaged.</summary>
    public async Task<SimReplay.SimReplayData> GetSiegeReplay(string battleId) =>
        BattleReplayController.ParseReplay(await Service.GetSiegeReplay(battleId) ?? []);

    public void Dispose()
    {
        seasonUpdateTask.Dispose();
        listeners.Dispose();
    }

    private static void AnnounceTarget(Action<ResponseError?, Siege?>? callback, ResponseError? error, Siege? siege)
    {
        callback?.Invoke(error, siege);
        if (error == null)
            GameEventsManager.Instance.BroadcastMessage(SIEGE_UPDATED_EVENT_ID);
    }

    private static void AnnounceSeasonEnd()
    {
        GameEventsManager.Instance.BroadcastMessage(SEASON_END_EVENT_ID);
        NotificationsManager.Instance.StoreNewNotification(NotificationType.SIEGE, "siege", null);
    }

    private void StoreOverview(CreateEmptySiegeResponse reply)
    {
        SiegeAttackHistory = reply.AttackHsitory;
        (Rank, RankTime) = (reply.Rank, Time.GetUTCTime());
        SeasonEndTime = reply.EndTime;
        if (Time.GetUTCTime() < SeasonEndTime)
            seasonUpdateTask.ScheduleAt(SeasonEndTime);
        else
            seasonUpdateTask.Cancel();
    }

    private void StorePreviousBoard(LeaderBoardPayload board)
    {
        if (board.state == LeaderBoardsResponse.LEADERBOADSTATE.EMPTY)
            (PreviousLeaderBoard, PreviousId) = ([], "");
        else if (board.state == LeaderBoardsResponse.LEADERBOADSTATE.NEW)
            (PreviousLeaderBoard, PreviousId, PreviousUserEntry) = (board.LeaderBoard, board.SeasonId, board.UserEntry);
    }
}
