/*
 * Fetches and claims achievements by request, and passes those that the server announces over the
 * socket to the achievement provider. The socket part works only after ListenToAchivementsMessages
 * has registered the handler on the current client.
 */
using Brask.Client.Model;
using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;

namespace Brask.Client.Service;

public sealed class AchievementService(Client? client = null) : BaseService(client)
{
    public const string AchievementReceivedMessage = "achievementReceived";

    public Task<AchievementsQuestsResponse?> GetAchievementsAsync(bool silent = false) => DefaultGetHelper<AchievementsQuestsResponse>("/achievements", body: null, silent);

    /// <summary>
    /// Only the ids are sent. The claim gives something, so it is posted as meant once.
    /// </summary>
    public Task<AchievementsQuestsResponse?> ClaimAchievementsAsync(IEnumerable<Achievement> achievements) =>
        DefaultPostHelper<AchievementsQuestsResponse>(
            "/achievements/claim", new ClaimAchievementRequest { a_ids = [.. achievements.Select(done => done.ID)] }, once: true);

    /// <summary>Called whenever the socket connects; it replaces the earlier listener.</summary>
    public void ListenToAchivementsMessages()
    {
        // Without removing the old handler first, a reconnect could leave two, and each
        // achievement would be completed twice.
        Client.Off(AchievementReceivedMessage);
        Client.On<AchievementsResponseWrapper>(AchievementReceivedMessage, OnAchievementsReceived);
    }

    private static void OnAchievementsReceived(ResponseError? error, AchievementsResponseWrapper? received)
    {
        if (received == null)
        {
            LogManager.LogError("Error on achievement received");
            return;
        }
        // The provider is looked up per achievement when the event arrives, so it need not be
        // registered when listening starts.
        foreach (var achievement in received.Achievements)
            ServiceLocator.Require<IAchievementProvider>().CompleteAchievement(achievement);
    }
}
