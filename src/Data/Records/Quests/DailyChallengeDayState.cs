namespace Brask.Client.Model;

/// <summary>The values of <see cref="UserDailyChallengeEventInfo.Days"/>.</summary>
public static class DailyChallengeDayState
{
    /// <summary>The player has not played on that day.</summary>
    public const string Incomplete = "INCOMPLETE";

    public const string Completed = "COMPLETED";
    public const string Claimed = "CLAIMED";
}
