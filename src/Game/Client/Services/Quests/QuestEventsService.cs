/*
 * Asks the server for contests and for their leaderboards by event id. QuestEventsCacheManager
 * fetches its contests through GetQuestEvents.
 */
namespace Brask.Client.Service;

public sealed class QuestEventsService : BaseService
{
    /// <param name="eventIds">Null asks for all events.</param>
    public void GetQuestEvents(List<string>? eventIds, Action<ResponseError?, GetContestEventResponse?>? callback) =>
        DefaultPostHelper("/contest-event/GetContestEvents", new { eventIds }, callback);

    /// <summary>
    /// Null is allowed here too and is posted as eventIds.
    /// </summary>
    public void GetLeaderBoards(List<string>? eventIds, Action<ResponseError?, ContestLeaderboardResponse?>? callback) =>
        DefaultPostHelper("/contest-event/GetContestEventsLeaderboard", new { eventIds }, callback);
}
