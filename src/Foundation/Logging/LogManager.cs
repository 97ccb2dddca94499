/*
 * Writes log lines to a replaceable sink and remembers them, through static methods that call
 * LogInternal on the one Instance. LogInternal drops a line when logging or its channel is off,
 * adds a color tag if asked, then writes and stores it. LogError also hands the error to
 * OnLogError, whatever the switches say. Switches and stored messages share stateLock, which isn't
 * held while the sink or the listener runs.
 */
namespace Brask.Pellam;

/// <summary>The program's logger. Every member may be called from any thread.</summary>
public sealed partial class LogManager
{
    public enum LogType
    {
        GENERAL = 0,
        WARNING = 1,
        ERROR = 2,
    }

    public delegate void ErrorCallback(string errorStr, string callstack);

    // Indexed by LogColor.
    public static readonly IReadOnlyList<string> LogColorName =
        ["", "lime", "red", "orange", "cyan", "yellow", "white"];

    // Prevents endless recursion when the error listener itself logs an error.
    [ThreadStatic] private static bool reporting;

    private readonly Lock stateLock = new();

    public static LogManager Instance { get; } = new();

    public static bool LogsEnabled { get; set; } = true;

    /// <summary>Called for every error, even on disabled channels.</summary>
    public static ErrorCallback? OnLogError { get; set; }

    public ILogSink Sink { get; set; } = new ConsoleLogSink();

    public static void Log(
        object? logObject, LogChannel channel = LogChannel.GENERAL, LogColor color = LogColor.GENERAL) =>
        Instance.LogInternal(logObject, LogType.GENERAL, channel, color);

    public static void LogWarning(
        object? logObject, LogChannel channel = LogChannel.GENERAL, LogColor color = LogColor.GENERAL) =>
        Instance.LogInternal(logObject, LogType.WARNING, channel, color);

    public static void LogError(
        object? logObject, LogChannel channel = LogChannel.GENERAL, LogColor color = LogColor.GENERAL)
    {
        Instance.LogInternal(logObject, LogType.ERROR, channel, color);
        // The flag is per thread: an error logged inside the listener is still written but not
        // reported again, while other threads keep reporting theirs.
        if (logObject == null || OnLogError is not { } listener || reporting)
            return;

        reporting = true;
        try
        {
            // The listener gets the text without its color tag, and the stack of this call, not
            // that of a logged exception.
            listener(logObject.ToString() ?? "", Environment.StackTrace);
        }
        catch (Exception failure)
        {
            // Logging an error must never throw, since the caller is already handling a failure.
            Instance.Sink.Write(LogType.ERROR, $"The listener for errors failed: {failure}");
        }
        finally
        {
            reporting = false;
        }
    }

    public void LogInternal(object? logObject, LogType logType, LogChannel channel, LogColor color)
    {
        if (!LogsEnabled)
            return;
        // Checked before the channel, so a switched-off channel doesn't hide a null. The notice
        // itself isn't stored.
        if (logObject == null)
        {
            Sink.Write(LogType.ERROR, "Log object is null.");
            return;
        }
        if (!IsChannelOn(channel))
            return;

        string message = logObject.ToString() ?? "";
        // ORANGE is 3 and gives "orange"; GENERAL gives an empty name and so no tag. A new
        // LogColor needs its name at the same index, or this lookup throws.
        string colorName = LogColorName[(int)color];
        if (colorName.Length > 0)
            message = BuildColorCodedString(colorName, message);

        if (Enum.IsDefined(logType))
            Sink.Write(logType, message);
        else
            Sink.Write(LogType.ERROR, "Unhandled log type: " + logType);
        // The stored text keeps its color tag but not its log type.
        Store(message);
    }

    public static string BuildColorCodedString(string color, string log) => $"<color={color}>{log}</color>";
}
