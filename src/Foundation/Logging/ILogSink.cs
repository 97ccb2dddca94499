namespace Brask.Pellam;

/// <summary>Where log lines end up, such as the console. Called from any thread.</summary>
public interface ILogSink
{
    void Write(LogManager.LogType logType, string message);
}
