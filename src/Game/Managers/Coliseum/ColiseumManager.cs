/*
 * Holds the coliseum seasons, the player's progress and hero statuses, and one party per coliseum.
 * Requests go through ManagerRequests, and the store functions write the replies into UserColiseum
 * and the season map. The screens choose a coliseum with SetCurrentColiseum, and the overrides
 * then show the base class that coliseum's party. A full list of seasons also drops the parties of
 * vanished seasons and schedules the notification for the next start.
 */
using Brask.Client;
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Events;
using Brask.Pellam.Services;
using static Brask.Events.GameEventsConstants;

namespace Brask.Sarvik.Managers;

/// <summary>The coliseum seasons, the player's progress in each, and a party for each that is kept in memory only.</summary>
public sealed class ColiseumManager : RestingPartyManager, IDisposable
{
    /// <summary>
    /// Empty until the first full list arrives, and refilled as a whole by each later one.
    /// </summary>
    private readonly Dictionary<string, Coliseum> _coliseumsDict = [];
    private readonly EventListeners listeners = new();
    private readonly ScheduledRefresh _notificationTask;

    public ColiseumManager()
    {
        _notificationTask = new(ON_COLISEUM_START, SetNotification);
        // The clan feed raises this event once a request has at least one helper. A payload of
        // another type arrives as null.
        listeners.Listen(ON_GUILD_HELP_COLISEUM_RECIEVED, payload => UpdateMercenaryCoolDown(payload as AskColiseumHelpPayload));
    }

    /// <summary>
    /// The same object for the manager's whole life: full answers are copied into it, so a
    /// reference to it stays current.
    /// </summary>
    public UserColiseum UserColiseum { get; } = new();

    /// <summary>By coliseum id.</summary>
    public Dictionary<string, List<string>> ColiseumPartyIds { get; } = [];

    /// <summary>The coliseum whose screens are open.</summary>
    public string CurrentColiseumId { get; private set; } = "";

    /// <summary>
    /// Null until SetCurrentColiseum has made an entry, and again once that entry is removed.
    /// </summary>
    protected override List<string>? PartyIds => ColiseumPartyIds.GetValueOrDefault(CurrentColiseumId);

    /// <summary>
    /// Looked up on each read, because FindOpponents and RefreshMerc put a new object in its place.
    /// </summary>
    protected override MercStatsDict Statuses => UserColiseum.MercStats;

    private static ColiseumService Service => ServiceLocator.Require<ColiseumService>();

    private static double Now => ServiceLocator.Require<ITimeProvider>().GetUTCTime();

    public void GetAllColiseums(Action<ResponseError?, List<Coliseum>?>? callback) =>
        ManagerRequests.Replace(Answers, Service.GetAllColiseums, null, StoreColiseums, (error, reply) => callback?.Invoke(error, reply?.Coliseums));

    public void JoinColiseum(string cId, Action<ResponseError?>? callback) => Request(() => Service.JoinColiseum(cId), StoreProgress, callback);

    /// <summary>
    /// One answer brings both the progress and the hero statuses, and both are stored.
    /// </summary>
    public void FindOpponents(string cId, List<string> mIds, Action<ResponseError?>? callback) => Request(
        () => Service.FindOpponents(cId, mIds),
        reply =>
        {
            StoreProgress(reply.Coliseum);
            UserColiseum.MercStats = reply.MercStats;
        },
        callback);

    public void RerollOpponents(string cId, Action<ResponseError?>? callback) => Request(() => Service.RerollOpponents(cId), StoreProgress, callback);

    /// <summary>Refills a hero's energy, for a price.</summary>
    public void RefreshMerc(string mId, Action<ResponseError?>? callback) =>
        Request(() => Service.RefreshMerc(mId), reply => UserColiseum.MercStats = reply.MercStats, callback);

    /// <summary>
    /// Hands the answer to the callback without keeping it.
    /// </summary>
    public void GetLeaderboard(string cId, Action<ResponseError?, GetColiseumLeaderboardResponse?> callback) =>
        ManagerRequests.Run(() => Service.GetLeaderboard(cId), null, null, callback);

    /// <summary>Takes the progress from the server.</summary>
    public void StoreProgress(UserColiseumProgress? progress)
    {
        if (progress == null)
            return;
        Answers.Changed();
        // Replaces the whole progress of this coliseum; the others keep theirs.
        UserColiseum.Progress[progress.CId] = progress;
    }

    public Coliseum? GetColiseumById(string id) => _coliseumsDict.GetValueOrDefault(id);

    /// <summary>
    /// The start counts and the end doesn't: with a start of 1000 and an end of 2000, it is
    /// available at 1000 but not at 2000. An unknown id gives false.
    /// </summary>
    public bool IsColiseumAvailable(string id) => GetColiseumById(id) is { } coliseum && coliseum.Start <= Now && Now < coliseum.End;

    /// <summary>A coliseum takes no new fights shortly before its end.</summary>
    public bool CanBattleInColiseum(Coliseum coliseum) => coliseum.End - Now > Math.Max(0, GameConstants.GetInt("coliseum_join_time", 120));

    public void SetCurrentColiseum(string colId)
    {
        CurrentColiseumId = colId;
        // TryAdd keeps a party that was set up earlier, so coming back to a coliseum doesn't empty
        // it.
        ColiseumPartyIds.TryAdd(colId, []);
    }

    public string GetCurrentColiseumId() => CurrentColiseumId;

    /// <returns>The held list itself: editing it changes the party.</returns>
    public List<string> GetCurrentPartyIds() => PartyIds ?? [];

    /// <summary>
    /// Removes the entries themselves, so PartyIds is null until SetCurrentColiseum is called
    /// again.
    /// </summary>
    public void ClearAllPartyLists() => ColiseumPartyIds.Clear();

    /// <summary>
    /// Empties the list but keeps its entry, so whoever holds the list sees the change.
    /// </summary>
    public void ClearColiseumPartyList(string colId) => ColiseumPartyIds.GetValueOrDefault(colId)?.Clear();

    /// <summary>
    /// Goes through the parties of all coliseums, not just the current one.
    /// </summary>
    public void RemoveMercFromAllParties(string mercID)
    {
        foreach (var party in ColiseumPartyIds.Values)
            party.RemoveAll(id => id == mercID);
    }

    /// <summary>Always false: the level loader never starts a coliseum battle, and the opponent list checks the party itself.</summary>
    public override bool IsPartyValid(out string message)
    {
        message = "ID_PARTY_SETUP_IS_NOT_VALID";
        return false;
    }

    /// <summary>Always true: resting heroes may stand in the party.</summary>
    public bool MercenaryCanFight(string mercenaryId) => true;

    public void SetNotification()
    {
        // Clearing first keeps repeated calls from piling up badges.
        NotificationsManager.Instance.RemoveAllNotifications(NotificationType.COLISEUM);
        NotificationsManager.Instance.StoreNewNotification(NotificationType.COLISEUM, "coliseum", null);
    }

    public void Dispose()
    {
        _notificationTask.Dispose();
        listeners.Dispose();
    }

    /// <summary>
    /// Gives 0 while the game data isn't loaded, and for an evolution without a row.
    /// </summary>
    protected override int GetHelpBonus(string evoId) =>
        ServiceLocator.Require<IGamedataProvider>().Gamedata?.ColiseumSettings.FindByPK(evoId)?.HelpBonus ?? 0;

    /// <summary>
    /// Shared by the requests that change something. Their callbacks get only the error, so callers
    /// read the result from UserColiseum.
    /// </summary>
    private void Request<T>(Func<Task<T?>> request, Action<T> store, Action<ResponseError?>? callback) where T : class =>
        ManagerRequests.Change(Answers, request, null, store, (error, _) => callback?.Invoke(error));

    private void StoreColiseums(GetAllColiseumsResponse reply)
    {
        if (reply.UserColiseum != null)
            UserColiseum.Copy(reply.UserColiseum);
        // Without a list, the seasons, the parties and the scheduled notification stay as they
        // are; progress is already stored by then.
        if (reply.Coliseums is not { } coliseums)
            return;
        _coliseumsDict.Clear();
        foreach (var coliseum in coliseums)
            _coliseumsDict[coliseum.Id] = coliseum;
        // Needs the refilled map: with parties for a and b and seasons b and c, only the party for
        // a goes. ToList finishes the comparison before the first removal changes the keys.
        foreach (string id in ColiseumPartyIds.Keys.Except(_coliseumsDict.Keys).ToList())
            ColiseumPartyIds.Remove(id);
        // Picks the nearest start still ahead: at 500, with starts at 400, 700 and 900, that is
        // 700. Nothing else schedules it, so the start after that waits for another full list.
        // With none ahead, an earlier schedule is cancelled.
        if (coliseums.Where(coliseum => Now < coliseum.Start).MinBy(coliseum => coliseum.Start) is { } next)
            _notificationTask.ScheduleAt(next.Start);
        else
            _notificationTask.Cancel();
    }
}
