/*
 * Collects lines of text in separate lists and joins them into one log. All messages are built in
 * one shared StringBuilder, so each has to reach LogMessage before the next is begun.
 */
using System.Text;

namespace Brask.Simulation;

/// <summary>The text log of a battle. It is switched off: callers ask <see cref="IsEnabled"/> first.</summary>
public sealed class SimEventLogController(SimSystem simSystem) : ISimEventListener
{
    private readonly List<string> spawnLogs = [];
    private readonly List<string> deathLogs = [];
    private readonly List<string> genericLogs = [];
    private readonly List<string> addedLogs = [];
    private readonly StringBuilder builder = new();
    private int messageCount;

    public bool IsEnabled => false;

    public StringBuilder BeginMessage() => builder.Clear();

    /// <summary>
    /// Prefixes a running number and the tick: the first message, at tick 120, begins with "0: 120:
    /// ".
    /// </summary>
    public StringBuilder BeginOrderedMessage() =>
        builder.Clear().Append(messageCount++).Append(": ").Append(simSystem.TotalTicks).Append(": ");

    /// <summary>
    /// The text is copied out of the builder, which can then be reused. Without a list it goes to
    /// genericLogs.
    /// </summary>
    public void LogMessage(StringBuilder message, List<string>? list = null) =>
        (list ?? genericLogs).Add(message.ToString());

    public string GetAllEventLogsForSerialization(string header) =>
        $"{header}\n{string.Join('\n', spawnLogs)}\n{string.Join('\n', deathLogs)}\n"
        + $"{string.Join('\n', genericLogs)}\n{string.Join('\n', addedLogs)}\n";

    public void OnSimEvent(SimEvent e)
    {
    }

    public void Cleanup()
    {
    }
}
