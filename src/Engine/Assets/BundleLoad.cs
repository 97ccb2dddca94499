namespace Engine;

/// <summary>A bundle that is being opened. It always ends; <see cref="Bundle"/> is null when the file can't be used.</summary>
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
