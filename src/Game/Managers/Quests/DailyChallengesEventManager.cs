/*
 * Holds the login-streak events and the player's progress in them, both fetched through
 * DailyChallengesEventService. Fetching and restoring a day pass their reply to Store, which
 * replaces both records together, while ClaimAll updates only the player's. Callers can check
 * IsOutdated to decide on a new fetch; nothing here refreshes by itself.
 */
using Brask.Client;
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Events;
using Brask.Pellam;
using Brask.Pellam.Services;

namespace Brask.Sarvik.Managers;

/// <summary>The limited-time login streaks. Both records are null until they are fetched, and each answer replaces them.</summary>
public sealed class DailyChallengesEventManager
{
    public List<DailyChallengeEvent>? dailyChallengeEvents { get; private set; }

    public UserDailyChallengeEvent? userDailyChallengeEvent { get; private set; }

    /// <summary>Nothing is fetched yet, no event was open to the player, or one has ended since.</summary>
    public bool IsOutdated => dailyChallengeEvents is not { Count: > 0 } events
        || events.Exists(running => running.EndTime <= ServiceLocator.Require<ITimeProvider>().GetUTCTime());

    private static DailyChallengesEventService Service => ServiceLocator.Require<DailyChallengesEventService>();

    public void GetUserDailyChallengeEvent(Action<ResponseError?>? callback) => ClientUtils.RunAsync(Service.GetUserDailyChallenges, (error, reply) =>
    {
        Store(reply);
        callback?.Invoke(error);
    });

    /// <summary>Pays for a missed day and claims it.</summary>
    public void ClaimExpiredDailyChallenge(string eventId, int day, Action<ResponseError?>? callback) =>
        ClientUtils.RunAsync(() => Service.ClaimExpired(eventId, day), (error, reply) =>
        {
            // Stored before the broadcast, so listeners to the restored day read the new state.
            Store(reply);
            if (error == null)
                GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_DAY_RESTORED, day);
            callback?.Invoke(error);
        });

    public void ClaimAll(string eventId, Action<ResponseError?>? callback = null) => ClientUtils.RunAsync(() => Service.ClaimAll(eventId), (error, reply) =>
    {
        if (error != null)
            LogManager.LogError("Error claiming achievements - " + error.message);
        // This reply is read for the player's record alone; without one, the held record stays.
        userDailyChallengeEvent = reply?.userDailyChallengeEvent ?? userDailyChallengeEvent;
        callback?.Invoke(error);
    });

    /// <summary>
    /// Checks the state of the day that GetDay gives for the current UTC time. Before the first
    /// fetch, or for an event that the player has no record of, the answer is false.
    /// </summary>
    public bool HasEventBeenCompletedToday(string eventId) =>
        userDailyChallengeEvent?.Events.GetValueOrDefault(eventId) is { } info
        && info.GetState(info.GetDay(ServiceLocator.Require<ITimeProvider>().GetUTCDateTime())) == DailyChallengeDayState.Claimed;

    private void Store(GetDailyChallengesResponse? reply)
    {
        // A null reply changes nothing, but a reply with a null field clears that record.
        if (reply != null)
            (dailyChallengeEvents, userDailyChallengeEvent) = (reply.dailyChallengeEvents, reply.userDailyChallengeEvent);
    }
}
