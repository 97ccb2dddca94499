namespace Engine;

/// <summary>Brings every await back to the main thread.</summary>
internal sealed class MainThreadContext : SynchronizationContext
{
    private readonly int host = MainThreadQueue.EndedHosts;

    public override void Post(SendOrPostCallback d, object? state) => MainThreadQueue.Add(d, state, host);

    public override void Send(SendOrPostCallback d, object? state)
    {
        if (!App.OnMainThread)
            throw new NotSupportedException("Send is not supported on the main thread's context: use Post");
        d(state);
    }

    // Awaits compare contexts by identity; returning the same one lets them continue inline.
    public override SynchronizationContext CreateCopy() => this;
}
