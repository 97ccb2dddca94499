namespace Engine;

/// <summary>The asynchronous opening of a bundle. It always completes; <see cref="Bundle"/> is null if it failed.</summary>
public sealed class BundleLoad : Operation
{
    internal BundleLoad()
    {
    }

    public Bundle? Bundle { get; private set; }

    internal void End(Bundle? bundle)
    {
        Bundle = bundle;
        End(bundle is null ? Ending.Failed : Ending.Finished);
    }
}
