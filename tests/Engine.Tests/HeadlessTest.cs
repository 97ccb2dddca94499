using Engine;

namespace Engine.Tests;

/// <summary>Gives each test an engine of its own.</summary>
public abstract class HeadlessTest : IDisposable
{
    protected EngineHost Host { get; } = EngineHost.Headless();

    public virtual void Dispose()
    {
        Host.Dispose();
        GC.SuppressFinalize(this);
    }
}
