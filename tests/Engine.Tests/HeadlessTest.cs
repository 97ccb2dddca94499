namespace Engine.Tests;

/// <summary>Gives each test an engine of its own. A logged error fails the test, unless it asks for the errors itself.</summary>
public abstract class HeadlessTest : IDisposable, ILogSink
{
    private readonly List<string> errors = [];
    private bool expectsErrors;

    protected HeadlessTest() => Log.AddSink(this);

    protected EngineHost Host { get; } = EngineHost.Headless();

    /// <summary>What was logged as an error so far.</summary>
    protected IReadOnlyList<string> Errors
    {
        get
        {
            expectsErrors = true;
            return errors;
        }
    }

    public virtual void Dispose()
    {
        Host.Dispose();
        Log.RemoveSink(this);
        GC.SuppressFinalize(this);
        if (!expectsErrors)
            Assert.Empty(errors);
    }

    void ILogSink.Write(LogLevel level, string text, Exception? error)
    {
        if (level == LogLevel.Error)
            errors.Add(error is null ? text : $"{text}: {error.Message}");
    }
}
