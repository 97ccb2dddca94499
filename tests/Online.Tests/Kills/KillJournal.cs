using System.Globalization;
using Brask.Client;

namespace Brask.Tests.Kills;

/// <summary>What a <see cref="KilledGame"/> tells before its end, a line for each entry. A line that the kill has cut doesn't count.</summary>
internal static class KillJournal
{
    /// <summary>A request has reached the server.</summary>
    public const string Asked = "asked";

    /// <summary>What the game is about to do.</summary>
    public const string Doing = "doing";

    /// <summary>The player's state after an answer.</summary>
    public const string Holds = "holds";

    /// <summary>The player's state after the sign-in.</summary>
    public const string Found = "found";

    /// <summary>The hub or a step of the tutorial is reached.</summary>
    public const string Playing = "playing";

    public const string Error = "error";

    private const string Start = "§", End = "§§";

    public static void Write(string kind, string text) =>
        Console.WriteLine(string.Join(Start, "", kind, EasyTimer.Time.GetUtcNow().ToString("O", CultureInfo.InvariantCulture), text.ReplaceLineEndings("⏎"), "") + Start);

    /// <returns>Null for other output.</returns>
    public static (string Kind, DateTimeOffset Time, string Text)? Read(string line) =>
        line.StartsWith(Start, StringComparison.Ordinal) && line.EndsWith(End, StringComparison.Ordinal) && line[1..^2].Split(Start, 3) is [var kind, var time, var text]
            ? (kind, DateTimeOffset.Parse(time, CultureInfo.InvariantCulture), text)
            : null;
}
