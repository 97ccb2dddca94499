using System.Globalization;
using Brask.Pellam;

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

    /// <summary>Days begin at midnight UTC, whatever the time at which the event started.</summary>
    /// <param name="now">UTC.</param>
    /// <returns>1 on the day of the start.</returns>
    public int GetDay(DateTime now) => (now.Date - UnixTime.ToDate(StartTime).Date).Days + 1;

    /// <returns>Null if the server names no such day.</returns>
    public string? GetState(int day) => Days.GetValueOrDefault(day.ToString(CultureInfo.InvariantCulture));
}
