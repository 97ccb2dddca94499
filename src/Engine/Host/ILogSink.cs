namespace Engine;

/// <summary>Takes log lines, from any thread and one at a time.</summary>
public interface ILogSink
{
    void Write(LogLevel level, string text, Exception? error);
}
