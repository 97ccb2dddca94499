/*
 * Reads the player's daily challenges and claims their rewards. A claim answers with the same type
 * as the read, so one handler can serve all three requests.
 */
namespace Brask.Client.Service;

public sealed class DailyChallengesEventService : BaseService
{
    public Task<GetDailyChallengesResponse?> GetUserDailyChallenges() => DefaultGetHelper<GetDailyChallengesResponse>("/user-daily-challenges", body: null);

    public Task<GetDailyChallengesResponse?> ClaimAll(string eventId) =>
        DefaultPostHelper<GetDailyChallengesResponse>("/user-daily-challenges/claim-all", new { eventId }, once: true);

    /// <summary>
    /// Names a single day, where ClaimAll names only the event.
    /// </summary>
    public Task<GetDailyChallengesResponse?> ClaimExpired(string eventId, int day) =>
        DefaultPostHelper<GetDailyChallengesResponse>("/user-daily-challenges/claim-expired", new { eventId, day }, once: true);
}
