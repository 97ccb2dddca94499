namespace Brask.Pellam;

/// <summary>Writes to the console: warnings and errors to its error output.</summary>
public sealed class ConsoleLogSink : ILogSink
{
    public void Write(LogManager.LogType logType, string message)
    {
        var output = logType == LogManager.LogType.GENERAL ? Console.Out : Console.Error;
        output.WriteLine(message);
    }
}
