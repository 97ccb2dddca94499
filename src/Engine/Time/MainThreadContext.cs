namespace Engine;

/// <summary>Brings every await back to the main thread.</summary>
internal sealed class MainThreadContext : SynchronizationContext
{
    public override void Post(SendOrPostCallback d, object? state) => MainThreadQueue.Add(d, state);

    public override void Send(SendOrPostCallback d, object? state)
    {
        if (!App.OnMainThread)
            throw new NotSupportedException("Nobody blocks on the main thread: post the work instead");
        d(state);
    }

    // Awaits compare contexts by identity; returning the same one lets them continue inline.
    public override SynchronizationContext CreateCopy() => this;
}
