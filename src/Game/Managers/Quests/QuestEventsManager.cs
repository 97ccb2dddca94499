/*
 * Forwards contest and leaderboard requests to QuestEventsService and handles milestone rewards,
 * which are gifts in the mailbox. HasReward and ClaimQuestGift both search through FindGifts; a
 * claim then goes to the mailbox, and its success removes a notification and broadcasts an event
 * before the caller hears of it. OnMilestonesReached adds the notifications for milestones.
 */
using Brask.Client;
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Client.SocketPush.Payloads;
using Brask.Events;
using Brask.Pellam;
using Brask.Pellam.Services;

namespace Brask.Sarvik.Managers;

/// <summary>Fetches contests and their leaderboards, and claims the gifts of their milestones. A milestone is named by its points.</summary>
public sealed class QuestEventsManager
{
    /// <summary>
    /// Works as a wildcard in HasReward only; ClaimQuestGift compares it like any other number.
    /// </summary>
    public const int AnyMilestone = -1;

    public QuestEventsCacheManager Cache { get; } = new();

    private static QuestEventsService Service => ServiceLocator.Require<QuestEventsService>();

    private static GiftsNewsManager Mailbox => ServiceLocator.Require<GiftsNewsManager>();

    /// <summary>Looks among the gifts that the mailbox fetched last.</summary>
    public static bool HasReward(string eventId, int milestone) =>
        FindGifts(eventId).Any(gift => milestone == AnyMilestone || gift.Payload!.Milestone == milestone);

    /// <param name="callback">With neither error nor answer, there was no such gift and nothing was claimed.</param>
    public static void ClaimQuestGift(string eventId, int milestone, Action<ResponseError?, ClaimGiftResponse?>? callback)
    {
        // Claims one gift per call, the first that matches.
        if (FindGifts(eventId).FirstOrDefault(gift => gift.Payload!.Milestone == milestone) is not { } gift)
        {
            LogManager.LogWarning($"No gift found for eventId: {eventId}, and milestone: {milestone}");
            callback?.Invoke(null, null);
            return;
        }
        Mailbox.ClaimGift(gift, (error, reply) =>
        {
            if (error == null)
            {
                NotificationsManager.Instance.RemoveNotification(NotificationType.QUEST, gift.UID);
                GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_QUEST_GIFT_CLAIMED);
            }
            callback.Complete(error, reply);
        });
    }

    /// <summary>
    /// The answer goes to the callback alone and is not put into Cache here.
    /// </summary>
    public void GetAllQuestEventsWithoutCache(Action<ResponseError?, GetContestEventResponse?>? callback) => Service.GetQuestEvents(null, callback.Complete);

    public void GetAllQuestLeaderboardsWithoutCache(string eventId, Action<ResponseError?, ContestLeaderboardResponse?>? callback) =>
        Service.GetLeaderBoards([eventId], callback.Complete);

    /// <summary>
    /// The notification's id is the event id with the milestone id directly behind it: "ev7" and
    /// 500 give "ev7500".
    /// </summary>
    public void OnMilestonesReached(List<PushContestEventUpdate.ContestMilestoneInfo> milestones) => milestones.ForEach(reached =>
        NotificationsManager.Instance.StoreNewNotification(NotificationType.QUEST, reached.EventId + reached.MilestoneId, null));

    /// <summary>
    /// An empty event id finds nothing. For a real id, a gift without a payload cannot match, which
    /// is what lets the callers read Payload without a check.
    /// </summary>
    private static IEnumerable<Gift> FindGifts(string eventId)
    {
        if (ClientManager.Instance != null)
            return Mailbox.QuestGifts.Where(gift => eventId != "" && gift.Payload?.EventId == eventId);
        LogManager.LogWarning("ClientManager is null");
        return [];
    }
}
