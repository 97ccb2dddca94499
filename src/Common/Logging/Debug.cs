using System.Diagnostics;
using System.Numerics;
using Brask.Pellam;
using Engine;

namespace Brask;

/// <summary>Switches and notes of the developer screens.</summary>
public static class Debug
{
    private const int MaxEntries = 200;

    /// <summary>Messages, each followed by its call stack.</summary>
    public static List<string> logList { get; } = [];

    /// <summary>Lets the developer's lines be drawn in the world.</summary>
    public static bool editor_showDebug { get; private set; }

#if DEBUG
    public static bool isDebugBuild => true;
#else
    public static bool isDebugBuild => false;
#endif

    /// <summary>Resets the state for the developer launcher.</summary>
    public static void Initialize()
    {
        logList.Clear();
        DebugChannelManager.Init();
    }

    public static void EnableEditorDebug(bool debug)
    {
        Log.Info("Debug Enabled: " + debug);
        editor_showDebug = debug;
    }

    /// <summary>Shows a line in the world, in this frame or for so many seconds, while <see cref="editor_showDebug"/> is on.</summary>
    public static void DrawLine(Vector3 start, Vector3 end, Color color, float duration = 0)
    {
        if (editor_showDebug)
            App.Run(Draw());

        IEnumerator<Wait> Draw()
        {
            double until = Clock.Now + duration;
            do
            {
                DevGui.Line(start, end, color);
                yield return Wait.Frame;
            }
            while (Clock.Now < until);
        }
    }

    public static void DrawRay(Vector3 start, Vector3 direction, Color color, float duration = 0) =>
        DrawLine(start, start + direction, color, duration);

    public static void HandleLog(string logString, string stackTrack, LogLevel type)
    {
        if (logList.Count >= MaxEntries)
            logList.RemoveRange(0, 2);
        logList.Add(logString);
        logList.Add(stackTrack);
    }

    /// <summary>For a test tool that reads the log from outside.</summary>
    public static void LogCalabash(object message) => Log.Error($"{message}");

    public static void Assert(bool condition, string msg)
    {
        if (condition)
            return;
        LogManager.LogError("Assert failed: " + msg);
        Debugger.Break();
        throw new InvalidOperationException("Assert failed: " + msg);
    }
}
