/*
 * Brings the daily challenge events and, apart from them, the player's own progress record.
 */
using Brask.Client.Model;

namespace Brask.Client.Service;

public sealed class GetDailyChallengesResponse
{
    public List<DailyChallengeEvent> dailyChallengeEvents { get; set; } = [];

    public UserDailyChallengeEvent userDailyChallengeEvent { get; set; } = new();
}
