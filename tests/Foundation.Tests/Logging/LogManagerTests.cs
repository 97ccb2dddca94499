/*
 * Checks what LogManager writes, which channels it silences and how it reports errors. The test
 * class is itself the sink and the preference store: written collects the lines, and switches
 * holds the stored JSON. Instance tests use the log made in the constructor, while the error event
 * and the stored messages are static and shared, so those tests mark their messages with a prefix
 * and remove their listeners.
 */
using Brask.Pellam;

namespace Brask.Tests.Logging;

public class LogManagerTests : ILogSink, ILogPreferences
{
    private readonly LogManager log;
    private readonly List<string> written = [];
    /// <summary>
    /// One text serves every key, so the tests do not depend on the key's name.
    /// </summary>
    private string? switches;

    public LogManagerTests() => log = new LogManager { Sink = this };

    void ILogSink.Write(LogManager.LogType logType, string message) => written.Add($"{logType} {message}");

    string? ILogPreferences.Read(string key) => switches;

    void ILogPreferences.Write(string key, string value) => switches = value;

    [Fact]
    public void Messages_reach_the_log_with_their_level_and_colour()
    {
        log.LogInternal("plain", LogManager.LogType.GENERAL, LogChannel.AI, LogColor.GENERAL);
        log.LogInternal("bad", LogManager.LogType.ERROR, LogChannel.UI, LogColor.RED);
        // A missing object is reported as an error although a warning was asked for, and so is an
        // unknown level.
        log.LogInternal(null, LogManager.LogType.WARNING, LogChannel.UI, LogColor.GENERAL);
        log.LogInternal("odd", (LogManager.LogType)7, LogChannel.UI, LogColor.GENERAL);

        Assert.Equal(
            [
                "GENERAL plain", "ERROR <color=red>bad</color>", "ERROR Log object is null.",
                "ERROR Unhandled log type: 7",
            ],
            written);
    }

    [Theory]
    [InlineData(null)]
    [InlineData("not json")]
    [InlineData("null")]
    public void The_first_start_switches_every_channel_on(string? stored)
    {
        // Nothing stored, unreadable text and a JSON null must all lead to the same full set,
        // which is also written back.
        switches = stored;
        log.UsePreferences(this);

        Assert.Equal(
            """{"GENERAL":true,"AI":true,"ANIMATION":true,"AUDIO":true,"RENDERING":true,"SERVER":true,"GAMEPLAY":true,"UI":true,"ASSETS":true}""",
            switches);
    }

    [Fact]
    public void A_channel_that_was_switched_off_stays_silent()
    {
        // Only one channel is stored: the others are filled in as on, and the choice made here is
        // kept. Even an error stays silent on it.
        switches = """{"SERVER":false}""";
        log.UsePreferences(this);

        log.LogInternal("secret", LogManager.LogType.ERROR, LogChannel.SERVER, LogColor.GENERAL);

        Assert.Empty(written);
        Assert.StartsWith("""{"GENERAL":true,""", switches);
        Assert.Contains("""SERVER":false""", switches);
    }

    [Fact]
    public void Errors_are_reported_and_the_latest_messages_kept_from_any_thread()
    {
        int reported = 0;
        LogManager.OnLogError += Count;
        // 300 messages are well above the 100 that are kept, and they come from several threads,
        // which is why the counter below needs Interlocked.
        Parallel.For(0, 300, i => LogManager.LogError($"thread test {i}"));
        LogManager.OnLogError -= Count;

        Assert.Equal(300, reported);
        Assert.Equal(100, LogManager.GetStoredLogs().Count);

        void Count(string error, string callstack)
        {
            if (error.StartsWith("thread test"))
                Interlocked.Increment(ref reported);
        }
    }

    [Fact]
    public void A_listener_that_logs_errors_itself_does_not_hear_them()
    {
        // The listener logs an error from within its own call. If it heard that one too, it would
        // call itself without end; the second message shows that it is heard again afterwards.
        List<string> heard = [];
        LogManager.OnLogError += LogAgain;
        LogManager.LogError("echo test 1");
        LogManager.LogError("echo test 2");
        LogManager.OnLogError -= LogAgain;

        Assert.Equal(["echo test 1", "echo test 2"], heard);

        // Who reports an error has to go on, whatever the listener does.
        LogManager.OnLogError += Fail;
        // The check is that this call returns although the listener throws.
        LogManager.LogError("echo test 3");
        LogManager.OnLogError -= Fail;

        static void Fail(string error, string callstack) => throw new InvalidOperationException();

        void LogAgain(string error, string callstack)
        {
            if (!error.StartsWith("echo test"))
                return;
            heard.Add(error);
            LogManager.LogError("echo test, again");
        }
    }
}
