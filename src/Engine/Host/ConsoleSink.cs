/*
 * Writes Info lines to standard output and other levels to standard error, appending any
 * exception.
 */
namespace Engine;

internal sealed class ConsoleSink : ILogSink
{
    public void Write(LogLevel level, string text, Exception? error)
    {
        var to = level == LogLevel.Info ? Console.Out : Console.Error;
        to.WriteLine(error is null ? text : $"{text}: {error}");
    }
}
