/*
 * Checks that messages from the game's log manager reach the engine's log with matching levels.
 * The class adds itself as a sink there and collects what arrives.
 */
using Brask.Pellam;
using Engine;

namespace Brask.Tests.Common;

public sealed class EngineLogTests : Engine.ILogSink, IDisposable
{
    private readonly EngineHost host = EngineHost.Headless();
    private readonly List<string> written = [];

    public EngineLogTests() => Log.AddSink(this);

    public void Dispose()
    {
        Log.RemoveSink(this);
        // Connecting changes the sink of a shared instance, so the console is put back for other
        // tests.
        LogManager.Instance.Sink = new ConsoleLogSink();
        host.Dispose();
    }

    void Engine.ILogSink.Write(LogLevel level, string text, Exception? error) => written.Add($"{level} {text}");

    [Fact]
    public void The_games_messages_appear_in_the_engines_log()
    {
        EngineLog.Connect();

        LogManager.Log("ready");
        LogManager.LogWarning("slow");
        LogManager.LogError("broken", LogChannel.UI, LogColor.RED);

        // The error alone was given a colour, which arrives as a tag around its text.
        Assert.Equal(["Info ready", "Warning slow", "Error <color=red>broken</color>"], written);
        Assert.StartsWith("""{"GENERAL":true,""", Prefs.GetText(LogManager.LOG_MANAGER_PLAYER_PREFS_KEY));
    }
}
