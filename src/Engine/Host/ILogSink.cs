namespace Engine;

/// <summary>Receives log lines. Calls come from any thread, but never concurrently.</summary>
public interface ILogSink
{
    void Write(LogLevel level, string text, Exception? error);
}
