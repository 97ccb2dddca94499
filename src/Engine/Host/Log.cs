/*
 * Passes each line through one private Write to the sinks in the order they were added, the
 * console first. One lock guards both the list and the calls, so a slow sink holds up all threads
 * that log.
 */
namespace Engine;

/// <summary>The engine's log. Works from any thread; the game may add its own sinks.</summary>
public static class Log
{
    private static readonly Lock gate = new();
    private static readonly ConsoleSink console = new();
    private static readonly List<ILogSink> sinks = [console];

    public static void Info(string text) => Write(LogLevel.Info, text, null);

    public static void Warn(string text) => Write(LogLevel.Warning, text, null);

    public static void Error(string text, Exception? error = null) => Write(LogLevel.Error, text, error);

    public static void AddSink(ILogSink sink)
    {
        lock (gate)
            sinks.Add(sink);
    }

    public static void RemoveSink(ILogSink sink)
    {
        lock (gate)
            sinks.Remove(sink);
    }

    private static void Write(LogLevel level, string text, Exception? error)
    {
        lock (gate)
        {
            // The lock admits its own thread again, so a sink may add another while writing; an
            // enumerator would then throw.
            for (int i = 0; i < sinks.Count; i++)
            {
                try
                {
                    sinks[i].Write(level, text, error);
                }
                catch (Exception broken) when (sinks[i] != console)
                {
                    // Goes straight to the console, because Error would call the broken sink
                    // again.
                    console.Write(LogLevel.Error, $"A log sink failed at \"{text}\"", broken);
                }
            }
        }
    }
}
