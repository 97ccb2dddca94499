using Engine;

namespace Brask.Pellam;

/// <summary>Connects the game's logger to the engine's log and preferences.</summary>
public sealed class EngineLog : ILogSink, ILogPreferences
{
    private EngineLog()
    {
    }

    /// <summary>Call once after the engine has started. Until then, messages go to the console.</summary>
    public static void Connect()
    {
        var engine = new EngineLog();
        LogManager.Instance.Sink = engine;
        LogManager.Instance.UsePreferences(engine);
    }

    void ILogSink.Write(LogManager.LogType logType, string message)
    {
        switch (logType)
        {
            case LogManager.LogType.GENERAL: Log.Info(message); break;
            case LogManager.LogType.WARNING: Log.Warn(message); break;
            default: Log.Error(message); break;
        }
    }

    string? ILogPreferences.Read(string key) => Prefs.Has(key) ? Prefs.GetText(key) : null;

    void ILogPreferences.Write(string key, string value)
    {
        Prefs.SetText(key, value);
        Prefs.Save();
    }
}
