using System.Diagnostics;
using System.Globalization;
using System.Runtime.CompilerServices;
using Brask.Pellam;
using Brask.Sarvik;
using Engine;
using Xunit.Sdk;

namespace Brask.Tests;

/// <summary>
/// A headless engine for one test. Services, listeners and the game's statics end with it. A logged error fails the
/// test, unless the test reads <see cref="Errors"/>.
/// </summary>
[EndsWithoutWaiting]
public abstract class HostTest : IDisposable, Engine.ILogSink
{
    // Waiting begins at full speed and slows to real time, so that the game's own timeouts don't outrun other threads.
    private const int FAST_FRAMES = 150, BRISK_FRAMES = 600;

    private readonly CultureInfo cultureBefore = CultureInfo.CurrentCulture;
    private readonly List<string> errors = [];
    private bool expectsErrors;
    private bool disposed;

    /// <param name="folder">Keeps settings and downloads. Null: they end with the test.</param>
    protected HostTest(string? folder = null)
    {
        Host = EngineHost.Headless(folder);
        LogManager.OnLogError += OnLogError;
        Log.AddSink(this);
        GameStatics.ResetWithHost();
    }

    protected EngineHost Host { get; }

    /// <summary>How long <see cref="Until"/> waits, in real time. Only a busy machine or a fault ever needs so long.</summary>
    protected TimeSpan Timeout { get; set; } = TimeSpan.FromSeconds(60);

    protected List<string> Errors
    {
        get
        {
            expectsErrors = true;
            return errors;
        }
    }

    public virtual void Dispose()
    {
        if (disposed)
            return;
        EndHost();
        GC.SuppressFinalize(this);
        if (!expectsErrors && errors.Count > 0)
            Assert.Fail("Errors were logged:\n" + string.Join('\n', errors));
    }

    void Engine.ILogSink.Write(LogLevel level, string text, Exception? error)
    {
        if (level == LogLevel.Error)
            OnLogError(error == null ? text : $"{text}: {error.Message}", "");
    }

    /// <summary>For a constructor that fails: nobody disposes that test, and the next one needs the engine.</summary>
    protected void EndHost()
    {
        disposed = true;
        Host.Dispose();
        Log.RemoveSink(this);
        LogManager.OnLogError -= OnLogError;
        CultureInfo.CurrentCulture = cultureBefore;
    }

    protected void Frame(int count = 1, double seconds = 1.0 / 60)
    {
        EndsWithoutWaitingAttribute.FindWrapper();
        for (int i = 0; i < count; i++)
            Host.Frame(seconds);
    }

    /// <summary>Runs frames until the condition holds.</summary>
    protected void Until(Func<bool> condition, [CallerArgumentExpression(nameof(condition))] string expression = "")
    {
        long start = Stopwatch.GetTimestamp();
        for (int frames = 0; !condition(); frames++)
        {
            if (frames > FAST_FRAMES && Stopwatch.GetElapsedTime(start) > Timeout)
                throw Failure($"Timed out after {frames} frames waiting for `{expression.Replace("() => ", "")}`.");
            Frame();
            if (frames > FAST_FRAMES)
                Thread.Sleep(frames > BRISK_FRAMES ? 16 : 1);
        }
    }

    /// <summary>A test failure that also tells what is on the screen and what was logged.</summary>
    protected XunitException Failure(string message) =>
        new($"{message}\n{ScreenState.Describe()}\nLogged errors: {(errors.Count > 0 ? string.Join("; ", errors) : "none")}");

    private void OnLogError(string error, string callstack)
    {
        lock (errors)
            errors.Add(error);
    }
}
