using Engine;

namespace Brask.Pellam;

/// <summary>Passes the game's messages on to the engine's log, which writes them out.</summary>
public sealed class EngineLogSink : ILogSink
{
    public void Write(LogManager.LogType logType, string message)
    {
        switch (logType)
        {
            case LogManager.LogType.GENERAL: Log.Info(message); break;
            case LogManager.LogType.WARNING: Log.Warn(message); break;
            default: Log.Error(message); break;
        }
    }
}
