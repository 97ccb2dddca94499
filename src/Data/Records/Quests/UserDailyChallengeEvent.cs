namespace Brask.Client.Model;

/// <summary>The player in the daily challenges.</summary>
public sealed class UserDailyChallengeEvent
{
    public Dictionary<string, UserDailyChallengeEventInfo> Events { get; set; } = [];
}
