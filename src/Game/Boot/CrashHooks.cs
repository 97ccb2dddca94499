using System.Globalization;
using Brask.Client;
using Brask.Pellam;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask;

/// <summary>Tells the crash reporter of logged errors, uncaught exceptions and low memory.</summary>
public sealed class CrashHooks : Component, Engine.ILogSink
{
    /// <summary>The line break after the logger's own frame, and the start of the next line.</summary>
    private const int SkippedAfterFirstFrame = 6;

    private const float MemoryCheckSeconds = 10;

    /// <summary>Errors from before the game data are never reported.</summary>
    public static void OnLogError(string errorStr, string callstack)
    {
        if (GameConstants.Table?.GetBoolConstant("log_errors_to_crashlog", true) != true)
            return;
        int lineBreak = callstack.IndexOf('\n');
        string stack = lineBreak > 0 ? callstack[Math.Min(lineBreak + SkippedAfterFirstFrame, callstack.Length)..] : callstack;
        CrashReporter.RecordCustomException("LogError", errorStr, stack);
    }

    /// <summary>Reports an exception that the engine has caught.</summary>
    public static void HandleLog(string message, string stackTrace)
    {
        var (name, reason) = getMessageParts(message);
        CrashReporter.RecordCustomException(name, reason, stackTrace);
    }

    public static (string Name, string Reason) getMessageParts(string message) =>
        message.Split(':', 2, StringSplitOptions.TrimEntries) is [var name, var reason] ? (name, reason) : ("Exception", message);

    public static void LiveLowMemoryHandler()
    {
        CrashReporter.SetKey("Uptime", Clock.RealNow.ToString("F2", CultureInfo.InvariantCulture));
        CrashReporter.SetKey("FTE Step", FtueManager.InTutorial ? FtueManager.GetCurrentStepId() : "None");
        CrashReporter.RecordCustomException("LowMemoryWarning", "See keys for details", "");
    }

    void Engine.ILogSink.Write(LogLevel level, string text, Exception? error)
    {
        if (error != null)
            HandleLog($"{error.GetType().Name}: {error.Message}", error.StackTrace ?? "");
    }

    protected override void OnCreate()
    {
        LogManager.OnLogError += OnLogError;
        Log.AddSink(this);
        Run(WatchMemory());
    }

    protected override void OnDestroy()
    {
        LogManager.OnLogError -= OnLogError;
        Log.RemoveSink(this);
    }

    // A desktop sends no warning, so the garbage collector's view of the machine stands in for it.
    private static IEnumerator<Wait> WatchMemory()
    {
        int collections = GC.CollectionCount(0);
        while (true)
        {
            yield return Wait.RealSeconds(MemoryCheckSeconds);
            // Its figures change only with a collection, and asking for them allocates.
            if (collections == GC.CollectionCount(0))
                continue;
            collections = GC.CollectionCount(0);
            if (GC.GetGCMemoryInfo() is var memory && memory.MemoryLoadBytes >= memory.HighMemoryLoadThresholdBytes)
                LiveLowMemoryHandler();
        }
    }
}
