/*
 * Holds the tower's season, the player's run and the leaderboard, and answers which actions they
 * allow now. Replies to GetActivePOD pass through UpdatePOD, which replaces the season, merges the
 * run and statistics, settles the party, plans the next refresh and then broadcasts the change.
 * Rest requests go through ChangeRest, which writes a single hero's status into the same run. The
 * timer planned for the season's end asks the server again, until Dispose stops it.
 */
using Brask.Client;
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Events;
using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Sarvik.UI;
using static Brask.Events.GameEventsConstants;

namespace Brask.Sarvik.Managers;

/// <summary>The tower, which the game calls the pit of despair: its season, the player's run and the leaderboard.</summary>
public sealed class PODManager : RestingPartyManager, IDisposable
{
    /// <summary>
    /// Limits only the default party that GetMainPartyIds takes from the main party.
    /// </summary>
    private const int MAX_PARTY_SIZE = 4;

    private readonly EventListeners listeners = new();
    private readonly ScheduledRefresh task;

    public PODManager()
    {
        // GetActivePOD has an optional parameter, so it can't be passed directly as a
        // parameterless delegate.
        task = new(ON_SHOULD_UPDATE_POD, () => GetActivePOD());
        listeners.Listen(ON_GUILD_HELP_POD_RECIEVED, payload => UpdateMercenaryCoolDown(payload as AskPodHelpPayload));
    }

    public PitOfDespair? CurrentPitOfDespair { get; private set; }

    /// <summary>Null until the first answer, then always the same object.</summary>
    public UserPitOfDespair? UserPitOfDespair { get; private set; }

    /// <inheritdoc cref="UserPitOfDespair"/>
    public ActivePodStat? ActivePodStat { get; private set; }

    public List<PODLeaderboardEntry>? PODLeaderboardEntries { get; private set; }

    public PODLeaderboardEntry? UserPODLeaderboardEntry { get; private set; }

    /// <summary>The landing that was the highest when the player last saw the tower. An automatic party climbs on without him.</summary>
    public int SeenLanding { get; set; }

    protected override List<string>? PartyIds => UserPitOfDespair?.CurrentParty;

    protected override MercStatsDict? Statuses => UserPitOfDespair?.MercStats;

    private static PODService Service => ServiceLocator.Require<PODService>();

    private static GamedataWrapper Gamedata => ServiceLocator.Require<IGamedataProvider>().Gamedata!;

    private static ITimeProvider Time => ServiceLocator.Require<ITimeProvider>();

    public void GetActivePOD(Action<ResponseError?>? callback = null) => ManagerRequests.Replace(
        Answers,
        Service.GetActivePOD,
        "Error getting pit of despair",
        reply => UpdatePOD(reply.PitOfDespair, reply.UserPitOfDespair, reply.ActivePodStat),
        (error, _) => callback?.Invoke(error));

    /// <summary>Ends a hero's rest at once, for a price.</summary>
    public void PurchaseRest(string mercId, Action<ResponseError?>? callback) =>
        ChangeRest(mercId, done => Service.PurchaseRest(mercId, done), "Error purchasing rest", callback);

    /// <summary>Sends a wounded hero to rest, who then returns with full health. That also opens the player's run.</summary>
    public void ForceRest(string mercId, Action<ResponseError?>? callback) =>
        ChangeRest(mercId, done => Service.ForceRest(mercId, done), "Error forcing rest", error =>
        {
            // Runs before the reload below, so the callback still sees the run as it was.
            callback?.Invoke(error);
            // The rest opens the run on the server, but the local run keeps its old PodId until it
            // is loaded again.
            if (error == null && !IsUserPitOpen())
                GetActivePOD();
        });

    public void GetLeaderboards(Action<ResponseError?>? callback) => Service.GetLeaderboards((error, entries, ownEntry) =>
    {
        // Both change together, so the player's own entry belongs to the same answer as the list.
        // After an error the previous ones stay.
        if (error == null)
            (PODLeaderboardEntries, UserPODLeaderboardEntry) = (entries, ownEntry);
        else
            LogManager.LogError("Error getting pit of despair leaderboards");
        callback?.Invoke(error);
    });

    public PitOfDespair? GetCurrentPOD() => CurrentPitOfDespair;

    public UserPitOfDespair? GetUserPOD() => UserPitOfDespair;

    /// <summary>
    /// The end is exclusive: with StartTime 100 and EndTime 200 the pit is available at 100 and no
    /// longer at 200.
    /// </summary>
    public bool IsPitAvailable() => CurrentPitOfDespair is { } pit && pit.StartTime <= Time.GetUTCTime() && Time.GetUTCTime() < pit.EndTime;

    public bool IsPitUpcoming() => Time.GetUTCTime() < CurrentPitOfDespair?.StartTime;

    /// <summary>
    /// IsPitAvailable comes first because it rules out a null season. A run left from another
    /// season has a different PodId and counts as closed.
    /// </summary>
    public bool IsUserPitOpen() => IsPitAvailable() && UserPitOfDespair?.PodId == CurrentPitOfDespair!.ShortID;

    public bool CanOpenPit() => CurrentPitOfDespair is { IsActive: true } && IsPitAvailable() && !IsUserPitOpen();

    /// <summary>
    /// Without a table row for the season the answer is false, whereas a row without a key cost
    /// asks for 0 keys.
    /// </summary>
    public bool CanAffordToOpenPit()
    {
        string keys = GameCurrency.GetCurrencyGamedataId(GameCurrency.Type.PodKeys);
        return Gamedata.PitOfDespairs.FindByPK(CurrentPitOfDespair?.GID) is { } row
            && GameCurrency.UserCanBuy(GameCurrency.Type.PodKeys, row.EntryCost.FindLast(cost => cost.Key == keys)?.GetValue() ?? 0);
    }

    /// <returns>The floor to fight next; the highest when all are won; null without an open run.</returns>
    public ChapterLevelData? GetCurrentLevel() => IsUserPitOpen() && UserPitOfDespair is { } run
        ? Gamedata.ChapterLevels.FindByPK(run.ActiveLevelMap.FirstOrDefault(floor => !floor.Value.HasBeenPlayed).Key ?? run.HighestLevel)
        : null;

    public override bool IsPartyValid(out string message)
    {
        var party = GetCurrentParty(includeEmpty: false);
        // The empty party is tested first, since TrueForAll is true for an empty list.
        message = party.Count == 0 ? "ID_PARTY_SETUP_IS_NOT_VALID"
            : party.TrueForAll(hero => MercenaryCanFight(hero!.ID)) ? ""
            : "ID_MERCENARIES_ARE_RESTING";
        return message == "";
    }

    /// <summary>Who has rested is well, also before the server has been asked again.</summary>
    public override MercenaryStatus? GetMercenaryStatus(string mercenaryID)
    {
        var status = base.GetMercenaryStatus(mercenaryID);
        status?.EndRest(Time.GetUTCDateTime());
        return status;
    }

    /// <summary>
    /// A hero without a status can fight, because null != true holds.
    /// </summary>
    public bool MercenaryCanFight(string mercenaryId) => GetMercenaryStatus(mercenaryId)?.IsResting(Time.GetUTCDateTime()) != true;

    public void UpdatePOD(PitOfDespair? pitOfDespair, UserPitOfDespair? userPitOfDespair, ActivePodStat? activePodStat)
    {
        CurrentPitOfDespair = pitOfDespair;
        // The server knows only who fought last, not whom the player has chosen since.
        var chosen = UserPitOfDespair?.CurrentParty;
        (UserPitOfDespair ??= new()).UpdateUserPOD(userPitOfDespair);
        // A non-empty local party also outlives a change of season. The server's party counts only
        // while there is none.
        if (chosen is { Count: > 0 })
            UserPitOfDespair.CurrentParty = chosen;
        (ActivePodStat ??= new()).UpdateActivePodStat(activePodStat);
        if (UserPitOfDespair.CurrentParty.Count == 0)
            UserPitOfDespair.CurrentParty = GetMainPartyIds();
        ScheduleRefresh();
        // Season, run and party are settled by now, so listeners can read them from this manager.
        GameEventsManager.Instance.BroadcastMessage(ON_POD_UPDATED);
        UpdateBadge();
    }

    public void Dispose()
    {
        task.Dispose();
        listeners.Dispose();
    }

    protected override int GetHelpBonus(string evoId) => Gamedata.PitOfDespairHelp.FindByPK(evoId)?.HelpBonus ?? 0;

    /// <summary>
    /// Keeps the main party's order: of five heroes, the fifth is left out.
    /// </summary>
    private static List<string> GetMainPartyIds() =>
        [.. ServiceLocator.Require<PartyManager>().GetMainParty(includeEmpty: false).Take(MAX_PARTY_SIZE).Select(hero => hero!.ID)];

    /// <summary>
    /// Before the first UpdatePOD there is no run to hold the status, and the assignment is
    /// skipped. Otherwise the base class sees the new entry through Statuses.
    /// </summary>
    private void ChangeRest(string mercId, Action<Action<ResponseError?, MercenaryStatus?>> request, string failureLog, Action<ResponseError?>? callback) =>
        ManagerRequests.Change(
            Answers, () => BaseService.AsTask(request), failureLog, status => Statuses?[mercId] = status, (error, _) => callback?.Invoke(error));

    /// <summary>
    /// Cancelling drops a refresh planned from an earlier answer when there is no season or its
    /// EndTime is -1 or less.
    /// </summary>
    private void ScheduleRefresh()
    {
        if (CurrentPitOfDespair is { EndTime: > -1 } pit)
            task.ScheduleAt(pit.EndTime);
        else
            task.Cancel();
    }

    private void UpdateBadge()
    {
        // Removing first keeps repeated updates from stacking up badges.
        NotificationsManager.Instance.RemoveAllNotifications(NotificationType.PIT_OF_DESPAIR);
        if (!IsUserPitOpen() && IsPitAvailable() && CanAffordToOpenPit())
            NotificationsManager.Instance.StoreNewNotification(NotificationType.PIT_OF_DESPAIR, "pit", null);
    }
}
