using Brask.Client.Model;

namespace Brask.Sarvik.Managers;

/// <summary>The limited-time login streaks.</summary>
public sealed class DailyChallengesEventManager
{
    public List<DailyChallengeEvent>? dailyChallengeEvents { get; private set; }
    public UserDailyChallengeEvent? userDailyChallengeEvent { get; private set; }

    /// <summary>Calls exactly one of the two callbacks.</summary>
    public void GetUserDailyChallengeEvent(Action? callback, Action? onFailure = null)
    {
        (dailyChallengeEvents, userDailyChallengeEvent) = ([], new());
        callback?.Invoke();
    }

    public bool HasEventBeenCompletedToday(string eventId) => true;
}
