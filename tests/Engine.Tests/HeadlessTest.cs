using Engine;

namespace Engine.Tests;

/// <summary>Gives each test an engine of its own, and fails it when the engine logs an error that it did not expect.</summary>
public abstract class HeadlessTest : IDisposable, ILogSink
{
    private readonly List<string> errors = [];

    protected HeadlessTest() => Log.AddSink(this);

    protected EngineHost Host { get; } = EngineHost.Headless();

    public virtual void Dispose()
    {
        Host.Dispose();
        Log.RemoveSink(this);
        GC.SuppressFinalize(this);
        Assert.Empty(errors);
    }

    void ILogSink.Write(LogLevel level, string text, Exception? error)
    {
        if (level == LogLevel.Error)
            errors.Add(error is null ? text : $"{text}: {error.Message}");
    }

    /// <summary>The errors that were logged since the last call.</summary>
    protected IReadOnlyList<string> TakeErrors()
    {
        var taken = errors.ToArray();
        errors.Clear();
        return taken;
    }
}
