namespace Brask.Client.Model;

/// <summary>The player in one daily challenge.</summary>
public sealed class UserDailyChallengeEventInfo
{
    /// <summary>Its row in the game data.</summary>
    public string GId { get; set; } = "";

    /// <summary>A Unix timestamp in seconds.</summary>
    public long StartTime { get; set; }

    /// <summary>What the server says of each day. Day "1" is the one on which the challenge started.</summary>
    public Dictionary<string, string> Days { get; set; } = [];

    /// <summary>What the server says of each row of days, by the row's last day.</summary>
    public Dictionary<string, string> Streaks { get; set; } = [];
}
